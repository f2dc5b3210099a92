namespace Lantern.Game.Battle.Skills;

/// <summary>Runs the caster toward its target. The time left carries over to the next start, until the idle task ends the cast.</summary>
public class MyRoleSkillSkillRunAction : TreeWait
{
    /// <summary>Below 1: the distance of the skill's row.</summary>
    public int moveDistance = -1;

    public float skillRunTime;

    private float _startTime;

    private MySkillBase? Skill => Node.Get<MySkillBase>();

    private Var<float> Budget => Tree.NeedVar(MySkillBase.RunWaitTime, -1f);

    public override void OnStart()
    {
        _startTime = Now.Game;
        if (Skill is { mRole: { } caster } skill)
        {
            skill.playPreRoleSkillRun();
            var start = Tree.NeedVar(MySkillBase.RunStartPos, Vector3.Zero);
            if (start.Value == Vector3.Zero) start.Value = caster.Node.Position;
            if (Budget.Value < 0) Budget.Value = skillRunTime;
            else caster.setRoleState(RoleState.AlterIdle, false, false);
            waitTime.Value = Budget.Value;
            var distance = moveDistance >= 1 ? moveDistance : Math.Max(-1, skill.mSkillDBNode?.skillRunDistance ?? -1);
            skill.playRoleSkillRun(distance, () => skill.skillRunFinished = true, waitTime.Value);
        }
        base.OnStart();
    }

    public override Status OnTick()
    {
        if (Skill is not { skillRunFinished: true } && base.OnTick() == Status.Running) return Status.Running;
        Budget.Value = Math.Max(0, waitTime.Value - (Now.Game - _startTime));
        return Status.Success;
    }
}

/// <summary>Lets the tree's skill strike, during a run at its end; from then on the cast goes on as one without a tree.</summary>
public class MyRoleSkillStrikeAction : TreeTask
{
    public override void OnStart()
    {
        if (Node.Get<MySkillBase>() is not { } skill) return;
        if (skill.mRole?.mRoleBaseAI is { delayEventDelegate: not null }) skill.delayMyFuc = null;
        else skill.playRoleSkill();
    }
}

/// <summary>Some foe was put on the stage by the level itself, as on a road.</summary>
public class OnTheRoad : TreeCheck
{
    public override Status OnTick() => When(RoleProbe.Instance.mTeam2.Exists(foe => foe.mEntity == null));
}

/// <summary>Ends a cast: the caster goes idle and the skill's trees rest.</summary>
public class MyRoleSkillIdleAction : TreeTask
{
    public bool isIdle = true;

    public override void OnStart()
    {
        if (Node.Get<MySkillBase>() is not { } skill) return;
        if (isIdle) skill.playRoleIdle();
        MySkillBase.ForgetRun(Tree);
        skill.stopBehavior("", true);
    }
}
