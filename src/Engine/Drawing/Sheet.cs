using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern.Engine;

/// <summary>A texture's pixels: BGRA with alpha multiplied in. Small cuts share a sheet, in shelves.</summary>
internal sealed unsafe class Sheet(int width, int height)
{
    private readonly List<(int Top, int Height, int Used)> _shelves = [];
    private readonly uint* _pixels = (uint*)NativeMemory.Alloc((nuint)width * (nuint)height, sizeof(uint));
    private int _shelved, _holders = 1;

    ~Sheet() => Free();

    public int Width => width;
    public int Height => height;

    /// <summary>
    /// Not cleared at first, which would take the frame milliseconds: each cut is cleared before it is drawn. The pixels lie outside the
    /// managed heap, which would keep their megabytes until its next full collection.
    /// </summary>
    public Span<uint> Pixels =>
        _holders > 0 ? new Span<uint>(_pixels, width * height) : throw new InvalidOperationException("The sheet's pixels are gone.");

    /// <summary>What was drawn since the window last took the pixels.</summary>
    public List<PixelBox> Fresh { get; } = [];

    /// <summary>The window's texture with these pixels; 0 while it has none.</summary>
    public uint Texture { get; set; }

    /// <summary>The texture is being made in the background, and nothing on the sheet can be shown before it is there.</summary>
    public bool Awaited { get; set; }

    public int LastUsed { get; set; }
    public bool Dropped { get; set; }

    /// <summary>It takes no new cuts.</summary>
    public bool Closed { get; set; }

    /// <summary>Only the window's texture still has the pixels.</summary>
    public bool Forgotten { get; private set; }

    /// <summary>Another thread works on the pixels.</summary>
    public bool IsHeld => _holders > (Forgotten ? 0 : 1);

    /// <summary>Keeps the pixels while another thread works on them.</summary>
    public void Hold() => Interlocked.Increment(ref _holders);

    public void Release()
    {
        if (Interlocked.Decrement(ref _holders) != 0) return;
        GC.SuppressFinalize(this);
        Task.Run(Free);                             // the system needs milliseconds to take some megabytes back
    }

    /// <summary>Frees the pixels, as soon as nobody holds them any more.</summary>
    public void Forget()
    {
        if (Forgotten) return;
        Forgotten = true;
        Release();
    }

    /// <summary>Has the system provide the memory now, and not little by little. Other threads may draw meanwhile.</summary>
    public void Touch()
    {
        const int Page = 4096 / sizeof(uint);
        for (var i = 0; i < width * height; i += Page) Interlocked.Or(ref _pixels[i], 0);
    }

    /// <summary>Has the window copy all shelves again.</summary>
    public void Renew()
    {
        Fresh.Clear();
        Fresh.Add(new PixelBox(0, 0, width, _shelved));
    }

    /// <summary>Room for so many pixels, if there is any left.</summary>
    public PixelBox? Reserve(int across, int down)
    {
        if (Closed) return null;
        var step = down <= 64 ? 8 : 32;
        var shelfHeight = (down + step - 1) / step * step;
        var index = _shelves.FindIndex(shelf => shelf.Height == shelfHeight && shelf.Used + across <= width);
        if (index < 0)
        {
            if (_shelved + shelfHeight > height) return null;
            index = _shelves.Count;
            _shelves.Add((_shelved, shelfHeight, 0));
            _shelved += shelfHeight;
        }
        var (top, _, used) = _shelves[index];
        _shelves[index] = (top, shelfHeight, used + across);
        return new PixelBox(used, top, used + across, top + down);
    }

    private void Free() => NativeMemory.Free(_pixels);
}

/// <summary>
/// The pixels of one image or letter on a sheet, inside a rim of one pixel that keeps filtering away from the neighbours.
/// </summary>
internal sealed class Cut(Sheet sheet, PixelBox room)
{
    private const int Cell = 32;

    private Vector2 _start = new Vector2(room.Left + 1, room.Top + 1) / new Vector2(sheet.Width, sheet.Height);
    private Vector2 _reach =
        new Vector2(room.Right - room.Left - 2, room.Bottom - room.Top - 2) / new Vector2(sheet.Width, sheet.Height);

