using Vocation = Lantern.Game.Config.FoeDBNode.Vocation_Type;

namespace Lantern.Game.BattleUi;

/// <summary>Gathers what cards and the detail page show of a unit.</summary>
public static class FightCardVo
{
    private const int SkillUnitVocation = (int)Vocation.monsterSkill;

    /// <summary>The foes of a level, front one first; a foe whose rows are missing is left out.</summary>
    public static List<MonsterDetail> FoesOf(LevelDBNode level) =>
        [.. level.monstersId.Values.Select(foe => GetMonsterDetail(foe.Keys.First(), LevelTexts.FoeLevel(level))).OfType<MonsterDetail>()];

    public static MonsterDetail? GetMonsterDetail(int foeId, int level)
    {
        var rows = EntityManager.getInstance();
        if (foeId == 0 || rows.getFoeDBNodeByItemId(foeId) is not { } foe) return null;
        var attributes = rows.getFoeAttributeDBNodeByItemId(foe.attrConfigID * 1000 + level) ?? new FoeAttribueDBNode();
        attributes = TrialManager.Instance.InBattle?.Handicapped(attributes) ?? attributes;
        var skills = ColumnText.Groups(ConfigManager.Instance.GetFoeLevelupDBNode(foeId * 1000 + level)?.skillIds ?? "", ",", "|");
        var (name, about) = (foe.GetText(foe.NameID), foe.GetText(CommonTool.ToInt32(foe.Overview)));
        return new MonsterDetail(foe, name, about, SetMonsterDetailQuality((Vocation)foe.VocationType), level)
        {
            CanBeHit = foe.VocationType != SkillUnitVocation,
            Figure = foe.PrefabName,
            maxLife = attributes.Hp,
            attributeData = attributes,
            // A foe may have a second skill, cast by its behaviour tree, with the name and text of its usual one: they are listed once.
            skillDataList = [.. Rows(skills.Select(skill => skill[0]))
                .DistinctBy(static skill => (SkillIcon.NameOf(skill), SkillIcon.DescriptionOf(skill)))],
        };
    }

    /// <summary>The player's own figure, whose id follows from the race.</summary>
    public static PartnerDetail GetPlayerDetail(BattleConfigInfo? lent = null)
    {
        var role = RoleManager.Instance;
        var unit = GetSummonPDetail(1000 + Math.Max(role.GetRaceId(), 1)) with { name = role.GetName(), IsPlayer = true, CanBeHit = true };
        if (role.GetAttrValue(PropIDType.ROLE_MAX_HP) is > 0 and var life)
        {
            unit = unit with { maxLife = life };
            (unit.attributeData.AtMin, unit.attributeData.AtMax) = (role.GetAttrValue("ROLE_AT_MIN"), role.GetAttrValue("ROLE_AT_MAX"));
            unit.attributeData.Df = role.GetAttrValue("ROLE_DF");
            AddRates(unit.attributeData, role.entity!);
        }
        var sword = lent == null ? WeaponSoulVo.Instance.CurrentEnableSoul : lent.weaponSoulId != 0 ? SoulVo.Of(lent.weaponSoulId) : null;
        return sword != null
            ? unit with { soulSkillInfo = new SoulSkillInfo(sword.soulID, WeaponSoulSkillShow.Attached, lent != null) }
            : unit with { Weapon = lent == null ? EquipBagVo.Instance.GetSlotInfo(EquipBagVo.WeaponSlot)?.equipInfo : null };
    }

    /// <summary>The unit in a place of the main row, with all its upgrades counted in; null for an empty place.</summary>
    public static PartnerDetail? InSlot(SoulMasterSkillInfo slot)
    {
        if (slot.sourceType == SoulMasterSkillSourceType.Role) return GetPlayerDetail();
        if (slot.GetPartnerId() is not (> 0 and var unitId)) return null;
        if (BattleQueueVo.Instance.Find(slot.UUID) is not { } record) return GetSummonPDetail(unitId, SoulMasterVo.LevelOf(slot.UUID));
        // A unit that has just been linked has the link's level at once, before the server's record follows.
        var unit = GetSummonPDetail(unitId, SoulMasterVo.LevelOf(slot.UUID));
        if (PartnerBagVo.Instance.PartnerList.GetValueOrDefault(slot.UUID) is { isLinked: false } partner)
            unit = unit with { quality = PartnerBagVo.Instance.QualityOf(ConfigManager.Instance.GetMonsterDBNode(unitId)!, partner) };
        return unit.lv == record.level ? MeasuredAs(unit, record) : unit;
    }

    /// <summary>The unit in a place of a line-up that a level lends; null for the soul weapon's place and for an empty one.</summary>
    public static PartnerDetail? InSlot(BattleConfigInfo.SkillInfo slot, BattleConfigInfo lent) => slot.sourceType switch
    {
        SoulMasterSkillSourceType.Role => GetPlayerDetail(lent),
        // A guest's life also depends on the player's own strength, and is known only on the stage.
        SoulMasterSkillSourceType.Partner => GetSummonPDetail(slot.partnerInfo.partnerID, slot.partnerInfo.level) with { maxLife = 0 },
        _ => null,
    };

