namespace Lantern.Engine;

/// <summary>
/// Scrolls the clipped panel on its node: the node moves one way and the clip the other, so the window stays where it is.
/// Dragging anything inside and the wheel both scroll.
/// </summary>
public class Scroller : Component
{
    private const float Friction = 4, SpringStrength = 12, SlowestSpeed = 12, WheelStep = 90, EndMargin = 4, PullResistance = 0.4f;

    // The frame around a chosen item may reach this far beyond the window before a scroll bar is needed.
    private const float Overhang = 12;

    private Vector2 _speed, _dragged;
    private Vector2? _goal;
    private bool _held, _moving, _settingBar;

    public bool MovesX { get; set; }
    public bool MovesY { get; set; }

    /// <summary>Comes to rest with the nearest item in the middle of the window.</summary>
    public bool Snaps { get; set; }

    /// <summary>A scroll bar; it and the content move each other.</summary>
    public Slider? Bar
    {
        get;
        set
        {
            field?.Changed.Remove(FollowBar);
            field = value;
            field?.Changed.Add(FollowBar);
        }
    }

    /// <summary>The item that was last brought to the middle.</summary>
    public Node? Centred { get; private set; }

    /// <summary>The player has begun to drag.</summary>
    public new Calls<Scroller> Started { get; } = new();

    /// <summary>A drag, glide or spring has come to its end.</summary>
    public Calls<Scroller> Rested { get; } = new();

    /// <summary>There is more to the right of the window, or below it.</summary>
    public bool HasMore => Range() is var range
        && (Panel.ClipOffset.X < range.Right - 2 * EndMargin || Panel.ClipOffset.Y > range.Bottom + 2 * EndMargin);

    private Panel Panel => field ??= Node.Need<Panel>();
    private Vector2 Axes => new(MovesX ? 1 : 0, MovesY ? 1 : 0);

    /// <summary>Shows the top or left end at once.</summary>
    public void ToStart()
    {
        Halt();
        MoveTo(Vector2.Zero);                       // makes a recycled list bring back its first rows before it is measured
        var range = Range();
        MoveTo(new Vector2(range.Left, range.Top));
        ShowOnBar();
    }

    /// <summary>Moves the content at once, in the panel's units, along the axes that scroll.</summary>
    public void MoveBy(Vector2 way)
    {
        way *= Axes;
        Node.Position += new Vector3(way, 0) * Node.Scale;
        Panel.ClipOffset -= way;
    }

    /// <summary>Glides until the node has this position; replaces a running glide.</summary>
    public void SpringTo(Vector3 place) => Glide(Panel.ClipOffset - (place - Node.Position).AsVector2() / Node.Scale.AsVector2());

    /// <summary>Glides on by a whole window, and from the end back to the start.</summary>
    public void TurnThePage() => Glide(HasMore
        ? Allowed(Panel.ClipOffset + new Vector2(Panel.Width, -Panel.Height) * Axes)
        : new Vector2(Range().Left, Range().Top));

    /// <summary>Glides until an item is in the middle of the window.</summary>
    public void Centre(Node child)
    {
        Centred = child;
        Glide(Panel.ClipOffset + FromMiddle(child));
    }

    /// <summary>Stops gliding.</summary>
    public void Halt() => (_speed, _goal) = (Vector2.Zero, null);

    internal void Grab()
    {
        Halt();
        _held = _moving = true;
        Started.Tell(this);
    }

    internal void Pull(Vector2 way)
    {
        if (!Snaps && Allowed(Panel.ClipOffset) != Panel.ClipOffset) way *= PullResistance;
        _dragged += way * Axes;
        MoveBy(way);
    }

    internal void Release()
    {
        _held = false;
        if (Snaps) CentreNearest(-_speed / (2 * Friction));
    }

