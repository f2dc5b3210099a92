using System.Collections.Concurrent;
using SkiaSharp;

namespace Lantern.Engine;

/// <summary>A letter's drawing in one typeface, with its advance at size 1.</summary>
internal sealed record Glyph(SKTypeface Face, ushort Id, float Advance);

/// <summary>The typeface in content/fonts, and the system's fonts for the characters that it lacks.</summary>
public static class Fonts
{
    private const float MeasuringSize = 100;

    private static readonly Lazy<SKTypeface> RegularFace = new(() => Load("Regular")), BoldFace = new(() => Load("Bold"));
    private static readonly ConcurrentDictionary<(int Code, bool Bold), Glyph> Glyphs = [];

    /// <exception cref="MachineException">The font is missing in the content.</exception>
    public static void Require() => _ = (Face(bold: false), Face(bold: true));

    internal static SKTypeface Face(bool bold) => bold ? BoldFace.Value : RegularFace.Value;

    internal static Glyph Glyph(int code, bool bold) =>
        Glyphs.GetOrAdd((code, bold), static key => Measure(Face(key.Bold), key.Code) switch
        {
            // On Linux the drawing library finds no system fonts, so there the character is shown as a box.
            { Id: 0 } missing => SKFontManager.Default.MatchCharacter(key.Code) is { } spare ? Measure(spare, key.Code) : missing,
            var found => found,
        });

    /// <summary>Whether the character can be drawn. Many emoji can't.</summary>
    internal static bool Has(int code) => Glyph(code, bold: false).Id != 0;

    internal static SKFont Font(SKTypeface face, float size) =>
        new(face, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias };

    private static Glyph Measure(SKTypeface face, int code)
    {
        using var font = Font(face, MeasuringSize);
        var id = font.GetGlyph(code);
        return new Glyph(face, id, font.GetGlyphWidths([id])[0] / MeasuringSize);
    }

    private static SKTypeface Load(string weight) =>
        SKTypeface.FromFile(Path.Combine(Content.Locate(), "fonts", $"LanternKai-{weight}.ttf"))
            ?? throw new MachineException($"The font LanternKai-{weight}.ttf is missing in content/fonts.");
}
