namespace Lantern.Game.Battle.Skills;

/// <summary>A condition that is asked on every tick about the skills of other roles.</summary>
public abstract class OtherRoleSkillPoll : SkillCheckConditional
{
    public override void OnWake() => OtherSkillInitCommon.otherInit(this);

    public override Status OnTick()
    {
        OtherSkillInitCommon.updateOtherSkillEnemy(this);
        foreach (var skill in otherSkills.FindAll(skill => skill.mRole != null))
        {
            if (!Holds(skill)) continue;
            if (!UseShareVariable) return Status.Success;
            if (Tree.Var<int>(OtherSkillInitCommon.SharedSkill) is not { } shared)
            {
                Tree.NeedVar(OtherSkillInitCommon.SharedSkill, skill.Id);
                break;
            }
            if (shared.Value == skill.Id) return Status.Success;
        }
        return Status.Failure;
    }

    protected abstract bool Holds(MySkillBase skill);
}

/// <summary>A role around another role's skill is low on life.</summary>
public class OtherRoleSkillCheckHP : OtherRoleSkillPoll
{
    protected override bool Holds(MySkillBase skill) => IsEnemy ? this.checkEnemyHp(skill) : this.checkHp(skill);
}

/// <summary>A role around another role's skill carries the buff.</summary>
public class OtherRoleSkillHasBuff : OtherRoleSkillPoll
{
    public override void OnWake()
    {
        base.OnWake();
        buffTargets.Clear();
    }

    protected override bool Holds(MySkillBase skill) => this.checkConditional(skill, SkillHasBuffCommon.onConditional);
}

/// <summary>The same, always on the enemy side.</summary>
public class OtherRoleSkillEnemyHasBuff : OtherRoleSkillHasBuff
{
    public override void OnWake()
    {
        base.OnWake();
        (IsEnemy, IsPlayer) = (true, false);
    }
}
