namespace Lantern.Engine;

/// <summary>How a picture shows its <see cref="Picture.Amount"/>: from the left, from below, or clockwise from the top.</summary>
public enum Fill { Whole, Across, Up, Round }

/// <summary>Shows an image of a pack, or one given by code. Without a size of its own it has the image's.</summary>
public partial class Picture : Widget
{
    private Image? _image;
    private bool _stale;

    public string Pack
    {
        get;
        set
        {
            _stale |= field != value;
            field = value;
        }
    } = "";

    /// <summary>The image's name or number in its pack; "" shows nothing.</summary>
    public string Name
    {
        get;
        set
        {
            _stale |= field != value;
            field = value ?? "";
            Given = null;
        }
    } = "";

    /// <summary>What is shown. An image set here stays until a name is set.</summary>
    [NotCopied]
    public Image? Image
    {
        get
        {
            if (Given != null) return Given;
            if (_stale) _image = Name == "" ? null : Content.Image(Pack, Name);
            _stale = false;
            return _image;
        }
        set
        {
            Name = "";
            Given = value;
        }
    }

    public Fill Fill { get; set; }

    /// <summary>The share that is filled, 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>Fills from the other end.</summary>
    public bool Invert { get; set; }

    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>Repeats the image in its own size instead of stretching it.</summary>
    public bool Tiled { get; set; }

    /// <summary>Keeps the image's proportions, as large as fits.</summary>
    public bool Fit { get; set; }

    /// <summary>Shows only the disc in the middle, for a portrait in a ring.</summary>
    public bool Disc { get; set; }

    /// <summary>A veil over the whole view: what lies behind it is blurred.</summary>
    public bool Softens { get; set; }

    /// <summary>The lowest picture of a page, without gaps: nothing behind it needs to be drawn.</summary>
    public bool Covers { get; set; }

    internal Image? Given { get; private set; }

    /// <summary>The button on the same node, which may ask for another face.</summary>
    internal Button? Button { get; set; }

    private protected override Vector2 ContentSize => Image is { } image ? image.Size : Vector2.Zero;

    /// <summary>Takes the size of the image shown now.</summary>
    public void NativeSize()
    {
        if (Image is { } image) OwnSize = image.Size;
    }

    internal override void CopyState(Component source)
    {
        base.CopyState(source);
        if (((Picture)source).Given is { } given) Image = given;
    }
}
