namespace Lantern.Game.Features.Economy;

/// <summary>Carries the shops' requests. An answer is applied to what was asked for, whatever the screen shows by then.</summary>
public class ShopModule : ModuleBase
{
    private const int FailedText = 200006;

    private static ShopModuleVo Store => ShopModuleVo.Instance;

    /// <summary>The id of the door that leads to a shop. Its row says when the shop opens.</summary>
    public static int DoorOf(ShopType shop) =>
        Tables.All<DoorDBNode>().First(door => door.opens == EconomyEvents.Shop_MODEL_ADD && door.page == shop.ToString()).id;

    public override void addEvents()
    {
        Screen(ShopPanel.Template, EconomyEvents.Shop_MODEL_ADD, EconomyEvents.Shop_MODEL_REMOVE,
            turnTo: page => Store.shopType = Enum.Parse<ShopType>(page));
        Serve(EconomyEvents.CS_OpenStore, EconomyEvents.SC_OpenStore_Ret, reply => Store.Setdata(reply),
            then: [EconomyEvents.ShopTipsViewDestroy, EconomyEvents.ShopPanelOpenShop]);
        Serve(EconomyEvents.CS_StoreFresh, EconomyEvents.SC_StoreFresh_Ret, OnRefreshed);
        Forward(EconomyEvents.CS_StoreEventsTest);
        Serve(EconomyEvents.CS_BuyItem, EconomyEvents.SC_BuyItem_Ret, OnBought, before: NotePurchase);
    }

    // The shops' answers begin with 1, or with the number of a refusal.
    protected override bool Accepts(string name, Reply reply)
    {
        if (reply.Int(0) == 1) return true;
        this.CreateTipsText(FailedText);
        // The screen has counted the refresh already.
        if (name == EconomyEvents.SC_StoreFresh_Ret) DispatchMethod.dispatchEvent(EconomyEvents.CS_OpenStore);
        return false;
    }

    private static void NotePurchase(object? order)
    {
        if (order is not (List<int> and [_, _, var count, var id])) return;
        Till.Analytics.SetReason(DataEyeReasonType.商店系统购买);
        Till.Analytics.SetWaitingBuy(id, count);
    }

    private static void OnRefreshed(Reply reply)
    {
        var shop = (ShopType)reply.Int(3);
        Store.Refresh(shop, reply);
        // On a slow line the player may have turned to another shop since.
        if (ShopPanel.m_type != shop) return;
        DispatchMethod.dispatchEvent(EconomyEvents.ShopTipsViewDestroy);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopPanelRefresh);
    }

    private void OnBought(Reply reply)
    {
        // On a slow line the player may have bought something else since, so the answer names the shop and the place.
        var bought = Store.GetList((ShopType)reply.Int(2))?.ElementAtOrDefault(reply.Int(3) - 1);
        bought?.ResolveBuyBack(reply);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopPanelBuyItem, bought);
        DispatchMethod.dispatchEvent(EconomyEvents.ShopTipsViewDestroy, bought);
        Till.Analytics.SuccessfulBuy();
        Till.Analytics.TriggerTimes(TriggerType.商店购买物品次数);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_pay");
    }
}
