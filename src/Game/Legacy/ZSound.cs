namespace Lantern.Game.Legacy;

/// <summary>The channels of the sound bank: effects and music.</summary>
public enum SourceType { Null, Fx, Bg }

/// <summary>The sound bank of the stand-alone drum game. Each channel has a saved switch, which is off at first.</summary>
/// <remarks>Sounds are asked for by old names, which drum_sounds.txt maps to files. A name that is not listed is a file's.</remarks>
public class ZSound : Component
{
    /// <summary>The loudness of a full volume, compared with the rest of the game.</summary>
    private const float Headroom = 0.5f;

    /// <summary>Null while no scene has a sound bank, as in the online game.</summary>
    public static ZSound? zSound;

    public readonly List<Speaker> haveBgSource = [], haveFxSource = [];

    /// <summary>0 silences both channels, whatever their switches.</summary>
    public int stopIndext = 1;

    /// <summary>The volume that each speaker was last given. A volume of exactly 1 leaves it as it was.</summary>
    private readonly Dictionary<Speaker, float> _loudness = [];

    /// <summary>The present clip of each old name.</summary>
    private Dictionary<string, string> haveClip = [];
    private int bgState, fxState;

    /// <summary>Where the music is, in seconds; null while it is silent.</summary>
    public float? MusicPosition => haveBgSource.Find(source => source.Playing)?.Position;

    /// <summary>Resumes paused speakers. Sounds that play go on, and an opening that has ended is not repeated.</summary>
    public static void PlaySound(List<Speaker> sources) =>
        sources.FindAll(source => !source.Playing && (source.Loop || source.Busy)).ForEach(source => source.Play());
    public static void PauseSound(List<Speaker> sources) => sources.ForEach(source => source.Pause());

    /// <summary>The length of the sound in seconds; 0 when nothing was started.</summary>
    public float PlaySound(string name, bool loop, SourceType type, float volume)
    {
        var isOff = GetSourceState(type) == 0;
        if (stopIndext == 0 || (isOff && type != SourceType.Bg)) return 0;
        var sound = SoundOf(name);
        if (!Content.HasSound(sound) || Content.Clip(sound) is not { } clip) return 0;
        var source = GetAudioSource(type);
        (source.Clip, source.Loop) = (clip, loop);
        if (volume != 1 || !_loudness.ContainsKey(source)) _loudness[source] = volume;
        source.Volume = _loudness[source] * Headroom * (type == SourceType.Bg ? Volumes.Music : Volumes.Sound);
        if (isOff) return 0;                            // the music waits for its switch
        source.Play();
        return clip.Length;
    }

    /// <summary>Plays an effect once, at full volume.</summary>
    public static float Effect(string name) => zSound?.PlaySound(name, false, SourceType.Fx, 1) ?? 0;

    /// <summary>Stops a piece of music; effects play out.</summary>
    public void StopSound(string name) =>
        haveBgSource.FindAll(source => source.Clip?.Name == SoundOf(name)).ForEach(source => source.Stop());

    public int GetFxState() => fxState;
    public int GetSourceState(SourceType type) => type switch { SourceType.Fx => fxState, SourceType.Bg => bgState, _ => -1 };

    /// <summary>Switches a channel and saves that. Music goes on when it is switched on again, effects do not.</summary>
    public void SetSourceState(SourceType type, int state)
    {
        if (type == SourceType.Bg)
        {
            ZGameClass.SetBgState(bgState = state);
            SetSoundState(state == 0 ? 0 : 1);
        }
        else if (type == SourceType.Fx)
        {
            ZGameClass.SetFxState(fxState = state);
            if (state == 0) PauseSound(haveFxSource);
        }
    }

    /// <summary>0 pauses the music, 1 plays it, whatever its switch.</summary>
    public void SetSoundState(int state)
    {
        if (state == 0) PauseSound(haveBgSource);
        else if (state == 1) PlaySound(haveBgSource);
    }

    /// <summary>The same, but music that is switched off stays silent.</summary>
    public void TrySoundState(int state)
    {
        if (state == 0 || bgState == 1) SetSoundState(state);
    }

    /// <summary>The channel's last idle speaker, or a new one.</summary>
    public Speaker GetAudioSource(SourceType type)
    {
        var pool = type switch { SourceType.Fx => haveFxSource, SourceType.Bg => haveBgSource, _ => [] };
        if (pool.FindLast(source => !source.Playing) is { } idle) return idle;
        pool.Add(new Node($"{type}", Node).Add<Speaker>());
        return pool[^1];
    }

    protected override void OnMade()
    {
        (zSound, bgState, fxState) = (this, ZGameClass.GetBgState(), ZGameClass.GetFxState());
        haveClip = (Content.Text("drum_sounds") ?? "").Split('\n').Select(line => line.Split('=', StringSplitOptions.TrimEntries))
            .Where(pair => pair.Length == 2).ToDictionary(pair => pair[0], pair => pair[1]);
    }

    protected override void OnGone()
    {
        if (zSound == this) zSound = null;
    }

    private string SoundOf(string name) => haveClip.GetValueOrDefault(name, name);
}
