using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;

namespace Lantern.Engine;

/// <summary>A letter at a size in pixels, moved right by a part of a pixel; with a rim it is the letter's outline.</summary>
internal readonly record struct GlyphKey(Glyph Glyph, float Size, float Shift, float Rim, bool Italic);

/// <summary>
/// Keeps images and letters as pixels. Their room is reserved at once. Letters are drawn within a few milliseconds of each frame, images in
/// the background; they appear when they are done, so that no new page or picture delays a frame.
/// </summary>
internal sealed class Sheets
{
    // Few large sheets make few batches, and a software driver takes some 30 KB of memory for each batch of a frame.
    private const int SharedWidth = 2048, SharedHeight = 1024, LargestShared = 400 * 400;
    private const int MostShared = 4, Spares = 1;
    private const long MostOwnPixels = 12_000_000;

    /// <summary>What a frame copies from sheet to sheet, in pixels: less than a millisecond's work.</summary>
    private const int MostCopied = 300 * 300;

    private const float Slant = -0.2f;

    // Half of the cores are left to the game and the display.
    private static readonly Draughtsmen Draughtsmen = new(Math.Max(1, Environment.ProcessorCount / 2));

    private readonly List<Sheet> _shared = [], _own = [];
    private readonly Dictionary<(Image Image, int Width, int Height), Cut> _images = [];
    private readonly Dictionary<GlyphKey, Cut> _glyphs = [];
    private readonly Queue<(Cut Cut, Action<SKCanvas> Draw)> _letters = [], _changed = [];
    private readonly List<(Cut Cut, Task<uint> Texture)> _pending = [];
    private readonly Queue<Sheet> _spares = [];
    private readonly List<(Sheet Sheet, Task<uint> Texture)> _ordered = [];
    private readonly ConcurrentQueue<string> _faults = [];
    private (Task Work, Action End)? _moving;

    /// <summary>After a repacking: the old sheets, and the frame in which it began. What was shown since may still lie on them.</summary>
    private (HashSet<Sheet> Sheets, int Began)? _left;
    private Cut? _plain;
    private long _ownPixels;
    private int _frame, _askedIn, _leastShared;

    /// <summary>Grows when the shared sheets are thrown away, and with them all letters.</summary>
    public int Generation { get; private set; } = 1;

    /// <summary>The textures of dropped sheets, for the window to free.</summary>
    public List<uint> Unused { get; } = [];

    public List<Sheet> Shared => _shared;
    public List<Sheet> Own => _own;

    /// <summary>While there is a window: makes the textures of large images, and of a few shared sheets before they are needed.</summary>
    public Func<Sheet, Task<uint>>? Load { get; set; }

    /// <summary>Longer images are drawn more coarsely. Many displays take 4096 at most, and the sides of such sheets are odd.</summary>
    public int LongestSide { get; set; } = 4095;

    public bool LettersWait => _letters.Count + _changed.Count > 0;

    /// <summary>Letters wait to be drawn, or may be on a sheet that has no texture yet: words would have holes.</summary>
    public bool LettersLack => LettersWait || _shared.Exists(static sheet => sheet.Awaited);
    public bool AnyPending => _pending.Count > 0 || LettersLack;

    public long Bytes => sizeof(uint) * (_ownPixels + (long)_shared.Count * SharedWidth * SharedHeight);

    public Cut Plain
    {
        get
        {
            if (_plain is { Sheet.Dropped: false }) return _plain;
            _plain = Reserve(1, 1);
            _plain.Row(0)[0] = uint.MaxValue;
            _plain.FillRim();
            _plain.Sheet.Fresh.Add(_plain.Room);
            return _plain;
        }
    }

