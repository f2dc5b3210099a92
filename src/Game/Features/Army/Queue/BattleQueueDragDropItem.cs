namespace Lantern.Game.Features.Army;

/// <summary>
/// Lets a card be dragged to another place of the line-up. The screen decides what changes; otherwise the card goes back.
/// </summary>
public class BattleQueueDragDropItem : DragItem
{
    public Action<BattleQueueDragDropItem>? Dropped;

    /// <summary>Where the card was dragged from, and what it was dropped on.</summary>
    public Node? startParCall, surfaceCall;

    // Keeps the place and not the position: the card may still be sliding there when it is taken.
    protected override void StartDragging() => startParCall = Node.Parent;

    protected override void OnDragDropRelease(Node? surface)
    {
        surfaceCall = surface;
        Node.Position = Vector3.Zero;
        Dropped?.Invoke(this);
    }
}
