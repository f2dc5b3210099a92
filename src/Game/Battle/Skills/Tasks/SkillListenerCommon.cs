namespace Lantern.Game.Battle.Skills;

/// <summary>A condition that hears the hit-state notices of roles.</summary>
public interface ISkillListenerCommon : ISkillCheckConditionalCommon
{
    /// <summary>The roles that it listens to now.</summary>
    List<Role> ListenedRoles { get; }

    void OnChangeState(Node unit, List<object> notice);
}

/// <summary>Lets a condition listen to the roles around a skill, to each of them once.</summary>
public static class SkillListenerCommon
{
    /// <summary>Removing lets go of every role, also of those that the skill no longer aims at.</summary>
    public static void addOrRemoveListener(this ISkillListenerCommon task, MySkillBase skill, bool isRemove)
    {
        foreach (var role in (isRemove ? task.ListenedRoles : RolesOf(task, skill)).ToList()) task._addOrRemoveListener(role, isRemove);
    }

    public static void _addOrRemoveListener(this ISkillListenerCommon task, Role role, bool isRemove)
    {
        task.ListenedRoles.Remove(role);
        if (!role.Alive()) return;
        var listener = MyFightEventListener.Get(role.Node);
        listener.onChangeState -= task.OnChangeState;
        if (isRemove) return;
        listener.onChangeState += task.OnChangeState;
        task.ListenedRoles.Add(role);
    }

    private static IEnumerable<Role> RolesOf(ISkillListenerCommon task, MySkillBase skill)
    {
        if (!task.IsEnemy && !task.IsBuffFindTarget) return task.OwnRole(skill) is { } own ? [own] : [];
        var roles = SkillRoles.Around(skill, task.IsEnemy, task.IsBuffFindTarget);
        return task.IsEnemy ? roles.Union(SkillRoles.Around(skill, isEnemy: true, receivers: false)) : roles;
    }
}
