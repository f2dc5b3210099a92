namespace Lantern.Game.Battle.Units;

/// <summary>Measures along the lane, the stage's x axis.</summary>
public static class Lane
{
    /// <summary>One step from a place to another, never past it.</summary>
    public static float Toward(float from, float to, float step) => Math.Clamp(to, from - step, from + step);

    public static float Between(Node one, Node other) => Math.Abs(one.Position.X - other.Position.X);
}
