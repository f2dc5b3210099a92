namespace Lantern.Game.Ui;

/// <summary>Shrinks a part of a screen that is laid out for the full height, so that it fits between the top and bottom margins.</summary>
public class mySetUISafeArea : Component
{
    public float topSafeSize, bottomSafeSize;
    public Vector2 viewSize;                        // what the margins leave of the screen

    protected override void OnFrame()
    {
        var (top, bottom) = (AppConfig.Instance.finalTopSafeArea, AppConfig.Instance.finalBottomSafeSize);
        if (top == topSafeSize && bottom == bottomSafeSize) return;
        (topSafeSize, bottomSafeSize) = (top, bottom);
        viewSize = new Vector2(Stage.Width, Stage.Height - top - bottom);
        Log.Write(Log.Plain, $"topSafeSize={top} bottomSafeSize={bottom} viewSize={viewSize}");
        Node.Scale = new Vector3(viewSize.Y / Stage.Height, viewSize.Y / Stage.Height, 1);
        Node.Position = Node.Position with { Y = (bottom - top) / 2 };
    }
}
