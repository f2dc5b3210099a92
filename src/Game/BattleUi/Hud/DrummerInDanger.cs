namespace Lantern.Game.BattleUi;

/// <summary>Warns in the strip over the stage while the drummer is badly hurt, for with him the fight is lost.</summary>
public class DrummerInDanger : Component
{
    private const float BadlyHurt = 0.35f;

    [Bound] public Node says = null!;

    protected override void OnFrame() =>
        says.Shown = FightManager.Current is { isFighting: true }
            && RoleProbe.Instance.ccLeader?.foeControl?.foeData?.attribute_FoeData?.GetLifePercent() is > 0 and < BadlyHurt;
}
