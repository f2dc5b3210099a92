namespace Lantern.Game.Features.Competition;

/// <summary>The longest unbroken combos of the level just won, beside the victory page.</summary>
public class PassRankViewPanel : UIBasePanel
{
    private const int Lines = 5;

    [Bound] public Node sheet = null!;
    [Bound] public Grid position = null!;

    protected override void RegistEvent() => Listen(CompetitionEvents.Rank_World, ShowLines);

    protected override void OnInit() => ShowLines(null);

    private void ShowLines(object? _)
    {
        var store = RankingVo.Instance;
        if (store.ComboLevel != LevelSelectModelVo.Instance.getCurrentLevelId()) return;
        if (store.dicRankInfolist.GetValueOrDefault(RankType.Lianji) is not { list.Count: > 0 } board) return;
        sheet.Shown = true;
        var rows = board.list.Take(Lines - 1).Append(board.my).Where(row => row.rank != RankInfo.NotListed).DistinctBy(row => row.roldId);
        Contenders.Fill<Label, RankInfo>(
            position, "RankItem@03", rows, (line, row) => line.Text = $"{row.rank}. {row.name} ×{row.lianjiNumber}");
    }
}
