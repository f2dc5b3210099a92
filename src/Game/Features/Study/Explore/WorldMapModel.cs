namespace Lantern.Game.Features.Study;

/// <summary>The sea chart with the lands found so far, and the one land that is open.</summary>
public class WorldMapModel : HearingPart
{
    /// <summary>How far a tap on an arrow scrolls the chart, and how much of the chart may be hidden before an arrow shows.</summary>
    private const float Stride = 920, Hidden = 20;

    [Bound] public Scroller WorldMapPanel = null!;
    [Bound] public Picture chart = null!;

    /// <summary>The arrows. Each shows while there is more of the chart on its side.</summary>
    [Bound] public Node moreLeft = null!, moreRight = null!;

    [Bound] public List<CountryButton> countries = [];
    [Bound] public Node CountryPanel = null!;
    [Bound] public RewardPanel RewardPanel = null!;
    [Bound] public Label TitleLabel = null!;

    public Dictionary<CountryID, string> CountryNameDict = [];
    public CountryID clickID;
    public CountryPanel? CurrCountry;

    public bool inCountry => CurrCountry.Alive();

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.Show_World_Map_Details, refreshWorldMap), (StudyCommand.Search_SC_GetSiteStarInfo_Ret, refreshCountryPanel),
        (StudyCommand.Search_SC_GetSiteStarReward_Ret, OnGetSiteStarRewardRet), (StudyCommand.Read_Plot_Word_Over, OnReadPlotWordOver),
        (StudyCommand.Refresh_Book_Details, AskForSites),
    ];

    public void showWorldMapDetails()
    {
        RoleManager.Request(StudyCommand.Search_CS_GetWinAllSite);
        ShowCountryView(CountryID.none);
        WorldMapPanel.ToStart();
        TitleLabel.Text = DisplayLanguage.Pick("世界地图", "World Map");
    }

    public void showCountry(CountryID country)
    {
        clickID = country;
        AskForSites(null);
    }

    /// <summary>A read story or an answered article may have changed the stars of the open land.</summary>
    public void AskForSites(object? _)
    {
        if (clickID != CountryID.none) RoleManager.Request(StudyCommand.Search_CS_GetSiteStarInfo, (int)clickID);
    }

    [Op]
    public void clickBack()
    {
        if (inCountry) showWorldMapDetails();
        else Node.Above<StudyView>()!.backToBookHouse();
    }

    [Op] public void OnClickMore(int way) => ScrollViewHelper.MoveRelative(WorldMapPanel, -way * Stride);
    [Op] public void ClickGetReward() => RoleManager.Request(StudyCommand.Search_CS_GetSiteStarReward, (int)clickID);

    protected override void OnFrame()
    {
        var (view, middle, half) = (WorldMapPanel.Node.Need<Panel>().Bounds, chart.Node.Position.X, chart.Width / 2);
        moreLeft.Shown = WorldMapPanel.Node.Shown && view.Left > middle - half + Hidden;
        moreRight.Shown = WorldMapPanel.Node.Shown && view.Right < middle + half - Hidden;
    }

    private void refreshWorldMap(object? _)
    {
        CountryNameDict = StudyModule.siteList.ToDictionary(
            site => (CountryID)ColumnText.IntOrZero(site["siteID"]), site => StudyReply.InOwnLanguage(site["siteName"]));
        foreach (var button in countries)
            button.refresh(CountryNameDict.GetValueOrDefault(button.country),
                StudyModule.siteList.Find(site => site["siteID"] == $"{(int)button.country}"));
    }

    private void refreshCountryPanel(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } land || clickID == CountryID.none) return;
        ShowCountryView(clickID);
        TitleLabel.Text = CountryNameDict.GetValueOrDefault(clickID, "");
        RewardPanel.isGetReward = new Reply(payload).Int(2) == 1;
        CurrCountry!.bindReward(RewardPanel);
        CurrCountry.refresh(land.Table("siteStarArr").Rows);
    }

    // Each land has a view of its own; without one the map is shown.
    private void ShowCountryView(CountryID country)
    {
        clickID = country;
        (WorldMapPanel.Node.Shown, RewardPanel.Node.Shown) = (country == CountryID.none, country != CountryID.none);
        if (CurrCountry.Alive() && CurrCountry.country == country) return;
        Node.Above<StudyView>()!.Turn();
        if (CurrCountry.Alive()) CurrCountry.Node.Destroy();
        CurrCountry = country == CountryID.none ? null : StudyData.AddCountryMap(country, CountryPanel);
    }

    private void OnReadPlotWordOver(object? payload)
    {
        if (inCountry && payload is (int plot, (int StarNum, bool))) CurrCountry!.refreshPlot(plot, StarNum);
    }

    private void OnGetSiteStarRewardRet(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } chest) return;
        RewardList.Announce(chest.Items("rewards"));
        AskForSites(null);
    }
}

/// <summary>A land on the sea chart; dark until a story of it is found.</summary>
public class CountryButton : Component
{
    [Bound] public Picture land = null!;
    [Bound] public Label NameButton = null!, stars = null!;

    public CountryID country;

    private bool _isFound;

    /// <param name="site">The land's record, with the stars that its sites have earned.</param>
    public void refresh(string? name, Dictionary<string, string>? site)
    {
        _isFound = name != null;
        (land.Name, NameButton.Text) = ($"land_{(int)country}{(_isFound ? "" : "_dark")}", name ?? "?");
        stars.Node.Parent!.Shown = _isFound;
        stars.Text = $"{site?.GetValueOrDefault("starNum")}/{site?.GetValueOrDefault("starNumMax")}";
    }

    [Op]
    public void click()
    {
        if (_isFound) Node.Above<WorldMapModel>()!.showCountry(country);
        else SiteSprite.SayNotFound();
    }
}
