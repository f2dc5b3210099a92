namespace Lantern.Game.Battle.Skills;

/// <summary>Plays the sounds of skill parts; a new sound cuts the one before it.</summary>
public class SoundPlay : Component
{
    /// <summary>Music, drums and hits together would pass full scale.</summary>
    private const float Headroom = 0.5f;

    private Speaker mElementSound = null!, mBgSound = null!;

    public static SoundPlay? getInstance { get; private set; }

    protected override void OnMade()
    {
        mElementSound = Node.Add<Speaker>();
        mBgSound = Node.Add<Speaker>();
        getInstance = this;
    }

    public void mPlayByElement(Clip? clip) => Play(mElementSound, clip);

    public void mPlayByBg(Clip? clip) => Play(mBgSound, clip);

    private static void Play(Speaker source, Clip? clip)
    {
        source.Stop();
        if (clip == null || !LocalDateManager.GetBool(LocalKey.Sound, true)) return;
        source.Clip = clip;
        source.Volume = Headroom * Volumes.Sound;
        source.Play();
    }
}
