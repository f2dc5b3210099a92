namespace Lantern.Game.Ui;

/// <summary>Stretches the widget on its node over the whole screen.</summary>
public class myUIbackground : Component
{
    private static Vector2 windowSize => new(Stage.Width, Stage.Height);

    protected override void OnFirst()
    {
        if (Node.Get<Widget>() is { } widget) (widget.Width, widget.Height) = (windowSize.X, windowSize.Y);
    }
}
