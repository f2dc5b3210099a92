namespace Lantern.Game.Config;

/// <summary>The cost of strengthening; the key is slot × 1000 + the level to reach.</summary>
[Table("equipment_strength_costs")]
public class EquipStrengthConfigDBNode : BaseDBNode
{
    public int level { get; set; }
    public string costItem { get; set; } = "";
}
