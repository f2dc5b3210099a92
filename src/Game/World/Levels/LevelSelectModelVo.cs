namespace Lantern.Game.World;

/// <summary>The campaign: which level is the current one, how far the player has come, and what is open.</summary>
[Lasts(One.Login)]
public partial class LevelSelectModelVo : Singleton<LevelSelectModelVo>, IProgress
{
    /// <summary>The kinds of campaign. The value of each is the id of its first chapter.</summary>
    public enum LevelType { None = 0, Normal = 1, Player = 101, Elitist = 1001, Hell = 2001 }

    public enum SweepType { One = 1, Ten = 10 }

    public enum PageType { ChapterPage = 1, DetailPage = 2 }

    public readonly int firstPlayerLevelId = 101, firstNormalLevelId = 1001, firstElitistLevelId = 20001, firstHellLevelId = 30001;

    /// <summary>The star totals at which the three boxes of a chapter open.</summary>
    public readonly int[] limitBoxLevels = [6, 12, 18];

    /// <summary>Whether the tutorial's present step belongs to a level. Set by the tutorial.</summary>
    [Lasts(One.Run, "said once, at the start")] public static Func<int, bool> IsTaught = _ => false;

    /// <summary>The level on which the chapter map is to open; 0 for none.</summary>
    public int targetLevelId;
    public LevelType curLevelType = LevelType.Normal;

    /// <summary>The place of the current chapter within its kind, from 0.</summary>
    public int curPage;

    /// <summary>The place of the current level within its chapter, from 1.</summary>
    public int curPoint = 1;
    public PageType curPageType = PageType.ChapterPage;

    /// <summary>Won levels whose monsters have yet to fade in the city.</summary>
    public List<int> willWinLevelIds = [];
    public bool m_resetFightCount, isInDetailPanel;

    /// <summary>The count and the level of the last sweep that was asked for. By its answer, another level's page may be open.</summary>
    public int SweepTimes, sweptLevelId;

    /// <summary>The player's level when that sweep was asked for: the new one arrives before the results do.</summary>
    public int levelBeforeSweep;
    public TaskJump m_TaskJump = new();

    /// <summary>The positions in campaign and trial that the server reports for the analytics.</summary>
    public int lastCurLevel, trialCurLevel, lastMaxLevel, trialMaxLevel;

    private int _ChapterCount;

    /// <summary>How many chapters each kind has.</summary>
    public int ChapterCount => _ChapterCount > 0 ? _ChapterCount
        : _ChapterCount = ConfigManager.Instance.GetAllChapterDBNode().Count(chapter => chapter.id < (int)LevelType.Player);

    public int maxChapterId => ChapterCount + (int)curLevelType - 1;

    /// <summary>Opens the chapter map, at a level and page if given, else where it was last.</summary>
    public void OpenMap(int? level = null, PageType? page = null)
    {
        (targetLevelId, curPageType) = (level ?? targetLevelId, page ?? curPageType);
        DispatchMethod.dispatchEvent(CoreEvents.LEVEL_SELECT_ADD);
    }

    /// <summary>The level ids of a chapter, in order; empty for an unknown chapter.</summary>
    public static List<int> LevelsOf(int chapterId) =>
        RowOf(chapterId)?._levelId.ConvertAll(CommonTool.ToInt32) ?? [];

    public int getCurChapterId(bool isMainScene = false) => isMainScene ? 0 : (int)curLevelType + curPage;

    public void setCurChapterId(int chapterId)
    {
        curLevelType = chapterId switch
        {
            < (int)LevelType.Player => LevelType.Normal,
            < (int)LevelType.Elitist => LevelType.Player,
            < (int)LevelType.Hell => LevelType.Elitist,
            _ => LevelType.Hell,
        };
        if (chapterId > 0) curPage = chapterId - (int)curLevelType;
    }

    /// <summary>Moves to a level of the current chapter, or to its first when it has no such level. A negative id moves nothing.</summary>
    public void setCurLevelId(int levelId, bool isMainScene = false)
    {
        if (levelId >= 0) curPoint = Math.Max(LevelsOf(getCurChapterId(isMainScene)).IndexOf(levelId), 0) + 1;
    }

    /// <summary>The id of the current level; -1 when there is none.</summary>
    public int getCurrentLevelId(bool isMainScene = false) => LevelAt(getCurChapterId(isMainScene), curPoint);

    public int getCurrentLevelId(int point) => LevelAt(Math.Max(getCurChapterId(), 1), point);

    public LevelDBNode? GetCurrentLevelDBNode() =>
        getCurrentLevelId() is var id and >= 0 ? ConfigManager.Instance.getLevelByDBNode(id) : null;

    public int getMaxLevelId(bool isMainScene = false) => LevelsOf(getCurChapterId(isMainScene)).LastOrDefault(-1);

    public void SetTargetLevelId(int levelId) =>
        targetLevelId = curLevelType == LevelType.Normal && IsTaught(maxNormalLevelId) ? 0 : levelId;

    public int GetTargetLevelId() => targetLevelId;

    public LevelData? GetTargetLevelData() => targetLevelId == 0 ? null : new LevelData(targetLevelId);

    /// <summary>Aims at a level only if it has a star already; otherwise at none.</summary>
    public void ResetTargetLevelId(int levelId)
    {
        var record = GetChapterInfoById(new LevelData(levelId).chapterId)?.GetLevelDataByLevelId(levelId);
        targetLevelId = record?.levelStarMap.Count > 0 && !IsTaught(levelId) ? levelId : 0;
    }

    public void saveLastCurLevel(int level) => lastCurLevel = level;
    public void saveTrialCurLevel(int level) => trialCurLevel = level;
    public void saveLastMaxLevel(int level) => lastMaxLevel = Math.Max(lastMaxLevel, level);
    public void saveTrialMaxLevel(int level) => trialMaxLevel = Math.Max(trialMaxLevel, level);

    // Kept fast, since a battle finds its fight by this, dozens of times a frame.
    private static int LevelAt(int chapterId, int point) =>
        RowOf(chapterId)?._levelId.ElementAtOrDefault(point - 1) is { } id ? CommonTool.ToInt32(id) : -1;

    private static ChapterDBNode? RowOf(int chapterId) => TrialManager.IsTrialChapter(chapterId)
        ? ConfigManager.Instance.GetTrialChapterDBNode(chapterId)
        : ConfigManager.Instance.GetChapterDBNode(chapterId);
}
