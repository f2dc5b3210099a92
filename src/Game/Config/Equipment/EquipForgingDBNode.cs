namespace Lantern.Game.Config;

/// <summary>Cost and chance of forging; the key is slot × 1000 + the level to reach.</summary>
[Table("equipment_forging_costs")]
public class EquipForgingDBNode : BaseDBNode
{
    public int level { get; set; }

    /// <summary>In hundredths of a percent.</summary>
    public int succProbability { get; set; }

    public string failItem { get; set; } = "";
    public string costItem { get; set; } = "";
    public string protectCost { get; set; } = "";
}
