namespace Lantern.Game.Features.Competition;

/// <summary>The arena's screen: the standing, the tiers, the chests, and the way into a fight.</summary>
public class ArenaPanel : UIBaseView
{
    public const string Template = "ArenaView@01";

    private const int ArenaShopView = 15;

    [Bound] public ArenaMainInfo m_mainInfo = null!;
    [Bound] public ArenaRankPage m_rankPage = null!;
    [Bound] public ArenaSearchPanel m_arenaSearchPanel = null!;
    [Bound] public ArenaDailyRewardPage m_dailyRewardPage = null!;

    /// <summary>The badges of the activities, of the chest button and of the chest page's tabs.</summary>
    [Bound] public Node m_iconFlag = null!, chestFlag = null!, dailyFlag = null!, weeklyFlag = null!;

    [Op] public void OnShop() => ModulesManager.Instance.CommonOpenView(ArenaShopView);

    [Op] public void OnRanking() => RankingPanel.Open(RankingPanel.ArenaGroup);

    [Op] public void OnChests() => m_dailyRewardPage.Node.Shown = true;

    [Op] public void OnActivities() => ModulesManager.Instance.OpenPanel(CompetitionEvents.ArenaActivityModule_MODEL_ADD);

    [Op]
    public void OnStart()
    {
        if (m_mainInfo.surplus <= 0)
        {
            this.CreateTipsText(ArenaModule.NoFightsLeftText);
            return;
        }
        SoulMasterVo.Instance.SyncToServer();
        m_arenaSearchPanel.Show();
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_MatchingStart);
    }

    public override void OnClose() => ModulesManager.Instance.ClosePanel(CompetitionEvents.ARENA_MODEL_REMOVE);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ArenaView;

    public override void OnInFront() => BattleQueueVo.Instance.CS_GetBattleQueueData();

    protected override void OnInit()
    {
        m_rankPage.InitUI();
        Listen(CompetitionEvents.ARENA_SEARCH_REMOVE, _ => m_arenaSearchPanel.Hide());
        Listen(CompetitionEvents.UI_SHOW_REWARD_ITEM, ShowChests);
        Later(() => m_iconFlag.Shown = ArenaActivityVo.Instance.HasNews, 0, every: 1);
        DispatchMethod.dispatchEvent(CompetitionEvents.Chest_CS_OpenUI);
    }

    private void ShowChests(object? _)
    {
        dailyFlag.Shown = ArenaModelVo.Instance.HasReadyChest(ArenaModelVo.RewardTimeType.DailyReward);
        weeklyFlag.Shown = ArenaModelVo.Instance.HasReadyChest(ArenaModelVo.RewardTimeType.WeekReward);
        chestFlag.Shown = dailyFlag.Shown || weeklyFlag.Shown;
        if (m_dailyRewardPage.Node.Shown) m_dailyRewardPage.Refresh();
    }
}
