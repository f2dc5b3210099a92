namespace Lantern.Game.Config;

/// <summary>An item id with a count: one entry of a cost or a reward.</summary>
public struct ItemInfo(int id, int num, string data = "")
{
    public int id = id, num = num;

    /// <summary>For equipment its random tags, separated by blanks.</summary>
    public string? data = data;

    /// <summary>The entries of a text "id,count|id,count".</summary>
    public static List<ItemInfo> ListOf(string? text)
    {
        var items = new List<ItemInfo>();
        foreach (var entry in (text ?? "").TrimEnd('\0').Split('|'))
        {
            if (CommonTool.getSplitByInt(entry, ",") is [var id, var count, ..]) items.Add(new ItemInfo(id, count));
        }
        return items;
    }
}
