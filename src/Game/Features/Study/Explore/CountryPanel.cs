namespace Lantern.Game.Features.Study;

/// <summary>The view of one land, with its sites.</summary>
public class CountryPanel : Component
{
    [Bound] public List<SiteSprite> SiteList = [];

    public CountryID country;

    /// <summary>Answers the stars that are earned and those that can be.</summary>
    public (int Earned, int Possible) refresh(List<ReplyTable> sites)
    {
        foreach (var (place, site) in SiteList.Index())
        {
            site.Node.Shown = place < sites.Count;
            if (site.Node.Shown) site.refresh(sites[place], $"site_{(int)country}_{place + 1}");
        }
        StudyData.playCountryBgm(country, Math.Max(0, sites.FindLastIndex(site => site.Flag("isHave"))));
        return (sites.Sum(site => site.Int("starNum")), SiteSprite.MostStars * sites.Count);
    }

    protected override void OnShown() => StudyModule.CurrCountryID = country;

    protected override void OnHidden()
    {
        StudyModule.CurrCountryID = CountryID.none;
        StudyData.CleanCountryBgm();
    }
}

/// <summary>A site of a land. It holds stories or, with a "studyID", the questions of an article.</summary>
public class SiteSprite : Component
{
    public const int MostStars = 3;

    [Bound] public Picture LightSprite = null!;
    [Bound] public Label title = null!;
    [Bound] public List<Picture> stars = [];

    public List<Dictionary<string, string>> plotList = [];
    public bool isLock;

    private string _studyId = "";

    public static void SayNotFound() =>
        Tips.CreateTipsText(DisplayLanguage.Pick("这里还没去过。回书房，转一下地球仪。", "You have not been here yet. Spin the globe in the study."));

    public void refresh(ReplyTable site, string picture)
    {
        (plotList, isLock, _studyId) = (site.Table("plotArr").Records, !site.Flag("isHave"), site["studyID"]);
        foreach (var plot in site.Table("plotArr").Rows) StudyModule.checkHistory(plot.Int("plotID"), (int)site.Number("scoreAve"));
        (LightSprite.Name, title.Text) = (isLock ? picture + "_dark" : picture, StudyReply.InOwnLanguage(site["name"]));
        foreach (var (place, star) in stars.Index())
            (star.Node.Shown, star.Name) = (!isLock, place < site.Int("starNum") ? "star_bright" : "star_dark");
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
    [Bound] public Picture chest = null!;
    [Bound] public Slider ProgressInsideSprite = null!;
    [Bound] public Label ProgressLabel = null!;
    [Bound] public Node BoxCanOpenSprite = null!;

    public void refresh(int currStar, int sumStar, bool isGetReward)
    {
        (ProgressInsideSprite.Value, ProgressLabel.Text) = ((float)currStar / Math.Max(1, sumStar), $"{currStar}/{sumStar}");
        (chest.Name, BoxCanOpenSprite.Shown) = (isGetReward ? "chest-open" : "chest-gold", !isGetReward && currStar >= sumStar);
    }
}
