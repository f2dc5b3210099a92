namespace Lantern.Server;

/// <summary>An item and how many of it: part of a reward or a price.</summary>
public sealed record Gain(int ItemId, int Count)
{
    /// <summary>Reads a column such as "9999,100|8888,5".</summary>
    public static List<Gain> Listed(TableRow row, string column, char outer = '|', char inner = ',') =>
        [.. row.Groups(column, outer, inner).Select(entry => new Gain(entry[0], entry[1]))];

    /// <summary>One entry for each item.</summary>
    public static List<Gain> Merged(IEnumerable<Gain> gains) =>
        [.. gains.GroupBy(gain => gain.ItemId, (itemId, alike) => new Gain(itemId, alike.Sum(gain => gain.Count)))];

    public override string ToString() => $"{ItemId},{Count}";
}
