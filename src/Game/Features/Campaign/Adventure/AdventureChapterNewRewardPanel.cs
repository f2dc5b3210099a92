namespace Lantern.Game.Features.Campaign;

/// <summary>Shows the goods that a new land adds to the idle reward. It is opened with the chapter's id.</summary>
public class AdventureChapterNewRewardPanel : UIBaseView
{
    [Bound] public Grid tableRewards = null!;

    [Op] public void OnClickConfirm() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureChapterNewRewardPanel;

    protected override void OnInit()
    {
        if (_data is int chapter) ChapterItem.ShowNewRewards(tableRewards, chapter);
    }
}
