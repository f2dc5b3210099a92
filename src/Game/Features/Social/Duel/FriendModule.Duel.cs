namespace Lantern.Game.Features.Social;

// The invitation to a duel. From its acceptance on, the formation screen prepares it.
public partial class FriendModule
{
    private const int IsAsking = 1, IsAsked = 2;
    private const int IsRecharging = 2, IsAtWar = 3;

    /// <summary>Answers whoever invited the player.</summary>
    public static void Answer(int inviter, params int[] answers) =>
        RoleManager.Request(SocialEvents.CS_WhetherAcceptPK, [inviter, .. answers.Cast<object>()]);

    /// <summary>Stands until the friend who was invited to a duel has answered.</summary>
    private static void CreateFriendWait() => UIManager.Instance.OpenPanel(FriendPKWait.Template);

    /// <summary>A friend of this role id asks for a duel.</summary>
    private static void CreateFriendPKInvite(int id) => UIManager.Instance.Open<FriendPKInvite>(FriendPKInvite.Template)?.Init(id);

    private void AddDuel()
    {
        Forward(SocialEvents.CS_InvitePK);
        OnReply(SocialEvents.SC_InvitePKRet, OnSC_InvitePKRet);
        Listen(SocialEvents.SC_WhetherAcceptPKRet, payload => OnSC_WhetherAcceptPKRet(new Reply(payload)));
        Listen(SocialEvents.SC_QuitPKRet, payload => DispatchMethod.dispatchEvent(SocialEvents.PKOvertime, payload));
    }

    private static void OnSC_InvitePKRet(Reply reply)
    {
        var (kind, who) = (reply.Int(0), reply.Int(1));
        var busy = new List<int>();
        if (VipModule.IsRecharge) busy.Add(IsRecharging);
        if (FamilyVo.Instance.isInGuildWarPanel && UIManager.Instance.GetPanel(UIConfig.FamilyCreateView) != null) busy.Add(IsAtWar);
        if (kind == IsAsking) CreateFriendWait();
        else if (kind == IsAsked && busy.Count == 0) CreateFriendPKInvite(who);
        else if (kind == IsAsked) Answer(who, [.. busy]);
    }

    private static void OnSC_WhetherAcceptPKRet(Reply reply)
    {
        switch (reply.Int(0))
        {
            case 0:
                DispatchMethod.dispatchEvent(FriendPKInvite.REFUSE);
                break;
            case 1:
                BattleQueueVo.Instance.PKid = reply.Int(1);
                DispatchMethod.dispatchEvent(FriendPKInvite.ACCEPT);
                break;
            case (IsRecharging or IsAtWar) and var reason:
                DispatchMethod.dispatchEvent(FriendPKWait.OnDesTroy, new List<object> { reason - 1 });
                break;
        }
    }
}
