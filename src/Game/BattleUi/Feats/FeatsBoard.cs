namespace Lantern.Game.BattleUi;

/// <summary>
/// On the victory page: the best feats, some still to earn, and the box for an unbroken combo. A tap opens the whole list.
/// </summary>
public class FeatsBoard : Component
{
    private const float RowSeconds = 0.12f, RattleSeconds = 0.5f;

    /// <summary>Shown as feats to try next to a player who has few: every player can earn them.</summary>
    private static readonly VictoryType[] Hints = [VictoryType.乘胜追击, VictoryType.无伤, VictoryType.神速];

    [Bound] public Label tier = null!, score = null!, more = null!;
    [Bound] public List<FeatLine> rows = [];
    [Bound] public Picture box = null!;
    [Bound] public Node boxLight = null!, boxMissed = null!;
    [Bound] public Grid boxGoods = null!;

    private static VictoryModuleVo Feats => VictoryModuleVo.Instance;

    [Op]
    public void OnOpenList() => UIManager.Instance.OpenPanel(VictoryPanel.ITEM_PATH);

    /// <summary>Fills the board row by row. <paramref name="rest"/> makes the pauses, or none once the player is in a hurry.</summary>
    public IEnumerator<Rest> Present(Func<float, Rest> rest)
    {
        var hasBox = VictoryPanel.HasBox;
        var award = Feats.isHaveDate ? Feats.m_VictoryRewardDBNode : VictoryModuleVo.ScanfVictoryRewardDBNode(Feats.VictoryScore);
        // The title for the score that is shown beside it.
        if (VictoryModuleVo.ScanfVictoryRewardDBNode(Feats.VictoryScore) is { } praise) tier.SetText(praise.titleID);
        score.Text = $"{Feats.VictoryScore}";
        (box.Node.Shown, boxMissed.Shown) = (true, !hasBox);
        box.Name = hasBox && award != null ? award.StartBox : "small_locked";
        Node.Shown = true;

        var best = Feats.VictoryFinishFlag.OrderByDescending(id => ConfigManager.Instance.getGetViceoryDBNode(id)!.integral).ToList();
        var shown = best.Select(id => (Id: id, Earned: true))
            .Concat(Hints.Select(hint => (Id: (int)hint, Earned: false)).ExceptBy(best, hint => hint.Id));
        foreach (var (row, feat) in rows.Zip(shown))
        {
            row.Show(feat.Id, feat.Earned);
            yield return rest(RowSeconds);
        }
        if (best.Count > rows.Count)
            more.Text = DisplayLanguage.Pick($"还有 {best.Count - rows.Count} 项", $"and {best.Count - rows.Count} more");
        if (!hasBox || award == null) yield break;

        yield return rest(RattleSeconds);
        box.Node.StopTweens();
        (box.Node.Angles, box.Name, boxLight.Shown) = (Vector3.Zero, award.EndBox, true);
        BattleResultPanel.PlaySound("reward_gain_01_001");
        foreach (var reward in Feats.BoxReward)
        {
            var cell = RewardCell.OfGoods(boxGoods.Node, reward.id, reward.count);
            cell.m_name.Node.Shown = false;
            boxGoods.LayOut();
            yield return rest(RowSeconds);
        }
    }
}

/// <summary>One line of the board: a feat with its points or, dimmed, how to earn one that is missing.</summary>
public class FeatLine : Component
{
    private const float DimAlpha = 0.85f;

    [Bound] public Picture star = null!;
    [Bound] public Label feat = null!, how = null!, points = null!;

    public void Show(int id, bool isEarned)
    {
        if (ConfigManager.Instance.getGetViceoryDBNode(id) is not { } row) return;
        star.Name = isEarned ? "star_bright" : "star_dark";
        feat.Text = isEarned ? this.GetText(row.nameID) : "";
        how.Text = isEarned ? "" : this.GetText(row.tipsID);
        points.Text = $"+{row.integral}";
        (Node.Alpha, Node.Shown) = (isEarned ? 1 : DimAlpha, true);
    }
}
