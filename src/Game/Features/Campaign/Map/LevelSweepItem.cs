namespace Lantern.Game.Features.Campaign;

/// <summary>The row of one run in the results of a sweep.</summary>
public class LevelSweepItem : Component
{
    private const int FightText = 170011;

    [Bound] public RewardItem m_rewardItem = null!;
    [Bound] public Label m_nameTf = null!, m_expTf = null!, m_goldTf = null!;

    public void InitUI(SweepRewardData fight, int index)
    {
        m_nameTf.SetText(FightText, 0, index + 1);
        (m_expTf.Text, m_goldTf.Text) = ($"+{fight.exp}", $"+{fight.coin}");
        m_rewardItem.InitRewards(fight.commonRewards);
    }
}
