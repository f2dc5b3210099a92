namespace Lantern.Game.Battle.Skills;

/// <summary>What a task takes off, and from whom: the buff named, or else those of a kind, or else the buffs of the skill's row.</summary>
public interface ISkillRemoveBuffCommon : ISkillInitCommon
{
    int BuffID { get; }
    BufferEnum.BufferType BuffType { get; }

    /// <summary>How many per unit; below 1: all.</summary>
    int RemovebuffCount { get; }

    bool IsEnemy { get; }
    bool IsBuffFindTarget { get; }
}

/// <summary>Takes buffs off the units around a skill.</summary>
public static class SkillRemoveBuffCommon
{
    public static void removeBuff(this ISkillRemoveBuffCommon task, MySkillBase skill)
    {
        if (task.IsEnemy && task.ReChooseTarget) skill.mEnemys = skill.getTargetsByEnemy();
        foreach (var unit in SkillRoles.Units(skill, task.IsEnemy, task.IsBuffFindTarget && task.BuffID < 1 && task.BuffType <= 0))
        {
            if (task.BuffID >= 1) unit.RemoveBuffer(task.BuffID, task.RemovebuffCount);
            else if (task.BuffType > 0) unit.RemoveBufferByType((int)task.BuffType, task.RemovebuffCount);
            else SkillRoles.Buffs(skill, task.IsEnemy).ForEach(buff => unit.RemoveBuffer(buff.bufferID, task.RemovebuffCount));
        }
    }
}
