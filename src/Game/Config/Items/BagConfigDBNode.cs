namespace Lantern.Game.Config;

/// <summary>The size of a bag and the price of more room.</summary>
public class BagConfigDBNode
{
    public int bagIndex { get; set; }
    public int defaultBagLimit { get; set; }
    public int maxBagLimit { get; set; }
    public int canExtendBag { get; set; }
    public int extendBagLimit { get; set; }
    public string extendCost { get; set; } = "";
}
