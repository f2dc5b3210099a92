namespace Lantern.Game.Features.Campaign;

/// <summary>Hands out some hours of the idle reward at once: free the first time each day, then for diamonds.</summary>
public class AdventureQuickPanel : UIBaseView
{
    private const int UsesText = 11520031, ResetText = 11520032, ConfirmText = 11520033, TooPoorText = 11520034;

    [Bound] public Label labelResetTime = null!, labelRemainTimes = null!, labelPrice = null!, labelHours = null!;
    [Bound] public Node btnFreeGetReward = null!, btnGetReward = null!, nodeCoolDown = null!;
    [Bound] public Grid gridRewards = null!;
    [Bound] public Picture texturePrice = null!;

    private int _shownTime = -1;

    private static AdventureVo Store => AdventureVo.Instance;

    [Op] public void OnClickCancel() => CloseView();

    [Op] public void OnClickFreeGetReward() => DispatchMethod.dispatchEvent(CampaignEvents.CS_ADVENTURE_QUICK_GET_REWARD);

    [Op]
    public void OnClickGetReward()
    {
        var price = Store.GetQuickRewardPrice();
        var question = this.GetText(ConfirmText, 0, price.num, GoodsLook.Name(price.Convert2GoodsVo()));
        Tips.CreateTipsBox(Confirm, question).SetItemIcon(price.id, price.num);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureQuickPanel;

    protected override void RegistEvent()
    {
        Listen(CampaignEvents.CC_ADVENTURE_GET_INFO, OnAdventureGetInfo);
        Listen(CampaignEvents.CC_ADVENTURE_QUICK_GET_REWARD, OnAdventureGetQuickReward);
    }

    protected override void OnInit()
    {
        var hours = ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNodeByName("AFKSkipTime")?.parameter);
        labelHours.Text = DisplayLanguage.Pick($"马上得到 {hours} 小时的收成", $"{hours} hours of harvest, right now");
        AdventureView.ShowYield(gridRewards, AdventureVo.Area, hours);
        RefreshPanel();
    }

    protected override void OnFrame()
    {
        if (_shownTime == (int)Store.quickRewardResetTime) return;
        _shownTime = (int)Store.quickRewardResetTime;
        labelResetTime.SetText(ResetText, 0, CommonFunction.IntChooseTime(_shownTime));
    }

    private void OnAdventureGetInfo(object? _) => RefreshPanel();

    private static void OnAdventureGetQuickReward(object? reward) => AdventureView.OpenRewardPanel(reward);

    private void RefreshPanel()
    {
        var (uses, item) = (Store.quickRewardRemain, Store.GetQuickRewardPrice());
        var price = item.num;
        texturePrice.Image = GoodsLook.Icon(ConfigManager.Instance.GetItemDBNodeByID(item.id)!);
        labelRemainTimes.SetText(UsesText, 0, uses);
        labelPrice.Text = $"{price}";
        (nodeCoolDown.Shown, btnFreeGetReward.Shown, btnGetReward.Shown) = (uses == 0, uses > 0 && price == 0, price > 0);
    }

    private void Confirm()
    {
        var result = AdventureModule.CanGetQuickReward();
        if (result == AdventureModule.AdventureQuickRewardResult.ItemNotEnough) Tips.CreateTipsText(this.GetText(TooPoorText));
        if (result == AdventureModule.AdventureQuickRewardResult.Success)
            DispatchMethod.dispatchEvent(CampaignEvents.CS_ADVENTURE_QUICK_GET_REWARD);
    }
}
