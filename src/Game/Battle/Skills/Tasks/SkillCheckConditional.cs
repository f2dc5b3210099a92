/*
 * Carries the settings that SkillCheckConditionalCommon reads when it tests roles, and a list in
 * which it collects those that pass; waking binds the skills through SkillInitCommon.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the conditions in a skill's tree, with the settings that their routines read.</summary>
public abstract class SkillCheckConditional : SkillTask, ISkillCheckHPCommon, ISkillHasBuffCommon
{
    public delegate bool ConditionalDelegate(ISkillCheckConditionalCommon task, Role role, MySkillBase skill);

    public bool IsOtherEnemy { get; set; }

    public bool IsPlayer { get; set; }

    public bool IsNot { get; set; }

    public bool IsRepeatTarget { get; set; } = true;

    public bool IsChangeSkillTarget { get; set; }
    public bool IsChangeBuffTarget { get; set; }

    public bool IsClearTarget { get; set; }

    public bool IgnoreDeadEntity { get; set; }

    public List<BufferEnum.BufferType> BuffType { get; set; } = [];

    public float HpPercent { get; set; }

    /// <summary>
    /// An enemy scan with IsChangeSkillTarget can make the skill's target getter return this same
    /// list, not a copy, so clearing it empties those targets too.
    /// </summary>
    public List<Role> skillTargets { get; } = [];

    protected override bool IsQuestion => true;

    public override void OnWake() => SkillInitCommon.init(this);
}
