namespace Lantern.Engine;

/// <summary>Follows the mouse and each finger, and tells the touched nodes: press, hover, drag, drop, click.</summary>
internal sealed class Touches
{
    public const long Mouse = 0;

    private const float DragAfter = 8, SamePlace = 24, DoubleClickWithin = 0.35f, TapsOnWithin = 1;

    /// <summary>Seconds a page must have been seen before a tap counts: while somebody taps on, and if it opened by itself.</summary>
    private const float Glance = 0.2f, Look = 0.5f;

    private readonly Stage _stage = Stage.Current;
    private readonly Dictionary<long, Grip> _grips = [];
    private Node? _hovered, _told;
    private (Node? Node, Vector2 Place, float At, bool WasSecond) _last;

    // Its window, and the latest of the taps there that have gone on without a pause since it was at work.
    private (Panel? Window, float At) _tappedOn;

    /// <summary>One finger or mouse button from going down to going up.</summary>
    private sealed class Grip
    {
        public Vector2 Start, Last;

        /// <summary>The node that was hit; and the same again, or null if it takes no messages.</summary>
        public Node? Hit, Node;

        public bool Drags, Clicks = true;
        public Scroller? Scroller;
        public DragItem? Item;
    }

    public Vector2 Position { get; private set; }
    public Vector3 World => Scenery.ToWorld(_told ?? _stage.Root, Position);
    public bool WentDown { get; set; }
    public bool WentUp { get; set; }
    public bool Held => _grips.Count > 0;
    public Node? Over { get; private set; }
    public Node? Selected { get; private set; }
    public Calls<Node> Clicked { get; } = new();
    public Node? Clicking { get; private set; }
    public Func<Node, bool>? IsAtWork { get; set; }
    public bool IsLastAtWork => _last.Node is { } node && IsAtWork?.Invoke(node) == true;
    public Calls<Node> DragStarted { get; } = new();
    public Calls<Node> Dragged { get; } = new();

    private Scenery Scenery => _stage.Service<Scenery>();

    public void Select(Node? node)
    {
        if (node == Selected) return;
        var before = Selected;
        Selected = node;
        before?.Send("OnSelect", false);
        node?.Send("OnSelect", true);
    }

    /// <summary>Answers the node that was hit.</summary>
    public Node? Press(long finger, Vector2 position)
    {
        if (_grips.ContainsKey(finger)) Release(finger, position);
        var node = Point(position);
        var grip = _grips[finger] = new Grip { Start = position, Last = position, Hit = Over, Node = node };
        WentDown = true;
        Select(node);
        Tell(node, "OnPress", true);
        return grip.Hit;
    }

    public void Move(long finger, Vector2 position)
    {
        if (!_grips.TryGetValue(finger, out var grip))
        {
            Hover(Point(position));
            return;
        }
        Point(position, grip.Item?.Node);
        if (!grip.Drags && Vector2.Distance(position, grip.Start) > DragAfter) BeginDrag(grip, position - grip.Start);
        if (!grip.Drags || position == grip.Last) return;

        var from = grip.Last;
        grip.Last = position;
        if (grip.Item.Alive()) grip.Item.Carry(Scenery.ToWorld(grip.Item.Node, from), Scenery.ToWorld(grip.Item.Node, position));
        if (grip.Scroller.Alive()) grip.Scroller.Pull(Within(grip.Scroller.Node, position) - Within(grip.Scroller.Node, from));
        Tell(grip.Node, "OnDrag", position - from);
        Dragged.Tell(grip.Hit ?? _stage.Root);
    }

    public void Release(long finger, Vector2 position)
    {
        if (!_grips.ContainsKey(finger)) return;
        Move(finger, position);
        if (!_grips.Remove(finger, out var grip)) return;
        WentUp = true;
        var surface = Point(position, grip.Item?.Node);
        var clicks = grip.Clicks && (!grip.Drags || (grip.Hit != null && Over == grip.Hit));
        if (grip.Drags)
        {
            if (grip.Scroller.Alive()) grip.Scroller.Release();
            Tell(grip.Node, "OnDragEnd");
            if (grip.Item.Alive()) grip.Item.Release(Over);
            if (grip.Node != null && surface != grip.Node) Tell(surface, "OnDrop", grip.Node);
        }
        Tell(grip.Node, "OnPress", false);
        if (clicks) Click(grip);
    }

