namespace Lantern.Game.Config;

/// <summary>The costs and drops of the older draw of one or ten.</summary>
public class TenDropDBNode
{
    public int id { get; set; }
    public int type { get; set; }
    public string tenDrop { get; set; } = "";
    public string oneDrop { get; set; } = "";
    public string tenDropEnd { get; set; } = "";
    public string tenDropCost { get; set; } = "";
    public string tenDropTime { get; set; } = "";
    public string oneDropCost { get; set; } = "";
    public string oneDropTime { get; set; } = "";
}
