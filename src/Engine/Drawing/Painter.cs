using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>A corner of a triangle in a node's own space; Point runs from 0 to 1 over the image, y down.</summary>
internal readonly record struct Corner(Vector2 Place, Vector2 Point, Color Color);

/// <summary>
/// A corner in pixels. Its colours are RGBA bytes with alpha multiplied in; Extra is added light and, as alpha, greyness.
/// </summary>
internal readonly record struct Vertex(Vector2 Place, Vector2 Point, uint Color, uint Extra);

/// <summary>Whole pixels from the upper left corner; Right and Bottom lie just outside.</summary>
internal readonly record struct PixelBox(int Left, int Top, int Right, int Bottom);

/// <summary>A run of triangles that share a sheet and a clip. If it is exact, the sheet's pixels fall on the view's, one for one.</summary>
internal record struct Batch(Sheet Sheet, PixelBox Clip, bool HasExtra, bool IsExact, int First, int Count);

/// <summary>Turns a frame's scenery into textured triangles, which the window or the memory canvas then fills.</summary>
internal sealed partial class Painter
{
    // In milliseconds: drawing new letters may take what is left of the frame, within these limits. On a slow machine it may take a share
    // of the frame, if that is more: a page must not fill letter by letter.
    private const double FrameLength = 10, LeastForLetters = 2, MostForLetters = 4, ShareOfSlowFrames = 0.125;

    // In pixels. Anything smaller joins the last batch, whether that is exact or not: a batch of its own would cost more than it saves.
    private const int LeastExact = 60 * 60;

    /// <summary>The colour behind everything.</summary>
    public static readonly Color Backdrop = Color.Parse("0D0824");

    private readonly List<Vertex> _vertices = [];
    private readonly List<Batch> _batches = [];
    private readonly List<(Func<bool> Lacks, int First, int End)> _unfinished = [];
    private Matrix3x2 _toPixels;
    private PixelBox _view, _clip;
    private Color _base, _flash, _tint;
    private bool _putOff, _gray, _glow, _inPanel;
    private uint _color, _extra;

    /// <summary>From the space being painted in to pixels.</summary>
    public Matrix3x2 Transform;

    /// <summary>Nothing is painted, but the pixels that it needs are asked for.</summary>
    public bool Unseen;

    /// <summary>Set when something is left out because its pixels are still being drawn.</summary>
    public bool Lacked;

    /// <summary>The frame is late, and leaves to the next one whatever can wait.</summary>
    public bool PutsOff => _putOff;

    public Sheets Sheets { get; } = new();
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public List<Batch> Batches => _batches;

    /// <summary>How many vertices cover the whole view, if any batch is softened. They show a picture whose rows run upwards.</summary>
    public const int WholeView = 6;

    /// <summary>The first of the vertices that cover the whole view.</summary>
    public int WholeViewFirst { get; private set; }

    /// <summary>The batches from this one on lie around the view, in the pixels of the window.</summary>
    public int Surrounding { get; private set; }

    /// <summary>How many of the batches, from the first, are seen through a veil that softens them.</summary>
    public int Softened { get; private set; }

    /// <summary>A white spot, for plain shapes.</summary>
    public Cut Plain => Sheets.Plain;

    /// <summary>
    /// Paints a stage into a view of so many pixels. A <paramref name="single"/> picture has no later frame in which to sharpen.
    /// </summary>
    public void Paint(Stage stage, int width, int height, bool single, bool late = false)
    {
        (_scale, _single) = (width / Camera.ScreenWidth, single);
        _toPixels = new Matrix3x2(_scale, 0, 0, -_scale, 0, height);
        _view = new PixelBox(0, 0, width, height);
        Sheets.BeginFrame(_scale);

        // A frame that is late already leaves new pictures and letters to the next; but never twice in a row.
        _putOff = late && !_putOff;
        if (!_putOff) Sheets.TakeFinished();
        PaintScenery(stage);
        if (_putOff)
        {
            Sheets.DrawLetters(LeastForLetters);
            HideUnfinished();
            return;
        }
        if (Sheets.AwaitImages(all: single)) PaintScenery(stage);
        var room = Math.Clamp(FrameLength - stage.FrameAge, LeastForLetters, MostForLetters);
        Sheets.DrawLetters(single ? null : Math.Max(room, ShareOfSlowFrames * 1000 * stage.Clocks.RealStep));
        if (stage.Service<Scenery>().Admit(all: single, Sheets.LettersLack)) PaintScenery(stage);
        HideUnfinished();
    }

    /// <summary>Leaves out what was painted from this vertex on, if it still lacks something at the end of the frame.</summary>
    public void HideWhile(Func<bool> lacks, int first)
    {
        if (_vertices.Count > first) _unfinished.Add((lacks, first, _vertices.Count));
    }

