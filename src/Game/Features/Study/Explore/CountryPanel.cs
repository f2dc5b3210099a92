namespace Lantern.Game.Features.Study;

/// <summary>A land with its sites, their stars, and the chest that all of them open.</summary>
public class CountryPanel : Component
{
    /// <summary>The music of each land, from the first on.</summary>
    private static readonly string[] Music =
        ["study_a1", "study_a2", "study_a1", "study_b1", "study_a1", "study_a2", "study_b1", "study_b1"];

    [Bound] public Picture page = null!, chest = null!;
    [Bound] public List<SiteSprite> SiteList = [];
    [Bound] public Slider ProgressInsideSprite = null!;
    [Bound] public Label ProgressLabel = null!;
    [Bound] public Node BoxCanOpenSprite = null!;

    public void refresh(CountryID country, List<ReplyTable> sites, bool isClaimed)
    {
        (StudyModule.CurrCountryID, page.Name) = (country, $"page_{(int)country}");
        if (country != CountryID.none) KesuSound.getInstance?.Play(this, Music[(int)country - 1]);
        foreach (var (place, site) in SiteList.Index())
        {
            site.Node.Shown = place < sites.Count;
            if (site.Node.Shown) site.refresh(sites[place], $"site_{(int)country}_{place + 1}");
        }

        var (earned, possible) = (sites.Sum(site => site.Int("starNum")), SiteSprite.MostStars * sites.Count);
        (ProgressInsideSprite.Value, ProgressLabel.Text) = ((float)earned / Math.Max(1, possible), $"{earned}/{possible}");
        (chest.Name, BoxCanOpenSprite.Shown) = (isClaimed ? "chest-open" : "chest-gold", !isClaimed && earned >= possible);
    }

    protected override void OnHidden()
    {
        StudyModule.CurrCountryID = CountryID.none;
        KesuSound.getInstance?.GiveBack(this);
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
        (LightSprite.Name, title.Text) = (isLock ? picture + "_dark" : picture, site["name"]);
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
