namespace Lantern.Server;

/// <summary>All that a player owns, by item id: goods and currencies alike. Changes reach the client before the next message.</summary>
public sealed class Bag
{
    /// <summary>The bags that every role has.</summary>
    public static readonly int[] Types = [1, 2, 3, 4, 8, 10, 11];

    private const int PartnerType = 8, OverflowMail = 13, PiecesInALetter = 10;

    // Partners, weapons, armour and soul weapons each have properties of their own, so they never stack.
    private static readonly int[] SingleTypes = [PartnerType, 9, 10, 11];

    private readonly Realm _realm;
    private readonly Player _player;

    // Single changes are sent only once all bags have been sent whole.
    private bool _sentWhole;

    internal Bag(Realm realm, Player player) => (_realm, _player) = (realm, player);

    public IReadOnlyList<Goods> Goods => State.Goods;

    private BagState State => _player.State<BagState>();
    private Growth Growth => _realm.Feature<Growth>();

    public Goods? Find(string uuid) => State.Goods.Find(goods => goods.Uuid == uuid);

    public int Capacity(int bagType) =>
        _realm.Tables.Row("bags", bagType)!.Int("defaultBagLimit") + State.ExtraPlaces.GetValueOrDefault(bagType);

    public void Enlarge(int bagType, int places) => State.ExtraPlaces[bagType] = State.ExtraPlaces.GetValueOrDefault(bagType) + places;

    /// <summary>How much can be spent; goods that are worn or locked do not count.</summary>
    public int Count(int itemId) => itemId switch
    {
        Currency.Gold => _player.Profile.Gold,
        Currency.Diamonds => _player.Profile.Diamonds,
        Currency.ArenaCoins => _player.Profile.ArenaCoins,
        Currency.GuildCoins => _player.Profile.GuildCoins,
        Currency.Honour => _player.Profile.Honour,
        Currency.VipPoints => _player.Profile.VipPoints,
        Currency.Stamina => Growth.Stamina(_player),
        _ => Spendable(itemId).Sum(goods => goods.Count),
    };

    /// <inheritdoc cref="Add(IEnumerable{Gain})"/>
    public bool Add(int itemId, int count) => Add([new Gain(itemId, count)]);

    /// <summary>Gives goods, currency or experience. What the bag has no room for goes to the mail; returns whether anything did.</summary>
    public bool Add(IEnumerable<Gain> gains)
    {
        List<Gain> left = [];
        foreach (var (itemId, count) in gains)
        {
            ArgumentOutOfRangeException.ThrowIfNegative(count);
            if (itemId == Currency.Experience) Growth.AddExperience(_player, count);
            else if (!ChangeCurrency(itemId, count)) AddGoods(itemId, count, left);
        }

        // A letter is only taken whole, so one of a hundred pieces would ask for an empty bag.
        foreach (var pieces in left.SelectMany(gain => Enumerable.Repeat(gain with { Count = 1 }, gain.Count)).Chunk(PiecesInALetter))
            _realm.Feature<Mail>().Send(_player.Id, OverflowMail, pieces);
        return left.Count > 0;
    }

    /// <summary>Whether the bags have room for all of it, so that nothing would go to the mail.</summary>
    public bool HasRoomFor(IEnumerable<Gain> gains) => gains.Where(gain => !IsCurrency(gain.ItemId))
        .Select(gain => (Item: ItemOf(gain.ItemId), gain.Count))
        .Where(gain => NeedsRoom(gain.Item)).GroupBy(gain => gain.Item.Int("bagIndex"), gain => gain.Count)
        .All(bag => bag.Sum() <= RoomIn(bag.Key));

    /// <summary>Takes all of <paramref name="count"/>, or takes nothing and returns false. The smallest stacks go first.</summary>
    public bool TryTake(int itemId, int count)
    {
        if (count < 0 || Count(itemId) < count) return false;
        if (ChangeCurrency(itemId, -count)) return true;
        foreach (var goods in Spendable(itemId).OrderBy(goods => goods.Count).ToList())
        {
            if (count == 0) break;
            var taken = Math.Min(count, goods.Count);
            goods.Count -= taken;
            count -= taken;
            Changed(goods);
        }
        return true;
    }

    public bool CanPay(IEnumerable<Gain> price) => Gain.Merged(price).TrueForAll(cost => Count(cost.ItemId) >= cost.Count);

    /// <summary>Takes the whole price, or takes nothing and returns false.</summary>
    public bool TryPay(IEnumerable<Gain> price)
    {
        var costs = Gain.Merged(price);
        return CanPay(costs) && costs.TrueForAll(cost => TryTake(cost.ItemId, cost.Count));
    }

