/*
 * Connects the events of the boards with the server and with RankingVo. Requests are forwarded as
 * they come or completed here, and the answers are kept in the store. Boards registered through
 * OnBoard are also announced by RANKINGPANELONCLICKAREAR, on which RankingPanel draws them. A
 * player's card is not stored: OnCard opens a window for it.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>Asks for boards and players' cards, and hands the answers to the store.</summary>
public class RankingModule : ModuleBase
{
    private const int CardWithArmy = 1;

    private static RankingVo Store => RankingVo.Instance;

    public override void addEvents()
    {
        Screen(UIConfig.RankingView, CompetitionEvents.Ranking_MODEL_ADD, CompetitionEvents.Ranking_MODEL_REMOVE);
        Forward(CompetitionEvents.CS_ReqPvpRank);
        Forward(CompetitionEvents.CS_LookRankInfo);
        Listen(CompetitionEvents.CS_ReqLevelRank,
            code => RoleManager.Request(CompetitionEvents.CS_ReqLevelRank, Reply.IntOf(code), 0));
        // Anything but an int, null included, asks for page 1. The trial level is read when the
        // request is made, not when the listener is added.
        Listen(CompetitionEvents.CS_ReqRank, page =>
            RoleManager.Request(CompetitionEvents.CS_ReqRank, (int)RankType.Trail, page as int? ?? 1, TrialManager.Instance.curTrailLevel));
        Forward(CompetitionEvents.CS_Request_GuildRank);
        OnBoard(CompetitionEvents.SC_Response_GuildRank, reply => Store.ReSolveGuildWarInfo(reply));
        OnBoard(CompetitionEvents.SC_ReqPvpRankRet, reply => Store.UpdataArenaList(reply));
        OnBoard(CompetitionEvents.SC_ReqLevelRankRet, reply => Store.ReSolveLevelRankInfo(reply));
        OnReply(CompetitionEvents.SC_ReqRankRet, reply => Store.UpdataBattle(reply));
        OnReply(CompetitionEvents.SC_ReqLevelPassRankRet, reply => Store.ReSolveLevelPassRankInfo(reply));
        OnReply(CompetitionEvents.SC_LookRankInfoRet, IfAwaited(CompetitionEvents.CS_LookRankInfo, OnCard));
        Serve(CompetitionEvents.CS_GET_MAX_SCORE_INFO, CompetitionEvents.SC_GET_MAX_SCORE_INFO, reply => Store.GetMyInfo(reply));
    }

    /// <summary>
    /// RankingPanel looks the board up in the store and draws nothing if it is missing, so keep has
    /// to run before the announcement reaches the panel.
    /// </summary>
    private void OnBoard(string name, Action<Reply> keep)
    {
        OnReply(name, keep);
        Listen(name, _ => DispatchMethod.dispatchEvent(CompetitionEvents.RANKINGPANELONCLICKAREAR));
    }

    private static void OnCard(Reply reply)
    {
        // Only a leading 1 counts as success; any other answer opens nothing.
        if (reply.Int(0) != 1) return;
        // The second number picks the window. The type handed to ChatItem2 is the one that
        // RankBase.OnClick set before asking.
        if (reply.Int(1) == CardWithArmy) ChatItem2.Open(reply.Text(2), reply.Text(3), FriendModuleVo.Instance.Type);
        else RankLookAt.Open(reply.Text(2), reply.Text(3));
    }
}
