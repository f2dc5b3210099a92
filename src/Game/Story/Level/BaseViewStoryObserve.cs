namespace Lantern.Game.Story;

/// <summary>What a step of a story does when it shows: the column "TriggerType".</summary>
public enum StoryAction
{
    Animation = 1, CreateObject, Guide, Dialogue, CardDraw, GiveBattleBack, GiveButtonsBack,
    DialogueThenGuide, OpenDialogueThenGuide, QuietDialogue,
}

/// <summary>One step of a level's story: waits for its trigger, shows itself and hands over to the next.</summary>
public class BaseViewStoryObserve(StoryDBNode data, Func<bool> isTriggered)
{
    private readonly string? _event;
    private readonly Func<object?, bool>? _matches;
    private PlotDialogueView? _dialogue;
    private Routine? _life;
    private bool _heard, _holdsTime, _holdsUnits, _playsMusic, _guideHasEnded;

    /// <summary>A step whose trigger is an event with a fitting payload.</summary>
    public BaseViewStoryObserve(StoryDBNode step, string trigger, Func<object?, bool> matches) : this(step, () => false) =>
        (_event, _matches) = (trigger, matches);

    public bool IsEnd { get; private set; }

    /// <summary>The row's "WaitTime" passes between trigger and showing, instead of limiting the showing.</summary>
    private bool IsDelayed => StoryObserveUtils.IsDelayed(data);

    private StoryAction Action => (StoryAction)data.TriggerType;

    private float WaitSeconds => data.WaitTime / 1000f;

    private static bool IsStageFree => !LoadingView.isShow && Now.Scale > 0 && (StoryVo.Instance.IsAfterVictory || !GuideVo.IsAnyPlaying);

    private static bool IsGuideTelling => GuideVo.IsAnyPlaying
        || GuideVo.Instance(0) is { IsUseGuide: true, curGuideNode.IntTriggerType: GuideDBNode.TriggerType.theGuide2TheStory };

    public void StartStory()
    {
        if (_event != null) DispatchMethod.registerEvent(_event, DoStoryShow);
        if (data.m_shieldWeather is [var canTap, .. var weathers])
        {
            foreach (var weather in weathers) DispatchMethod.dispatchEvent(StoryEvents.WeatherOnClickShieldWeather + weather, canTap);
        }
        _life = DelayFixed.getInstance.Run(Play());
    }

    public void EndStory(bool playNext)
    {
        if (IsEnd) return;
        IsEnd = true;
        if (_event != null) DispatchMethod.removeEvent(_event, DoStoryShow);
        DispatchMethod.removeEvent(StoryEvents.UI_STORY_END_GUIDE, GuideEndToStory);
        GiveBack();
        if (!playNext)
        {
            _life?.Stop();
            return;
        }
        if (data.isPause == 1) StoryDoAnimation.StartPause(data);
        else StoryDoAnimation.StopPause();
        if (Action is StoryAction.CreateObject or StoryAction.DialogueThenGuide or StoryAction.OpenDialogueThenGuide)
            DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);

        if (StoryObserveUtils.KindOf(data) == StoryType.LevelStart && BattleUISkillCombo.IsNewIn(data.LevelId))
            DispatchMethod.dispatchEvent(RhythmEvents.PVE_OPEN_KEY_ORDER, data.id);

        // A single step leaves the level's story where it is.
        if (StoryVo.Instance.curStoryTarget != this) return;
        if (data.isEnd == 1) StoryVo.Instance.gotoEndGuide();
        else StoryVo.Instance.DoNextGuide();
    }

    private void DoStoryShow(object? payload) => _heard |= _matches!(payload);

    private void GuideEndToStory(object? _) => _guideHasEnded = true;

    private IEnumerator<Rest> Play()
    {
        yield return Rest.Frame;
        yield return Rest.Until(() => _heard || isTriggered());
        var due = Now.Game + (IsDelayed ? WaitSeconds : 0);
        yield return Rest.Until(() => Now.Game >= due && IsStageFree);
        FindGuideTarget();

        // A conversation stops the game's clock, so its limit runs on the real one.
        var isLimited = !IsDelayed && data is { WaitTime: > 0, isPause: not 1 };
        var (realEnd, gameEnd) = (Now.Real + WaitSeconds, Now.Game + WaitSeconds);
        yield return Rest.Until(() => (isLimited && (_holdsTime ? Now.Real >= realEnd : Now.Game >= gameEnd)) || IsOver(isLimited));
        EndStory(true);
    }

    // However the window goes, and whether or not the tutorial answers, the battle is given back.
    private bool IsOver(bool isLimited) => Action switch
    {
        StoryAction.Animation => !isLimited,
        StoryAction.Guide => _guideHasEnded || !IsGuideTelling,
        _ => !_dialogue.Alive(),
    };

    private void FindGuideTarget()
    {
        switch (Action)
        {
            case StoryAction.Animation:
                HoldUnits();
                StoryDoAnimation.DoAnimation(data);
                break;
            case StoryAction.CreateObject:
                StoryCreateTarget.CreateTarget(data);
                break;
            case StoryAction.Guide:
                HoldUnits();
                DispatchMethod.registerEvent(StoryEvents.UI_STORY_END_GUIDE, GuideEndToStory);
                DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);
                break;
            case StoryAction.GiveBattleBack or StoryAction.GiveButtonsBack:
                DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
                break;
            case StoryAction.Dialogue or StoryAction.DialogueThenGuide or StoryAction.OpenDialogueThenGuide or StoryAction.QuietDialogue:
                _dialogue = PlotDialogueView.CreatePlotDialogue(data.DialogueId, 0, 0);
                if (_dialogue != null && !StoryVo.Instance.IsAfterVictory) HoldTime(true);
                break;
        }
        _playsMusic = BaseViewGuideObserve.IsSet(data.Bgm);
        if (!_playsMusic) return;
        KesuSound.getInstance?.setBGMVolume(0);
        GameMusicSpace.Static_PlayAudioByName(data.Bgm, MusicSpaceType.plotBGMClip, isLoop: true);
    }

    private void GiveBack()
    {
        if (_dialogue.Alive()) _dialogue.Node.Destroy();
        if (_playsMusic)
        {
            GameMusicSpace.Static_StopAudioByType(MusicSpaceType.plotBGMClip);
            KesuSound.getInstance?.RestoreVolume();
        }
        if (_holdsTime) HoldTime(false);
        if (!_holdsUnits) return;
        GameData.pianoController?.resumeInputController();
        if (!PVEManager.Instance.isPveGameOver) PVEObjectsManager.Instance.EnableBehavior();
    }

    private void HoldUnits()
    {
        _holdsUnits = true;
        PVEObjectsManager.Instance.DisableAllBehaviorNotWeather(true);
        GameData.pianoController?.pauseInputController();
    }

    // Time and music stop together, so the beat goes on where it was.
    private void HoldTime(bool held)
    {
        _holdsTime = held;
        DispatchMethod.dispatchEvent(held ? StoryEvents.HIDE_CONTRROL_BTN : StoryEvents.SHOW_CONTRROL_BTN);
        DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, held);
    }
}
