/*
 * Wraps each report on improved equipment in a lambda and hands it to Track, so the
 * ThinkingDataManager call happens only when Track runs it. The arguments pass through unchanged,
 * and no state is kept here.
 */
namespace Lantern.Game.Sdk;

// The moments of improving equipment.
public static partial class SDKDataManager
{
    public static void equipment_enchance(int slotID, int strengthenLevel) =>
        Track(() => ThinkingDataManager.equipment_enchance(slotID, strengthenLevel));

    public static void equipment_forge(int slotID, int oldLevel, int forgeLevel, bool isForgeSuccess) =>
        Track(() => ThinkingDataManager.equipment_forge(slotID, oldLevel, forgeLevel, isForgeSuccess));

    public static void equipment_reforge(EquipRebuildParam param) => Track(() => ThinkingDataManager.equipment_reforge(param));

    public static void equipment_reforge_save(EquipRebuildApplyParam param) =>
        Track(() => ThinkingDataManager.equipment_reforge_save(param));
}
