namespace Lantern.Engine;

public sealed partial class Stage
{
    private const float LongestKept = 2;

    private readonly List<(int Blur, Action<Image> Done)> _captures = [];

    /// <summary>Whether the window's last frame lacked pictures that are still being drawn.</summary>
    public bool PicturesPending => Service<Painter>().Sheets.AnyPending;

    /// <summary>The bytes that kept pixels of pictures and letters take. They grow with each new picture or size, up to a limit.</summary>
    public long PictureBytes => Service<Painter>().Sheets.Bytes;

    /// <summary>Set while a window shows the stage: draws the frame that has just been played, and serves the captures.</summary>
    internal Action? Display { get; set; }

    /// <summary>The image, repeated, that fills a window around the stage, where the window has another shape or margins.</summary>
    public Image? Surround { get; set; }

    /// <summary>What a window leaves free above and below the stage, in design units.</summary>
    public (float Top, float Bottom) Margins { get; set; }

    /// <summary>The window that shows the stage.</summary>
    internal Window? Shown { get; set; }

    internal bool HasWindow => Display != null;

    internal bool WantsCapture => _captures.Count > 0;

    /// <summary>The real time up to which the window may keep its picture, and new panels may wait for theirs.</summary>
    internal float? KeptUntil { get; private set; }

    /// <summary>Whether the window leaves its picture as it is in this frame.</summary>
    internal bool KeepsPicture
    {
        get
        {
            if (KeptUntil is not { } latest) return false;
            // A late frame does not let the panels in yet, and would show what lies below them.
            if ((Now.Real < latest || Service<Painter>().PutsOff) && Service<Scenery>().AwaitsPanel) return true;
            KeptUntil = null;
            return false;
        }
    }

    /// <summary>
    /// False while a node's page is kept from view, or the window keeps an earlier picture. Touches and keys are then meant for what was
    /// there before, and are ignored.
    /// </summary>
    internal bool Shows(Node node) => !(Now.Real < KeptUntil) && Panel.ArrivingAbove(node) == null;

    /// <summary>Clears the last scene out of memory in the background. Otherwise that causes a long pause during the next one.</summary>
    public void ClearAway()
    {
        if (HasWindow) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Service<Mixer>().Refit();
    }

    /// <summary>
    /// Keeps what the window shows until the panels that have just been opened are complete, so that what lies below them is not seen in
    /// between. After two seconds they show in any case.
    /// </summary>
    public void KeepPicture() => KeptUntil = HasWindow ? Now.Real + LongestKept : null;

    /// <summary>Draws the stage as it stands into memory, with so many pixels for each design unit.</summary>
    public Image Picture(float scale = 1)
    {
        var (painter, width, height) = (Service<Painter>(), (int)MathF.Round(Width * scale), (int)MathF.Round(Height * scale));
        var (sheets, load) = (painter.Sheets, painter.Sheets.Load);
        sheets.Load = null;
        sheets.Recall();
        painter.Paint(this, width, height, single: true);
        sheets.Load = load;
        return MemoryCanvas.Fill(painter, width, height);
    }

    /// <summary>Hands over the next drawn frame, blurred by so many design units.</summary>
    public void Capture(int blur, Action<Image> done) => _captures.Add((blur, done));

    internal void ServeCaptures(Image screen)
    {
        var waiting = _captures.ToArray();
        _captures.Clear();
        foreach (var (blur, done) in waiting)
        {
            if (done.Target is not Component { Present: false }) Guard(() => done(screen.AsScreen(blur)));
        }
    }

    partial void EndFrame()
    {
        if (WantsCapture && !HasWindow) ServeCaptures(Picture(_captures.TrueForAll(capture => capture.Blur > 0) ? 0.5f : 1));
    }
}