    /// <param name="scale">How much larger the view is than the stage. The larger, the more pictures that are not shown are kept.</param>
    public void BeginFrame(float scale)
    {
        _frame++;
        scale = Math.Max(1, scale);
        TakeOrdered();

        // Best while no picture is being drawn, which would begin again. But a game that always draws something must not grow for ever.
        var most = Math.Max(scale * MostShared, _leastShared);
        var calm = !AnyPending || (_shared.Count > 2 * most && !LettersWait);
        if (_moving == null && _left == null && _shared.Count > most && calm) Repack();
        if (_moving is { Work.IsCompleted: true } moved && calm)
        {
            moved.End();
            _moving = null;
        }
        else if (_left is var (left, began)) ClearLeft(left, began);
        while (Load != null && _spares.Count < Spares && !AnyPending) _spares.Enqueue(NewShared());
        while (_ownPixels > scale * MostOwnPixels && OldestOwn() is { } oldest)
        {
            _own.Remove(oldest);
            _ownPixels -= oldest.Width * oldest.Height;
            Drop(oldest);
        }
    }

    // The one unused for longest. One that is being drawn stays: dropped, it would be asked for again at once, and never be done.
    // A late frame does not draw arriving panels, so theirs count as used for some frames more.
    private Sheet? OldestOwn()
    {
        const int FramesToRest = 8;
        Sheet? oldest = null;
        foreach (var sheet in _own)
        {
            if (!sheet.IsHeld && sheet.LastUsed < (oldest?.LastUsed ?? _frame - FramesToRest)) oldest = sheet;
        }
        return oldest;
    }

    public void Use(Cut cut) => cut.LastUsed = cut.Sheet.LastUsed = _frame;

    public void Keep(Sheet sheet) => sheet.LastUsed = _frame;

    public Cut CutOf(Image image, Vector2 density)
    {
        var size = image.Size * Vector2.Min(density, image.FinestDensity);
        size = Vector2.Clamp(Vector2.Round(size), Vector2.One, new Vector2(LongestSide - 2));
        var key = (image, Width: (int)size.X, Height: (int)size.Y);
        if (_images.TryGetValue(key, out var known)) return known;
        var cut = _images[key] = Reserve(key.Width, key.Height);
        cut.Pending = true;
        cut.Sheet.Hold();
        _pending.Add((cut, DrawBeside(image, cut, _own.Contains(cut.Sheet) ? Load : null)));
        _askedIn = _frame;
        return cut;
    }

    /// <param name="key">The letter.</param>
    /// <param name="changes">It replaces a letter of a short text, such as a clock's, where a blank would look like a mistake.</param>
    public Cut CutOf(GlyphKey key, bool changes = false) =>
        _glyphs.TryGetValue(key, out var known) ? known : _glyphs[key] = CutGlyph(key, changes ? _changed : _letters);

    /// <summary>
    /// Draws all letters that wait, or as many as so many milliseconds allow; the others stay blank until the next frame. The few that
    /// have changed in a short text are always drawn.
    /// </summary>
    public void DrawLetters(double? room)
    {
        var began = Stopwatch.GetTimestamp();
        while (_changed.TryDequeue(out var letter)
            || (!(Stopwatch.GetElapsedTime(began).TotalMilliseconds > room) && _letters.TryDequeue(out letter)))
        {
            if (letter.Cut.Sheet.Dropped) continue;
            letter.Cut.Draw(0, letter.Cut.Height, letter.Draw);
            letter.Cut.Sheet.Fresh.Add(letter.Cut.Room);
            letter.Cut.Blank = false;
        }
    }

    /// <summary>Waits for all images, or a moment for those that this frame asked for. True if any has come.</summary>
    public bool AwaitImages(bool all)
    {
        const int MomentInMilliseconds = 1;
        if (all)
        {
            Task.WaitAll([.. _ordered.Select(ordered => ordered.Texture)]);
            TakeOrdered();
        }
        if (_pending.Count == 0 || (!all && _askedIn != _frame)) return false;
        Task.WaitAll([.. _pending.Select(pending => pending.Texture)], all ? Timeout.Infinite : MomentInMilliseconds);
        return TakeFinished(all);
    }

