/*
 * Holds the string keys by which senders and listeners find each other, so that neither needs a
 * reference to the other. Each value repeats the name of its constant and has to stay unique,
 * since two equal strings would be one and the same event.
 */
namespace Lantern.Game.Items;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ItemsEvents
{
    public const string CC_BAG_SECOND_CLOSE = "CC_BAG_SECOND_CLOSE";
    /// <summary>
    /// BagGemView answers this by emptying its right side and refilling the group whose place was
    /// last clicked; without such a group it does nothing.
    /// </summary>
    public const string CC_BAG_UPDATE_DATA = "CC_BAG_UPDATE_DATA";
    public const string CC_ENLARGE_BACKPACK = "CC_ENLARGE_BACKPACK";
    public const string CC_SHOW_PARTNER = "CC_SHOW_PARTNER";
    public const string CC_SHOW_PIECE = "CC_SHOW_PIECE";
    public const string CC_WEAR_AT = "CC_WEAR_AT";
    public const string CLOSE_BAG_VIEW = "CLOSE_BAG_VIEW";
    /// <summary>
    /// BagGemView.OnCloseView only sends this, with no argument, and leaves the closing to whoever
    /// listens.
    /// </summary>
    public const string CLOSE_CHILD_VIEW = "CLOSE_CHILD_VIEW";
    public const string CS_OPEN_ANY_SELECT_GIFT = "CS_OPEN_ANY_SELECT_GIFT";
    public const string ITEM_CS_COMPOUND = "ITEM_CS_COMPOUND";
    public const string ITEM_CS_DESORTYITEM = "ITEM_CS_DESORTYITEM";
    public const string ITEM_CS_USEMATERIAL = "ITEM_CS_USEMATERIAL";
    public const string ITEM_SC_COMPOUND_RET = "ITEM_SC_COMPOUND_RET";
    public const string ITEM_SC_DESORTYITEM_RET = "ITEM_SC_DESORTYITEM_RET";
    public const string ITEM_SC_INCUPDATE = "ITEM_SC_INCUPDATE";
    public const string ITEM_SC_PACKUPDATE = "ITEM_SC_PACKUPDATE";
    public const string ITEM_SC_USEMATERIAL_RET = "ITEM_SC_USEMATERIAL_RET";
    public const string OPEN_BAG_VIEW = "OPEN_BAG_VIEW";
    public const string OPEN_CHILD_VIEW = "OPEN_CHILD_VIEW";
    public const string PLAYER_BAG_BIG_LIMIT = "PLAYER_BAG_BIG_LIMIT";
    public const string SC_ADD_BAG_LIMIT = "SC_ADD_BAG_LIMIT";
    public const string SC_OPEN_ANY_SELECT_GIFT = "SC_OPEN_ANY_SELECT_GIFT";
    public const string SC_USE_ITEM_REWARD = "SC_USE_ITEM_REWARD";
}
