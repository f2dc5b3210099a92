namespace Lantern.Game.Core;

// Reading the server's table texts by depth.
public static partial class CommonFunction
{
    // Stands in Info for a nested table.
    private const string NestedTable = "{table}";

    /// <summary>The tree form of a decoded table. Nested tables that follow a plain value get no node.</summary>
    public static Unserialize unserialize(Dictionary<object, object> dic)
    {
        var node = new Unserialize();
        foreach (var value in dic.Values)
        {
            if (value is Dictionary<object, object> inner)
            {
                (node.NextInfoList ??= []).Add(unserialize(inner));
                continue;
            }
            node.Info = [];
            foreach (var (key, item) in dic) node.Info[$"{key}"] = item as string ?? NestedTable;
            break;
        }
        return node;
    }

    /// <summary>The records at a depth, going down through first children. A level without plain values does not count.</summary>
    public static List<Dictionary<string, string>> GetUnserializeFormList(Unserialize unserialize, int depth = 1)
    {
        if (depth == 0) return [unserialize.Info!];
        for (var level = unserialize.NextInfoList; level is [var first, ..]; level = first.NextInfoList)
            if (first.Info != null && --depth == 0) return level.ConvertAll(node => node.Info ?? []);
        return [];
    }

    /// <summary>The first record at a depth, or an empty one.</summary>
    public static Dictionary<string, string> GetUnserializeFormDic(Unserialize unserialize, int depth = 1) =>
        GetUnserializeFormList(unserialize, depth).FirstOrDefault() ?? [];

    public static List<Dictionary<string, string>> GetUnserializeFormListPack(
        string str, int depth = 1, bool isResolveName = false, bool isResolveComma = false) =>
        GetUnserializeFormList(unserialize(CSerialize.Decode(str, isResolveName, isResolveComma)), depth);

    public static Dictionary<string, string> GetGetUnserializeFormDicPack(
        string str, int depth = 1, bool isResolveName = false, bool isResolveComma = false) =>
        GetUnserializeFormListPack(str, depth, isResolveName, isResolveComma).FirstOrDefault() ?? [];

    /// <summary>The tables inside the outermost one.</summary>
    public static List<Unserialize> GetUnserializeList(Unserialize unserialize) =>
        unserialize.NextInfoList?.FirstOrDefault()?.NextInfoList ?? [];

    /// <summary>Adds the first record to the root's own values.</summary>
    public static Dictionary<string, string> CombineUnserialize(Unserialize unserialize)
    {
        var info = unserialize.Info ??= [];
        foreach (var (key, value) in GetUnserializeFormDic(unserialize)) info[key] = value;
        return info;
    }
}
