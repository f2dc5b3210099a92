namespace Lantern.Game.BattleUi;

/// <summary>A banner that says so when the battle turns faster or slower than usual, and then parts and fades.</summary>
public class SpeedImage : Component
{
    public const string UI_SpeedCount = "UI_SpeedCount";

    /// <summary>A video has announced <see cref="LastTimeScale"/>; that change gets no banner.</summary>
    public static bool IsTimeStop;

    public static float LastTimeScale;

    [Bound] public Node banner = null!;
    [Bound] public Label caption = null!;

    /// <summary>Faster (1) or slower (-1) has been announced; 0 at the usual speed.</summary>
    private int _announced;

    protected override void OnFrame()
    {
        var speed = SpeedController.getTimeScale();
        if (speed == 0) return;
        var trend = Math.Sign(speed - 1);
        if (IsTimeStop && speed == LastTimeScale) (IsTimeStop, _announced) = (false, trend);
        if (trend == _announced || IsTimeStop) return;
        (_announced, banner.Shown) = (trend, trend != 0);
        caption.Text = trend > 0 ? DisplayLanguage.Pick("加速", "Faster") : DisplayLanguage.Pick("减速", "Slower");
        foreach (var tween in banner.Below<Tween>()) tween.Restart();
    }
}
