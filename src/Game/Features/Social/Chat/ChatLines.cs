namespace Lantern.Game.Features.Social;

/// <summary>The latest lines of a channel, the newest at the bottom and in view.</summary>
public class ChatLines : Component
{
    private const int MostShown = 50;
    private const float Gap = 6;

    [Bound] public Picture area = null!;
    [Bound] public Scroller scroller = null!;
    [Bound] public Node position = null!, silence = null!;

    private readonly Dictionary<ChatInfo, ChatItem> _items = [];

    /// <param name="lines">The newest first.</param>
    public void Show(IEnumerable<ChatInfo> lines)
    {
        var shown = lines.Take(MostShown).Reverse().ToList();
        foreach (var gone in _items.Keys.Except(shown).ToList())
        {
            _items[gone].Node.Destroy();
            _items.Remove(gone);
        }
        var top = area.Height / 2;
        foreach (var line in shown)
        {
            if (!_items.TryGetValue(line, out var item))
                (item = _items[line] = position.AddRow<ChatItem>("ChatItem@01")).Init(line, area.Width);
            item.Node.Position = new Vector3(-area.Width / 2, top, 0);
            top -= item.Height + Gap;
        }
        silence.Shown = shown.Count == 0;
        scroller.ToStart();
        if (top < -area.Height / 2) scroller.MoveBy(new Vector2(0, -top - area.Height / 2));
    }
}

/// <summary>One line with its sender; a tap on the portrait of a world line shows the sender's card.</summary>
public class ChatItem : Component
{
    private const float LeastHeight = 68, AboveText = 40, BesideText = 96;

    [Bound] public Picture head = null!;
    [Bound] public Label m_chatName = null!, Text = null!, Time = null!;

    private ChatInfo m_chatinfo = null!;

    public float Height => Math.Max(LeastHeight, AboveText + Text.TextHeight);

    public void Init(ChatInfo info, float width)
    {
        m_chatinfo = info;
        head.Name = Contenders.Portrait(ColumnText.IntOrZero(info.HeadID));
        Contenders.ShowName(m_chatName, info.RoleName, info.Id);
        if (info.type == ChatType.Guild && info.FacPos != "") m_chatName.Text = $"{info.FacPos} : {m_chatName.Text}";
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
