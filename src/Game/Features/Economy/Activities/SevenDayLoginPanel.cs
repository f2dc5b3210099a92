namespace Lantern.Game.Features.Economy;

/// <summary>The fairs, each with a tab: first the gifts of the seven days. A fair whose gifts are all taken is no longer shown.</summary>
public class SevenDayLoginPanel : UIBaseView
{
    private const int RuleText = 11521418, Yuanxiao = 4001, Zhazha = 3044;

    /// <summary>The cards share the window's width, as far as they can use it.</summary>
    private const float Width = 1008, Widest = 300, Narrow = 136, Gap = 8, BesideTheStage = 346;

    /// <summary>In the order of the tabs, each with the unit that looks after it.</summary>
    private static readonly (ActivityType Type, string Picture, int Host)[] Fairs =
    [
        (ActivityType.SevenDayLogin, "fair-seven-days", 0), (ActivityType.ONLINEITEM, "fair-lanterns", Yuanxiao),
        (ActivityType.FRISTRECHARGEITEM, "fair-new-year", Zhazha), (ActivityType.CUMULATIVEITEM, "fair-harvest", Zhazha),
        (ActivityType.DOUBLE, "fair-double-gold", Yuanxiao),
    ];

    private static readonly List<int> Rested = [2001, 2004, 2002];
    private static readonly int[] TabPlaces = [-452, -342, -232, 232, 342];

    [Bound] public List<Toggle> m_Tabs = [];
    [Bound] public Picture m_Picture = null!;
    [Bound] public Label labelCurrentDay = null!, m_Name = null!, m_Desc = null!, m_Tip = null!;
    [Bound] public Node m_Today = null!, m_Rested = null!, m_Stage = null!;
    [Bound] public StageFigure m_Host = null!;
    [Bound] public List<StageFigure> m_Friends = [];
    [Bound] public Grid m_Cards = null!;
    [Bound] public List<SevenDayLoginItem> _loginItems = [];

    private ActivityType _type;

    public SevenDayLoginPanel() => m_UIBaseType = UIBaseType.SevenDayLogin;

    [Op] public override void OnClose() => CloseView();
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RuleText);

    [Op]
    public void OnTab(int type)
    {
        if (_type == (ActivityType)type) return;
        _type = (ActivityType)type;
        RefreshPanel();
    }

    protected override void OnInit()
    {
        Listen(EconomyEvents.CC_ACTIVITY_INFO, _ => RefreshPanel());
        Listen(EconomyEvents.ICONFLAG2, _ => RefreshPanel());
        RefreshPanel();
        DispatchMethod.dispatchEvent(EconomyEvents.CS_List_Req);        // a fair may have ended meanwhile
    }

    private static ActivityInfo? Running(ActivityType type) =>
        ActivityVo.Instance.GetActivityInfo(type) is { isOver: false } fair ? fair : null;

    private void RefreshPanel()
    {
        var running = Fairs.Where(fair => Running(fair.Type) != null).Select(fair => fair.Type).ToList();
        if (running.Count == 0)
        {
            CloseView();
            return;
        }
        if (!running.Contains(_type)) _type = running.Find(type => Running(type)!.HasReward) is > 0 and var due ? due : running[0];
        foreach (var (index, tab) in m_Tabs.Index())
        {
            var place = running.IndexOf(Fairs[index].Type);
            tab.Node.Shown = place >= 0;
            if (place >= 0) tab.Node.Position = tab.Node.Position with { X = TabPlaces[place] };
            if (Fairs[index].Type == _type && !tab.Value) tab.Value = true;
        }
        Show(Running(_type)!);
    }

    private void Show(ActivityInfo fair)
    {
        var (_, picture, host) = Array.Find(Fairs, entry => entry.Type == _type);
        m_Picture.Name = picture;
        m_Host.Show(host == 0 ? "" : CommonTool.getRoleResID(host));
        m_Name.SetText(ColumnText.IntOrZero(fair.name));
        m_Desc.SetText(ColumnText.IntOrZero(fair.desc));
        m_Tip.SetText(ColumnText.IntOrZero(fair.tip));
        var days = fair.actityItemInfos;
        (m_Today.Shown, m_Rested.Shown) = (_type == ActivityType.SevenDayLogin, days.Count == 0);
        ShowFriends(days);
        var width = Math.Min(Width / Math.Max(days.Count, 1), Widest + Gap) - Gap;
        foreach (var (index, card) in _loginItems.Index())
        {
            card.Node.Shown = index < days.Count;
            if (!card.Node.Shown) continue;
            card.Init(days[index]);
            card.Widen(width, width > Narrow);
        }
        m_Cards.Cell = new Vector2(width + Gap, 0);
        m_Cards.Node.Position = m_Cards.Node.Position with { X = m_Stage.Shown ? BesideTheStage : 0 };
        m_Cards.LayOut();
        var last = days.FindLastIndex(day => day.rewardState is ActivityRewardState.CanReceive or ActivityRewardState.HasReceived);
        labelCurrentDay.Text = $"{Math.Max(last, 0) + 1}";
    }

    // The units in a fair's only gift are shown beside it. A fair without gifts shows three soldiers.
    private void ShowFriends(List<ActityItemInfo> days)
    {
        var friends = days.Count == 0 ? Rested
            : days is [{ rewards: [var gift, ..] }] ? gift.GetGiftGoodsDic().ConvertAll(friend => friend.Value.goodsID) : [];
        m_Stage.Shown = friends.Count > 0;
        foreach (var (place, figure) in m_Friends.Index()) figure.Show(friends.ElementAtOrDefault(place));
    }
}
