namespace Lantern.Game.Features.Guild;

// The war: its team, its boards, and the way into a fight and out of it.
public partial class FamilyModule
{
    private const int DissolvedText = 610139, KickedText = 610141, LeftText = 610144;
    private const int Joined = 1;
    private const float CheerSeconds = 2;

    private void AddWar()
    {
        AddTeam();
        Forward(GuildEvents.CS_GuildWar_MatchingStart, _ => Analytics.Count(DataEyeReasonType.工会战挑战, TriggerType.工会战挑战次数));
        OnReply(GuildEvents.SC_GuildWar_MatchingStart, null, then: GuildEvents.UI_startMatch);
        Serve(GuildEvents.CS_GuildWar_MatchingCancel, GuildEvents.SC_GuildWar_MatchingCancel, null, then: GuildEvents.UI_Cancle);
        Serve(BattleUiEvents.CS_GuildWar_Relive, GuildEvents.SC_GuildWar_ReliveRet, null);
        OnPush(GuildEvents.SC_GuildWar_PreRelive,
            push => Raise(BattleUiEvents.UI_BattleReliveProcBroadcastMatch, new List<object> { push.Int(0), push.Int(1), push.Int(2) }));
        Serve(GuildEvents.CS_GuildWar_ExitGuildWar, GuildEvents.SC_GuildWar_ExitGuildWar,
            _ => BattleResultVo.Instance.returnModule = ModuleType.FamilyModule, then: BattleUiEvents.ENTER_MAIN_SCENE);
        Serve(GuildEvents.CS_GuildWar_GetHasTime, GuildEvents.SC_GuildWar_GetHasTime,
            reply => ArenaModelVo.Instance.SetPVPTime(reply.Int(1)));
        OnReply(GuildEvents.SC_GuildWar_DoneReward, OnSettlement);

        Serve(GuildEvents.CS_Request_GuildWar_BaseInfo, GuildEvents.SC_Response_GuildWar_BaseInfo,
            reply => Store.m_GuildWarInfo = reply.Table(1).As<GuildWarInfo>(), then: GuildEvents.FamilyWarWairingUI_UpDate);
        Serve(GuildEvents.CS_Request_GuildWar_CurRank, GuildEvents.SC_Response_GuildWar_CurRank,
            reply => Store.GuildWinInfoList = Board(reply.Table(1)), then: GuildEvents.FamilyWinPageUI_UPDATE);
        Serve(GuildEvents.CS_Request_WarRecord, GuildEvents.SC_Response_WarRecord,
            reply => GuildScreens.Open<FamilyHistoryPage>(Board(reply.Table(1))));
        Serve(GuildEvents.CS_Request_GuildWar_RewardText, GuildEvents.SC_Response_GuildWar_RewardText,
            reply => GuildScreens.Open<FamilyRewardPage>(reply.Table(1).Rows.ConvertAll(line => line.Values)));
    }

    private void AddTeam()
    {
        Badge((int)RedPointType.GuildEntry, () => !Store.isTmam && Store.Invitations.Count > 0);
        Forward(GuildEvents.CS_TeamInfo);
        OnPush(GuildEvents.SC_TeamInfo, push => Seat(Seats(push.Table(1))));
        Serve(GuildEvents.CS_Request_StartInvite, GuildEvents.SC_Response_StartInvite, null);
        Serve(GuildEvents.CS_Request_IsReady, GuildEvents.SC_Response_IsReady, null);
        Serve(GuildEvents.CS_Request_CanInviteList, GuildEvents.SC_Response_CanInviteList,
            reply => Store.Invitable = Seats(reply.Table(1)), then: GuildEvents.FamilyWarAllPage2);
        Serve(GuildEvents.CS_Request_InviteInTeam, GuildEvents.SC_Response_InviteInTeam,
            reply => Store.Invitable.RemoveAll(member => member.sId == reply.Int(1)), then: GuildEvents.FamilyWarAllPage2);
        OnReply(GuildEvents.SC_Response_Other_Invite, null, then: GuildEvents.CS_Request_InviteList);
        Serve(GuildEvents.CS_Request_InviteList, GuildEvents.SC_Response_InviteList,
            reply => Store.Invitations = Seats(reply.Table(1)), then: GuildEvents.FamilyWarAllPage2);
        Serve(GuildEvents.CS_Request_IsJoinTeam, GuildEvents.SC_Response_IsJoinTeam, reply =>
        {
            if (reply.Int(3) == Joined) Raise(GuildEvents.FamilyWarAllPage1);
        }, then: GuildEvents.CS_Request_InviteList);
        Serve(GuildEvents.CS_Request_KickOutTeam, GuildEvents.SC_Response_KickOutTeam, reply =>
        {
            var (isCaptain, isKicked) = (CommonFunction.IsMyId(reply.Int(1)), CommonFunction.IsMyId(reply.Int(2)));
            Part(KickedText + (isCaptain ? 0 : isKicked ? 1 : 2), reply.Text(3), isKicked);
        });
        Serve(GuildEvents.CS_Request_DissolveTeam, GuildEvents.SC_Response_DissolveTeam,
            reply => Part(DissolvedText + (CommonFunction.IsMyId(reply.Int(1)) ? 0 : 1), "", isOut: true));
        Serve(GuildEvents.CS_Request_LeaveTeam, GuildEvents.SC_Response_LeaveTeam, reply =>
        {
            var isMe = CommonFunction.IsMyId(reply.Int(1));
            Part(LeftText + (isMe ? 0 : 1), reply.Text(2), isMe);
        });
    }

    private static List<GuildWarListInfo> Seats(ReplyTable seats) => seats.RowsAs<GuildWarListInfo>();

    private static List<FamilyWinInfo> Board(ReplyTable list)
    {
        var board = list.RowsAs<FamilyWinInfo>();
        foreach (var (place, line) in board.Index()) line.rank = place + 1;
        return board;
    }

    private static void Seat(List<GuildWarListInfo> seats)
    {
        (Store.GuildWarListInfoList, Store.isTmam) = (seats, seats.Count > 0);
        Raise(Store.isTmam ? GuildEvents.FamilyWarPage1 : GuildEvents.FamilyWarPage2);
        if (!Store.isTmam) Raise(GuildEvents.FamilyWatWaitingClearRoomChat);
    }

    private static void Part(int text, string name, bool isOut)
    {
        Tips.CreateTipsText(Store.GetText(text, 0, name.In(colour.bold)));
        if (isOut) Seat([]);
    }

    private static void OnSettlement(Reply push)
    {
        if (GameData.CurrentScene != FightType.Guild) return;
        var result = new FamilyBattleResultInfo(WarSide.Of(push, 0, 1, 3), WarSide.Of(push, 4, 5, 7),
            (GuildWarResult)push.Int(2), push.Int(8), push.Int(9), push.Int(10));

        // The stage and its panels end every relayed fight at this event.
        Raise(BattleUiEvents.SC_DoneReward, new List<object> { $"{{result={(int)result.Result}}}" });
        ScreenElements.getInstance?.Later(() => GuildScreens.Open<FamilyBattleResult>(result), CheerSeconds);
    }
}
