namespace Lantern.Game.Battle.Skills;

/// <summary>The settings by which a task finds the skills of other roles.</summary>
public interface IOtherSkillInitCommon : ISkillInitCommon
{
    List<MySkillBase> otherSkills { get; }
    List<Role> buffTargets { get; }

    /// <summary>The id of the other roles' skill; below 1: none.</summary>
    int OtherSkillID { get; }

    bool OtherReChooseTarget { get; }
    bool IsOtherActiveSkill { get; }

    /// <summary>The other roles are the own skills' enemies.</summary>
    bool IsEnemy { get; }

    /// <summary>The other roles are buff receivers: around those enemies, or on the own side.</summary>
    bool IsOtherBuffFindTarget { get; }
}

/// <summary>Binds a task to its owner's skills and, through their targets, to the skills of other roles.</summary>
public static class OtherSkillInitCommon
{
    /// <summary>The tree variable by which a condition tells an action which skill it saw.</summary>
    public const string SharedSkill = "theOtherShareAttackSkill";

    public static void otherInit(IOtherSkillInitCommon task)
    {
        SkillInitCommon.init(task);
        foreach (var skill in task.mySkills)
        {
            var others = task.IsEnemy ? skill.EnsureEnemies() : [];
            if (task.IsOtherBuffFindTarget)
            {
                SkillRoles.FindReceivers(task.buffTargets, skill, task.IsEnemy);
                others = [.. task.buffTargets];
            }
            foreach (var role in others) setOtherSkill(task, role, skill);
        }
    }

    public static void setOtherSkill(IOtherSkillInitCommon task, Role role, MySkillBase own)
    {
        var other = task.OtherSkillID >= 1 ? role.getMySkillBase(task.OtherSkillID) : null;
        if (task.OtherReChooseTarget || other == null)
        {
            if (task.OtherReChooseTarget) task.otherSkills.ForEach(SkillInitCommon.ReChoose);
            if (task.IsOtherActiveSkill)
            {
                other = SkillInitCommon.ActiveSkill(role);
                SkillInitCommon.Follow(task, own, other);
            }
        }
        else
        {
            var source = (task.IsOtherActiveSkill ? SkillInitCommon.ActiveSkill(role) : null) ?? own;
            SkillInitCommon.TakeTargets(task, other, source);
            SkillInitCommon.Follow(task, other, source);
        }
        SkillInitCommon.Bind(task.otherSkills, other);
    }

    public static void updateOtherSkillEnemy(IOtherSkillInitCommon task)
    {
        if (SkillInitCommon.MayRebind(task)) otherInit(task);
    }
}
