namespace Lantern.Game.Features.Guild;

// The war: its team, its boards, and the way into a fight and out of it.
public partial class FamilyModule
{
    private const int DissolvedText = 610139, KickedText = 610141, LeftText = 610144;
    private const float CheerSeconds = 2;

    private static void AddWar()
    {
        AddTeam();
        Forward(GuildEvents.CS_GuildWar_MatchingStart, () => Analytics.Count(DataEyeReasonType.工会战挑战, TriggerType.工会战挑战次数));
        OnReply(GuildEvents.SC_GuildWar_MatchingStart, null, GuildEvents.UI_startMatch);
        Serve(GuildEvents.CS_GuildWar_MatchingCancel, GuildEvents.SC_GuildWar_MatchingCancel, null, GuildEvents.UI_Cancle);
        OnReply(GuildEvents.SC_GuildWar_Matched,
            push => Store.Match = (WarSide.Of(push[0], push[1], push[2]), WarSide.Of(push[3], push[4], push[5])));
        Serve(BattleUiEvents.CS_GuildWar_Relive, GuildEvents.SC_GuildWar_ReliveRet, null);
        Serve(GuildEvents.CS_GuildWar_GetHasTime, GuildEvents.SC_GuildWar_GetHasTime,
            reply => ArenaModelVo.Instance.SetPVPTime(Int(reply[1])));
        OnReply(GuildEvents.SC_GuildWar_DoneReward, OnSettlement);

        Serve(GuildEvents.CS_Request_GuildWar_BaseInfo, GuildEvents.SC_Response_GuildWar_BaseInfo,
            reply => Store.m_GuildWarInfo = GuildRecord.Of<GuildWarInfo>(reply[1]), GuildEvents.FamilyWarWairingUI_UpDate);
        Serve(GuildEvents.CS_Request_GuildWar_CurRank, GuildEvents.SC_Response_GuildWar_CurRank,
            reply => Store.GuildWinInfoList = Board(reply[1]), GuildEvents.FamilyWinPageUI_UPDATE);
        Serve(GuildEvents.CS_Request_WarRecord, GuildEvents.SC_Response_WarRecord,
            reply => GuildScreens.Open<FamilyHistoryPage>(Board(reply[1])));
        Serve(GuildEvents.CS_Request_GuildWar_RewardText, GuildEvents.SC_Response_GuildWar_RewardText,
            reply => GuildScreens.Open<FamilyRewardPage>(GuildRecord.ListOf<GuildRecord>(reply[1]).ConvertAll(line => line.Values)));
    }

    private static void AddTeam()
    {
        Forward(GuildEvents.CS_TeamInfo);
        Hear(GuildEvents.SC_TeamInfo, payload => Seat(payload is List<object> and [_, var seats, ..] ? Seats(seats) : []));
        Serve(GuildEvents.CS_Request_StartInvite, GuildEvents.SC_Response_StartInvite, null);
        Serve(GuildEvents.CS_Request_IsReady, GuildEvents.SC_Response_IsReady, null);
        Serve(GuildEvents.CS_Request_CanInviteList, GuildEvents.SC_Response_CanInviteList,
            reply => Store.Invitable = Seats(reply[1]), GuildEvents.FamilyWarAllPage2);
        Serve(GuildEvents.CS_Request_InviteInTeam, GuildEvents.SC_Response_InviteInTeam,
            reply => Store.Invitable.RemoveAll(member => member.sId == Int(reply[1])), GuildEvents.FamilyWarAllPage2);
        OnReply(GuildEvents.SC_Response_Other_Invite, null, GuildEvents.CS_Request_InviteList);
        Serve(GuildEvents.CS_Request_InviteList, GuildEvents.SC_Response_InviteList,
            reply => Store.Invitations = Seats(reply[1]), GuildEvents.FamilyWarAllPage2);
        Serve(GuildEvents.CS_Request_IsJoinTeam, GuildEvents.SC_Response_IsJoinTeam, null, GuildEvents.CS_Request_InviteList);
        Serve(GuildEvents.CS_Request_KickOutTeam, GuildEvents.SC_Response_KickOutTeam, reply =>
        {
            var (isCaptain, isKicked) = (CommonFunction.IsMyId(Int(reply[1])), CommonFunction.IsMyId(Int(reply[2])));
            Part(KickedText + (isCaptain ? 0 : isKicked ? 1 : 2), Text(reply[3]), isKicked);
        });
        Serve(GuildEvents.CS_Request_DissolveTeam, GuildEvents.SC_Response_DissolveTeam,
            reply => Part(DissolvedText + (CommonFunction.IsMyId(Int(reply[1])) ? 0 : 1), "", isOut: true));
        Serve(GuildEvents.CS_Request_LeaveTeam, GuildEvents.SC_Response_LeaveTeam, reply =>
        {
            var isMe = CommonFunction.IsMyId(Int(reply[1]));
            Part(LeftText + (isMe ? 0 : 1), Text(reply[2]), isMe);
        });
    }

    private static List<GuildWarListInfo> Seats(object payload) => GuildRecord.ListOf<GuildWarListInfo>(payload);

    private static List<FamilyWinInfo> Board(object payload)
    {
        var board = GuildRecord.ListOf<FamilyWinInfo>(payload);
        foreach (var (place, line) in board.Index()) line.rank = place + 1;
        return board;
    }

    private static void Seat(List<GuildWarListInfo> seats)
    {
        (Store.GuildWarListInfoList, Store.isTmam) = (seats, seats.Count > 0);
        Raise(Store.isTmam ? GuildEvents.FamilyWarPage1 : GuildEvents.FamilyWarPage2);
    }

    private static void Part(int text, string name, bool isOut)
    {
        Tips.CreateTipsText(Store.GetText(text, 0, name));
        if (isOut) Seat([]);
    }

    private static void OnSettlement(List<object> push)
    {
        if (GameData.CurrentScene != FightType.Guild) return;
        var result = new FamilyBattleResultInfo(WarSide.Of(push[0], push[1], push[3]), WarSide.Of(push[4], push[5], push[7]),
            (GuildWarResult)Int(push[2]), Int(push[8]), Int(push[9]), Int(push[10]));

        // The stage and its panels end every relayed fight at this event.
        Raise(BattleUiEvents.SC_DoneReward, new List<object> { $"{{result={(int)result.Result}}}" });
        ScreenElements.getInstance?.Later(() => GuildScreens.Open<FamilyBattleResult>(result), CheerSeconds);
    }
}
