namespace Lantern.Game.Features.Equipment;

// The server's answers. What changes on a piece itself has come through the bag stream before.
public partial class EquipBagModule
{
    private static void ListenToReplies()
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

    private static void OnReply(string name, Action<TableReply> handler) => DispatchMethod.registerEvent2(Handlers, name, payload =>
    {
        MyDebug.Log($"{handler.Method.Name} =====  {(payload as List<object>)?.FirstOrDefault()}");
        if (TableReply.Accepted(payload, handler.Method.Name + " error ") is { } answer) handler(answer);
    });

    private static void OnLoadAllSlotInfosRet(TableReply answer)
    {
        foreach (var record in CommonFunction.GetUnserializeFormListPack(answer.Source))
        {
            int Int(string field) => ColumnText.IntOrZero(record.GetValueOrDefault(field, ""));
            if (Store.GetSlotInfo(Int("slotID")) is not { } slot) Store.slotInfos.Add(slot = new EquipSlotInfo());
            slot.Init(Int("slotID"), record.GetValueOrDefault("UUID", ""), Int("strengthenLevel"), Int("forgeLevel"), Int("durability"));
        }
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS);
    }

    private static void OnEquipInstallRet(TableReply answer)
    {
        var (taken, put) = (answer["oldUUID"], answer["newUUID"]);
        if (SlotOf(answer) is not { } slot || taken == "" || put == "")
        {
            MyDebug.LogError(nameof(OnEquipInstallRet) + " error " + answer.Source);
            return;
        }
        slot.SetUUID(put);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_INSTALL, new EquipInstallParam(slot.slotID, put, taken == "0" ? "" : taken));
    }

    private static void OnEquipStrengthenRet(TableReply answer)
    {
        if (SlotOf(answer) is not { } slot) return;
        slot.SetStrengthenLevel(answer.Int("strengthenLevel"));
        SDKDataManager.equipment_enchance(slot.slotID, slot.strengthenLevel);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_STRENGTHEN);
    }

    private static void OnEquipForgeRet(TableReply answer)
    {
        if (SlotOf(answer) is not { } slot) return;
        var isSuccess = answer["isSuccess"] == "true";
        slot.SetForgeLevel(answer.Int("forgeLevel"));
        slot.SetDurability(answer.Int("durability"));
        SDKDataManager.equipment_forge(slot.slotID, answer.Int("oldLevel"), slot.forgeLevel, isSuccess);
        var givenBack = RewardsOf(answer, "failItem")?.ConvertAll(item => item.Convert2GoodsVo()) ?? [];
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_FORGE, new EquipForgeParam(0, false, isSuccess, givenBack));
    }

    private static void OnEquipRebuildRet(TableReply answer)
    {
        int[] Tags(string field) => Array.ConvertAll(ListOf(answer, field), ColumnText.IntOrZero);
        var kept = Tags("protectedRandomTags");
        var result = new EquipRebuildParam(answer["UUID"], kept.Length > 0 ? kept : null, Tags("randomTags"));
        Store.SetWaitRebuildApplyEquipInfo(result);
        SDKDataManager.equipment_reforge(result);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD, result);
    }

    private static void OnEquipRebuildApplyRet(TableReply answer)
    {
        Store.SetWaitRebuildApplyEquipInfo(null);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD_APPLY);
    }

    private static void OnEquipRecoverDurabilityRet(TableReply answer)
    {
        SlotOf(answer)?.SetDurability(answer.Int("durability"));
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_RECOVER_DURABILITY);
    }

    private static void OnItemLockRet(TableReply answer) => DispatchMethod.dispatchEvent(EquipmentEvents.CC_ITEM_LOCK, answer["UUID"]);

    private static void OnEquipDecomposeRet(TableReply answer)
    {
        foreach (var uuid in ListOf(answer, "UUIDs")) BagVo.Instance.DeleteGoods(uuid);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_DECOMPOSE, RewardsOf(answer, "decomposeReward"));
    }

    private static EquipSlotInfo? SlotOf(TableReply answer) => Store.GetSlotInfo(answer.Int("slotID"));

    // The commas of a list travel as "^".
    private static string[] ListOf(TableReply answer, string field) =>
        answer[field].Split([',', '^'], StringSplitOptions.RemoveEmptyEntries);

    private static List<ItemInfo>? RewardsOf(TableReply answer, string field) =>
        PickCardVo.ResolveRewards(new() { [field] = answer.Table(field) }, field);
}
