namespace Lantern.Game.Config;

/// <summary>The cost of strengthening; the key is slot × 1000 + the level after the present one.</summary>
[Table("equipment_strength_costs")]
public class EquipStrengthConfigDBNode : BaseDBNode
{
    /// <summary>The level that the step reaches.</summary>
    public int level { get; set; }
    public string costItem { get; set; } = "";
}
