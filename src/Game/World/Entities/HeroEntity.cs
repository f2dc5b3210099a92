/*
 * Adds a hero's state to Entity as plain properties outside the property bag, so setProperty does
 * not write them and getProperty does not see them; EntityFactory builds this class for the type
 * name "Hero".
 */
namespace Lantern.Game.World;

/// <summary>A partner that fights beside its player.</summary>
public class HeroEntity(string resourceName, long id) : Entity(resourceName, id)
{
    public int fever { get; set; }
    public int lockshow { get; set; }
    public float numy { get; set; }
    public bool shownum { get; set; }
    public string levelnum { get; set; } = "";
    public bool everlock { get; set; }
    public string leveltext { get; set; } = "";
    public string levelweather { get; set; } = "";
    public string showpic { get; set; } = "";
    public string showblur { get; set; } = "";
    public int heronumber { get; set; }
    public int fight { get; set; }
    public int star { get; set; }

    /// <summary>
    /// Heroes name a property of their own here, where monsters and pets share
    /// ROLE_ATTRIBUTECONFIG_ID.
    /// </summary>
    protected override string AttributeConfigProperty => "HEROATTRIBUTECONFIG_ID";

    public override string getType() => "HeroEntity";
}
