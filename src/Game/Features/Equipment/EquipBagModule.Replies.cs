namespace Lantern.Game.Features.Equipment;

// The server's answers. What changes on a piece itself has come through the bag stream before.
public partial class EquipBagModule
{
    private static void ListenToReplies()
    {
        OnReply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, OnLoadAllSlotInfosRet);
        OnReply(DebugEvents.SC_EQUIP_INSTALL, OnEquipInstallRet);
        OnReply(EquipmentEvents.SC_EQUIP_STRENGTHEN, OnEquipStrengthenRet);
        OnReply(EquipmentEvents.SC_EQUIP_FORGE, OnEquipForgeRet);
        OnReply(EquipmentEvents.SC_EQUIP_REBUILD, OnEquipRebuildRet);
        OnReply(EquipmentEvents.SC_EQUIP_REBUILD_APPLY, OnEquipRebuildApplyRet);
        OnReply(EquipmentEvents.SC_EQUIP_RECOVER_DURABILITY, OnEquipRecoverDurabilityRet);
        OnReply(EquipmentEvents.SC_ITEM_LOCK, OnItemLockRet);
        OnReply(EquipmentEvents.SC_EQUIP_DECOMPOSE, OnEquipDecomposeRet);
    }

    private static void OnReply(string name, Action<Answer> handler) => DispatchMethod.registerEvent2(Handlers, name, payload =>
    {
        if (payload is not (List<object> and [string text, ..])) return;
        Log.Write(Log.Warning, $"{handler.Method.Name} =====  {text}");
        var answer = new Answer(text, CommonFunction.GetGetUnserializeFormDicPack(text, isResolveComma: true));
        if (answer.Int("retCode") is not 0 and var code) MyDebug.LogError($"{handler.Method.Name} error {code}");
        else handler(answer);
    });

    private static void OnLoadAllSlotInfosRet(Answer answer)
    {
        foreach (var record in answer.Records(depth: 1))
        {
            if (record.Slot is not { } slot) Store.slotInfos.Add(slot = new EquipSlotInfo());
            slot.Init(record.Int("slotID"), record["UUID"], record.Int("strengthenLevel"), record.Int("forgeLevel"), record.Int("durability"));
        }
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS);
    }

    private static void OnEquipInstallRet(Answer answer)
    {
        var (taken, put) = (answer["oldUUID"], answer["newUUID"]);
        if (answer.Slot is not { } slot || taken == "" || put == "")
        {
            MyDebug.LogError(nameof(OnEquipInstallRet) + " error " + answer.Text);
            return;
        }
        slot.SetUUID(put);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_INSTALL, new EquipInstallParam(slot.slotID, put, taken == "0" ? "" : taken));
    }

    private static void OnEquipStrengthenRet(Answer answer)
    {
        if (answer.Slot is not { } slot) return;
        slot.SetStrengthenLevel(answer.Int("strengthenLevel"));
        SDKDataManager.equipment_enchance(slot.slotID, slot.strengthenLevel);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_STRENGTHEN);
    }

    private static void OnEquipForgeRet(Answer answer)
    {
        if (answer.Slot is not { } slot) return;
        var isSuccess = answer["isSuccess"] == "true";
        slot.SetForgeLevel(answer.Int("forgeLevel"));
        slot.SetDurability(answer.Int("durability"));
        SDKDataManager.equipment_forge(slot.slotID, answer.Int("oldLevel"), slot.forgeLevel, isSuccess);
        var givenBack = answer.Rewards.ConvertAll(item => item.Convert2GoodsVo());
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_FORGE, new EquipForgeParam(0, false, isSuccess, givenBack));
    }

    private static void OnEquipRebuildRet(Answer answer)
    {
        var result = new EquipRebuildParam(answer["UUID"], answer.Ints("protectedRandomTags"), answer.Ints("randomTags") ?? []);
        Store.SetWaitRebuildApplyEquipInfo(result);
        SDKDataManager.equipment_reforge(result);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD, result);
    }

    private static void OnEquipRebuildApplyRet(Answer answer)
    {
        Store.SetWaitRebuildApplyEquipInfo(null);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_REBUILD_APPLY);
    }

    private static void OnEquipRecoverDurabilityRet(Answer answer)
    {
        answer.Slot?.SetDurability(answer.Int("durability"));
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_RECOVER_DURABILITY);
    }

    private static void OnItemLockRet(Answer answer) => DispatchMethod.dispatchEvent(EquipmentEvents.CC_ITEM_LOCK, answer["UUID"]);

    private static void OnEquipDecomposeRet(Answer answer)
    {
        foreach (var uuid in answer["UUIDs"].Split(',')) BagVo.Instance.DeleteGoods(uuid);
        DispatchMethod.dispatchEvent(EquipmentEvents.CC_EQUIP_DECOMPOSE, answer.Rewards);
    }

    /// <summary>A reply's table, or one record in it. A missing field reads as empty or 0.</summary>
    private sealed record Answer(string Text, Dictionary<string, string> Fields)
    {
        public EquipSlotInfo? Slot => Store.GetSlotInfo(Int("slotID"));

        public List<ItemInfo> Rewards => Records(depth: 2).ConvertAll(entry => new ItemInfo(entry.Int("ID"), entry.Int("count"), entry["data"]));

        public string this[string field] => Fields.GetValueOrDefault(field, "");

        public int Int(string field) => int.TryParse(this[field], out var number) ? number : 0;

        public int[]? Ints(string field) => this[field] == "" ? null : CommonTool.getSplitByInt(this[field], ",");

        public List<Answer> Records(int depth) =>
            CommonFunction.GetUnserializeFormListPack(Text, depth).ConvertAll(fields => new Answer(Text, fields));
    }
}
