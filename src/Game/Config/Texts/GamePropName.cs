/*
 * Finds an attribute's display name through a text id worked out from its enum value.
 */
namespace Lantern.Game.Config;

/// <summary>The display names of unit attributes.</summary>
public static class GamePropName
{
    public static string GetAttrName(AttrType type) => ExtensionManager.GetText(null, TextId(type), 0);

    /// <summary>
    /// The last range takes every second id: offset 0 gives 3001, offset 1 gives 3003. Unlisted
    /// types give 0.
    /// </summary>
    private static int TextId(AttrType type) => type switch
    {
        >= AttrType.ROLE_HP and <= AttrType.ROLE_CRI_DF => 9910 + (type - AttrType.ROLE_HP),
        >= AttrType.ROLE_ADD_CRI and <= AttrType.ROLE_INC_ADDDF => 9920 + (type - AttrType.ROLE_ADD_CRI),
        AttrType.ROLE_MOVE_SPEED => 9934,
        >= AttrType.ROLE_ATT_HEAL and <= AttrType.ROLE_DF_DAMAGE => 3001 + 2 * (type - AttrType.ROLE_ATT_HEAL),
        _ => 0,
    };
}
