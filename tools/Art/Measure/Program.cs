// Prints "file x y width height" for each given SVG file: the area that it paints when the game's library draws it.
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

const float PixelsPerUnit = 2;
const int FaintestAlpha = 6;

foreach (var file in args)
{
    using var svg = new SKSvg();
    svg.Settings.TypefaceProviders = [new KaiProvider()];
    var picture = svg.Load(file) ?? throw new InvalidDataException($"Cannot read {file}.");
    var frame = picture.CullRect;
    using var bitmap = new SKBitmap((int)(frame.Width * PixelsPerUnit), (int)(frame.Height * PixelsPerUnit));
    using var canvas = new SKCanvas(bitmap);
    canvas.Clear();
    canvas.Scale(PixelsPerUnit);
    canvas.Translate(-frame.Left, -frame.Top);
    canvas.DrawPicture(picture);

    var (pixels, width) = (bitmap.Pixels, bitmap.Width);
    int left = width, top = bitmap.Height, right = 0, bottom = 0;
    for (var at = 0; at < pixels.Length; at++)
    {
        if (pixels[at].Alpha <= FaintestAlpha)
            continue;
        var (y, x) = Math.DivRem(at, width);
        (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
    }
    int[] box = [left, top, right - left, bottom - top];
    Console.WriteLine($"{file} {string.Join(' ', box.Select(side => side / PixelsPerUnit))}");
}

/// <summary>Answers every font name with the game's own font.</summary>
internal sealed class KaiProvider : ITypefaceProvider
{
    private static readonly string Prefix = AppContext.BaseDirectory + "/fonts/LanternKai-";
    private static readonly SKTypeface Regular = SKTypeface.FromFile(Prefix + "Regular.ttf");
    private static readonly SKTypeface Bold = SKTypeface.FromFile(Prefix + "Bold.ttf");

    public SKTypeface? FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
        weight >= SKFontStyleWeight.SemiBold ? Bold : Regular;
}
