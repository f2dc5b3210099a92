/*
 * Sorts the points by X once, so that a lookup can walk neighbouring pairs and blend linearly
 * between them.
 */
namespace Lantern.Engine;

/// <summary>A line through points, level before the first and after the last. Templates write "0:0 0.3:1.2 1:1".</summary>
public sealed class Curve(params Vector2[] points)
{
    private readonly Vector2[] _points = [.. points.OrderBy(point => point.X)];

    public IReadOnlyList<Vector2> Points => _points;

    public static Curve Parse(string text) =>
        new([.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(key => (Vector2)Values.Parse(typeof(Vector2), key.Replace(':', ' '))!)]);

    public float At(float x)
    {
        if (_points.Length == 0) return 0;
        if (x <= _points[0].X) return _points[0].Y;
        for (var i = 1; i < _points.Length; i++)
        {
            var (from, to) = (_points[i - 1], _points[i]);
            // The checks before leave from.X <= x < to.X, so the divisor is above 0 even where
            // points share an X. In "0:0 0.3:1.2 1:1", 0.15 gives 0.6.
            if (x < to.X) return float.Lerp(from.Y, to.Y, (x - from.X) / (to.X - from.X));
        }
        return _points[^1].Y;
    }
}
