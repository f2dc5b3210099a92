namespace Lantern.Game.Features.Economy;

/// <summary>The gifts of the first seven days, all in one row.</summary>
public class SevenDayLoginPanel : UIBaseView
{
    private const int RuleText = 11521418;

    [Bound] public Label labelCurrentDay = null!;
    [Bound] public List<SevenDayLoginItem> _loginItems = [];

    public SevenDayLoginPanel() => m_UIBaseType = UIBaseType.SevenDayLogin;

    private static ActivityInfo? Activity => ActivityVo.Instance.GetActivityInfo(ActivityType.SevenDayLogin);

    [Op] public override void OnClose() => CloseView();
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RuleText);

    protected override void OnInit()
    {
        Listen(EconomyEvents.CC_ACTIVITY_INFO, _ => RefreshPanel());
        RefreshPanel();
    }

    private void RefreshPanel()
    {
        if (Activity is not { isAllFinished: false, actityItemInfos: var days })
        {
            CloseView();
            return;
        }
        foreach (var (card, day) in _loginItems.Zip(days)) card.Init(day);
        var last = days.FindLastIndex(day => day.rewardState is ActivityRewardState.CanReceive or ActivityRewardState.HasReceived);
        labelCurrentDay.Text = $"{Math.Max(last, 0) + 1}";
    }
}
