namespace Lantern.Game.Battle.Skills;

/// <summary>The settings by which a task of a skill's tree finds the skills that it works on.</summary>
public interface ISkillInitCommon
{
    Tree Tree { get; }
    List<MySkillBase> mySkills { get; }

    /// <summary>The owner's skill with this id; negative: all of <see cref="SkillType"/>, or else the tree's own skill.</summary>
    int SkillID { get; }

    SkillEnum.SkillType SkillType { get; }

    /// <summary>The targets are those of the owner's card skill.</summary>
    bool IsActiveSkill { get; }

    bool ReChooseTarget { get; }

    /// <summary>The source's targets are copied, not asked for again; a condition that passes ticks its tree at once.</summary>
    bool IsImmediate { get; }

    /// <summary>From now on the bound skill asks its source for its targets.</summary>
    bool IsChangeGetTargetsByEnemys { get; }

    /// <summary>Binds again even inside an immediate tick.</summary>
    bool FlushUpdateSkillEnemy { get; }
}

/// <summary>Binds a task to skills of its tree's owner and gives them their targets.</summary>
public static class SkillInitCommon
{
    public static void init(ISkillInitCommon task)
    {
        if (task.Tree.Node.Get<MySkillBase>() is not { } owner) return;
        if (task.SkillID >= 0)
        {
            var skill = owner.mRole?.getMySkillBase(task.SkillID);
            if (skill == null && owner.mRole is { } role)
                MyDebug.LogError($"行为树里配置的技能ID{task.SkillID}，在{role.Node.Name}的服务器配置上没有此技能");
            Bind(task.mySkills, skill);
            setSkillAttackTarget(task, skill, owner);
        }
        else if (task.SkillType > 0)
        {
            foreach (var skill in SkillsOfKind(owner.mRole, task.SkillType))
            {
                Bind(task.mySkills, skill);
                setSkillAttackTarget(task, skill, owner);
            }
        }
        else
        {
            Bind(task.mySkills, owner);
            owner.EnsureEnemies();
            if (!task.IsActiveSkill) return;
            if (ActiveSkill(owner.mRole) is { } source) TakeTargets(task, owner, source);
            else MyDebug.LogError($"实体{owner.mRole?.mEntity?.getDBID()}没有主动技能id{owner.mRole?.mEntity?.getActiveSkill()}");
        }
    }

    public static void setSkillAttackTarget(ISkillInitCommon task, MySkillBase? skill, MySkillBase owner)
    {
        if (task.ReChooseTarget)
        {
            task.mySkills.ForEach(ReChoose);
        }
        else if (skill != null && (task.IsActiveSkill ? ActiveSkill(owner.mRole) : owner) is { } source)
        {
            TakeTargets(task, skill, source);
            Follow(task, skill, source);
        }
    }

    /// <summary>Inside an immediate tick the skills keep what the passing condition has chosen.</summary>
    public static void updateSkillEnemy(ISkillInitCommon task)
    {
        if (MayRebind(task)) init(task);
    }

    internal static bool MayRebind(ISkillInitCommon task) => !task.Tree.InTickNow || task.FlushUpdateSkillEnemy;

    internal static void Bind(List<MySkillBase> skills, MySkillBase? skill)
    {
        if (skill != null && !skills.Contains(skill)) skills.Add(skill);
    }

    internal static MySkillBase? ActiveSkill(Role? role) => role?.getMySkillBase(role.mEntity?.getActiveSkill() ?? -1);

    internal static List<MySkillBase> SkillsOfKind(Role? role, SkillEnum.SkillType kind) =>
        [.. Enumerable.Range(0, role?.mGetSkillCount((int)kind) ?? 0).Select(i => role!.mGetSkill((int)kind, i, true))
            .OfType<MySkillBase>()];

    /// <summary>Drops fallen targets, and finds new ones when none is left.</summary>
    internal static void ReChoose(MySkillBase skill)
    {
        skill.getTarget(0);
        skill.EnsureEnemies();
    }

    internal static void TakeTargets(ISkillInitCommon task, MySkillBase skill, MySkillBase source) =>
        skill.InitInitSkillAttackTarget(task.IsImmediate ? source.mEnemys : source.getTargetsByEnemy());

    internal static void Follow(ISkillInitCommon task, MySkillBase skill, MySkillBase? source)
    {
        if (task.IsChangeGetTargetsByEnemys && source != null && source != skill)
            skill.getTargetsByEnemyInFight = _ => source.getTargetsByEnemy();
    }
}
