namespace Lantern.Game.BattleUi;

// The cooldown of the unit's active skill, and its casts. The progress itself is kept in the skill.
public partial class FightCardView
{
    private const float HighestRecovery = 0.99f, JustCast = -1;

    /// <summary>Which kinds of unit cast from their cards.</summary>
    public static bool validEnemysInFight = true, validHerosInFight = true, validSoldiersInFight = true, validPlayerInFight = true;

    /// <summary>The dial that fills, and the veil that lifts with it.</summary>
    [Bound] public Picture? cd, cdVeil;

    /// <summary>Shown during a cast.</summary>
    [Bound] public Node? ready;

    /// <summary>The rate of the cooldown's clock.</summary>
    public float timeScale = 1;

    /// <summary>If above 0, replaces the rate that follows from the unit's cooldown recovery.</summary>
    public float TimeScale = -1;

    /// <summary>True until the card has logged an error; it logs only one.</summary>
    public bool log = true;

    private float? _crecMax;

    /// <summary>The cap of cooldown recovery; -1 when there is none.</summary>
    public float crecMax =>
        _crecMax ??= ConfigManager.Instance.GetConfigureNodeByName("ROLE_CREC_MAX") is { parameter: not "" } cap ? cap.AsFloat : -1;

    /// <summary>The skill that the card casts: its unit's or, on the soul weapon's card, the weapon's.</summary>
    private int SkillId => _soul?.WeaSoSkill ?? entity?.getActiveSkill() ?? 0;

    private SkillDBNode? skillDB => SkillId is > 0 and var id ? SkillSystem.getInstance.getSkillDBNodeBySkillId(id) : null;

    private MySkillBase? ActiveSkill => entity?.mRole?.getMySkillBase(SkillId);

    private bool MayCast => CardType switch
    {
        CardType.Monster => validEnemysInFight && !HasLostItsMaster,
        CardType.Skill => validHerosInFight,
        CardType.Summons => validSoldiersInFight,
        _ => validPlayerInFight,
    };

    private bool HasLostItsMaster =>
        Scene.isMonsterSkillEntity(entity) && SceneManager.curScene?.getBelongMonster(entity)?.isClientDead() == true;

    /// <summary>Somebody can be hit. On an empty road a card stays ready for the foes to come.</summary>
    private bool HasTarget => SceneManager.curScene?.Targets(entity?.mRole, friend: false).Any() == true;

    public float getNow() => fight == null ? -1 : fight.elapsedTime * timeScale;

    public float freshSkillUI(float minDistance)
    {
        if (skillDB is not { } row)
        {
            var name = UnitDefaults.getconfigInfo(entity, Node.Name);
            Complain($"服务器设置 卡牌名字：{name}的卡牌当前使用技能是{SkillId}在客户端没有配置");
            return minDistance;
        }
        if (row.skillCD <= 0) Complain($"卡牌名字：{Node.Name}当前使用技能{row.Id}的CD为0");
        else if (ActiveSkill is not { } skill) Complain($"没有对应技能预设：{entity!.getType()} skillID={row.Id}");
        else if (fight is { isFighting: true }) Advance(skill, row.skillCD * TwoDrums.TimeBetweenCasts(skill));
        return Math.Min(minDistance, row.AttackDistance);
    }

    /// <summary>Starts the cooldown anew or, with false, makes the skill ready at once.</summary>
    public void resetCD(bool init)
    {
        if (ActiveSkill is not { } skill || (skill.skillCDMode < 0 && !init)) return;
        (skill.lastFreshTime, skill.skillCDMode) = (getNow(), init ? 0 : 1);
    }

    /// <summary>Keeps the progress where it is.</summary>
    public void pauseCD()
    {
        if (ActiveSkill is { } skill) (skill.lastFreshTime, skill.skillCDMode) = (getNow(), Math.Max(skill.skillCDMode, 0));
    }

    public void playSkill(MySkillBase skill)
    {
        if (!MayCast || SceneManager.curScene is not { } scene) return;
        PlayAttack();
        skill.mEnemys = scene.getTargetsByEnemy(skill);
        playAOEskill(skill);
    }

    /// <summary>Hands a cast to the unit's controller and, for an own unit, counts it.</summary>
    public void playAOEskill(MySkillBase skill)
    {
        if (entity?.Controller is { } unit) unit.playAOEskill(skill, (source, name) => cloneSkill(source, name, isAOE: true));
        else MyDebug.LogError("playAOEskill 的攻击方已被删除" + entity?.getDBID());
        if (entity is MonsterEntity || skill.mSkillDBNode is not { } row) return;
        CombatStatisticsVo.Instance.AddAOEItem(skill, new DamageAOECacheItem { subitemCount = row.TargetNum });
        CombatStatisticsVo.Instance.AddItem(new DamageStaticticsItem { skillID = row.Id.ToString(), damageFrom = DamageFrom.Direct });
    }

    /// <summary>Copies a skill for a further target or for an extra turn; the fight keeps the copy.</summary>
    public MySkillBase? cloneSkill(MySkillBase skill, string cloneName, bool isAOE)
    {
        if (skill.clone(skill, cloneName) is not { } copy) return null;
        if (isAOE) fight?.addAOESkill(skill, copy);
        else fight?.addExtraSkill(copy);
        return copy;
    }

    private void Advance(MySkillBase skill, float cooldown)
    {
        skill.mTimeScale = timeScale = TimeScale > 0 ? TimeScale : 1 / (1 - Recovery(cooldown));
        var now = getNow();
        var progress = skill.skillCDMode < 0
            ? (now - skill.lastPlayTime) / cooldown
            : skill.skillCDMode + (now - skill.lastFreshTime) / cooldown;
        (skill.lastFreshTime, skill.skillCDMode) = (now, progress);
        if (progress >= 1 && !fight!.isPause && HasTarget && (!skill.CanBeDodged || Prompter.MayThreaten()))
        {
            playSkill(skill);
            (skill.lastPlayTime, skill.skillCDMode) = (now, JustCast);
        }
        cd?.Amount = progress;
        cdVeil?.Amount = 1 - progress;
        if (overHead && HasLostItsMaster) Node.Alpha = 0;
    }

    /// <summary>The share by which the unit's cooldown is shortened.</summary>
    private float Recovery(float cooldown)
    {
        if (entity?.Controller.Row() is not { } row) return 0;
        var share = Math.Min(row.coolRec, HighestRecovery);
        if (row.CDInc != 0) share = ((share - 1) * row.CDInc - share * cooldown) / ((1 - share) * cooldown);
        return Math.Min(share, crecMax is > 0 and < HighestRecovery ? crecMax : HighestRecovery);
    }

    private void Complain(string line)
    {
        if (log) MyDebug.LogError(line);
        log = false;
    }
}
