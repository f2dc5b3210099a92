/*
 * Lets a row be asked for an attribute's value by its AttrType, whatever its class. A subclass
 * answers by overriding GetAttrValue, as RateBase does by handing itself and the type to
 * AttrColumns.Value.
 */
namespace Lantern.Game.Config;

/// <summary>A row that answers queries by attribute type.</summary>
public abstract class AttrBase : BaseDBNode
{
    /// <summary>
    /// A row class without an override answers 0, which a caller can't tell from an attribute that
    /// is really 0.
    /// </summary>
    public virtual float GetAttrValue(AttrType type) => 0;
}

/// <summary>The attribute kinds of attribute rows and attribute maps.</summary>
public enum AttrType
{
    /// <summary>
    /// The numbers are written out and have gaps, so a new member shifts no other.
    /// </summary>
    ROLE_HP = 10,
    ROLE_MAX_HP = 11,
    ROLE_AT = 12,
    ROLE_DF = 13,
    ROLE_PE = 14,
    ROLE_PARRY = 15,
    ROLE_PARRY_DF = 16,
    ROLE_PARRYPOWER = 17,
    ROLE_CRI = 18,
    ROLE_CRI_DF = 19,
    ROLE_ADD_CRI = 23,
    ROLE_ADD_AT = 24,
    ROLE_ADD_DF = 25,
    ROLE_INC_HP = 26,
    ROLE_INC_AT = 27,
    ROLE_INC_DF = 28,
    ROLE_INC_PE = 29,
    ROLE_INC_PARRY = 30,
    ROLE_INC_PARRYDF = 31,
    ROLE_INC_PARRYPOWER = 32,
    ROLE_INC_CRI = 33,
    ROLE_INC_CRIDF = 34,
    ROLE_INC_ADDCRI = 35,
    ROLE_INC_ADDAT = 36,
    ROLE_INC_ADDDF = 37,
    ROLE_MOVE_SPEED = 38,
    ROLE_STATE = 49,
    ROLE_ATT_HEAL = 50,
    ROLE_BREAK_HURT = 51,
    ROLE_BREAK_DAMAGE = 52,
    ROLE_RETURN_DAMAGE = 53,
    ROLE_DF_DAMAGE = 54,
    SpiritPos = 100,
    SpiritHardenTimes = 101,
    SpiritNeedBreakTimes = 102,
}