    // Copies what was shown lately to new sheets, in the background: a frame that made their textures itself would take 200 ms.
    private void Repack()
    {
        const int JustNowInFrames = 2, LatelyInFrames = 120;
        var room = MostShared * SharedWidth * SharedHeight / 3;
        var (before, after, began) = (_shared.ToHashSet(), new List<Sheet>(), _frame);
        foreach (var sheet in before) sheet.Closed = true;

        bool Stays(Cut cut) => IsWhole(cut) && cut.LastUsed > _frame - LatelyInFrames && before.Contains(cut.Sheet)
            && ((room -= (cut.Width + 2) * (cut.Height + 2)) > 0 || cut.LastUsed >= _frame - JustNowInFrames);
        var moved = new List<(Cut Cut, Cut Place)>();
        foreach (var cut in _glyphs.Values.Concat(_images.Values.OrderByDescending(cut => cut.LastUsed)))
        {
            if (Stays(cut)) moved.Add((cut, ReserveOn(after, cut.Width + 2, cut.Height + 2, default)));
        }
        var load = Load;
        var work = Task.Run(async () =>
        {
            foreach (var (cut, place) in moved) cut.CopyTo(place);
            foreach (var sheet in after)
            {
                sheet.Texture = load == null ? 0 : await load(sheet).ConfigureAwait(false);
                if (sheet.Texture == 0) sheet.Renew();
            }
        });
        if (load == null) work.Wait();
        _moving = (work, () =>
        {
            foreach (var (cut, place) in moved) cut.MoveTo(place);
            _shared.InsertRange(0, after);
            _left = (before, began);
        });
    }

    // Moves what has been shown since the repacking began, a little in each frame: dropped, it would be missing for a moment, and words
    // would have gaps. Then drops the old sheets, with all that has not been shown for a while.
    private void ClearLeft(HashSet<Sheet> left, int began)
    {
        var room = MostCopied;
        foreach (var cut in _images.Values.Concat(_glyphs.Values))
        {
            if (cut.LastUsed <= began || cut.Width == 0 || !left.Contains(cut.Sheet)) continue;
            if (room < 0 || !IsWhole(cut) || _shared.Exists(static sheet => sheet.Awaited)) return;
            var place = ReserveOn(_shared, cut.Width + 2, cut.Height + 2, default);
            if (place.Sheet.Awaited) return;
            room -= cut.Width * cut.Height;
            cut.CopyTo(place);
            cut.MoveTo(place);
            place.Sheet.Fresh.Add(place.Room);
        }
        foreach (var (key, cut) in _glyphs)
        {
            if (left.Contains(cut.Sheet)) _glyphs.Remove(key);
        }
        foreach (var sheet in left) Drop(sheet);
        _shared.RemoveAll(left.Contains);
        _leastShared = _shared.Count + 1;           // so that a view that shows this much is not repacked all the time
        _left = null;
        Generation++;
    }

    private static bool IsWhole(Cut cut) => cut is { Pending: false, Blank: false, Width: > 0 };

    /// <summary>Drops the large images whose pixels only the window still has, so that they are drawn again.</summary>
    public void Recall()
    {
        AwaitImages(all: true);
        foreach (var sheet in _own.Where(sheet => sheet.Forgotten).ToArray())
        {
            _own.Remove(sheet);
            _ownPixels -= sheet.Width * sheet.Height;
            Drop(sheet);
        }
    }

    // A frame copies a screenful of pixels to the display at most. Large images come with their texture and do not count.
    public bool TakeFinished(bool all = false)
    {
        var taken = false;
        for (int i = 0, room = all ? int.MaxValue : Stage.Width * Stage.Height; i < _pending.Count && room > 0; i++)
        {
            if (_pending[i] is not (var cut, { IsCompleted: true } texture)) continue;
            _pending.RemoveAt(i--);
            (cut.Pending, taken) = (false, true);
            if (texture.Result == 0)
            {
                cut.Sheet.Fresh.Add(cut.Room);
                room -= cut.Width * cut.Height;
            }
            else if (cut.Sheet.Dropped) Unused.Add(texture.Result);
            else
            {
                cut.Sheet.Texture = texture.Result;
                cut.Sheet.Forget();
            }
            cut.Sheet.Release();
        }
        while (_faults.TryDequeue(out var fault)) Log.Write(Log.Error, fault);
        return taken;
    }

    // Its texture is made in the background. What is put on the sheet meanwhile appears a little later.
    private Sheet NewShared()
    {
        var sheet = new Sheet(SharedWidth, SharedHeight);
        if (Load == null) return sheet;
        sheet.Awaited = true;
        _ordered.Add((sheet, Load(sheet)));
        return sheet;
    }

