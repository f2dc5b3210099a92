namespace Lantern.Game.Ui;

/// <summary>Shows a bubble while its node is held.</summary>
public class HeldBubble : Component
{
    private Func<Node?> _make = () => null;
    private float _after;
    private Node? _bubble;

    /// <param name="make">Makes the bubble; null if there is nothing to say.</param>
    /// <param name="after">For a node that also takes taps: seconds until the bubble appears. A press that long is no longer a tap.</param>
    public static void On(Node node, Func<Node?> make, float after = 0)
    {
        var held = node.Need<HeldBubble>();
        (held._make, held._after) = (make, after);
    }

    protected override void OnMade()
    {
        var touch = Node.Need<Listener>();
        touch.onPress += (_, isDown) => Hold(isDown);
        touch.onDragStart += _ => Hold(false);
    }

    protected override void OnHidden() => Hold(false);

    private void Hold(bool isDown)
    {
        Cancel(Show);
        CommonTool.Destroy(_bubble);
        _bubble = null;
        if (!isDown) return;
        if (_after > 0) Later(Show, _after);
        else Show();
    }

    private void Show()
    {
        _bubble = _make();
        if (_after > 0 && _bubble != null) Pointer.CancelClick();
    }
}
