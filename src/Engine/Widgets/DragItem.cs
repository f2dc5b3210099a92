namespace Lantern.Engine;

/// <summary>Lets the pointer carry its node, which needs a box. While carried it hides nothing from the pointer.</summary>
public class DragItem : Component
{
    // A diagonal drag is meant for the item: only one along the list scrolls the list.
    private const float Along = 4.5f;

    private bool _carried;

    public bool CanDrag { get; set; } = true;

    /// <summary>Whether a drag that starts sideways is left to the list around the item.</summary>
    public bool OnlyUpright { get; set; }

    internal bool Takes(Vector2 way)
    {
        var (across, up) = (MathF.Abs(way.X), MathF.Abs(way.Y));
        return Enabled && CanDrag && !(OnlyUpright && across > Along * up);
    }

    internal void Take()
    {
        _carried = true;
        StartDragging();
    }

    internal void Carry(Vector3 from, Vector3 to)
    {
        if (!_carried || !CanDrag) return;
        OnMoved((Node.Parent is { } parent ? parent.FromWorld(to) - parent.FromWorld(from) : to - from).AsVector2());
    }

    internal void Release(Node? surface)
    {
        if (!_carried) return;
        _carried = false;
        OnDragDropRelease(surface);
    }

    protected virtual void StartDragging() { }

    /// <summary>Moves the node along; the way is in the units of its parent.</summary>
    protected virtual void OnMoved(Vector2 way) => Node.Position += new Vector3(way, 0);

    /// <summary>Let go over a touchable node, or over nothing. Goes on to <see cref="OnDropped"/>.</summary>
    protected virtual void OnDragDropRelease(Node? surface) => OnDropped();

    protected virtual void OnDropped() { }
}
