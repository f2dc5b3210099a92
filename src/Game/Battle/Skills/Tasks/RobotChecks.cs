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

/// <summary>The foremost of the own army has less than that share of its life left.</summary>
public class MyTeamFrontIsHurt : MyConditional
{
    public float below = 0.4f;

    protected virtual List<Role> Army => RoleProbe.Instance.mTeam1;

    /// <summary>The direction that the army faces: 1 right, -1 left.</summary>
    protected virtual int Way => 1;

    public override Status OnTick() => When(Army.Where(unit => unit.Alive() && !unit.IsPlayerUnit && !unit.isDead())
        .MaxBy(unit => Way * unit.X)?.roleHpPersent < below);
}

/// <summary>The same for the robot's army.</summary>
public class MyRobotFrontIsHurt : MyTeamFrontIsHurt
{
    protected override List<Role> Army => RoleProbe.Instance.mTeam2;

    protected override int Way => -1;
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
