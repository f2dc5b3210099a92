namespace Lantern.Engine;

/// <summary>
/// A value from 0 to 1. It fills the child "fill" and moves the child "thumb"; with neither it fills its own picture.
/// With a box it follows the pointer. An upright one with a thumb counts from the top.
/// </summary>
public class Slider : Component
{
    private const float ShortestThumb = 32;

    private Picture? _fill;
    private Widget? _track, _thumb;
    private float _grip;
    private bool _made;

    /// <summary>A new value is told to <see cref="Changed"/>, also when code sets it.</summary>
    public float Value
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            ShowValue();
            if (_made) Changed.Tell(this);
        }
    }

    /// <summary>For a scroll bar, the visible part of the content and so the length of the thumb. At 0 the thumb keeps its size.</summary>
    public float Share
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    }

    public Calls<Slider> Changed { get; } = new();

    private Rect Track => _track?.Bounds ?? default;
    private bool Upright => _thumb != null && Track.Height > Track.Width;
    private float Length => Upright ? Track.Height : Track.Width;
    private float ThumbLength => Share == 0 || _thumb == null ? 0 : MathF.Min(Length, MathF.Max(ShortestThumb, Length * Share));

    /// <summary>How far along the track the middle of the thumb is.</summary>
    private float ThumbMiddle => ThumbLength / 2 + Value * (Length - ThumbLength);

    [Op]
    public void OnPress(bool down)
    {
        if (!down) return;
        var fromMiddle = PointerAlong() - ThumbMiddle;
        _grip = MathF.Abs(fromMiddle) < ThumbLength / 2 ? fromMiddle : 0;
        OnDrag(Vector2.Zero);
    }

    [Op]
    public void OnDrag(Vector2 way)
    {
        if (Enabled && Length > ThumbLength) Value = (PointerAlong() - _grip - ThumbLength / 2) / (Length - ThumbLength);
    }

    protected override void OnMade()
    {
        _made = true;
        _track = Node.Get<Widget>();
        _thumb = Node.Find("thumb")?.Get<Widget>();
        _fill = Node.Find("fill")?.Get<Picture>() ?? (_thumb == null ? _track as Picture : null);
        if (_fill is { Fill: Fill.Whole }) _fill.Fill = Fill.Across;
        ShowValue();
    }

    private float PointerAlong()
    {
        var point = Node.FromWorld(Pointer.World);
        return Upright ? Track.Top - point.Y : point.X - Track.Left;
    }

    private void ShowValue()
    {
        _track?.FollowAnchors();
        _fill?.Amount = Value;
        if (_thumb == null) return;
        if (Share > 0) Node.Alpha = Share < 1 ? 1 : 0;      // with all in sight there is nothing to drag
        if (Share > 0 && Upright) _thumb.Height = ThumbLength;
        else if (Share > 0) _thumb.Width = ThumbLength;
        var place = _thumb.Node.Position;
        _thumb.Node.Position = Upright ? place with { Y = Track.Top - ThumbMiddle } : place with { X = Track.Left + ThumbMiddle };
    }
}
