namespace Lantern.Game.Features.Competition;

/// <summary>The expedition's requests and replies, and its screens.</summary>
public class ExpeditionModule : ModuleBase
{
    private const int RefusalTexts = 710000, StrategySetText = 30035, StrategyRefusedText = 30036;

    private static readonly string[] Requests =
    [
        CompetitionEvents.CS_Requset_ExpeditionData, CompetitionEvents.CS_Requset_ExpeditionRankList,
        CompetitionEvents.CS_Request_RefreshChallengeList,
        CompetitionEvents.CS_Request_Challenge, CompetitionEvents.CS_Requset_RuleDescribe, CompetitionEvents.CS_Request_BaseInfo,
        CompetitionEvents.CS_Request_Record,
        CompetitionEvents.CS_Request_GetReward, CompetitionEvents.CS_Request_ExitExpedition, CompetitionEvents.CS_Request_Relive,
        CompetitionEvents.CS_Request_GetHasTime,
        BattleUiEvents.CS_Request_dorpExpedition, CompetitionEvents.CS_Request_ChangeRoleAI,
    ];

    private static ExpeditionVo Store => ExpeditionVo.Instance;

    /// <summary>The fight's map has arrived: the ready screen replaces the pages that led there.</summary>
    private static void OpenReadyScreen()
    {
        UIManager.Instance.ClosePanel(ExpeditionPersonal.Template);
        DispatchMethod.dispatchEvent(CompetitionEvents.Ranking_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(CompetitionEvents.Expedition_MODEL_REMOVE);
        UIManager.Instance.OpenPanel(ExpeditionReadyView.Template);
    }

    public override void addEvents()
    {
        Screen(UIConfig.Expedition, CompetitionEvents.Expedition_MODEL_ADD, CompetitionEvents.Expedition_MODEL_REMOVE);
        Listen(StageEvents.CC_OpenRelayedFight, kind =>
        {
            if (kind is FightType.Expedition) OpenReadyScreen();
        });
        Screen(DefensiveStrategyView.Template, CompetitionEvents.OPEN_EXPEDITION_TACTICS,
            CompetitionEvents.REMOVE_EXPEDITION_TACTICS);
        Listen(CompetitionEvents.CS_Request_Challenge,
            _ => DataEyeInfo.Current.Count(DataEyeReasonType.远征挑战, TriggerType.远征挑战次数));
        foreach (var request in Requests) Forward(request);

        OnSuccess(CompetitionEvents.SC_Response_ExpeditionData, 2,
            reply => Store.ResolveBasicInfo(reply.Text(1)), CompetitionEvents.ExpeditionPanelUI_UPDATE);
        OnSuccess(CompetitionEvents.SC_Response_RefreshChallengeList, 2,
            reply => Store.ResolveChallengers(reply.Text(1)), CompetitionEvents.ExpeditionPanelUI_UPDATE);
        OnSuccess(CompetitionEvents.SC_Response_ExpeditionRankList, 3,
            reply => ExpeditionVo.Entitle(RankingVo.Instance.ReSolveExpeditionInfo(reply)), CompetitionEvents.RANKINGPANELONCLICKAREAR);
        OnSuccess(CompetitionEvents.SC_Response_Record, 2,
            reply => Store.ResolveRecords(reply.Text(1)), CompetitionEvents.ExpeditionBattleRecordUI_UPDATE);
        OnSuccess(CompetitionEvents.SC_Response_RuleDescribe, 3,
            reply => Store.m_RuleDescribeInfo = new RuleDescribeInfo(reply.Int(1), reply.Int(2)),
            CompetitionEvents.ExpeditionRuleDescribeUI_Uptade);
        OnSuccess(CompetitionEvents.SC_Response_BaseInfo, 3, IfAwaited(CompetitionEvents.CS_Request_BaseInfo, OnCard));
        OnSuccess(CompetitionEvents.SC_Response_Challenge, 1, _ => UIManager.Instance.ClosePanel(ExpeditionPersonal.Template));
        OnSuccess(CompetitionEvents.SC_Response_GetReward, 2,
            reply => RewardList.Announce(reply.Table(1).Items()));
        OnReply(CompetitionEvents.SC_Response_GetHasTime, reply => ArenaModelVo.Instance.SetPVPTime(reply.Int(0)));
        OnReply(CompetitionEvents.SC_Request_ChangeRoleAI,
            reply => this.CreateTipsText(reply.Int(0) == 1 ? StrategySetText : StrategyRefusedText));
        OnReply(CompetitionEvents.SC_Expedition_Result, OnResult);
    }

    /// <summary>Handles a reply with at least so many values. The first is 0, or the number of a refusal to show.</summary>
    private void OnSuccess(string name, int values, Action<Reply> take, string? notice = null) => OnReply(name, reply =>
    {
        if (reply.Int(0) != 0) this.CreateTipsText(RefusalTexts + reply.Int(0));
        if (reply.Int(0) != 0 || reply.Count < values) return;
        take(reply);
        DispatchMethod.dispatchEvent(notice);
    });

    private static void OnCard(Reply reply)
    {
        Store.ResolveCard(reply.Text(1), reply.Text(2));
        UIManager.Instance.OpenPanel(ExpeditionPersonal.Template);
    }

    // The winners cheer on the stage for a moment before the result is shown.
    private static void OnResult(Reply reply)
    {
        if (reply.Count < 3 || GameData.CurrentScene != FightType.Expedition) return;
        Store.ReSovleExpeditionResult(reply);

        // The stage and its panels end every relayed fight at this event.
        DispatchMethod.dispatchEvent(BattleUiEvents.SC_DoneReward, new List<object> { $"{{result={Store.m_ExpeditionResult.result}}}" });
        ScreenElements.getInstance?.Later(() => UIManager.Instance.OpenPanel(ExpeditionResult.Template), BattleResultModule.CheerSeconds);
    }
}
