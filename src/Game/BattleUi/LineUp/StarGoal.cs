namespace Lantern.Game.BattleUi;

/// <summary>One of a level's three stars with what it asks for.</summary>
public class StarGoal : Component
{
    private const int Victory = 1, Riddles = 32, FirstText = 600000, BeatTheLeader = 210002;

    [Bound] public Picture star = null!;
    [Bound] public Label goal = null!;

    public bool Earned { get; private set; }

    /// <param name="earned">Whether the star of that kind of condition is lit.</param>
    public static void Show(List<StarGoal> goals, LevelDBNode level, Func<int, bool> earned)
    {
        var conditions = level.ResolveStar().ToList();
        foreach (var (place, goal) in goals.Index())
        {
            goal.Node.Shown = place < conditions.Count;
            if (!goal.Node.Shown) continue;
            var (kind, value) = conditions[place];
            goal.Earned = earned(kind);
            goal.star.Name = goal.Earned ? "star_bright" : "star_dark";
            goal.goal.Text = kind == Riddles && level.puzzleID > 0 ? goal.GetText(level.puzzleID)
                : kind == Victory && level.modeList.ContainsKey((int)PveWinType.KillBoss) ? goal.GetText(BeatTheLeader)
                : goal.GetText(FirstText + kind - 1, 0, value);
        }
    }
}
