namespace Lantern.Game.Battle.Skills;

/// <summary>Resolves the hits of simulated battles, and reports those of relayed ones.</summary>
public partial class RoleDamege
{
    private static RoleDamege? _instance;

    public static RoleDamege getInstance => _instance ??= new RoleDamege();

    /// <summary>Deals one hit of a skill. Returns -1 when the hit is void, else 0.</summary>
    public int PVEDamageCompute(FoeControl? own, FoeControl? enemy, MySkillBase? attackMySkillBase)
    {
        if (own.Row() == null || enemy.Row() == null || !enemy!.isAliveControl() || enemy.role is not { } target) return -1;
        if (Scene.isInvalidEntity(target.mEntity)) return -1;

        var (attacker, skill, row) = (own!, attackMySkillBase, attackMySkillBase?.mSkillDBNode);
        attacker.triggerbuffAction(enemy, skill);
        Combat.Fight?.getFightCardViewByRole(target)?.OnHit();
        // A partner strikes with the drummer's attack, to which only its stars add.
        var stars = target.IsOwnSide ? 0 : attacker.role?.mEntity is HeroEntity partner ? partner.GetFloat("ROLE_AT_INC") : 0;
        var weight = (row?.AttackDamage ?? 1) * (1 + stars) * TwoDrums.WeightOfBlow(attacker, skill)
            * GreatBlowStakes.WeightOfBlow(attacker, skill) * TiredOfAttacks.WeightOfBlow(enemy);
        var hit = PVEBaseDamageCompute(attacker, enemy, weight, row?.AbnormalDamageBool > 0, row?.AttackDamageType, skill);

        // While the last boss waits for a good night, an ultimate does not strike her.
        var canBeHurt = !enemy.IsCannotBeAttack && !(skill is { mBIsDaZhao: true } && enemy.WinsAt > 0 && Prompter.IsCalm);
        if (canBeHurt && hit.specialType != PlayTipsType.miss)
        {
            target.attackedByOther(attacker.role);
            enemy.NotifiTeam(); // the hit unit and its mates now notice their enemy
            // The number shown next may award a feat for a last blow, which depends on who dealt it.
            if (hit.damageValue != 0) target.SetAttacker(hit.own?.role);
            Combat.ShowNumber(target, hit.rawDamageValue, hit.damageType, hit.specialType);
            changeHP(enemy, hit.damageValue, hit.own);
            if (target is { IsPlayerUnit: true, IsOwnSide: true } && Combat.Fight?.drummersWounds is { } wounds)
            {
                var aim = (SkillEnum.TargetLockedMode)(row?.targetLockedMode ?? 0);
                wounds[aim] = wounds.GetValueOrDefault(aim) + hit.damageValue;
            }
        }
        Notify(attacker.Node, enemy.Node, skill, target, hit.outcome.Luck, canBeHurt);
        Blow.Count(attacker, enemy);
        triggerGuide(attacker, enemy);
        triggerGuide(enemy, attacker);
        return 0;
    }

    /// <summary>Tells both units of a hit, for the skills that answer one.</summary>
    internal static void Notify(Node? attacker, Node enemy, MySkillBase? skill, Role struck, Luck luck, bool canBeHurt = true)
    {
        if (canBeHurt && luck != Luck.Dodged)
        {
            Tell(attacker, RoleState.HasAttack);
            Tell(enemy, RoleState.Attacked);
        }
        if (canBeHurt)
        {
            Tell(attacker, RoleState.HasAttackNotContainDodge);
            Tell(enemy, RoleState.AttackedNotContainDodge);
        }
        if (luck == Luck.Parried) Tell(enemy, RoleState.Parry);
        if (luck == Luck.Critical) Tell(attacker, RoleState.CriSkill);
        if (luck == Luck.Dodged) Tell(enemy, RoleState.Dodge);

        void Tell(Node? unit, RoleState state) => unit?.Send("OnChangeState", new List<object> { state, skill!, struck });
    }

    /// <summary>Computes a hit and counts it for the statistics, without lowering life.</summary>
    /// <param name="attack">The attack to strike with; below 0 it is drawn from the attacker's range.</param>
    public DamageResult PVEBaseDamageCompute(FoeControl own, FoeControl enemy, float attackDamage, bool isAbnormalDamageBool,
        string? attackDamageType, MySkillBase? attackMySkillBase, float attack = -1)
    {
        var attacker = getValidOwn(own);
        var hit = _PVEBaseDamageCompute(attacker, enemy, attackDamage, isAbnormalDamageBool, attackDamageType, attackMySkillBase, attack);
        Record(attacker, attackMySkillBase, hit.rawDamageValue);
        return hit;
    }