    private void TakeOrdered()
    {
        for (var i = _ordered.Count - 1; i >= 0; i--)
        {
            if (_ordered[i] is not (var sheet, { IsCompleted: true } texture)) continue;
            (sheet.Texture, sheet.Awaited) = (texture.Result, false);
            if (sheet.Dropped && sheet.Texture != 0) Unused.Add(sheet.Texture);
            _ordered.RemoveAt(i);
        }
    }

    private async Task<uint> DrawBeside(Image image, Cut cut, Func<Sheet, Task<uint>>? load)
    {
        await Task.Factory.StartNew(() => Draw(image, cut), default, TaskCreationOptions.None, Draughtsmen).ConfigureAwait(false);
        return load == null ? 0 : await load(cut.Sheet).ConfigureAwait(false);
    }

    private void Draw(Image image, Cut cut)
    {
        cut.Clear();
        try
        {
            image.DrawOn(cut);
        }
        catch (InvalidDataException error)
        {
            _faults.Enqueue(error.Message);
        }
        cut.FillRim();
        if (cut.Width * cut.Height <= LargestShared) return;
        cut.FindFilled();
        cut.FindOpaque();
    }

    private Cut CutGlyph(GlyphKey key, Queue<(Cut Cut, Action<SKCanvas> Draw)> letters)
    {
        using var font = Fonts.Font(key.Glyph.Face, key.Size);
        font.SkewX = key.Italic ? Slant : 0;
        var path = font.GetGlyphPath(key.Glyph.Id);
        if (path is not { IsEmpty: false }) return new Cut(Plain.Sheet, new PixelBox(0, 0, 2, 2));

        var box = path.Bounds;
        int left = (int)MathF.Floor(box.Left - key.Rim) - 1, top = (int)MathF.Floor(box.Top - key.Rim) - 1;
        int width = (int)MathF.Ceiling(box.Right + key.Rim) + 2 - left, height = (int)MathF.Ceiling(box.Bottom + key.Rim) + 1 - top;
        var cut = Reserve(Math.Min(width, LongestSide - 2), Math.Min(height, LongestSide - 2), new Vector2(left, -top), shared: true);
        cut.Clear();
        cut.Sheet.Fresh.Add(cut.Room);
        cut.Blank = true;
        letters.Enqueue((cut, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.Translate(key.Shift - left, -top);
            canvas.DrawPath(path, paint);
            (paint.IsStroke, paint.StrokeWidth, paint.StrokeJoin) = (true, 2 * key.Rim, SKStrokeJoin.Round);
            if (key.Rim > 0) canvas.DrawPath(path, paint);
            path.Dispose();
        }));
        return cut;
    }

    private Cut Reserve(int width, int height, Vector2 offset = default, bool shared = false)
    {
        (width, height) = (width + 2, height + 2);
        if (Math.Max(width, height) > SharedWidth / 2 || (!shared && width * height > LargestShared))
        {
            // Odd, since some drivers stop to compile their shaders once more for textures whose sides are powers of two.
            var sheet = new Sheet(width | 1, height | 1) { LastUsed = _frame };
            _own.Add(sheet);
            _ownPixels += sheet.Width * sheet.Height;
            return new Cut(sheet, new PixelBox(0, 0, width, height)) { Offset = offset };
        }
        return ReserveOn(_shared, width, height, offset);
    }

    private Cut ReserveOn(List<Sheet> sheets, int width, int height, Vector2 offset)
    {
        for (var i = 0; ; i++)
        {
            if (i == sheets.Count)
                sheets.Add(sheets != _shared ? new Sheet(SharedWidth, SharedHeight)
                    : _spares.TryDequeue(out var spare) ? spare : NewShared());
            if (sheets[i].Reserve(width, height) is { } room) return new Cut(sheets[i], room) { Offset = offset, LastUsed = _frame };
        }
    }

    private void Drop(Sheet sheet)
    {
        sheet.Dropped = true;
        sheet.Forget();
        if (sheet.Texture != 0) Unused.Add(sheet.Texture);
        foreach (var (key, cut) in _images)
        {
            if (cut.Sheet == sheet) _images.Remove(key);
        }
    }
}
