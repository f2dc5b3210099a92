namespace Lantern.Game.Story;

/// <summary>What a step of a story does when it shows: the column "TriggerType".</summary>
public enum StoryAction
{
    Animation = 1, CreateObject, Guide, Dialogue, CardDraw, GiveBattleBack, GiveButtonsBack,
    DialogueThenGuide, OpenDialogueThenGuide, QuietDialogue,
}

/// <summary>One step of a level's story: waits for its trigger, shows itself and hands over to the next.</summary>
public partial class BaseViewStoryObserve(StoryDBNode data, Func<bool> isTriggered)
{
    /// <summary>How long a step that hands over to a lesson waits for the lesson to begin.</summary>
    private const float AnswerSeconds = 0.5f;

    /// <summary>How long the last foe is seen to fall before the closing conversation.</summary>
    private const float FallSeconds = 1;

    private readonly string? _event;
    private readonly Func<object?, bool>? _matches;
    private Routine? _life;
    private bool _heard, _guideHasEnded;
    private float _shownAt;

    /// <summary>A step whose trigger is an event with a fitting payload.</summary>
    public BaseViewStoryObserve(StoryDBNode step, string trigger, Func<object?, bool> matches) : this(step, () => false) =>
        (_event, _matches) = (trigger, matches);

    public int getId => data.id;

    public bool IsEnd { get; private set; }

    /// <summary>Called when the step shows.</summary>
    public Action? Shown { get; set; }

    public bool IsShowing => _shownAt > 0 && !IsEnd;

    /// <summary>It shows as soon as the fight begins, and has not done so yet.</summary>
    public bool IsAboutToOpen => _shownAt == 0 && !IsEnd
        && StoryObserveUtils.KindOf(data) is (StoryType.LevelStart or StoryType.DefaultValue);

    /// <summary>The story goes on as soon as the step shows. A conversation that it has opened closes by itself.</summary>
    private bool GoesAhead => data.WaitTime < 0 || StoryObserveUtils.IsDelayed(data);

    private StoryAction Action => (StoryAction)data.TriggerType;

    private bool IsConversation => Action is StoryAction.Dialogue or StoryAction.DialogueThenGuide or StoryAction.OpenDialogueThenGuide
        or StoryAction.QuietDialogue;

    private float WaitSeconds => data.WaitTime / 1000f;

    private bool IsOfTheLevel => StoryVo.Instance.curStoryTarget == this;

    // After the verdict only the closing story is told: anything else would lie over the result, and bring the HUD back under it. A scene
    // at the beginning comes after the opening conversation.
    private bool IsStageFree => !LoadingView.isShow && Now.Scale > 0 && (PVEManager.Instance.isPveGameOver
        ? StoryVo.Instance.IsAfterVictory && IsOfTheLevel
        : !GuideVo.IsAnyPlaying && (IsOfTheLevel || StoryVo.Instance.curStoryTarget is not { IsAboutToOpen: true })
            && (!IsConversation || Interruption.MayBegin(this)));

    private static bool IsGuideTelling => GuideVo.IsAnyPlaying
        || GuideVo.Instance(0) is { IsUseGuide: true, curGuideNode.IntTriggerType: GuideDBNode.TriggerType.theGuide2TheStory };

    public virtual void StartStory()
    {
        if (_event != null) DispatchMethod.registerEvent(_event, DoStoryShow);
        if (data.m_shieldWeather is [var canTap, .. var weathers])
        {
            foreach (var weather in weathers) DispatchMethod.dispatchEvent(StoryEvents.WeatherOnClickShieldWeather + weather, canTap);
        }
        _life = DelayFixed.getInstance.Run(Play());
    }

    /// <summary>Without <paramref name="playNext"/> the step is broken off, and takes away what it shows.</summary>
    public virtual void EndStory(bool playNext)
    {
        if (!playNext)
        {
            _life?.Stop();
            GiveBack();
        }
        if (IsEnd) return;
        IsEnd = true;
        if (_event != null) DispatchMethod.removeEvent(_event, DoStoryShow);
        DispatchMethod.removeEvent(StoryEvents.UI_STORY_END_GUIDE, GuideEndToStory);
        if (!playNext) return;

        if (GoesAhead && _dialogue.Alive()) _dialogue.m_OnClickTarget = GiveBack;
        else GiveBack();
        if (data.isPause == 1) StoryDoAnimation.StartPause(data);
        else StoryDoAnimation.StopPause();
        if (Action is StoryAction.CreateObject or StoryAction.DialogueThenGuide or StoryAction.OpenDialogueThenGuide)
            DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);

        if (StoryObserveUtils.KindOf(data) == StoryType.LevelStart && BattleUISkillCombo.IsNewIn(data.LevelId))
            DispatchMethod.dispatchEvent(RhythmEvents.PVE_OPEN_KEY_ORDER, data.id);

        // A single step leaves the level's story where it is.
        if (StoryVo.Instance.curStoryTarget != this) return;
        StoryVo.Instance.StartMonsterAllBehavior(data.startTreeTime);
        if (data.isEnd == 1) StoryVo.Instance.gotoEndGuide();
        else StoryVo.Instance.DoNextGuide();
    }

    private void DoStoryShow(object? payload) => _heard |= _matches!(payload);

    private void GuideEndToStory(object? _) => _guideHasEnded = true;

    private IEnumerator<Rest> Play()
    {
        yield return Rest.Frame;
        yield return Rest.Until(() => _heard || isTriggered());
        var isAfterAFall = StoryObserveUtils.KindOf(data) == StoryType.LevelEnd && Action != StoryAction.CardDraw;
        var due = Now.Game + (StoryObserveUtils.IsDelayed(data) ? WaitSeconds : isAfterAFall ? FallSeconds : 0);
        yield return Rest.Until(() => Now.Game >= due && IsStageFree);
        _shownAt = Now.Game;
        FindGuideTarget();
        Shown?.Invoke();

        // A conversation stops the game's clock, so its limit runs on the real one.
        var isLimited = !GoesAhead && data is { WaitTime: > 0, isPause: not 1 };
        var (realEnd, gameEnd) = (Now.Real + WaitSeconds, Now.Game + (_bubble == null ? WaitSeconds : FightTime.ToRead(WaitSeconds)));
        yield return Rest.Until(() =>
            GoesAhead || (isLimited && (_read != null ? Now.Real >= realEnd : Now.Game >= gameEnd)) || IsOver(isLimited));
        EndStory(true);
    }

    // A step also ends if its window was closed in another way or the tutorial doesn't answer, so that the battle always goes on.
    private bool IsOver(bool isLimited) => Action switch
    {
        StoryAction.Animation => !isLimited && !_bubble.Alive(),
        StoryAction.Guide => _guideHasEnded || (!IsGuideTelling && Now.Game >= _shownAt + AnswerSeconds),
        StoryAction.CardDraw => !_card.Alive(),
        _ => !_dialogue.Alive(),
    };
}
