/*
 * Handles the requests that spend goods from the bag or enlarge it. Use, Sell and Choose begin
 * with TakeNamedGoods, which checks the request and takes the goods, so what follows deals with
 * goods already out of the bag. Use then passes food and garden goods on, ends a wait, joins
 * pieces or opens a gift with Unwrap, while Choose hands out the options that the player picked.
 * Both give joined, unwrapped or chosen goods through Receive, which exchanges doubles. Compound
 * and Enlarge take their payment themselves.
 */
namespace Lantern.Server;

/// <summary>What a player does with the goods in the bag: use, sell, open, join, and buy more room.</summary>
public sealed class Items : Feature
{
    private const string UseReply = "ITEM_SC_USEMATERIAL_RET", SaleReply = "ITEM_SC_DESORTYITEM_RET";
    private const string ChoiceReply = "SC_OPEN_ANY_SELECT_GIFT", CompoundReply = "ITEM_SC_COMPOUND_RET", RoomReply = "SC_ADD_BAG_LIMIT";
    private const int Done = 0, Refused = 1, GemsPerCompound = 2, OneOfThree = 72;

    public Items(Realm realm) : base(realm)
    {
        On("ITEM_CS_USEMATERIAL", Use);
        On("ITEM_CS_DESORTYITEM", Sell);
        On("CS_OPEN_ANY_SELECT_GIFT", Choose);
        On("ITEM_CS_COMPOUND", Compound);
        On("CS_ADD_BAG_LIMIT", Enlarge);
    }

    private enum Room { Granted, Invalid, Largest, TooDear }

    public override void OnNewRole(Player player) => player.Bag.Add(Gain.Listed(Tables.Constant("server_firstGoods"), "parameter"));

    private void Use(Request request)
    {
        object[] Answer(int code) => [code, 0, Tables.EventIds["ITEM_CS_USEMATERIAL"], 0, 0];

        var (item, count) = TakeNamedGoods(request, UseReply, Answer(Refused));
        if (item.Text("server_kind") is "food" or "garden")
        {
            // Companion.Feed and Garden.Use get an id and no count, so a request may use up only
            // one piece.
            Refusal.Unless(count == 1, "one at a time", UseReply, Answer(Refused));
            if (item.Text("server_kind") == "food") Realm.Feature<Companion>().Feed(request.Player, item.Id);
            else Realm.Feature<Garden>().Use(request.Player, item.Id);
            return;
        }

        var effect = Tables.Row("item_effects", item.Int("effectID"));
        Refusal.Unless(effect != null, "it has no use", UseReply, Answer(Refused));

        if (effect.Int("server_endsWait") is > 0 and var draw)
        {
            Refusal.Unless(count == 1 && Realm.Feature<Recruiting>().EndWait(request.Player, draw),
                "there is no wait", UseReply, Answer(Refused));
            request.Reply(UseReply, Answer(Done));
            return;
        }

        // Two numbers in compoundInfo are the pieces needed and the item made; otherwise each
        // piece is one use. With 10 needed, 30 pieces are 3 uses, and 25 are refused because 5
        // would remain.
        var recipe = effect.Ints("compoundInfo", '|');
        var perUse = recipe is [var needed, _] ? needed : 1;
        Refusal.Unless(count % perUse == 0, "pieces would be left over", UseReply, Answer(Refused));
        Refusal.Unless(count / perUse <= Tables.Constant("GoodsUseLimit").Int("parameter"), "too many at once", UseReply, Answer(Refused));

        var gains = new List<Gain>();
        // Each Unwrap is given the gains so far, so that a later draw can take the earlier ones
        // into account.
        for (var uses = count / perUse; uses > 0; uses--)
            gains.AddRange(recipe is [_, var made] ? [new Gain(made, 1)] : Unwrap(request.Player, effect, gains));
        gains = Gain.Merged(gains);
        Refusal.Unless(gains.Count > 0, "it gives nothing", UseReply, Answer(Refused));
        var (exchanged, isFull) = Receive(request.Player, gains);
        // Joining pieces is not opening a chest: the deed counts only goods without compoundInfo,
        // piece by piece.
        if (recipe.Length == 0) request.Player.Did(Deed.ChestOpened, count);
        request.Reply(UseReply, Answer(Done));
        request.Reply("SC_USE_ITEM_REWARD", new TableText
        {
            ["rewardData"] = string.Join('|', gains), ["pDRewardStr"] = exchanged, ["isBagMax"] = isFull ? 1 : 0,
        });
    }

