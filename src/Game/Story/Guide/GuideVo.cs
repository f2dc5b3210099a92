namespace Lantern.Game.Story;

/// <summary>The progress of one line of the tutorial: a cursor over the system guides and their steps. Line 0 is the main one.</summary>
public partial class GuideVo
{
    /// <summary>The system guide id of a line that has ended or was declined.</summary>
    public const int Finished = 100;

    private const string LevelButton = "LevelBtn";
    private const int MainLine = 0, HomeLine = 1;

    public static readonly OrderedDictionary<int, GuideVo> mInstances = [];

    public readonly int currentLineID;

    /// <summary>A step of this line is showing its target.</summary>
    public bool isPlaying;

    public int curSystemGuideId, curSubIndex;

    /// <summary>The step at which the line was restored; it does not follow the line.</summary>
    public int curGuideId;

    public IGuideObserve? curGuideTarget;

    /// <summary>How many keys of the taught command are done.</summary>
    public int KeyInputIndex;

    private GuideVo(int line) => currentLineID = line;

    /// <summary>Reads the flag of the line made last; writes that of every line.</summary>
    public static bool isAllPlaying
    {
        get => mInstances.Count > 0 && mInstances.GetAt(mInstances.Count - 1).Value.isPlaying;
        set
        {
            foreach (var line in mInstances.Values) line.isPlaying = value;
        }
    }

    /// <summary>Some line shows a step: no other step may show meanwhile.</summary>
    public static bool IsAnyPlaying
    {
        get
        {
            foreach (var line in mInstances.Values)
                if (line.isPlaying) return true;
            return false;
        }
    }

    /// <summary>The setting that lets levels and occasions start steps of their own.</summary>
    public static bool isTeaching => LocalDateManager.GetBool(LocalKey.Teaching, true);

    /// <summary>The line is active. Switching it off stops its running step.</summary>
    public bool IsUseGuide
    {
        get;
        set
        {
            field = value;
            if (!value) StopGuide();
        }
    } = true;

    public SystemGuideDBNode? curSystemGuideNode => GetSystemGuideDBNode(curSystemGuideId);

    /// <summary>The running function-open step, else the step at the cursor; never a step of another line.</summary>
    public GuideDBNode? curGuideNode => _functionStep?.guideLineID == currentLineID ? _functionStep
        : StepAt(curSubIndex) is { } step && step.guideLineID == currentLineID ? step : null;

    /// <summary>The last system guide that has a step of this line.</summary>
    private int LastGuide =>
        ConfigManager.Instance.GetAllSystemGuideDBNode().Values.Where(IsOwn).Select(guide => guide.id).DefaultIfEmpty().Max();
    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    public static GuideVo Instance(int id)
    {
        if (!mInstances.TryGetValue(id, out var line)) mInstances[id] = line = new GuideVo(id);
        return line;
    }

    /// <summary>Starts the line where it stands, or switches it off when it is past its end.</summary>
    public void InitData()
    {
        IsUseGuide = curSystemGuideId <= LastGuide;
        if (!IsUseGuide) return;
        curSystemGuideId = Math.Max(curSystemGuideId, 1);
        StartGuide();
    }

    public void StartGuide()
    {
        if (!IsUseGuide || curSystemGuideNode is not { } guide || curSubIndex >= guide.guideIdList.Count) return;
        StopGuide();
        if (curSubIndex == guide.guideIdList.Count - 1) TakeFunctionStep();
        RunCurrentStep();
    }

    /// <summary>Moves to the next step, saves the place and starts the step.</summary>
    public void DoNextGuide()
    {
        if (!IsUseGuide || curSystemGuideNode is not { } guide || WaitsForItsLevel) return;
        curSubIndex++;
        if (curGuideNode is { } step) SDKDataManager.tutorial_complete(curSystemGuideId, step.id);
        if (curSubIndex >= guide.guideIdList.Count) LeaveSystemGuide();

        if (curGuideNode?.finishInfo == LevelButton && !UIManager.Instance.IsInMainView(false))
        {
            KeepToServer(false);
            curSubIndex++;
        }

        if (curSystemGuideId > LastGuide)
        {
            IsUseGuide = false;
            curSystemGuideId = Finished;
            SaveEnd(EndedFlag);
            return;
        }
        KeepToServer(false);
        StopGuide();
        RunCurrentStep();
    }

    /// <summary>Ends the running step without moving on.</summary>
    public void StopGuide()
    {
        var running = curGuideTarget;
        curGuideTarget = null;
        DispatchMethod.removeEvent(CampaignEvents.UI_GET_CHAPTER_DATA, CkechLevelId);
        if (running?.IsEnd() == false) running.EndGuide(false);
    }

