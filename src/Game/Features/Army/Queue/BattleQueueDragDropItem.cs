namespace Lantern.Game.Features.Army;

/// <summary>Lets a card be carried to another place of the line-up. Its screen decides what has changed; otherwise it springs back.</summary>
public class BattleQueueDragDropItem : DragItem
{
    public Action<BattleQueueDragDropItem>? Dropped;

    /// <summary>Where it was taken from, and what it was let go over.</summary>
    public Node? startParCall, surfaceCall;

    // It may still be sliding to its place when it is taken.
    protected override void StartDragging() => startParCall = Node.Parent;

    protected override void OnDragDropRelease(Node? surface)
    {
        surfaceCall = surface;
        Node.Position = Vector3.Zero;
        Dropped?.Invoke(this);
    }
}
