namespace Lantern.Game.Battle.Stage;

/// <summary>What the server has granted for a won level.</summary>
public class PveRewardInfo
{
    public int levelId, coin, heroExp, npcExp;
    public readonly OrderedDictionary<int, int> goodsMap = [];
    public readonly Dictionary<int, NPCExpInfo> ExpDataMap = [];

    /// <summary>From the reply [1, level id, experience, coins, goods, army experience, army].</summary>
    public PveRewardInfo(List<object> reply)
    {
        (levelId, heroExp, coin, npcExp) = (Number(1), Number(2), Number(3), Number(5));
        foreach (var (key, count) in CSerialize.TablesIn(Decoded(4)).SelectMany(goods => goods))
        {
            var id = CommonTool.ToInt32(key);
            goodsMap[id] = goodsMap.GetValueOrDefault(id) + CommonTool.ToInt32(count);
        }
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

        int Number(int place) => place < reply.Count ? CommonTool.ToInt32(reply[place]) : 0;
        Dictionary<object, object> Decoded(int place) => reply.ElementAtOrDefault(place) is string text ? CSerialize.Decode(text) : [];
    }

    public NPCExpInfo? GetExpInfo(int id) => ExpDataMap.GetValueOrDefault(id);
}
