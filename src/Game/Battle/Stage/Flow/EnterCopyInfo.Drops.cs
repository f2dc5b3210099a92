namespace Lantern.Game.Battle.Stage;

// Sharing the level's yield among its units, and handing it out as they fall.
public partial class EnterCopyInfo
{
    /// <summary>Which unit carries each goods id.</summary>
    public readonly Dictionary<int, FoeControl> FoeDropFrom = [], BossDropFrom = [];

    /// <summary>The points on the summed drop weight at which items fall.</summary>
    public readonly List<float> itemRandom = [], itemBossRandom = [];

    public int dropItemCount, dropItemBossCount;

    /// <summary>The drop weight of the units that have fallen.</summary>
    public int itemPower, itemBossPower;

    private static PVEManager Totals => PVEManager.Instance;

    /// <summary>The count-th ordinary unit joins the draw for the carried goods.</summary>
    public void ResetFoeDropFrom(int count, FoeControl unit) => Share(FoeDrop, FoeDropFrom, count, unit);

    public void ResetBossDropFrom(int count, FoeControl unit) => Share(BossDrop, BossDropFrom, count, unit);

    /// <summary>In a level without a boss, the ordinary units carry the boss's goods.</summary>
    public void GiveBossDropToFoes()
    {
        foreach (var (id, count) in BossDrop ?? []) Add(FoeDrop ??= [], id, count);
        BossDrop?.Clear();
        if (bossNum == 0) return;
        (itemNum, _itemNum, dropItemCount) = (itemNum + bossNum, _itemNum + _bossNum, DrawDropCount(itemNum + bossNum));
        _bossNum = bossNum = 0;
    }

    /// <summary>Takes the goods that a fallen unit carried and counts them as collected.</summary>
    public OrderedDictionary<int, int> GetFoeDropFrom(FoeControl unit) => HandOut(FoeDrop, FoeDropFrom, unit);

    public OrderedDictionary<int, int> GetBossDropFrom(FoeControl unit) => HandOut(BossDrop, BossDropFrom, unit);

    /// <summary>Rolls the drop points again.</summary>
    public void doDrop()
    {
        itemRandom.Clear();
        itemBossRandom.Clear();
        for (var i = 0; i < dropItemCount; i++) itemRandom.Add(Chance.Int(0, Math.Max(Totals.TotalFoeMonsterPower, 1)));
        for (var i = 0; i < dropItemBossCount; i++) itemBossRandom.Add(Chance.Int(0, Math.Max(Totals.TotalFoeBossPower, 1)));
    }

    public int GetItemDropsNum(int power) =>
        DropItems(itemRandom, ref itemPower, power, ref itemNum, _itemNum, dropItemCount, ref Totals.TotalFoeMonster);

    public int GetItemBossDropsNum(int power) =>
        DropItems(itemBossRandom, ref itemBossPower, power, ref bossNum, _bossNum, dropItemBossCount, ref Totals.TotalFoeBoss);

    public int GetGoldDropsNum(int power)
    {
        var count = DropShare(ref _coin, coin, power, Totals.TotalFoePower, ref Totals.TotalFoeCount);
        VictoryModuleVo.Instance.Cheak040AddGold(count);
        return count;
    }

    public int GetEnergyDropsNum(int power) =>
        DropShare(ref _energy, energy, power, Totals.TotalEnergyPower, ref Totals.TotalRhythmControlCount);

    /// <summary>Returns coins to the level's stock: the unit has dropped only a part of its share, and still stands.</summary>
    public void PutBackGold(int rest)
    {
        (_coin, Totals.TotalFoeCount) = (_coin + rest, Totals.TotalFoeCount + 1);
        VictoryModuleVo.Instance.Cheak040AddGold(-rest);
    }

    public void PutBackEnergy(int rest) => (_energy, Totals.TotalRhythmControlCount) = (_energy + rest, Totals.TotalRhythmControlCount + 1);

