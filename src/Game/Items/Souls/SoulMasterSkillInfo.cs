namespace Lantern.Game.Items;

/// <summary>Whose skill a slot holds.</summary>
public enum SoulMasterSkillSourceType { Partner = 1, Role = 2, WeaponSoul = 3 }

/// <summary>A slot that makes the skills of one partner available. Rank opens it.</summary>
public sealed record SoulMasterLinkedPartnerInfo
{
    public int slotID;
    public string UUID = "";

    public bool isLocked => SoulMasterVo.Instance.RankRow?.linkNumber < slotID;

    public void CopyFrom(SoulMasterLinkedPartnerInfo from) => (slotID, UUID) = (from.slotID, from.UUID);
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

    /// <summary>For an icon beside a link slot: that slot.</summary>
    public SoulMasterLinkedPartnerInfo? linkedPartnerInfo;

    public bool isLocked => isMainSkill
        ? SoulMasterVo.Instance.OpensAt(this) > 0
        : ConfigManager.Instance.GetSoulMasterLevelDBNode(SoulMasterVo.Instance.level)?.passiveSkillNum < slotID;

    public bool isValid => !isLocked && (sourceType != SoulMasterSkillSourceType.Partner || GetSkillId() > 0);

    /// <summary>-1 when locked or empty.</summary>
    public int GetPartnerId() => isLocked || UUID == "" ? -1 : SoulMasterVo.KindOf(UUID);

    /// <summary>-1 when locked; 0 when it holds no skill of a unit on call.</summary>
    public int GetSkillId()
    {
        if (isLocked) return -1;
        if (UUID == "" || !SoulMasterVo.Instance.IsOnCall(UUID) || GetPartnerId() <= 0) return 0;
        return SoulMasterVo.LevelRowOf(UUID) is { } row ? ColumnText.Ints(row.skillIds, ",").ElementAtOrDefault(skillIndex) : 0;
    }

    public SoulVo? GetWeaponSoul() => WeaponSoulVo.Instance.CurrentEnableSoul;

    public void CopyFrom(SoulMasterSkillInfo from) =>
        (slotID, sourceType, UUID, skillIndex, isMainSkill) = (from.slotID, from.sourceType, from.UUID, from.skillIndex, from.isMainSkill);
}
