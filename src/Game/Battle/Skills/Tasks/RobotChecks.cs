namespace Lantern.Game.Battle.Skills;

/// <summary>Succeeds at most once in so many seconds, and for the first time when they have passed once.</summary>
public class MayAgain : TreeCheck
{
    public float seconds;

    /// <summary>What may come again. A tree that asks for the same in several places counts its seconds once.</summary>
    public string what = "";

    private Var<float> Since => Tree.NeedVar($"Since{what}", Now.Game);

    public override void OnWake() => Since.Value = Now.Game;

    public override Status OnTick()
    {
        if (Now.Game - Since.Value < seconds) return Status.Failure;
        Since.Value = Now.Game;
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
