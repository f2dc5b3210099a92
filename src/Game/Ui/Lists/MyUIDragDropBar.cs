namespace Lantern.Game.Ui;

/// <summary>A handle that drags its target up and down, between 0 and <see cref="lampY"/>.</summary>
public class MyUIDragDropBar : DragItem
{
    [Bound] public Node? target;
    [Bound] public Widget? widget;

    public float lampY;                             // at or below 0
    public bool isOnPress;
    public Action? fun;                             // called after each step of a drag

    protected override void OnFirst() => SnapToTarget();

    protected override void OnMoved(Vector2 way)
    {
        isOnPress = true;
        if (target != null)
        {
            base.OnMoved(way);
            target.Position = Node.Position with { X = 0, Y = Math.Clamp(Node.Position.Y, Math.Min(lampY, 0), 0) };
        }
        fun?.Invoke();
    }

    protected override void OnDropped()
    {
        isOnPress = false;
        SnapToTarget();
    }

    private void SnapToTarget() => Node.Position = (target ?? Node).Position;
}
