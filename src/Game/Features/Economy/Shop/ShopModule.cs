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
        OpenAndClose(UIConfig.ShopView, EconomyEvents.Shop_MODEL_ADD, EconomyEvents.Shop_MODEL_REMOVE);
        Listen(EconomyEvents.CS_StoreFresh, type => _refreshed = (ShopType)(int)type!);
        Listen(EconomyEvents.CS_BuyItem, NotePurchase);
        Forward(EconomyEvents.CS_OpenStore);
        Forward(EconomyEvents.CS_StoreFresh);
        Forward(EconomyEvents.CS_BuyItem);
        OnReply(EconomyEvents.SC_OpenStore_Ret, OnOpened);
        OnReply(EconomyEvents.SC_StoreFresh_Ret, OnRefreshed);
        OnReply(EconomyEvents.SC_BuyItem_Ret, OnBought);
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
        if (Store.Setdata(reply)) DispatchMethod.dispatchEvent(EconomyEvents.ShopPanelOpenShop);
    }

    private void OnRefreshed(LoginReply reply)
    {
        if (reply.Count < 3) return;
        Store.Refresh(_refreshed, reply);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopPanelRefresh);
    }

    private void OnBought(LoginReply reply)
    {
        if (reply.Int(0) != 1)
        {
            this.CreateTipsText(FailedText);
            return;
        }
        _bought?.ResolveBuyBack(reply);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopPanelBuyItem, _bought);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopTipsViewDestroy);
        Till.Analytics.SuccessfulBuy();
        Till.Analytics.TriggerTimes(TriggerType.商店购买物品次数);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_pay");
    }
}
