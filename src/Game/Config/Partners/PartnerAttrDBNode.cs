namespace Lantern.Game.Config;

/// <summary>Describes one attribute and how it is shown.</summary>
public class PartnerAttrDBNode : BaseDBNode
{
    /// <summary>Its column in <see cref="RoleAttributesDBNode"/>.</summary>
    public string fieldName { get; set; } = "";

    public int attrNameID { get; set; }

    // Its section, 1 to 3, in the partner's and in the soul weapon's summary; 0 is not listed.
    public int attrType { get; set; }
    public int weaponSoulShow { get; set; }

    public int isPercentageAttr { get; set; }
    public int des { get; set; }
}
