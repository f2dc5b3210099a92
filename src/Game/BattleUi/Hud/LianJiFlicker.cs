namespace Lantern.Game.BattleUi;

/// <summary>Lights up the marks of a combo as each beat draws near.</summary>
public class LianJiFlicker : Component
{
    private const float FlashFrom = 0.7f, FlashAlpha = 0.6f;

    [Bound] public List<Picture> spriteList = [];

    protected override void OnFrame()
    {
        var isNear = Beat.IsPlaying && Beat.Phase >= FlashFrom;
        foreach (var flash in spriteList) flash.Alpha = isNear ? FlashAlpha : 0;
    }
}
