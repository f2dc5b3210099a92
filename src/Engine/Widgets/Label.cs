namespace Lantern.Engine;

public enum Align { Left, Centre, Right }

/// <summary>What lies behind the letters. The rim of Outline8 is fuller: it reaches as far as the distance is long.</summary>
public enum Outline { None, Outline, Shadow, Outline8 }

/// <summary>Where a label shows its English, small, along with its Chinese.</summary>
public enum Both { No, Below, Beside }

/// <summary>
/// Shows a text. It is as large as its text; given a width or height, it shrinks a text that would not fit, to half the size at most and
/// never below what can be read. A line that is too wide even then, such as a long name, is cut short.
/// </summary>
public partial class Label : Widget
{
    /// <summary>The smallest letters that can be read, in design units.</summary>
    public const float Smallest = 13;

    private const float SmallestShare = 0.5f;

    private readonly TextLayout _layout = new();
    private (TextStyle Style, Vector2 Room, float Most) _laidFor;
    private string? _laidText;
    private (float Size, bool IsCut) _fitting;

    internal Align? OwnAlign;

    public string Text { get; set => field = value ?? ""; } = "";

    /// <summary>The height of the letters in design units.</summary>
    public float Size { get; set; } = 17;

    public bool Bold { get; set; }

    /// <summary>Extra room between letters (x) and between lines (y).</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>Follows the pivot unless set.</summary>
    [NotCopied]
    public Align Align
    {
        get => OwnAlign ?? (Align)(PivotLean.X + 1);
        set => OwnAlign = value;
    }

    /// <summary>The colour at the top of each line, multiplied with <see cref="Widget.Color"/>.</summary>
    public Color? Upper { get; set; }

    /// <summary>The colour at the foot of each line.</summary>
    public Color? Lower { get; set; }

    /// <summary>Whether tags in square brackets are obeyed. Off for what players typed.</summary>
    public bool Markup { get; set; } = true;

    /// <summary>The width at which lines break; 0 breaks only at line ends.</summary>
    public float Wrap { get; set; }

    public Both Both { get; set; }

    /// <summary>The English for <see cref="Both"/>. If it is "", the template's English twin of the shown text is used.</summary>
    public string Gloss { get; set; } = "";

    public Outline Outline { get; set; }
    public Color OutlineColor { get; set; } = Color.Parse("221033");
    public Vector2 OutlineDistance { get; set; } = new(1.5f);

    public float TextWidth => Layout.Size.X;
    public float TextHeight => Layout.Size.Y;

    /// <summary>How many letters are drawn; a typewriter lowers it.</summary>
    internal int Revealed { get; set; } = int.MaxValue;

    /// <summary>The size at which the text fits, and whether its place is too small even for the smallest letters.</summary>
    public (float Size, bool IsCut) Fitting => Layout == _layout ? _fitting : default;

    /// <summary>No larger than this, since another label of its row had to shrink.</summary>
    internal float MostSize { get; set; } = float.MaxValue;

    internal TextLayout Layout
    {
        get
        {
            var wanted = (Style: new TextStyle(Size, Bold, Spacing, Wrap, Markup, Align, Both, GlossInForce()), Room: OwnSize, MostSize);
            if (_laidText == Text && _laidFor == wanted) return _layout;
            (_laidText, _laidFor) = (Text, wanted);

            var style = wanted.Style;
            _layout.Set(Text, style);
            var least = MathF.Max(Size * SmallestShare, Smallest);
            while (Overflows && style.Size - 1 >= least)
            {
                style = style with { Size = style.Size - 1 };
                _layout.Set(Text, style);
            }
            _fitting = (style.Size, Overflows);
            if (_fitting.IsCut && _layout.Lines == 1 && Wrap == 0)
            {
                style = style with { Most = OwnSize.X };
                _layout.Set(Text, style);
            }
            if (MostSize < style.Size) _layout.Set(Text, style with { Size = MostSize });
            return _layout;
        }
    }

    private bool Overflows => (OwnSize.X > 0 && _layout.Size.X > OwnSize.X) || (OwnSize.Y > 0 && Wrap > 0 && _layout.Size.Y > OwnSize.Y);

    private protected override Vector2 ContentSize => new(Wrap > 0 ? Wrap : TextWidth, TextHeight);

    /// <summary>The upper left corner of the laid-out text.</summary>
    internal Vector2 TextCorner
    {
        get
        {
            var (box, size) = (Bounds, Layout.Size);
            return new Vector2(box.Left + (box.Width - size.X) * (int)Align / 2, box.Top - (box.Height - size.Y) * (1 - PivotLean.Y) / 2);
        }
    }

    /// <summary>A text without its tags.</summary>
    public static string Plain(string text) => MarkupReader.Strip(text);

    /// <summary>The name of the link under a point of the world, if there is one.</summary>
    public string? LinkAt(Vector3 world)
    {
        var point = Node.FromWorld(world).AsVector2() - TextCorner;
        foreach (var letter in Layout.Letters)
        {
            var inLine = (int)MathF.Floor(-point.Y / _layout.LineStep) == letter.Line;
            if (inLine && point.X >= letter.X && point.X <= letter.X + letter.Advance) return letter.Marks.Link;
        }
        return null;
    }

    internal override void CopyState(Component source)
    {
        base.CopyState(source);
        OwnAlign = ((Label)source).OwnAlign;
    }

    private string GlossInForce()
    {
        if (Both == Both.No) return "";
        if (Gloss != "" || Node.Twins == null) return Gloss == Text ? "" : Gloss;
        foreach (var twin in Node.Twins)
        {
            if (twin.Owner == this && Text.Equals(twin.Chinese)) return (string)twin.English!;
        }
        return "";
    }
}
