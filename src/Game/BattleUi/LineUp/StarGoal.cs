namespace Lantern.Game.BattleUi;

/// <summary>One of a level's three stars with what it asks for.</summary>
public class StarGoal : Component
{
    private const int Riddles = 32;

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
            goal.goal.Text = kind == Riddles && level.puzzleID > 0 ? goal.GetText(level.puzzleID) : DisplayLanguage.Pick(chinese, english);
        }
    }

    private static (string Chinese, string English) Describe(int kind, string value) => kind switch
    {
        1 => ("成功通关", "Win the fight"),
        2 => ("没有人倒下", "Nobody falls"),
        3 => ($"全员生命不低于{value}%", $"All keep {value}% life"),
        4 => ($"{value}秒内通关", $"Win within {value} s"),
        5 => ($"使用{value}次必杀", $"Ultimates used: {value}"),
        6 => ($"连击次数达到{value}", $"Reach a combo of {value}"),
        7 => ($"完美口令{value}次", $"{value} perfect commands"),
        8 => ($"敲准{value}次进攻", $"{value} clean Attacks"),
        9 => ($"敲准{value}次行军", $"{value} clean Marches"),
        10 => ($"敲准{value}次闪避", $"{value} clean Dodges"),
        11 => ($"敲准{value}次换位", $"{value} clean Jumps"),
        12 => ($"敲准{value}次破防", $"{value} clean Breaks"),
        13 => ($"敲准{value}次防御", $"{value} clean Defends"),
        14 => ($"完美进攻{value}次", $"{value} perfect Attacks"),
        15 => ($"完美行军{value}次", $"{value} perfect Marches"),
        16 => ($"完美闪避{value}次", $"{value} perfect Dodges"),
        17 => ($"完美换位{value}次", $"{value} perfect Jumps"),
        18 => ($"完美破防{value}次", $"{value} perfect Breaks"),
        19 => ($"完美防御{value}次", $"{value} perfect Defends"),
        20 => ("以进攻收场", "End with an Attack"),
        21 => ("以防御收场", "End by defending"),
        22 => ("以破防收场", "End with a Break"),
        23 => ("以必杀收场", "End with the ultimate"),
        24 => ($"防住{value}次攻击", $"Defend against {value} blows"),
        25 => ($"破开{value}次防御", $"Break {value} guards"),
        26 => ($"打断{value}次破防", $"Stop {value} breaks"),
        27 => ($"拦下{value}个对手", $"Stop {value} foes"),
        28 => ("不叫太阳", "Call no sun"),
        29 => ("不叫雨", "Call no rain"),
        30 => ("不叫雪", "Call no snow"),
        31 => ("连击不中断", "Never lose the combo"),
        Riddles => ($"答出{value}道谜", $"Riddles solved: {value}"),
        _ => ("隐藏的目标", "A hidden goal"),
    };
}
