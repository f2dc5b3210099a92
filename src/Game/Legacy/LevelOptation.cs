namespace Lantern.Game.Legacy;

/// <summary>The kinds of level of the stand-alone drum game.</summary>
public enum LevelType { SiegeLevel, HuntingLevel, DefendLevel, FleeLevel, Boss }

/// <summary>A wave of enemies by their kinds, and the seconds until the next; 0 after the last.</summary>
public record DefendList(int[] intList, float nextTime);

/// <summary>The time and the stage of each level. A time of 0 is no limit; the counts number the backdrop and the stage.</summary>
public record GameOptation(int levelCount, float levelTime, int bgCount = 0, int tableCount = 0)
{
    public static readonly GameOptation[] GameLevel =
    [
        .. Enumerable.Range(0, 10).Select(level => new GameOptation(level, 0, level, level)),
        new(10, 0, 0, 11), new(11, 0, 1, 4), new(12, 180, 3, 6), new(13, 0, 11, 8), new(14, 0, 4, 7), new(15, 0, 2, 3), new(16, 0, 9, 9),
        new(17, 0, 5, 5), new(18, 0, 9, 9), new(19, 0, 3, 6), new(20, 0, 2, 3), new(21, 0, 6, 12), new(22, 0, 12, 2), new(23, 0, 12, 2),
        .. Enumerable.Range(24, 6).Select(spare => new GameOptation(spare, 0)),
    ];
}

/// <summary>The levels of the stand-alone drum game. All tables go by level, from 0.</summary>
public static class LevelOptation
{
    /// <summary>An army at the start: the class of each unit.</summary>
    public record PlayerStart(int[] players);

    // Two levels share each piece of music.
    private static readonly int[][] MusicPairs =
        [[0, 1], [2, 15], [3, 16], [4, 19], [5, 13], [6, 17], [7, 10], [8, 21], [9, 12], [11, 22], [14, 23], [18, 20]];

    /// <summary>The stem of the music: "start" follows it for the opening, "loop" for the rest.</summary>
    public static readonly string[] BgName =
        Table(35, level => Array.Find(MusicPairs, pair => pair.Contains(level)) is [var a, var b] ? $"Stage{a:00}_{b:00}" : "");

    public static readonly float[] LevelPx = [-236, 53, 340, 161, -115, -380, -163, 43, 311, 358];
    public static readonly float[] LevelPy = [130, 130, 46, -60, -100, 130, 70, -92, -108, 100];
    public static readonly string[] LevelShowTip = Table(10, level => $"tip{level + 1}");
    public static readonly int[] WeatherLevel = Table(45, _ => -1);
    public static readonly LevelType[] LevelTypes = Array.ConvertAll(Digits("002143021421004301243004000000"), kind => (LevelType)kind);

    public static readonly int[] LevelGold =
        [10, 20, 40, 40, 70, 60, 30, 80, 60, 120, 80, 50, 120, 100, 220, 90, 120, 80, 100, 300, 120, 150, 140, 500, .. Table(12, _ => 50)];

    public static readonly PlayerStart[] playerlevel = Armies(
        "01", "01", "011", "0111", "021111", "01122", "01122", "011122", "0111122", "01111122", "0111222", "011222", "01111222",
        "01111222", "011122222", "0322211", "0112222233", "011222233", "0112222", "0112223333", "0111122223", "01122222333",
        "011223333333", "0111122223333", "0", "0");

    public static readonly PlayerStart[] enemyLevel = Armies(
        "01", "011", "1111", "011111", "01111", "011111", "021111", "022222", "03111222", "011222", "022222", "03111222", "0112233",
        "0112222", "01122333", "033333", "011122233", "02222222", "03333333", "011223333", "0111222333", "01122333333",
        "01122222233", "0111122223333", "0", "0");

    /// <summary>Only the levels of defence have waves.</summary>
    public static readonly DefendList[][] EnemyLists = Table(24, level => level switch
    {
        2 => Waves(("0", 5), ("11", 10), ("01", 15), ("211", 15), ("201", 0)),
        7 or 10 => Waves(("3", 5), ("66", 10), ("56", 12), ("666", 20), ("466", 20), ("656", 20), ("5666", 25), ("34566", 0)),
        18 => Waves(("35", 5), ("366", 5), ("466", 5), ("5666", 8), ("3466", 10), ("36466", 10), ("001111", 13), ("001112", 10),
            ("011022", 15), ("345666666", 0)),
        _ => [],
    });

    private static T[] Table<T>(int levels, Func<int, T> entry) => [.. Enumerable.Range(0, levels).Select(entry)];
    private static int[] Digits(string text) => [.. text.Select(digit => digit - '0')];
    private static PlayerStart[] Armies(params string[] armies) => Array.ConvertAll(armies, army => new PlayerStart(Digits(army)));

    private static DefendList[] Waves(params (string Kinds, float Next)[] waves) =>
        Array.ConvertAll(waves, wave => new DefendList(Digits(wave.Kinds), wave.Next));
}
