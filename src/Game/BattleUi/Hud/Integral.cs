namespace Lantern.Game.BattleUi;

/// <summary>Stops time and music for a story's bubble or a guide, and shows it on the pause button.</summary>
public class Integral : Component
{
    /// <summary>The time scale to return to; never 0.</summary>
    [Lasts(One.Fight)] public static float preTimeScale = 1;

    [Bound] public Picture intetimeUISprite = null!;

    /// <summary>Stops game time and music, or lets both go on as fast as before.</summary>
    public static void StopTime(bool stops)
    {
        if (stops && Now.Scale != 0) preTimeScale = Now.Scale;
        Now.Scale = stops ? 0 : preTimeScale;
        if (stops) GameMusicSpace.Instance?.pauseAll();
        else GameMusicSpace.Instance?.resumeAll();
    }

    /// <summary>Without a payload it toggles.</summary>
    public void OnPauseTime(object? payload)
    {
        if (GameData.fightType != FightType.PVE) return;
        var paused = payload as bool? ?? !BattleUIView.isPauseTime;
        StopTime(paused);
        if (!paused) VictoryModuleVo.Instance.GoOn();
        setPauseUI(paused);
        BattleUIView.isPauseTime = paused;
    }

    public void setPauseUI(bool paused) => intetimeUISprite.Name = paused ? "goon01" : "goon02";

    protected override void OnMade() => DispatchMethod.registerEvent(StoryEvents.PAUSETIME, OnPauseTime);

    // A fight may be left while it is paused; time has to run again after it.
    protected override void OnGone()
    {
        if (BattleUIView.isPauseTime) OnPauseTime(false);
    }
}
