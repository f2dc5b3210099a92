namespace Lantern.Game.Legacy.Drum;

/// <summary>A puppet of the old plays: its measures, in its own units, and what its motions call.</summary>
public class DrumFigure : Component
{
    public float radius, height;
    public Vector3 centre;

    /// <summary>The blow of a critical attack falls; an archer lets go.</summary>
    public event Action? Struck, Shot;

    [Op] public void strike() => Struck?.Invoke();
    [Op] public void shoot() => Shot?.Invoke();
}
