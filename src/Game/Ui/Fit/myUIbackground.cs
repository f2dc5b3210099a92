namespace Lantern.Game.Ui;

/// <summary>Keeps the widget on its node stretched over the whole screen.</summary>
public class myUIbackground : Component
{
    private static Vector2 windowSize => new(Stage.Width, Stage.Height);

    protected override void OnFrame()
    {
        if (Node.Get<Widget>() is { } widget) (widget.Width, widget.Height) = (windowSize.X, windowSize.Y);
    }
}
