namespace Lantern.Game.Config;

/// <summary>An item and count that a drop id stands for.</summary>
public class DropDBNode
{
    public int item { get; set; }
    public string itemName { get; set; } = "";
    public int count { get; set; }
    public int group { get; set; }
    public int property { get; set; }
}
