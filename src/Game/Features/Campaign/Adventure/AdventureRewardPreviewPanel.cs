namespace Lantern.Game.Features.Campaign;

/// <summary>The goods that each land adds to the idle reward.</summary>
public class AdventureRewardPreviewPanel : UIBaseView
{
    [Bound] public List<AdventureRewardPreviewItem> items = [];

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureRewardPreviewPanel;

    protected override void OnInit()
    {
        foreach (var (item, chapter) in items.Zip(ConfigManager.Instance.GetAllAdventureRewardChapterDBNode().Keys.Order()))
            item.Init(chapter);
    }
}

/// <summary>One land in this list.</summary>
public class AdventureRewardPreviewItem : Component
{
    private const int TitleText = 11520046;

    [Bound] public Label labelTitle = null!;
    [Bound] public Picture land = null!;
    [Bound] public Grid gridRewards = null!;

    public void Init(int chapterId)
    {
        labelTitle.SetText(TitleText, 0, chapterId);
        (land.Name, land.Gray) = ($"Chapter{chapterId}", chapterId > AdventureVo.Area);
        ChapterItem.ShowNewRewards(gridRewards, chapterId);
    }
}
