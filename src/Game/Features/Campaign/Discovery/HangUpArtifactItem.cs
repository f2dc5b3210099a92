namespace Lantern.Game.Features.Campaign;

/// <summary>A row in the discovery's list of artifacts: one that can be taken along, or the menu to buy or upgrade it.</summary>
public class HangUpArtifactItem : PoolItemBase
{
    private const int TooPoorText = 9034, BestText = 66020, BoughtText = 66035, BuyText = 66036, RaisedText = 66037, RaiseText = 66038;
    private const int TakenText = 66039, AwayText = 66040;
    private const int Buy = 1, Equip = 2, Raise = 3, Remove = 4;

    [Bound] public Picture m_icon = null!, m_backgroundColor = null!;
    [Bound] public Label m_name = null!, m_itemDes = null!, m_nextItemDes = null!;
    [Bound] public Label m_DiamonDes0 = null!, m_DiamonDes1 = null!, m_DiamonDes2 = null!;
    [Bound] public Node m_defaultMenu = null!, m_buyMenu = null!, m_Allbtn = null!, m_subUnlock = null!, m_subUpgrade = null!;

    /// <summary>Shown beside an artifact that is locked, one that can be upgraded, and one at its best.</summary>
    [Bound] public Node m_unLock = null!, m_Use_Upgrade = null!, m_max = null!;

    /// <summary>The mark of the artifact that goes along, and the button that closes the menu.</summary>
    [Bound] public Node m_InstallIcon = null!, m_cancel0 = null!;

    /// <summary>
    /// The buttons to take along or leave at home: 0 beside an artifact that can be upgraded, 1 beside one at its best. The dark ones
    /// say why they don't work now.
    /// </summary>
    [Bound] public Node m_Install_btn0 = null!, m_Install_btn1 = null!, m_Install_btn0_dark = null!, m_Install_btn1_dark = null!;

    /// <inheritdoc cref="m_Install_btn0"/>
    [Bound] public Node Uninstall_btn0 = null!, Uninstall_btn1 = null!, Uninstall_btn0_dark = null!, Uninstall_btn1_dark = null!;

    [Bound] public Node m_Upgrade_btn = null!, m_Upgrade_btn_dark = null!;

    public HangUpArtifactItemInfo ItemInfo = null!;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    private bool IsBuyMenu => Store.ArtifactItemUUIDMenu.ContainsKey(ItemInfo.Place);

    public override void SetInit(object obj)
    {
        ItemInfo = (HangUpArtifactItemInfo)obj;
        var isMenu = ItemInfo.Menu == HangUpArtifactItemMenu.Buy;
        Node.Name = $"{(isMenu ? "Menu" : "Artifact")}{ItemInfo.Place}";
        (m_defaultMenu.Shown, m_buyMenu.Shown) = (!isMenu, isMenu);
        if (isMenu) InitBuyMenu();
        else InitDefaultMenu();
    }

    /// <summary>Opens the menu under this row, and closes any other.</summary>
    [Op]
    public void Btn_OnUnLock()
    {
        if (ItemInfo.Isequipping && IsAway()) return;
        CloseMenus();
        Store.CreatArtifactInfoMenu(ItemInfo.Place);
    }

    [Op] public void Btn_OnUnLockCancel() => Store.RemoveArtifactInfoMenu(ItemInfo.Place);

    [Op] public void Btn_OnMax() => Tips.CreateTipsText(this.GetText(BestText));

    [Op] public void Btn_OnUnLockCinfirm() => Ask(BuyText, ItemInfo.NextEquipmentId, Buy, BoughtText);

    [Op]
    public void Btn_OnUpGradeCinfirm()
    {
        if (!ItemInfo.Isequipping || !IsAway()) Ask(RaiseText, ItemInfo.EquipmentId, Raise, RaisedText);
    }

    [Op]
    public void Btn_OnEquip()
    {
        if (IsAway()) return;
        if (Store.GetEquipItem is { } former) Request(former.EquipmentId, Remove);
        Request(ItemInfo.EquipmentId, Equip);
        Tips.CreateTipsText(this.GetText(TakenText));
        CloseMenus();
    }

    [Op]
    public void Btn_OnUninstall()
    {
        if (IsAway()) return;
        Request(ItemInfo.EquipmentId, Remove);
        CloseMenus();
    }

    private static void Request(int equipmentId, int operation) =>
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryEquip, equipmentId, operation);

    private static void CloseMenus()
    {
        foreach (var place in Store.ArtifactItemUUIDMenu.Keys.ToList()) Store.RemoveArtifactInfoMenu(place);
    }

    private void Ask(int question, int equipmentId, int operation, int toast)
    {
        if (!RoleChecks.IsDiamond(ItemInfo.Diamon))
        {
            Tips.CreateTipsText(this.GetText(TooPoorText));
            return;
        }
        Tips.CreateTipsBox(Pay, this.GetText(question, 0, ItemInfo.Diamon, ItemInfo.name));

        void Pay()
        {
            Request(equipmentId, operation);
            Tips.CreateTipsText(Store.GetText(toast));
            CloseMenus();
        }
    }

    private bool IsAway()
    {
        if (Store.IsDisConvey) Tips.CreateTipsText(this.GetText(Store.IsBack ? HangUpModule.BackText : AwayText));
        return Store.IsDisConvey;
    }

    private void InitDefaultMenu()
    {
        var (artifact, isOpen, isAway, isTaken) = (ItemInfo, IsBuyMenu, Store.IsDisConvey, ItemInfo.Isequipping);
        (m_icon.Image, m_icon.Gray, m_backgroundColor.Name) = (GoodsLook.Icon(artifact.Item), artifact.IsUnLock, artifact.backgroundColor);
        (m_name.Text, m_itemDes.Text, m_nextItemDes.Text, m_DiamonDes0.Text) =
            (artifact.name, artifact.ItemDes, artifact.NextItemDes, artifact.DiamonDes);
        (m_unLock.Shown, m_Use_Upgrade.Shown, m_max.Shown, m_InstallIcon.Shown) =
            (artifact.IsUnLock, artifact.IsUpgrade, artifact.IsMax, isTaken);
        (m_Allbtn.Shown, m_itemDes.Node.Shown, m_nextItemDes.Node.Shown, m_cancel0.Shown) = (!isOpen, !isOpen, isOpen, isOpen);
        foreach (var button in new[] { Uninstall_btn0, Uninstall_btn1 }) button.Shown = isTaken && !isAway;
        foreach (var button in new[] { Uninstall_btn0_dark, Uninstall_btn1_dark }) button.Shown = isTaken && isAway;
        foreach (var button in new[] { m_Install_btn0, m_Install_btn1 }) button.Shown = !isTaken && !isAway;
        foreach (var button in new[] { m_Install_btn0_dark, m_Install_btn1_dark }) button.Shown = !isTaken && isAway;
        (m_Upgrade_btn.Shown, m_Upgrade_btn_dark.Shown) = (!isTaken || !isAway, isTaken && isAway);
    }

    private void InitBuyMenu()
    {
        (m_subUnlock.Shown, m_subUpgrade.Shown) = (ItemInfo.IsUnLock, ItemInfo.IsUpgrade);
        (m_DiamonDes1.Text, m_DiamonDes2.Text) = (ItemInfo.DiamonDes, ItemInfo.DiamonDes);
    }
}
