using Vocation = Lantern.Game.Config.FoeDBNode.Vocation_Type;

namespace Lantern.Game.BattleUi;

/// <summary>What cards and the detail page show of a unit, before a fight or in it.</summary>
public sealed record UnitDetail(string Name, string About, int IconID, int Quality, int Level)
{
    private const int SkillUnitVocation = (int)Vocation.monsterSkill;

    public bool IsFoe => Vocation != Vocation.none;
    public bool IsPlayer { get; private init; }
    public bool CanBeHit { get; private init; }

    /// <summary>Of a foe; none for our own.</summary>
    public Vocation Vocation { get; private init; } = Vocation.none;

    /// <summary>In a fight: what all its shields still keep off.</summary>
    public float? Shields { get; private init; }

    /// <summary>The picture of a foe's large card.</summary>
    public int CardID { get; private init; }

    /// <summary>0 for soldiers and foes, who belong to no people.</summary>
    public int Race { get; private init; }

    /// <summary>The soul weapon that the player carries.</summary>
    public SoulVo? Soul { get; private init; }

    /// <summary>The soul is lent by the level, and has every star.</summary>
    public bool IsSoulFull { get; private init; }

    /// <summary>What the player strikes with while no soul weapon is awake.</summary>
    public EquipInfo? Weapon { get; private init; }

    public float MaxLife { get; private init; }
    public FoeAttribueDBNode Attributes { get; private init; } = new();

    /// <summary>Its card's skill first.</summary>
    public List<SkillDBNode> Skills { get; private init; } = [];

    /// <summary>In a battle, the rate at which its card's skill comes back.</summary>
    public float? Pace { get; private init; }

    /// <summary>The foes of a level from the front; one whose rows are missing is left out.</summary>
    public static List<UnitDetail> FoesOf(LevelDBNode level) =>
        [.. level.monstersId.Values.Select(foe => foe.First()).Select(foe => OfFoe(foe.Key, foe.Value)).OfType<UnitDetail>()];

    public static UnitDetail? OfFoe(int foeId, int level)
    {
        var rows = EntityManager.getInstance();
        if (foeId == 0 || rows.getFoeDBNodeByItemId(foeId) is not { } foe) return null;
        var attributes = rows.getFoeAttributeDBNodeByItemId(foe.attrConfigID * 1000 + level) ?? new FoeAttribueDBNode();
        var skills = ColumnText.Groups(ConfigManager.Instance.GetFoeLevelupDBNode(foeId * 1000 + level)?.skillIds ?? "", ",", "|");
        var vocation = (Vocation)foe.VocationType;
        var quality = vocation switch { Vocation.boss => 5, Vocation.captain => 4, Vocation.elite => 3, Vocation.normal => 2, _ => 1 };
        return new UnitDetail(foe.GetText(foe.NameID), foe.GetText(CommonTool.ToInt32(foe.Overview)), foe.IconID, quality, level)
        {
            Vocation = vocation,
            CardID = foe.CardID,
            CanBeHit = foe.VocationType != SkillUnitVocation,
            MaxLife = attributes.Hp,
            Attributes = attributes,
            Skills = Rows(skills.Select(skill => skill[0])),
        };
    }

    /// <summary>The player's own figure, whose id follows from the race.</summary>
    public static UnitDetail OfPlayer(BattleConfigInfo? lent = null)
    {
        var role = RoleManager.Instance;
        var unit = OfOwn(1000 + Math.Max(role.GetRaceId(), 1)) with { Name = role.GetName(), IsPlayer = true, CanBeHit = true };
        if (role.GetAttrValue(PropIDType.ROLE_MAX_HP) is > 0 and var life)
        {
            unit = unit with { MaxLife = life };
            (unit.Attributes.AtMin, unit.Attributes.AtMax) = (role.GetAttrValue("ROLE_AT_MIN"), role.GetAttrValue("ROLE_AT_MAX"));
            unit.Attributes.Df = role.GetAttrValue("ROLE_DF");
        }
        var sword = lent == null ? WeaponSoulVo.Instance.CurrentEnableSoul : lent.weaponSoulId != 0 ? SoulVo.Of(lent.weaponSoulId) : null;
        return sword != null
            ? unit with { Soul = sword, IsSoulFull = lent != null }
            : unit with { Weapon = lent == null ? EquipBagVo.Instance.GetSlotInfo(EquipBagVo.WeaponSlot)?.equipInfo : null };
    }

