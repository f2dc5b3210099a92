namespace Lantern.Engine;

/// <summary>Plays one clip, and any number of one-time sounds over it. It falls silent when its node is hidden or goes.</summary>
public sealed class Speaker : Component
{
    private static int _count;

    private readonly List<(Voice Voice, float Volume)> _once = [];
    private Voice? _voice;
    private float _startAt;

    /// <summary>Tells every sound that begins on the stage.</summary>
    public static Calls<Clip> Sounded => Mixer.Current.Started;

    /// <summary>False on a machine without a sound device.</summary>
    public static bool IsHeard => Mixer.Current.IsHeard;

    /// <summary>Seconds until what begins now is heard.</summary>
    public static float Delay => Mixer.Current.Delay;

    internal Voice? Voice => _voice;

    /// <summary>What begins from now on pauses and stops with this group.</summary>
    public SoundGroup? Group { get; set; }

    public int Id { get; } = Interlocked.Increment(ref _count);

    /// <summary>Another clip stops the one that plays.</summary>
    public Clip? Clip
    {
        get;
        set
        {
            if (field != value) StopClip();
            field = value;
        }
    }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            if (_voice == null) return;
            lock (Mixer.Current.Gate) _voice.Loop(value);
        }
    }

    public float Volume { get; set => Adjust(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Speed and pitch together. Sound does not follow <see cref="Now.Scale"/> by itself.</summary>
    public float Pitch { get; set => Adjust(ref field, Math.Clamp(value, 0, 8)); } = 1;

    /// <summary>Seconds in which the clip dies away once it is stopped.</summary>
    public float Fade { get; set; }

    /// <summary>
    /// Seconds into the clip, as heard: one value a frame, and inside an input handler the value at the moment of the press.
    /// </summary>
    [NotCopied]
    public float Position
    {
        get => _voice is { Over: false } voice
            ? (float)voice.Within(voice.Clock.Position - (voice.Paused ? 0 : Node.Stage.InputAge * voice.Pitch))
            : _startAt;
        set
        {
            if (_voice is not { Over: false }) _startAt = value;
            else lock (Mixer.Current.Gate) _voice.Seek(value);
        }
    }

    /// <summary>True also while it waits for a delayed start.</summary>
    public bool Playing =>
        _voice is { Over: false, Paused: false } || _once.Exists(static once => once.Voice is { Over: false, Paused: false });

    /// <summary>True also while it is paused.</summary>
    public bool Busy => _voice is { Over: false } || _once.Exists(static once => !once.Voice.Over);

    /// <summary>Continues after a pause; else starts anew, after some seconds.</summary>
    public void Play(float after = 0)
    {
        foreach (var once in _once) once.Voice.Paused = false;
        if (_voice is { Over: false, Paused: true })
        {
            _voice.Paused = false;
            return;
        }
        if (Begin(after > 0 ? -after * Pitch * (Group?.WholePitch ?? 1) : _startAt) is { } voice) Mixer.Current.Play(voice);
    }

    /// <summary>Starts anew on the very sample at which another speaker's clip comes to a place.</summary>
    public void PlayAt(Speaker? clock, float place)
    {
        if (Begin(0) is { } voice) Mixer.Current.Play(voice, clock?._voice, place);
    }

    /// <summary>Starts where another speaker is, to the sample, so that two loops of whole bars stay in step.</summary>
    public void PlayWith(Speaker? leader)
    {
        lock (Mixer.Current.Gate)
        {
            StopClip();
            Play();
            if (leader?._voice is { } other) _voice?.Seek(other.Within(other.Mixed) % _voice.Clip.Length);
        }
    }

    public void Once(Clip clip, float volume = 1)
    {
        _once.RemoveAll(static once => once.Voice.Over);
        var voice = Tuned(new Voice(clip) { Group = Group }, volume);
        _once.Add((voice, volume));
        Mixer.Current.Play(voice);
    }

    public void Pause()
    {
        foreach (var once in _once) once.Voice.Paused = true;
        if (_voice == null) return;
        lock (Mixer.Current.Gate)
        {
            _voice.Paused = true;
            _voice.Seek(_voice.Mixed);
        }
    }

    public void Stop()
    {
        StopClip();
        foreach (var once in _once) once.Voice.Over = true;
        _once.Clear();
    }

    protected override void OnHidden() => Stop();
    protected override void OnGone() => Stop();

    private Voice? Begin(float from)
    {
        StopClip();
        if (Clip == null) return null;
        _voice = Tuned(new Voice(Clip) { Repeats = Loop ? Voice.Forever : 0, Fade = Fade, Group = Group }, 1);
        _voice.Seek(from);
        return _voice;
    }

    private void StopClip()
    {
        _voice?.Over = true;
        (_voice, _startAt) = (null, 0);
    }

    private void Adjust(ref float control, float value)
    {
        control = float.IsNaN(value) ? 0 : value;
        if (_voice != null) Tuned(_voice, 1);
        foreach (var (voice, volume) in _once) Tuned(voice, volume);
    }

    private Voice Tuned(Voice voice, float volume)
    {
        (voice.Volume, voice.Pitch) = (new Vector2(Volume * volume), Pitch);
        return voice;
    }
}
