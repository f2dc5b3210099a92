namespace Lantern.Game.Features.Campaign;

/// <summary>One land of the overview: cleared, the company's present land, newly open, or still in the mist.</summary>
public class ChapterItem : Component
{
    private const float NearFog = 0.8f, FarFog = 0.95f;

    [Bound] public Picture m_ChapterSprite = null!, m_Fog = null!;
    [Bound] public Label m_ChapterLabel = null!, m_starsLabel = null!;
    [Bound] public Node m_FinishChapter = null!, m_NewChapter = null!, m_CurrentChapter = null!, m_LockChapter = null!;
    [Bound] public Grid m_GoodsGrid = null!;
    public ChapterDBNode curChapterDB = null!;

    /// <summary>The furthest chapter that the company may travel to.</summary>
    public static int NextChapter => Campaign.GetNewsLevelPoint(LevelSelectModelVo.LevelType.Normal).chapterId;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;
    private static int PlayerChapter => Campaign.getCurChapterId();
    private int ItemChapter => curChapterDB.id;

    /// <summary>Fills a grid with the goods that a land adds to the idle reward.</summary>
    public static void ShowNewRewards(Grid grid, int chapterId)
    {
        var goods = ConfigManager.Instance.GetAdventureRewardChapterDBNode(chapterId)?.NewReward ?? "";
        foreach (var id in ColumnText.Ints(goods, ",")) ItemIcon.Create(grid.Node).Init(new ItemInfo(id, -1));
        grid.LayOut();
    }

    public void InitChapter(ChapterDBNode row)
    {
        (curChapterDB, Node.Name) = (row, $"ChapterItem{row.id}");
        ChapterInfo();
        ChapterState();
        ChapterAddRewards();
    }

    private void ChapterInfo()
    {
        m_ChapterSprite.Name = $"Chapter{ItemChapter}";
        m_ChapterLabel.Text = $"{ItemChapter}. {this.GetText(curChapterDB.nameID)}";
        m_starsLabel.Text = $"{Campaign.GetChapterInfoById(ItemChapter)?.GetTotalStar() ?? 0}";
    }

    private void ChapterState()
    {
        var (id, furthest) = (ItemChapter, NextChapter);
        m_CurrentChapter.Shown = id == PlayerChapter;
        m_FinishChapter.Shown = id <= furthest && Campaign.GetChapterInfoById(id)?.isLastEndBoss() == true;
        m_NewChapter.Shown = id == furthest && id > PlayerChapter;
        m_LockChapter.Shown = id > furthest;
        m_Fog.Alpha = id == furthest + 1 ? NearFog : FarFog;
    }

    private void ChapterAddRewards() => ShowNewRewards(m_GoodsGrid, ItemChapter);

    [Op] public void OnChapterButton() => UIManager.Instance.OpenPanel(UIConfig.ChapterTip, curChapterDB);

    [Op] public void OnOpenNewChapter() => MiniMapPanel.TravelTo(curChapterDB.id);
}
