namespace Lantern.Game.Features.Social;

/// <summary>
/// The chat window: a tab for the world, the guild, private talks and the companion, with one line to type in. Developers have one more,
/// the system's: it lists nothing, and hears only their commands.
/// </summary>
public class ChatSystemPanel : UIBaseView
{
    private const int ChatTexts = 250003, NoGuildText = 610085;
    private const float DoubledWithin = 1;

    [Bound] public Toggle tabWorld = null!, tabGuild = null!, tabPrivate = null!, tabSystem = null!, tabDaze = null!;
    [Bound] public TextInput Input = null!;
    [Bound] public Label m_send = null!;
    [Bound] public Node RedDot = null!, typing = null!, DazeToggleLock = null!, m_SendLabelLock = null!;
    [Bound] public ChatLines lines = null!;
    [Bound] public PrivateChat m_FriendChat = null!;
    [Bound] public ChatDaze thisChatDaze = null!;

    // The unsent text for each channel and partner. The input shows that of the current ones.
    [Lasts(One.Login)] private static readonly Dictionary<(ChatType, int), string> _drafts = [];

    // The line that was sent and has yet to come back from the server, perhaps after the window was closed.
    [Lasts(One.Login)] private static (ChatType, int) _sentTo;
    [Lasts(One.Login)] private static string _sent = "";
    [Lasts(One.Login)] private static float _sentAt;

    private (ChatType Channel, int Partner) _writingTo;

    private static ChatSystemVo Store => ChatSystemVo.Instance;
    private static ChatType m_ChatType => ChatSystemVo.m_chatType;

    /// <summary>Removes the line that has arrived from its draft, but keeps what has been typed behind it since.</summary>
    public static void ForgetSent()
    {
        var draft = _drafts.GetValueOrDefault(_sentTo, "");
        if (draft.StartsWith(_sent, StringComparison.Ordinal)) _drafts[_sentTo] = draft[_sent.Length..];
        _sent = "";
    }

    /// <summary>Shows a channel; while the companion cannot talk, the world's instead of his.</summary>
    public void Turn(ChatType channel)
    {
        if (channel == ChatType.Daze && !ChatSystemMoudle.isActiveChatDaze)
        {
            channel = ChatType.World;
            DisplayLanguage.Tip("元宵还不会聊天，等书房开了门就会。", "Yuanxiao can't chat yet. He'll learn once the Study opens.");
        }
        Store.SetChatType(channel);
        var tab = channel switch
        {
            ChatType.Guild => tabGuild,
            ChatType.PrivateChat => tabPrivate,
            ChatType.System => tabSystem,
            ChatType.Daze => tabDaze,
            _ => tabWorld,
        };
        tab.Set(true, tell: false);
        m_FriendChat.Node.Shown = channel == ChatType.PrivateChat;
        thisChatDaze.Node.Shown = channel == ChatType.Daze;
        typing.Shown = channel != ChatType.Daze;
        lines.Node.Shown = channel is ChatType.World or ChatType.Guild;
        if (channel == ChatType.PrivateChat) DispatchMethod.dispatchEvent(SocialEvents.CS_GetPrivateList);
        if (channel == ChatType.Daze && !ChatDaze.isChatCralOpened)
        {
            ChatDaze.isChatCralOpened = true;
            thisChatDaze.Init();
        }
        ShowLines(null);
        ShowSendButton(null);
        ChangeDraft();
        if (typing.Shown) Pointer.Selected = Input.Node;
    }

    [Op] public void OnTab(int channel) => Turn((ChatType)channel);

    [Op]
    public void OnTyped()
    {
        // At a logout this page is removed late: text that was still being composed must not become the next player's draft.
        if (Node.Alive()) _drafts[_writingTo] = Input.Text;
    }

