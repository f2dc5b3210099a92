namespace Lantern.Game.BattleUi;

/// <summary>A rise to another tier of the arena.</summary>
/// <param name="isAward">The tier's reward was given at an earlier rise.</param>
/// <param name="Ranking">0 when the player is on no board.</param>
public record Paragraph(bool isAward, int currentScore, int HighestScore, int Ranking,
    int AwardGold = 0, int AwardGem = 0, int AwardCoin = 0)
{
    public int currentId => ArenaModelVo.Instance.GetRankIdByArenaScore(currentScore);
    public string currentParagraph => "[b]" + ArenaModelVo.Instance.TierName(currentScore);
    public string HighestParagraph => "[b]" + ArenaModelVo.Instance.TierName(HighestScore);

    /// <summary>Null when the settlement's numbers report no rise.</summary>
    public static Paragraph? Of(List<int>? change) => change switch
    {
        [1, var score, var highest, var ranking, var gold, var gems, var coins, ..] =>
            new(false, score, highest, ranking, gold, gems, coins),
        [2, var score, var highest, var ranking, ..] => new(true, score, highest, ranking),
        _ => null,
    };
}

/// <summary>Shows the new tier with its emblem and its reward; a tap closes it.</summary>
public class UI_PVPRankUpgradeView : UIBaseView
{
    public const string Template = "UI_PVPRankUpgrade@01";

    private const int RankingText = 10007, NotRankedText = 1031;
    private const float EmblemDelay = 0.5f;

    [Bound] public Label m_curRankName = null!, m_maxRankName = null!, m_rankingNumber = null!;
    [Bound] public Node m_awaed = null!;
    [Bound] public Picture m_effect = null!;

    /// <summary>Small emblems that fly from the large one.</summary>
    [Bound] public Particles m_effectIcon_1 = null!;

    [Bound] public Grid m_grid = null!;

    [Op]
    public void OnClick()
    {
        ArenaModelVo.Instance.isRankUpgrade = false;
        Node.Destroy();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsLevelUp;

    protected override void OnInit()
    {
        if (Paragraph.Of(_data as List<int>) is not { } rise) return;
        (m_curRankName.Text, m_maxRankName.Text) = (rise.currentParagraph, rise.HighestParagraph);
        m_rankingNumber.Text = rise.Ranking == 0 ? this.GetText(NotRankedText) : this.GetText(RankingText, 0, rise.Ranking);
        (m_awaed.Shown, m_effect.Name) = (rise.isAward, ArenaModelVo.EmblemOf(rise.currentId));
        m_effectIcon_1.Name = m_effect.Name;
        Later(() => m_effectIcon_1.Node.Shown = true, EmblemDelay);
        (int Item, int Count)[] rewards =
            [(GoodsID.Gold, rise.AwardGold), (GoodsID.Diamond, rise.AwardGem), (GoodsID.Sports_GOODS_ID, rise.AwardCoin)];
        foreach (var (item, count) in rewards.Where(reward => reward.Count > 0))
            BagGoodItem.Create(m_grid.Node).Init(GoodsVO.Of(item, count));
        m_grid.LayOut();
    }
}
