namespace Lantern.Game.Config;

/// <summary>A kind of attribute point and what one point gives.</summary>
public class SoulMasterAttrDBNode
{
    public int id { get; set; }
    public int nameID { get; set; }
    public string propDefine { get; set; } = "";
    public string attributes { get; set; } = "";
    public string attrPercentage { get; set; } = "";
}
