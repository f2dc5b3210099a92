namespace Lantern.Game.Ui;

/// <summary>Shows a bubble while its node is held.</summary>
public class HeldBubble : Component
{
    private Func<Node?> _make = () => null;
    private float _after;
    private Node? _bubble;

    /// <param name="make">Makes the bubble, where there is something to say.</param>
    /// <param name="after">For a node that is also tapped: the seconds before the bubble comes. From then on it is no tap.</param>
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
