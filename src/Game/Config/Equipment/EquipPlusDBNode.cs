namespace Lantern.Game.Config;

/// <summary>A random tag of a piece of equipment.</summary>
public class EquipPlusDBNode : BaseDBNode
{
    public int Type { get; set; }
    public string AttributeID { get; set; } = "";
    public string AttributeValue { get; set; } = "";
    public int SkillID { get; set; }
    public int Quality { get; set; }
}
