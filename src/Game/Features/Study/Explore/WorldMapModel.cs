namespace Lantern.Game.Features.Study;

/// <summary>The lands of the study map, as the server numbers them.</summary>
public enum CountryID { none, Appleshire, Clockhaven, WindmillLow, Inkwood, TeapotIsle, WhaleBay, Snowbell, KitePeaks }

/// <summary>The sea chart with the lands found so far, and the one land that is open.</summary>
public class WorldMapModel : StudyPart
{
    [Bound] public Node WorldMapPanel = null!;
    [Bound] public List<CountryButton> countries = [];
    [Bound] public CountryPanel CountryPanel = null!;
    [Bound] public Label TitleLabel = null!;

    public Dictionary<CountryID, string> CountryNameDict = [];
    public CountryID clickID;

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.Show_World_Map_Details, refreshWorldMap), (StudyCommand.Search_SC_GetSiteStarInfo_Ret, refreshCountryPanel),
        (StudyCommand.Search_SC_GetSiteStarReward_Ret, OnGetSiteStarRewardRet), (StudyCommand.Read_Plot_Word_Over, AskForSites),
        (StudyCommand.Refresh_Book_Details, AskForSites),
    ];

    public void showWorldMapDetails()
    {
        RoleManager.Request(StudyCommand.Search_CS_GetWinAllSite);
        (clickID, WorldMapPanel.Shown, CountryPanel.Node.Shown) = (CountryID.none, true, false);
        TitleLabel.Text = DisplayLanguage.Pick("世界地图", "World Map");
    }

    public void showCountry(CountryID country)
    {
        clickID = country;
        AskForSites(null);
    }

    /// <summary>Whatever may have changed the stars of the open land asks for them again.</summary>
    public void AskForSites(object? _)
    {
        if (clickID != CountryID.none) RoleManager.Request(StudyCommand.Search_CS_GetSiteStarInfo, (int)clickID);
    }

    [Op]
    public void clickBack()
    {
        if (CountryPanel.Node.Shown) showWorldMapDetails();
        else Node.Above<StudyView>()!.backToBookHouse();
    }

    [Op] public void ClickGetReward() => RoleManager.Request(StudyCommand.Search_CS_GetSiteStarReward, (int)clickID);

    private void refreshWorldMap(object? _)
    {
        CountryNameDict =
            StudyModule.siteList.ToDictionary(site => (CountryID)ColumnText.IntOrZero(site["siteID"]), site => site["siteName"]);
        foreach (var button in countries) button.refresh(CountryNameDict.GetValueOrDefault(button.country));
    }

    private void refreshCountryPanel(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } land || clickID == CountryID.none) return;
        (WorldMapPanel.Shown, CountryPanel.Node.Shown) = (false, true);
        TitleLabel.Text = CountryNameDict.GetValueOrDefault(clickID, "");
        CountryPanel.refresh(clickID, land.Table("siteStarArr").Rows, isClaimed: new Reply(payload).Int(2) == 1);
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
    [Bound] public Label NameButton = null!;

    public CountryID country;

    private bool _isFound;

    public void refresh(string? name)
    {
        _isFound = name != null;
        (land.Name, NameButton.Text) = ($"land_{(int)country}{(_isFound ? "" : "_dark")}", name ?? "?");
    }

    [Op]
    public void click()
    {
        if (_isFound) Node.Above<WorldMapModel>()!.showCountry(country);
        else SiteSprite.SayNotFound();
    }
}