    /// <summary>The player goes on into the tutorial, or declines it.</summary>
    public void FirstGuideComplete(bool needGuide)
    {
        if (needGuide)
        {
            if (curGuideNode != null) DoNextGuide();
            return;
        }
        IsUseGuide = false;
        Revert();
        SaveEnd(DeclinedFlag);

        // The main line starts all others but the home's, so they end with it. Yuanxiao can't fall ill until the home's line ends.
        if (currentLineID == MainLine)
            foreach (var line in mInstances.Values.Where(line => line.currentLineID > HomeLine).ToList())
                line.FirstGuideComplete(false);
        if (currentLineID == HomeLine) RoleManager.Request(StoryEvents.CS_SickStateSwicth, 0);
    }

    /// <summary>A level is entered: a line that lags behind jumps to that level's own system guide.</summary>
    public void updateGuideData(int levelId)
    {
        if (levelId == 0 || !(curSystemGuideNode?.levelId < levelId) || GetSystemGuideDBNodeByMaxLevel(levelId) is not { } guide) return;
        if (guide.id < curSystemGuideId) return;    // a level that is played again does not turn the tutorial back
        curSystemGuideId = guide.id;
        GoToLevelStart();
        InitData();
    }

    /// <summary>The player restarts a level before its end, so the lesson that runs in it starts again too.</summary>
    public void StartLevelAgain()
    {
        if (PVEManager.Instance.isPveGameOver || curGuideNode?.strViewType != nameof(UIBaseType.ScreenModule)) return;
        GoToLevelStart();
        StartGuide();
    }

    /// <summary>Jumps back to the latest skip point of the current system guide.</summary>
    public void gotoEndGuide()
    {
        if (curGuideNode is not { isCancel: not 1 } step || curLevelNodes != null) return;
        StopGuide();
        if (step.isCancel < 1)
        {
            var point = getLastestSkipGuideNode(step);
            GameData.isReload |= point > 0;
            curSubIndex = Math.Max(point - 1, 0);
        }
        if (curGuideNode != null) DoNextGuide();
    }

    /// <summary>Forgets the role's progress.</summary>
    public void Revert()
    {
        StopGuide();
        curSystemGuideId = curSubIndex = 0;
        ForgetFunctionSteps();
    }

    /// <summary>Whether the next lesson after the present level is given in the city, and calls the player there.</summary>
    public bool WaitsInTheCity => IsUseGuide && curSystemGuideNode is { } guide
        && guide.guideIdList.Skip(curSubIndex).Concat(GetSystemGuideDBNode(guide.id + 1)?.guideIdList ?? []).Select(GetGuideDBNode)
            .FirstOrDefault(step => step?.strViewType != nameof(UIBaseType.ScreenModule) && !IsPassedBy(step, LastWon))
            is { strViewType: nameof(UIBaseType.MainView) } next && next.callsAfter <= LastWon;

    // A victory counts before the server has answered.
    private static int LastWon => PVEObjectsManager.Instance.isPassThisPVE ? Campaign.getCurrentLevelId() : Campaign.maxNormalLevelId;

    // A step that waits for a victory is over once that level or a later one is won.
    private static bool IsPassedBy(GuideDBNode? step, int won) =>
        step?.guideType == (int)GuideType.LevelVictoryLimit && ColumnText.Ints(step.triggerInfo, ",").FirstOrDefault() <= won;

    public IGuideObserve? CreateGuideObserve() => curGuideNode is { } step ? GuideObserveUtils.GetObserveAction(step) : null;

    /// <summary>The current step starts a level, and the campaign stands at another.</summary>
    public bool WaitsForItsLevel => curGuideNode?.guideType == (int)GuideType.LevelStartGuide
        && curSystemGuideNode is { levelId: not 0 } guide && guide.levelId != Campaign.getCurrentLevelId(Campaign.curPoint);

    private void GoToLevelStart()
    {
        var start = curSystemGuideNode!.guideIdList.FindIndex(id => GetGuideDBNode(id)?.guideType == (int)GuideType.LevelStartGuide);
        if (start >= 0) curSubIndex = start;
    }

    private bool IsOwn(SystemGuideDBNode guide) => guide.guideIdList.Exists(id => GetGuideDBNode(id)?.guideLineID == currentLineID);

    private void RunCurrentStep()
    {
        if (CreateGuideObserve() is not { } observer)
        {
            IsUseGuide = false;
            return;
        }
        curGuideTarget = observer;
        observer.GuideLineID = currentLineID;
        if (GameData.mainScene || Campaign.getCurrentLevelId() > 0) observer.StartGuide();
        else DispatchMethod.registerEvent(CampaignEvents.UI_GET_CHAPTER_DATA, CkechLevelId);
    }

    private void CkechLevelId(object? _)
    {
        DispatchMethod.removeEvent(CampaignEvents.UI_GET_CHAPTER_DATA, CkechLevelId);
        curGuideTarget?.StartGuide();
    }

    private int getLastestSkipGuideNode(GuideDBNode step) =>
        Math.Max(curSystemGuideNode!.guideIdList.FindLastIndex(id => id <= step.id && GetGuideDBNode(id)?.isSkip == 1), 0);
}
