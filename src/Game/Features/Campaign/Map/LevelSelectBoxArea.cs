namespace Lantern.Game.Features.Campaign;

/// <summary>The chapter's stars, as a bar that leads past its three boxes.</summary>
public class LevelSelectBoxArea : Component
{
    private const int StarsPerLevel = 3;

    [Bound] public List<LevelTreasureBox> m_treatureBoxes = [];
    [Bound] public Slider m_progress = null!;
    [Bound] public Label m_total = null!;

    public void InitTreasureBox()
    {
        var campaign = LevelSelectModelVo.Instance;
        var chapter = campaign.getCurChapterId();
        var total = campaign.GetChapterInfoById(chapter)?.GetTotalStar() ?? 0;
        m_total.Text = $"{total}/{StarsPerLevel * LevelSelectModelVo.LevelsOf(chapter).Count}";
        m_progress.Value = Math.Min(1, (float)total / campaign.limitBoxLevels[^1]);
        foreach (var (index, box) in m_treatureBoxes.Index())
        {
            box.InitBoxSprite(campaign.limitBoxLevels[index], index);
            box.ResetStar(total, campaign.CheckBoxRewardGeted(chapter, index));
        }
    }
}
