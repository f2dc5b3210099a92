namespace Lantern.Game.Story;

/// <summary>The ordinary step: waits for its screen and its target, shows the target above a mask, and ends with the tap.</summary>
public partial class BaseViewGuideObserve : GuideObserveAdapter
{
    public const float DELAY = 0.2f;
    public const string UPDATE_FRAME = "UPDATE_FRAME";

    private const float GraceSeconds = 0.5f;
    private const int SkipAtOnce = 1, SkipAfterGrace = 2;

    public UIBaseType m_OpenUI;
    public GuideDBNode m_Data = null!;
    public bool m_IsEnd, m_PlayNext = true;
    public GuideOverlay? m_GuideView;

    /// <summary>When set, the end of the step calls it with the next step's id, and the line stays where it is.</summary>
    public Action<int>? m_OnEndGuideHandler;

    /// <summary>Called once the player can have seen what the step shows.</summary>
    public Action? Seen { get; set; }

    private readonly Ears _ears = new();

    /// <summary>The story for which the step waited has handed over.</summary>
    protected bool IsTold { get; private set; }
    private readonly List<Routine?> _waits = [];
    private UIBaseView? _blocked;
    private float _missedSince = -1;

    protected GuideVo Line => GuideVo.Instance(GuideLineID);

    /// <summary>The step's "triggerInfo" as numbers; empty for "0".</summary>
    protected List<int> TriggerNumbers => IsSet(m_Data.triggerInfo) ? ColumnText.Ints(m_Data.triggerInfo, ",") : [];

    protected bool IsScreenShowing => m_Data.viewType < 0 != (UIManager.Instance.CheckViewTweenEnd(m_OpenUI, false)
        && (m_Data.isOnlyView != 1 || UIManager.Instance.IsTopBelowGuide(m_OpenUI)));

    /// <summary>The step doesn't wait for its screen: if its target isn't there, the step is skipped.</summary>
    private bool SearchesAtOnce => m_Data is { waitTime: < 0, isSkip: < 1 };

    private bool IsReady => (m_OpenUI == 0 || IsScreenShowing) && (!hasGuideItem() || HasTarget());

    private static bool IsNewsDue =>
        SoulMasterVo.Instance.DueLevelUp != null || UIManager.Instance.HasView(UIBaseType.ActiveSystemAnimation)
        || ActiveSystemVo.Instance.Unannounced() != null;

    // Such a step is dropped once the player has opened that feature's screen.
    private bool IsOldNews => IsNews && ModulesManager.Visited.Contains(m_Data.id);

    /// <summary>The step announces a newly opened feature.</summary>
    private bool IsNews => m_Data is FunctionOpenDBNode;

    private bool IsTooLate => m_Data.untilWon > 0 && LevelSelectModelVo.Instance.maxNormalLevelId >= m_Data.untilWon;

    // A step about a fight is skipped once that has ended, even while the stage still shows.
    private bool IsAfterItsFight => m_Data.isSkip == SkipAtOnce && PVEManager.Instance.isPveGameOver;

    /// <summary>Text columns write "0" for none.</summary>
    public static bool IsSet(string column) => column is not ("" or "0");

    public override void Setup(GuideDBNode guideNode) => (m_Data, m_OpenUI) = (guideNode, (UIBaseType)Math.Abs(guideNode.viewType));

    public override bool IsEnd() => m_IsEnd;

    public override UIBaseView? GetGuideView() => m_GuideView;

    public override void StartGuide()
    {
        m_IsEnd = false;
        if (SearchesAtOnce) GoAhead();
        else WatchFrames();
    }

    public override void EndGuide(bool playNext)
    {
        if (!Finish(playNext)) return;
        if (m_OnEndGuideHandler != null) m_OnEndGuideHandler(m_Data.id + 1);
        else if (playNext && GuideLineID == m_Data.guideLineID) Line.DoNextGuide();
    }

