namespace Lantern.Game.Features.Economy;

/// <summary>One slot of a shop.</summary>
public class ShopItemInfo
{
    public int pos, shopId, price, max;
    public PriceType currencyType;

    /// <summary>By how many percent the price is lowered.</summary>
    public int discount;

    /// <summary>Null for a slot without a row.</summary>
    public GoodsVO? goods;

    /// <summary>The frames of a card on the shelf and of the goods in the purchase, by quality.</summary>
    private static readonly string[] StrColor =
        ["White_ShopItem", "White_ShopItem", "Green_ShopItem", "Blue_ShopItem", "Purple_ShopItem", "Gold_ShopItem"];

    /// <inheritdoc cref="StrColor"/>
    private static readonly string[] StrTipsColor =
        ["BagItem_White", "BagItem_White", "BagItem_Green", "BagItem_Blue", "BagItem_Purple", "BagItem_Gold"];

    public string color => StrColor[Quality];
    public string colorTips => StrTipsColor[Quality];

    public int surplus => max;
    public bool isSoldOut => max == 0;
    public string name => goods == null ? "" : GoodsLook.Name(goods);

    private int Quality => Math.Clamp(goods?.m_ItemDBNode?.quality ?? 0, 0, StrColor.Length - 1);

    public void Resolve(int id, int count, int index)
    {
        (pos, shopId) = (index, id);
        if (Tables.Row<ShopItemDBNode>(id) is not { } row) return;
        (goods, currencyType, max) = (GoodsVO.Of(row.itemId, row.count), (PriceType)row.priceType, count);
        price = row.discountType switch { 1 => row.normalPrice, 2 => row.smallDiscount, 3 => row.bigDiscount, _ => 0 };
        discount = row.normalPrice > 0 ? 100 - (int)Math.Ceiling(100.0 * price / row.normalPrice) : 0;
    }

    public void ResolveBuyBack(Reply reply) => max = reply.Int(1);
}
