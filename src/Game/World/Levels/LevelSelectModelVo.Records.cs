using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.World;

// What the server has reported about each chapter.
public partial class LevelSelectModelVo
{
    /// <summary>Whether any chapter data has been read.</summary>
    public bool isInit;
    public Dictionary<int, LevelChapterInfo> _chapterMap = [];

    /// <summary>The highest won level of each kind; 0 while none is won.</summary>
    public int maxNormalLevelId, maxElitistLevelId, maxHellLevelId, maxPlayerLevelId;
    public int phyValue, progressVal;

    public LevelChapterInfo? GetChapterInfoById(int chapterId, bool create = false)
    {
        if (create && !TrialManager.IsTrialChapter(chapterId)) _chapterMap.TryAdd(chapterId, new LevelChapterInfo(null, chapterId));
        return _chapterMap.GetValueOrDefault(chapterId);
    }

    /// <summary>
    /// Reads a chapter push: 2 chapter id, 3 highest won level, 4 stamina, 5 progress. The chapter's record reads the rest.
    /// </summary>
    public void SaveChapter(string text)
    {
        isInit = true;
        var chapterId = 0;
        int? highestWon = null;
        foreach (var (key, value) in CSerialize.Decode(text).Values.OfType<ServerTable>().SelectMany(record => record))
        {
            if (value is not string) continue;
            var number = LevelChapterInfo.Number(value);
            switch (key)
            {
                case "2": chapterId = number; break;
                case "3": highestWon = number; break;
                case "4": phyValue = number; break;
                case "5": progressVal = number; break;
            }
        }

        // Only now is the chapter id known. Without it, the level would count as one of the normal campaign.
        if (highestWon is { } level && chapterId >= 0) SetMaxLevelId(chapterId, level);
        GetChapterInfoById(chapterId, true)!.ResetData(text);
        DispatchMethod.dispatchEvent(CampaignEvents.CC_ChangeProgress);
    }

    /// <summary>Records a won level as the highest of its kind.</summary>
    public void SetMaxLevelId(int chapterId, int levelId)
    {
        if (TrialManager.IsTrialChapter(chapterId)) return;
        switch (chapterId)
        {
            case >= 0 and < 100:
                maxNormalLevelId = levelId;
                DispatchMethod.dispatchEvent(CampaignEvents.UI_UPDATE_MAX_LEVEL_ID, levelId);
                break;
            case > 100 and < 1000: maxPlayerLevelId = levelId; break;
            case > 1000 and < 2000: maxElitistLevelId = levelId; break;
            case > 2000: maxHellLevelId = levelId; break;
        }
        GetChapterInfoById(chapterId, true)!.GetLevelDataByLevelId(levelId)?.isWon = true;
    }

    /// <summary>The player's record of a level; a blank one while the server has sent none.</summary>
    public LevelData RecordOf(int levelId)
    {
        var blank = new LevelData(levelId);
        return GetChapterInfoById(blank.chapterId)?.GetLevelDataByLevelId(levelId) ?? blank;
    }

    /// <summary>How many foes the player may drag off that level's stage.</summary>
    public void AllowEdits(int levelId, int count) =>
        GetChapterInfoById(new LevelData(levelId).chapterId, create: true)!.GetStarByLevelId(levelId, create: true)!.editCount = count;

    /// <summary>Whether a star box can be claimed on a road or, with None, on any.</summary>
    public bool HasBoxToClaim(LevelType kind)
    {
        foreach (var (id, chapter) in _chapterMap)
        {
            if (kind != LevelType.None && (id < (int)kind || id >= (int)kind + ChapterCount)) continue;
            var stars = 0;
            foreach (var level in chapter._levelMap) stars += level.Value.levelStarMap.Count;
            for (var box = 0; box < limitBoxLevels.Length; box++)
            {
                if (stars >= limitBoxLevels[box] && !chapter.HaveGetedReward(box)) return true;
            }
        }
        return false;
    }

    /// <summary>Counts fights of the swept level as used.</summary>
    public void ResetLevelTimes(int times) => RecordOf(sweptLevelId).levelCount += times;

    public bool isWonLevelByChapterIDAndLevelID(int chapterId, int levelId) =>
        GetChapterInfoById(chapterId)?.isWonByLevelID(levelId) == true;

    public List<LevelData>? getWonLevelsByChapterID(int chapterId) => GetChapterInfoById(chapterId)?.GetAllWonLevelDataByLevelId();

    public List<LevelData>? getLevelsByChapterId(int chapterId, LevelDBNode.LevelType rowType) =>
        GetChapterInfoById(chapterId)?.getLevels(rowType);

    public bool isTheKindLevel(int chapterId, int levelId, LevelDBNode.LevelType rowType) =>
        GetChapterInfoById(chapterId)?.isTheKindLevel(levelId, rowType) == true;

    public List<LevelData>? getEliteLevelChapterID(int chapterId) => GetChapterInfoById(chapterId)?.getEliteLevel();

    public List<LevelData>? getAliveChildrenLevel(int chapterId, int levelId) =>
        GetChapterInfoById(chapterId)?.getAliveChildrenLevel(levelId);

    public int getAliveChildrenLevelCount(int chapterId, int levelId, bool isWon = false) =>
        GetChapterInfoById(chapterId)?.getAliveChildrenLevelCount(levelId, isWon) ?? -1;

    public bool CheckBoxRewardGeted(int chapterId, int boxIndex) => GetChapterInfoById(chapterId)?.HaveGetedReward(boxIndex) == true;
}
