/*
 * Holds the string keys by which the dressing room's pages, HeroSelectModule and the server's
 * messages find each other. Some ITEM_CS_ names serve twice: they are dispatched inside the game
 * with an object such as a lamp or a piece, and HeroSelectModule then sends the server a request
 * under the same name. Changing such a string therefore changes the message as well as the local
 * event.
 */
namespace Lantern.Game.Features.HeroRoom;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class HeroRoomEvents
{
    public const string CS_Hero_Pause = "CS_Hero_Pause";
    public const string CS_Hero_resume = "CS_Hero_resume";
    public const string HERO_SELECT_MODEL_ADD = "HERO_SELECT_MODEL_ADD";
    public const string HERO_SELECT_MODEL_REMOVE = "HERO_SELECT_MODEL_REMOVE";
    public const string ITEM_CS_EQUIPSLOTINLAY = "ITEM_CS_EQUIPSLOTINLAY";
    public const string ITEM_CS_EQUIPSLOTPROMOTE = "ITEM_CS_EQUIPSLOTPROMOTE";
    public const string ITEM_CS_EQUIPSLOTSTRENGTH = "ITEM_CS_EQUIPSLOTSTRENGTH";
    public const string ITEM_CS_INSTALL = "ITEM_CS_INSTALL";
    public const string ITEM_CS_UNINSTALL = "ITEM_CS_UNINSTALL";
    public const string ITEM_SC_EQUIPSLOTINLAY_RET = "ITEM_SC_EQUIPSLOTINLAY_RET";
    public const string ITEM_SC_EQUIPSLOTPROMOTE_RET = "ITEM_SC_EQUIPSLOTPROMOTE_RET";
    public const string ITEM_SC_EQUIPSLOTSTRENGTH_RET = "ITEM_SC_EQUIPSLOTSTRENGTH_RET";
    public const string ITEM_SC_INSTALL_Ret = "ITEM_SC_INSTALL_Ret";
    public const string ITEM_SC_LOADALLEQUIPSLOT = "ITEM_SC_LOADALLEQUIPSLOT";
    public const string ITEM_SC_UNINSTALL_Ret = "ITEM_SC_UNINSTALL_Ret";
    public const string ITEM_SC_USEGIFT_Ret = "ITEM_SC_USEGIFT_Ret";
    public const string UI_HIDE_DETAIL_PANEL = "UI_HIDE_DETAIL_PANEL";
    public const string UI_INIT_EQUIP_DETAIL_PAGE = "UI_INIT_EQUIP_DETAIL_PAGE";
    public const string UI_RESET_INLAY_DATA = "UI_RESET_INLAY_DATA";
    /// <summary>
    /// Carries the lamp after an answer that changed it, and nothing after a refused feeding, so
    /// listeners must accept null.
    /// </summary>
    public const string UI_RESET_INSTENCE_DATA = "UI_RESET_INSTENCE_DATA";
    public const string UI_RESET_INSTENCE_EXP_DATA = "UI_RESET_INSTENCE_EXP_DATA";
    public const string UI_RESET_SLOT_DATA = "UI_RESET_SLOT_DATA";
    /// <summary>
    /// Carries the clicked cell when one piece is picked, and nothing when OnClickAll has changed a
    /// whole page.
    /// </summary>
    public const string UI_RESET_STRENTH_GOODS = "UI_RESET_STRENTH_GOODS";
    public const string UI_SHOW_HERO_INFO = "UI_SHOW_HERO_INFO";
    public const string UI_SHOW_STRENGTH_EFFECT = "UI_SHOW_STRENGTH_EFFECT";
    public const string UI_UpdateHeroDetailPanel = "UI_UpdateHeroDetailPanel";
    public const string slots_equip_update_info = "slots_equip_update_info";
}
