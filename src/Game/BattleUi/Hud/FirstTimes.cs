namespace Lantern.Game.BattleUi;

/// <summary>Has Yuanxiao explain a thing of the battle when it first comes: the weather that listens, the speed, the automatic fight.</summary>
public class FirstTimes : Component
{
    private const float CheckSeconds = 0.5f, QuietSeconds = 8;
    private const int SpeedFrom = 1003, AutoFightFrom = 1004;

    private float _checkAt;

    protected override void OnFrame()
    {
        if (Now.Real < _checkAt || GameData.CurrentScene != FightType.PVE || FightManager.Current is not { isFighting: true } fight) return;
        _checkAt = Now.Real + CheckSeconds;
        if (GuideVo.IsAnyPlaying || fight.isPause) return;
        var won = LevelSelectModelVo.Instance.maxNormalLevelId;
        if (WeatherOnClick.IsEnableBox && WeatherOnClick.FirstOnStage() != null) GuideObserveUtils.StartOnce(GuideOccasion.Weather);
        else if (fight.elapsedTime < QuietSeconds) return;
        else if (won is >= SpeedFrom and < AutoFightFrom) GuideObserveUtils.StartOnce(GuideOccasion.SpeedButton);
        else if (won >= AutoFightFrom) GuideObserveUtils.StartOnce(GuideOccasion.AutoFight);
    }
}
