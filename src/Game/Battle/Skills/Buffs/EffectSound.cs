namespace Lantern.Game.Battle.Skills;

/// <summary>Plays a clip whenever its effect is shown. A long one, such as a fire, ends with the effect.</summary>
public class EffectSound : Component
{
    private const float LongSeconds = 2;

    public Clip? clip;

    protected override void OnShown() => SoundPlay.getInstance?.mPlayByBg(clip);

    protected override void OnHidden()
    {
        if (clip?.Length > LongSeconds) SoundPlay.getInstance?.Stop(clip);
    }
}
