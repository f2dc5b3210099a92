namespace Lantern.Game.Battle.Skills;

/// <summary>Plays the sounds of skills and effects, several at once, and each blow at a slightly different pitch.</summary>
public class SoundPlay : Component
{
    /// <summary>How many sounds can play at once; a further one ends the oldest.</summary>
    public const int Speakers = 8;

    /// <summary>Within this time a clip plays only once, for example when a whole row strikes together.</summary>
    private const float OneBlowSeconds = 0.09f;

    /// <summary>Within this time there is one warning, as one dodge escapes all great blows that threaten then.</summary>
    private const float OneDodgeSeconds = 1.5f;

    // A blow is softer than drums and calls, and a swing softer than a blow. The more sounds start together, the softer each one is.
    private const float BlowVolume = 0.32f, SwingVolume = 0.16f, WarningVolume = 0.7f, Fade = 0.05f;

    private static readonly float[] Pitches = [1, 0.94f, 1.06f, 0.97f, 1.1f, 0.91f, 1.03f];

    // The oldest first.
    [Lasts(One.Run, "a clock")] private readonly List<(Speaker Speaker, float Begun)> _played = [];
    [Lasts(One.Run, "a clock")] private float _warnedAt = float.NegativeInfinity;
    [Lasts(One.Fight)] private int _count;

    public static SoundPlay? getInstance { get; private set; }

    public void mPlayByElement(Clip? clip, bool isSwing = false) =>
        Play(clip, isSwing ? SwingVolume : BlowVolume, Pitches[_count++ % Pitches.Length]);

    /// <summary>Effects have notes, which stay in the music's key.</summary>
    public void mPlayByBg(Clip? clip, bool isWarning = false) => Play(clip, isWarning ? WarningVolume : BlowVolume, 1, isWarning);

    /// <summary>Fades out a clip that has outlasted its effect.</summary>
    public void Stop(Clip clip)
    {
        foreach (var (speaker, _) in _played)
            if (speaker.Clip == clip) speaker.Stop();
    }

    protected override void OnMade()
    {
        for (var i = 0; i < Speakers; i++)
        {
            var speaker = Node.Add<Speaker>();
            (speaker.Fade, speaker.Group) = (Fade, Sounds.Blows);
            _played.Add((speaker, float.NegativeInfinity));
        }
        getInstance = Lifetimes.Follow(this);
    }

    // Long sounds, such as a fire, pause with the game.
    protected override void OnFrame()
    {
        if (Now.Scale == 0) Sounds.Blows.Pause();
        else Sounds.Blows.Resume();
    }

    private void Play(Clip? clip, float volume, float pitch, bool isWarning = false)
    {
        if (clip == null || !LocalDateManager.GetBool(LocalKey.Sound, true)) return;
        var together = _played.FindAll(played => Now.Real - played.Begun < OneBlowSeconds);
        if (together.Exists(played => played.Speaker.Clip == clip) || (isWarning && Now.Real - _warnedAt < OneDodgeSeconds)) return;
        if (isWarning) _warnedAt = Now.Real;

        var next = Math.Max(_played.FindIndex(played => !played.Speaker.Busy), 0);
        var speaker = _played[next].Speaker;
        _played.RemoveAt(next);
        _played.Add((speaker, Now.Real));
        speaker.Stop();
        speaker.Clip = clip;
        speaker.Volume = volume * Volumes.Sound / (isWarning ? 1 : MathF.Sqrt(1 + together.Count));
        speaker.Pitch = pitch;
        speaker.Play();
    }
}
