namespace Lantern.Game.BattleUi;

/// <summary>Warns in the strip over the stage while the drummer is badly hurt: if he falls, the fight is lost.</summary>
public class DrummerInDanger : Component
{
    private const float BadlyHurt = 0.35f;

    /// <summary>What it says where the level offers no Dodge, and where it does.</summary>
    [Bound] public Node says = null!, saysDodge = null!;

    protected override void OnFrame()
    {
        var isInDanger = FightManager.Current is { isFighting: true }
            && RoleProbe.Instance.ccLeader?.foeControl?.foeData?.attribute_FoeData?.GetLifePercent() is > 0 and < BadlyHurt;
        var canDodge = PianoInputUI.Instance.GetOrder(PianoInputVo.DodgeDrums);
        (says.Shown, saysDodge.Shown) = (isInDanger && !canDodge, isInDanger && canDodge);
    }
}
