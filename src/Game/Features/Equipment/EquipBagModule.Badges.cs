/*
 * Registers the rules that decide when equipment badges light, once, from addEvents. Entry badges
 * light when a badge beneath them does, and those at the bottom ask the module's own checks or
 * compare pieces. Where a rule takes data, a slot or piece narrows it, and without one it looks at
 * all slots.
 */
namespace Lantern.Game.Features.Equipment;

// When badges light: something better to wear, or something to improve.
public partial class EquipBagModule
{
    private const int FirstPolishChapter = 2;

    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.EquipBagModule);

    private static bool PolishIsOpen => LevelSelectModelVo.Instance.getCurChapterId(false) >= FirstPolishChapter && IsOpen;

    private static void AddBadges()
    {
        Badge(RedPointType.CharacterEntry, _ => RedPointManager.IsLit(
            RedPointType.CharacterEquipItemEntry, RedPointType.EquipPolishEntry, RedPointType.WeaponSoulEntry));
        Badge(RedPointType.EquipPolishEntry, _ => RedPointManager.IsLit(
            RedPointType.EquipStrengthenEntry, RedPointType.EquipForgeEntry, RedPointType.EquipRebuildEntry));
        // Yields a count: two unlocked slots with 1 and 3 better pieces give 4. Data that isn't an
        // int counts all unlocked slots; in an empty slot each listed piece counts.
        Badge(RedPointType.CharacterEquipItemEntry, slot => IsOpen ? BetterToWear(slot as int?) : 0);
        // Compares with the worn piece, so an empty slot lights nothing here.
        Badge(RedPointType.EquipInstallItemEntry, data => IsOpen && data is EquipInfo { Row: { } row } piece
            && EquipBagVo.Instance.GetSlotInfo(row.PlaceType)?.equipInfo is { } worn && piece.IsBetterThan(worn));
        Badge(RedPointType.EquipStrengthenEntry, data => PolishIsOpen && (data is EquipInfo piece
            ? CanEquipStrengthen(piece.equipSlotID) == EquipStrengthenResult.Success : CanEquipPolish(EquipPolishType.Strengthen)));
        Badge(RedPointType.EquipForgeEntry, data => PolishIsOpen && (data is EquipInfo piece
            ? CanEquipForge(new(piece.equipSlotID, EquipBagVo.Instance.isForgeNeedProtect)) == EquipForgeResult.Success
            : CanEquipPolish(EquipPolishType.Forge)));
        // Goes out once the rebuild page has been opened, even if a rebuild is still affordable.
        Badge(RedPointType.EquipRebuildEntry, _ => PolishIsOpen && !EquipBagVo.Instance.openedPolishTypes.Contains(EquipPolishType.Rebuild)
            && CanEquipPolish(EquipPolishType.Rebuild));
    }

    // A locked slot lights no badge: the player could not make it go out.
    private static int BetterToWear(int? slotID) => EquipBagVo.Instance.slotInfos
        .Where(slot => (slotID ?? slot.slotID) == slot.slotID && !slot.isLocked)
        .Sum(slot => EquipBagVo.Instance.GetEquipList(slot.slotID, true, false)
            .Count(piece => slot.equipInfo is not { } worn || piece.IsBetterThan(worn)));
}
