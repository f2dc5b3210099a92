namespace Lantern.Game.Config;

/// <summary>Describes one attribute of the player.</summary>
public class RoleAttrDBNode : PartnerAttrDBNode
{
    /// <summary>The player's property that holds the live value; empty when there is none.</summary>
    public string propDefine { get; set; } = "";

    /// <summary>What one unit of the attribute weighs in an equipment score.</summary>
    public float score { get; set; }
}