    private void Sell(Request request)
    {
        static object[] Answer(int code, string proceeds = "") => [code, 0, 0, 0, 0, proceeds];

        var (item, count) = TakeNamedGoods(request, SaleReply, Answer(Refused));
        Refusal.Unless(item.Int("canSell") == 1, "nobody buys it", SaleReply, Answer(Refused));
        // The product is formed as a long and then capped: 100000 pieces at 50000 each would make
        // 5000000000, and the player gets 2147483647 instead of an overflowed sum.
        var proceeds = new Gain(Currency.Gold, int.CreateSaturating((long)item.Int("sellPrice") * count));
        request.Player.Bag.Add([proceeds]);
        request.Reply(SaleReply, Answer(Done, proceeds.ToString()));
    }

    private void Choose(Request request)
    {
        var refused = new TableText { ["retCode"] = Refused };
        var (item, count) = TakeNamedGoods(request, ChoiceReply, refused);
        var options = Contents(item, "optionalItem");
        var chosen = new List<Gain>();
        // Each pick is a key and a number of times. Here count is what is still to be given out:
        // with 5 gifts, the picks 1,2|3,3 bring it from 5 to 3 to 0. A pick must fit into the
        // rest, so count does not fall below 0.
        foreach (var pick in request.Text(4, maxLength: 1024).Split('|'))
        {
            int key = 0, times = 0;
            var readable = pick.Split(',') is [var first, var second] && int.TryParse(first, out key) && int.TryParse(second, out times);
            Refusal.Unless(readable && options.ContainsKey(key), "no such option", ChoiceReply, refused);
            Refusal.Unless(times > 0 && times <= count, "more picks than gifts", ChoiceReply, refused);
            count -= times;
            chosen.Add(options[key] with { Count = options[key].Count * times });
        }
        Refusal.Unless(count == 0, "fewer picks than gifts", ChoiceReply, refused);

        var gains = Gain.Merged(chosen);
        var (exchanged, isFull) = Receive(request.Player, gains);
        request.Player.Did(Deed.GiftChosen);
        // Only a single unit is welcomed this way. For the subtype OneOfThree, CardDraw.Present
        // takes the place of the usual reply.
        if (gains is [{ Count: 1 } friend] && Tables.Row("units", friend.ItemId) != null)
        {
            Realm.Feature<LineUp>().Welcome(request.Player, friend.ItemId);
            if (item.Int("subType") == OneOfThree)
            {
                CardDraw.Present(request.Player, friend.ItemId);
                return;
            }
        }
        request.Reply(ChoiceReply, new TableText
        {
            ["rewards"] = gains.Select(gain => new TableText { ["ID"] = gain.ItemId, ["num"] = gain.Count }),
            ["pDRewardStr"] = exchanged,
            ["isBagMax"] = isFull ? 1 : 0,
            ["retCode"] = Done,
        });
    }

    // Goods that nobody needs twice are exchanged; returns what was given for them, and whether anything went to the mail.
    private (string Exchanged, bool IsFull) Receive(Player player, List<Gain> gains)
    {
        // Needs merged gains: ownership is read from the bag, which is filled only at the end, so
        // two entries of the same new item would both count as the first.
        var (kept, exchanged) = (new List<Gain>(), new List<Gain>());
        foreach (var gain in gains)
        {
            var worth = Gain.Listed(Tables.Row("items", gain.ItemId)!, "server_double");
            var isOwned = player.Bag.Goods.Any(goods => goods.ItemId == gain.ItemId);
            // Goods without server_double are kept whole. Of the others one is kept if the player
            // has none: 3 new ones give 1 kept and 2 spare, while 3 of a kind already owned are
            // all spare.
            var spare = worth.Count == 0 ? 0 : gain.Count - (isOwned ? 0 : 1);
            kept.Add(gain with { Count = gain.Count - spare });
            if (spare > 0) exchanged.AddRange(worth.Select(good => good with { Count = good.Count * spare }));
        }
        var isFull = player.Bag.Add([.. kept, .. exchanged]);
        return (string.Join('|', Gain.Merged(exchanged)), isFull);
    }

