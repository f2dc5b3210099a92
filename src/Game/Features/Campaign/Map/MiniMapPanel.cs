namespace Lantern.Game.Features.Campaign;

/// <summary>All eight lands at a glance. From here the company travels to any land that it has reached.</summary>
public class MiniMapPanel : UIBaseView
{
    [Bound] public List<ChapterItem> chapterItems = [];

    [Op] public override void OnClose() => Node.Destroy();

    /// <summary>Closes the overview and moves the company to a chapter's city map.</summary>
    public static void TravelTo(int chapterId)
    {
        DispatchMethod.dispatchEvent(CampaignEvents.CC_CloseMiniMap);
        UIManager.Instance.ClosePanel(UIConfig.ChapterTip);
        UIManager.Instance.ClosePanel(UIConfig.MiniMap);
        if (chapterId != LevelSelectModelVo.Instance.getCurChapterId()) MainModule.TravelTo(chapterId);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MiniMapPanel;

    protected override void OnInit()
    {
        foreach (var (item, chapter) in chapterItems.Zip(ConfigManager.Instance.GetAllChapterDBNode())) item.InitChapter(chapter);
    }
}
