namespace Lantern.Game.Features.Social;

/// <summary>
/// The latest line of the world channel, shown on another screen; pulled up, it shows several lines. Unread whispers come first.
/// A tap opens the chat.
/// </summary>
public class ChatSystemSmallPanel : UIBasePanel
{
    private const int MostLines = 40;
    private const float Gap = 3, Edge = 6;

    /// <summary>Seconds until it appears: earlier pages ask for taps in the same place, and an extra one must not open the chat.</summary>
    private const float JoinsAfter = 2;

    [Bound] public Node position = null!, content = null!, unread = null!;
    [Bound] public SmallChatViewButton pull = null!;

    private readonly Dictionary<ChatInfo, ChatItem3> _items = [];
    private bool _inEnglish = Content.English;
    private float _joinsAt;

    // Checked only when it appears: after a login the page is open before the list of won levels has come.
    private bool? _isOpen;

    private static ChatSystemVo Store => ChatSystemVo.Instance;

    [Op]
    public void OnOpenChat() => DispatchMethod.dispatchEvent(SocialEvents.ChatSystem_MODEL_ADD,
        Store.reddot.Count > 0 ? ChatType.PrivateChat : ChatType.World);

    protected override void RegistEvent()
    {
        Listen(SocialEvents.Chat_World, Draw);
        Listen(SocialEvents.ChatSystemPaneRedDot, Draw);
    }

    protected override void OnInit()
    {
        _joinsAt = Now.Real + JoinsAfter;
        pull.Changed = () =>
        {
            // Scrolls back to the newest line, at the foot.
            var scroller = pull.smallChatShowPanel.Node.Need<Scroller>();
            scroller.Halt();
            scroller.MoveBy(pull.smallChatShowPanel.ClipOffset);
            scroller.Enabled = pull.isShowSmallChat;
            Draw(null);
        };
        pull.Changed();
    }

    protected override void OnFrame()
    {
        unread.Shown = Store.reddot.Count > 0;
        if (Now.Real >= _joinsAt) _isOpen ??= !LockFunction.Instance.IsLock("SmallChat");
        content.Shown = (Store.IsReadSmallChat || unread.Shown) && _isOpen == true;
        if (_inEnglish == Content.English) return;
        _inEnglish = Content.English;
        Draw(null);
    }

    private void Draw(object? _)
    {
        var shown = Store.Whispers.Concat(Store.WorldList).Take(pull.isShowSmallChat ? MostLines : 1).ToList();
        foreach (var gone in _items.Keys.Except(shown).ToList())
        {
            _items[gone].Node.Destroy();
            _items.Remove(gone);
        }
        var (bottom, width) = (Edge, pull.smallChatShowPanel.Width);
        foreach (var line in shown)
        {
            if (!_items.TryGetValue(line, out var item)) (item = _items[line] = position.AddRow<ChatItem3>("ChatItem@03")).Init(line);
            item.Show(width, isWhole: pull.isShowSmallChat);
            item.Node.Position = new Vector3(-width / 2, bottom + item.Height, 0);
            bottom += item.Height + Gap;
        }
    }
}

/// <summary>A line of the small chat: who, and what.</summary>
public class ChatItem3 : Component
{
    [Bound] public Label m_des = null!;

    public ChatInfo m_chatinfo = new();

    public float Height => m_des.TextHeight;

    public void Init(ChatInfo info) => m_chatinfo = info;

    [Op] public void OnTap() => Node.Above<ChatSystemSmallPanel>()?.OnOpenChat();

    /// <summary>Shows the whole line, or as much as one row holds.</summary>
    public void Show(float width, bool isWhole)
    {
        m_des.Wrap = isWhole ? width : 0;
        m_des.Text = Sentence(m_chatinfo.Text);
        for (var length = m_chatinfo.Text.Length - 1; !isWhole && length > 0 && m_des.TextWidth > width; length--)
            m_des.Text = Sentence(m_chatinfo.Text[..length] + "…");
        var touch = Node.Need<Box>();
        (touch.Enabled, touch.Size, touch.Centre) = (isWhole, new Vector3(width, Height + 4, 1), new Vector3(width / 2, -Height / 2, 0));
    }

    // A bracket that a player has typed must not start markup.
    private string Sentence(string text)
    {
        var name = Contenders.Name(m_chatinfo.RoleName).In(RoleChecks.IsMyId(m_chatinfo.Id) ? colour.myselfName : colour.othersName);
        return
            $"{name}{(m_chatinfo.type == ChatType.PrivateChat ? DisplayLanguage.Pick("悄悄说", " whispers") : "")}: {text.Replace('[', '［')} ";
    }
}

/// <summary>Pulls the small chat up, and lets it down again.</summary>
public class SmallChatViewButton : Component
{
    private const float Low = 31, High = 171, Frame = 8;

    [Bound] public Picture smallChatBg = null!;
    [Bound] public Panel smallChatShowPanel = null!;
    [Bound] public Node button1 = null!, button2 = null!;

    public bool isShowSmallChat;

    public Action? Changed { get; set; }

    [Op]
    public void OnClickThisButton()
    {
        isShowSmallChat = !isShowSmallChat;
        (button1.Shown, button2.Shown) = (isShowSmallChat, !isShowSmallChat);
        smallChatBg.Height = isShowSmallChat ? High : Low;
        smallChatBg.Node.Position = smallChatBg.Node.Position with { Y = smallChatBg.Height / 2 };
        var room = smallChatBg.Height - (isShowSmallChat ? Frame : 1);      // older lines end below the frame
        smallChatShowPanel.Clip = new Rect(0, room / 2, smallChatShowPanel.Width, room);
        Changed?.Invoke();
    }
}
