namespace Lantern.Game.Features.Equipment;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class EquipmentEvents
{
    public const string CC_ADD_BUILD_CONFIG = "CC_ADD_BUILD_CONFIG";
    public const string CC_BUILD_INFO = "CC_BUILD_INFO";
    public const string CC_DEL_BUILD_CONFIG = "CC_DEL_BUILD_CONFIG";
    public const string CC_ENLARGE_BUILD_CONFIG = "CC_ENLARGE_BUILD_CONFIG";
    public const string CC_EQUIP_DECOMPOSE = "CC_EQUIP_DECOMPOSE";
    public const string CC_EQUIP_FORGE = "CC_EQUIP_FORGE";
    public const string CC_EQUIP_INSTALL = "CC_EQUIP_INSTALL";
    public const string CC_EQUIP_REBUILD = "CC_EQUIP_REBUILD";
    public const string CC_EQUIP_REBUILD_APPLY = "CC_EQUIP_REBUILD_APPLY";
    public const string CC_EQUIP_RECOVER_DURABILITY = "CC_EQUIP_RECOVER_DURABILITY";
    public const string CC_EQUIP_STRENGTHEN = "CC_EQUIP_STRENGTHEN";
    public const string CC_ITEM_LOCK = "CC_ITEM_LOCK";
    public const string CC_LOAD_ALL_SLOT_INFOS = "CC_LOAD_ALL_SLOT_INFOS";
    public const string CC_REGAIN_BUILD_CONFIG = "CC_REGAIN_BUILD_CONFIG";
    public const string CC_RENAME_BUILD_CONFIG = "CC_RENAME_BUILD_CONFIG";
    public const string CC_SAVE_BUILD_CONFIG = "CC_SAVE_BUILD_CONFIG";
    public const string CC_SWITCH_BUILD = "CC_SWITCH_BUILD";
    public const string CS_ADD_BUILD_CONFIG = "CS_ADD_BUILD_CONFIG";
    public const string CS_BUILD_INFO = "CS_BUILD_INFO";
    public const string CS_DEL_BUILD_CONFIG = "CS_DEL_BUILD_CONFIG";
    public const string CS_ENLARGE_BUILD_CONFIG = "CS_ENLARGE_BUILD_CONFIG";
    public const string CS_EQUIP_DECOMPOSE = "CS_EQUIP_DECOMPOSE";
    public const string CS_EQUIP_FORGE = "CS_EQUIP_FORGE";
    public const string CS_EQUIP_INSTALL = "CS_EQUIP_INSTALL";
    public const string CS_EQUIP_REBUILD = "CS_EQUIP_REBUILD";
    public const string CS_EQUIP_REBUILD_APPLY = "CS_EQUIP_REBUILD_APPLY";
    public const string CS_EQUIP_RECOVER_DURABILITY = "CS_EQUIP_RECOVER_DURABILITY";
    public const string CS_EQUIP_STRENGTHEN = "CS_EQUIP_STRENGTHEN";
    public const string CS_ITEM_LOCK = "CS_ITEM_LOCK";
    public const string CS_REGAIN_BUILD_CONFIG = "CS_REGAIN_BUILD_CONFIG";
    public const string CS_RENAME_BUILD_CONFIG = "CS_RENAME_BUILD_CONFIG";
    public const string CS_SAVE_BUILD_CONFIG = "CS_SAVE_BUILD_CONFIG";
    public const string CS_SWITCH_BUILD_CONFIG = "CS_SWITCH_BUILD_CONFIG";
    public const string RIZIZ_MODEL_ADD = "RIZIZ_MODEL_ADD";
    public const string SC_ADD_BUILD_CONFIG = "SC_ADD_BUILD_CONFIG";
    public const string SC_BUILD_INFO = "SC_BUILD_INFO";
    public const string SC_DEL_BUILD_CONFIG = "SC_DEL_BUILD_CONFIG";
    public const string SC_ENLARGE_BUILD_CONFIG = "SC_ENLARGE_BUILD_CONFIG";
    public const string SC_EQUIP_DECOMPOSE = "SC_EQUIP_DECOMPOSE";
    public const string SC_EQUIP_FORGE = "SC_EQUIP_FORGE";
    public const string SC_EQUIP_REBUILD = "SC_EQUIP_REBUILD";
    public const string SC_EQUIP_REBUILD_APPLY = "SC_EQUIP_REBUILD_APPLY";
    public const string SC_EQUIP_RECOVER_DURABILITY = "SC_EQUIP_RECOVER_DURABILITY";
    public const string SC_EQUIP_STRENGTHEN = "SC_EQUIP_STRENGTHEN";
    public const string SC_ITEM_LOCK = "SC_ITEM_LOCK";
    public const string SC_LOAD_ALL_SLOT_INFOS = "SC_LOAD_ALL_SLOT_INFOS";
    public const string SC_REGAIN_BUILD_CONFIG = "SC_REGAIN_BUILD_CONFIG";
    public const string SC_RENAME_BUILD_CONFIG = "SC_RENAME_BUILD_CONFIG";
    public const string SC_SAVE_BUILD_CONFIG = "SC_SAVE_BUILD_CONFIG";
    public const string SC_SWITCH_BUILD_CONFIG = "SC_SWITCH_BUILD_CONFIG";
    public const string SC_SWITCH_BUILD_OVER = "SC_SWITCH_BUILD_OVER";
}
