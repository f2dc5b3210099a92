using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.World;

/// <summary>The player's progress in one chapter: a record for each level, and which of the three star boxes are claimed.</summary>
public class LevelChapterInfo
{
    private const int Boxes = 3;

    public int chapterId;
    public readonly OrderedDictionary<int, LevelData> _levelMap = [];

    /// <summary>1 for each claimed box; empty until the server has sent the boxes.</summary>
    public List<int> _rewardList = [];

    public LevelChapterInfo(string? text, int chapterId)
    {
        this.chapterId = chapterId;
        if (!string.IsNullOrEmpty(text)) ResetData(text);
    }

    /// <summary>Merges a chapter push: what it does not mention stays as it is.</summary>
    public void ResetData(string text)
    {
        foreach (var record in CSerialize.Decode(text).Values.OfType<ServerTable>())
        {
            if (record.GetValueOrDefault("1") is ServerTable { Count: > 0 } boxes) SaveReward(boxes);
            if (record.GetValueOrDefault("6") is ServerTable levels) SavaLevelStar(levels);
        }
    }

    /// <summary>Reads the numbers of the claimed boxes, which count from 1.</summary>
    public void SaveReward(ServerTable map)
    {
        var claimed = map.Values.Select(Number).ToList();
        _rewardList = [.. Enumerable.Range(1, Boxes).Select(box => claimed.Contains(box) ? 1 : 0)];
    }

    /// <summary>Reads the level records: 1 stars, 2 fights used, 3 foes that may be removed, 4 won.</summary>
    public void SavaLevelStar(ServerTable map)
    {
        foreach (var (key, value) in map)
        {
            if (value is not ServerTable level) continue;
            var stars = ResolveStars(level.GetValueOrDefault("1") as string ?? "0");
            var isWon = level.GetValueOrDefault("4") is "true" or "True" or "TRUE";
            var (fights, removals) = (Number(level.GetValueOrDefault("2")), Number(level.GetValueOrDefault("3")));
            _levelMap[Number(key)] = new LevelData(Number(key), stars, fights, removals, isWon);
        }
    }

    /// <summary>Reads a star text "kind|value,kind|value"; "0" stands for no stars.</summary>
    public static Dictionary<int, float> ResolveStars(string value)
    {
        var stars = new Dictionary<int, float>();
        foreach (var piece in value.Split(','))
        {
            if (piece.Split('|') is [var kind, var text, ..] && float.TryParse(text, out var reached)) stars[Number(kind)] = reached;
        }
        return stars;
    }

    /// <summary>A number of a chapter text, cut to a whole one: -1 when it is empty, 0 when absent or unreadable.</summary>
    public static int Number(object? value) => value is "" ? -1 : double.TryParse(value?.ToString(), out var number) ? (int)number : 0;

    public LevelData? GetStarByLevelId(int levelId, bool create = false)
    {
        if (create && !_levelMap.ContainsKey(levelId)) _levelMap[levelId] = new LevelData(levelId);
        return GetLevelDataByLevelId(levelId);
    }

    public LevelData? GetLevelDataByLevelId(int levelId) => _levelMap.GetValueOrDefault(levelId);

    /// <summary>
    /// Whether the chapter's closing levels are won: its bosses, or without any its elites, or without those its captains.
    /// </summary>
    public bool isLastEndBoss()
    {
        LevelDBNode.LevelType[] ranks = [LevelDBNode.LevelType.boss, LevelDBNode.LevelType.elite, LevelDBNode.LevelType.caption];
        return ranks.Select(getLevels).FirstOrDefault(levels => levels.Count > 0)?.All(level => level.isWon) ?? true;
    }

    /// <summary>The levels that hang from a level and are not won yet.</summary>
    public List<LevelData> getAliveChildrenLevel(int levelID) =>
        Master(levelID) is { } master && HasChildren(master) ? Children(levelID, false) : [];

    /// <summary>-1 for a level of another chapter, -2 for one from which no level can hang.</summary>
    public int getAliveChildrenLevelCount(int levelID, bool isWon = false) =>
        Master(levelID) is not { } master ? -1 : HasChildren(master) ? Children(levelID, isWon).Count : -2;

    public List<LevelData> getEliteLevel() => getLevels(LevelDBNode.LevelType.elite);

    public List<LevelData> getLevels(LevelDBNode.LevelType levelType) => [.. _levelMap.Values.Where(level => level.Is(levelType))];

    public bool isTheKindLevel(int levelID, LevelDBNode.LevelType levelType) => GetLevelDataByLevelId(levelID)?.Is(levelType) == true;

    public bool isWonByLevelID(int levelID) => GetLevelDataByLevelId(levelID)?.isWon == true;

    public List<LevelData> GetAllWonLevelDataByLevelId() => [.. _levelMap.Values.Where(level => level.isWon)];

    public bool HaveGetedReward(int index) => _rewardList.ElementAtOrDefault(index) != 0;

    public int GetTotalStar() => _levelMap.Values.Sum(level => level.levelStarMap.Count);

    private LevelData? Master(int levelId)
    {
        if (!_levelMap.TryGetValue(levelId, out var level)) MyDebug.LogError($"此关卡{levelId}不包含本章节中{chapterId}");
        return level;
    }

    private List<LevelData> Children(int masterId, bool isWon) =>
        [.. _levelMap.Values.Where(level => level.isWon == isWon && level.levelNode?.masterLevel == masterId)];

    private static bool HasChildren(LevelData level) => level.levelNode != null && !level.Is(LevelDBNode.LevelType.normal);
}
