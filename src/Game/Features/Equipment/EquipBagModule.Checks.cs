/*
 * Works out costs from the config tables and answers whether an equipment action is possible. The
 * same checks serve two callers: the request handlers, which send nothing unless the result is
 * Success, and the badges, often by way of CanEquipPolish. Each check returns the first obstacle
 * it meets, so the order of its lines decides which reason is reported.
 */
namespace Lantern.Game.Features.Equipment;

// What things cost, and whether they can be done now. Nothing here changes anything.
public partial class EquipBagModule
{
    public static int MaxDurability => CommonTool.ToInt32(ConfigManager.Constant("equipDurabilityMax"));
    public static int MaxRandomTagLockCount => CommonTool.ToInt32(ConfigManager.Constant("protectEquipRebuildLimit"));

    /// <summary>The row of the slot's next strengthen level; null at the last.</summary>
    public static EquipStrengthConfigDBNode? NextStrengthening(EquipSlotInfo slot) =>
        Tables.Row<EquipStrengthConfigDBNode>(slot.slotID * 1000 + slot.strengthenLevel + 1);

    /// <summary>The row of the slot's next forge level; null at the last.</summary>
    public static EquipForgingDBNode? NextForging(EquipSlotInfo slot) =>
        Tables.Row<EquipForgingDBNode>(slot.slotID * 1000 + slot.forgeLevel + 1);

    /// <summary>
    /// Strictly above the constant: if that is 5, level 5 gets no protection and level 6 does.
    /// </summary>
    public static bool OffersProtection(EquipSlotInfo slot) =>
        slot.forgeLevel > CommonTool.ToInt32(ConfigManager.Constant("equipForgingProtectLevel"));

    /// <summary>
    /// A piece without a row, or without a matching config row, gives the default ItemInfo.
    /// </summary>
    public static ItemInfo RebuildCost(EquipInfo piece) =>
        Times(piece.Row is { } row ? ConfigManager.Instance.GetEquipRandDBNode(row.PlaceType, row.Quality)?.RebuildCost : null, 1);

    /// <summary>
    /// Grows with the number of locked tags: 3 cost three times the configured amount.
    /// </summary>
    public static ItemInfo TagLockCost(int lockedTags) => Times(ConfigManager.Constant("protectEquipRebuildCost"), lockedTags);

    /// <summary>
    /// The constant is the price of one point: with a maximum of 10 and 7 left, it is charged 3
    /// times.
    /// </summary>
    public static ItemInfo RepairCost(EquipSlotInfo slot) =>
        Times(ConfigManager.Constant("recoverEquipDurability"), MaxDurability - slot.durability);

    /// <summary>Whether some slot can be improved in that way now.</summary>
    public static bool CanEquipPolish(EquipPolishType polishType) => Store.slotInfos.Exists(slot => polishType switch
    {
        EquipPolishType.Strengthen => CanEquipStrengthen(slot.slotID) == EquipStrengthenResult.Success,
        EquipPolishType.Forge => CanEquipForge(new(slot.slotID, Store.isForgeNeedProtect)) == EquipForgeResult.Success,
        _ => CanEquipRebuild(new(slot.UUID)) == EquipRebuildResult.Success,
    });

    /// <summary>
    /// Decided by the bag alone: the new piece must be in it.
    /// </summary>
    public static EquipInstallResult CanRequipInstall(EquipInstallParam param) =>
        BagVo.Instance.HasGoodsVO(param.newUUID) ? EquipInstallResult.Success : EquipInstallResult.ItemNotFound;

    public static EquipStrengthenResult CanEquipStrengthen(int slotID)
    {
        // Levels belong to the slot, but an empty slot can't be improved.
        if (Store.GetSlotInfo(slotID) is not { equipInfo: not null } slot) return EquipStrengthenResult.NotEquiped;
        // A slot may reach the player's level but not pass it: at player level 20, a slot at 20 is
        // refused.
        if (slot.strengthenLevel >= RoleManager.Instance.GetLevel()) return EquipStrengthenResult.ExceedPlayerLevel;
        // Rows are keyed by slot * 1000 + next level, so slot 3 at level 12 looks for 3013. No row
        // means the last level, reported as Error.
        if (NextStrengthening(slot) is not { } next) return EquipStrengthenResult.Error;
        return IsMet(next.costItem) ? EquipStrengthenResult.Success : EquipStrengthenResult.ItemNotEnough;
    }

    public static EquipForgeResult CanEquipForge(EquipForgeParam param)
    {
        if (Store.GetSlotInfo(param.slotID) is not { equipInfo: not null } slot) return EquipForgeResult.NotEquiped;
        // Forging needs at least one point of durability, checked before any cost.
        if (slot.durability < 1) return EquipForgeResult.DurabilityNotEnough;
        if (NextForging(slot) is not { } next) return EquipForgeResult.Error;
        // A wish for protection counts only where it is offered, so a low slot isn't refused for
        // lacking protectCost.
        var isProtected = param.isProtected && OffersProtection(slot);
        return IsMet(next.costItem) && (!isProtected || IsMet(next.protectCost))
            ? EquipForgeResult.Success : EquipForgeResult.ItemNotEnough;
    }

    public static EquipRebuildResult CanEquipRebuild(EquipRebuildParam param)
    {
        // Plain gear has no tag that could be rolled anew.
        if (BagVo.Instance.GetGoodsVO(param.UUID) is not EquipInfo { randomTags.Length: > 0 } piece) return EquipRebuildResult.NotEquiped;
        // Locked tags add a cost of their own; null means none are locked.
        var isMet = RebuildCost(piece).isEnough && TagLockCost(param.lockedRandomTags?.Length ?? 0).isEnough;
        return isMet ? EquipRebuildResult.Success : EquipRebuildResult.ItemNotEnough;
    }

    public static EquipRecoverDurabilityResult CanEquipRecoverDurability(int slotID) =>
        Store.GetSlotInfo(slotID) is { } slot && RepairCost(slot).isEnough
            ? EquipRecoverDurabilityResult.Success
            : EquipRecoverDurabilityResult.ItemNotEnough;

    /// <summary>
    /// Every listed cost must be met; an empty list passes.
    /// </summary>
    private static bool IsMet(string costs) => ItemInfo.ListOf(costs).TrueForAll(cost => cost.isEnough);

    /// <summary>
    /// Only the first item of the config text is used. Text that yields no item gives the default
    /// ItemInfo.
    /// </summary>
    private static ItemInfo Times(string? pair, int times) =>
        ItemInfo.ListOf(pair) is [var cost, ..] ? new ItemInfo(cost.id, cost.num * times) : default;
}
