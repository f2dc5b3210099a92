namespace Lantern.Game.Features.Study;

/// <summary>
/// A talk with the companion in English, on his tab of the chat. It is the one that belongs to the latest story's land.
/// After the eighth land the talks start over.
/// </summary>
public class ChatDaze : HearingPart
{
    private const int NodesPerTalk = 1000, LandsWithTalks = 8, MostLinesAtOnce = 200,
        CatTalk = 9000, DaysBetweenCatTalks = 3, SecondsPerDay = 24 * 3600;
    private const float Gap = 8;

    /// <summary>The nodes of this talk, each with whether its note has been paid for.</summary>
    [Lasts(One.Login)] public static readonly Dictionary<int, bool> DialogueCheckList = [];

    /// <summary>The distinct lines of this talk.</summary>
    [Lasts(One.Login)] public static readonly List<int> CountList = [];

    /// <summary>The talk has been opened since the chat last reported it.</summary>
    [Lasts(One.Login)] public static bool isChatCralOpened;

    /// <summary>The first node of the talk for the latest story. It is stored, to be known before the server has named the story.</summary>
    public static int ChatDaze_PlotID
    {
        get => LocalDateManager.GetIntById("ChatDaze_PlotID", NodesPerTalk);
        private set => LocalDateManager.SetIntById("ChatDaze_PlotID", value);
    }

    [Bound] public Picture area = null!;
    [Bound] public Scroller m_ScrollView = null!;
    [Bound] public Node dazeChatPosition = null!;

    /// <summary>Stands below the last line of a talk.</summary>
    [Bound] public Label over = null!;

    public readonly List<ChatDazeOption> DazeOptionList = [];

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.CC_SelectChatDazeOption, OnSelectOption), (StudyCommand.CC_RecordPass, OnPassOption),
        (StudyCommand.CC_ChatNoteSuccess, OnNoteSuccess), (StudyCommand.CC_OnCleanUpNote, OnCleanUpNote),
    ];

    private List<ChatDazeItem> Items => dazeChatPosition.Below<ChatDazeItem>(hidden: true);

    /// <summary>Begins a new talk.</summary>
    public void Init()
    {
        var isFirst = !LocalDateManager.GetBoolById("ChatDaze_First", false);
        LocalDateManager.SetBoolById("ChatDaze_First", true);
        if (StudyModule.currentNationNumber >= NodesPerTalk)
            ChatDaze_PlotID = ((StudyModule.currentNationNumber / NodesPerTalk - 1) % LandsWithTalks + 1) * NodesPerTalk;
        var isCatsDay = SystemTime.Seconds / SecondsPerDay % DaysBetweenCatTalks == 0 && HouseCat.IsKnown;
        DialogueCheckList.Clear();
        CountList.Clear();
        RemoveOptions();
        CreateDazeLine(ChatDazeInfo.Of(isFirst ? 0 : isCatsDay ? CatTalk : ChatDaze_PlotID));
    }

    /// <summary>Lays the talk out again, and scrolls until the whole item is visible.</summary>
    public void Reveal(ChatDazeItem item)
    {
        var hidden = m_ScrollView.Node.Get<Panel>()!.ClipOffset.Y - area.Height / 2 - LayOut()[item];
        if (hidden > 0) m_ScrollView.MoveBy(new Vector2(0, hidden));
    }

    /// <summary>A tap beside the open note closes it.</summary>
    [Op] public void OnClickBeside() => DispatchMethod.dispatchEvent(StudyCommand.CC_OnCleanUpNote);

    protected override void OnShown()
    {
        base.OnShown();
        ShowNewest();
        DispatchMethod.dispatchEvent(StudyCommand.CC_WeatherStop);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.chatDazeRepeatClip);
        DispatchMethod.dispatchEvent(UnitsEvents.CC_WeatherResume);
    }

    /// <summary>Shows a line and all that follows it by itself.</summary>
    private void CreateDazeLine(ChatDazeInfo? line)
    {
        for (var said = 0; line != null && said < MostLinesAtOnce; said++)
        {
            if (DialogueCheckList.TryAdd(line.Id, false)) CountList.Add(line.Id);
            Add<ChatDazeItem>("ChatDazeItem@01", line).Speak();
            line = line.NeedSpeak ? null : NextLineOrOption(line);
        }
        over.Node.Shown = DazeOptionList.Count == 0;
        ShowNewest();
    }

    private void CreateDazeOption(ChatDazeInfo option)
    {
        DialogueCheckList.TryAdd(option.Id, false);
        DazeOptionList.Add(Add<ChatDazeOption>("ChatDazeOption@01", option));
    }

    /// <summary>Offers the options that follow a node, or picks the line that follows it.</summary>
    private ChatDazeInfo? NextLineOrOption(ChatDazeInfo node)
    {
        var next = ColumnText.Ints(node.NextId, ",").Select(ChatDazeInfo.Of).OfType<ChatDazeInfo>().ToList();
        if (node.NextType == TextType.Option) next.ForEach(CreateDazeOption);
        return node.NextType == TextType.Line && next.Count > 0 ? next[Chance.Int(0, next.Count)] : null;
    }

    private void OnSelectOption(object? id)
    {
        if (ChatDazeInfo.Of(CommonTool.ToInt32(id)) is not { } option) return;
        if (option.NeedSpeak) ResourcesManager.Load(TipsRepeat.tipsRepeat)!.Get<TipsRepeat>()!.Init(option);
        else OnPassOption(id);
    }

    // The chosen option stays in the talk, as the player's line.
    private void OnPassOption(object? id)
    {
        if (DazeOptionList.Find(item => item.m_ChatDazeInfo.Id.Equals(id))?.m_ChatDazeInfo is not { } option) return;
        RemoveOptions();
        Add<ChatDazeItem>("ChatDazeItem@01", option);
        CreateDazeLine(NextLineOrOption(option));
    }

    private void OnNoteSuccess(object? id) => Items.ForEach(item => item.OnNoteSuccess(CommonTool.ToInt32(id)));

    private void OnCleanUpNote(object? _)
    {
        Items.ForEach(item => item.m_Daze_Note_Container.clearAllChild());
        LayOut();
    }

    private T Add<T>(string template, ChatDazeInfo node) where T : ChatDazeItem
    {
        var item = dazeChatPosition.AddRow<T>(template);
        item.SetData(node);
        return item;
    }

    private void RemoveOptions()
    {
        foreach (var option in DazeOptionList) option.Node.Destroy();
        DazeOptionList.Clear();
    }

    /// <summary>Sets the items below each other; answers where each ends.</summary>
    private Dictionary<ChatDazeItem, float> LayOut()
    {
        var (ends, top) = (new Dictionary<ChatDazeItem, float>(), area.Height / 2);
        foreach (var item in Items)
        {
            item.Node.Position = new Vector3(0, top, 0);
            ends[item] = top -= item.LayOut(area.Width);
            top -= Gap;
        }
        over.Node.Position = new Vector3(0, top - Gap, 0);
        return ends;
    }

    private void ShowNewest()
    {
        m_ScrollView.Node.Get<Panel>()!.Clip = new Rect(0, 0, area.Width, area.Height);
        var end = LayOut().Values.DefaultIfEmpty(0).Min() - (over.Node.Shown ? 4 : 1) * Gap;
        m_ScrollView.ToStart();
        if (end < -area.Height / 2) m_ScrollView.MoveBy(new Vector2(0, -end - area.Height / 2));
    }
}
