namespace Lantern.Game.Battle.Units;

// Attacks and defences: the unit chooses skill and targets, closes in, and leaves the hits to the skill.
public partial class FoeControl
{
    /// <summary>A skill that cools down longer than this keeps the actor's command state that long.</summary>
    private const float CommandSeconds = 4;

    /// <summary>How far behind itself a foe still attacks units that have changed sides.</summary>
    private const float BehindReach = 100;

    /// <summary>When set, the unit attacks only the unit made from that node.</summary>
    public LevelNode? onlyTarget;

    /// <summary>What a mate of the same wave has seen or begun.</summary>
    public bool IsCanSeeEnemy, canAttack, canPfAttack, canDefend;

    private bool MayFight => foeState != PVERoleState.Death && !IsGameOver && !stopBehaviorTree && !isPaused;

    private bool KeepsItsPlace => Foe_Data_LevelNode is { nodeType: NodeType.GEAR } || AttackKind == AttackType.Stand;

    private IEnumerable<FoeControl> Mates => Foe_Data_LevelNode is { TeamID: not 0 and var wave }
        ? (Registry.GetEnemies(wave) ?? []).Select(mate => mate.myFoeControl).OfType<FoeControl>()
        : [];

    /// <summary>A skill id that the unit does not have lets it draw one.</summary>
    public void Attack(int skillID, bool _isInAttackRange, bool attackBehind)
    {
        if (stopBehaviorTree) return;
        role?.setRoleState(RoleState.Attack);
        BattleStoryManager.FoeSelf(this, BattleStoryType.FoeSelfAttack);
        attack(skillID, (int)SkillEnum.SkillType.ActiveSkills, _isInAttackRange, attackBehind);
    }

    /// <summary>Breaks a defence.</summary>
    public void PfAttack(int skillID)
    {
        if (stopBehaviorTree) return;
        role?.changeSkinColor(false);
        role?.setRoleState(RoleState.PoFang);
        BattleStoryManager.FoeSelf(this, BattleStoryType.FoeSelfPoFang);
        attack(skillID, (int)SkillEnum.SkillType.PofanSkill, true, false);
    }

    public void attack(int skillID, int skillType, bool _isInAttackRange, bool attackBehind)
    {
        if (!MayFight || role == null || ChooseSkill(skillID, skillType) is not { } skill) return;
        var targets = WithTurnedUnits(TargetsOf(skill, role, _isInAttackRange), attackBehind);
        if (targets is not [var first, ..]) return;
        role.resetSkillData();
        addAttackType();
        if (first.Unit()?.foeState == PVERoleState.Death) return;
        if (onlyTarget != null && first.Unit() is { } unit && unit.Foe_Data_LevelNode != onlyTarget) return;

        if (skill.IsInAttackRange(role, first.Node, 0) && (X <= ScreenEdge || !_isInAttackRange))
        {
            currentSkill = skill;
            addSkillPrefab(skill, targets);
            if (mGetSkillById(skillID) is { } asked) SkillAddBufferToFriend(asked, this, false, false);
        }
        else if (!KeepsItsPlace)
        {
            moveAndAttack(first.Node, skill);
        }
    }

    /// <summary>Plays a skill on its targets.</summary>
    public void addSkillPrefab(SkillData? skill, List<Role> skillTargets)
    {
        if (skill == null) return;
        isPaused = false;
        if (LoadSkill(skill) is not { } cast) return;
        cast.Node.Shown = true;
        (cast.control, cast.mRole) = (this, role);
        cast.InitSkillData(skill);
        cast.InitInitSkillAttackTarget(skillTargets);
        cast.PlayFoeCtrlSkill();
    }

    public void Defend(int SkillID)
    {
        if (!MayFight || role == null) return;
        if (ChooseSkill(SkillID, (int)SkillEnum.SkillType.DefendSkill) is not { } skill)
        {
            defend(SkillID);
            return;
        }
        if (skill.JudgmentSkill(role, true) is not [var first, ..] || first.Unit()?.foeState == PVERoleState.Death) return;
        if (skill.IsInAttackRange(role, first.Node, 0)) defend(SkillID);
        else if (!KeepsItsPlace) moveAndAttack(first.Node, skill);
        addAttackType();
    }

