namespace Lantern.Game.Features.Competition;

/// <summary>The longest unbroken combos of the level just won, beside the victory page.</summary>
public class PassRankViewPanel : UIBasePanel
{
    /// <summary>The list and, while there is none, a hint on how to get onto it.</summary>
    [Bound] public Node sheet = null!, hint = null!;

    [Bound] public RankItem3 myRankItem3 = null!;
    [Bound] public Grid position = null!;

    protected override void RegistEvent() => Listen(CompetitionEvents.Rank_World, ShowLines);

    protected override void OnInit() => ShowLines(null);

    private void ShowLines(object? _)
    {
        var store = RankingVo.Instance;
        if (store.ComboLevel != LevelSelectModelVo.Instance.getCurrentLevelId()) return;
        if (store.dicRankInfolist.GetValueOrDefault(RankType.Lianji) is not { list.Count: > 0 } board) return;
        (sheet.Shown, hint.Shown) = (true, false);
        Contenders.Fill<RankItem3, RankInfo>(position, "RankItem@03", board.list, (line, row) => line.SetInit(row, row.name));
        myRankItem3.SetInit(board.my, DisplayLanguage.Pick("自己", "You"));
    }
}
