namespace Lantern.Game.Ui;

/// <summary>Keeps its node upright however its parent turns.</summary>
public class KeepRotation : Component
{
    protected override void OnLate() => Node.WorldAngles = Vector3.Zero;
}
