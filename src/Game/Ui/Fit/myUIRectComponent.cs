namespace Lantern.Game.Ui;

/// <summary>Keeps the touch area on its node as large as the picture.</summary>
public class myUIRectComponent : Component
{
    protected override void OnFrame()
    {
        if (Node.Get<Picture>() is { } sprite) Node.Get<Box>()?.Size = new Vector3(sprite.Width, sprite.Height, 0);
    }
}
