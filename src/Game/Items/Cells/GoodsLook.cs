namespace Lantern.Game.Items;

/// <summary>What all cells of goods share: how they are made, and the pictures of an item.</summary>
public static class GoodsLook
{
    /// <summary>Copies a template into the middle of <paramref name="parent"/>.</summary>
    public static T Make<T>(string template, Node? parent) where T : Component
    {
        var node = ResourcesManager.Load(template)!;
        node.Put(parent);
        return node.Get<T>()!;
    }

    public static Image? Icon(ItemDBNode row) => row.type == (int)GoodsType.Partner
        ? Portrait(row, UIConfig.PartnerIcon)
        : ResourcesManager.LoadTexture(UIConfig.goods, row.iconID.ToString());

    /// <summary>A partner's picture from a pack of portraits; soldiers have only their small head.</summary>
    public static Image? Portrait(ItemDBNode row, string pack) =>
        Content.FindImage(pack, row.iconID.ToString()) ?? ResourcesManager.LoadTexture(UIConfig.hero_smallicon, row.iconID.ToString());

    /// <summary>The picture name of a partner's race; empty for a unit that has none.</summary>
    public static string RaceBadge(int partnerId) =>
        ConfigManager.Instance.GetMonsterDBNode(partnerId) is { race: > 0 } partner ? $"Race_{partner.race:D3}" : "";

    public static string Name(GoodsVO goods) => goods.m_ItemDBNode is { } row ? goods.GetText(row.nameID) : "";

    public static string Description(GoodsVO goods) => goods.m_ItemDBNode is { } row ? goods.GetText(row.descriptionID) : "";
}
