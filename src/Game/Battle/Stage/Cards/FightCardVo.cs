namespace Lantern.Game.Battle.Stage;

/// <summary>The data behind one unit card: from table rows before the fight, from the unit's entity during it.</summary>
public class FightCardVo
{
    private const int Elite = 3, Captain = 6;

    private readonly FoeData? _monsterData;
    private readonly int _lv;
    private readonly PartnerLevelUpDBNode? _partnerLvDB;
    private readonly MonsterDBNode? _summonP;
    private readonly RoleAttributesDBNode? _roleAttr;
    private SkillDBNode? _skillDB;
    private FoeDBNode? _foeDB;
    private SoulSkillInfo? _soulSkillInfo;

    public FightCardVo() { }

    /// <summary>A level monster before the fight.</summary>
    public FightCardVo(FoeData foeData, int lv, bool isMonster) => (_monsterData, _lv, IsMonster) = (foeData, lv, isMonster);

    /// <summary>A summoned partner before the fight.</summary>
    public FightCardVo(
        PartnerLevelUpDBNode? lvDB, SkillDBNode? skillDB, MonsterDBNode? mons, RoleAttributesDBNode? roleAttr, int orgSkillId) =>
        (_partnerLvDB, _skillDB, _summonP, _roleAttr, OrgSkillId) = (lvDB, skillDB, mons, roleAttr, orgSkillId);

    public FightCardVo(CardType cardType, SkillDBNode? skillDB, string frameName)
    {
        if (skillDB == null) MyDebug.LogError("传输的SkillDBNode为空");
        (CardType, _skillDB, FrameName) = (cardType, skillDB, frameName);
    }

    public CardType CardType { get; set; }
    public string FrameName { get; set; } = "";
    public bool IsMonster { get; }
    public bool IsSoul { get; set; }
    public int OrgSkillId { get; set; }

    public void SetWeaponSoul(SoulSkillInfo soulInfo) => _soulSkillInfo = soulInfo;

    public SoulSkillInfo? GetWeaponSoul(Entity? entity = null) => _soulSkillInfo
        ?? (WeaponSoulVo.Instance.CurrentEnableSoul is { } soul ? new(soul.soulID, WeaponSoulSkillShow.Attached, isFulll: false) : null);

    public void SetSkillDBNode(SkillDBNode? skillDB) => _skillDB = skillDB;

    public SkillDBNode? GetSkillDBNode() => _skillDB;

    public FoeDBNode? GetMonsterDBNode() => _foeDB;

    public void SetFoeDBNode(FoeDBNode? foeDBNode) => _foeDB = foeDBNode;

    public void SetFoeDBNode(Entity entity)
    {
        if (entity.Controller?.foeData is { } data) _foeDB = data.basic_FoeData;
        else MyDebug.LogError("设置CardVo的foedbnode，entity中数据有空");
    }

    public MonsterDetail? GetMonsterDetail(Entity? entity)
    {
        var isInFight = entity?.mRole != null;
        if ((isInFight ? entity!.Controller?.foeData : _monsterData) is not { basic_FoeData: { } row } data) return null;
        var detail = isInFight ? InFight(entity!, DetailType.Monster) : new MonsterDetail
        {
            type = DetailType.Monster, isMonster = IsMonster, lv = _lv, attributeData = data.attribute_FoeData,
            shields = data.attribute_FoeData.foeAttribute?.Shields ?? 0, skillCD = data.GetNormalAttack()?.skillDBNode?.SkillCD ?? 0,
        };
        (detail.iconID, detail.vocation, detail.race, detail.skillDataList) = (row.IconID, row.NameID, row.RaceType, data.skillList);
        var frame = row.VocationType switch { Captain => "MONSTERHEADCAPTAIN", Elite => "MONSTERHEADELITE", _ => "MONSTERHEADNORMAL" };
        detail.quality = ConfigManager.Instance.GetConfigureNodeByName(frame)?.parameter ?? "";
        return detail;
    }

    public SkillCheck GetMonsterSkillData(Entity? entity)
    {
        if (entity?.mRole is { } role)
            return new SkillCheck { isMonster = true, skillData = role.mGetDefaultSkill()?.mSkillDBNode, skillCD = Cooldown(entity) };
        var skill = _monsterData?.GetNormalAttack()?.skillDBNode;
        return new SkillCheck { isMonster = true, skillData = skill, skillCD = skill?.SkillCD ?? 0 };
    }

    public BattleBaseDetail GetPlayerDetail(Entity entity)
    {
        var detail = InFight(entity, DetailType.Player);
        (detail.name, detail.isMonster) = (entity.getName(), _soulSkillInfo == null);
        (detail.soulSkillInfo, detail.isSoul) = (_soulSkillInfo, IsSoul);
        return detail;
    }

    public BattleBaseDetail GetSummonPDetail(Entity? entity)
    {
        BattleBaseDetail detail = entity?.mRole != null ? InFight(entity, DetailType.SummonInFight) : new PartnerDetail
        {
            type = DetailType.SummonBeforeFight, isMonster = false, vocation = _summonP?.vocationType ?? 0, lv = _roleAttr?.id % 1000 ?? 0,
            attributeData = _roleAttr ?? new(), shields = _roleAttr?.Shields ?? 0,
            skillNode = _skillDB ?? new(), skillCD = _skillDB?.SkillCD ?? 0,
        };
        var row = entity?.mRole?.monsterDBNode ?? _summonP;
        (detail.quality, detail.orgSkillId) = (FrameName, OrgSkillId);
        if (row != null) (detail.iconID, detail.race, detail.name) = (row.iconID, row.race, row.name);
        return detail;
    }

    public SkillCheck GetPartnerSkillData(Entity? entity) => entity?.mRole?.monsterDBNode is { } row
        ? new SkillCheck
        {
            partnerLevelUpDBNode = ConfigManager.Instance.GetPartnerLevelUpDBNode(row.id * 1000 + entity.getLevel()),
            skillData = ActiveSkill(entity), skillCD = Cooldown(entity),
        }
        : new SkillCheck { partnerLevelUpDBNode = _partnerLvDB, skillData = _skillDB, skillCD = _skillDB?.SkillCD ?? 0 };

    public BeforeData GetBeforeFightData() => _monsterData is not { basic_FoeData: { } row } data
        ? new BeforeData()
        : new BeforeData { Hp = data.attribute_FoeData.maxLife, foeDBNode = row, SkillIconId = [.. data.skillList] };

    private static MonsterDetail InFight(Entity entity, DetailType type)
    {
        var detail = new MonsterDetail
        {
            type = type, lv = entity.getLevel(), vocation = entity.mRole?.mRoleVo?.VocationType ?? 0, shields = entity.getClientShield(),
            attributeData = entity.Controller?.foeData?.attribute_FoeData ?? new(), skillCD = Cooldown(entity),
        };
        if (ActiveSkill(entity) is not { } row) return detail;
        detail.skillDataList.Add(new SkillData());
        detail.skillDataList[0].InitSkillDataBySkillID(row.Id);
        return detail;
    }

    private static SkillDBNode? ActiveSkill(Entity entity) => SkillSystem.getInstance.getSkillDBNodeBySkillId(entity.getActiveSkill());

    private static float Cooldown(Entity entity) =>
        ActiveSkill(entity) is { } row ? row.SkillCD / (entity.mRole?.getMySkillBase(row.Id)?.mTimeScale ?? 1) : 0;
}
