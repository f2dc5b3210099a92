namespace Lantern.Game.Ui;

/// <summary>Scales the widget on its node so that its size reaches from its parent's middle to the screen's corner.</summary>
public class FullScreenShow : Component
{
    [Bound] public Camera? mCamera;

    protected override void OnFrame()
    {
        if (Node.Get<Widget>() is not { Width: > 0, Height: > 0 } widget) return;
        var mSize = new Vector2(widget.Width, widget.Height);
        var corner = ScreenPlaces.maxLocalPos(Node, mCamera);
        Node.Scale = new Vector3(corner.X / mSize.X, corner.Y / mSize.Y, 1);
    }
}
