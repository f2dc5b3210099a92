namespace Lantern.Game.Items;

/// <summary>One place where equipment is worn. Its levels stay when the piece is changed.</summary>
public class EquipSlotInfo
{
    /// <summary>From 1; also the place type of the pieces that fit.</summary>
    public int slotID { get; private set; }
    public int strengthenLevel { get; private set; }
    public int forgeLevel { get; private set; }
    public int durability { get; private set; }

    /// <summary>Of the piece that is worn; empty for none.</summary>
    public string UUID { get; private set; } = "";

    public EquipInfo? equipInfo => BagVo.Instance.GetGoodsVO(UUID) as EquipInfo;

    public bool isLocked => RoleManager.Instance.GetLevel() < GetUnlockLevel();

    /// <summary>A slot that the configuration does not list never opens.</summary>
    public int GetUnlockLevel() =>
        CommonTool.getSplitByInt(ConfigManager.Constant("equipSlotUnlockLevels"), ",").Skip(slotID - 1).FirstOrDefault(int.MaxValue);

    public void Init(int slotID, string UUID, int strengthenLevel, int forgeLevel, int durability) =>
        (this.slotID, this.UUID, this.strengthenLevel, this.forgeLevel, this.durability) =
        (slotID, UUID == "0" ? "" : UUID, strengthenLevel, forgeLevel, durability);

    public void SetUUID(string UUID) => this.UUID = UUID;
    public void SetStrengthenLevel(int level) => strengthenLevel = level;
    public void SetForgeLevel(int level) => forgeLevel = level;
    public void SetDurability(int value) => durability = value;
}
