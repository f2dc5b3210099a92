namespace Lantern.Server;

/// <summary>The item ids that stand for numbers of the role, not for goods in a bag.</summary>
public static class Currency
{
    public const int Diamonds = 8888, Gold = 9999, ArenaCoins = 333333, Experience = 444444, Stamina = 777777;
    public const int Honour = 7777, GuildCoins = 555555, VipPoints = 666666;

    /// <summary>Unlike the others, this lies in the bag; it pays for partners.</summary>
    public const int LampDust = 400005;
}

/// <summary>One stack in a bag. After changing one by hand, tell <see cref="Bag.Changed"/>.</summary>
public sealed class Goods
{
    public string Uuid { get; set; } = "";
    public int ItemId { get; set; }
    public int Count { get; set; }
    public int BagType { get; set; }

    /// <summary>The place where it is worn; 0 for none.</summary>
    public int Slot { get; set; }

    public bool Locked { get; set; }

    /// <summary>A partner's stars; none for other goods.</summary>
    public int? Stars { get; set; }

    /// <summary>The random tags of a piece of equipment.</summary>
    public int[] Tags { get; set; } = [];

    /// <summary>
    /// The stack as the bag messages write it. The client ignores the first field and the last two; item id 0 deletes the stack.
    /// </summary>
    internal string ToStream()
    {
        const int PartnerBlock = 8, TagBlock = 91;
        var blocks = Stars is { } stars ? $"1 {PartnerBlock} 1 {stars}"
            : Tags.Length > 0 ? $"1 {TagBlock} {Tags.Length} {string.Join(' ', Tags)}" : "0";
        return $"0 {(Count > 0 ? ItemId : 0)} {Count} 0 {Slot} {blocks} {(Locked ? 1 : 0)} 0 {Uuid} 0 0@";
    }
}

/// <summary>The saved goods of a role.</summary>
public sealed class BagState
{
    public List<Goods> Goods { get; set; } = [];

    /// <summary>The places bought for each bag.</summary>
    public Dictionary<int, int> ExtraPlaces { get; set; } = [];

    /// <summary>The stacks that the client has yet to hear of.</summary>
    internal List<Goods> Changed { get; } = [];
}
