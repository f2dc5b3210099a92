namespace Lantern.Engine;

/// <summary>What a drawn thing remembers about how finely its image or text was cut, in pixels per unit.</summary>
internal struct CutChoice
{
    public Image? Image;
    public Cut? Cut;

    /// <summary>The cut shown last, of this image or the one before; it stands in while a new one is being drawn.</summary>
    public Cut? Shown;

    public Vector2 Density, Wanted;
    public int WantedFor;

    /// <summary>The cut's pixels match those of the screen, one for one, and should be aligned with them.</summary>
    public bool Exact;
}

// Chooses in how many pixels images and text are drawn. What is upright and in its own size gets the screen's pixels; what is turned or
// scaled gets more, and is filtered down. What is growing or shrinking keeps its pixels, and gets the right ones once it has come to rest.
internal sealed partial class Painter
{
    private const int FramesToRest = 8;
    private const float LargeImage = 360 * 360, LeastMagnified = 0.1f, MostMagnified = 8;

    /// <summary>What is painted is still growing to its own size, as a page does that has just opened.</summary>
    public bool Arrives;

    /// <summary>This is the only frame, so nothing may stand in for what is still being drawn.</summary>
    public bool IsSingle => _single;

    private float _scale = 1;
    private bool _single;

    /// <summary>The pixels of an image that is drawn <paramref name="zoom"/> times as large as it is.</summary>
    public Cut CutOf(Image image, Vector2 zoom, ref CutChoice choice)
    {
        if (choice.Image != image) choice = new CutChoice { Image = image, Shown = choice.Image?.Size == image.Size ? choice.Shown : null };
        var size = image.Size * zoom * Magnification();
        if (Choose(zoom, size.X * size.Y > LargeImage, ref choice) || choice.Cut is not { Sheet.Dropped: false })
        {
            choice.Cut = Sheets.CutOf(image, choice.Density);
        }
        Sheets.Use(choice.Cut);    // even if it is transparent just now: dropped, it would be asked for again in each frame
        if (choice.Cut.Pending && choice.Shown is { Sheet.Dropped: false } standIn) return standIn;
        if (!choice.Cut.Pending) choice.Shown = choice.Cut;
        return choice.Cut;
    }

    /// <summary>Starts drawing the cut that a picture in a panel shows first.</summary>
    public void Prepare(Image image, Vector2 zoom) => Sheets.CutOf(image, zoom * _scale);

    public float TextDensity(ref CutChoice choice)
    {
        Choose(Vector2.One, large: false, ref choice);
        return choice.Density.X;
    }

    private Vector2 Magnification() =>
        new Vector2(new Vector2(Transform.M11, Transform.M12).Length(), new Vector2(Transform.M21, Transform.M22).Length()) / _scale;

    // Answers whether the density has changed.
    private bool Choose(Vector2 zoom, bool large, ref CutChoice choice)
    {
        var magnified = Magnification();
        var most = Math.Clamp(MathF.Max(magnified.X, magnified.Y), LeastMagnified, MostMagnified);
        var upright = MathF.Abs(Transform.M12) + MathF.Abs(Transform.M21) < 1e-3f;
        var plain = upright && Vector2.Distance(magnified, Vector2.One) < 2e-3f && (_inPanel || large);

        var own = zoom * _scale;
        var halfOctaves = MathF.Ceiling(2 * MathF.Log2(most) + (large ? -0.4f : 1.01f));
        var wanted = plain ? own : own * MathF.Pow(2, halfOctaves / 2);
        choice.WantedFor = wanted == choice.Wanted && !Arrives ? Math.Min(choice.WantedFor + 1, FramesToRest) : 0;
        choice.Wanted = wanted;

        var before = choice.Density;
        if (before == Vector2.Zero && _inPanel && most < 1.5f && !_single) choice.Density = own;    // most likely on its way to full size
        else if (_single || choice.WantedFor == FramesToRest || own.X * most > 1.5f * before.X) choice.Density = wanted;
        choice.Exact = plain && _inPanel && choice.Density == own;
        return choice.Density != before;
    }
}
