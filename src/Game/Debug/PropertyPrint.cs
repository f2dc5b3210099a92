namespace Lantern.Game.Debug;

/// <summary>A bar of segments, which are its children.</summary>
public class PropertyPrint : UIBasePanel
{
    /// <summary>Fills so much of the bar, from 0 to 1.</summary>
    public void SetValue(float value) => SetValue((int)(Math.Clamp(value, 0, 1) * Node.Children.Count));

    /// <summary>Fills so many segments.</summary>
    public void SetValue(int index) => Node.Children.ShowFirst(index);
}