    /// <summary>Who fights from a place of the main row, with all that has made it strong; none for an empty place.</summary>
    public static UnitDetail? InSlot(SoulMasterSkillInfo slot)
    {
        if (slot.sourceType == SoulMasterSkillSourceType.Role) return OfPlayer();
        if (slot.GetPartnerId() is not (> 0 and var unitId)) return null;
        return BattleQueueVo.Instance.Find(slot.UUID) is { } record ? OfOwn(unitId, record.level).MeasuredAs(record) : OfOwn(unitId);
    }

    /// <summary>A soldier at the player's level, or a partner at that of its link, unless a level is given.</summary>
    public static UnitDetail OfOwn(int unitId, int? atLevel = null)
    {
        var linked = PartnerBagVo.Instance.PartnerList.Values.FirstOrDefault(partner => partner.goodsID == unitId && partner.isLinked);
        var (config, level) = (ConfigManager.Instance, Math.Max(atLevel ?? linked?.level ?? RoleManager.Instance.GetLevel(), 1));
        var unit = config.GetMonsterDBNode(unitId)!;
        var row = config.GetRoleAttributesDBNode(unit.attrConfigID * 1000 + level)!;
        var shown = Rows(ColumnText.Ints(row.skills, ",")).Where(skill => skill.skillCD > 0 || SkillIcon.IsPassive(skill));
        return new UnitDetail(unit.GetText(unit.nameID), unit.GetText(unit.storyID), unit.iconID, unit.quality, level)
        {
            CanBeHit = !unit.isHero,
            Race = unit.race,
            MaxLife = row.maxHp,
            Skills = [.. shown],
            Attributes = new FoeAttribueDBNode
            {
                Shields = row.Shields, AtMin = row.AtMin, AtMax = Math.Max(row.AtMin, row.AtMax), Df = row.df,
                DamageAdd = row.damageAdd, DefAdd = row.defAdd,
                PhyRes = row.PhyRes, FirRes = row.FirRes, IceRes = row.IceRes, LigRes = row.LigRes, DarRes = row.DarRes,
                Cri = row.cri, Parry = row.parry, Dodge = row.Dodge, CriAdd = row.criAdd, ParryPower = row.parryPower,
            },
        };
    }

    /// <summary>A unit on the stage, with its numbers as they are now.</summary>
    public static UnitDetail? Of(Role role)
    {
        if (role.mEntity is not { } entity || role.Unit()?.foeData is not { } data) return null;
        var unit = entity switch
        {
            PlayerEntity => OfPlayer(FightManager.Current?.SpecificBattleConfigInfo),
            MonsterEntity => OfFoe(data.basic_FoeData?.Id ?? 0, entity.getLevel()),
            _ => OfOwn(entity.getDBID(), entity.getLevel()),
        };
        var live = data.attribute_FoeData;
        return unit == null ? null : unit with
        {
            MaxLife = live.maxLife, Attributes = live.foeAttribute, Shields = entity.getClientShield(), Pace = role.getMySkillBase(entity.getActiveSkill())?.mTimeScale,
        };
    }

    private UnitDetail MeasuredAs(BattleQueueBaseVO record)
    {
        var own = Attributes;
        var growth = record.GetAttrValue(AttrType.ROLE_AT) * 2 / Math.Max(own.AtMin + own.AtMax, 1);
        (own.AtMin, own.AtMax) = ((int)MathF.Round(own.AtMin * growth), (int)MathF.Round(own.AtMax * growth));
        (own.Df, own.DamageAdd, own.DefAdd) = (Value(AttrType.ROLE_DF), Value(AttrType.ROLE_ADD_AT), Value(AttrType.ROLE_ADD_DF));
        (own.Cri, own.CriAdd) = (Value(AttrType.ROLE_CRI), Value(AttrType.ROLE_ADD_CRI));
        (own.Parry, own.ParryPower) = (Value(AttrType.ROLE_PARRY), Value(AttrType.ROLE_PARRYPOWER));
        return this with { MaxLife = Value(AttrType.ROLE_MAX_HP) };

        float Value(AttrType type) => record.GetAttrValue(type);
    }

    private static List<SkillDBNode> Rows(IEnumerable<int> skillIds) =>
        [.. SkillSystem.getInstance.GetSkillDBNodes(skillIds).OfType<SkillDBNode>()];
}
