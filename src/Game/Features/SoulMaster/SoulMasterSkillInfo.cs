namespace Lantern.Game.Features.SoulMaster;

/// <summary>Whose skill a slot holds.</summary>
public enum SoulMasterSkillSourceType { Partner = 1, Role = 2, WeaponSoul = 3 }

/// <summary>A slot that makes the skills of one partner or soldier available.</summary>
public sealed record SoulMasterLinkedPartnerInfo
{
    public int slotID;
    public string UUID = "";
}

/// <summary>A slot of the main row, whose skills fight as cards, or of the passive row.</summary>
public sealed record SoulMasterSkillInfo
{
    public int slotID;
    public SoulMasterSkillSourceType sourceType = SoulMasterSkillSourceType.Partner;
    public string UUID = "";

    /// <summary>Which of the partner's skills: 0 its card, 1 its passive.</summary>
    public int skillIndex;
    public bool isMainSkill;

    public bool isLocked =>
        !isMainSkill && ConfigManager.Instance.GetSoulMasterLevelDBNode(SoulMasterVo.Instance.level)?.passiveSkillNum < slotID;

    public bool isValid => !isLocked && (sourceType != SoulMasterSkillSourceType.Partner || GetSkillId() > 0);

    /// <summary>-1 when locked or empty.</summary>
    public int GetPartnerId() => isLocked || UUID == "" ? -1 : BagVo.Instance.GetGoodsVO(UUID)?.goodsID ?? 0;

    /// <summary>-1 when locked, 0 when it holds no partner's skill. Partners are as strong as the player's level.</summary>
    public int GetSkillId()
    {
        if (isLocked) return -1;
        if (UUID == "" || !SoulMasterVo.Instance.IsPartnerLinked(UUID) || GetPartnerId() <= 0) return 0;
        var rowId = GetPartnerId() * 1000 + SoulMasterVo.Instance.level;
        if (ConfigManager.Instance.GetPartnerLevelUpDBNode(rowId) is { } row)
            return ColumnText.Ints(row.skillIds, ",").ElementAtOrDefault(skillIndex);
        MyDebug.LogError("GetPartnerLevelUpDBNode failed " + rowId);
        return 0;
    }
}
