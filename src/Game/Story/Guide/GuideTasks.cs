namespace Lantern.Game.Story;

/// <summary>Asks whether the main line of the tutorial, or one of its flags, stands at a given point.</summary>
public class IsGuide : TreeTask
{
    /// <summary>The step to compare with; below 0 any.</summary>
    public int guideID = -1;

    public bool isGlobalGuideID, isTempGuide;
    public int globalGuideIdx, globalGuideValue, tempIdx;

    /// <summary>Later steps match too; smaller flags match too.</summary>
    public bool big, small;

    public bool isNot, isRunning;

    /// <summary>Reads the flags from the settings first.</summary>
    public bool checkLocal = true;

    public override Status OnTick() => Matches() != isNot ? Status.Success : isRunning ? Status.Running : Status.Failure;

    private bool Matches() => isTempGuide
        ? GuideIds.getGuideIDs(tempIdx) < 0
        : FlagMatches() || guideID < 0
            || (GuideVo.Instance(0).curGuideNode is { } step && (step.id == guideID || (big && guideID < step.id)));

    private bool FlagMatches()
    {
        if (!isGlobalGuideID) return false;
        if (checkLocal) LocalDateManager.GetGlobalGuideIDs(GlobalGuideIds.Name);
        return GlobalGuideIds.Get(globalGuideIdx) is { } flag && (flag == globalGuideValue || (small && flag < globalGuideValue));
    }
}

/// <summary>Starts a step of the tutorial from a level's tree, once.</summary>
public class StartGuide : TreeTask
{
    public int guideID = -1;

    /// <summary>The step runs only while its flag is unset.</summary>
    public bool isGlobalGuideID;
    public int globalGuideIdx, globalGuideValue;

    /// <summary>Goes ahead even without a step, and succeeds at once.</summary>
    public bool flush;

    public bool isSave = true, isRunning = true;

    /// <summary>What is sent to the companion and the weather.</summary>
    public bool isPause, isResume, isNotEntryAction;
    public string pauseState = "", resumeState = "";

    private IGuideObserve? guide;

    public override void OnStart()
    {
        if (!GuideVo.isTeaching || !(isGlobalGuideID ? GlobalGuideIds.Get(globalGuideIdx) == -1 : guideID > 0)) return;
        guide = GuideObserveUtils.Start(guideID) ?? guide;
        if (guide == null && !flush) return;
        guideID = -1;
        GlobalGuideIds.Set(globalGuideIdx, globalGuideValue, isSave);
        if (isPause) Tell(StoryEvents.CC_Hero_Daze_Pause, pauseState, StudyCommand.CC_WeatherStop);
        if (isResume) Tell(StudyCommand.CC_Hero_Daze_Resume, resumeState, UnitsEvents.CC_WeatherResume);
    }

    public override Status OnTick() =>
        flush || guide?.IsEnd() == true ? Status.Success : guide != null && isRunning ? Status.Running : Status.Failure;

    private void Tell(string companion, string state, string weather)
    {
        DispatchMethod.dispatchEvent(companion, new List<object> { state, isNotEntryAction });
        DispatchMethod.dispatchEvent(weather);
    }
}

/// <summary>Starts a piece of the level's music.</summary>
public class StartAiMusic : TreeTask
{
    public int MusicIndex;
    public bool isPlayGameMusicSpace = true;

    public override void OnStart()
    {
        if (isPlayGameMusicSpace && GameMusicSpace.Static_IsPlayNewSound)
            GameMusicSpace.Static_PlayAudio(MusicIndex, MusicSpaceType.Default);
        else DispatchMethod.dispatchEvent(RhythmEvents.AIControlMusic, MusicIndex);
    }
}
