namespace Lantern.Game.Core;

/// <summary>The plain fields of a reply whose first value is a table text. A field that is missing reads as "" or 0.</summary>
public sealed class TableReply
{
    private readonly Dictionary<string, string> _fields;

    private TableReply(string text) => (Source, _fields) = (text, CommonFunction.GetGetUnserializeFormDicPack(text));

    /// <summary>The whole table text.</summary>
    public string Source { get; }

    public int RetCode => Int("retCode");

    public string this[string field] => _fields.GetValueOrDefault(field, "");

    /// <summary>None for a payload without a text.</summary>
    public static TableReply? Of(object? payload) => payload is List<object> and [string text, ..] ? new TableReply(text) : null;

    /// <summary>The reply if it reports success; else its code is logged behind <paramref name="error"/>.</summary>
    public static TableReply? Accepted(object? payload, string error)
    {
        var reply = Of(payload);
        if (reply == null || reply.RetCode == 0) return reply;
        MyDebug.LogError(error + reply.RetCode);
        return null;
    }

    public int Int(string field) => ColumnText.IntOrZero(this[field]);

    /// <summary>The entries of a nested table, by key.</summary>
    public Dictionary<object, object> Table(string field) =>
        (CSerialize.Decode(Source).GetValueOrDefault(1) as Dictionary<object, object>)?.GetValueOrDefault(field)
        as Dictionary<object, object> ?? [];

    /// <summary>The goods of a nested list of "ID" and "count".</summary>
    public List<ItemInfo> Items(string field) => [.. Records(field).Select(item =>
        new ItemInfo(ColumnText.IntOrZero(item.GetValueOrDefault("ID")), ColumnText.IntOrZero(item.GetValueOrDefault("count"))))];

    /// <summary>The records of a nested list.</summary>
    public IEnumerable<Dictionary<string, string>> Records(string field) => Table(field).Values.OfType<Dictionary<object, object>>()
        .Select(record => record.ToDictionary(pair => $"{pair.Key}", pair => $"{pair.Value}"));
}
