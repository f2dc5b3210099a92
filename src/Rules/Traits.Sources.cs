/*
 * Fills a unit's traits from the numbers a server sends, with the master's attribute row as a
 * second source for a soldier. Read takes life, defence, attack bounds and level directly, then
 * walks Sources, where an entry ties a server property and a column to the setter that stores the
 * value. Setting At to -1 makes later reads of the attack draw between AtMin and AtMax. Limits
 * must already be available, because the setters of limited traits such as PhyRes read it.
 */
namespace Lantern.Rules;

// Where the traits of a player, partner or soldier come from.
public partial class Traits
{
    /// <summary>The property in which a server sends a trait, and the column of the attribute rows.</summary>
    private static readonly (string Property, string Column, Action<Traits, float> Take)[] Sources =
    [
        ("ROLE_SHIELDS", "Shields", (traits, value) => traits.Shields = (int)value),
        ("ROLE_HP_REC", "HpRegen", (traits, value) => traits.hpRegen = (int)value),
        ("ROLE_PIERCING", "Piercing", (traits, value) => traits.piercing = (int)value),
        ("ROLE_PHY_DAM", "PhyDam", (traits, value) => traits.phyDam = value),
        ("ROLE_FIRE_DAM", "FirDam", (traits, value) => traits.firDam = value),
        ("ROLE_ICE_DAM", "IceDam", (traits, value) => traits.iceDam = value),
        ("ROLE_LIGHT_DAM", "LigDam", (traits, value) => traits.ligDam = value),
        ("ROLE_DARK_DAM", "DarDam", (traits, value) => traits.darDam = value),
        ("ROLE_PHY_RES", "PhyRes", (traits, value) => traits.PhyRes = value),
        ("ROLE_FIRE_RES", "FirRes", (traits, value) => traits.FirRes = value),
        ("ROLE_ICE_RES", "IceRes", (traits, value) => traits.IceRes = value),
        ("ROLE_LIGHT_RES", "LigRes", (traits, value) => traits.LigRes = value),
        ("ROLE_DARK_RES", "DarRes", (traits, value) => traits.DarRes = value),
        ("ROLE_DOT_RES", "DotRes", (traits, value) => traits.dotRes = value),
        ("ROLE_DODGE", "Dodge", (traits, value) => traits.Dodge = value),
        ("ROLE_DAMREF_EFF", "ReboundDam", (traits, value) => traits.reboundDam = value),
        ("ROLE_PARRY", "parry", (traits, value) => traits.Parry = value),
        ("ROLE_PARRYPOWER", "parryPower", (traits, value) => traits.ParryPower = value),
        ("ROLE_CRI", "cri", (traits, value) => traits.Cri = value),
        ("ROLE_ADD_AT", "damageAdd", (traits, value) => traits.DamageAdd = value),
        ("ROLE_ADD_DF", "defAdd", (traits, value) => traits.DefAdd = value),
        ("ROLE_CRI_STR", "criAdd", (traits, value) => traits.CriAdd = value),
        ("ROLE_CREC", "CoolRec", (traits, value) => traits.coolRec = value),
        ("ROLE_CONREC_DAM", "ContRec", (traits, value) => traits.contRec = value),
        ("ROLE_THER_DAM", "HealEff", (traits, value) => traits.healEff = value),
        ("ROLE_SHIELDS_INC", "ShieldAdd", (traits, value) => traits.shieldAdd = value),
    ];

    /// <summary>Reads what a server says about the unit.</summary>
    /// <param name="mastersColumn">For a soldier, its master's attribute row, which gives what the server leaves out; else null.</param>
    public void Read(Func<string, float> property, Func<string, float>? mastersColumn)
    {
        (Hp, Df, At) = (property("ROLE_HP"), property("ROLE_DF"), -1);
        (AtMin, AtMax) = ((int)property("ROLE_AT_MIN"), (int)property("ROLE_AT_MAX"));
        // Like life, defence and the attack bounds, the level has no fallback: a 0 from the server
        // is stored as 0, and the cast drops any fraction.
        Level = (int)property("ROLE_LEVEL");
        // A property of 0 counts as left out. If the server gives 0 for ROLE_CRI and the master's
        // row has 0.2, the soldier gets 0.2; with 0.1 from the server it keeps 0.1. Without a
        // master's row the trait is set to 0.
        foreach (var (name, column, take) in Sources)
            take(this, property(name) is not 0 and var own ? own : mastersColumn?.Invoke(column) ?? 0);
    }
}
