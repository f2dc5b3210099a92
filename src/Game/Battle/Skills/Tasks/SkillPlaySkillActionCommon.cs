namespace Lantern.Game.Battle.Skills;

/// <summary>The settings of a task that plays skills.</summary>
public interface ISkillPlaySkillActionCommon
{
    SkillEnum.SkillType SkillType { get; }

    /// <summary>The attack buffs go around every target, not only around the first.</summary>
    bool IsAllSkillEnemy { get; }
}

/// <summary>Plays a skill for a task of a skill's tree.</summary>
public static class SkillPlaySkillActionCommon
{
    /// <summary>Plays a skill that only trees may play; for any other, the caster's skills of the task's kind.</summary>
    public static void doSth(this ISkillPlaySkillActionCommon task, MySkillBase skill)
    {
        if (skill.Caster.IsClientDead()) return;
        var unit = skill.control ?? skill.mRole?.foeControl;
        switch (KindOf(skill))
        {
            case SkillEnum.SkillType.PassiveSkillInBehaviorOnly:
                KnackSign.Show(skill);
                HandOutBuffs(task, skill);
                break;
            case SkillEnum.SkillType.ActiveSkillInBehaviorOnly when unit != null:
                if (unit.role?.mEntity is not (null or MonsterEntity))
                    CombatStatisticsVo.Instance.AddItem(new() { skillID = $"{skill.Id}", damageFrom = DamageFrom.Direct });
                KnackSign.Show(skill);
                // The tree's conditions may have chosen other targets than the last cast had.
                skill.mEnemys = skill.getTargetsByEnemy();
                var card = Combat.Fight?.getFightCardViewByRole(skill.mRole);
                unit.playAOEskill(skill, (source, name) => card?.cloneSkill(source, name, true));
                break;
            case not SkillEnum.SkillType.ActiveSkillInBehaviorOnly when task.SkillType > 0:
                foreach (var other in SkillInitCommon.SkillsOfKind(skill.mRole, task.SkillType))
                {
                    KnackSign.Show(other);
                    other.InitInitSkillAttackTarget(skill.getTargetsByEnemy());
                    if (task.SkillType == SkillEnum.SkillType.PassiveSkillInBehaviorOnly) HandOutBuffs(task, other);
                    if (task.SkillType == SkillEnum.SkillType.ActiveSkillInBehaviorOnly) unit?.playAOEskill(other, other.clone);
                }
                break;
        }
    }

    private static SkillEnum.SkillType KindOf(MySkillBase skill) => (SkillEnum.SkillType)(skill.mSkillDBNode?.SkillType ?? 0);

    private static void HandOutBuffs(ISkillPlaySkillActionCommon task, MySkillBase skill)
    {
        skill.sendFriendAddBuffTargets(false, false, false);
        skill.sendEnemyAddBuffTargets(task.IsAllSkillEnemy ? -1 : 0, true);
    }
}
