namespace Lantern.Game.Battle.Stage;

/// <summary>What the server has decided that a level will yield.</summary>
public partial class EnterCopyInfo
{
    private static readonly Dictionary<int, int> RefusalTexts =
        new() { [-1] = 170012, [-2] = 260020, [-3] = 170019, [-4] = 170014, [-5] = 170015, [-6] = 9035, [-7] = 170037, [-8] = 170038 };

    public int levelId = -1;
    public int errcode;

    /// <summary>Items and boss items as sent.</summary>
    public int _itemNum, _bossNum;

    /// <summary>Items and boss items not yet dropped.</summary>
    public int itemNum, bossNum;

    /// <summary>Coins and energy as sent.</summary>
    public int coin, energy;

    /// <summary>Coins and energy not yet dropped.</summary>
    public int _coin, _energy;

    /// <summary>The goods, by id, that ordinary units and bosses still carry, and those collected so far.</summary>
    public OrderedDictionary<int, int>? FoeDrop, BossDrop, AllDrop;

    /// <summary>Tells the player why the server has refused an entry.</summary>
    public static void EnterCopyRet(int code)
    {
        if (RefusalTexts.TryGetValue(code, out var text)) Tips.CreateTipsText(ExtensionManager.GetText(null, text));
    }

    /// <summary>Reads [1, level id, items, coins, boss items, energy, pack, boss pack], as far as the reply reaches.</summary>
    public bool Resolving(List<object> reply)
    {
        if (reply.Count == 0) return false;
        if (Number(0) != 1)
        {
            EnterCopyRet(errcode = Number(1) ?? 0);
            return false;
        }
        levelId = Number(1) ?? levelId;
        if (Number(2) is { } items) (_itemNum, itemNum, dropItemCount) = (items, items, DrawDropCount(items));
        if (Number(3) is { } coins) _coin = coin = coins;
        if (Number(4) is { } bossItems) (_bossNum, bossNum, dropItemBossCount) = (bossItems, bossItems, DrawDropCount(bossItems));
        if (Number(5) is { } points) _energy = energy = points;
        if (reply.ElementAtOrDefault(6) is string pack) (AllDrop, FoeDrop) = (null, ReadPack(pack));
        if (reply.ElementAtOrDefault(7) is string bossPack) BossDrop = ReadPack(bossPack);
        itemPower = itemBossPower = 0;
        itemRandom.Clear();
        itemBossRandom.Clear();
        return true;

        int? Number(int place) => place < reply.Count ? CommonTool.ToInt32(reply[place]) : null;
    }

    private static int DrawDropCount(int items) => Chance.Int(1, Math.Max(items, 2));

    private static OrderedDictionary<int, int> ReadPack(string text)
    {
        var goods = new OrderedDictionary<int, int>();
        foreach (var record in CommonFunction.GetUnserializeFormListPack(text, 1, isResolveName: true, isResolveComma: true))
        {
            if (record.TryGetValue("itemID", out var id) && record.TryGetValue("count", out var count))
                Add(goods, CommonTool.ToInt32(id), CommonTool.ToInt32(count));
        }
        return goods;
    }
}
