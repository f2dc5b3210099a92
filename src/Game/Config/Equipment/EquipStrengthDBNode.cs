namespace Lantern.Game.Config;

/// <summary>
/// What strengthening adds to a piece; the key is equipment id × 1000 + level. For a lamp of the mirror, the key is lamp, level and quality
/// written one after the other, and the values for life, attack and defence are ratios.
/// </summary>
public class EquipStrengthDBNode : RateBase
{
    public int level { get; set; }
    public string Attribute { get; set; } = "";
    public string ExtendAttribute { get; set; } = "";
    public int type { get; set; }
    public int promoteID { get; set; }
    public int quality { get; set; }
    public int expNeed { get; set; }
    public int needCoin { get; set; }
    public float at { get; set; }
    public float hp { get; set; }
    public float df { get; set; }

    public Dictionary<AttrType, float> attrMap => field ??= AttrColumns.AboveZero(this, AttrType.ROLE_AT, AttrType.ROLE_MAX_HP);
}
