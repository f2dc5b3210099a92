namespace Lantern.Game.World;

/// <summary>The player's record of one level. Made from an id alone, it only says where the level stands in the campaign.</summary>
public class LevelData
{
    public int chapterId, levelId;

    /// <summary>The place in the chapter's list of levels, from 0; -1 when the list lacks it.</summary>
    public int levelIndex;

    /// <summary>The stars earned: the kind of each condition and the value reached.</summary>
    public Dictionary<int, float> levelStarMap;

    /// <summary>Fights used today.</summary>
    public int levelCount;

    /// <summary>How many foes may still be dragged off the stage.</summary>
    public int editCount;
    public bool isWon;
    public LevelDBNode? levelNode;
    public ChapterDBNode? chapterNode;
    public LevelSelectModelVo.LevelType levelType;

    public LevelData(int levelId, Dictionary<int, float>? starList = null, int count = 0, int editCount = 0, bool isWon = false)
    {
        this.levelId = levelId;
        this.editCount = editCount;
        levelStarMap = starList ?? [];
        levelCount = count;
        levelNode = ConfigManager.Instance.getLevelByDBNode(levelId);
        if (levelNode == null) return;

        this.isWon = isWon;
        chapterId = levelNode.chapterId;
        chapterNode = ConfigManager.Instance.GetChapterDBNode(chapterId);
        levelIndex = LevelSelectModelVo.LevelsOf(chapterId).IndexOf(levelId);
        levelType = (int?)chapterNode?._mode switch
        {
            1 => LevelSelectModelVo.LevelType.Normal,
            2 => LevelSelectModelVo.LevelType.Elitist,
            3 => LevelSelectModelVo.LevelType.Hell,
            4 => LevelSelectModelVo.LevelType.Player,
            _ => LevelSelectModelVo.LevelType.None,
        };
    }

    /// <summary>The number of levels in the chapter.</summary>
    public int levelCounts => chapterNode?._levelId.Count ?? 0;

    public int FightsLeft => Math.Max((levelNode?.passLimit ?? 0) - levelCount, 0);

    public bool Is(LevelDBNode.LevelType rowType) => levelNode?.levelType == (int)rowType;

    public override string ToString() =>
        $"chapterId:{chapterId} levelId:{levelId} levelIndex:{levelIndex} levelCounts:{levelCounts} levelStarMap:{levelStarMap.Count}";
}
