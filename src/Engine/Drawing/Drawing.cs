using System.Xml;
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Lantern.Engine;

/// <summary>An SVG file. At first only its root element is read; the rest follows when its pixels are needed and not cached.</summary>
internal sealed class Drawing
{
    private const int BandHeight = 128;

    private readonly string _path;
    private readonly byte[] _file;

    /// <exception cref="InvalidDataException">The file does not begin as an SVG drawing with a size.</exception>
    public Drawing(string path, byte[] file)
    {
        (_path, _file) = (path, file);
        using var reader = Reader();
        try
        {
            reader.MoveToContent();
            var view = Values.Numbers(reader["viewBox"] ?? "") is { Length: 4 } four ? new Vector4(four) : Vector4.Zero;
            Size = new Vector2(Side(reader["width"], view.Z), Side(reader["height"], view.W));
            if (reader.LocalName != "svg" || !(Size.X >= 1 && Size.Y >= 1)) throw new FormatException("it is no SVG drawing with a size");
            if (view.Z > 0 && view.W > 0) Origin = Size * new Vector2(-view.X / view.Z - 0.5f, view.Y / view.W + 0.5f);
            if (Values.Numbers(reader["data-stretch"] ?? "") is { Length: 4 } borders) Borders = new Vector4(borders);
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            throw Fault(error, ((IXmlLineInfo)reader).LineNumber);
        }
    }

    public Vector2 Size { get; }
    public Vector2 Origin { get; }
    public Vector4 Borders { get; }

    /// <summary>Runs the parser once: its first use is slow, and would otherwise delay a frame later on.</summary>
    public static void WarmUp() => _ = new Drawing("warm-up", """
        <svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" viewBox="0 0 9 9">
          <radialGradient id="dye"><stop offset="0" stop-color="#FFF"/></radialGradient>
          <linearGradient id="wood"><stop offset="0" stop-color="#FFF"/></linearGradient>
          <clipPath id="cut"><circle r="8"/></clipPath>
          <g transform="rotate(5)" clip-path="url(#cut)" opacity=".5">
            <path d="M0,0C1,2 3,4 5,5A2,2 0 0 0 8,1Z" fill="url(#dye)" stroke="url(#wood)"/>
          </g>
        </svg>
        """u8.ToArray()).Parse();

    public void DrawOn(Cut cut)
    {
        var key = PictureCache.Key(_file, cut);
        if (PictureCache.Fill(key, cut)) return;
        // The parsed drawing is not kept: it takes fifty times the room of the file with its pixels, and is seldom drawn a second time.
        using var parsed = Parse();
        var rows = cut.Height > 3 * BandHeight ? BandHeight : cut.Height;
        Parallel.For(0, (cut.Height + rows - 1) / rows, band =>
            cut.Draw(band * rows, Math.Min(rows, cut.Height - band * rows), canvas => Draw(parsed, canvas, cut.Width, cut.Height)));
        PictureCache.Keep(key, cut);
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var parsed = Parse();
        Draw(parsed, canvas, width, height);
    }

    private void Draw(SKSvg parsed, SKCanvas canvas, int width, int height)
    {
        canvas.Scale(width / Size.X, height / Size.Y);
        canvas.DrawPicture(parsed.Picture);
    }

    private static float Side(string? text, float none) =>
        text == null || text.EndsWith('%') ? none : Values.Number(text.Replace("px", ""));

    private XmlReader Reader() => XmlReader.Create(new MemoryStream(_file), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });

    private InvalidDataException Fault(Exception error, int line) =>
        new($"{_path}({Math.Max(1, (error as XmlException)?.LineNumber ?? line)}): {error.Message}", error);

    private SKSvg Parse()
    {
        try
        {
            var svg = new SKSvg();
            svg.Settings.TypefaceProviders = [new OwnFonts()];
            using var reader = Reader();
            return svg.Load(reader) == null ? throw new FormatException("it draws nothing") : svg;
        }
        catch (Exception error) when (error is not OutOfMemoryException)    // the parser does not document what it throws
        {
            throw Fault(error, 1);
        }
    }

    private sealed class OwnFonts : ITypefaceProvider
    {
        public SKTypeface? FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
            Fonts.Face(weight >= SKFontStyleWeight.SemiBold);
    }
}
