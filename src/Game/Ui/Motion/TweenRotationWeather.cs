namespace Lantern.Game.Ui;

/// <summary>Turns its node on from upright; one run continues where the last one ended.</summary>
public class TweenRotationWeather : Tween
{
    public Vector3 from, to, curr;
    public float DelayFactor;                       // the progress already applied

    protected override void Apply(float progress)
    {
        Node.Angles = curr += (to - from) * (progress - DelayFactor);
        DelayFactor = progress;
    }
}
