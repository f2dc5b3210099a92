namespace Lantern.Game.BattleUi;

/// <summary>A banner that appears when the battle becomes faster or slower than usual, and then fades.</summary>
public class SpeedImage : Component
{
    [Bound] public Node banner = null!;
    [Bound] public Label caption = null!;

    /// <summary>The two arrows, which point back when the battle slows.</summary>
    [Bound] public Picture liftImage = null!, rightImage = null!;

    /// <summary>Whether the banner has announced that the battle is faster, or slower.</summary>
    private bool upSwitch, downSwitch;

    protected override void OnFrame()
    {
        var speed = SpeedController.getTimeScale();
        if (speed == 0) return;
        var trend = (Up: speed > 1, Down: speed < 1);
        if (trend == (upSwitch, downSwitch)) return;
        (upSwitch, downSwitch) = trend;
        banner.Shown = upSwitch || downSwitch;
        liftImage.FlipX = rightImage.FlipX = downSwitch;
        caption.Text = upSwitch ? DisplayLanguage.Pick("加速", "Faster") : DisplayLanguage.Pick("减速", "Slower");
        foreach (var tween in banner.Below<Tween>()) tween.Restart();
    }
}