    /// <summary>Takes one carried piece of any of these goods; returns its id, or -1.</summary>
    public int GetDropByList(List<int>? list, bool foe, bool boss)
    {
        if (list is not { Count: > 0 }) return -1;
        var start = Chance.Int(0, list.Count);
        return list.Skip(start).Concat(list.Take(start)).FirstOrDefault(
            id => (foe && GetItemSingle(FoeDrop, FoeDropFrom, id)) || (boss && GetItemSingle(BossDrop, BossDropFrom, id)), -1);
    }

    /// <summary>Takes and collects goods given as pairs of id and count: from ordinary units first, then from bosses.</summary>
    public OrderedDictionary<int, int> GetAIDrop(List<int> list)
    {
        var taken = new OrderedDictionary<int, int>();
        if (list.Count % 2 != 0) return taken;
        foreach (var pair in list.Chunk(2))
        {
            var count = GetItem(FoeDrop, FoeDropFrom, pair[0], pair[1]);
            count += GetItem(BossDrop, BossDropFrom, pair[0], pair[1] - count);
            if (count > 0) Add(taken, pair[0], count);
        }
        return Collect(taken);
    }

    /// <summary>Takes up to that many pieces; returns how many there were.</summary>
    public static int GetItem(OrderedDictionary<int, int>? drop, Dictionary<int, FoeControl> from, int id, int count)
    {
        if (count <= 0 || drop == null || !drop.TryGetValue(id, out var held) || held <= 0) return 0;
        if (count < held)
        {
            drop[id] = held - count;
            return count;
        }
        drop.Remove(id);
        from.Remove(id);
        return held;
    }

    public static bool GetItemSingle(OrderedDictionary<int, int>? drop, Dictionary<int, FoeControl> from, int id) =>
        GetItem(drop, from, id, 1) == 1;

    /// <summary>Counts goods, given as pairs of id and count, as collected.</summary>
    public void AddAllDrop(List<int> list)
    {
        AllDrop ??= [];
        foreach (var pair in list.Chunk(2).Where(pair => pair.Length == 2)) Add(AllDrop, pair[0], pair[1]);
    }

    // Each newcomer takes a goods id with the chance 1 / count, so in the end all units are equally likely to carry it.
    private static void Share(OrderedDictionary<int, int>? goods, Dictionary<int, FoeControl> carriers, int count, FoeControl unit)
    {
        if (count < 1 || goods == null) return;
        if (count == 1) carriers.Clear();
        foreach (var id in goods.Keys.Where(_ => Chance.Int(0, count) == 0)) carriers[id] = unit;
    }

    private OrderedDictionary<int, int> HandOut(OrderedDictionary<int, int>? goods, Dictionary<int, FoeControl> carriers, FoeControl unit)
    {
        var taken = new OrderedDictionary<int, int>();
        foreach (var id in goods?.Keys.Where(id => carriers.GetValueOrDefault(id) == unit).ToList() ?? [])
            taken[id] = GetItem(goods, carriers, id, int.MaxValue);
        return Collect(taken);
    }

    private OrderedDictionary<int, int> Collect(OrderedDictionary<int, int> goods)
    {
        AllDrop ??= [];
        foreach (var (id, count) in goods) Add(AllDrop, id, count);
        return goods;
    }

    private static int DropItems(List<float> points, ref int walked, int power, ref int left, int sent, int drops, ref int units)
    {
        var from = walked;
        walked += power;
        if (left < 1 || !points.Exists(point => point >= from && point < from + power))
        {
            units--;
            return 0;
        }
        var count = units == 1 ? left : Math.Min(left, (int)MathF.Ceiling((float)sent / Math.Max(drops, 1)));
        left -= count;
        return count;
    }

    private static int DropShare(ref int left, int sent, int power, int totalPower, ref int units)
    {
        var share = Math.Max((int)((long)power * sent / Math.Max(totalPower, 1)), 1);
        var count = units-- == 1 ? left : Math.Min(left, share);
        left -= count;
        return count;
    }

    private static void Add(OrderedDictionary<int, int> goods, int id, int count) => goods[id] = goods.GetValueOrDefault(id) + count;
}
