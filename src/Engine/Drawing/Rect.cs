using System.Globalization;

namespace Lantern.Engine;

/// <summary>A rectangle by its middle (X, Y) and its size; y runs up.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public readonly float Left => X - Width / 2;
    public readonly float Right => X + Width / 2;
    public readonly float Bottom => Y - Height / 2;
    public readonly float Top => Y + Height / 2;

    public static Rect Between(float left, float bottom, float right, float top) =>
        new((left + right) / 2, (bottom + top) / 2, right - left, top - bottom);

    public static Rect Between(Vector2 a, Vector2 b) =>
        Between(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));

    /// <summary>Reads "width height" or "x y width height".</summary>
    public static Rect Parse(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture)).ToArray() switch
        {
            [var width, var height] => new Rect(0, 0, width, height),
            [var x, var y, var width, var height] => new Rect(x, y, width, height),
            _ => throw new FormatException($"\"{text}\" is no rectangle (width height, or x y width height)"),
        };

    public readonly bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    /// <summary>The smallest rectangle that holds both.</summary>
    public readonly Rect With(Rect other) => Between(
        MathF.Min(Left, other.Left), MathF.Min(Bottom, other.Bottom), MathF.Max(Right, other.Right), MathF.Max(Top, other.Top));

    /// <summary>What both cover; without area when they do not meet.</summary>
    public readonly Rect Within(Rect other)
    {
        float left = MathF.Max(Left, other.Left), bottom = MathF.Max(Bottom, other.Bottom);
        return Between(left, bottom, MathF.Max(left, MathF.Min(Right, other.Right)), MathF.Max(bottom, MathF.Min(Top, other.Top)));
    }

    internal readonly Rect Transformed(in Matrix3x2 by)
    {
        var middle = Vector2.Transform(new Vector2(X, Y), by);
        return new Rect(middle.X, middle.Y,
            MathF.Abs(Width * by.M11) + MathF.Abs(Height * by.M21), MathF.Abs(Width * by.M12) + MathF.Abs(Height * by.M22));
    }
}