    [Op]
    public void OnSend()
    {
        ChangeDraft();
        var text = Input.Text.Trim();
        Pointer.Selected = Input.Node;
        if (this.IsMax(text) || this.IsNull(text) || this.IsSensitive(text)) return;
        if (!AppConfig.Instance.isPublish && text.StartsWith('#')) ConsoleDebug.SendGMCmd(text[1..]);
        else if (m_ChatType == ChatType.PrivateChat && Store.ObjectId == ChatSystemVo.Nobody) this.CreateTipsText(ChatTexts, 2);
        else if (m_ChatType == ChatType.Guild && !PersonalShowVo.Instance.Info.isHasGuild) this.CreateTipsText(NoGuildText);
        else if (m_ChatType != ChatType.System && (m_ChatType != ChatType.World || !this.IsCoolDowm()))
        {
            // If Return is pressed twice before the line has come back, it is still said once.
            if ((_sent, _sentTo) == (Input.Text, _writingTo) && Now.Real < _sentAt + DoubledWithin) return;
            (_sent, _sentTo, _sentAt) = (Input.Text, _writingTo, Now.Real);
            DispatchMethod.dispatchEvent(SocialEvents.CS_SendChatMsg, text);
        }
    }

    [Op]
    public override void OnClose()
    {
        if (ChatDaze.isChatCralOpened) RoleManager.Request(SocialEvents.CS_DialogueOver, ChatDaze.CountList.Count);
        ChatDaze.isChatCralOpened = false;
        CloseView();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void RegistEvent()
    {
        Listen(SocialEvents.Chat_World, ShowLines);
        Listen(SocialEvents.Chat_Friend, friend =>
        {
            Turn(ChatType.PrivateChat);
            Store.SetChatObject((ChatInfo)friend!);
        });
        Listen(SocialEvents.Chat_Family, ShowLines);
        Listen(SocialEvents.ChatSystemPaneClearInput, _ => ShowDraft());
        Listen(SocialEvents.ChatSystemPanelSetSendLabel, ShowSendButton);
        Listen(SocialEvents.ChatSystemPaneRedDot, ShowMarks);
        Listen(SocialEvents.CC_Refresh_Chat, ShowMarks);
    }

    protected override void OnInit()
    {
        RoleManager.Request(SocialEvents.SkillTree_CS_IsUnlockSkill, ChatSystemMoudle.TalkingSkill);
        ShowMarks(null);
        ChatDaze.isChatCralOpened = false;
        Turn(m_ChatType);

        // The input keeps the keyboard, even when a tap on the button sends nothing.
        MyEventListener.Get(m_send.Node.Above<Button>()!.Node).onPress = (_, _) => Pointer.Selected = Input.Node;
    }

    protected override void RemoveEvent() => Store.ObjectId = ChatSystemVo.Nobody;

    // The private partner may also change without a tap, when the list of partners arrives.
    protected override void OnFrame() => ChangeDraft();

    private void ChangeDraft()
    {
        var (before, now) = (_writingTo, (m_ChatType, Store.ObjectId));
        if (before == now) return;
        _writingTo = now;
        // Text typed before the list of partners came is for the first one on it.
        if (before == (ChatType.PrivateChat, ChatSystemVo.Nobody) && m_ChatType == ChatType.PrivateChat
            && _drafts.Remove(before, out var begun)) _drafts[now] = _drafts.GetValueOrDefault(now, "") + begun;
        ShowDraft();
    }

    private void ShowDraft()
    {
        var draft = _drafts.GetValueOrDefault(_writingTo, "");
        if (draft != Input.Text) Input.Text = draft;
    }

    private void ShowLines(object? _)
    {
        if (lines.Node.Shown) lines.Show(Store.GetChat(m_ChatType));
    }

    private void ShowSendButton(object? _)
    {
        m_SendLabelLock.Shown = m_ChatType == ChatType.Guild && !PersonalShowVo.Instance.Info.isHasGuild;
        m_send.Text = m_ChatType == ChatType.World ? Store.TimeCountdowm() : DisplayLanguage.Pick("发送", "Send");
    }

    private void ShowMarks(object? _) =>
        (RedDot.Shown, DazeToggleLock.Shown) = (Store.reddot.Count > 0, !ChatSystemMoudle.isActiveChatDaze);
}