    /// <summary>
    /// What is painted from now on, this cut first, fills the view. What lies below is dropped, unless the cut is still being drawn.
    /// </summary>
    public void Cover(Cut lowest)
    {
        if (!Unseen && !lowest.Pending && _tint.A >= 1) ForgetPainted();
    }

    /// <summary>All that was painted so far will be blurred.</summary>
    public void Soften() => Softened = _batches.Count;

    public void Begin(in Matrix3x2 toScreen, Rect clip, Color color, bool inPanel)
    {
        Transform = toScreen * _toPixels;
        var box = clip.Transformed(_toPixels);
        _clip = new PixelBox((int)(box.Left + 0.5f), Math.Max(0, (int)(box.Bottom + 0.5f)), (int)(box.Right + 0.5f), (int)(box.Top + 0.5f));
        (_base, _flash, _gray, _glow, _inPanel) = (color, Color.Clear, false, false, inPanel);
    }

    public void Wear(Look? look)
    {
        if (look == null) return;
        _base *= look.Color;
        _gray |= look.Gray;
        _glow |= look.Glow;
        if (look.Flash.A > 0) _flash = look.Flash;
    }

    /// <summary>Sets the colour of what is painted next.</summary>
    public void Tint(Color color, bool gray)
    {
        _tint = color * _base;
        _color = Pack(_tint);
        var flash = Math.Clamp(_flash.A, 0, 1) * _tint.A;
        _extra = Bytes(new Vector4(_flash.R * flash, _flash.G * flash, _flash.B * flash, gray || _gray ? 1 : 0));
    }

    public void Within(in Matrix3x2 inner) => Transform = inner * Transform;

    /// <summary>Shifts the painting by less than a pixel, so that a point falls on a pixel's corner.</summary>
    public void Snap(Vector2 point)
    {
        var place = Vector2.Transform(point, Transform) + new Vector2(0.01f);
        Transform.Translation += Vector2.Round(place) - place + new Vector2(0.01f);
    }

    public bool Sees(Rect box)
    {
        box = box.Transformed(Transform);
        return box.Right > _clip.Left && box.Left < _clip.Right && box.Top > _clip.Top && box.Bottom < _clip.Bottom;
    }

    /// <summary>
    /// Paints the share <paramref name="shown"/> of an image that lies on <paramref name="whole"/>, leaving out its empty stretches.
    /// </summary>
    public void Patch(Cut cut, Rect whole, Rect shown)
    {
        if (cut.Filled == null)
        {
            Piece(cut, whole, shown);
            return;
        }
        if (!Unseen && cut is { Opaque: true, Pending: false } && HidesAll(whole.Within(shown))) ForgetPainted();
        foreach (var area in cut.Filled)
        {
            var place = new Rect(whole.Left + area.X * whole.Width, whole.Top - area.Y * whole.Height, area.Width * whole.Width,
                area.Height * whole.Height);
            if (Sees(place)) Piece(cut, whole, place.Within(shown));
        }
    }

    /// <summary>Paints the part of a cut between two image points onto the rectangle between two places.</summary>
    public void Quad(Cut cut, Vector2 from, Vector2 to, Vector2 fromPoint, Vector2 toPoint) =>
        Quad(cut, from, to, fromPoint, toPoint, _color, _color);

    public void Triangle(Cut cut, Corner a, Corner b, Corner c)
    {
        if (LeavesOut(cut)) return;
        Extend(cut, 3);
        foreach (var corner in (ReadOnlySpan<Corner>)[a, b, c])
        {
            _vertices.Add(new Vertex(Vector2.Transform(corner.Place, Transform), cut.At(corner.Point), Pack(corner.Color * _tint), _extra));
        }
    }

    public void Glyph(Cut cut, Vector2 foot, float density) => Glyph(cut, foot, density, _color, _color);

    public void Glyph(Cut cut, Vector2 foot, float density, Color upper, Color lower) =>
        Glyph(cut, foot, density, Pack(upper * _tint), Pack(lower * _tint));

