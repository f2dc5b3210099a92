namespace Lantern.Game.Story;

/// <summary>Plays the steps of a level's story one after another, until the level has been won with a star.</summary>
public class StoryVo : Singleton<StoryVo>
{
    public readonly Dictionary<int, List<StoryDBNode>> storyMap = [];

    /// <summary>The level whose story runs; 0 when none does.</summary>
    public int curLevelId;

    public int curSubIndex;
    public BaseViewStoryObserve? curStoryTarget;

    /// <summary>No story starts for the rest of the run.</summary>
    public bool StoryStop;

    private readonly List<BaseViewStoryObserve> _singleSteps = [];

    /// <summary>The level is won, and its result page waits for the story.</summary>
    public bool IsAfterVictory { get; private set; }

    public List<StoryDBNode>? curStoryGroup => storyMap.GetValueOrDefault(curLevelId);

    public StoryDBNode? curStoryNode => curStoryGroup?.ElementAtOrDefault(curSubIndex);

    /// <summary>Called behind the loading page, where it also reads what the steps will need.</summary>
    public void StartStory(int levelId)
    {
        Revert();
        if (StoryStop || GetStoryNodesByLevelId(levelId) is not { } steps || !IsDue(levelId, steps)) return;
        ConfigManager.Instance.GetAllDialogueDBNode();
        curLevelId = levelId;
        StartStep(0);
    }

    public void DoNextGuide() => StartStep(curSubIndex + 1);

    /// <summary>Goes to the steps after the victory, past any that still wait for their moment. False when there are none.</summary>
    public bool HasLevelEndStory()
    {
        var first = curStoryGroup?.FindIndex(curSubIndex, step => StoryObserveUtils.KindOf(step) == StoryType.LevelEnd) ?? -1;
        if (first < 0) return false;
        IsAfterVictory = true;
        if (first != curSubIndex) StartStep(first);
        return true;
    }

    public void StopStory()
    {
        var step = curStoryTarget;
        curStoryTarget = null;
        step?.EndStory(false);
    }

    public void StoryComplete() => StoryStop = true;

    /// <summary>Plays one step beside the level's story; none when the table has no such step.</summary>
    public BaseViewStoryObserve? StartSingleStep(int storyID)
    {
        if (GetStoryDBNodeById(storyID) is not { } row) return null;
        var step = StoryObserveUtils.GetObserveAction(row);
        _singleSteps.Add(step);
        step.StartStory();
        return step;
    }

    public StoryDBNode? GetStoryDBNodeById(int storyID) =>
        ConfigManager.Instance.GetAllStoryDBNode().FirstOrDefault(step => step.id == storyID);

    /// <summary>Ends the level's story.</summary>
    public void gotoEndGuide()
    {
        StopStory();
        (curLevelId, curSubIndex, IsAfterVictory) = (0, 0, false);
    }

    public override void Revert()
    {
        gotoEndGuide();
        _singleSteps.ForEach(step => step.EndStory(false));
        _singleSteps.Clear();
        StoryDoAnimation.StopPause();
    }

    public List<StoryDBNode>? GetStoryNodesByLevelId(int levelId)
    {
        if (storyMap.Count == 0)
        {
            foreach (var level in ConfigManager.Instance.GetAllStoryDBNode().OrderBy(step => step.id).GroupBy(step => step.LevelId))
                storyMap[level.Key] = [.. level];
        }
        return storyMap.GetValueOrDefault(levelId);
    }

    // A story that is bound to a line of the tutorial plays with that line.
    private static bool IsDue(int levelId, List<StoryDBNode> steps) => steps.Find(step => step.GuidId != 0) is { } bound
        ? bound.GuidId == GuideVo.Instance(0).curSystemGuideId
        : LevelSelectModelVo.Instance.RecordOf(levelId).levelStarMap.Count == 0;

    private void StartStep(int index)
    {
        StopStory();
        curSubIndex = index;
        if (curStoryNode is { } step) (curStoryTarget = StoryObserveUtils.GetObserveAction(step)).StartStory();
        else gotoEndGuide();
    }
}
