namespace Lantern.Game.Features.Army;

/// <summary>Lets a card be carried to another; it then springs back, and its screen decides what has changed.</summary>
public class BattleQueueDragDropItem : DragItem
{
    public Action<BattleQueueItemBase>? DroppedOn;

    private Vector3 _home;

    // Not where it is taken: it may still be sliding there.
    protected override void OnFirst() => _home = Node.Position;

    protected override void OnReleased(Node? surface)
    {
        Node.Position = _home;
        if (surface?.Get<BattleQueueItemBase>() is { } other) DroppedOn?.Invoke(other);
    }
}
