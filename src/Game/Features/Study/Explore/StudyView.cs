namespace Lantern.Game.Features.Study;

/// <summary>The study house: a room whose props lead to the bookcase, the world map, the practice and an exploration.</summary>
public class StudyView : UIBaseView
{
    public const string Template = "StudyView@01";

    [Bound] public BookcaseModel BookcaseView = null!;
    [Bound] public WorldMapModel WorldMapView = null!;
    [Bound] public Node room = null!;

    /// <summary>The bookcase holds something new about the latest story.</summary>
    [Bound] public Node unread = null!;

    [Bound] public Label voyage = null!;

    /// <summary>A summary of what has been learnt, also meant for parents.</summary>
    [Bound] public Label learnt = null!;

    [Bound] public Node learntWords = null!, btnWords = null!;

    // The story whose finding has been announced on this visit.
    private int _announced;

    /// <summary>The bookcase or the map lies over the room.</summary>
    public bool otherOpen => !room.Shown;

    [Op]
    public void showBookcaseView()
    {
        if (!otherOpen && !StudyModule.ExlopreIsOpen) Open(BookcaseView).showBookcaseDetails();
    }

    [Op]
    public void showWorldMapView()
    {
        if (!otherOpen && !StudyModule.ExlopreIsOpen) Open(WorldMapView).showWorldMapDetails();
    }

    public void showBookDetailsView(string key) => Open(BookcaseView).showBookDetails2(key);

    public void showBookDetailsView2() => Open(BookcaseView).showBookDetails3();

    public void backToBookHouse()
    {
        Turn();
        (room.Shown, BookcaseView.Node.Shown, WorldMapView.Node.Shown) = (true, false, false);
        RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
    }

    /// <summary>Called before another page is shown: keeps the old picture until the new page is complete, so that no gap shows.</summary>
    public void Turn()
    {
        Node.Need<Panel>().ArriveWhole();
        Stage.Current.KeepPicture();
    }

    [Op] public void exitStudyHouse() => Node.Destroy();
    [Op] public void OnWords() => learntWords.Shown = true;
    [Op] public void OnPractise() => StudyModule.gotoLocalQuestion();
    [Op] public void OnExplore() => StudyModule.gotoExplore();

    // A ship may have come home meanwhile.
    public override void OnInFront() => RoleManager.Request(StudyCommand.Search_CS_PlotInfo);

    protected override void OnAwake() => (m_UIBaseType, StudyModule.StudyView) = (UIBaseType.StudyView, Node);

    protected override void OnShown()
    {
        (StudyModule.inStudyHouse, LifeBars.AreIndoors, Drag3D.open, ShieldRay.isShield) = (true, true, false, true);
        DispatchMethod.dispatchEvent(StoryEvents.CC_Hero_Daze_Pause);
    }

    protected override void OnHidden()
    {
        StudyModule.inStudyHouse = LifeBars.AreIndoors = StudyModule.isClickShop = StudyModule.ExlopreIsOpen = false;
        ShieldRay.CoverMap(false);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Hero_Daze_Resume);
    }

    protected override void OnInit()
    {
        Listen(StudyCommand.RefreshSearch, AnnounceFinding);
        Listen(HomeEvents.CC_Get_Indoor_GameObject, prop => (prop as Node)?.Get<StudyClickBase>()?.PlayAnimation());
        Listen(StudyCommand.CC_Refresh_Words, _ => (learnt.Text, btnWords.Shown) = (Vocabulary.Summary, Vocabulary.Words.Count > 0));
        RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
        Later(ShowVoyage, 0, every: 0.5f);
    }

    private T Open<T>(T view) where T : Component
    {
        Turn();
        (room.Shown, learntWords.Shown, view.Node.Shown) = (false, false, true);
        return view;
    }

    // What there is to read is offered once for each visit.
    private void AnnounceFinding(object? _)
    {
        unread.Shown = StudyModule.dataDict.Values.Any(articles => articles.Exists(ExploreDialog.IsNew));
        if (_announced == StudyModule.currentNationNumber || !(unread.Shown || StudyModule.plotList.Exists(ExploreDialog.IsNew))) return;
        var dialogs = Node.Get<StudyDialogModel>()!;
        if (otherOpen || StudyModule.isClickShop || dialogs.PlotDialog.Node.Shown || StudyModule.QuestionView.Alive()) return;
        _announced = StudyModule.currentNationNumber;
        dialogs.showExploreDialog(null);
    }

    private void ShowVoyage()
    {
        var left = StudyModule.endTime - SystemTime.Seconds;
        voyage.Text = StudyModule.isInSearch ? CommonFunction.ShortTime(left) : DisplayLanguage.Pick("出海找故事", "Find a Story");
    }
}
