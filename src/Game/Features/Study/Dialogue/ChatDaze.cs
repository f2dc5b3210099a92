namespace Lantern.Game.Features.Study;

/// <summary>A talk with the companion in English, on his tab of the chat. It follows the land of the latest story.</summary>
public class ChatDaze : StudyPart
{
    private const int NodesPerTalk = 1000, MostLinesAtOnce = 200, CatTalk = 9000, DaysBetweenCatTalks = 3, SecondsPerDay = 24 * 3600;
    private const float Gap = 8;

    /// <summary>The nodes of this talk whose note has been paid for.</summary>
    public static readonly HashSet<int> UnlockedNotes = [];

    /// <summary>The distinct lines of this talk.</summary>
    public static readonly List<int> CountList = [];

    /// <summary>The talk was looked at since the chat last reported it.</summary>
    public static bool isChatCralOpened;

    [Bound] public Picture area = null!;
    [Bound] public Scroller m_ScrollView = null!;
    [Bound] public Node dazeChatPosition = null!;

    public readonly List<ChatDazeItem> DazeOptionList = [];

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.CC_SelectChatDazeOption, OnSelectOption), (StudyCommand.CC_RecordPass, OnPassOption),
        (StudyCommand.CC_ChatNoteSuccess, OnNoteSuccess),
    ];

    private List<ChatDazeItem> Items => dazeChatPosition.Below<ChatDazeItem>(hidden: true);

    /// <summary>Begins a new talk.</summary>
    public void Init()
    {
        var key = "ChatDaze_First" + RoleManager.Instance.getEntityID();
        var start = LocalDateManager.GetBool(key, false) ? Math.Max(1, StudyModule.currentNationNumber / NodesPerTalk) * NodesPerTalk : 0;
        if (start > 0 && SystemTime.TrueTime / SecondsPerDay % DaysBetweenCatTalks == 0 && HouseCat.IsKnown) start = CatTalk;
        LocalDateManager.SetBool(key, true);
        UnlockedNotes.Clear();
        CountList.Clear();
        RemoveOptions();
        Say(ChatDazeInfo.Of(start));
    }

    protected override void OnShown()
    {
        base.OnShown();
        LayOut();
        DispatchMethod.dispatchEvent(StudyCommand.CC_WeatherStop);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.chatDazeRepeatClip);
        DispatchMethod.dispatchEvent(UnitsEvents.CC_WeatherResume);
    }

    /// <summary>Shows a line and all that follows it by itself.</summary>
    private void Say(ChatDazeInfo? line)
    {
        for (var said = 0; line != null && said < MostLinesAtOnce; said++)
        {
            Add(line, isOption: false).Speak();
            if (!CountList.Contains(line.Id)) CountList.Add(line.Id);
            line = line.NeedSpeak ? null : NextLineOrOption(line);
        }
        LayOut();
    }

    /// <summary>Offers the options that follow a node, or picks the line that does.</summary>
    private ChatDazeInfo? NextLineOrOption(ChatDazeInfo node)
    {
        var next = ColumnText.Ints(node.NextId, ",").Select(ChatDazeInfo.Of).OfType<ChatDazeInfo>().ToList();
        if (node.NextType == TextType.Option) DazeOptionList.AddRange(next.Select(option => Add(option, isOption: true)));
        return node.NextType == TextType.Line && next.Count > 0 ? next[Chance.Int(0, next.Count)] : null;
    }

    private void OnSelectOption(object? id)
    {
        if (ChatDazeInfo.Of(CommonTool.ToInt32(id)) is not { } option) return;
        if (option.NeedSpeak) ResourcesManager.Load(TipsRepeat.tipsRepeat)!.Get<TipsRepeat>()!.Init(option);
        else OnPassOption(id);
    }

    // The chosen option stays, as what the player said.
    private void OnPassOption(object? id)
    {
        if (DazeOptionList.Find(item => item.m_ChatDazeInfo.Id.Equals(id))?.m_ChatDazeInfo is not { } option) return;
        RemoveOptions();
        Add(option, isOption: false);
        Say(NextLineOrOption(option));
    }

    private void OnNoteSuccess(object? _) => LayOut();

    private ChatDazeItem Add(ChatDazeInfo node, bool isOption)
    {
        var item = dazeChatPosition.AddRow<ChatDazeItem>("ChatDazeItem@01");
        item.SetData(node, isOption);
        return item;
    }

    private void RemoveOptions()
    {
        foreach (var option in DazeOptionList) option.Node.Destroy();
        DazeOptionList.Clear();
    }

    private void LayOut()
    {
        m_ScrollView.Node.Get<Panel>()!.Clip = new Rect(0, 0, area.Width, area.Height);
        var top = area.Height / 2;
        foreach (var item in Items)
        {
            item.Node.Position = new Vector3(0, top, 0);
            top -= item.LayOut(area.Width) + Gap;
        }
        m_ScrollView.ToStart();
        if (top < -area.Height / 2) m_ScrollView.MoveBy(new Vector2(0, -top - area.Height / 2));
    }
}
