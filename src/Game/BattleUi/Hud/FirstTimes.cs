namespace Lantern.Game.BattleUi;

/// <summary>
/// Has Yuanxiao explain a part of the battle when it first matters: weather that can be tapped, an ultimate that the drums have filled, a
/// faster fight, and taps that keep missing the beat.
/// </summary>
public class FirstTimes : Component
{
    private const float CheckSeconds = 0.5f;

    // A good tap makes up for two that were off.
    private const int TooManyMisses = 6, GoodTap = 2;

    private const int UltimateStep = 9005, LastWithoutSpeeds = 1002, EndOfFirstLand = 1008;

    private float _checkAt;
    private int _misses;

    /// <summary>A riddle's lantern hangs on the stage, in the place where Yuanxiao would sit, and speaks from time to time.</summary>
    public static bool IsRiddleAsked => ScreenElements.getInstance?.mRoleSpace?.Children
        .Any(static prop => prop.Shown && prop.Name.StartsWith("Riddle", StringComparison.Ordinal)) == true;

    protected override void OnShown()
    {
        DispatchMethod.registerEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnTap);
        DispatchMethod.registerEvent(UnitsEvents.WeatherOnCilckDisable, OnWeatherCalled);
    }

    protected override void OnHidden()
    {
        DispatchMethod.removeEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnTap);
        DispatchMethod.removeEvent(UnitsEvents.WeatherOnCilckDisable, OnWeatherCalled);
    }

    protected override void OnFrame()
    {
        if (Now.Real < _checkAt || GameData.CurrentScene != FightType.PVE || FightManager.Current is not { isFighting: true } fight) return;
        _checkAt = Now.Real + CheckSeconds;
        if (GuideVo.IsAnyPlaying || fight.isPause || BattleUIView.isDazhao) return;
        OrderTeachView.OfferFirstLesson();
        if (GuideVo.IsAnyPlaying || GuideObserveUtils.HasJustSpoken || !Interruption.IsPossible) return;
        if (_misses >= TooManyMisses) GuideObserveUtils.StartOnce(GuideOccasion.Latency);
        else if (!LockFunction.Instance.IsLock("WeatherNews") && BattleUIView.HasDrums && WeatherOnClick.IsEnableBox
            && WeatherOnClick.FirstOnStage() is { } weather && weather.Get<WeatherOnClickSun>() is not { SpoilsAStar: true })
            GuideObserveUtils.StartOnce(GuideOccasion.Weather);
        else if (Now.Scale > 1 && LevelSelectModelVo.Instance.maxNormalLevelId > LastWithoutSpeeds && MaySpeak
            && GuideVo.Instance(0).curGuideNode?.strViewType != nameof(UIBaseType.ScreenModule))
            GuideObserveUtils.StartOnce(GuideOccasion.Speed);
    }

    /// <summary>The fight begins as fast as the last one was. After the first land, the player knows what that does.</summary>
    public static void OnFasterAsUsual()
    {
        if (LevelSelectModelVo.Instance.maxNormalLevelId >= EndOfFirstLand) GuideIds.setGuideIDs((int)GuideOccasion.Speed, -1);
    }

    /// <summary>The drums have filled the ultimate's gauge.</summary>
    public static void OnUltimateFilled()
    {
        if (GameData.CurrentScene == FightType.PVE && !PVEManager.Instance.isPveGameOver && MaySpeak && !GuideVo.IsAnyPlaying)
            GuideObserveUtils.StartUnread(UltimateStep);
    }

    /// <summary>What doesn't stop the fight is never said in a boss's, nor while somebody else speaks.</summary>
    private static bool MaySpeak => !StoryDialogueBubble.IsAnyoneSpeaking && !Prompter.IsAsking && !IsRiddleAsked
        && LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.levelType != (int)LevelDBNode.LevelType.boss;

    // A weather answers. A player who has found it out alone needs no lesson.
    private static void OnWeatherCalled(object? _)
    {
        if (GameData.CurrentScene == FightType.PVE && BattleUIView.HasDrums) GuideIds.setGuideIDs((int)GuideOccasion.Weather, -1);
    }

    private void OnTap(object? result) =>
        _misses = result is (int)BattleCommondSingleResult.BAD ? _misses + 1 : Math.Max(_misses - GoodTap, 0);
}
