namespace Lantern.Game.Story;

/// <summary>Plays the steps of a level's story one after another, until the level has been won with a star.</summary>
public class StoryVo : Singleton<StoryVo>
{
    private const string ToldKey = "Story";
    private const float OpeningSeconds = 1;

    /// <summary>The steps of each level in their order, and every step by its id.</summary>
    public readonly Dictionary<int, List<StoryDBNode>> storyMap = [];
    public readonly Dictionary<int, StoryDBNode> storyConfigMap = [];

    /// <summary>The level whose story runs; 0 when none does.</summary>
    public int curLevelId;

    public int curSubIndex;
    public BaseViewStoryObserve? curStoryTarget;

    /// <summary>No story starts for the rest of the run.</summary>
    public bool StoryStop;

    /// <summary>The units that a story has introduced: the victory page must not do so again.</summary>
    public readonly HashSet<int> Introduced = [];

    private readonly List<BaseViewStoryObserve> _begun = [];
    private Routine? _restart;
    private Tree? _guide;

    /// <summary>The level is won, and its result page waits for the story.</summary>
    public bool IsAfterVictory { get; private set; }

    /// <summary>A lesson at the start of this level holds the story back until it is over.</summary>
    public static bool closeStroy =>
        GuideVo.Instance(0) is { curGuideTarget: LevelStartGuideObserver { HoldsStory: true }, WaitsForItsLevel: false };

    public static bool IsBeforeTheFirstBeat => FightManager.Current is { elapsedTime: < OpeningSeconds };

    /// <summary>Somebody is about to speak before the first beat, so no tap counts yet.</summary>
    public bool IsAboutToOpen => IsBeforeTheFirstBeat && _begun.Exists(static step => step.IsAboutToOpen);

    /// <summary>The mirror scene that stands in for the units.</summary>
    public Node? curCloneSpace;

    public List<StoryDBNode>? curStoryGroup => storyMap.GetValueOrDefault(curLevelId);

    public StoryDBNode? curStoryNode => curStoryGroup?.ElementAtOrDefault(curSubIndex);

    /// <summary>
    /// Called behind the loading page, so it also reads the tables that the steps need. The foes rest until the first step is over, unless
    /// its trigger depends on them.
    /// </summary>
    public void StartStory(int levelId)
    {
        if (closeStroy) return;
        Revert();
        if (StoryStop) return;
        BeginScenes(levelId);
        if (GetStoryNodesByLevelId(levelId) is { } steps && CheckHasGuide(levelId, steps)) initStory(levelId, steps);
    }

    private void initStory(int levelId, List<StoryDBNode> steps)
    {
        ConfigManager.Instance.GetAllDialogueDBNode();
        curLevelId = levelId;
        if (!StoryObserveUtils.NeedsFoes(steps[0])) StopMonsterBehaviorNotWeather();
        StartStep(0);
    }

    /// <summary>The foes and the story's own tree rest. The weather does not.</summary>
    public void StopMonsterBehaviorNotWeather()
    {
        _restart?.Stop();
        PVEObjectsManager.Instance.DisableAllBehaviorNotWeather(true);
        if (_guide.Alive()) _guide.Pause();
    }

    /// <param name="startTreeTime">How many milliseconds they rest on.</param>
    public void StartMonsterAllBehavior(int startTreeTime)
    {
        _restart?.Stop();
        if (startTreeTime > 0)
        {
            _restart = DelayFixed.getInstance.RunFunctionForSeconds(
                _StartMonsterAllBehavior, ScreenElements.getInstance?.Node, startTreeTime / 1000f);
        }
        else _StartMonsterAllBehavior();
    }

    private void _StartMonsterAllBehavior()
    {
        if (!PVEManager.Instance.isPveGameOver) PVEObjectsManager.Instance.EnableBehavior();
        if (_guide.Alive()) _guide.Resume();
    }

    public void DoNextGuide() => StartStep(curSubIndex + 1);

    /// <summary>Goes to the steps after the victory, past any that still wait for their moment. False when there are none.</summary>
    public bool HasLevelEndStory()
    {
        var first = curStoryGroup?.FindIndex(curSubIndex, step => StoryObserveUtils.KindOf(step) == StoryType.LevelEnd) ?? -1;
        if (first < 0) return false;
        IsAfterVictory = true;
        if (first != curSubIndex) StartStep(first);
        DispatchMethod.dispatchEvent(StoryEvents.UI_PVE_VICTORY_TO_STORY);
        return true;
    }

