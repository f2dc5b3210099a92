namespace Lantern.Game.Ui;

/// <summary>Shows a bubble while its node is held. After a mere tap it stays long enough to be read, or until the next tap.</summary>
public class HeldBubble : Component
{
    private const float TapSeconds = 0.3f, ReadSeconds = 3;

    private Func<Node?> _make = () => null;
    private float _after, _heldFrom;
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
        touch.onDragStart += _ => Drop();
    }

    protected override void OnHidden() => Drop();

    protected override void OnFrame()
    {
        if (_bubble != null && Pointer.Down && Pointer.Selected != Node) Drop();
    }

    private void Hold(bool isDown)
    {
        if (!isDown && _bubble != null && Now.Real < _heldFrom + TapSeconds)
        {
            Later(Drop, ReadSeconds);
            return;
        }
        Drop();
        if (!isDown) return;
        _heldFrom = Now.Real;
        if (_after > 0) Later(Show, _after);
        else Show();
    }

    private void Drop()
    {
        Cancel();
        CommonTool.Destroy(_bubble);
        _bubble = null;
    }

    private void Show()
    {
        _bubble = _make();
        if (_bubble == null) return;
        // While the bubble stays, the next tap is meant for what lies below it.
        foreach (var box in _bubble.Below<Box>()) box.Enabled = false;
        if (_after > 0) Pointer.CancelClick();
    }
}
