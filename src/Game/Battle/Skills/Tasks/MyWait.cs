namespace Lantern.Game.Battle.Skills;

/// <summary>Waits for the cooldown of a stage unit's current skill, or until its motion has come far enough.</summary>
public class MyWait : TreeWait
{
    /// <summary>The share of the motion after which the wait ends; 0 or less: the motion does not count.</summary>
    public float time = -1;

    public List<RoleMotionType> motionType = [RoleMotionType.none];

    private bool _isWaiting;

    protected virtual Role? Actor => Node.Get<FoeControl>()?.role;

    protected virtual SkillDBNode? Row => Node.Get<FoeControl>()?.currentSkill?.skillDBNode;

    protected virtual float? MotionTime => Node.Get<FoeControl>()?.getAnimatorTime([.. motionType]);

    public override void OnStart()
    {
        _isWaiting = Row != null && Actor != null;
        if (!_isWaiting) return;
        waitTime.Value = Row!.skillCD / Actor!.Pace();
        base.OnStart();
    }

    public override Status OnTick() => !_isWaiting || (time > 0 && MotionTime > time) ? Status.Success : base.OnTick();
}

/// <summary>The same wait, in the trees of units on the move.</summary>
public class MyRoleMoveWait : MyWait;

/// <summary>The same wait in a skill's tree, for that skill or for another of its caster.</summary>
public class MyRoleWait : MyWait
{
    public int skillID = -1;

    private MySkillBase? mySkill => Node.Get<MySkillBase>() is var own && skillID >= 0 ? own?.mRole?.getMySkillBase(skillID) : own;

    protected override Role? Actor => mySkill?.mRole;

    protected override SkillDBNode? Row => mySkill?.mSkillDBNode;

    protected override float? MotionTime => Actor?.getAnimatorTime([.. motionType]);
}