    /// <summary>Notes a stack that was changed; an empty one is deleted.</summary>
    public void Changed(Goods goods)
    {
        if (goods.Count <= 0) State.Goods.Remove(goods);
        if (!State.Changed.Contains(goods)) State.Changed.Add(goods);
    }

    internal void SendWhole()
    {
        State.Changed.Clear();
        foreach (var type in Types)
        {
            var goods = State.Goods.FindAll(goods => goods.BagType == type);
            _player.Session.Send("ITEM_SC_PACKUPDATE", $"0 {type} {goods.Count}@{string.Concat(goods.Select(stack => stack.ToStream()))}");
        }
        _sentWhole = true;
    }

    internal void SendChanges()
    {
        if (!_sentWhole) return;
        foreach (var goods in State.Changed) _player.Session.Send("ITEM_SC_INCUPDATE", $"{goods.BagType}@{goods.ToStream()}");
        State.Changed.Clear();
    }

    private IEnumerable<Goods> Spendable(int itemId) =>
        State.Goods.Where(goods => goods.ItemId == itemId && goods is { Slot: 0, Locked: false });

    private bool ChangeCurrency(int itemId, int change)
    {
        var profile = _player.Profile;
        switch (itemId)
        {
            case Currency.Gold: profile.Gold = Changed(profile.Gold); break;
            case Currency.Diamonds: profile.Diamonds = Changed(profile.Diamonds); break;
            case Currency.ArenaCoins: profile.ArenaCoins = Changed(profile.ArenaCoins); break;
            case Currency.GuildCoins: profile.GuildCoins = Changed(profile.GuildCoins); break;
            case Currency.Honour: profile.Honour = Changed(profile.Honour); break;
            case Currency.VipPoints: profile.VipPoints = Changed(profile.VipPoints); break;
            case Currency.Stamina: Growth.ChangeStamina(_player, change); break;
            default: return false;
        }
        if (DeedOf(itemId, change) is { } deed) _player.Did(deed, Math.Abs(change));
        return true;

        int Changed(int amount) => int.CreateSaturating((long)amount + change);
    }

    private static Deed? DeedOf(int currency, int change) => (currency, change) switch
    {
        (Currency.Gold, > 0) => Deed.GoldGained,
        (Currency.Gold, < 0) => Deed.GoldSpent,
        (Currency.Diamonds, > 0) => Deed.GemsGained,
        (Currency.Stamina, < 0) => Deed.StaminaSpent,
        _ => null,
    };

    private void AddGoods(int itemId, int count, List<Gain> left)
    {
        var item = ItemOf(itemId);
        if (NeedsRoom(item) && RoomIn(item.Int("bagIndex")) is var room && room < count)
        {
            left.Add(new Gain(itemId, count - room));
            count = room;
        }
        var stackSize = IsSingle(item) ? 1 : Math.Max(item.Int("maxStackCount"), 1);
        while (count > 0)
        {
            var goods = Spendable(itemId).FirstOrDefault(goods => goods.Count < stackSize) ?? NewStack(item);
            var added = Math.Min(count, stackSize - goods.Count);
            goods.Count += added;
            count -= added;
            Changed(goods);
        }
    }

    private TableRow ItemOf(int itemId) => _realm.Tables.Row("items", itemId)
        ?? throw new InvalidOperationException($"There is no item {itemId}.");

    private static bool IsCurrency(int itemId) => itemId is Currency.Experience or Currency.Stamina or Currency.Gold or Currency.Diamonds
        or Currency.ArenaCoins or Currency.GuildCoins or Currency.Honour or Currency.VipPoints;

    private static bool IsSingle(TableRow item) => SingleTypes.Contains(item.Int("type"));

    // Soldiers live in the barracks, which always have room.
    private static bool NeedsRoom(TableRow item) => IsSingle(item) && item.Text("server_kind") != "soldier";

    private int RoomIn(int bagType) =>
        Math.Max(0, Capacity(bagType) - State.Goods.Count(goods => goods.BagType == bagType && NeedsRoom(ItemOf(goods.ItemId))));

    private Goods NewStack(TableRow item)
    {
        var goods = new Goods
        {
            Uuid = Guid.NewGuid().ToString(),
            ItemId = item.Id,
            BagType = item.Int("bagIndex"),
            Stars = item.Int("type") == PartnerType ? 0 : null,
        };
        _realm.Tell(feature => feature.OnNewGoods(goods));
        State.Goods.Add(goods);
        return goods;
    }
}
