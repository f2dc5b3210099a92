namespace Lantern.Game.Battle.Skills;

/// <summary>
/// The base of the conditions in a skill's tree: it tests the roles around the bound skills, and may collect those that pass.
/// </summary>
public abstract class SkillCheckConditional : MyConditional, IOtherSkillInitCommon
{
    public delegate bool ConditionalDelegate(Role role, MySkillBase skill);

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

    /// <summary>With either set, the skill's enemies are tested.</summary>
    public bool IsEnemy { get; set; }
    public bool IsOtherEnemy { get; set; }

    /// <summary>The buff receivers are tested: around each enemy, or on the own side.</summary>
    public bool IsBuffFindTarget { get; set; }

    /// <summary>The player's role is tested in place of the caster.</summary>
    public bool IsPlayer { get; set; }

    public bool IsNot { get; set; }

    /// <summary>When off, <see cref="IsNot"/> does not hold for a role that is already collected.</summary>
    public bool IsRepeatTarget { get; set; } = true;

    /// <summary>The roles that pass become the skill's targets, or its buff receivers.</summary>
    public bool IsChangeSkillTarget { get; set; }
    public bool IsChangeBuffTarget { get; set; }

    public bool IsClearTarget { get; set; }

    /// <summary>Fallen roles stay collected.</summary>
    public bool IgnoreDeadEntity { get; set; }

    /// <summary>The buff that has-buff tests look for: by id, or by one of these kinds.</summary>
    public int BuffID { get; set; } = -1;
    public List<BufferEnum.BufferType> BuffType { get; set; } = [];

    /// <summary>A life test passes at or below this share.</summary>
    public float HpPercent { get; set; }

    public List<MySkillBase> mySkills { get; } = [];
    public List<MySkillBase> otherSkills { get; } = [];
    public List<Role> skillTargets { get; } = [];
    public List<Role> buffTargets { get; } = [];

    public override void OnWake() => SkillInitCommon.init(this);

    public bool checkConditional(MySkillBase? skill, ConditionalDelegate test)
    {
        if (skill == null) return IsNot;
        if (ReChooseTarget) skill.mEnemys = Combat.Scene?.getTargetsByEnemy(skill)?.ToList();
        if (ReChooseTarget || IsClearTarget) ClearTargets();
        var passed = IsEnemy || IsOtherEnemy ? ScanEnemies(skill, test)
            : IsBuffFindTarget ? ScanOwnSide(skill, test)
            : TestOne(skill, test);
        if (passed && IsImmediate) Tree.TickNow(this);
        return passed;
    }

    private bool ScanEnemies(MySkillBase skill, ConditionalDelegate test)
    {
        var (targetsBefore, receiversBefore) = (skillTargets.Count, buffTargets.Count);
        var roles = SkillRoles.Around(skill, isEnemy: true, IsBuffFindTarget);
        var (collected, collects) = IsBuffFindTarget ? (buffTargets, IsChangeBuffTarget) : (skillTargets, IsChangeSkillTarget);
        if (Scan(roles, collected, collects, skill, test)) return true;
        if (IsChangeSkillTarget) skill.getTargetsByEnemyInFight = getTargetsForSkill;
        if (skillTargets.Count > targetsBefore) return true;
        if (IsChangeBuffTarget) skill.getTargetsForBuffInFight = getTargetsForBuff;
        return buffTargets.Count > receiversBefore;
    }

    private bool ScanOwnSide(MySkillBase skill, ConditionalDelegate test)
    {
        var before = buffTargets.Count;
        if (Scan(SkillRoles.Around(skill, isEnemy: false, receivers: true), buffTargets, IsChangeBuffTarget, skill, test)) return true;
        if (IsChangeBuffTarget) skill.getOurForBuffInFight = getOurForBuff;
        return buffTargets.Count > before;
    }

    private bool TestOne(MySkillBase skill, ConditionalDelegate test) =>
        skill.mRole.Unit() != null && OwnRole(skill) is { } tested && Passes(test(tested, skill), skillTargets.Contains(skill.mRole!));

    /// <summary>True at the first role that passes and is not newly collected.</summary>
    private bool Scan(List<Role> roles, List<Role> collected, bool collects, MySkillBase skill, ConditionalDelegate test)
    {
        foreach (var tested in roles.Where(tested => tested.Unit() != null))
        {
            var isListed = collected.Contains(tested);
            if (!Passes(test(tested, skill), isListed)) continue;
            if (!collects || isListed) return true;
            collected.Add(tested);
        }
        return false;
    }

    private bool Passes(bool holds, bool isListed) => isListed && !IsRepeatTarget ? holds : holds != IsNot;

    protected Role? OwnRole(MySkillBase skill) => IsPlayer ? Combat.Scene?.mGetMyPlayer() : skill.mRole;

    protected void ClearTargets()
    {
        skillTargets.Clear();
        buffTargets.Clear();
    }

    public List<Role> getTargetsForSkill(MySkillBase skill) => Pruned(skillTargets);

    public List<Role> getTargetsForBuff(MySkillBase skill, Role around) => Pruned(buffTargets);

    public List<Role> getOurForBuff(MySkillBase skill) => Pruned(buffTargets);

    private List<Role> Pruned(List<Role> roles)
    {
        if (!IgnoreDeadEntity) roles.RemoveAll(Combat.IsClientDead);
        return roles;
    }

    /// <summary>The life test.</summary>
    protected bool IsLowOnLife(Role tested, MySkillBase skill) => tested.Unit()?.foeData?.attribute_FoeData.GetLifePercent() <= HpPercent;

    /// <summary>The has-buff test.</summary>
    protected bool _hasBuff(Role? tested, MySkillBase skill) =>
        tested != null && tested.GetBufferList().Exists(view => view.mBuffVo is { } row
            && ((BuffID > 0 && row.Id == BuffID) || (row.Type > 0 && BuffType.Contains((BufferEnum.BufferType)row.Type))));
}