    /// <summary>Lets go of everything, without a click. What is carried is dropped nowhere.</summary>
    public void LetGo()
    {
        foreach (var (finger, grip) in _grips.ToList())
        {
            grip.Clicks = false;
            if (grip.Item.Alive()) grip.Item.Release(null);
            grip.Item = null;
            Release(finger, grip.Last);
        }
    }

    public void CancelClick()
    {
        foreach (var grip in _grips.Values.Where(grip => grip.Node == Selected)) grip.Clicks = false;
    }

    /// <summary>The next click is not the second tap of the last.</summary>
    public void ForgetLast() => _last = default;

    public void Scroll(Vector2 position, float notches)
    {
        Tell(Point(position), "OnScroll", notches);
        if (Over?.Above<Scroller>() is { Enabled: true } scroller && notches != 0) scroller.Wheel(notches);
    }

    // Finds what is at a position; answers it unless it takes no messages.
    private Node? Point(Vector2 position, Node? ignored = null)
    {
        var hit = Scenery.Touch(position, ignored);
        (Position, Over) = (position, hit?.Node);
        return hit is Box { Silent: false } && _stage.Shows(hit.Node) ? hit.Node : null;
    }

    private void Hover(Node? node)
    {
        if (node == _hovered) return;
        Tell(_hovered, "OnHover", false);
        Tell(_hovered = node, "OnHover", true);
    }

    // A drag belongs to a drag item or a slider, else to the nearest list that scrolls that way. If none takes it, it may end as a click.
    private void BeginDrag(Grip grip, Vector2 way)
    {
        grip.Drags = true;
        if (grip.Node?.Get<DragItem>() is { } item && item.Takes(way)) grip.Item = item;
        else if (grip.Node?.Get<Slider>() == null) grip.Scroller = ScrollerFor(grip.Hit, MathF.Abs(way.X) > MathF.Abs(way.Y));
        grip.Clicks &= grip.Item == null && grip.Scroller == null && grip.Node?.Get<Listener>()?.onDrag == null;

        DragStarted.Tell(grip.Hit ?? _stage.Root);
        Tell(grip.Node, "OnDragStart");
        grip.Item?.Take();
        grip.Scroller?.Grab();
    }

    private static Scroller? ScrollerFor(Node? node, bool sideways)
    {
        Scroller? nearest = null;
        for (; node != null; node = node.Parent)
        {
            if (node.Get<Scroller>() is not { Enabled: true } scroller) continue;
            if (sideways ? scroller.MovesX : scroller.MovesY) return scroller;
            nearest ??= scroller;
        }
        return nearest;
    }

    private void Click(Grip grip)
    {
        // When the tap happened: a slow frame handles it late.
        var at = Now.Real - _stage.InputAge;
        var (since, again, seen) = (at - _last.At, grip.Node == _last.Node, at - Panel.SeenFrom(grip.Hit));

        // A quick second tap at the same place was meant for what lay there at the first: a node that has come up there since does not get
        // it. While the first is still at work, no tap there counts.
        if (_last.Node != null && Vector2.Distance(grip.Start, _last.Place) < SamePlace)
        {
            // Taps that go on mean the button that has done its work, also when its window has closed: "Buy", not the goods below.
            // What has opened since is answered, and so is the next way back.
            var isAtWork = IsLastAtWork;
            var tapsOn = isAtWork || at - _tappedOn.At < DoubleClickWithin;
            if (tapsOn) _tappedOn.At = at;
            var isMeant = seen <= since || grip.Node?.Get<Shortcut>() is { Key: "Escape" };
            if (isAtWork || (!again && ((tapsOn && !isMeant && _tappedOn.Window is { Present: false })
                || since < DoubleClickWithin || (since < TapsOnWithin && seen < Glance)))) return;
        }
        if (seen < Look && grip.Node?.Get<Box>() is { Sudden: true }) return;

        var twice = since < DoubleClickWithin && again && !_last.WasSecond;
        if (grip.Node != null)
            (_last, _tappedOn) = ((grip.Node, grip.Start, at, twice), (grip.Node.Above<Panel>(), float.NegativeInfinity));
        Clicking = grip.Node;
        try
        {
            Clicked.Tell(grip.Hit ?? _stage.Root);
            Tell(grip.Node, "OnClick");
            if (twice) Tell(grip.Node, "OnDoubleClick");
        }
        finally
        {
            Clicking = null;
        }
    }

    private Vector2 Within(Node node, Vector2 screen) => node.FromWorld(Scenery.ToWorld(node, screen)).AsVector2();

    private void Tell(Node? node, string operation, object? value = null)
    {
        if (node == null) return;
        _told = node;
        node.Send(operation, value);
    }
}
