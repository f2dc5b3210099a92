namespace Lantern.Game.BattleUi;

/// <summary>
/// Has Yuanxiao explain a part of the battle when it first matters: weather that can be tapped, the two drums, the speed, the automatic
/// fight, and taps that keep missing the beat.
/// </summary>
public class FirstTimes : Component
{
    private const float CheckSeconds = 0.5f, QuietSeconds = 12;

    // A good tap makes up for two that were off.
    private const int TooManyMisses = 6, GoodTap = 2;

    private float _checkAt;
    private int _misses;

    /// <summary>A riddle's lantern hangs on the stage, in the place where Yuanxiao would sit, and speaks from time to time.</summary>
    public static bool IsRiddleAsked => ScreenElements.getInstance?.mRoleSpace?.Children
        .Any(static prop => prop.Shown && prop.Name.StartsWith("Riddle", StringComparison.Ordinal)) == true;

    protected override void OnShown() => DispatchMethod.registerEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnTap);

    protected override void OnHidden() => DispatchMethod.removeEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnTap);

    protected override void OnFrame()
    {
        if (Now.Real < _checkAt || GameData.CurrentScene != FightType.PVE || FightManager.Current is not { isFighting: true } fight) return;
        _checkAt = Now.Real + CheckSeconds;
        if (GuideVo.IsAnyPlaying || fight.isPause || BattleUIView.isDazhao) return;
        OrderTeachView.OfferFirstLesson();
        if (GuideVo.IsAnyPlaying) return;
        if (_misses >= TooManyMisses) GuideObserveUtils.StartOnce(GuideOccasion.Latency);
        else if (IsDue("WeatherNews") && BattleUIView.HasDrums && WeatherOnClick.IsEnableBox
            && WeatherOnClick.FirstOnStage() is { } weather && weather.Get<WeatherOnClickSun>() is not { SpoilsAStar: true })
            GuideObserveUtils.StartOnce(GuideOccasion.Weather);
        // The other explanations wait until the level's own lesson is over and nobody speaks.
        else if (fight.elapsedTime < QuietSeconds || StoryDialogueBubble.IsAnyoneSpeaking || IsRiddleAsked) return;
        else if (IsDue("TwoDrumsNews") && !IsDue("SpeedButtonNews") && PianoInputVo.OneButton)
            GuideObserveUtils.StartOnce(GuideOccasion.DrumsNews);
        // A player who has changed the speed knows the button already.
        else if (IsDue("SpeedButtonNews") && !IsDue("AutoFightNews") && SpeedController.getTimeScale() <= 1)
            GuideObserveUtils.StartOnce(GuideOccasion.SpeedButton);
        else if (IsDue("AutoFightNews") && !BattleUIView.isAutoFight) GuideObserveUtils.StartOnce(GuideOccasion.AutoFight);
    }

    private static bool IsDue(string news) => !LockFunction.Instance.IsLock(news);

    private void OnTap(object? result) =>
        _misses = result is (int)BattleCommondSingleResult.BAD ? _misses + 1 : Math.Max(_misses - GoodTap, 0);
}
