namespace Lantern.Game.BattleUi;

/// <summary>The banner of a won arena fight, with the points gained and the way to the next tier.</summary>
public class BattlePvpPage : Component
{
    private const int PointsText = 40001;

    [Bound] public Label m_rewardScoreTf = null!, m_nextRankNameTf = null!, m_percentScoreTf = null!;
    [Bound] public Picture m_progressFg = null!;

    /// <summary>A fight for no points, as between friends, shows the banner alone.</summary>
    public void SetDate(int before, int now)
    {
        var arena = ArenaModelVo.Instance;
        var next = arena.PvpRankList.Find(tier => tier.point > now);
        m_rewardScoreTf.Node.Parent!.Shown = now != before;
        SetRewardScore(now - before);
        SetNextRankName(arena.TierName(next?.point ?? now));
        SetScorePercent(arena.GetRankNodeByArenaScore(now)?.point ?? 0, now, next?.point ?? now);
    }

    public void SetRewardScore(int gained) => m_rewardScoreTf.Text = $"{this.GetText(PointsText)} +{gained}";

    public void SetNextRankName(string name) => m_nextRankNameTf.Text = name;

    public void SetScorePercent(int tierBegins, int score, int tierEnds)
    {
        m_progressFg.Amount = tierEnds > tierBegins ? (float)(score - tierBegins) / (tierEnds - tierBegins) : 1;
        m_percentScoreTf.Text = $"{score}/{tierEnds}";
    }
}