    private void PaintScenery(Stage stage)
    {
        ForgetPainted();
        stage.Service<Scenery>().Paint(this);
        if (!_single) PaintAfterimages();
        (Surrounding, WholeViewFirst) = (_batches.Count, _vertices.Count);
        if (Softened == 0) return;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (1, 1), (0, 0), (1, 1), (0, 1)])
            _vertices.Add(new Vertex(new Vector2(x * _view.Right, y * _view.Bottom), new Vector2(x, 1 - y), uint.MaxValue, 0));
    }

    private bool LeavesOut(Cut cut)
    {
        Lacked |= cut.Pending;
        return cut.Pending || Unseen;
    }

    private void HideUnfinished()
    {
        foreach (var (lacks, first, end) in _unfinished)
        {
            if (!lacks()) continue;
            foreach (ref var vertex in CollectionsMarshal.AsSpan(_vertices)[first..end]) vertex = vertex with { Color = 0, Extra = 0 };
        }
    }

    private void ForgetPainted()
    {
        _unfinished.Clear();
        _vertices.Clear();
        _batches.Clear();
        Softened = Surrounding = 0;
        _painting++;
    }

    // Whether an opaque image on this place covers the whole view, so that nothing below it needs filling.
    private bool HidesAll(Rect place)
    {
        const float Slack = 0.01f;
        if (_tint.A < 1 || _glow || Transform.M12 != 0 || Transform.M21 != 0) return false;
        var box = place.Transformed(Transform);
        return Math.Max(box.Left, _clip.Left) <= Slack && Math.Min(box.Right, _clip.Right) >= _view.Right - Slack
            && Math.Max(box.Bottom, _clip.Top) <= Slack && Math.Min(box.Top, _clip.Bottom) >= _view.Bottom - Slack;
    }

    private void Glyph(Cut cut, Vector2 foot, float density, uint upper, uint lower)
    {
        var from = foot + cut.Offset / density;
        Quad(cut, from, from + new Vector2(cut.Width, -cut.Height) / density, Vector2.Zero, Vector2.One, upper, lower);
    }

    private void Piece(Cut cut, Rect whole, Rect piece)
    {
        Vector2 from = new(piece.Left, piece.Top), to = new(piece.Right, piece.Bottom);
        Vector2 start = new(whole.Left, whole.Top), reach = new(whole.Width, -whole.Height);
        Quad(cut, from, to, (from - start) / reach, (to - start) / reach);
    }

    private void Quad(Cut cut, Vector2 from, Vector2 to, Vector2 fromPoint, Vector2 toPoint, uint upper, uint lower)
    {
        if (LeavesOut(cut) || from.X == to.X || from.Y == to.Y || (upper | lower | _extra) == 0) return;
        Vector2 a = cut.At(fromPoint), b = cut.At(toPoint);
        var first = new Vertex(Vector2.Transform(from, Transform), a, upper, _extra);
        var second = new Vertex(Vector2.Transform(new Vector2(to.X, from.Y), Transform), new Vector2(b.X, a.Y), upper, _extra);
        var third = new Vertex(Vector2.Transform(to, Transform), b, lower, _extra);
        var fourth = new Vertex(Vector2.Transform(new Vector2(from.X, to.Y), Transform), new Vector2(a.X, b.Y), lower, _extra);
        Extend(cut, 6, IsExact(cut.Sheet, first, third));
        _vertices.AddRange(first, second, third, first, third, fourth);
    }

    // Whether the sheet's pixels fall on the view's, one for one. Null if they do, but cover so little that it doesn't matter.
    private static bool? IsExact(Sheet sheet, in Vertex corner, in Vertex opposite)
    {
        const float Slack = 0.02f;
        var size = new Vector2(sheet.Width, sheet.Height);
        Vector2 shift = corner.Place - corner.Point * size, whole = Vector2.Round(shift), reach = opposite.Place - corner.Place;
        if (Vector2.Distance(shift, whole) >= Slack
            || Vector2.Distance(opposite.Place - opposite.Point * size, whole) >= Slack) return false;
        return MathF.Abs(reach.X * reach.Y) < LeastExact ? null : true;
    }

    private void Extend(Cut cut, int vertices, bool? isExact = false)
    {
        Sheets.Use(cut);
        var hasExtra = _extra != 0;
        if (_batches.Count > Math.Max(Softened, Surrounding) && CollectionsMarshal.AsSpan(_batches) is [.., var last]
            && last.Sheet == cut.Sheet && last.Clip == _clip
            && last.HasExtra == hasExtra && last.IsExact == (isExact ?? last.IsExact))
        {
            _batches[^1] = last with { Count = last.Count + vertices };
        }
        else
        {
            _batches.Add(new Batch(cut.Sheet, _clip, hasExtra, isExact ?? true, _vertices.Count, vertices));
        }
    }

    // Alpha is multiplied into the colours. If it is then set to 0, the colour adds light instead of covering.
    private uint Pack(Color color)
    {
        var alpha = Math.Clamp(color.A, 0, 1);
        var own = alpha * (1 - Math.Clamp(_flash.A, 0, 1));
        return Bytes(new Vector4(color.R * own, color.G * own, color.B * own, _glow ? 0 : alpha));
    }

    private static uint Bytes(Vector4 color)
    {
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)color.X | (uint)color.Y << 8 | (uint)color.Z << 16 | (uint)color.W << 24;
    }
}
