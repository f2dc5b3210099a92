namespace Lantern.Game.Features.Equipment;

/// <summary>Opens the screens that follow the module's answers, and does what all screens with equipment slots share.</summary>
public partial class EquipBagView : ViewBase<EquipBagModule>
{
    private const int RecycledText = 11520050, SlotLockedText = 11520019, NothingFitsText = 11520020, SectionsText = 11000111;
    private const int KeepAfterBreakText = 11520048, KeepText = KeepAfterBreakText + 1, RecycleText = 11520016, InPresetText = 11520098;
    private const int Sections = 3;

    private static EquipBagVo Store => EquipBagVo.Instance;

    /// <summary>A weapon that the player owns is shown with the soul weapon in use.</summary>
    public static void OpenEquipTips(EquipInfo equipInfo, bool canInstall)
    {
        var hasSoul = equipInfo is { goodsType: GoodsType.Weapon, UUID: not "" } && WeaponSoulVo.Instance.CurrentEnableSoul != null;
        var screen = hasSoul ? "WeaponEquipTipsPanel@01" : UIConfig.EquipTipsPanel;
        UIManager.Instance.OpenPanel(screen, new EquipTipsPanelParam(equipInfo, canInstall));
    }

    /// <summary>The player's attributes as they stand, for the attribute screen.</summary>
    public static FinalAttrSummary GetFinalAttrs()
    {
        var summary = new FinalAttrSummary();
        for (var section = 0; section < Sections; section++) summary.AddTitle(summary.GetText(SectionsText, section));
        foreach (var kind in ConfigManager.Instance.GetAllRoleAttrDBNode().Values.Where(kind => kind.attrType != 0))
        {
            var isPercentage = kind.isPercentageAttr == 1;
            var value = double.TryParse(RoleManager.Instance.GetAttrValueFromString(kind.propDefine), out var number) ? number : 0;
            var line = new FinalAttrInfo(kind.fieldName, kind.GetText(kind.attrNameID), value * (isPercentage ? 100 : 1), isPercentage,
                kind.des, true);
            summary.AddAttr(kind.attrType - 1, line);
        }
        return summary;
    }

    public static void RefreshSlotItems(IReadOnlyList<CharacterEquipItem> slotItems, bool initRedPoint)
    {
        if (Store.slotInfos.Count != slotItems.Count)
        {
            MyDebug.LogError("获取槽位信息失败");
            return;
        }
        foreach (var (cell, slot) in slotItems.Zip(Store.slotInfos))
        {
            cell.Init(slot.slotID);
            if (!initRedPoint) continue;
            cell.badge.InitId(RedPointType.CharacterEquipItemEntry);
            cell.badge.InitData(slot.slotID);
        }
    }

    public static void OnClickEquipSlot(int slotID, bool canInstall, Action? installCallback = null)
    {
        if (LockFunction.Instance.IsLock(ModuleType.EquipBagModule, true) || Store.GetSlotInfo(slotID) is not { } slot) return;
        if (slot.isLocked)
        {
            Tips.CreateTipsText(slot.GetText(SlotLockedText, 0, slot.GetUnlockLevel()));
        }
        else if (slot.equipInfo is { } piece)
        {
            OpenEquipTips(piece, canInstall);
        }
        else
        {
            installCallback?.Invoke();
            if (!canInstall) return;
            if (Store.GetEquipList(slotID, false, false).Count > 0) UIManager.Instance.OpenPanel(UIConfig.EquipInstallPanel, slotID);
            else slot.CreateTipsText(NothingFitsText);
        }
    }

    /// <summary>Asks whether to keep the new tags when a rebuild's result waits for another piece than the chosen one.</summary>
    public static void CheckIfEquipRebuildNotApply(string? selectUUID, bool isReconnect)
    {
        if (Store.waitRebuildApplyInfo is not { } waiting || waiting.UUID == selectUUID) return;
        Tips.CreateTipsBox(box => Answer(box, true), box => Answer(box, false),
            waiting.GetText(isReconnect ? KeepAfterBreakText : KeepText));

        void Answer(Node box, bool apply)
        {
            box.Destroy();
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_REBUILD_APPLY,
                new EquipRebuildApplyParam(waiting.UUID, apply, waiting.randomTags));
        }
    }

    /// <summary>The question before a piece is recycled. It names the presets that hold it, or says that it is worth wearing.</summary>
    public static string RecycleQuestion(EquipInfo piece) => piece.GetBuildConfigInfo() is { } presets
        ? piece.GetText(InPresetText, 0, BuildConfigView.ConcatBuildConfigNames(presets))
        : piece.GetText(RecycleText, Store.IsWorthWearing(piece) ? 1 : 0);

    public override void addEvents()
    {
        Listen(EquipmentEvents.CC_EQUIP_INSTALL, OnEquipInstall);
        Listen(EquipmentEvents.CC_EQUIP_DECOMPOSE, OnEquipDecompose);
    }

    private void OnEquipInstall(object? payload)
    {
        if (payload is EquipInstallParam { oldUUID.Length: > 0, newUUID.Length: > 0 } change && change.oldUUID != change.newUUID)
            UIManager.Instance.OpenPanel(UIConfig.EquipInstallTipsPanel, change);
    }

    private void OnEquipDecompose(object? rewards) => CommonRewardsPanel.OpenPanel(rewards as List<ItemInfo>, this.GetText(RecycledText));
}
