namespace Lantern.Game.Config;

/// <summary>The price of new goods in a shop; the key is shop type × 10000 + refreshes today + 1.</summary>
[Table("shop_refresh")]
public class ShopFreshDBNode
{
    public int shopType { get; set; }
    public int freshCount { get; set; }
    public int priceType { get; set; }
    public int price { get; set; }
}