    public Sheet Sheet => sheet;
    public PixelBox Room => room;
    public int Width => room.Right - room.Left - 2;
    public int Height => room.Bottom - room.Top - 2;

    /// <summary>Its pixels are still being drawn, or its sheet has no texture yet; it is left out of the frame.</summary>
    public bool Pending
    {
        get => field || sheet.Awaited;
        set;
    }

    public int LastUsed { get; set; }

    /// <summary>A letter that waits for its turn: its pixels are there, but empty.</summary>
    public bool Blank { get; set; }

    /// <summary>For a letter: from its foot to the cut's upper left corner, in pixels, y up.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>For a large image: the parts that are not empty, in shares of the whole, y down.</summary>
    public Rect[]? Filled { get; private set; }

    /// <summary>For a large image: nothing shines through it anywhere.</summary>
    public bool Opaque { get; private set; }

    /// <summary>The place on the sheet of a point of the image.</summary>
    public Vector2 At(Vector2 point) => _start + point * _reach;

    public Span<uint> Row(int y) => sheet.Pixels.Slice((room.Top + 1 + y) * sheet.Width + room.Left + 1, Width);

    /// <summary>Copies the pixels to a place of the same size, on another sheet. Another thread may do it.</summary>
    public void CopyTo(Cut place)
    {
        for (var y = 0; y < Height; y++) Row(y).CopyTo(place.Row(y));
        place.FillRim();
    }

    /// <summary>From now on this cut stands for the pixels that were copied there. What shows it need not change.</summary>
    public void MoveTo(Cut place) => (sheet, room, _start, _reach) = (place.Sheet, place.Room, place._start, place._reach);

    /// <summary>Empties the cut and its rim.</summary>
    public void Clear()
    {
        for (var y = room.Top; y < room.Bottom; y++) sheet.Pixels.Slice(y * sheet.Width + room.Left, Width + 2).Clear();
    }

    /// <summary>Draws on some rows; the canvas counts from the cut's upper left corner.</summary>
    public unsafe void Draw(int top, int rows, Action<SKCanvas> draw)
    {
        fixed (uint* pixels = Row(top))
        {
            using var surface = SKSurface.Create(Image.Layout(Width, rows), (nint)pixels, sheet.Width * sizeof(uint));
            surface.Canvas.Translate(0, -top);
            draw(surface.Canvas);
        }
    }

    /// <summary>Repeats the outermost pixels on the rim, so that images meet without a seam.</summary>
    public void FillRim()
    {
        for (var y = room.Top; y < room.Bottom; y++)
        {
            var row = sheet.Pixels.Slice(y * sheet.Width + room.Left, Width + 2);
            if (y == room.Top || y == room.Bottom - 1) Row(y == room.Top ? 0 : Height - 1).CopyTo(row[1..]);
            (row[0], row[^1]) = (row[1], row[^2]);
        }
    }

    /// <summary>Finds the runs of cells with anything in or next to them; equal runs of neighbouring rows become one.</summary>
    public void FindFilled()
    {
        var runs = new List<PixelBox>();
        for (var top = 0; top < Height; top += Cell)
        {
            var bottom = Math.Min(Height, top + Cell);
            for (var left = 0; left < Width; left += Cell)
            {
                var right = left;
                while (right < Width && HasAnything(right, top)) right = Math.Min(Width, right + Cell);
                if (right == left) continue;
                var above = runs.FindIndex(run => run.Bottom == top && run.Left == left && run.Right == right);
                if (above >= 0) runs[above] = runs[above] with { Bottom = bottom };
                else runs.Add(new PixelBox(left, top, right, bottom));
                left = right;
            }
        }
        Filled = [.. runs.Select(run => Rect.Between((float)run.Left / Width, (float)run.Top / Height, (float)run.Right / Width,
            (float)run.Bottom / Height))];
    }

    public void FindOpaque() => Opaque = Enumerable.Range(0, Height).All(y => !Row(y).ContainsAnyExceptInRange(0xFF000000, uint.MaxValue));

    private bool HasAnything(int left, int top)
    {
        for (var y = Math.Max(0, top - 1); y < Math.Min(Height, top + Cell + 1); y++)
        {
            if (Row(y)[Math.Max(0, left - 1)..Math.Min(Width, left + Cell + 1)].ContainsAnyExcept(0u)) return true;
        }
        return false;
    }
}
