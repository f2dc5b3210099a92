namespace Lantern.Game.World;

// Which level comes next and which are open. Level ids grow along the campaign, so they are simply compared.
public partial class LevelSelectModelVo
{
    // A chapter of the encore or of a harder road has the id of the chapter that it repeats, plus this step.
    private const int EncoreStep = 100, HarderStep = 1000;

    private static readonly LevelType[] Roads = [LevelType.Normal, LevelType.Elitist, LevelType.Hell, LevelType.Player];

    /// <summary>The highest won level of a kind, or its first while none is won.</summary>
    public LevelData GetMaxLevelPoint(LevelType kind)
    {
        var (highestWon, first) = Progress(kind);
        return new LevelData(highestWon == 0 ? first : highestWon);
    }

    /// <summary>The next level to play in a kind (None: the current kind); the last won one while the next is closed.</summary>
    public LevelData GetNewsLevelPoint(LevelType kind = LevelType.None)
    {
        if (kind == LevelType.None) kind = curLevelType;
        var won = GetMaxLevelPoint(kind);
        if (Progress(kind).HighestWon == 0) return won;

        var isChapterDone = GetChapterInfoById(won.chapterId)?.isLastEndBoss() == true;
        if (isChapterDone && IsTaught(won.levelId)) return won;
        var levels = LevelsOf(isChapterDone ? won.chapterId + 1 : won.chapterId);
        if (levels.Count == 0) return won;
        var next = new LevelData(levels[isChapterDone ? 0 : (won.levelIndex + 1) % levels.Count]);
        return IsChapterOpen(next) ? next : won;
    }

    /// <summary>The first open level not won yet, on the current road or else on another; if there is none, the last level won.</summary>
    public LevelData GetNextToPlay()
    {
        var here = GetNewsLevelPoint();
        if (IsDue(here) || IsTaught(here.levelId)) return here;
        return Roads.Select(GetNewsLevelPoint).FirstOrDefault(IsDue) ?? here;
    }

    /// <summary>The land that the story leads to next, until its first level is won; null while the player's level is too low.</summary>
    public ChapterDBNode? NewLand =>
        maxNormalLevelId > 0 && GetNewsLevelPoint(LevelType.Normal) is { levelIndex: 0 } first && IsDue(first) ? first.chapterNode : null;

    /// <summary>The level that the chapter map shows first: the target if it is of the current kind, else the next to play.</summary>
    public LevelData GetCurrentLevelPoint() =>
        GetTargetLevelData() is { } target && target.levelType == curLevelType ? target : GetNewsLevelPoint();

    public bool CheckCurElitistChapterOpen(int normalChapterId) => HasPassedGate(normalChapterId + HarderStep, maxNormalLevelId);

    public bool CheckCurPlayerChapterOpen(int normalChapterId) => HasPassedGate(normalChapterId + EncoreStep, maxNormalLevelId);

    public bool CheckCurHellChapterOpen(int eliteChapterId) => HasPassedGate(eliteChapterId + HarderStep, maxElitistLevelId);

    /// <summary>The levels before the highest won one count as won.</summary>
    // Not the current chapter: that is whichever page the chapter map shows.
    public bool HasWon(LevelDBNode level) => isWonLevelByChapterIDAndLevelID(level.chapterId, level.id) || maxNormalLevelId >= level.id;

    /// <summary>Whether the player may enter a level. In a build that is not published, every level is open.</summary>
    public bool CheckLevelOpen(int levelId)
    {
        if (LockFunction.Instance.pass) return true;
        var level = new LevelData(levelId);
        return IsChapterOpen(level) && levelId <= GetNewsLevelPoint(level.levelType).levelId;
    }

    /// <summary>Whether a point of the current chapter is the next level to play, and open.</summary>
    public bool CheckCurPoint(int point)
    {
        var next = GetNewsLevelPoint();
        return next.chapterId == getCurChapterId() && point == next.levelIndex + 1 && IsChapterOpen(next);
    }

    private bool IsDue(LevelData level) =>
        !isWonLevelByChapterIDAndLevelID(level.chapterId, level.levelId) && CheckLevelOpen(level.levelId);

    private bool IsChapterOpen(LevelData level) =>
        level.chapterNode != null && IsGrownFor(level.chapterNode) && level.levelType switch
        {
            LevelType.Player => CheckCurPlayerChapterOpen(level.chapterId - EncoreStep),
            LevelType.Elitist => CheckCurElitistChapterOpen(level.chapterId - HarderStep),
            LevelType.Hell => CheckCurHellChapterOpen(level.chapterId - HarderStep),
            _ => true,
        };

    /// <summary>Whether the player's level is high enough for a chapter. Once a level is won there, the chapter stays open.</summary>
    public bool IsGrownFor(ChapterDBNode chapter) =>
        RoleManager.Instance.GetLevel() >= chapter.limitLevel || getWonLevelsByChapterID(chapter.id) is { Count: > 0 };

    private (int HighestWon, int First) Progress(LevelType kind) => kind switch
    {
        LevelType.None or LevelType.Normal => (maxNormalLevelId, firstNormalLevelId),
        LevelType.Player => (maxPlayerLevelId, firstPlayerLevelId),
        LevelType.Elitist => (maxElitistLevelId, firstElitistLevelId),
        LevelType.Hell => (maxHellLevelId, firstHellLevelId),
        _ => (0, 0),
    };

    private static bool HasPassedGate(int chapterId, int highestWon) => RowOf(chapterId) is { } chapter && highestWon >= chapter.gate;
}