    /// <summary>Adds the damage dealt by a unit of the own side to the statistics.</summary>
    internal void Record(FoeControl attacker, MySkillBase? skill, float damage)
    {
        if (attacker.role is { IsOwnSide: true } && damage > 0) Count(attacker, skill, damage);
    }

    /// <summary>A unit that a skill has put on the stage strikes with the attributes of its master.</summary>
    public FoeControl getValidOwn(FoeControl own) =>
        own.role?.mEntity is { } entity && Combat.Scene is { } scene && Scene.isInvalidEntity(entity)
            ? scene.getBelongMonster(entity)?.mRole.Unit() ?? own
            : own;

    public void changeHP(FoeControl wounded, float damageHp, FoeControl? own)
    {
        if (damageHp == 0 || wounded.foeData is not { attribute_FoeData: { foeAttribute: { } row } attributes } data) return;
        var foeId = data.basic_FoeData?.Id ?? 0;
        wounded.role?.SetAttacker(own?.role);
        attributes.ChangeLife(-wounded.Endured(damageHp));
        if (wounded.pveRoleType == PVERoleType.Enemy)
            DispatchMethod.dispatchEvent(UnitsEvents.UI_MONSTER_DIED, new List<object> { foeId, (int)row.Hp });
        wounded.checkBubble();
    }

    private void Count(FoeControl attacker, MySkillBase? skill, float damage)
    {
        var statistics = CombatStatisticsVo.Instance;
        var item = new DamageStaticticsItem { skillID = $"{skill?.Id ?? -1}", totalDamage = damage, damageFrom = DamageFrom.Direct };
        if (skill is { buffID: >= 1 })
        {
            if (skill.mSkillDBNode is { isAOE: true }) addAOECash(skill);
            (item.damageFrom, item.buffId) = (DamageFrom.Buff, skill.buffID);
            item.skillID = $"{(attacker.foeData?.getBuff(skill.buffID)?.ownerSkill ?? skill).Id}";
        }
        else
        {
            statistics.AddDamageFromEnd(item);
            item.hasAddCount = statistics.GetDamageStaticticsItemHasAddedCount(item.skillID);
            statistics.ParseDamageFromEnd(item);
        }
        statistics.AddItem(item);
    }

    public void addAOECash(MySkillBase mySkillBase)
    {
        var statistics = CombatStatisticsVo.Instance;
        var source = Combat.Fight?.getAOESkillByClone(mySkillBase)
            ?? statistics.DamageAOECache.FirstOrDefault(entry => entry.Value.skillID == mySkillBase.Id).Key;
        if (source != null) statistics.AddAOEItem(source, new DamageAOECacheItem { skillID = mySkillBase.Id, subitemCount = -1 });
    }

    /// <summary>A hit of a relayed battle: shown here, computed by the server.</summary>
    public void mAttack(Role owner, Role enemy, MySkillBase skill)
    {
        skill.playDamagePartWithTarget(enemy);
        if (GameData.test)
        {
            RoleMoveHp.ShowOver(enemy);
            return;
        }
        if (owner.Vo.team == RoleProbe.Instance.team2Code && owner.mEntity is { isRobot: false }) return;
        enemy.attackedByOther(owner);
        SkillManager.getInstance.skillAttackOne(owner.Vo.id, skill.Id, [enemy.Vo.id], skill.mCommondGroupResult, skill.mCommondType);
    }

    /// <summary>How the two roles' commands meet: 1 defended, 2 plain, 3 broken through.</summary>
    public int getRoleHurt(Role own, Role enemy) => HurtKind(own, enemy, cancel: false);

    public int getHurt(FoeControl own, FoeControl enemy) =>
        own.role == null || enemy.role == null ? 0 : HurtKind(own.role, enemy.role, own.isPaused || enemy.isPaused);

    private static int HurtKind(Role own, Role enemy, bool cancel)
    {
        var defence = enemy.getCmdState(cancel || enemy.mRoleState == RoleState.Fanji);
        return ScriptSystem.GetInstance().Call("getHurt", (int)own.getCmdState(cancel), (int)defence) is [{ } kind, ..]
            ? Convert.ToInt32(kind) : 0;
    }
}
