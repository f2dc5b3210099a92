namespace Lantern.Engine;

/// <summary>The point of a widget that lies on its node.</summary>
public enum Pivot { Centre, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>A coloured rectangle of the interface or the stage.</summary>
public abstract class Widget : Area
{
    /// <summary>The size that was asked for; a side below 0 follows the content.</summary>
    internal Vector2 OwnSize = new(-1);

    public Color Color { get; set; } = Color.White;
    public Pivot Pivot { get; set; }
    public bool Gray { get; set; }

    /// <summary>Each may refuse a touch at a point of the world; all must agree.</summary>
    [NotCopied]
    public List<Func<Vector3, bool>> HitChecks => field ??= [];

    public Panel? Panel => Node.Above<Panel>();

    [NotCopied]
    public override float Width
    {
        get => OwnSize.X < 0 ? ContentSize.X : OwnSize.X;
        set => OwnSize.X = MathF.Max(0, value);
    }

    [NotCopied]
    public override float Height
    {
        get => OwnSize.Y < 0 ? ContentSize.Y : OwnSize.Y;
        set => OwnSize.Y = MathF.Max(0, value);
    }

    public override float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = value };
    }

    public override Rect Bounds
    {
        get
        {
            float width = Width, height = Height;
            var lean = PivotLean;
            return new Rect(-lean.X * width / 2, -lean.Y * height / 2, width, height);
        }
    }

    /// <summary>Where the pivot lies: -1, 0 or 1 on each axis.</summary>
    internal Vector2 PivotLean => new(
        Pivot is Pivot.Left or Pivot.TopLeft or Pivot.BottomLeft ? -1 : Pivot is Pivot.Right or Pivot.TopRight or Pivot.BottomRight ? 1 : 0,
        Pivot is Pivot.Bottom or Pivot.BottomLeft or Pivot.BottomRight ? -1
            : Pivot is Pivot.Top or Pivot.TopLeft or Pivot.TopRight ? 1 : 0);

    private protected virtual Vector2 ContentSize => Vector2.Zero;

    internal override void CopyState(Component source)
    {
        base.CopyState(source);
        OwnSize = ((Widget)source).OwnSize;
    }
}
