namespace Lantern.Game.Battle.Skills;

/// <summary>Which buff a task asks about, and on whom.</summary>
public interface ISkillCanAddBuffCommon
{
    int BuffID { get; }
    List<BufferEnum.BufferType> BuffType { get; }
    bool IsEnemy { get; }
    bool IsBuffFindTarget { get; }
}

/// <summary>Asks whether the units around a skill would take a buff.</summary>
public static class SkillCanAddBuffCommon
{
    /// <summary>Whether all units would take the buff: the one named, else a second one of the given kinds, else the skill's own.</summary>
    public static bool canAddBuff(this ISkillCanAddBuffCommon task, MySkillBase skill)
    {
        var byKind = task.BuffType.Exists(kind => kind > 0);
        return SkillRoles.Units(skill, task.IsEnemy, task.IsBuffFindTarget && task.BuffID < 1 && !byKind)
            .Select(unit => unit.foeData).OfType<FoeData>()
            .All(data => Candidates(data).TrueForAll(buff => data.IsCanBufferAddBuffer(buff, null, null)));

        List<BufferData> Candidates(FoeData data) =>
            task.BuffID >= 1 ? [new BufferData(task.BuffID, 1, 0)]
            : byKind ? data.bufferList.FindAll(buff => task.BuffType.Contains(buff.Kind))
            : SkillRoles.Buffs(skill, task.IsEnemy);
    }
}
