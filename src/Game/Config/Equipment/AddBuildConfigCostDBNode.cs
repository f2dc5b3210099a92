namespace Lantern.Game.Config;

/// <summary>The price of one more loadout preset; the key is its number.</summary>
public class AddBuildConfigCostDBNode : BaseDBNode
{
    public int Num { get; set; }
    public string CostItem { get; set; } = "";
}
