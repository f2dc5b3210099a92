namespace Lantern.Game.Config;

/// <summary>An item for sale in a shop.</summary>
[Table("shop_goods")]
public class ShopItemDBNode
{
    public int id { get; set; }
    public int shopType { get; set; }

    /// <summary>1 diamonds, 2 gold, 3 arena coins, 4 guild contribution, 5 lamp dust.</summary>
    public int priceType { get; set; }

    /// <summary>Which of the three prices holds, counted from 1.</summary>
    public int discountType { get; set; }

    public int itemId { get; set; }
    public int count { get; set; }
    public int normalPrice { get; set; }
    public int smallDiscount { get; set; }
    public int bigDiscount { get; set; }
    public string upShopDate { get; set; } = "";
    public string downShopDate { get; set; } = "";
}

/// <summary>The shops.</summary>
public enum ShopType
{
    Shop = 1,
    Arear = 2,
    Guild = 3,
    Other = 4,
    Food = 5,
    Medicine = 6,
    Training = 7,
}
