namespace Lantern.Game.Features.Campaign;

/// <summary>Shows the goods that a new land adds to the idle reward. It is opened with the chapter's id.</summary>
public class AdventureChapterNewRewardPanel : UIBaseView
{
    [Bound] public Grid tableRewards = null!;
    [Bound] public Label goodsName = null!;

    [Op] public void OnClickConfirm() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureChapterNewRewardPanel;

    protected override void OnInit()
    {
        if (_data is not int chapter) return;
        ChapterItem.ShowNewRewards(tableRewards, chapter);
        goodsName.Text = string.Join("  ", tableRewards.Node.Below<ItemIcon>().Select(icon => GoodsLook.Name(icon.goodsVo!)));
    }
}
