namespace Lantern.Game.Config;

/// <summary>The price of new random tags, by slot and quality.</summary>
public class EquipRandDBNode : BaseDBNode
{
    public int PlaceType { get; set; }
    public int Quality { get; set; }
    public string RebuildCost { get; set; } = "";
}
