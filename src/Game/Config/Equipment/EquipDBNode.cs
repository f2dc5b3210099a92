namespace Lantern.Game.Config;

/// <summary>A piece of equipment; the key is its item id.</summary>
public class EquipDBNode : BaseDBNode
{
    /// <summary>A text id, or the name itself.</summary>
    public string Name { get; set; } = "";

    public int IconID { get; set; }
    public int PlaceType { get; set; }

    /// <summary>The weapon type.</summary>
    public int Subtype { get; set; }

    public int SubtypeNameID { get; set; }
    public int Quality { get; set; }
    public int SkillId { get; set; }

    /// <summary>"field,value|…".</summary>
    public string Attribute { get; set; } = "";

    /// <summary>What forging unlocks: "unlock number,field,value|…".</summary>
    public string ExtendAttribute { get; set; } = "";

    public string name { get; set; } = "";
    public string description { get; set; } = "";
    public string sourceDesc { get; set; } = "";
    public int level { get; set; }
    public int prefix { get; set; }
    public int exp { get; set; }
    public int minDf { get; set; }
    public int minHP { get; set; }
    public int minAt { get; set; }
    public float minParry { get; set; }
    public float minParryDef { get; set; }
    public float minParryPower { get; set; }
    public float minCri { get; set; }
    public float minCriDf { get; set; }
    public float minCriAdd { get; set; }
    public float minDamageAdd { get; set; }
    public float minDefAdd { get; set; }
    public float maxDf { get; set; }
    public int maxDefDecrease { get; set; }
    public float maxHP { get; set; }
    public float maxAt { get; set; }
    public float maxParry { get; set; }
    public float maxParryDef { get; set; }
    public float maxParryPower { get; set; }
    public float maxCri { get; set; }
    public float maxCriDf { get; set; }
    public float maxCriAdd { get; set; }
    public float maxDamageAdd { get; set; }
    public float maxDefAdd { get; set; }
    public string skillPlaceType { get; set; } = "";
    public string suitName { get; set; } = "";
    public int suitNameID { get; set; }

    /// <summary>What the set gives: "pieces worn,field,value|…".</summary>
    public string suitBonuses { get; set; } = "";

    /// <summary>The skill that a whole set brings to a fight.</summary>
    public int suitKnack { get; set; }

    /// <summary>What a lamp stone adds; null for a piece of equipment, whose attributes are in <see cref="Attribute"/>.</summary>
    public Dictionary<AttrType, float>? attrMap =>
        new (AttrType Type, float Share)[] { (AttrType.ROLE_AT, maxAt), (AttrType.ROLE_DF, maxDf), (AttrType.ROLE_MAX_HP, maxHP) }
            .Where(gift => gift.Share > 0).ToDictionary(gift => gift.Type, gift => gift.Share) is { Count: > 0 } gifts ? gifts : null;
}
