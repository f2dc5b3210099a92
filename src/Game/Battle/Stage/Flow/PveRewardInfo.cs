namespace Lantern.Game.Battle.Stage;

/// <summary>What the server has granted for a won level.</summary>
public class PveRewardInfo
{
    public int levelId, coin, heroExp, npcExp;
    public readonly OrderedDictionary<int, int> goodsMap = [];

    /// <summary>What the guards of a beaten captain have left, by their level.</summary>
    public readonly Dictionary<int, OrderedDictionary<int, int>> Guards = [];
    public readonly Dictionary<int, NPCExpInfo> ExpDataMap = [];

    /// <summary>Some of the goods did not fit into the bag and went to the mail.</summary>
    public readonly bool IsBagFull;

    /// <summary>The coins are doubled, since the player has rested for a day.</summary>
    public readonly bool IsRested;

    /// <summary>From the reply [1, level id, experience, coins, goods, army experience, army, guards, full bag, rested].</summary>
    public PveRewardInfo(List<object> reply)
    {
        (levelId, heroExp, coin, npcExp) = (Number(1), Number(2), Number(3), Number(5));
        (IsBagFull, IsRested) = (Number(8) == 1, Number(9) == 1);
        foreach (var goods in CSerialize.TablesIn(Decoded(4))) Add(goods, goodsMap);
        foreach (var (level, goods) in CSerialize.TablesIn(Decoded(7)).SelectMany(guards => guards))
            if (goods is Dictionary<object, object> left) Add(left, Guards[CommonTool.ToInt32(level)] = []);
        foreach (var record in CSerialize.TablesIn(Decoded(6)).SelectMany(CSerialize.TablesIn))
        {
            var fields = record.ToDictionary(entry => CommonTool.ToInt32(entry.Key), entry => CommonTool.ToInt32(entry.Value));
            var unit = new NPCExpInfo
            {
                UUID = fields.GetValueOrDefault(1), soldierExp = fields.GetValueOrDefault(2), soldierLevel = fields.GetValueOrDefault(3),
            };
            ExpDataMap[unit.UUID] = unit;
            unit.SetData();
        }

        static void Add(Dictionary<object, object> goods, OrderedDictionary<int, int> all)
        {
            foreach (var (key, count) in goods)
            {
                var id = CommonTool.ToInt32(key);
                all[id] = all.GetValueOrDefault(id) + CommonTool.ToInt32(count);
            }
        }

        int Number(int place) => place < reply.Count ? CommonTool.ToInt32(reply[place]) : 0;
        Dictionary<object, object> Decoded(int place) => reply.ElementAtOrDefault(place) is string text ? CSerialize.Decode(text) : [];
    }

    public NPCExpInfo? GetExpInfo(int id) => ExpDataMap.GetValueOrDefault(id);
}
