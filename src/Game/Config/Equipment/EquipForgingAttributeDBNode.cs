namespace Lantern.Game.Config;

/// <summary>What forging adds to a piece; the key is equipment id × 1000 + level.</summary>
public class EquipForgingAttributeDBNode : BaseDBNode
{
    public int level { get; set; }
    public string Attribute { get; set; } = "";
    public string ExtendAttribute { get; set; } = "";

    /// <summary>The highest unlock number that applies at this level.</summary>
    public int ExtendAttributeNum { get; set; }
}
