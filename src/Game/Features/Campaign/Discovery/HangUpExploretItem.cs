namespace Lantern.Game.Features.Campaign;

/// <summary>A row in the discovery's list of goods: a stack that can be taken along, or the menu to sell some of it.</summary>
public class HangUpExploretItem : PoolItemBase
{
    private const int CountText = 66026, NotNowText = 66029, ReplaceText = 66030, UsedText = 66034, SellText = 66032, SoldText = 66033;
    private const int Use = 2, Sell = 3;

    [Bound] public ItemIcon m_icon = null!;
    [Bound] public Label m_name = null!, m_itemDes = null!, m_CanUseDes = null!, m_SellConut = null!, m_SellPrice = null!;
    [Bound] public Node m_defaultMenu = null!, m_sellMenu = null!;
    [Bound] public Node m_Sell = null!, m_CancelSell = null!, m_Uesd = null!, m_Uesd_drak = null!;
    [Bound] public Slider m_UISlider = null!;
    public HangUpExploretItemInfo ItemInfo = null!;

    private int m_SellCount = 1;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    private bool IsSellMenu => Store.ExploretItemUUIDMenu.ContainsKey(ItemInfo.UUID);
    private bool CanUseNow => !Store.IsDisConvey || (ItemInfo.IsCanUse && !(Store.IsBack && ItemInfo.Tips));
    private static int WhyNotNow => Store.IsBack ? HangUpModule.BackText : NotNowText;

    public override void SetInit(object obj)
    {
        ItemInfo = (HangUpExploretItemInfo)obj;
        var isMenu = ItemInfo.Menu == HangUpExploretItemMenu.Sell;
        (m_defaultMenu.Shown, m_sellMenu.Shown) = (!isMenu, isMenu);
        if (isMenu) InitSellMenu();
        else InitDefaultMenu();
    }

    /// <summary>Opens the menu to sell under this row, and closes any other.</summary>
    [Op]
    public void Btn_OnSell()
    {
        CloseSales();
        Store.CreatExploretInfoMenu(ItemInfo.UUID);
    }

    [Op] public void Btn_OnCancelSell() => Store.RemoveExploretInfoMenu(ItemInfo.UUID);
    [Op] public void Btn_Add() => SetSliderValue(m_SellCount + 1);
    [Op] public void Btn_Sub() => SetSliderValue(m_SellCount - 1);

    [Op]
    public void SliderValue()
    {
        var chosen = (int)MathF.Round(m_UISlider.Value * ItemInfo.goodsNum);
        if (chosen != m_SellCount) SetSliderValue(chosen);
    }

    [Op]
    public void Btn_OnConfirmSell()
    {
        var (uuid, count) = (ItemInfo.UUID, m_SellCount);
        Tips.CreateTipsBox(SellThem, this.GetText(SellText, 0, count, count * ItemInfo.price));

        void SellThem()
        {
            Request(uuid, count, Sell, SoldText);
            CloseSales();
        }
    }

    [Op]
    public void Btn_OnUse()
    {
        if (!CanUseNow) Tips.CreateTipsText(this.GetText(WhyNotNow));
        else if (ItemInfo.Tips && Store.ExtraBuff != null) Tips.CreateTipsBox(UseItem, this.GetText(ReplaceText));
        else UseItem();
    }

    private static void Request(string uuid, int count, int operation, int toast)
    {
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryItem, uuid, count, operation);
        Tips.CreateTipsText(uuid.GetText(toast));
    }

    private static void CloseSales()
    {
        foreach (var uuid in Store.ExploretItemUUIDMenu.Keys.ToList()) Store.RemoveExploretInfoMenu(uuid);
    }

    // An item that opens a land lights the badge on the tab of the lands.
    private void UseItem()
    {
        Request(ItemInfo.UUID, 1, Use, UsedText);
        if (!ItemInfo.Tips) HideGameObjectManager.dispatchEvent(HideEvent.地图红点高亮, true);
        CloseSales();
    }

    private void InitDefaultMenu()
    {
        m_icon.Init(ItemInfo.Goods);
        (m_name.Text, m_itemDes.Text) = (ItemInfo.name, ItemInfo.description);
        var isSelling = IsSellMenu;
        (m_Sell.Shown, m_CancelSell.Shown) = (!isSelling, isSelling);
        (m_Uesd.Shown, m_Uesd_drak.Shown, m_CanUseDes.Node.Shown) = (CanUseNow && !isSelling, !CanUseNow && !isSelling, !CanUseNow);
        m_CanUseDes.SetText(WhyNotNow);
        m_itemDes.Node.Shown = CanUseNow;
    }

    private void InitSellMenu() => SetSliderValue(1);

    private void SetSliderValue(int count)
    {
        m_SellCount = Math.Clamp(count, 1, ItemInfo.goodsNum);
        m_UISlider.Value = (float)m_SellCount / ItemInfo.goodsNum;
        m_SellConut.Text = $"{this.GetText(CountText)} {m_SellCount} / {ItemInfo.goodsNum}";
        m_SellPrice.Text = $"{ItemInfo.price * m_SellCount}";
    }
}
