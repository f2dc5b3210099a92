namespace Lantern.Game.Features.Social;

/// <summary>Sends the requests about other players, keeps the replies in the store, and tells the open screens.</summary>
public partial class FriendModule : ModuleBase
{
    public const string Window = "FriendView@01";
    public const int ApplyTexts = 260003, ListTexts = 260004, BlacklistTexts = 260006;

    private const int GiftTexts = 260005, NotYourselfText = 260014, WaitsForLevelText = 260036;
    private const int NobodyToSuggest = 7, TheyApplied = 19, GiftCame = 2;
    private const string CollectReason = "好友领取体力";

    private static readonly Dictionary<int, (int Text, int Part)> ErrorTexts = new()
    {
        [1] = (260007, 0), [2] = (260008, 0), [3] = (260009, 0), [4] = (260015, 0), [5] = (260016, 0), [6] = (260012, 0),
        [7] = (260013, 0), [8] = (260010, 0), [9] = (260017, 0), [13] = (GiftTexts, 2), [15] = (GiftTexts, 3),
        [16] = (NotYourselfText, 0), [17] = (260020, 0), [18] = (260011, 0), [19] = (260021, 0), [21] = (260023, 0),
        [22] = (260024, 0), [23] = (260025, 0), [10] = (260003, 1), [11] = (260018, 0), [12] = (260019, 0), [14] = (GiftTexts, 2),
        [20] = (260022, 0), [24] = (260026, 0), [25] = (260027, 0), [26] = (260028, 0), [27] = (260030, 0), [28] = (260031, 0),
        [29] = (260032, 0), [30] = (260034, 0), [31] = (260035, 0),
    };

    private static FriendModuleVo Store => FriendModuleVo.Instance;

    /// <summary>Asks a player to be a friend.</summary>
    public static void Apply(int roleId, bool oneOfMany = false)
    {
        Store.passTips = !oneOfMany;
        if (RoleChecks.IsMyId(roleId)) Store.CreateTipsText(NotYourselfText);
        else if (!LockFunction.Instance.IsLock(ModuleType.FriendModule, tips: true))
            DispatchMethod.dispatchEvent(SocialEvents.CS_ApplyFriend, roleId);
    }

    public override void addEvents()
    {
        Badge(RedPointType.FriendEntry, _ => FriendModuleVo.Instance.isApplyRed || FriendModuleVo.Instance.isPressendRed);
        Listen(SocialEvents.FRIEND_MODEL_ADD, FriendAdd);
        Listen(SocialEvents.FRIEND_MODEL_REMOVE, FriendMove);
        AddLists();
        AddRelations();
        AddGifts();
        AddDuel();
        Ask(SocialEvents.CS_LookInfo, SocialEvents.SC_LookInfoRet,
            IfAwaited(SocialEvents.CS_LookInfo, reply => DispatchMethod.dispatchEvent(
                Store.Type == 0 ? SocialEvents.ChatSystemPanelCS_LookInfo : FriendPanel.CS_LookInfo, reply)));
    }

    protected override bool Accepts(string name, Reply reply) => !IsError(reply);

    private static void FriendAdd(object? _) => UIManager.Instance.OpenPanel(Window);

    private static void FriendMove(object? _) => UIManager.Instance.ClosePanel(Window);

    /// <summary>A refusal is 0 and an error code; the player is told why.</summary>
    private bool IsError(Reply reply)
    {
        if (reply.Int(0) != 0) return false;
        ErrorTips(reply.Int(1));
        DispatchMethod.dispatchEvent(FriendPanel.UI_Reload);
        return true;
    }

    private void AddLists()
    {
        Listen(SocialEvents.CS_GetRelations, _ => RoleManager.Request(
            Store.FriendTime == FriendModuleVo.NoStamp ? SocialEvents.CS_GetRelations : SocialEvents.CS_GetUpdateFriend));
        OnReply(SocialEvents.SC_GetRelationsRet, Store.SetdataFriendDic, then: FriendPanel.CreateFriend);
        OnReply(SocialEvents.SC_GetUpdateFriendRet, Store.SetdataFriendDic2, then: FriendPanel.CreateFriend);
        Ask(SocialEvents.CS_GetApply, SocialEvents.SC_GetApplyRet, Store.SetdataApplyDic, FriendPanel.CreateApply);
        Ask(SocialEvents.CS_RandFriend, SocialEvents.SC_RandFriendRet, Store.SetdataAddDic, FriendPanel.CreateRandom);
        Ask(SocialEvents.CS_CheckFriend, SocialEvents.SC_CheckFriendRet, Store.SetdataAddDic, FriendPanel.CreateRandom);
        Ask(SocialEvents.CS_GetBlack, SocialEvents.SC_GetBlackRet, reply =>
        {
            Store.UpdataBlackList(reply);
            DispatchMethod.dispatchEvent(SocialEvents.PersonalPanelCreateBlack);
            DispatchMethod.dispatchEvent(SocialEvents.PersonalBlackListUI_UPDATE);
        });
    }