    public override void Pause()
    {
        StopWaiting();
        TakeDown();
        if (m_Data.stopPause == 1) StoryDoAnimation.StopPause();
        if (m_Data is not { IntTriggerType: GuideDBNode.TriggerType.theGuide2TheStory, isEnd: 1 }) return;
        DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_END_GUIDE);
        DispatchMethod.dispatchEvent(StoryEvents.PVE_SHOW_INPUT_RING);
    }

    /// <summary>True while the game is not ready for the step.</summary>
    public virtual bool PreEnterFrames() => RoleManager.Instance.entity?.mRole == null || GuideVo.IsAnyPlaying;

    public virtual void OnEnterFrames(object? _)
    {
        if (IsTooLate)
        {
            TargetGuideEnd();
            return;
        }
        if (PreEnterFrames()) return;
        if (IsOldNews || IsAfterItsFight) TargetGuideEnd();
        else if (!IsReady)
        {
            if (IsToBePassedOver()) TargetGuideEnd();
        }
        else if (GetGuideItem() is { } target && GuideTargets.IsDone(target)) TargetGuideEnd();
        else GoAhead();
    }

    public virtual void DoDelayTimeOut() => After(m_Data.waitTime == 0 ? DELAY : m_Data.waitTime / 1000f, DoGuideInTurn);

    public virtual void DoGuide()
    {
        if (m_Data.showMode == VideoFirst) ShowVideo(FindGuideTarget);
        else FindGuideTarget();
    }

    /// <summary>The level's story hands over to the guide, for a step that waited for it.</summary>
    public virtual void ChechStartGuide(object? _)
    {
        DispatchMethod.removeEvent(StoryEvents.UI_STORY_START_GUIDE, ChechStartGuide);
        IsTold = true;
        FindGuideTarget();
    }

    /// <summary>The step is done or skipped.</summary>
    public virtual void TargetGuideEnd()
    {
        if (m_GuideView is { m_IsLock: true }) Seen?.Invoke();
        if (m_Data.showMode == VideoLast)
        {
            StopWaiting();
            TakeDown();
            ShowVideo(() => EndGuide(true));
        }
        else EndGuide(true);
    }

    /// <summary>Marks the step as ended and clears all it holds; false when it had ended before.</summary>
    protected bool Finish(bool playNext)
    {
        if (m_IsEnd) return false;
        (m_IsEnd, m_PlayNext) = (true, playNext);
        if (playNext && m_Data.isSkip == 0) GameData.isReload = false;
        Pause();
        _ears.Close();
        if (m_Data.timeOut >= 1 && this is not TimedGuideObserve) RestScreen();
        return true;
    }

    /// <summary>Registers a handler until the step ends.</summary>
    protected void Listen(string name, MethodDelgate handler) => _ears.Hear(name, handler);

    /// <summary>Calls back after game seconds, unless the step has been paused or has ended by then.</summary>
    protected void After(float seconds, Action call) =>
        _waits.Add(DelayFixed.getInstance.RunFunctionForSeconds(call, UIManager.Instance.UIRoot, seconds));

    protected void WatchFrames()
    {
        LoopListener.getInstance.removeFrameLoopListener(UPDATE_FRAME, OnEnterFrames);
        LoopListener.getInstance.addFrameLoopListener(UPDATE_FRAME, OnEnterFrames);
    }

    // The screen takes no touches only while the step is about to show: a target that never comes must not lock the player out. News of a
    // feature can wait until after the next fight.
    private void GoAhead()
    {
        LoopListener.getInstance.removeFrameLoopListener(UPDATE_FRAME, OnEnterFrames);
        if (m_Data.viewType > 0 && m_Data.isEnforce == 1 && !IsNews)
            (_blocked = UIManager.Instance.GetView(m_OpenUI))?.hitCheck = _ => false;
        DoDelayTimeOut();
    }

    // In the city, a new level and newly opened features are announced first.
    private void DoGuideInTurn()
    {
        if (m_Data.viewType != (int)UIBaseType.MainView) DoGuide();
        else if (!IsScreenShowing)
        {
            LiftTouchBlock();
            WatchFrames();
        }
        else if (IsNewsDue) After(DELAY, DoGuideInTurn);
        else DoGuide();
    }

    // Skippable steps wait for their screens after a resume of their line, while a screen is still sliding in, and while a fight is paused.
    private bool IsToBePassedOver()
    {
        if ((GameData.isReload && GuideLineID >= 0) || m_Data.isSkip is not (SkipAtOnce or SkipAfterGrace) || IsScreenShowing) return false;
        if (m_Data.isSkip == SkipAtOnce) return !UIManager.Instance.HasView(m_OpenUI);
        if (_missedSince < 0 || (m_Data.viewType > 0 && UIManager.Instance.HasView(m_OpenUI))) _missedSince = Now.Real;
        return Now.Real - _missedSince >= GraceSeconds;
    }

    // What the tap has started takes a moment, and until then the screen takes no other tap.
    private void RestScreen()
    {
        if (UIManager.Instance.GetView(m_OpenUI) is not { } screen) return;
        screen.hitCheck = _ => false;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => screen.hitCheck = null, screen.Node, m_Data.timeOut);
    }

    private void StopWaiting()
    {
        LoopListener.getInstance.removeFrameLoopListener(UPDATE_FRAME, OnEnterFrames);
        _waits.ForEach(wait => wait?.Stop());
        _waits.Clear();
        LiftTouchBlock();
    }

    protected void LiftTouchBlock()
    {
        if (_blocked.Alive()) _blocked.hitCheck = null;
        _blocked = null;
    }
}
