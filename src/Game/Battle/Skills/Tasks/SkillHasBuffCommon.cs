namespace Lantern.Game.Battle.Skills;

/// <summary>The buff that a has-buff test looks for: by its id, or by one of some kinds.</summary>
public interface ISkillHasBuffCommon : ISkillCheckConditionalCommon
{
    int BuffID { get; }
    List<BufferEnum.BufferType> BuffType { get; }
}

/// <summary>Tests whether a role around a skill carries a buff.</summary>
public static class SkillHasBuffCommon
{
    /// <summary>Asks the roles that the task's settings name, without collecting any.</summary>
    public static bool HasBuff(this ISkillHasBuffCommon task, MySkillBase skill)
    {
        if (!task.IsBuffFindTarget) return task.IsEnemy ? task._hasBuff(skill.EnsureEnemies()) : task._hasBuff([task.OwnRole(skill)]);
        SkillRoles.FindReceivers(task.buffTargets, skill, task.IsEnemy);
        return task._hasBuff(task.buffTargets);
    }

    public static bool _hasBuff(this ISkillHasBuffCommon task, IEnumerable<Role?>? roles) =>
        (roles ?? []).SelectMany(role => role?.deBuffs ?? []).Any(view => view.mBuffVo is { } row
            && ((task.BuffID > 0 && row.Id == task.BuffID) || (row.Type > 0 && task.BuffType.Contains((BufferEnum.BufferType)row.Type))));

    public static bool onConditional(ISkillCheckConditionalCommon task, Role role, MySkillBase skill) =>
        task is ISkillHasBuffCommon settings && settings._hasBuff([role]);
}
