namespace Lantern.Game.Features.Study;

/// <summary>The study house: a room whose props lead to the bookcase, the world map, the practice and an exploration.</summary>
public class StudyView : UIBaseView
{
    public const string Template = "StudyView@01";

    [Bound] public BookcaseModel BookcaseView = null!;
    [Bound] public WorldMapModel WorldMapView = null!;
    [Bound] public ExploreDialog ExploreDialog = null!;
    [Bound] public PlotDialog PlotDialog = null!;
    [Bound] public Node room = null!;
    [Bound] public Label voyage = null!;

    /// <summary>The story whose finding has been announced in this visit.</summary>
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

    public void backToBookHouse() => (room.Shown, BookcaseView.Node.Shown, WorldMapView.Node.Shown) = (true, false, false);

    [Op] public void exitStudyHouse() => Node.Destroy();
    [Op] public void OnPractise() => StudyModule.gotoLocalQuestion();
    [Op] public void OnExplore() => StudyModule.gotoExplore();

    protected override void OnAwake() => (m_UIBaseType, StudyModule.StudyView) = (UIBaseType.StudyView, Node);

    protected override void OnShown()
    {
        (StudyModule.inStudyHouse, Drag3D.open, ShieldRay.isShield) = (true, false, true);
        DispatchMethod.dispatchEvent(StoryEvents.CC_Hero_Daze_Pause);
    }

    protected override void OnHidden()
    {
        StudyModule.inStudyHouse = StudyModule.isClickShop = StudyModule.ExlopreIsOpen = false;
        (Drag3D.open, ShieldRay.isShield) = (true, false);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Hero_Daze_Resume);
    }

    protected override void OnInit()
    {
        Listen(StudyCommand.Show_Plot_Dialog, showPlotDialog);
        Listen(StudyCommand.Show_Explore_Dialog, showExploreDialog);
        Listen(StudyCommand.Read_Plot_Over, readPlotOver);
        Listen(StudyCommand.Search_SC_ReadFinishPlot_Ret, readPlotFinish);
        Listen(StudyCommand.RefreshSearch, AnnounceFinding);
        RoleManager.Request(StudyCommand.Search_CS_GetPlotInfo);
        Later(ShowVoyage, 0, every: 0.5f);
    }

    private T Open<T>(T view) where T : Component
    {
        (room.Shown, view.Node.Shown) = (false, true);
        return view;
    }

    // What waits to be read is offered once in a visit.
    private void AnnounceFinding(object? _)
    {
        var found = StudyModule.plotList.Concat(StudyModule.dataDict.Values.SelectMany(list => list));
        if (_announced == StudyModule.currentNationNumber || found.All(entry => entry["isRead"] == "true")) return;
        if (otherOpen || StudyModule.isClickShop || PlotDialog.Node.Shown || StudyModule.QuestionView.Alive()) return;
        _announced = StudyModule.currentNationNumber;
        showExploreDialog(null);
    }

    private void showExploreDialog(object? _)
    {
        ExploreDialog.Node.Shown = true;
        ExploreDialog.refresh(StudyModule.keyDict, StudyModule.dataDict);
    }

    private void showPlotDialog(object? payload)
    {
        if (payload is not List<Dictionary<string, string>> plots) return;
        PlotDialog.Node.Shown = true;
        SDKDataManager.ETGoUmengEvent("plot_open");
        PlotDialog.refresh(plots);
    }

    private void readPlotOver(object? plotId) => RoleManager.Request(StudyCommand.Search_CS_ReadFinishPlot, plotId!);

    private void readPlotFinish(object? payload)
    {
        StudyReply.Succeeded(new Reply(payload));
        if (StudyModule.CurrCountryID == CountryID.none) RoleManager.Request(StudyCommand.Search_CS_GetPlotInfo);
        else WorldMapView.AskForSites(null);
    }

    private void ShowVoyage()
    {
        var left = Math.Max(0, StudyModule.endTime - SystemTime.TrueTime);
        voyage.Text = StudyModule.isInSearch ? $"{left / 60}:{left % 60:D2}" : DisplayLanguage.Pick("出海找故事", "Find a Story");
    }
}
