namespace Lantern.Game.Battle.Skills;

/// <summary>Plays a clip whenever its effect is shown. A long one, such as a fire, ends with the effect.</summary>
public class EffectSound : Component
{
    private const float LongSeconds = 2;

    public Clip? clip;

    /// <summary>It tells the player to do something, and is heard through all other sounds.</summary>
    public bool isWarning;

    protected override void OnShown() => SoundPlay.getInstance?.mPlayByBg(clip, isWarning);

    protected override void OnHidden()
    {
        if (clip?.Length > LongSeconds) SoundPlay.getInstance?.Stop(clip);
    }
}
