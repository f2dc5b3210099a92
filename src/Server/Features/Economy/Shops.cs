/*
 * Keeps seven shops for each role, whose shelves live in the role's ShopState and last for one
 * day. Every request goes through StateOf, which restocks all shops and forgets the refreshes when
 * the saved day is not today, so the handlers work on current shelves. Refresh pays for a new
 * shelf in one shop, Buy takes from a slot and hands over the goods, and both charge through
 * TryPay. Goods are rows of shop_goods, and a discounted good is a row of its own, one or two ids
 * behind the full-price one.
 */
namespace Lantern.Server;

/// <summary>One place on a shop's shelf.</summary>
public sealed record ShopSlot(int Goods, int Left);

/// <summary>The shelves that a role finds on <see cref="Day"/>, by shop.</summary>
public sealed class ShopState
{
    public int Day { get; set; }
    public Dictionary<int, List<ShopSlot>> Shelves { get; set; } = [];
    public Dictionary<int, int> Refreshes { get; set; } = [];
}

/// <summary>The shops. Each day and each refresh fills the shelves anew, with two goods at a discount.</summary>
public sealed class Shops : Feature
{
    private const int Places = 6, Bargains = 2;

    private static readonly int[] Types = [1, 2, 3, 4, 5, 6, 7];
    private static readonly string[] PriceColumns = ["normalPrice", "smallDiscount", "bigDiscount"];
    private static readonly int[] Moneys = [Currency.Diamonds, Currency.Gold, Currency.ArenaCoins, Currency.GuildCoins, Currency.LampDust];

    public Shops(Realm realm) : base(realm)
    {
        On("CS_OpenStore", request => Tell(request.Player));
        On("CS_StoreFresh", Refresh);
        On("CS_BuyItem", Buy);
    }

    private static TableText Written(IEnumerable<ShopSlot> slots) =>
        TableText.List(slots.SelectMany(slot => new[] { slot.Goods, slot.Left }));

    private static bool TryPay(Player player, TableRow row, int amount) => player.Bag.TryTake(Moneys[row.Int("priceType") - 1], amount);

    public override void OnNewDay(Player player) => Tell(player);

    private void Tell(Player player)
    {
        var state = StateOf(player);
        // The slots of all shops go out as one flat list, so the last list, the shelf sizes in the
        // order of Types, is needed to tell where each shop ends.
        player.Send("SC_OpenStore_Ret", 1, Written(Types.SelectMany(type => state.Shelves[type])),
            TableText.List(Types.Select(type => state.Refreshes.GetValueOrDefault(type))),
            TableText.List(Types.Select(type => state.Shelves[type].Count)));
    }

    private void Refresh(Request request)
    {
        const string reply = "SC_StoreFresh_Ret";
        var (player, type, state) = (request.Player, request.Int(0, 1, Types.Length), StateOf(request.Player));
        var used = state.Refreshes.GetValueOrDefault(type);
        // The row prices the next refresh: shop 3 with 2 used looks up 30003. A missing row means
        // that the day's refreshes are used up, and then TryPay is not reached.
        var price = Tables.Row("shop_refresh", type * 10000 + used + 1);
        player.Locks.Require(Tables.Row("shop_goods", state.Shelves[type][0].Goods)!.Int("server_feature"), reply, 0);
        Refusal.Unless(price != null && TryPay(player, price, price.Int("price")), "no refresh is left or paid for", reply, 0);
        (state.Shelves[type], state.Refreshes[type]) = (Stock(type), used + 1);
        request.Reply(reply, 1, Written(state.Shelves[type]), used + 1, type);
    }

    // The arguments: shop, place from 1, count, the goods that the client saw there.
    private void Buy(Request request)
    {
        const string reply = "SC_BuyItem_Ret";
        var (player, shelf) = (request.Player, StateOf(request.Player).Shelves[request.Int(0, 1, Types.Length)]);
        var (place, count) = (request.Int(1, 1, shelf.Count) - 1, request.Int(2, min: 1));
        var (slot, goods) = (shelf[place], Tables.Row("shop_goods", shelf[place].Goods)!);
        player.Locks.Require(goods.Int("server_feature"), reply, 0);
        // The goods id must match because the shelf may have been refilled since the client saw
        // it. Checking the count against the stock here also bounds the product in the price
        // below.
        Refusal.Unless(slot.Goods == request.Int(3) && count <= slot.Left, "not on the shelf", reply, 0);
        Refusal.Unless(TryPay(player, goods, count * goods.Int(PriceColumns[goods.Int("discountType") - 1])), "too dear", reply, 0);
        shelf[place] = slot with { Left = slot.Left - count };
        player.Bag.Add(goods.Int("itemId"), count * goods.Int("count"));
        player.Did(Deed.Purchase, count);
        request.Reply(reply, 1, shelf[place].Left, request.Int(0), place + 1);
    }

    private List<ShopSlot> Stock(int type)
    {
        var lines = Tables.Rows("shop_goods").Where(row => row.Int("shopType") == type && row.Int("discountType") == 1).ToArray();
        Realm.Chance.Shuffle(lines);
        var slots = lines.Take(Places)
            .Select((line, place) => new ShopSlot(line.Id + (place < Bargains ? Realm.Chance.Next(1, 3) : 0), line.Int("server_stock")));
        return [.. slots.OrderBy(slot => slot.Goods)];
    }

    private ShopState StateOf(Player player)
    {
        var state = player.State<ShopState>();
        if (state.Day != Realm.Today)
            (state.Day, state.Shelves, state.Refreshes) = (Realm.Today, Types.ToDictionary(type => type, Stock), []);
        return state;
    }
}
