namespace Lantern.Game.Features.Campaign;

/// <summary>A stack in the bag that a party can take along.</summary>
public sealed record HangUpExploretItemInfo(GoodsVO Goods, ExploretItemDBNode Row);

/// <summary>Such a stack in the discovery's list: one piece brings luck on the road, and any number can be sold.</summary>
public class HangUpExploretItem : PoolItemBase
{
    private const int NotNowText = 66029, ReplaceText = 66030, UsedText = 66034, SellText = 66032, SoldText = 66033;
    private const int Use = 2, Sell = 3;

    [Bound] public ItemIcon m_icon = null!;
    [Bound] public Label m_name = null!, m_itemDes = null!, m_SellConut = null!;
    [Bound] public Node m_defaultMenu = null!, m_sellMenu = null!;
    public HangUpExploretItemInfo ItemInfo = null!;

    private int _sellCount;

    public override void SetInit(object obj)
    {
        ItemInfo = (HangUpExploretItemInfo)obj;
        var luck = ConfigManager.Instance.getAllExtraBuffDBItemById(ColumnText.IntOrZero(ItemInfo.Row.buffId));
        var land = ConfigManager.Instance.getHangUpMapById(ItemInfo.Row.mapID);
        m_icon.Init(ItemInfo.Goods);
        m_name.Text = $"{GoodsLook.Name(ItemInfo.Goods)} · {this.GetText(land?.name ?? ColumnText.IntOrZero(luck?.name))}";
        m_itemDes.SetText(ColumnText.IntOrZero(land?.description ?? luck?.difficulty));
        ShowSale(0);
    }

    [Op] public void Btn_OnSell() => ShowSale(1);
    [Op] public void Btn_Add() => ShowSale(Math.Min(_sellCount + 1, ItemInfo.Goods.goodsNum));

    /// <summary>Below one, the sale is off.</summary>
    [Op] public void Btn_Sub() => ShowSale(_sellCount - 1);

    [Op]
    public void Btn_OnConfirmSell()
    {
        var (uuid, count) = (ItemInfo.Goods.UUID, _sellCount);
        Tips.CreateTipsBox(() => Request(uuid, count, Sell, SoldText), this.GetText(SellText, 0, count, count * ItemInfo.Row.needDo));
    }

    [Op]
    public void Btn_OnUse()
    {
        var (store, uuid) = (HangUpModeleVo.Instance, ItemInfo.Goods.UUID);
        if (store.IsDisConvey && ItemInfo.Row.useItem != 1) Tips.CreateTipsText(this.GetText(NotNowText));
        else if (store.ExtraBuff != null && ItemInfo.Row.mapID < 1)
            Tips.CreateTipsBox(() => Request(uuid, 1, Use, UsedText), this.GetText(ReplaceText));
        else Request(uuid, 1, Use, UsedText);
    }

    private static void Request(string uuid, int count, int operation, int toast)
    {
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryItem, uuid, count, operation);
        Tips.CreateTipsText(uuid.GetText(toast));
    }

    private void ShowSale(int count) =>
        (_sellCount, m_SellConut.Text, m_sellMenu.Shown, m_defaultMenu.Shown) = (count, $"{count}", count > 0, count == 0);
}
