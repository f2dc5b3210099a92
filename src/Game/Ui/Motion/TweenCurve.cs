namespace Lantern.Game.Ui;

/// <summary>Writes thirty samples of a curve to the log, for tuning it.</summary>
public class TweenCurve : Component
{
    private const int Samples = 30;

    public Curve? Curve;

    protected override void OnFirst()
    {
        for (var i = 0f; i < Samples; i++) MyDebug.LogError($"{i / Samples}___{Curve?.At(i / Samples)}");
    }
}