    public void defend(int skillID)
    {
        if (stopBehaviorTree) return;
        stopOtherMove();
        BattleStoryManager.FoeSelf(this, BattleStoryType.FoeSelfDefense);
        PlayActionWithAnimationState(RoleMotionType.defense);
        role?.setRoleState(RoleState.Fanji);
        if (role?.mRoleVo?.team == 0) defendDamage(skillID);
    }

    /// <summary>What a defence gives: the buffs of its skill and a share of the unit's life.</summary>
    public void defendDamage(int skillID)
    {
        if (foeData == null) return;
        var skill = foeData.getSkill(skillID) ?? foeData.RandomSkill((int)SkillEnum.SkillType.DefendSkill);
        if (skill?.skillDBNode is { } row) HandOutBuffs(getMySkillBase(row.Id));
        var percent = ScriptSystem.AsInt(ScriptSystem.GetInstance().Call("getConfigureData", "pveDefensiveBackBlood")?.FirstOrDefault());
        Heal((float)Math.Floor(percent / 100.0 * foeData.attribute_FoeData.maxLife), role);
    }

    public void NotifiTeam()
    {
        foreach (var mate in Mates) mate.IsCanSeeEnemy = true;
    }

    public void NotifiTeamAction(RoleState roleState)
    {
        foreach (var mate in Mates)
        {
            mate.canAttack |= roleState == RoleState.Attack;
            mate.canPfAttack |= roleState == RoleState.PoFang;
            mate.canDefend |= roleState == RoleState.Fanji;
        }
    }

    /// <summary>Whether the unit may be hit, and keeps its wave alive.</summary>
    public bool isAliveControl() => foeState != PVERoleState.Death && (isCanAttack() || Node.Get<GearControl>()?.CountsAsLiving != false);

    public void DoAttacked() => TellMotion(-1);

    private SkillData? ChooseSkill(int skillID, int skillType)
    {
        var skill = foeData?.getSkill(skillID) ?? foeData?.RandomAttackOrPfAttackSkill(skillType)
            ?? foeData?.RandomAttackOrPfAttackSkill(AnySkill);
        if (skill?.skillDBNode is { skillCD: > CommandSeconds } row) role?.pauseTime = row.skillCD;
        return skill;
    }

    /// <summary>
    /// Partners cannot be hit: a blow aimed at them, or at soldiers who have all fallen, goes to the first unit that can be hit. The army
    /// shields its drummer, except from a blow at everybody and, when he stands last, from a blow at the back row.
    /// </summary>
    private static List<Role> TargetsOf(SkillData skill, Role caster, bool isInAttackRange)
    {
        if (skill.JudgmentSkill(caster, isInAttackRange) is not { } targets) return [];
        targets.RemoveAll(target => Scene.isInvalidEntity(target.mEntity));
        if (!caster.IsOwnSide && skill.skillDBNode is { isFullScreenAOE: true } && RoleProbe.Instance.ccLeader is { } drummer
            && !drummer.isDead() && !targets.Contains(drummer)) targets.Add(drummer);
        if (!caster.IsOwnSide && skill.skillDBNode is { targetLockedMode: (int)SkillEnum.TargetLockedMode.BackRow }
            && LastInLine() is { } last) return [last];
        if (targets.Count > 0 || caster.IsOwnSide || Combat.Scene is not { } scene) return targets;
        return scene.getClosestOrFarthestRole(caster, RoleProbe.Instance.team1Code, Scene.TargetFindType.FrontRow, 1);
    }

    /// <summary>The drummer, when the whole army stands before him.</summary>
    private static Role? LastInLine() => RoleProbe.Instance.ccLeader is { } drummer && !drummer.isDead()
        && !RoleProbe.Instance.mTeam1.Exists(unit => unit.Alive() && !unit.isDead() && unit.X < drummer.X) ? drummer : null;

    /// <summary>A foe also fights those of its own who have gone over to the player.</summary>
    private List<Role> WithTurnedUnits(List<Role> targets, bool attackBehind)
    {
        var turned = RoleProbe.Instance.mTeam4;
        turned.RemoveAll(unit => !unit.Alive());
        if (turned.Count == 0 || role?.IsOwnSide != false) return targets;
        return [.. targets.Concat(turned)
            .Where(target => attackBehind || (target != role && target.X < X + BehindReach))
            .OrderByDescending(target => target.X)];
    }
}
