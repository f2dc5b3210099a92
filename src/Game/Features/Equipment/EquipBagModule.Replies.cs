/*
 * Turns server replies into local state and then tells the screens. ListenToReplies is called once
 * from addEvents and ties each SC_ event to its handler. A handler that has state to change writes
 * it to the slot, store or bag before it dispatches the matching CC_ event, because listeners such
 * as CharacterPanel redraw from that state at once. Keep that order when adding one.
 */
namespace Lantern.Game.Features.Equipment;

// The server's answers. Changes to a piece of equipment itself have come before, with the bag's messages.
public partial class EquipBagModule
{
    private void ListenToReplies()
    {
        OnReply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, OnLoadAllSlotInfosRet);
        OnReply(EquipmentEvents.SC_EQUIP_INSTALL, OnEquipInstallRet);
        OnReply(EquipmentEvents.SC_EQUIP_STRENGTHEN, OnEquipStrengthenRet);
        OnReply(EquipmentEvents.SC_EQUIP_FORGE, OnEquipForgeRet);
        OnReply(EquipmentEvents.SC_EQUIP_REBUILD, OnEquipRebuildRet);
        OnReply(EquipmentEvents.SC_EQUIP_REBUILD_APPLY, OnEquipRebuildApplyRet);
        OnReply(EquipmentEvents.SC_EQUIP_RECOVER_DURABILITY, OnEquipRecoverDurabilityRet);
        OnReply(EquipmentEvents.SC_ITEM_LOCK, OnItemLockRet);
        OnReply(EquipmentEvents.SC_EQUIP_DECOMPOSE, OnEquipDecomposeRet);
    }

    private static void OnLoadAllSlotInfosRet(Reply answer)
    {
        foreach (var record in answer.Rows)
        {
            var id = record.Int("slotID");
            // A known slot is updated in place, so references to it stay valid and a repeated load
            // adds no duplicates; an unknown id gets a new slot.
            if (Store.GetSlotInfo(id) is not { } slot) Store.slotInfos.Add(slot = new EquipSlotInfo());
            slot.Init(id, record["UUID"], record.Int("strengthenLevel"), record.Int("forgeLevel"), record.Int("durability"));
        }
        // Sent once after the loop, so listeners see all the slots of this reply and not half of
        // them.
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS);
    }

    private static void OnEquipInstallRet(Reply answer)
    {
        var (taken, put) = (answer["oldUUID"], answer["newUUID"]);
        // Needs a known slot and both ids. An old id of "0" isn't blank, so it passes, and is
        // handed on below as an empty string.
        if (SlotOf(answer) is not { } slot || taken == "" || put == "")
        {
            MyDebug.LogError($"Bad answer to wearing a piece: {answer.Text(0)}");
            return;
        }
        slot.SetUUID(put);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_INSTALL, new EquipInstallParam(slot.slotID, put, taken == "0" ? "" : taken));
    }

    private static void OnEquipStrengthenRet(Reply answer)
    {
        if (SlotOf(answer) is not { } slot) return;
        slot.SetStrengthenLevel(answer.Int("strengthenLevel"));
        // Reads the slot after the update, so the new level is reported.
        SDKDataManager.equipment_enchance(slot.slotID, slot.strengthenLevel);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_STRENGTHEN, slot.slotID);
    }

    private static void OnEquipForgeRet(Reply answer)
    {
        if (SlotOf(answer) is not { } slot) return;
        // Only the exact text "true" counts as success.
        var isSuccess = answer["isSuccess"] == "true";
        // Level and durability are taken from the reply whether or not the forging succeeded.
        slot.SetForgeLevel(answer.Int("forgeLevel"));
        slot.SetDurability(answer.Int("durability"));
        SDKDataManager.equipment_forge(slot.slotID, answer.Int("oldLevel"), slot.forgeLevel, isSuccess);
        // A reply without failItem gives an empty list, so listeners needn't check for null.
        var givenBack = RewardsOf(answer, "failItem")?.ConvertAll(item => item.Convert2GoodsVo()) ?? [];
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_FORGE, new EquipForgeParam(slot.slotID, false, isSuccess, givenBack));
    }

    private static void OnEquipRebuildRet(Reply answer)
    {
        // "3^5" becomes two tags, 3 and 5; blank text becomes an empty array.
        int[] Tags(string field) => Array.ConvertAll(ListOf(answer, field), ColumnText.IntOrZero);
        var kept = Tags("protectedRandomTags");
        // No kept tags are stored as null, the form in which CanEquipRebuild counts zero locks.
        var result = new EquipRebuildParam(answer["UUID"], kept.Length > 0 ? kept : null, Tags("randomTags"));
        // Remembered until the choice is confirmed, so CharacterPanel can bring the player back to
        // it.
        Store.SetWaitRebuildApplyEquipInfo(result);
        SDKDataManager.equipment_reforge(result);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD, result);
    }

    private static void OnEquipRebuildApplyRet(Reply answer)
    {
        // The decision is settled, so the panel no longer reopens the rebuild page.
        Store.SetWaitRebuildApplyEquipInfo(null);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD_APPLY);
    }

    private static void OnEquipRecoverDurabilityRet(Reply answer)
    {
        // An unknown slot is skipped, yet the event still goes out.
        SlotOf(answer)?.SetDurability(answer.Int("durability"));
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_RECOVER_DURABILITY);
    }

    private static void OnItemLockRet(Reply answer) => DispatchMethod.dispatchEvent(EquipmentEvents.CC_ITEM_LOCK, answer["UUID"]);

    private static void OnEquipDecomposeRet(Reply answer)
    {
        // Pieces leave the bag before the event, so a list redrawn by it no longer finds them.
        foreach (var uuid in ListOf(answer, "UUIDs")) BagVo.Instance.DeleteGoods(uuid);
        // The rewards are null when the reply has no such field; listeners must allow for that.
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_DECOMPOSE, RewardsOf(answer, "decomposeReward"));
    }

    /// <summary>
    /// Null when the store has no slot with that id; callers then leave the state alone.
    /// </summary>
    private static EquipSlotInfo? SlotOf(Reply answer) => Store.GetSlotInfo(answer.Int("slotID"));

    // The commas of a list travel as "^".
    private static string[] ListOf(Reply answer, string field) =>
        answer[field].Split([',', '^'], StringSplitOptions.RemoveEmptyEntries);

    private static List<ItemInfo>? RewardsOf(Reply answer, string field) =>
        answer.Has(field) ? answer.Items(field) : null;
}
