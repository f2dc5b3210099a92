/*
 * Builds the events for strengthening, forging and rebuilding equipment. Strengthening is reported
 * in one call. Forging needs two: equipment_forge_start stores slot and costs in equipmentForge,
 * and equipment_forge adds the outcome and sends it. Rebuilding takes the old attributes from
 * oldEquip, which must be set before the offer arrives, and an accepted offer is reported again by
 * equipment_reforge_save. Both rebuild events share Reforging.
 */
using static Lantern.Game.Sdk.ThinkingDataJson;

namespace Lantern.Game.Sdk;

// The events of strengthening, forging and rebuilding.
public static partial class ThinkingDataManager
{
    // Both are kept from the request until its reply.
    [Lasts(One.Login)] public static EquipRebuildParam? oldEquip;
    /// <summary>
    /// Null until a forging starts on a slot that holds equipment.
    /// </summary>
    [Lasts(One.Login)] public static EquipmentForge? equipmentForge;

    /// <summary>
    /// Expects the level already reached: 12 is reported as a step from 11 to 12.
    /// </summary>
    public static void equipment_enchance(int slotID, int strengthenLevel)
    {
        var record = getUserBase<EquipmentEnchance>();
        (record.slot_id, record.slot_pre_enchance_level, record.slot_enchanceLevel) = ($"{slotID}", strengthenLevel - 1, strengthenLevel);
        record.equipment_id = $"{EquipBagVo.Instance.GetSlotInfo(slotID)?.equipInfo?.goodsID}";
        // The row key joins slot and level: slot 3 at level 12 gives 3012. Levels must stay below
        // 1000, or they would run into the keys of the next slot.
        var step = ConfigManager.Instance.GetEquipStrengthConfigDBNode(slotID * 1000 + strengthenLevel);
        foreach (var cost in ItemInfo.ListOf(step?.costItem))
        {
            // Gold has its own field and other items share one, so of several other items the last
            // is reported.
            if (cost.id == GoldId) record.cost_gold = cost.num;
            else (record.cost_item_01, record.cost_item_01_num) = ($"{cost.id}", cost.num);
        }
        eventTrack("equipment_enchance", record);
    }

    public static void equipment_forge_start(int slotID, bool isProtected)
    {
        // Cleared before the test, so that a start on an empty slot cannot leave an earlier record
        // for the reply to pick up.
        equipmentForge = null;
        if (EquipBagVo.Instance.GetSlotInfo(slotID) is not { equipInfo: not null } slot) return;
        var record = equipmentForge = new EquipmentForge { slot_id = $"{slotID}", isProtected = isProtected };
        var next = EquipBagModule.NextForging(slot);
        foreach (var cost in ItemInfo.ListOf(next?.costItem))
        {
            if (cost.id == GoldId) record.cost_gold = cost.num;
            else (record.cost_item_01, record.cost_item_01_num) = ($"{cost.id}", cost.num);
        }
        // Takes the first protection item; with none listed, the fields stay blank and zero.
        if (isProtected && ItemInfo.ListOf(next?.protectCost) is [var charm, ..])
            (record.protect_item_id, record.protect_item_num) = ($"{charm.id}", charm.num);
    }

    public static void equipment_forge(int slotID, int oldLevel, int forgeLevel, bool isForgeSuccess)
    {
        // A reply without a stored start, or for another slot, is not reported.
        if (equipmentForge is not { } record || record.slot_id != $"{slotID}") return;
        (record.forge_level, record.after_forge_level, record.is_success) = (oldLevel, forgeLevel, isForgeSuccess);
        // The record dates from the request, so the account and role values are copied in now and
        // show the state at the reply.
        record.setBaseParams(getUserBase<UserBaseParmas>());
        eventTrack("equipment_forge", record);
    }

    public static void equipment_reforge(EquipRebuildParam param)
    {
        if (oldEquip == null) return;       // after a login, the server only repeats an offer that still waits
        var record = Reforging(param.UUID, param.randomTags);
        if (BagVo.Instance.GetGoodsVO(param.UUID) is EquipInfo piece && EquipBagModule.RebuildCost(piece) is var cost)
            (record.cost_item_01, record.cost_item_01_num) = ($"{cost.id}", cost.num);
        // The old attributes come from the stored request, so this must run before oldEquip is
        // cleared. Clearing it makes a repeated offer stop at the test above.
        record.attribute_list = [.. oldEquip.randomTags ?? []];
        oldEquip = null;
        eventTrack("equipment_reforge", record);
        userSet();
    }

    public static void equipment_reforge_save(EquipRebuildApplyParam param)
    {
        // A refused offer sends nothing.
        if (!param.apply) return;
        var record = Reforging(param.UUID, param.randomTags);
        (record.if_save, record.save_property_num) = (true, record.after_attribute_list.Count);
        // Reads the old attributes from the bag, so this must be called before the bag takes over
        // the new ones; otherwise both lists would be equal.
        record.attribute_list = [.. (BagVo.Instance.GetGoodsVO(param.UUID) as EquipInfo)?.randomTags ?? []];
        eventTrack("equipment_reforge", record);
    }

    private static List<TrackingEquip> WornEquipment() => EquipBagVo.Instance.slotInfos
        .FindAll(slot => slot.equipInfo != null).ConvertAll(slot => new TrackingEquip(
        slot.forgeLevel, $"{slot.equipInfo?.goodsID}", slot.isLocked, $"{slot.slotID}", slot.strengthenLevel,
        [.. slot.equipInfo?.randomTags ?? []]));

    /// <summary>
    /// Fills what offer and acceptance share. A piece missing from the bag gives a blank ID, and
    /// null tags give an empty list.
    /// </summary>
    private static EquipmentReforge Reforging(string uuid, int[]? newTags)
    {
        var record = getUserBase<EquipmentReforge>();
        (record.id, record.link_partner) = ($"{BagVo.Instance.GetGoodsVO(uuid)?.goodsID}", getLinkPartner());
        record.after_attribute_list = [.. newTags ?? []];
        // Here the service gets the number of enabled soul weapons where it asks for a star.
        if (WeaponSoulVo.Instance.CurrentEnableSoul != null)
            record.equip_weaSold = getEquipWeaSold() with { weaSold_star = WeaponSoulVo.Instance.DicEnableSoul.Count };
        return record;
    }
}
