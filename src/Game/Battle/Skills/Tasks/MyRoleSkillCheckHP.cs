namespace Lantern.Game.Battle.Skills;

/// <summary>A condition that is asked on every tick about the owner's bound skills.</summary>
public abstract class MyRoleSkillPoll : SkillCheckConditional
{
    public override Status OnTick()
    {
        SkillInitCommon.updateSkillEnemy(this);
        return When(mySkills.ToList().Exists(Holds));
    }

    protected abstract bool Holds(MySkillBase skill);
}

/// <summary>A tested role is low on life.</summary>
public class MyRoleSkillCheckHP : MyRoleSkillPoll
{
    protected override bool Holds(MySkillBase skill) => skill.mRole != null && (IsEnemy ? this.checkEnemyHp(skill) : this.checkHp(skill));
}

/// <summary>A tested role carries the buff.</summary>
public class MyRoleSkillHasBuff : MyRoleSkillPoll
{
    protected override bool Holds(MySkillBase skill) => this.checkConditional(skill, SkillHasBuffCommon.onConditional);
}

/// <summary>An enemy carries the buff.</summary>
public class MyRoleSkillEnemyHasBuff : MyRoleSkillHasBuff
{
    public override void OnWake()
    {
        base.OnWake();
        (IsEnemy, IsPlayer) = (true, false);
    }
}

/// <summary>All units would take the buff: the one named, else a second one of the given kinds, else the skill's own.</summary>
public class MyRoleSkillCanAddBuff : MyRoleSkillPoll, ISkillCanAddBuffCommon
{
    public override Status OnTick() => When(base.OnTick() == Status.Success != IsNot);

    protected override bool Holds(MySkillBase skill) => this.canAddBuff(skill);
}
