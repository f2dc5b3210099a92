namespace Lantern.Game.Ui;

/// <summary>Touch areas for widgets that have none in their template.</summary>
public static class WidgetTouch
{
    /// <summary>Gives the widget a touch area that covers it as it is now.</summary>
    public static void MakeTouchable(this Widget widget)
    {
        var (low, high) = (widget.Node.FromWorld(widget.Corners[0]), widget.Node.FromWorld(widget.Corners[2]));
        var box = widget.Node.Need<Box>();
        (box.Centre, box.Size) = ((low + high) / 2, high - low);
    }
}
