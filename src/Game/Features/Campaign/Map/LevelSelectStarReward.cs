/*
 * Shows the goods of one star box and lets the player claim them. OnInit takes the box's index,
 * remembers the chapter and fills the grid once; ResetUI then works out the state of the box and
 * its button. It runs again at each UI_RESET_STAR_REWARD, which LevelSelectPanel sends after
 * refreshing its chapter, so an open page follows a claim once the new data is in.
 */
namespace Lantern.Game.Features.Campaign;

/// <summary>What a star box of the current chapter holds, and the button that claims it. It is opened with the box's index.</summary>
public class LevelSelectStarReward : UIBaseView
{
    public const string ITEM_PATH = "LevelSelectStarReward@01";
    private const int Captions = 170010, ClaimCaption = 12, ClaimedCaption = 14, TooFewCaption = 15;

    public enum RewardType { Lock, Getting, Getted }

    [Bound] public Label m_starNumberTf = null!, m_getButtonTf = null!;
    [Bound] public Node m_haveGetedSp = null!;
    [Bound] public Picture m_box = null!, m_button = null!;
    [Bound] public Grid m_UIGrid = null!;
    public RewardType curRewardType;

    private int _index, _chapterId;

    /// <summary>The chapter's stars, and how many open the box.</summary>
    private int _totalStar, _myShowStar;

    private bool _isGeted;

    [Op]
    public void onClickGetButton()
    {
        // The claim only sends the index; the state stays Getting until ResetUI reads a changed
        // record.
        if (curRewardType == RewardType.Getting) DispatchMethod.dispatchEvent(CampaignEvents.CS_GetSpecialReward, _index);
        else OnClose();
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepRewardPanel;

    protected override void RegistEvent() => Listen(CampaignEvents.UI_RESET_STAR_REWARD, ResetUI);

    protected override void OnInit()
    {
        (_index, _chapterId) = (_data as int? ?? 0, LevelSelectModelVo.Instance.getCurChapterId());
        var chapter = ConfigManager.Instance.GetChapterDBNode(_chapterId)!;
        // Ids and counts are parallel lists, paired by place; an id without a count gets no cell.
        foreach (var (id, count) in chapter._itemDrop[_index].Zip(chapter._itemDropCount[_index]))
            RewardCell.OfGoods(m_UIGrid.Node, CommonTool.ToInt32(id), CommonTool.ToInt32(count)).ExplainOnTap(CommonTool.ToInt32(id));
        m_UIGrid.LayOut();
        ResetUI(null);
    }

    private void ResetUI(object? _)
    {
        var campaign = LevelSelectModelVo.Instance;
        (_totalStar, _myShowStar) = (campaign.GetChapterInfoById(_chapterId)?.GetTotalStar() ?? 0, campaign.limitBoxLevels[_index]);
        // A claimed box is Getted whatever the stars say. Otherwise, with 12 needed, 9 stars give
        // Lock and 12 give Getting.
        _isGeted = campaign.CheckBoxRewardGeted(_chapterId, _index);
        (curRewardType, var caption) = _isGeted ? (RewardType.Getted, ClaimedCaption)
            : _totalStar < _myShowStar ? (RewardType.Lock, TooFewCaption) : (RewardType.Getting, ClaimCaption);
        m_getButtonTf.SetText(Captions, caption);
        // In both grey states a tap on the button closes the page instead of claiming.
        m_button.Gray = curRewardType != RewardType.Getting;
        m_haveGetedSp.Shown = _isGeted;
        m_starNumberTf.Text = $"{_totalStar}/{_myShowStar}";
        m_box.Name = LevelTreasureBox.PictureOf(_index, _totalStar >= _myShowStar, _isGeted);
    }
}
