namespace Lantern.Game.Ui;

/// <summary>Stretches the widget on its node over the whole screen.</summary>
public class myUIbackground : Component
{
    protected override void OnFirst()
    {
        if (Node.Get<Widget>() is { } widget) (widget.Width, widget.Height) = (Stage.Width, Stage.Height);
    }
}
