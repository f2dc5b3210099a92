namespace Lantern.Game.Battle.Skills;

/// <summary>Sounds whenever its effect is shown, on the source that hits leave alone.</summary>
public class EffectSound : Component
{
    public Clip? clip;

    protected override void OnShown()
    {
        if (clip != null) SoundPlay.getInstance?.mPlayByBg(clip);
    }
}
