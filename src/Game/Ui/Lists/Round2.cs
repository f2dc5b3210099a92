namespace Lantern.Game.Ui;

/// <summary>A wheel that turns as a panel scrolls, while its icons stay upright.</summary>
public class Round2 : Component
{
    private const float DegreesPerUnit = 0.26575f;

    [Bound] public Panel Panel = null!;
    [Bound] public Node Round = null!, IconA = null!, IconB = null!, IconC = null!;

    public float Angle => Panel.ClipOffset.Y * DegreesPerUnit + RoundRotation.StepAngle;

    public void SonRotation() => IconA.WorldAngles = IconB.WorldAngles = IconC.WorldAngles = Vector3.Zero;

    protected override void OnFrame()
    {
        Round.WorldAngles = new Vector3(0, 0, -Angle);
        SonRotation();
    }
}
