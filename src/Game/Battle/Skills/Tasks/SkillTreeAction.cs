namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the actions in a skill's tree that play bound skills or take buffs off.</summary>
public abstract class SkillTreeAction : SkillTask, ISkillPlaySkillActionCommon, ISkillRemoveBuffCommon
{
    public bool IsAllSkillEnemy { get; set; }

    public BufferEnum.BufferType BuffType { get; set; } = BufferEnum.BufferType.None;

    public int RemovebuffCount { get; set; } = -1;

    public override void OnWake() => OtherSkillInitCommon.otherInit(this);

    public override void OnStart() => OtherSkillInitCommon.updateOtherSkillEnemy(this);

    /// <summary>Whether the skill is the one that the tree's condition saw. If the two share no variable, every skill counts.</summary>
    protected bool IsAgreed(MySkillBase skill) => !UseShareVariable || Tree.Var<int>(OtherSkillInitCommon.SharedSkill)?.Value == skill.Id;
}

/// <summary>Plays the bound skills.</summary>
public class MyRoleSkillPlaySkillAction : SkillTreeAction
{
    public override void OnStart()
    {
        base.OnStart();
        mySkills.ToList().ForEach(this.doSth);
    }
}

/// <summary>Takes buffs off the units around the bound skills.</summary>
public class MyRoleSkillRemoveBuff : SkillTreeAction
{
    public override void OnStart()
    {
        base.OnStart();
        mySkills.ToList().ForEach(this.removeBuff);
    }
}

/// <summary>Plays the skills of other roles, or the own ones on those skills' targets.</summary>
public class OtherRoleSkillPlaySkillAction : SkillTreeAction
{
    public bool playOtherSkill = true;

    /// <summary>The played skill changes its caster, for the rest of the battle.</summary>
    public bool isChangeSkillRole;

    public override void OnStart()
    {
        base.OnStart();
        foreach (var skill in (playOtherSkill ? otherSkills : mySkills).ToList())
        {
            if (playOtherSkill)
            {
                if (isChangeSkillRole && mySkills is [var own, ..]) skill.mRole = own.mRole;
            }
            else if (IsOtherActiveSkill && otherSkills.Count > 0)
            {
                var model = otherSkills.Find(IsAgreed);
                if (isChangeSkillRole && model != null) skill.mRole = model.mRole;
                skill.InitInitSkillAttackTarget((model ?? skill).getTargetsByEnemy());
            }
            this.doSth(skill);
        }
    }
}

/// <summary>Takes buffs off the units around other roles' skills, or around the own ones.</summary>
public class OtherRoleSkillRemoveBuff : SkillTreeAction
{
    public bool playOtherSkill;

    public override void OnStart()
    {
        base.OnStart();
        var skills = playOtherSkill ? otherSkills.Where(IsAgreed).Take(UseShareVariable ? 1 : otherSkills.Count) : mySkills;
        skills.ToList().ForEach(this.removeBuff);
    }
}
