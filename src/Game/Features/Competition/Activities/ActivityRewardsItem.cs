namespace Lantern.Game.Features.Competition;

/// <summary>One place of an activity: who holds it, the score, and the goods or words that go with it.</summary>
public class ActivityRewardsItem : Component
{
    private const int RankText = 310009;

    [Bound] public Label rank = null!, playerName = null!, score = null!;
    [Bound] public Grid goods = null!;

    public void SetInit(ArenaActivityRankingInfo row, int scoreText)
    {
        rank.Text = row.ranking > 0 ? this.GetText(RankText, 0, row.ranking) : "";
        playerName.Text = row.name == "" ? ExtensionManager.Said(row.description) : Contenders.Name(row.name);
        score.Text = row.scroe > 0 ? this.GetText(scoreText, 0, row.scroe) : "";
        RewardList.Show(goods, row.goodList);
    }
}
