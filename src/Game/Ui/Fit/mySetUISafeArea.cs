namespace Lantern.Game.Ui;

/// <summary>Keeps a piece of a screen that is laid out for the full height between the margins at the top and the bottom.</summary>
public class mySetUISafeArea : Component
{
    public float topSafeSize, bottomSafeSize;

    protected override void OnFrame()
    {
        var (top, bottom) = (AppConfig.Instance.finalTopSafeArea, AppConfig.Instance.finalBottomSafeSize);
        if (top == topSafeSize && bottom == bottomSafeSize) return;
        (topSafeSize, bottomSafeSize) = (top, bottom);
        var share = 1 - (top + bottom) / Stage.Height;
        Node.Scale = new Vector3(share, share, 1);
        Node.Position = Node.Position with { Y = (bottom - top) / 2 };
    }
}
