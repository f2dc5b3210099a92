namespace Lantern.Game.Features.Economy;

/// <summary>Carries the shops' requests. An answer is applied to what was asked for, whatever the screen shows by then.</summary>
public class ShopModule : EconomyModule
{
    private const int FailedText = 200006;

    private ShopType _refreshed;
    private ShopItemInfo? _bought;

    private static ShopModuleVo Store => ShopModuleVo.Instance;

    public override void addEvents()
    {
        OpenAndClose(UIConfig.ShopView, Ev.Shop_MODEL_ADD, Ev.Shop_MODEL_REMOVE);
        Listen(Ev.CS_StoreFresh, type => _refreshed = (ShopType)(int)type!);
        Listen(Ev.CS_BuyItem, NotePurchase);
        Forward(Ev.CS_OpenStore);
        Forward(Ev.CS_StoreFresh);
        Forward(Ev.CS_BuyItem);
        OnReply(Ev.SC_OpenStore_Ret, OnOpened);
        OnReply(Ev.SC_StoreFresh_Ret, OnRefreshed);
        OnReply(Ev.SC_BuyItem_Ret, OnBought);
    }

    public override void revert() => Store.Revert();

    private void NotePurchase(object? order)
    {
        if (order is not (List<int> and [var type, var pos, var count, var id])) return;
        _bought = Store.GetList((ShopType)type)?.ElementAtOrDefault(pos - 1);
        Till.Analytics.SetReason(DataEyeReasonType.商店系统购买);
        Till.Analytics.SetWaitingBuy(id, count);
    }

    private static void OnOpened(LoginReply reply)
    {
        if (Store.Setdata(reply)) DispatchMethod.dispatchEvent(Ev.ShopPanelOpenShop);
    }

    private void OnRefreshed(LoginReply reply)
    {
        if (reply.Count < 3) return;
        Store.Refresh(_refreshed, reply);
        DispatchMethod.dispatchEvent(Ev.ShopPanelRefresh);
    }

    private void OnBought(LoginReply reply)
    {
        if (reply.Int(0) != 1)
        {
            this.CreateTipsText(FailedText);
            return;
        }
        _bought?.ResolveBuyBack(reply);
        DispatchMethod.dispatchEvent(Ev.ShopPanelBuyItem, _bought);
        DispatchMethod.dispatchEvent(Ev.ShopTipsViewDestroy);
        Till.Analytics.SuccessfulBuy();
        Till.Analytics.TriggerTimes(TriggerType.商店购买物品次数);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_pay");
    }
}
