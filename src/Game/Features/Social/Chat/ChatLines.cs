namespace Lantern.Game.Features.Social;

/// <summary>One line of a talk, as high as its words need.</summary>
public abstract class ChatRow : Component
{
    public abstract float Height { get; }

    public abstract void Init(ChatInfo info, float width);
}

/// <summary>The last lines of a channel, the newest at the bottom. New ones do not scroll the list while older ones are read.</summary>
public class ChatLines : Component
{
    private const float Gap = 6, EndMargin = 24;
    private const int MostThatGlide = 4, MostAtFirst = 100;

    [Bound] public Picture area = null!;
    [Bound] public Scroller scroller = null!;
    [Bound] public Node position = null!, silence = null!;

    /// <summary>The template of a line.</summary>
    public string Row = "ChatItem@01";

    private readonly Dictionary<ChatInfo, ChatRow> _items = [];
    private float Endposition;

    /// <param name="lines">The newest first.</param>
    public void Show(IEnumerable<ChatInfo> lines)
    {
        var shown = lines.TakeWhile((line, place) => place < MostAtFirst || _items.ContainsKey(line)).Reverse().ToList();
        var isAnother = !shown.Exists(_items.ContainsKey);
        foreach (var gone in _items.Keys.Except(shown).ToList())
        {
            _items[gone].Node.Destroy();
            _items.Remove(gone);
        }
        var (top, added, isOwn) = (area.Height / 2, 0, false);
        foreach (var chatInfo in shown)
        {
            if (!_items.TryGetValue(chatInfo, out var item))
            {
                (item = _items[chatInfo] = position.AddRow<ChatRow>(Row)).Init(chatInfo, area.Width);
                (added, isOwn) = (added + 1, RoleChecks.IsMyId(chatInfo.Id));
            }
            item.Node.Position = new Vector3(-area.Width / 2, top, 0);
            top -= item.Height + Gap;
        }
        silence.Shown = shown.Count == 0;

        var offset = scroller.Node.Need<Panel>().ClipOffset.Y;
        var wasAtEnd = offset <= Endposition + EndMargin;
        Endposition = Math.Min(top + area.Height / 2, 0);
        if (isAnother)
        {
            scroller.ToStart();
            scroller.MoveBy(new Vector2(0, -Endposition));
        }
        else if (added > 0 && (wasAtEnd || isOwn))
        {
            if (added <= MostThatGlide)
                scroller.SpringTo(scroller.Node.Position + new Vector3(0, offset - Endposition, 0) * scroller.Node.Scale);
            else scroller.MoveBy(new Vector2(0, offset - Endposition));
        }
    }
}

/// <summary>A line of the world or the guild with its sender; a tap on a world line shows the sender's card.</summary>
public class ChatItem : ChatRow
{
    private const float LeastHeight = 68, AboveText = 40, BesideText = 96, NameStart = 80, VipWidth = 52;

    [Bound] public Picture head = null!, m_Vip = null!;
    [Bound] public Label m_chatName = null!, Text = null!, Time = null!;

    private ChatInfo m_chatinfo = null!;

    public override float Height => Math.Max(LeastHeight, AboveText + Text.TextHeight);

    public override void Init(ChatInfo info, float width)
    {
        m_chatinfo = info;
        head.Name = Contenders.Portrait(ColumnText.IntOrZero(info.HeadID));
        Contenders.ShowName(m_chatName, info.RoleName, info.Id);
        m_Vip.Node.Shown = info.type == ChatType.World && info.Vip is not ("0" or "");
        m_Vip.Name = "Vip" + info.Vip;
        if (m_Vip.Node.Shown) m_chatName.Node.Position = m_chatName.Node.Position with { X = NameStart + VipWidth };
        if (info.type == ChatType.Guild && info.FacPos != "")
            m_chatName.Text = $"{colour.PostInk(info.post, info.FacPos)} : {m_chatName.Text}";
        (Text.Wrap, Text.Text, Time.Text) = (width - BesideText, info.Text, info.Time);
        Time.Node.Position = Time.Node.Position with { X = width - Time.Size };
    }

    [Op]
    public void CreateChatItem2()
    {
        if (m_chatinfo.type != ChatType.World) return;
        FriendModuleVo.Instance.Type = 0;
        DispatchMethod.dispatchEvent(SocialEvents.CS_LookInfo, m_chatinfo.id);
    }
}

/// <summary>A line of a private talk: the player's stands at the right, the partner's at the left.</summary>
public class PrivateItem : ChatRow
{
    [Bound] public PrivateMe m_me = null!;
    [Bound] public PrivateOther m_other = null!;

    private float m_Height;

    public override float Height => m_Height;

    public override void Init(ChatInfo info, float width)
    {
        var isMine = RoleChecks.IsMyId(info.id);
        (m_me.Node.Shown, m_other.Node.Shown) = (isMine, !isMine);
        Node.Below<PrivateSide>(true).ToList().ForEach(side =>
            side.Node.Position = side.Node.Position with { X = side == m_me ? width : 0 });
        PrivateSide shown = isMine ? m_me : m_other;
        shown.Init(info, width);
        m_Height = shown.Height;
    }
}

/// <summary>The player's side of a private talk; the bubble stands to the left of its head.</summary>
public class PrivateMe() : PrivateSide(-1);

/// <summary>The partner's side.</summary>
public class PrivateOther() : PrivateSide(1);

/// <summary>One side of a private talk: a head and a bubble that grows with its words.</summary>
/// <param name="way">1 for a bubble to the right of its head, -1 for the other way.</param>
public abstract class PrivateSide(int way) : Component
{
    private const float Widest = 0.66f, BesideText = 40, AroundText = 26, LeastHeight = 62, HeadWidth = 70, TailWidth = 10, NameHeight = 20;

    [Bound] public Picture Head = null!, Box = null!;
    [Bound] public Label Text = null!, Name = null!;

    public float Height => Math.Max(LeastHeight, Box.Height + NameHeight);

    public void Init(ChatInfo info, float width)
    {
        Head.Name = Contenders.Portrait(ColumnText.IntOrZero(info.HeadID));
        (Text.Wrap, Text.Text) = (0, info.Text);
        if (Text.TextWidth > width * Widest) Text.Wrap = width * Widest;
        if (Text.Wrap > 0) Text.Wrap = Text.TextWidth + 1;         // the bubble is as wide as its longest line
        (Box.Width, Box.Height) = (Text.TextWidth + BesideText, Math.Max(Text.TextHeight + AroundText, 46));
        Box.Node.Position = new Vector3(way * (HeadWidth + Box.Width / 2), -NameHeight - Box.Height / 2, 0);
        (Name.Text, Name.Pivot) = (Contenders.Name(info.RoleName), way > 0 ? Pivot.Left : Pivot.Right);
        Name.Node.Position = new Vector3(way * HeadWidth, -NameHeight / 2, 0);
        Text.Node.Position = new Vector3(way * TailWidth / 2, 0, 0);
    }
}
