namespace Lantern.Game.Features.Social;

// The invitation to a duel. Once it is accepted, the formation screen prepares the duel.
public partial class FriendModule
{
    private const int IsAsking = 1, IsAsked = 2;
    private const int IsRecharging = 2, IsAtWar = 3, IsElsewhere = 4;

    // The seconds for which an invitation is held back at most; after that there is no time left to answer it.
    private const float HoldsBackFor = 14;

    // While one of these screens is open, an invitation waits.
    private static readonly UIBaseType[] Attended =
    [
        UIBaseType.DialogueView, UIBaseType.StoryView, UIBaseType.TurnningView, UIBaseType.TurnningVideo, UIBaseType.LoadingView,
        UIBaseType.PickCardMaskPanel, UIBaseType.PickCardResultPanel, UIBaseType.PickCardResultDisplayPanel, UIBaseType.TipsChapter,
    ];

    /// <summary>The friend whose invitation is held back; 0 if none is.</summary>
    [Lasts(One.Login)] private static int _heldBack;

    /// <summary>Answers the friend who has invited the player.</summary>
    public static void Answer(int inviter, params int[] answers) =>
        RoleManager.Request(SocialEvents.CS_WhetherAcceptPK, [inviter, .. answers.Cast<object>()]);

    /// <summary>Shows a window until the friend who was invited to a duel has answered.</summary>
    private static void CreateFriendWait() => UIManager.Instance.OpenPanel(FriendPKWait.Template);

    /// <summary>A friend of this role id asks for a duel, and has waited for so many seconds.</summary>
    private static void CreateFriendPKInvite(int id, float waited = 0) =>
        UIManager.Instance.Open<FriendPKInvite>(FriendPKInvite.Template)?.Init(id, waited);

    /// <summary>The player is in a talk, a lesson, a reading or a draw.</summary>
    private static bool IsAttending => GuideVo.IsAnyPlaying || PlotControl.IsPlaying || BagReceive.IsBusy
        || Array.Exists(Attended, UIManager.Instance.HasView);

    private void AddDuel()
    {
        Forward(SocialEvents.CS_InvitePK);
        OnReply(SocialEvents.SC_InvitePKRet, OnSC_InvitePKRet);
        Listen(SocialEvents.SC_WhetherAcceptPKRet, payload => OnSC_WhetherAcceptPKRet(new Reply(payload)));
        Listen(SocialEvents.SC_QuitPKRet, payload => DispatchMethod.dispatchEvent(SocialEvents.PKOvertime, payload));
    }

    private static void OnSC_InvitePKRet(Reply reply)
    {
        var (kind, who, isPassing) = (reply.Int(0), reply.Int(1), reply.Int(2) == 1);
        var busy = new List<int>();
        if (VipModule.IsRecharge) busy.Add(IsRecharging);
        if (FamilyVo.Instance.isInGuildWarPanel && UIManager.Instance.GetPanel(UIConfig.FamilyCreateView) != null) busy.Add(IsAtWar);
        // A robot's invitation is shown only while nothing lies over the city. The robot asks again later.
        if (isPassing && (IsAttending || !UIManager.Instance.isOnlyMainView)) busy.Add(IsElsewhere);
        if (kind == IsAsking) CreateFriendWait();
        else if (kind == IsAsked && busy.Count == 0) DelayFixed.getInstance.Run(InviteWhenHeardOut(who));
        else if (kind == IsAsked) Answer(who, [.. busy]);
    }

    private static IEnumerator<Rest> InviteWhenHeardOut(int who)
    {
        var (asked, ends) = (Now.Real, Now.Real + HoldsBackFor);
        _heldBack = who;
        while (_heldBack == who && IsAttending && Now.Real < ends) yield return Rest.Frame;
        if (_heldBack != who) yield break;          // it was taken back, and somebody else may ask by now
        _heldBack = 0;
        if (IsAttending) Answer(who, IsElsewhere);
        else CreateFriendPKInvite(who, Now.Real - asked);
    }

    private static void OnSC_WhetherAcceptPKRet(Reply reply)
    {
        switch (reply.Int(0))
        {
            case 0:
                _heldBack = 0;
                DispatchMethod.dispatchEvent(FriendPKInvite.REFUSE);
                break;
            case 1:
                BattleQueueVo.Instance.PKid = reply.Int(1);
                DispatchMethod.dispatchEvent(FriendPKInvite.ACCEPT);
                BattleQueueVo.Instance.LineUpForDuel();     // even if a late answer finds no window open: the friend lines up, too
                break;
            case (IsRecharging or IsAtWar or IsElsewhere) and var reason:
                DispatchMethod.dispatchEvent(FriendPKWait.OnDesTroy, new List<object> { reason - 1 });
                break;
        }
    }
}