    internal void Wheel(float notches)
    {
        var way = new Vector2(MovesY ? 0 : -notches, notches) * WheelStep;
        if (!Snaps) Glide(Allowed((_goal ?? Panel.ClipOffset) + way));
        else if (_goal == null) CentreNearest(Vector2.Normalize(way) * (Items().Get<Grid>()?.Cell ?? new Vector2(WheelStep)));
    }

    protected override void OnHidden() => _held = false;

    protected override void OnLate()
    {
        var step = Now.RealStep;
        if (_held && step > 0) (_speed, _dragged) = (Vector2.Lerp(_speed, _dragged / step, 0.4f), Vector2.Zero);
        else if (_goal is { } goal) Approach(goal, step);
        else if (_moving) Coast(step);
        ShowOnBar();
    }

    private void Approach(Vector2 goal, float step)
    {
        var arrived = ((goal - Panel.ClipOffset) * Axes).Length() < 0.5f;
        MoveTo(arrived ? goal : Vector2.Lerp(goal, Panel.ClipOffset, MathF.Exp(-SpringStrength * step)));
        if (arrived) Rest();
    }

    private void Coast(float step)
    {
        MoveBy(_speed * step);
        var allowed = Allowed(Panel.ClipOffset);
        var outside = allowed != Panel.ClipOffset;
        _speed *= MathF.Exp(-(outside ? 12 * Friction : Friction) * step);
        if (_speed.Length() > (outside ? 10 * SlowestSpeed : SlowestSpeed)) return;
        if (outside) Glide(allowed);
        else Rest();
    }

    private void Rest()
    {
        Halt();
        _moving = false;
        Rested.Tell(this);
    }

    private void Glide(Vector2 offset) => (_speed, _goal) = (Vector2.Zero, offset);

    private void MoveTo(Vector2 offset) => MoveBy(Panel.ClipOffset - offset);

    private Vector2 FromMiddle(Node item) => Node.FromWorld(item.WorldPosition).AsVector2() - new Vector2(Panel.Bounds.X, Panel.Bounds.Y);

    private Node Items() => Node.Below<Grid>().FirstOrDefault()?.Node ?? (Node.Children.Count == 1 ? Node.Children[0] : Node);

    private void CentreNearest(Vector2 ahead)
    {
        var nearest = Items().Children.Where(item => item.Shown).MinBy(item => ((FromMiddle(item) - ahead) * Axes).Length());
        if (nearest != null) Centre(nearest);
    }

    // The clip offsets at which the window shows content. The window's first place always counts, so that a margin there stays.
    private Rect Range()
    {
        if (Panel.Clip is not { } window || Area.Around(Node, Node) is not { } content) return default;
        float right = content.Right - window.Right, bottom = content.Bottom - window.Bottom;
        return Rect.Between(
            MathF.Min(0, content.Left - window.Left), bottom < -0.5f ? bottom - EndMargin : 0,
            right > 0.5f ? right + EndMargin : 0, MathF.Max(0, content.Top - window.Top));
    }

    private Vector2 Allowed(Vector2 offset)
    {
        var range = Range();
        return new Vector2(
            MovesX ? Math.Clamp(offset.X, range.Left, range.Right) : offset.X,
            MovesY ? Math.Clamp(offset.Y, range.Bottom, range.Top) : offset.Y);
    }

    private void ShowOnBar()
    {
        if (!Bar.Alive()) return;
        var range = Range();
        var (window, room, gone) = MovesY
            ? (Panel.Height, range.Height, range.Top - Panel.ClipOffset.Y)
            : (Panel.Width, range.Width, Panel.ClipOffset.X - range.Left);
        _settingBar = true;
        Bar.Share = room > Overhang ? window / (window + room) : 1;
        if (MathF.Abs(Bar.Value * room - gone) > 0.01f) Bar.Value = gone / room;
        _settingBar = false;
    }

    private void FollowBar(Slider bar)
    {
        if (_settingBar) return;
        Halt();
        var range = Range();
        MoveTo(new Vector2(range.Left + range.Width * bar.Value, range.Top - range.Height * bar.Value));
    }
}
