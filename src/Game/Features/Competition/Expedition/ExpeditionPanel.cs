namespace Lantern.Game.Features.Competition;

/// <summary>The player's place on the ladder, and those who can be challenged.</summary>
public class ExpeditionPanel : UIBaseView
{
    private const int NotListedText = 30034;

    [Bound] public Label place = null!, challenges = null!, countdown = null!, honour = null!;
    [Bound] public Picture emblem = null!;
    [Bound] public Grid rivals = null!;
    [Bound] public Node payFlag = null!;

    private static ExpeditionBasicInfo m_Info => ExpeditionVo.Instance.m_ExpeditionBasicInfo;

    [Op] public void OnRefresh() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_RefreshChallengeList);

    [Op] public void OnRules() => UIManager.Instance.OpenPanel("ExpeditionRuleDescribe@01");

    [Op] public void OnRanking() => RankingPanel.Open(RankingPanel.ExpeditionGroup);

    [Op] public void OnRecords() => UIManager.Instance.OpenPanel("ExpeditionBattleRecord@01");

    [Op] public void OnPay() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_GetReward);

    [Op]
    public void OnStrategy()
    {
        if (m_Info.rank is > 0 && m_Info.rank <= ExpeditionVo.BoardLength)
            DispatchMethod.dispatchEvent(CompetitionEvents.OPEN_EXPEDITION_TACTICS);
        else this.CreateTipsText(NotListedText);
    }

    public override void OnClose() => ModulesManager.Instance.ClosePanel(CompetitionEvents.Expedition_MODEL_REMOVE);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ArenaView;

    public override void OnInFront() => BattleQueueVo.Instance.CS_GetBattleQueueData();

    protected override void OnInit()
    {
        Listen(CompetitionEvents.ExpeditionPanelUI_UPDATE, Refresh);
        Later(ShowCountdown, 1, every: 1);
        SoulMasterVo.Instance.SyncToServer();
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Requset_ExpeditionData);
    }

    private void Refresh(object? _)
    {
        var band = ExpeditionVo.ScanExpeditionRewardDBNodeByRanking(m_Info.rank);
        (place.Text, challenges.Text) = (m_Info.rankDes, m_Info.challengeTimesDes);
        (honour.Text, emblem.Name) = (ExpeditionVo.HonourOf(band), ExpeditionVo.EmblemOf(band.id - 1));
        Contenders.Fill<ExpeditionItem, ExpeditionItemInfo>(rivals, "ExpeditionItem@01", m_Info.enemyList.AsEnumerable().Reverse(),
            (item, rival) => item.SetInit(rival));
        ShowCountdown();
    }

    private void ShowCountdown()
    {
        payFlag.Shown = m_Info.rank > 0 && m_Info.isCDOver;
        countdown.Text = !m_Info.isCDOver ? CommonFunction.IntChooseTime(m_Info.CoolDown0) : "";
    }
}
