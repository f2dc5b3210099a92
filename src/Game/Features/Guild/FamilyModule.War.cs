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
        Serve(GuildEvents.CS_GuildWar_MatchingCancel, GuildEvents.SC_MatchingCancel, null, then: GuildEvents.UI_Cancle);
        Serve(BattleUiEvents.CS_GuildWar_Relive, GuildEvents.SC_ReliveRet, null);
        OnPush(GuildEvents.SC_GuildWar_PreRelive, OnSC_GuildWar_BroadcastMatch);
        Serve(GuildEvents.CS_ExitGuildWar, GuildEvents.SC_ExitGuildWar, null, then: BattleUiEvents.ENTER_MAIN_SCENE);
        Serve(GuildEvents.CS_GuildWar_GetHasTime, GuildEvents.SC_GuildWar_GetHasTime, OnSC_GuildWar_GetHasTime);
        OnReply(GuildEvents.SC_GuildWar_ScoreChange, null);
        OnReply(GuildEvents.SC_GuildWar_DoneReward, OnSC_GuildWar_DoneReward);

        Serve(GuildEvents.CS_Request_GuildWar_BaseInfo, GuildEvents.SC_Response_GuildWar_BaseInfo, Store.ReSolveGuildWarInfo,
            then: GuildEvents.FamilyWarWairingUI_UpDate);
        Serve(GuildEvents.CS_Request_GuildWar_CurRank, GuildEvents.SC_Response_GuildWar_CurRank, Store.ReSolveGuildWinInfoList,
            then: GuildEvents.FamilyWinPageUI_UPDATE);
        Serve(GuildEvents.CS_Request_WarRecord, GuildEvents.SC_Response_WarRecord, Store.ReSolveGuildHistroyInfoList,
            then: FamilyHistoryPage.UI_Updata);
        Serve(GuildEvents.CS_Request_GuildWar_RewardText, GuildEvents.SC_Response_GuildWar_RewardText, Store.ReSolveGuildReward,
            then: GuildEvents.FamilyWarFightCreatePage);
    }

    /// <summary>Opens the guild's window at the war, where the player was before the fight.</summary>
    public static void ReturnToTheWar()
    {
        Store.isTmam = true;
        Raise(GuildEvents.Family_MODEL_ADD);
    }

    private void AddTeam()
    {
        Badge(RedPointType.GuildEntry, _ => GuildWarIconFlag.IsCalled);
        Forward(GuildEvents.CS_TeamInfo);
        Listen(StageEvents.CC_OpenRelayedFight, kind =>
        {
            if (kind is FightType.Guild) Homecoming.Then(ReturnToTheWar);
        });
        Listen(AppEvents.BREAK_PAGE_REMOVE, goesOn =>
        {
            // During a long break the player has lost the seat.
            if (goesOn is false && Store.isTmam) Part(LeftText, "", isOut: true);
        });
        OnPush(GuildEvents.SC_TeamInfo, push =>
        {
            if (push.Int(0) != 0 || push.Table(1).IsEmpty)
            {
                QuitTeam();
                return;
            }
            Store.ReSolveGuildWarListInfoList(push);
            StartTeam();
        });
        Serve(GuildEvents.CS_Request_StartInvite, GuildEvents.SC_Response_StartInvite, null);
        Serve(GuildEvents.CS_Request_IsReady, GuildEvents.SC_Response_IsReady, null);
        Serve(GuildEvents.CS_Request_CanInviteList, GuildEvents.SC_Response_CanInviteList, reply =>
        {
            Store.ReSolveGuildWarAllItemListType1(reply);
            Raise(GuildEvents.FamilyWarAllPage2, GuildWarAllItemType.OnLine);
        });
        Serve(GuildEvents.CS_Request_InviteInTeam, GuildEvents.SC_Response_InviteInTeam, reply =>
        {
            Store.RemoveGuildWarAllItemList(reply.Int(1), GuildWarAllItemType.OnLine);
            Raise(GuildEvents.FamilyWarAllPage2, GuildWarAllItemType.OnLine);
        });
        OnReply(GuildEvents.SC_Response_Other_Invite, null, then: GuildEvents.CS_Request_InviteList);
        Serve(GuildEvents.CS_Request_InviteList, GuildEvents.SC_Response_InviteList, reply =>
        {
            Store.ReSolveGuildWarAllItemListType2(reply);
            Raise(GuildEvents.FamilyWarAllPage2, GuildWarAllItemType.Invite);
        });
        Serve(GuildEvents.CS_Request_IsJoinTeam, GuildEvents.SC_Response_IsJoinTeam, reply =>
        {
            Store.RemoveGuildWarAllItemList(GuildWarAllItem.KeyOf(reply.Int(1), reply.Int(2)), GuildWarAllItemType.Invite);
            if (reply.Int(3) == Joined) Raise(GuildEvents.FamilyWarAllPage1);
            else Raise(GuildEvents.FamilyWarAllPage2, GuildWarAllItemType.Invite);
        });
        Serve(GuildEvents.CS_Request_KickOutTeam, GuildEvents.SC_Response_KickOutTeam, reply =>
        {
            var (isCaptain, isKicked) = (RoleChecks.IsMyId(reply.Int(1)), RoleChecks.IsMyId(reply.Int(2)));
            Part(KickedText + (isCaptain ? 0 : isKicked ? 1 : 2), reply.Text(3), isKicked);
        });
        Serve(GuildEvents.CS_Request_DissolveTeam, GuildEvents.SC_Response_DissolveTeam,
            reply => Part(DissolvedText + (RoleChecks.IsMyId(reply.Int(1)) ? 0 : 1), "", isOut: true));
        Serve(GuildEvents.CS_Request_LeaveTeam, GuildEvents.SC_Response_LeaveTeam, reply =>
        {
            var isMe = RoleChecks.IsMyId(reply.Int(1));
            Part(LeftText + (isMe ? 0 : 1), reply.Text(2), isMe);
        });
    }

    /// <summary>The player has joined a team, or the team's seats have changed.</summary>
    private static void StartTeam()
    {
        Store.isTmam = true;
        Raise(GuildEvents.FamilyWarPage1);
    }

    private static void QuitTeam()
    {
        Store.isTmam = false;
        Store.GuildWarListInfoList.Clear();
        Raise(GuildEvents.FamilyWarPage2);
        Raise(GuildEvents.FamilyWatWaitingClearRoomChat);
    }

    private static void Part(int text, string name, bool isOut)
    {
        Tips.CreateTipsText(Store.GetText(text, 0, Contenders.Name(name).In(colour.bold)));
        if (isOut) QuitTeam();
    }

    /// <summary>The player's army is defeated. The message says after how many seconds it can be revived, and where.</summary>
    private static void OnSC_GuildWar_BroadcastMatch(Reply push) =>
        Raise(BattleUiEvents.UI_BattleReliveProcBroadcastMatch, new List<object> { push.Int(0), push.Int(1), push.Int(2), push.Int(3) });

    private static void OnSC_GuildWar_GetHasTime(Reply reply) => ArenaModelVo.Instance.SetPVPTime(reply.Int(1));

    private static void OnSC_GuildWar_DoneReward(Reply push)
    {
        if (GameData.CurrentScene != FightType.Guild) return;
        Store.ReSolveFamilyBattleResultInfo(push);

        // The stage and its panels end every relayed fight at this event.
        Raise(BattleUiEvents.SC_DoneReward, new List<object> { $"{{result={(int)Store.GetFamilyBattleResultInfo().Sgin}}}" });
        ScreenElements.getInstance?.Later(() => GuildScreens.Open<FamilyBattleResult>(), CheerSeconds);
    }
}
