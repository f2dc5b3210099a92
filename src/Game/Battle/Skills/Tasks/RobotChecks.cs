namespace Lantern.Game.Battle.Skills;

/// <summary>Succeeds at most once in so many seconds, and for the first time when they have passed once.</summary>
public class MayAgain : TreeCheck
{
    public float seconds;

    private float _since;

    public override void OnWake() => _since = Now.Game;

    public override Status OnTick()
    {
        if (Now.Game - _since < seconds) return Status.Failure;
        _since = Now.Game;
        return Status.Success;
    }
}

/// <summary>The foremost of the robot's army has less than that share of its life left.</summary>
public class MyRobotFrontIsHurt : MyConditional
{
    public float below;

    public override Status OnTick() => When(RoleProbe.Instance.mTeam2.Where(unit => unit.Alive() && !unit.IsPlayerUnit && !unit.isDead())
        .MinBy(unit => unit.X)?.roleHpPersent < below);
}

/// <summary>The robot shows this command over its head.</summary>
public class RobotHasCalled : MyConditional
{
    public RoleState roleAction;

    public override Status OnTick() => When(RobotCall.Called == roleAction);
}

/// <summary>The level has the march command.</summary>
public class MyTeamMayMarch : TreeCheck
{
    public override Status OnTick() => When(PianoInputUI.Instance.GetOrder(PianoInputVo.MarchDrums));
}
