namespace Lantern.Game.Features.Competition;

/// <summary>The arena's activities: their titles at the left, the chosen one at the right.</summary>
public class ArenaActivityPanel : UIBaseView
{
    private const int FirstStateText = 310001, TimeLeftText = 310004, PlaceScoreText = 310010, BandScoreText = 310011, EarnTexts = 310012;

    // For text on paper: getting ready, going on, over.
    private static readonly Color[] StateColours =
        [BattleViewUtility.Bytes(46, 125, 50), BattleViewUtility.Bytes(176, 112, 0), BattleViewUtility.Bytes(190, 38, 38)];

    [Bound] public Grid titles = null!, rows = null!, prize = null!;
    [Bound] public Scroller scroller = null!;
    [Bound] public Label title = null!, dates = null!, about = null!, state = null!, countdown = null!, notEarned = null!;
    [Bound] public Node content = null!, nothing = null!, btnReceive = null!, received = null!;

    public ArenaActivityInfo? m_info;

    public void Select(ArenaActivityInfo info)
    {
        if (info == m_info) return;
        (m_info, info.isFlag) = (info, false);
        foreach (var item in titles.Node.Below<ArenaActivityItem>())
            (item.highlight.Shown, item.m_isFlag.Shown) = (item.m_info == info, item.m_info.isFlag);
        DispatchMethod.dispatchEvent(info.content.isServer
            ? CompetitionEvents.ArenaActivityPanel_Update
            : CompetitionEvents.CS_ActConf_Req, info.id);
    }

    [Op]
    public void OnReceive()
    {
        if (m_info != null)
            DispatchMethod.dispatchEvent(CompetitionEvents.CS_ActConf_Reward, new List<int> { m_info.id, m_info.content.tinyType });
    }

    public override void OnClose() => ModulesManager.Instance.ClosePanel(CompetitionEvents.ArenaActivityModule_REMOVE);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ArenaView;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.ArenaActivityPanel_CreateTilte, ShowTitles);
        Listen(CompetitionEvents.ArenaActivityPanel_Update, ShowActivity);
        Listen(CompetitionEvents.ArenaActivityPanel_GetReward, ShowActivity);
        Listen(CompetitionEvents.ArenaActivityPanel_TitleState, _ => ShowState());
        Later(ShowState, 1, every: 1);
        ShowTitles(null);
    }

    private void ShowTitles(object? _)
    {
        var all = ArenaActivityVo.Instance.ActivityInfo;
        Contenders.Fill<ArenaActivityItem, ArenaActivityInfo>(titles, "ArenaActivityItem@01", all, (item, info) => item.SetInit(info));
        (m_info, content.Shown, nothing.Shown) = (null, false, all.Count == 0);
        if (all.Count > 0) Select(all[0]);
    }

    private void ShowActivity(object? _)
    {
        if (m_info?.content is not { isServer: true } activity) return;
        content.Shown = true;
        (title.Text, dates.Text, about.Text) =
            (ExtensionManager.Said(activity.name), activity.timedes, ExtensionManager.Said(activity.content));
        Contenders.Fill<ActivityRewardsItem, ArenaActivityRankingInfo>(rows, "ActivityRewardsItem@1",
            activity.activityRankingInfoMap.Values.Concat(activity.arenaActivityScoreRankInfoMap.Values), 
            (item, row) => item.SetInit(row, activity.actID == ArenaActivitycontent.WithScores ? BandScoreText : PlaceScoreText));
        scroller.ToStart();
        RewardList.Show(prize, activity.rewardGoods);
        var hasPrize = activity.rewardGoods.Count > 0;
        (btnReceive.Shown, received.Shown) = (hasPrize && activity.isGet, hasPrize && !activity.isGet);
        notEarned.Node.Shown = !hasPrize && activity.HasPrize;
        notEarned.Text = this.GetText(EarnTexts, activity.actID - 1);
        WidgetTools.SetSpriteSetGray(received.Shown, prize.Node);
        ShowState();
    }

    private void ShowState()
    {
        foreach (var item in titles.Node.Below<ArenaActivityItem>()) item.m_isFlag.Shown = item.m_info.isFlag;
        if (m_info?.content is not { } activity) return;
        state.Color = StateColours[(int)activity.State];
        state.Text = this.GetText(FirstStateText + (int)activity.State);
        countdown.Text = activity.time < 1 ? "" : $"{this.GetText(TimeLeftText)} {CommonFunction.IntChooseTime(activity.time)}";
    }
}
