namespace Lantern.Game.Battle.Skills;

/// <summary>Holds the sign of a coming blow over its target, above the life bars of the whole side: the signs make one row.</summary>
public class BlowSign : Component
{
    private const float AboveTheHead = 68, HalfSign = 30;

    protected override void OnLate()
    {
        if (Node.Above<MySkillPart>()?.mTarget is not { } target || !target.Alive()) return;
        var layer = AppConfig.Instance.mElements;
        var tallest = RoleProbe.Instance.mGetTeams(target).Where(unit => unit.Alive()).Append(target).Max(unit => unit.Height);
        var height = Math.Min(target.HeadIn(layer).Y - target.Height + tallest + AboveTheHead, HudEdge.Low - HalfSign);
        Node.WorldPosition = Node.WorldPosition with { Y = layer.ToWorld(Vector3.UnitY * height).Y };
    }
}
