namespace Lantern.Game.Legacy.Drum;

/// <summary>A puppet of the old plays: its measures, in its own units, and the events that its motions raise.</summary>
public class DrumFigure : Component
{
    public float radius, height;
    public Vector3 centre;

    /// <summary>Raised when the blow of a critical attack lands, and when an archer shoots.</summary>
    public event Action? Struck, Shot;

    [Op] public void strike() => Struck?.Invoke();
    [Op] public void shoot() => Shot?.Invoke();
}
