namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the conditions in a skill's tree, with the settings that their routines read.</summary>
public abstract class SkillCheckConditional : MyConditional, IOtherSkillInitCommon, ISkillCheckHPCommon, ISkillHasBuffCommon
{
    public delegate bool ConditionalDelegate(ISkillCheckConditionalCommon task, Role role, MySkillBase skill);

    public int SkillID { get; set; } = -1;
    public SkillEnum.SkillType SkillType { get; set; }
    public bool ReChooseTarget { get; set; }
    public bool IsActiveSkill { get; set; }
    public bool IsImmediate { get; set; }
    public bool IsChangeGetTargetsByEnemys { get; set; }
    public bool FlushUpdateSkillEnemy { get; set; }
    public bool IsOneDisable { get => OnceOnly; set => OnceOnly = value; }

    public int OtherSkillID { get; set; } = -1;
    public bool OtherReChooseTarget { get; set; } = true;
    public bool IsOtherActiveSkill { get; set; }
    public bool IsOtherBuffFindTarget { get; set; }
    public bool UseShareVariable { get; set; }

    public bool IsEnemy { get; set; }
    public bool IsOtherEnemy { get; set; }

    public bool IsBuffFindTarget { get; set; }

    public bool IsPlayer { get; set; }

    public bool IsNot { get; set; }

    public bool IsRepeatTarget { get; set; } = true;

    public bool IsChangeSkillTarget { get; set; }
    public bool IsChangeBuffTarget { get; set; }

    public bool IsClearTarget { get; set; }

    public bool IgnoreDeadEntity { get; set; }

    public int BuffID { get; set; } = -1;
    public List<BufferEnum.BufferType> BuffType { get; set; } = [];

    public float HpPercent { get; set; }

    public List<MySkillBase> mySkills { get; } = [];
    public List<MySkillBase> otherSkills { get; } = [];
    public List<Role> skillTargets { get; } = [];
    public List<Role> buffTargets { get; } = [];

    public override void OnWake() => SkillInitCommon.init(this);
}
