using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern.Engine;

/// <summary>A drawing that is sharp at every size, or a grid of pixels.</summary>
public sealed class Image
{
    private const long MostPixels = 64_000_000;

    private readonly Drawing? _drawing;
    private readonly SKImage? _pixels;
    private readonly Lock _gate = new();
    private bool _isGone;

    internal Image(Drawing drawing) => (_drawing, Size) = (drawing, drawing.Size);

    private Image(SKImage pixels, Vector2? size = null) => (_pixels, Size) = (pixels, size ?? new Vector2(pixels.Width, pixels.Height));

    public int Width => (int)MathF.Round(Size.X);
    public int Height => (int)MathF.Round(Size.Y);

    /// <summary>Width and height in design units.</summary>
    public Vector2 Size { get; }

    /// <summary>Where the point (0, 0) of the drawing lies, from the image's middle, y up. A puppet's part is drawn around it.</summary>
    public Vector2 Origin => _drawing?.Origin ?? Vector2.Zero;

    /// <summary>The left, top, right and bottom margins that keep their size when the image is stretched.</summary>
    internal Vector4 Borders => _drawing?.Borders ?? Vector4.Zero;

    /// <summary>Reads a PNG, JPEG or WebP file; null if it is damaged or huge.</summary>
    public static Image? From(byte[] file) => From(file, MostPixels);

    /// <summary>The same, with another limit for "huge".</summary>
    internal static Image? From(byte[] file, long mostPixels)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > mostPixels) return null;
        using var bitmap = new SKBitmap(Layout(codec.Info.Width, codec.Info.Height));
        return codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success ? new Image(SKImage.FromBitmap(bitmap)) : null;
    }

    /// <summary>
    /// Frees the pixels now: the garbage collector does not see them, and would take its time. For images that come in great numbers.
    /// </summary>
    internal void Discard() => Task.Run(() =>
    {
        lock (_gate)                                // another thread may be drawing it
        {
            _isGone = true;
            _pixels?.Dispose();
        }
    });

    /// <summary>The bytes of a file of the kind "png", "jpg" or "webp".</summary>
    public byte[] Encode(string kind, int quality = 90)
    {
        var format = kind.TrimStart('.').ToLowerInvariant() switch
        {
            "png" => SKEncodedImageFormat.Png,
            "jpg" or "jpeg" => SKEncodedImageFormat.Jpeg,
            "webp" => SKEncodedImageFormat.Webp,
            _ => throw new ArgumentException($"\"{kind}\" is no kind of picture file", nameof(kind)),
        };
        using var data = Pixels.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>The colour of a pixel, counted from the upper left corner.</summary>
    public Color ColorAt(int x, int y)
    {
        using var map = Pixels.PeekPixels();
        var color = map.GetPixelColor(x, y);
        return Color.FromBytes(color.Red, color.Green, color.Blue, color.Alpha);
    }

    internal static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    internal static Image FromPixels(ReadOnlySpan<uint> pixels, int width, int height) =>
        new(SKImage.FromPixelCopy(Layout(width, height), MemoryMarshal.AsBytes(pixels)));

    /// <summary>This picture of the screen in the design size, blurred by so many units. Blurred, it needs only half the pixels.</summary>
    internal Image AsScreen(float blur)
    {
        var size = new Vector2(Stage.Width, Stage.Height);
        if (blur <= 0) return new Image(Pixels, size);
        using var surface = SKSurface.Create(Layout(Stage.Width / 2, Stage.Height / 2));
        DrawPixels(surface.Canvas, Stage.Width / 2, Stage.Height / 2);
        using var small = surface.Snapshot();
        using var filter = SKImageFilter.CreateBlur(blur / 2, blur / 2, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(small, 0, 0, SKSamplingOptions.Default, paint);
        return new Image(surface.Snapshot(), size);
    }

    /// <summary>The most pixels per unit that a cut can make use of.</summary>
    internal Vector2 FinestDensity => _pixels == null ? new Vector2(float.MaxValue) : new Vector2(_pixels.Width, _pixels.Height) / Size;

    /// <exception cref="InvalidDataException">The drawing is damaged.</exception>
    internal void DrawOn(Cut cut)
    {
        if (_drawing != null)
        {
            _drawing.DrawOn(cut);
            return;
        }
        lock (_gate)
        {
            if (!_isGone) cut.Draw(0, cut.Height, canvas => DrawPixels(canvas, cut.Width, cut.Height));
        }
    }

    private SKImage Pixels => field ??= _pixels ?? Rasterised();

    private void DrawPixels(SKCanvas canvas, int width, int height) =>
        canvas.DrawImage(Pixels, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    private SKImage Rasterised()
    {
        using var surface = SKSurface.Create(Layout(Width, Height));
        _drawing!.Draw(surface.Canvas, Width, Height);
        return surface.Snapshot();
    }
}
