using System.Globalization;

namespace Lantern.Engine;

/// <summary>
/// Anchors one side of an area at a share of another's width or height (0: left or bottom, 1: right or top) plus an offset. Without
/// <see cref="Of"/> the other is the nearest widget or clipped panel above, else the screen.
/// </summary>
public readonly record struct Edge(float Relative, float Offset, Node? Of = null)
{
    /// <summary>False for the default value: the side is free.</summary>
    public bool IsSet { get; } = true;

    /// <summary>Reads "1-24", "0+8" or "0.5".</summary>
    public static Edge Parse(string text)
    {
        var cut = text.LastIndexOfAny(['+', '-']);
        if (cut <= 0) return new Edge(float.Parse(text, CultureInfo.InvariantCulture), 0);
        return new Edge(float.Parse(text[..cut], CultureInfo.InvariantCulture), float.Parse(text[cut..], CultureInfo.InvariantCulture));
    }
}