    private void AddRelations()
    {
        Ask(SocialEvents.CS_ApplyFriend, SocialEvents.SC_ApplyFriendRet, reply =>
        {
            Store.Getdic(FriendType.ADD).Remove(reply.Int(1));
            if (Store.CheckIsFriend(reply.Int(1))) this.CreateTipsText(ApplyTexts);
            else if (Store.passTips && reply.Int(2) is > 0 and var level) Tips.CreateTipsText(this.GetText(WaitsForLevelText, 0, level));
            else if (Store.passTips) this.CreateTipsText(ApplyTexts, 2);
            else this.CreateTipsText(ListTexts, 1);
        });
        Ask(SocialEvents.CS_AgreeFriend, SocialEvents.SC_AgreeFriendRet, reply =>
        {
            Store.UpdataApplyList(reply.Int(1));
            this.CreateTipsText(ApplyTexts);
            DispatchMethod.dispatchEvent(SocialEvents.ChatItem2WaitForDispose, reply.Int(1));
        }, FriendPanel.CS_AgreeFriend);
        Ask(SocialEvents.CS_RefuseFriend, SocialEvents.SC_RefuseFriendRet, reply =>
        {
            Store.UpdataApplyList(reply.Int(1));
            DispatchMethod.dispatchEvent(FriendPanel.CS_RefuseFriend, reply.Int(1));
            DispatchMethod.dispatchEvent(SocialEvents.ChatItem2WaitForDispose, reply.Int(1));
        });
        Ask(SocialEvents.CS_DelFriend, SocialEvents.SC_DelFriendRet, OnSC_DelFriendRet);
        Ask(SocialEvents.CS_AddRemoveBlack, SocialEvents.SC_AddRemoveBlackRet, reply =>
        {
            Store.UpdataBlackList2(reply);
            DispatchMethod.dispatchEvent(SocialEvents.PersonalBlackListUI_UPDATE);
            this.CreateTipsText(BlacklistTexts, reply.Int(2) == 1 ? 0 : 1);
        });
    }

    private void OnSC_DelFriendRet(Reply reply)
    {
        Store.Getdic(FriendType.FRIEND).Remove(reply.Int(1));
        this.CreateTipsText(ListTexts, 2);
        DispatchMethod.dispatchEvent(SocialEvents.ChatItem2WaitForDispose, reply.Int(1));
    }

    private void AddGifts()
    {
        Ask(SocialEvents.CS_DonatePhy, SocialEvents.SC_DonatePhyRet, reply =>
        {
            if (reply.Int(0) == GiftCame)
            {
                Store.SetIconFlag2();
                DispatchMethod.dispatchEvent(SocialEvents.CS_GetRelations);
                return;
            }
            Store.DonatePhyRetInfo(reply);
            this.CreateTipsText(GiftTexts, 1);
        }, FriendPanel.CS_DonatePhy);
        Listen(SocialEvents.CS_ReceivePhy, _ => GameSystem.getInstance()?.AddPhysicalPowerChangeReason(CollectReason));
        Ask(SocialEvents.CS_ReceivePhy, SocialEvents.SC_ReceivePhyRet, reply =>
        {
            Store.ReceivePhyInfo(reply);
            this.CreateTipsText(GiftTexts);
        }, FriendPanel.CS_ReceivePhy);
    }

    private void Ask(string request, string reply, Action<Reply> apply, string then = FriendPanel.UI_Reload) =>
        Serve(request, reply, apply, then: then);

    private void ErrorTips(int code)
    {
        if (code == NobodyToSuggest) Store.ClearFriendAdd();
        if (code == TheyApplied) Store.SetIconFlag();
        if (ErrorTexts.TryGetValue(code, out var tip)) this.CreateTipsText(tip.Text, tip.Part);
    }
}
