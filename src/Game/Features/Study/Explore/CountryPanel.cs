namespace Lantern.Game.Features.Study;

/// <summary>The view of one land, with its sites, whose stars fill the chest beside it.</summary>
public class CountryPanel : Component
{
    [Bound] public Node SitePanel = null!;

    public CountryID country;
    public int currStarNum, sumStarNum;

    private RewardPanel vRewardPanel = null!;

    public List<SiteSprite> SiteList => SitePanel.Below<SiteSprite>(hidden: true);

    public void bindReward(RewardPanel chest) => vRewardPanel = chest;

    public void refresh(List<ReplyTable> sites)
    {
        foreach (var (place, site) in SiteList.Index())
        {
            site.Node.Shown = place < sites.Count;
            if (site.Node.Shown) site.refresh(sites[place], $"site_{(int)country}_{place + 1}");
        }
        (currStarNum, sumStarNum) = (sites.Sum(site => site.Int("starNum")), SiteSprite.MostStars * sites.Count);
        refreshStar();
        StudyData.playCountryBgm(country, Math.Max(0, sites.FindLastIndex(site => site.Flag("isHave"))));
    }

    /// <summary>The stars of the site that holds a story have changed.</summary>
    public void refreshPlot(int PlotID, int StarNum)
    {
        if (SiteList.Find(site => site.getPlot().Exists(plot => plot["plotID"] == $"{PlotID}")) is not { } site) return;
        currStarNum += StarNum - site.getStartNum();
        site.setStarNum(StarNum);
        refreshStar();
    }

    protected override void OnShown() => StudyModule.CurrCountryID = country;

    protected override void OnHidden()
    {
        StudyModule.CurrCountryID = CountryID.none;
        StudyData.CleanCountryBgm();
    }

    private void refreshStar() => vRewardPanel.refresh(currStarNum, sumStarNum);
}

/// <summary>A site of a land. It holds stories or, with a "studyID", the questions of an article.</summary>
public class SiteSprite : Component
{
    public const int MostStars = 3;

    [Bound] public Picture LightSprite = null!;
    [Bound] public Label title = null!;
    [Bound] public Picture StarSprite1 = null!, StarSprite2 = null!, StarSprite3 = null!;

    public bool isLock;

    private List<Dictionary<string, string>> plotList = [];
    private int starNum;

    private string _studyId = "", _picture = "";

    public static void SayNotFound() =>
        Tips.CreateTipsText(DisplayLanguage.Pick("这里还没去过。回书房，转一下地球仪。", "You have not been here yet. Spin the globe in the study."));

    public List<Dictionary<string, string>> getPlot() => plotList;
    public int getStartNum() => starNum;

    private Picture[] Stars => [StarSprite1, StarSprite2, StarSprite3];

    public void refresh(ReplyTable site, string picture)
    {
        (plotList, _studyId, _picture) = (site.Table("plotArr").Records, site["studyID"], picture);
        foreach (var plot in site.Table("plotArr").Rows)
        {
            StudyModule.checkHistory(plot.Int("plotID"), (int)site.Number("scoreAve"));
            if (site.Flag("isHave")) StudyModule.MakeUp(plot.Int("plotID"), site.Number("scoreAve"));
        }
        title.Text = StudyReply.InOwnLanguage(site["name"]);
        setStarNum(site.Int("starNum"));
        setIsLock(!site.Flag("isHave"));
    }

    public void setIsLock(bool isLock)
    {
        (this.isLock, LightSprite.Name) = (isLock, isLock ? _picture + "_dark" : _picture);
        foreach (var star in Stars) star.Node.Shown = !isLock;
    }

    public void setStarNum(int nStar)
    {
        starNum = nStar;
        foreach (var (place, star) in Stars.Index()) star.Name = place < nStar ? "star_bright" : "star_dark";
    }

    [Op]
    public void clickSite()
    {
        if (isLock) SayNotFound();
        else if (_studyId != "") DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Answer_Page, _studyId);
        else DispatchMethod.dispatchEvent(StudyCommand.Show_Plot_Dialog, plotList);
    }
}

/// <summary>The chest that all stars of a land open.</summary>
public class RewardPanel : Component
{
    [Bound] public Slider ProgressInsideSprite = null!;
    [Bound] public Label ProgressLabel = null!;
    [Bound] public Node BoxCloseSprite = null!, BoxCanOpenSprite = null!, BoxOpenSprite = null!;

    public bool isGetReward;

    public void refresh(int currStar, int sumStar)
    {
        (ProgressInsideSprite.Value, ProgressLabel.Text) = ((float)currStar / Math.Max(1, sumStar), $"{currStar}/{sumStar}");
        (BoxCloseSprite.Shown, BoxOpenSprite.Shown) = (!isGetReward, isGetReward);
        BoxCanOpenSprite.Shown = !isGetReward && currStar >= sumStar;
    }
}
