using System.Numerics;
using System.Text;

namespace Lantern.Engine.Tests;

/// <summary>A small stage with the pack "p" of plain test pictures, and ways to look at what is drawn.</summary>
public abstract class PaintedStage : SmallStage
{
    protected const string Night = "0D0824";

    protected PaintedStage()
    {
        Art("white", 40, """<rect width="40" height="40" fill="#fff"/>""");
        Art("halves", 40, """<rect width="20" height="40" fill="#f00"/><rect x="20" width="20" height="40" fill="#00f"/>""");
        Art("frame", 40, """<rect width="40" height="40" fill="#f00"/><rect x="8" y="8" width="24" height="24" fill="#0f0"/>""",
            "10 10 10 10");
    }

    protected static void Art(string name, int size, string drawing, string stretch = "") => File($"art/p/{name}.svg",
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" data-stretch="{stretch}">{drawing}</svg>""");

    protected static void File(string path, string text) => Content.Open(Zip((path, Encoding.UTF8.GetBytes(text))));

    /// <summary>The screen point of a place counted from the middle.</summary>
    protected static Vector2 At(float x, float y) => new(Stage.Width / 2 + x, Stage.Height / 2 + y);

    /// <summary>The colours drawn at places counted from the middle, as "RRGGBB RRGGBB".</summary>
    protected string Seen(params (int X, int Y)[] places)
    {
        var picture = Stage.Picture();
        return string.Join(' ', places.Select(place => Hex(picture.ColorAt(Stage.Width / 2 + place.X, Stage.Height / 2 - place.Y))));
    }

    protected static string Hex(Color color) =>
        $"{(int)MathF.Round(color.R * 255):X2}{(int)MathF.Round(color.G * 255):X2}{(int)MathF.Round(color.B * 255):X2}";
}
