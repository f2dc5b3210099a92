namespace Lantern.Game.Items;

/// <summary>A resonance slot: it lends its level to the partner in the link slot of the same number.</summary>
public class PartnerSlotInfo
{
    public int slotPos, level;

    public string UUID => SoulMasterVo.Instance.GetSoulMasterLinkedPartnerInfo(slotPos)?.UUID ?? "";

    public void SetLevel(int level) => this.level = level;
}

/// <summary>A partner that the player has met; id 0 stands for one not met yet.</summary>
public readonly record struct PartnerCollectInfo(int partnerID, bool hasGetReward)
{
    public bool IsValid => partnerID != 0;
}

/// <summary>How one attribute changes.</summary>
public readonly record struct PartnerAttrInfo(int attrId, float oldValue, float curValue, bool isPercentage)
{
    public float diffrence => curValue - oldValue;
    public PartnerAttrDBNode? attrConfig => ConfigManager.Instance.GetPartnerAttrDBNode(attrId);
}
