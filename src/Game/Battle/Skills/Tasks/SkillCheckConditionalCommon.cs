namespace Lantern.Game.Battle.Skills;

/// <summary>The settings by which a condition chooses the roles that it tests, and the roles that it has collected.</summary>
public interface ISkillCheckConditionalCommon : ISkillInitCommon
{
    /// <summary>With this or <see cref="IsOtherEnemy"/> set, the skill's enemies are tested.</summary>
    bool IsEnemy { get; set; }

    bool IsOtherEnemy { get; }

    /// <summary>The buff receivers are tested: around each enemy, or on the own side.</summary>
    bool IsBuffFindTarget { get; }

    /// <summary>The player's role is tested in place of the caster.</summary>
    bool IsPlayer { get; }

    bool IsNot { get; }

    /// <summary>When off, <see cref="IsNot"/> does not apply to a role that is already collected.</summary>
    bool IsRepeatTarget { get; }

    /// <summary>The roles that pass become the skill's targets.</summary>
    bool IsChangeSkillTarget { get; }

    /// <summary>The roles that pass become the skill's buff receivers.</summary>
    bool IsChangeBuffTarget { get; }

    /// <summary>Each check starts with no role collected.</summary>
    bool IsClearTarget { get; }

    /// <summary>Fallen roles stay collected.</summary>
    bool IgnoreDeadEntity { get; }

    List<Role> skillTargets { get; }
    List<Role> buffTargets { get; }
}

/// <summary>Tests the roles around a skill, and may collect those that pass as its new targets.</summary>
public static class SkillCheckConditionalCommon
{
    public static bool checkConditional(this ISkillCheckConditionalCommon task, MySkillBase? skill,
        SkillCheckConditional.ConditionalDelegate condition)
    {
        if (skill == null) return task.IsNot;
        if (task.ReChooseTarget) skill.mEnemys = Combat.Scene?.getTargetsByEnemy(skill)?.ToList();
        if (task.ReChooseTarget || task.IsClearTarget) task.ClearTargets();
        Predicate<Role> test = role => condition(task, role, skill);
        var passed = task.IsEnemy || task.IsOtherEnemy ? ScanEnemies(task, skill, test)
            : task.IsBuffFindTarget ? ScanOwnSide(task, skill, test)
            : TestOne(task, skill, test);
        if (passed) DoSthImeditaly(task);
        return passed;
    }

    /// <summary>Lets the tree of an immediate condition act at once, on the targets just chosen.</summary>
    public static void DoSthImeditaly(ISkillCheckConditionalCommon task)
    {
        if (task.IsImmediate) task.Tree.TickNow(task as TreeTask);
    }

    public static List<Role> getTargetsForSkill(this ISkillCheckConditionalCommon task, MySkillBase skill) =>
        Pruned(task, task.skillTargets);

    public static List<Role> getOurForSkill(this ISkillCheckConditionalCommon task, MySkillBase skill) => Pruned(task, task.skillTargets);

    public static List<Role> getTargetsForBuff(this ISkillCheckConditionalCommon task, MySkillBase skill, Role around) =>
        Pruned(task, task.buffTargets);

    public static List<Role> getOurForBuff(this ISkillCheckConditionalCommon task, MySkillBase skill) => Pruned(task, task.buffTargets);

    internal static Role? OwnRole(this ISkillCheckConditionalCommon task, MySkillBase skill) =>
        task.IsPlayer ? Combat.Scene?.mGetMyPlayer() : skill.mRole;

    internal static void ClearTargets(this ISkillCheckConditionalCommon task)
    {
        task.skillTargets.Clear();
        task.buffTargets.Clear();
    }

    private static bool ScanEnemies(ISkillCheckConditionalCommon task, MySkillBase skill, Predicate<Role> test)
    {
        var (targetsBefore, receiversBefore) = (task.skillTargets.Count, task.buffTargets.Count);
        if (Scan(task, SkillRoles.Around(skill, isEnemy: true, task.IsBuffFindTarget), test)) return true;
        if (task.IsChangeSkillTarget) skill.getTargetsByEnemyInFight = task.getTargetsForSkill;
        if (task.skillTargets.Count > targetsBefore) return true;
        if (task.IsChangeBuffTarget) skill.getTargetsForBuffInFight = task.getTargetsForBuff;
        return task.buffTargets.Count > receiversBefore;
    }

    private static bool ScanOwnSide(ISkillCheckConditionalCommon task, MySkillBase skill, Predicate<Role> test)
    {
        var before = task.buffTargets.Count;
        if (Scan(task, SkillRoles.Around(skill, isEnemy: false, receivers: true), test)) return true;
        if (task.IsChangeBuffTarget) skill.getOurForBuffInFight = task.getOurForBuff;
        return task.buffTargets.Count > before;
    }

    private static bool TestOne(ISkillCheckConditionalCommon task, MySkillBase skill, Predicate<Role> test) =>
        skill.mRole.Unit() != null && task.OwnRole(skill) is { } tested
        && Passes(task, test(tested), task.skillTargets.Contains(skill.mRole!));

    /// <summary>True at the first role that passes and is not newly collected.</summary>
    private static bool Scan(ISkillCheckConditionalCommon task, List<Role> roles, Predicate<Role> test)
    {
        var (collected, collects) =
            task.IsBuffFindTarget ? (task.buffTargets, task.IsChangeBuffTarget) : (task.skillTargets, task.IsChangeSkillTarget);
        foreach (var tested in roles.Where(tested => tested.Unit() != null))
        {
            var isListed = collected.Contains(tested);
            if (!Passes(task, test(tested), isListed)) continue;
            if (!collects || isListed) return true;
            collected.Add(tested);
        }
        return false;
    }

    private static bool Passes(ISkillCheckConditionalCommon task, bool holds, bool isListed) =>
        isListed && !task.IsRepeatTarget ? holds : holds != task.IsNot;

    private static List<Role> Pruned(ISkillCheckConditionalCommon task, List<Role> roles)
    {
        if (!task.IgnoreDeadEntity) roles.RemoveAll(RoleLife.IsClientDead);
        return roles;
    }
}