    /// <summary>A soldier at the player's level, or a partner at that of its link, unless a level is given.</summary>
    public static PartnerDetail GetSummonPDetail(int unitId, int? atLevel = null)
    {
        var linked = PartnerBagVo.Instance.LinkedAs(unitId);
        var (config, level) = (ConfigManager.Instance, Math.Max(atLevel ?? linked?.level ?? RoleManager.Instance.GetLevel(), 1));
        var unit = config.GetMonsterDBNode(unitId)!;
        var row = config.GetRoleAttributesDBNode(unit.attrConfigID * 1000 + level)!;
        var shown = Rows(ColumnText.Ints(row.skills, ",")).Where(skill => skill.skillCD > 0 || SkillIcon.IsPassive(skill));
        return new PartnerDetail(unit.GetText(unit.nameID), unit.GetText(unit.storyID), unit.iconID,
            PartnerBagVo.Instance.QualityOf(unit), level)
        {
            CanBeHit = !unit.isHero,
            Figure = CommonTool.getRoleResID(unit.modelID),
            race = unit.race,
            maxLife = row.maxHp,
            skillDataList = [.. shown],
            attributeData = new FoeAttribueDBNode
            {
                Shields = row.Shields, AtMin = row.AtMin, AtMax = Math.Max(row.AtMin, row.AtMax), Df = row.df,
                DamageAdd = row.damageAdd, DefAdd = row.defAdd,
                PhyRes = row.PhyRes, FirRes = row.FirRes, IceRes = row.IceRes, LigRes = row.LigRes, DarRes = row.DarRes,
                Cri = row.cri, Parry = row.parry, Dodge = row.Dodge, CriAdd = row.criAdd, ParryPower = row.parryPower,
            },
        };
    }

    /// <summary>A unit on the stage, with its numbers as they are now.</summary>
    public static BattleBaseDetail? Of(Role role)
    {
        if (role.mEntity is not { } entity || role.Unit()?.foeData is not { } data) return null;
        BattleBaseDetail? unit = entity switch
        {
            PlayerEntity => GetPlayerDetail(FightManager.Current?.SpecificBattleConfigInfo),
            MonsterEntity => GetMonsterDetail(data.basic_FoeData?.Id ?? 0, entity.getLevel()),
            _ => GetSummonPDetail(entity.getDBID(), entity.getLevel()),
        };
        // A foe that has changed sides is shown as that foe, but with the skills that it has as an own unit.
        if (unit is PartnerDetail own && data.basic_FoeData is { } foe && GetMonsterDetail(foe.Id, own.lv) is { } turncoat)
            unit = turncoat with { skillDataList = own.skillDataList };
        var (live, skill) = (data.attribute_FoeData, role.getMySkillBase(entity.getActiveSkill()));
        return unit == null ? null : unit with
        {
            maxLife = live.maxLife, attributeData = live.foeAttribute, shields = entity.getClientShield(),
            skillCD = unit.skillDataList.FirstOrDefault()?.skillCD * TwoDrums.TimeBetweenCasts(skill) / skill?.mTimeScale,
        };
    }

    private static PartnerDetail MeasuredAs(PartnerDetail unit, BattleQueueBaseVO record)
    {
        var own = unit.attributeData;
        var growth = Value(AttrType.ROLE_AT) * 2 / Math.Max(own.AtMin + own.AtMax, 1);
        (own.AtMin, own.AtMax) = ((int)MathF.Round(own.AtMin * growth), (int)MathF.Round(own.AtMax * growth));
        (own.Df, own.DamageAdd, own.DefAdd) = (Value(AttrType.ROLE_DF), Value(AttrType.ROLE_ADD_AT), Value(AttrType.ROLE_ADD_DF));
        (own.Cri, own.CriAdd) = (Value(AttrType.ROLE_CRI), Value(AttrType.ROLE_ADD_CRI));
        (own.Parry, own.ParryPower) = (Value(AttrType.ROLE_PARRY), Value(AttrType.ROLE_PARRYPOWER));
        if (RoleManager.Instance.entity is { } player) AddDefences(own, player);
        return unit with { maxLife = Value(AttrType.ROLE_MAX_HP) };

        float Value(AttrType type) => record.GetAttrValue(type);
    }

    /// <summary>Writes the player's rates as they stand.</summary>
    private static void AddRates(FoeAttribueDBNode drummer, Entity player)
    {
        (drummer.DamageAdd, drummer.DefAdd) = (player.getDamageAdd(), player.getDefAdd());
        (drummer.Cri, drummer.CriAdd) = (player.getCri(), player.GetFloat("ROLE_CRI_STR"));
        (drummer.Parry, drummer.ParryPower) = (player.getParry(), player.getParryPower());
        AddDefences(drummer, player);
    }

    // Nobody dodges or resists by nature: what the player has gained goes for the whole army, and the records of companions leave it out.
    private static void AddDefences(FoeAttribueDBNode unit, Entity player)
    {
        (unit.Dodge, unit.PhyRes) = (player.GetFloat(PropIDType.ROLE_DODGE), player.GetFloat("ROLE_PHY_RES"));
        (unit.FirRes, unit.IceRes) = (player.GetFloat("ROLE_FIRE_RES"), player.GetFloat("ROLE_ICE_RES"));
        (unit.LigRes, unit.DarRes) = (player.GetFloat("ROLE_LIGHT_RES"), player.GetFloat("ROLE_DARK_RES"));
    }

    private static int SetMonsterDetailQuality(Vocation vocation) => ConfigManager.Instance.GetConfigureNodeByName(vocation switch
    {
        Vocation.boss => "MONSTERHEADBOSS",
        Vocation.captain => "MONSTERHEADCAPTAIN",
        Vocation.elite => "MONSTERHEADELITE",
        _ => "MONSTERHEADNORMAL",
    })?.AsInt ?? 0;

    private static List<SkillDBNode> Rows(IEnumerable<int> skillIds) =>
        [.. SkillSystem.getInstance.GetSkillDBNodes(skillIds).OfType<SkillDBNode>()];
}
