namespace Lantern.Game.Battle.Skills;

/// <summary>The setting of a life test.</summary>
public interface ISkillCheckHPCommon : ISkillCheckConditionalCommon
{
    /// <summary>A role passes at or below this share of its life.</summary>
    float HpPercent { get; }
}

/// <summary>Tests whether a role around a skill is low on life.</summary>
public static class SkillCheckHPCommon
{
    public static bool checkHp(this ISkillCheckHPCommon task, MySkillBase skill) => Check(task, skill, isEnemy: false);

    public static bool checkEnemyHp(this ISkillCheckHPCommon task, MySkillBase skill) => Check(task, skill, isEnemy: true);

    public static bool onConditional(ISkillCheckConditionalCommon task, Role role, MySkillBase skill) =>
        role.Unit()?.foeData?.attribute_FoeData.GetLifePercent() <= (task as ISkillCheckHPCommon)?.HpPercent;

    private static bool Check(ISkillCheckHPCommon task, MySkillBase skill, bool isEnemy)
    {
        task.IsEnemy = isEnemy;
        return task.checkConditional(skill, onConditional);
    }
}