    // Two gems make one of the next level, whose id is one higher.
    private void Compound(Request request)
    {
        // The upper bound keeps gem + 1 from overflowing.
        var (gem, count) = (request.Int(0, max: int.MaxValue - 1), request.Int(1));
        Refusal.Unless(IsGem(gem) && IsGem(gem + 1), "no gem with a next level", CompoundReply, "0");
        // Below 1073741823 the doubled count still fits an int. The range is tested before
        // TryTake, so a zero or negative count takes nothing.
        var paid = count is > 0 and < int.MaxValue / GemsPerCompound && request.Player.Bag.TryTake(gem, count * GemsPerCompound);
        Refusal.Unless(paid, "too few gems", CompoundReply, "0");
        request.Player.Bag.Add(gem + 1, count);
        request.Reply(CompoundReply, "1", gem + 1, count);

        bool IsGem(int id) => Tables.Row("items", id)?.Text("server_kind") == "stone";
    }

    private void Enlarge(Request request)
    {
        var (bag, type) = (request.Player.Bag, request.Int(0));
        TableText Answer(Room code) => new() { ["retCode"] = code, ["bagIndex"] = type };

        var row = Tables.Row("bags", type);
        Refusal.Unless(row != null && row.Int("canExtendBag") == 1, "this bag does not grow", RoomReply, Answer(Room.Invalid));
        // The step shrinks near the limit: with 95 of 100 places and a step of 10, 5 are added, at
        // the same price.
        var places = Math.Min(row.Int("extendBagLimit"), row.Int("maxBagLimit") - bag.Capacity(type));
        Refusal.Unless(places > 0, "the bag is at its largest", RoomReply, Answer(Room.Largest));
        // A cost that is not exactly an item and an amount makes the room free. It is taken only
        // after the bag has proved able to grow.
        var paid = row.Ints("extendCost") is not [var item, var price] || bag.TryTake(item, price);
        Refusal.Unless(paid, "cannot pay for more room", RoomReply, Answer(Room.TooDear));
        bag.Enlarge(type, places);
        request.Reply(RoomReply, Answer(Room.Granted));
    }

    /// <summary>Takes the goods that a request names by bag, item id, the UUID of any of its stacks, and count.</summary>
    private (TableRow Item, int Count) TakeNamedGoods(Request request, string reply, params object[] refused)
    {
        var (bag, bagType, itemId, count) = (request.Player.Bag, request.Int(0), request.Int(1), request.Int(3));
        var item = Tables.Row("items", itemId);
        Refusal.Unless(item != null && item.Int("bagIndex") == bagType, "no such item in that bag", reply, refused);
        // The UUID only shows that the player has a stack of this item. TryTake goes by item id,
        // so the count is not tied to that one stack.
        Refusal.Unless(bag.Find(request.Text(2))?.ItemId == itemId, "not the player's goods", reply, refused);
        Refusal.Unless(count > 0 && bag.TryTake(itemId, count), "a count that is not owned", reply, refused);
        return (item, count);
    }

    /// <summary>All that a gift holds, and one of those things that it gives by chance.</summary>
    private List<Gain> Unwrap(Player player, TableRow effect, List<Gain> unwrapped)
    {
        List<Gain> gains = [.. Contents(effect, "giftList").Values], chances = [.. Contents(effect, "dropShow").Values];
        if (chances.Count == 0) return gains;
        // The draw needs at least one id from MissingOf, and that id must occur in chances, where
        // Find looks up its gain. Each entry of the list is equally likely.
        var useful = Realm.Feature<Equipment>().MissingOf(player, chances.ConvertAll(gain => gain.ItemId), unwrapped);
        var drawn = useful[Realm.Chance.Next(useful.Count)];
        gains.Add(chances.Find(gain => gain.ItemId == drawn)!);
        return gains;
    }

    /// <summary>
    /// An entry 7,500,3 becomes key 7 with 3 of item 500. Keys must differ within a cell, as
    /// ToDictionary throws on a repeated one.
    /// </summary>
    private static Dictionary<int, Gain> Contents(TableRow row, string column) =>
        row.Groups(column, '|', ',').ToDictionary(entry => entry[0], entry => new Gain(entry[1], entry[2]));
}
