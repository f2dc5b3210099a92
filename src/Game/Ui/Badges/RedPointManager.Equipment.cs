namespace Lantern.Game.Ui;

// The checks of equipment: something better to wear, or something to improve.
public partial class RedPointManager
{
    private const int FirstPolishChapter = 2;

    private static bool EquipmentIsOpen => !LockFunction.Instance.IsLock(ModuleType.EquipBagModule);

    private static bool PolishIsOpen => LevelSelectModelVo.Instance.getCurChapterId(false) >= FirstPolishChapter && EquipmentIsOpen;

    private void RegistEquipmentChecks()
    {
        AnyOf(RedPointType.CharacterEntry, RedPointType.CharacterEquipItemEntry, RedPointType.EquipPolishEntry,
            RedPointType.WeaponSoulEntry);
        AnyOf(RedPointType.EquipPolishEntry, RedPointType.EquipStrengthenEntry, RedPointType.EquipForgeEntry,
            RedPointType.EquipRebuildEntry);
        When(RedPointType.CharacterEquipItemEntry, data => EquipmentIsOpen && HasBetterToWear(data as int?));
        When(RedPointType.EquipInstallItemEntry, data => EquipmentIsOpen && data is EquipInfo { Row: { } row } piece
            && EquipBagVo.Instance.GetSlotInfo(row.PlaceType)?.equipInfo is { } worn && piece.IsBetterThan(worn));
        When(RedPointType.EquipStrengthenEntry, data => PolishIsOpen && (data is EquipInfo piece
            ? EquipBagModule.CanEquipStrengthen(piece.equipSlotID) == EquipStrengthenResult.Success
            : EquipBagModule.CanEquipPolish(EquipPolishType.Strengthen)));
        When(RedPointType.EquipForgeEntry, data => PolishIsOpen && (data is EquipInfo piece
            ? EquipBagModule.CanEquipForge(new(piece.equipSlotID, EquipBagVo.Instance.isForgeNeedProtect)) == EquipForgeResult.Success
            : EquipBagModule.CanEquipPolish(EquipPolishType.Forge)));
        When(RedPointType.EquipRebuildEntry, _ => PolishIsOpen && !EquipBagVo.Instance.openedPolishTypes.Contains(EquipPolishType.Rebuild)
            && EquipBagModule.CanEquipPolish(EquipPolishType.Rebuild));

        void AnyOf(RedPointType id, params RedPointType[] others) => When(id, _ => Array.Exists(others, other => GetRedPoint(other) == 1));
    }

    // A locked slot asks for nothing: the player could not put the badge out.
    private static bool HasBetterToWear(int? slotID) => EquipBagVo.Instance.slotInfos.Exists(slot =>
        (slotID ?? slot.slotID) == slot.slotID && !slot.isLocked
        && EquipBagVo.Instance.GetEquipList(slot.slotID, true, false)
            .Exists(piece => slot.equipInfo is not { } worn || piece.IsBetterThan(worn)));
}
