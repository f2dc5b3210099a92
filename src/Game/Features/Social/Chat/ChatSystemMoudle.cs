namespace Lantern.Game.Features.Social;

/// <summary>Sends the player's lines, hands those that arrive to the store, and opens the chat window.</summary>
public class ChatSystemMoudle : ModuleBase
{
    /// <summary>The ability that lets the companion talk.</summary>
    public const string TalkingSkill = "6000106";

    private const int RefusalTexts = 250005, ChatTexts = 250003, NoGuildText = 610085;
    private const int Offline = -4, Blocked = -6, NoGuild = -7, Paid = 2000;

    // A talk with the companion pays once a day, if it has at least this many lines.
    private const int LongTalk = 3;

    private const float GoldSeconds = 2;

    /// <summary>The companion's tab may be used.</summary>
    [Lasts(One.Login)] public static bool isActiveChatDaze;

    private static ChatSystemVo Store => ChatSystemVo.Instance;

    /// <summary>Opens the private tab with somebody, or turns the open window to it.</summary>
    public static void Whisper(int roleId, string name, int portrait)
    {
        Store.DefaultChat = new ChatInfo { Id = $"{roleId}", RoleName = name, HeadID = $"{portrait}" };
        if (UIManager.Instance.GetPanel(UIConfig.ChatSystemView) == null)
            DispatchMethod.dispatchEvent(SocialEvents.ChatSystem_MODEL_ADD, ChatType.PrivateChat);
        else DispatchMethod.dispatchEvent(SocialEvents.Chat_Friend, Store.DefaultChat);
    }

    public override void addEvents()
    {
        Badge(RedPointType.ChatEntry, _ => ChatSystemVo.Instance.reddot.Count > 0);
        Listen(SocialEvents.ChatSystem_MODEL_ADD, Open);
        Listen(SocialEvents.ChatSystem_REMOVE, _ => UIManager.Instance.ClosePanel(UIConfig.ChatSystemView));
        Listen(SocialEvents.CS_SendChatMsg, Send);
        ListenFor<Reply>(SocialEvents.ChatSystemPanelCS_LookInfo, ChatItem2.Open);
        Forward(SocialEvents.CS_GetPrivateList);
        Forward(SocialEvents.CS_DelPrivateMem);
        OnReply(SocialEvents.SC_SendChatMsgRet, Receive);
        OnReply(SocialEvents.SC_GetPrivateListRet, reply => Store.UpdataPrivateChatList(reply.Text(0)));
        OnReply(SocialEvents.SkillTree_SC_IsUnlockSkill_Ret, reply =>
        {
            if (reply.Int(1, none: -1) is var flag and (0 or 1)) isActiveChatDaze = flag == 1;
            DispatchMethod.dispatchEvent(SocialEvents.CC_Refresh_Chat);
        });
        OnPush(SocialEvents.SC_DialogueOver_Ret, OnTalkPaid);
    }

    private static void Open(object? channel)
    {
        ChatSystemVo.m_chatType = channel switch
        {
            ChatType type => type,
            int number and not 0 => (ChatType)number,
            _ => ChatType.World,
        };
        if (UIManager.Instance.GetPanel(UIConfig.ChatSystemView) is ChatSystemPanel window) window.Turn(ChatSystemVo.m_chatType);
        else UIManager.Instance.OpenPanel(UIConfig.ChatSystemView);
    }

    private static void Send(object? text)
    {
        var channel = ChatSystemVo.m_chatType;
        if (channel == ChatType.PrivateChat) RoleManager.Request(SocialEvents.CS_SendChatMsg, (int)channel, $"{text}", Store.ObjectId);
        else RoleManager.Request(SocialEvents.CS_SendChatMsg, (int)channel, $"{text}");
    }

    private static void OnTalkPaid(Reply reply)
    {
        if (reply.Int("code") != Paid) return;
        if (reply.Int("gold") is > 0 and var gold) ShowGold(gold);
        else if (reply.Int("count") >= LongTalk)
            GuestModule.ShowTipsWarning("今天聊天的铜钱已经领过了，明天再来聊吧！", "You have had today's coins for talking. Come back tomorrow!");
        else if (reply.Int("count") > 1)
            GuestModule.ShowTipsWarning("很遗憾，对话数量不够，未获得金币，请再接再厉！", "No coins this time. A longer talk pays.");
    }

    private static void ShowGold(int gold)
    {
        var tip = ResourcesManager.Load("TipsGoldShow@0")!;
        tip.Put(UIManager.Instance.UIRoot);
        tip.Below<Label>()[0].Text = $"+{gold}";
        DelayFixed.getInstance.RunFunctionForSeconds(() => tip.Destroy(), tip, GoldSeconds);
    }

    private void Receive(Reply push)
    {
        if (push.Int(0) != 1)
        {
            if (push.Int(0) == 0) Explain(push.Int(1));
            return;
        }
        var line = new ChatInfo();
        line.ResolveChat(push);
        if (RoleChecks.IsMyId(line.id))
        {
            ChatSystemPanel.ForgetSent();
            DispatchMethod.dispatchEvent(SocialEvents.ChatSystemPaneClearInput);
        }
        if (!TakeBack(push.Text(6), push.Int(7)) && line.Text != "") Store.SaveChatData(line);
    }

    // A push may name a world line that is withdrawn.
    private static bool TakeBack(string sender, int seconds)
    {
        var time = CommonFunction.GetTime2(seconds);
        if (Store.WorldList.Find(line => line.Id == sender && line.Time == time) is not { } withdrawn) return false;
        Store.WorldList.Remove(withdrawn);
        DispatchMethod.dispatchEvent(SocialEvents.Chat_World);
        return true;
    }

    private void Explain(int code)
    {
        if (code == Offline) DispatchMethod.dispatchEvent(SocialEvents.PrivateChatOnOffline, false);
        if (code is <= -1 and >= -5) this.CreateTipsText(RefusalTexts, -code - 1);
        else if (code == Blocked) this.CreateTipsText(ChatTexts, 6);
        else if (code == NoGuild) this.CreateTipsText(NoGuildText);
    }
}