    public void StopStory()
    {
        var step = curStoryTarget;
        curStoryTarget = null;
        step?.EndStory(false);
    }

    public void StoryComplete() => StoryStop = true;

    /// <summary>Plays one step beside the level's story; null if the table has no such step.</summary>
    public BaseViewStoryObserve? StartSingleStep(int storyID) => GetStoryDBNodeById(storyID) is { } row ? CreateStoryObserve(row) : null;

    public bool IsShowing(int storyID) => _begun.Exists(step => step.getId == storyID && step.IsShowing);

    public static bool IsTold(int storyID) => LocalDateManager.GetBoolById(ToldKey + storyID);

    public static void NoteTold(int storyID) => LocalDateManager.SetBoolById(ToldKey + storyID, true);

    /// <summary>The same, but only once for each player, since the step interrupts a battle.</summary>
    public BaseViewStoryObserve? StartOnce(int storyID)
    {
        if (IsTold(storyID) || StartSingleStep(storyID) is not { } step) return null;
        step.Shown = () => NoteTold(storyID);
        return step;
    }

    public StoryDBNode? GetStoryDBNodeById(int storyID)
    {
        InitStoryMap();
        return storyConfigMap.GetValueOrDefault(storyID);
    }

    /// <summary>Ends the level's story.</summary>
    public void gotoEndGuide()
    {
        StopStory();
        var leadsToResult = IsAfterVictory;
        (curLevelId, curSubIndex, IsAfterVictory) = (0, 0, false);
        if (leadsToResult) DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_END_TO_PVE_VICTORY);
    }

    public override void Revert()
    {
        IsAfterVictory = false;         // a player who leaves the level gets no result
        gotoEndGuide();
        _begun.ForEach(step => step.EndStory(false));
        _begun.Clear();
        _restart?.Stop();
        if (_guide.Alive()) _guide.Node.Destroy();
        StoryDoAnimation.StopPause();
    }

    public List<StoryDBNode>? GetStoryNodesByLevelId(int levelId)
    {
        InitStoryMap();
        return storyMap.GetValueOrDefault(levelId);
    }

    private void InitStoryMap()
    {
        if (storyMap.Count > 0) return;
        foreach (var step in ConfigManager.Instance.GetAllStoryDBNode().OrderBy(step => step.id))
        {
            storyMap.TryAdd(step.LevelId, []);
            storyMap[step.LevelId].Add(step);
            storyConfigMap[step.id] = step;
        }
    }

    // A story that is bound to a line of the tutorial plays with that line.
    private static bool CheckHasGuide(int levelId, List<StoryDBNode> steps) => steps.Find(step => step.GuidId != 0) is { } bound
        ? bound.GuidId == GuideVo.Instance(0).curSystemGuideId
        : ChechLevelStar(levelId);

    /// <summary>The level has not been won yet.</summary>
    private static bool ChechLevelStar(int levelId) => LevelSelectModelVo.Instance.RecordOf(levelId).levelStarMap.Count == 0;

    private void StartStep(int index)
    {
        StopStory();
        curSubIndex = index;
        if (curStoryNode is { } step) curStoryTarget = CreateStoryObserve(step);
        else gotoEndGuide();
    }

    private BaseViewStoryObserve CreateStoryObserve(StoryDBNode row)
    {
        var step = StoryObserveUtils.GetObserveAction(row);
        _begun.Add(step);
        step.StartStory();
        return step;
    }

    // The scenes that belong to a level, but to no order: each waits for its own trigger, unless the level has a tree that starts them.
    private void BeginScenes(int levelId)
    {
        const int PerLevel = 10;
        if (!GuideVo.isTeaching || !ChechLevelStar(levelId)) return;
        var tree = $"Story_{levelId}@01";
        if (Content.HasTemplate(tree)) _guide = Content.Make(tree, ScreenElements.getInstance?.Node)?.Below<Tree>().FirstOrDefault();
        else GetStoryNodesByLevelId(0)?.FindAll(scene => scene.id / PerLevel == levelId).ForEach(scene => StartOnce(scene.id));
    }
}
