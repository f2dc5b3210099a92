namespace Lantern.Game.Features.Competition;

/// <summary>One place of an activity: who holds it, the score, and the goods or words that go with it.</summary>
public class ActivityRewardsItem : Component
{
    private const int RankText = 310009, ScoreText = 310010;

    [Bound] public Label rank = null!, playerName = null!, score = null!;
    [Bound] public Grid goods = null!;

    public void SetInit(ArenaActivityRankingInfo row)
    {
        rank.Text = this.GetText(RankText, 0, row.ranking);
        playerName.Text = row.name == "" ? ArenaActivityVo.Said(row.description) : Contenders.Name(row.name);
        score.Text = row.scroe > 0 ? this.GetText(ScoreText, 0, row.scroe) : "";
        RewardList.Show(goods, row.goodList);
    }
}
