namespace Lantern.Game.Items;

/// <summary>The kind of an item: the item row's <c>type</c>.</summary>
public enum GoodsType
{
    Default = 0, Equip = 1, Matrial = 2, Gem = 3, Currency = 4, Debris = 5, Gift = 6, OptionalGift = 7,
    Partner = 8, Weapon = 9, Defence = 10, WeaponSoul = 11, WeaponGift = 901, DefenceGift = 1001,
}

/// <summary>The finer kind of an item: the item row's <c>subType</c>.</summary>
public enum GoodsSubType
{
    Default = 0,
    Weapon = 11, Helmet = 12, Wristband = 13, Clothes = 14, Belt = 15, Trousers = 16, Shoes = 17, Jewelry = 18,
    FeedMat = 21, GameplayMat = 22,
    Coin = 41, Diamond = 42,
    OrdinaryGift = 61, RandomGift = 62, OptionalGift = 71, PartnerThreeChooseOne = 72,
    Partner = 81, PartnerDebris = 501,
}

/// <summary>The bags in which the server files goods.</summary>
public enum BagType
{
    Default = 0, Material = 1, Gift = 2, Debris = 3, Equip = 4, Adventure = 6,
    Partner = 8, ResonancePartner = 9, WeaponSoul = 10, EquipPutOn = 11,
}

/// <summary>The kind of an attribute block in the bag stream.</summary>
public enum AttrClassifyType
{
    Random = 1, TimeLimit = 4, Partner = 8, InlayGem = 10, WeaponSoul = 11,
    SpiritAttr1 = 15, SpiritAttr2 = 16, EquipRandomTags = 91, EquipSkillIds = 92,
}

/// <summary>The item ids that the game knows by name; most stand for values of the role, not for goods.</summary>
public static class GoodsID
{
    public const int Gold = 9999, Diamond = 8888, Honor = 7777;

    // Arena coins, experience and stamina; then the forge stone and the sweep ticket.
    public const int Sports_GOODS_ID = 333333, Exp_GOODS_ID = 444444, Vit_GOODS_ID = 777777;
    public const int STONE_GOODS_ID = 400101, Sweep_GOODS_ID = 400008;
}
