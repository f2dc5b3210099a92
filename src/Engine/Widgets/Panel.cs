namespace Lantern.Engine;

/// <summary>A sheet of widgets that are drawn together, may be clipped, and fade as one. Panels lie in the order of their depths.</summary>
public sealed class Panel : Area
{
    private const float LongestArrival = 0.3f;

    /// <summary>The queue of the topmost widget, as of the last arrangement.</summary>
    internal int LastQueueInForce;

    private float _seenFrom = float.NegativeInfinity;

    /// <summary>Told whenever <see cref="ClipOffset"/> changes.</summary>
    public Action? ClipMoved;

    /// <summary>While it is kept from view for its pictures: the real time at which it shows with or without them.</summary>
    internal float? ArrivesBy
    {
        get;
        set
        {
            field = value;
            _seenFrom = Now.Real;
        }
    }

    /// <summary>The window through which everything below is seen and touched.</summary>
    public Rect? Clip { get; set; }

    public Vector2 ClipOffset
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ClipMoved?.Invoke();
        }
    }

    /// <summary>Set while the owner of an arriving panel fills it over several frames. Meanwhile it is neither painted nor shown.</summary>
    public bool IsBeingFilled { get; set; }

    public override float Alpha { get; set; } = 1;

    [NotCopied]
    public override float Width
    {
        get => Clip?.Width ?? Camera.ScreenWidth;
        set => Clip = Window with { Width = value };
    }

    [NotCopied]
    public override float Height
    {
        get => Clip?.Height ?? Camera.ScreenHeight;
        set => Clip = Window with { Height = value };
    }

    public override Rect Bounds => Window with { X = Window.X + ClipOffset.X, Y = Window.Y + ClipOffset.Y };

    public int FirstQueue => Queue;

    public int LastQueue
    {
        get
        {
            Node.Stage.Service<Scenery>().Arrange();
            return Math.Max(LastQueueInForce, QueueInForce);
        }
    }

    /// <summary>It has not had its first frame yet, or is still being filled.</summary>
    internal bool IsUnready => !Started || IsBeingFilled || Pieces > 0;

    /// <summary>How many of its pieces wait for a frame with room for them.</summary>
    internal int Pieces { get; set; }

    private Rect Window => Clip ?? new Rect(0, 0, Camera.ScreenWidth, Camera.ScreenHeight);

    /// <summary>The uppermost panel on or above a node that is still kept from view.</summary>
    internal static Panel? ArrivingAbove(Node? node)
    {
        Panel? found = null;
        for (; node != null; node = node.Parent)
        {
            if (node.Get<Panel>() is { ArrivesBy: not null } panel) found = panel;
        }
        return found;
    }

    /// <summary>Since when, in real seconds, the player can have seen what lies around a node.</summary>
    internal static float SeenFrom(Node? node)
    {
        var last = float.NegativeInfinity;
        for (; node != null; node = node.Parent) last = MathF.Max(last, node.Get<Panel>()?._seenFrom ?? last);
        return last;
    }

    /// <summary>A window shows it only when all its pictures and letters are drawn, not piece by piece; it never waits long.</summary>
    public void ArriveWhole() => ArrivesBy = Node.Stage.HasWindow ? Now.Real + LongestArrival : null;
}
