namespace Lantern.Engine;

// Pictures of the stage.
public sealed partial class Stage
{
    private const float LongestKept = 2;

    private readonly List<(int Blur, Action<Image> Done)> _captures = [];

    /// <summary>Whether the window's last frame lacked pictures that are still being drawn.</summary>
    public bool PicturesPending => Service<Painter>().Sheets.AnyPending;

    /// <summary>The memory that kept pixels of pictures and letters take. It grows with each new picture or size, up to a limit.</summary>
    public long PictureBytes => Service<Painter>().Sheets.Bytes;

    /// <summary>Set while a window shows the stage: draws the frame that has just been played, and serves the captures.</summary>
    internal Action? Display { get; set; }

    /// <summary>What hangs around the stage where a window has another shape, or margins; it is repeated.</summary>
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
            // A late frame leaves it to the next to let the panels in, and would show what lies below them.
            if ((Now.Real < latest || Service<Painter>().PutsOff) && Service<Scenery>().AwaitsPanel) return true;
            KeptUntil = null;
            return false;
        }
    }

    /// <summary>
    /// False while a node's page is kept from view, or the window keeps an earlier picture. Touches and keys are then meant for what was
    /// there before, and nobody gets them.
    /// </summary>
    internal bool Shows(Node node) => !(Now.Real < KeptUntil) && Panel.ArrivingAbove(node) == null;

    /// <summary>Clears away, beside the game, what the last scene has left behind. Else that happens amid the next one, by a long pause.</summary>
    public void ClearAway()
    {
        if (HasWindow) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Service<Mixer>().Refit();
    }

    /// <summary>
    /// What has just been opened takes the place of what the window shows: that stays in view until the new panels are whole, instead of
    /// what lies between them. Never for long.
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
