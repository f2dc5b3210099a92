namespace Lantern.Game.BattleUi;

/// <summary>One of a level's three stars with what it asks for.</summary>
public class StarGoal : Component
{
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
            var (chinese, english) = Describe(kind, value);
            goal.goal.Text = DisplayLanguage.Pick(chinese, english);
        }
    }

    private static (string Chinese, string English) Describe(int kind, string value) => kind switch
    {
        1 => ("成功通关", "Win the fight"),
        2 => ("没有人倒下", "Nobody falls"),
        3 => ($"全员生命不低于{value}%", $"All keep {value}% life"),
        4 => ($"{value}秒内通关", $"Win within {value} s"),
        5 => ($"使用{value}次必杀", $"Use {value} ultimates"),
        6 => ($"连击次数达到{value}", $"Reach a combo of {value}"),
        7 => ($"完美口令{value}次", $"{value} perfect commands"),
        31 => ("连击不中断", "Never lose the combo"),
        _ => ("隐藏的目标", "A hidden goal"),
    };
}
