namespace Lantern.Game.Features.SoulMaster;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SoulMasterEvents
{
    public const string CC_ATTR_POINT_CHANGED = "CC_ATTR_POINT_CHANGED";
    public const string CC_LINK_PARTNER = "CC_BIND_PARTNER";
    public const string CC_CHANGE_SOUL = "CC_CHANGE_SOUL";
    public const string CC_LINK_IS_LOCKED = "CC_LINK_IS_LOCKED";
    public const string CC_GO_INTO_BATTLE = "CC_GO_INTO_BATTLE";
    public const string CC_LEVEL_UP = "CC_LEVEL_UP";
    public const string CC_PLAYER_EXP_CHANGED = "CC_PLAYER_EXP_CHANGED";
    public const string CC_SAVE_ASSIGN = "CC_SAVE_ASSIGN";
    public const string CC_SOUL_MASTER_INTO = "CC_SOUL_MASTER_INTO";
    public const string CC_STAR_UP = "CC_STAR_UP";
    public const string CC_UPDATA_VIEW_SOUL = "CC_UPDATA_VIEW_SOUL";
    public const string CC_UPDATA_VIEW_SOUL_STATE = "CC_UPDATA_VIEW_SOUL_STATE";
    public const string CC_WEAPONSOUL_REDPOIN = "CC_WEAPONSOUL_REDPOIN";
    public const string CC_WEAPON_SOUL_SYNC_DATA = "CC_WEAPON_SOUL_SYNC_DATA";
    public const string CS_LINK_PARTNER = "CS_BIND_SOUL";
    public const string CS_GO_INTO_BATTLE = "CS_GO_INTO_BATTLE";
    public const string CS_SAVE_ASSIGN = "CS_SAVE_ASSIGN";
    public const string CS_SOUL_MASTER_INFO = "CS_SOUL_MASTER_INFO";
    public const string CS_SOUL_WEAPON_MAKE = "CS_SOUL_WEAPON_MAKE";
    public const string CS_SOUL_WEAPON_UP_STAR = "CS_SOUL_WEAPON_UP_STAR";
    public const string CS_STAR_UP = "CS_UP_CLASS";
    public const string SC_SAVE_ASSIGN = "SC_SAVE_ASSIGN";
    public const string SC_SOUL_MASTER_INFO = "SC_SOUL_MASTER_INFO";
    public const string SC_SOUL_WEAPON_MAKE = "SC_SOUL_WEAPON_MAKE";
    public const string SC_SOUL_WEAPON_STAR = "SC_SOUL_WEAPON_STAR";
    public const string SC_SOUL_WEAPON_UP_STAR = "SC_SOUL_WEAPON_UP_STAR";
    public const string SC_STAR_UP = "SC_UP_CLASS";
    public const string SC_LEVEL_UP = "SC_UP_LEVEL";
}
