/*
 * Serves the requests to carry, smelt and harden spirits, and adds what the carried ones give to a
 * player's strength. Spirits are goods in the player's bag: a Slot above 0 is the place where one
 * is carried, and 0 means that it lies loose. Each handler finds the spirits through OwnSpirit,
 * passes its conditions to Check, then alters the goods, reports them with Bag.Changed and
 * replies. A failed Check ends the handler with the fault's number in the shared error reply.
 */
namespace Lantern.Server;

/// <summary>Heart spirits: carrying them, smelting five into a better one, and hardening one by a star.</summary>
public sealed class Spirits : Feature
{
    private const int FeatureId = 55, HardenFeatureId = 56, SmeltFeatureId = 57, SpiritBag = 3;
    /// <summary>
    /// CarryLevels and SmeltLevels are rows of the table "configure", read by HasReached. Each star
    /// multiplies a spirit's worth by StarWorth, so stars 0, 1 and 2 are worth 1, 5 and 25.
    /// </summary>
    private const int CarryLevels = 30, SmeltLevels = 31, SmeltedAtOnce = 5, StarWorth = 5, ForgeStone = 400101;
    private const string ErrorReply = "SC_SpiritErrcode";

    public Spirits(Realm realm) : base(realm)
    {
        On("CS_SetCarrySpirit", Carry);
        On("CS_SmeltSpirits", Smelt);
        On("CS_HardenSpirit", Harden);
    }

    private enum Fault { NoSpirit = -70, NotOpen = -71, TooFewCoins = -72, TooFewStones = -73, NotFiveAlike = -74, AtItsBest = -75 }

    private enum Carried { PutOn = 1, Changed, TakenOff }

    public override void Strengthen(Player player, Strength strength)
    {
        foreach (var spirit in CarriedBy(player).Select(RowOf))
        {
            strength.AddShareColumn(spirit.Text("server_gives"));
            strength.RatePower += spirit.Number("server_power");
        }
    }

    /// <summary>The skills that the better ones among the carried spirits give in a fight.</summary>
    public IEnumerable<int> Knacks(Player player) =>
        CarriedBy(player).Select(spirit => RowOf(spirit).Int("server_knack")).Where(skill => skill > 0);

    private static IEnumerable<Goods> CarriedBy(Player player) =>
        player.Bag.Goods.Where(goods => goods is { BagType: SpiritBag, Slot: > 0 });

    private static void Check(bool holds, Fault fault) => Refusal.Unless(holds, $"{fault}", ErrorReply, (int)fault);

    private TableRow RowOf(Goods spirit) => Tables.Row("spirits", spirit.ItemId)!;

    private Goods OwnSpirit(Player player, string uuid)
    {
        var goods = player.Bag.Find(uuid);
        Check(goods != null && Tables.Row("spirits", goods.ItemId) != null, Fault.NoSpirit);
        return goods!;
    }

    /// <summary>
    /// An index past the end of the row's list yields no level and counts as not reached, so places
    /// that the table doesn't list stay closed.
    /// </summary>
    private bool HasReached(Player player, int levelsRow, int index) =>
        Tables.Row("configure", levelsRow)!.Ints("parameter", '|').Skip(index).Take(1).Any(level => player.Profile.Level >= level);

    // Naming the spirit that is in the place already takes it off.
    private void Carry(Request request)
    {
        var (player, place) = (request.Player, request.Int(0, min: 1));
        var spirit = OwnSpirit(player, request.Text(1));
        Check(player.Locks.IsOpen(FeatureId) && HasReached(player, CarryLevels, place - 1), Fault.NotOpen);
        var former = CarriedBy(player).FirstOrDefault(goods => goods.Slot == place);
        if (former != null)
        {
            former.Slot = 0;
            player.Bag.Changed(former);
        }
        // A spirit carried in another place simply moves: it has a single Slot, so its old place
        // is left empty.
        if (former != spirit)
        {
            spirit.Slot = place;
            player.Bag.Changed(spirit);
            player.Did(Deed.SpiritCarried);
        }
        request.Reply("SC_SetCarrySpirit",
            (int)(former == null ? Carried.PutOn : former == spirit ? Carried.TakenOff : Carried.Changed), spirit.Uuid);
    }

    private void Smelt(Request request)
    {
        var (player, quality) = (request.Player, request.Int(0, 2, 5));
        // Naming a spirit twice leaves fewer than five after Distinct, which the count below
        // refuses.
        var five = Enumerable.Range(1, SmeltedAtOnce).Select(index => OwnSpirit(player, request.Text(index))).Distinct().ToList();
        Check(player.Locks.IsOpen(SmeltFeatureId) && HasReached(player, SmeltLevels, quality - 2), Fault.NotOpen);
        var areFree = five.TrueForAll(spirit => spirit is { Slot: 0, Locked: false } && RowOf(spirit).Int("quality") == quality - 1);
        Check(five.Count == SmeltedAtOnce && areFree, Fault.NotFiveAlike);
        // Payment follows the other checks because it already changes the bag.
        Check(player.Bag.TryTake(Currency.Gold, five.Sum(spirit => RowOf(spirit).Int("meltDreamStone"))), Fault.TooFewCoins);

        // Stars 0, 0, 1, 1 and 2 are worth 1 + 1 + 5 + 5 + 25 = 37, and 37 / 5 is 7 in whole
        // numbers. RollStar(7) reaches star 1 and gives star 2 in 2 of 20 cases.
        var star = RollStar(five.Sum(spirit => (int)Math.Pow(StarWorth, RowOf(spirit).Int("star"))) / SmeltedAtOnce);
        var kinds = Tables.Rows("spirits").Where(row => row.Int("quality") == quality && row.Int("star") == star).ToList();
        foreach (var spirit in five)
        {
            spirit.Count = 0;
            player.Bag.Changed(spirit);
        }
        player.Bag.Add(kinds[Realm.Chance.Next(kinds.Count)].Id, 1);
        // The last goods in the bag are taken for the new spirit, so nothing else may be added
        // between Add and this reply.
        request.Reply("SC_SmeltSpirits", [.. five.Select(spirit => spirit.Uuid), player.Bag.Goods[^1].Uuid]);
    }

    /// <summary>The star that the mean worth has reached, or the next: the nearer that is, the likelier.</summary>
    private int RollStar(int meanWorth)
    {
        var (star, worth) = (0, 1);
        while (worth * StarWorth <= meanWorth) (star, worth) = (star + 1, worth * StarWorth);
        // A mean that exactly equals a star's worth never rolls the next one: five spirits of star
        // 1 give star 1.
        return Realm.Chance.Next(worth * (StarWorth - 1)) < meanWorth - worth ? star + 1 : star;
    }

    private void Harden(Request request)
    {
        var player = request.Player;
        var spirit = OwnSpirit(player, request.Text(0));
        var row = RowOf(spirit);
        Check(player.Locks.IsOpen(HardenFeatureId), Fault.NotOpen);
        Check(row.Int("hardenedId") != 0, Fault.AtItsBest);
        Check(player.Bag.TryTake(Currency.Gold, row.Int("washDreamStone")), Fault.TooFewCoins);
        Check(player.Bag.TryTake(ForgeStone, row.Int("forgeStone")), Fault.TooFewStones);
        // Only the kind changes. Uuid and Slot stay, so a carried spirit remains carried.
        spirit.ItemId = row.Int("hardenedId");
        player.Bag.Changed(spirit);
        request.Reply("SC_HardenSpirit", spirit.Uuid, spirit.Uuid);
    }
}
