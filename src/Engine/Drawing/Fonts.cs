using System.Collections.Concurrent;
using SkiaSharp;

namespace Lantern.Engine;

/// <summary>A letter's drawing in one typeface, with its advance at size 1.</summary>
internal sealed record Glyph(SKTypeface Face, ushort Id, float Advance);

/// <summary>The game's typeface, or else the system's Chinese one, and spares for the signs that it lacks.</summary>
public static class Fonts
{
    private const float MeasuringSize = 100;

    private static readonly string[] RegularFiles =
        ["LXGWWenKai-Regular.ttf", "NotoSansCJK-Regular.ttc", "msyh.ttc", "PingFang.ttc", "Hiragino Sans GB.ttc", "DejaVuSans.ttf"];

    private static readonly string[] BoldFiles = ["LXGWWenKai-Bold.ttf", "NotoSansCJK-Bold.ttc", "msyhbd.ttc"];
    private static readonly string[] SpareFiles = ["DejaVuSans.ttf", "seguisym.ttf", "Apple Symbols.ttf"];

    private static readonly Lazy<Dictionary<string, string>> Installed = new(FindFiles);
    private static readonly Lazy<SKTypeface> RegularFace = new(() => Load(RegularFiles) ?? SKTypeface.Default);
    private static readonly Lazy<SKTypeface> BoldFace = new(() => Load(BoldFiles) ?? RegularFace.Value);
    private static readonly Lazy<SKTypeface> SpareFace = new(() => Load(SpareFiles) ?? RegularFace.Value);
    private static readonly ConcurrentDictionary<(int Code, bool Bold), Glyph> Glyphs = [];

    /// <exception cref="MachineException">No typeface of this machine has Chinese letters.</exception>
    public static void Require()
    {
        if (Glyph('灯', bold: false).Id != 0) return;
        throw new MachineException("No font with Chinese letters was found. Install LXGW WenKai or Noto Sans CJK: "
            + "\"apt install fonts-lxgw-wenkai\" on Debian and Ubuntu.");
    }

    internal static SKTypeface Face(bool bold) => bold ? BoldFace.Value : RegularFace.Value;

    internal static Glyph Glyph(int code, bool bold) =>
        Glyphs.GetOrAdd((code, bold), static key => Measure(Face(key.Bold), key.Code) switch
        {
            { Id: 0 } missing => Measure(SpareFace.Value, key.Code) is { Id: > 0 } spare ? spare : missing,
            var found => found,
        });

    internal static SKFont Font(SKTypeface face, float size) =>
        new(face, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias };

    private static Glyph Measure(SKTypeface face, int code)
    {
        using var font = Font(face, MeasuringSize);
        var id = font.GetGlyph(code);
        return new Glyph(face, id, font.GetGlyphWidths([id])[0] / MeasuringSize);
    }

    private static SKTypeface? Load(string[] files) =>
        files.Where(Installed.Value.ContainsKey).Select(file => SKTypeface.FromFile(Installed.Value[file]))
            .FirstOrDefault(face => face != null);

    private static Dictionary<string, string> FindFiles()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/usr/local/share/fonts",
            "/System/Library/Fonts",
            Path.Combine(home, ".local/share/fonts"), Path.Combine(home, "AppData/Local/Microsoft/Windows/Fonts"),
        ];
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var search = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (var file in folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*.tt?", search)))
        {
            files.TryAdd(Path.GetFileName(file), file);
        }
        return files;
    }
}
