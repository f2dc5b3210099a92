namespace Lantern.Engine;

/// <summary>Sounds that pause, stop and change speed as one, such as a fight's. Each also belongs to the group above its own.</summary>
public sealed class SoundGroup
{
    private readonly SoundGroup? _above;
    private bool _hasPaused;

    private SoundGroup(SoundGroup? above) => _above = above;

    /// <summary>Speed and pitch together; multiplied with those of each speaker.</summary>
    public float Pitch { get; set; } = 1;

    internal float WholePitch => Pitch * (_above?.WholePitch ?? 1);

    /// <summary>The stage's group with that name.</summary>
    public static SoundGroup Of(string name, SoundGroup? above = null)
    {
        var groups = Stage.Current.Service<Dictionary<string, SoundGroup>>();
        return groups.TryGetValue(name, out var group) ? group : groups[name] = new SoundGroup(above);
    }

    /// <summary>Pauses what sounds now, all on the same sample. What begins later is heard.</summary>
    public void Pause()
    {
        _hasPaused = true;
        lock (Mixer.Current.Gate)
        {
            foreach (var voice in Mixer.Current.Voices)
            {
                if (voice.Over || voice.Paused || !Holds(voice)) continue;
                (voice.Paused, voice.PausedBy) = (true, this);
                voice.Seek(voice.Mixed);
            }
        }
    }

    /// <summary>Continues what this group has paused, and nothing else.</summary>
    public void Resume()
    {
        if (!_hasPaused) return;
        _hasPaused = false;
        lock (Mixer.Current.Gate)
        {
            foreach (var voice in Mixer.Current.Voices)
                if (voice.PausedBy == this) voice.Paused = false;
        }
    }

    public void Stop()
    {
        lock (Mixer.Current.Gate)
        {
            foreach (var voice in Mixer.Current.Voices) voice.Over |= Holds(voice);
        }
    }

    private bool Holds(Voice voice)
    {
        for (var group = voice.Group; group != null; group = group._above)
            if (group == this) return true;
        return false;
    }
}
