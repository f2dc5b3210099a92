using System.Globalization;

namespace Lantern.Game.Net;

/// <summary>
/// What the server answers: values by their place, from 0. Where the first value is a table, its fields are read by name.
/// What is missing or of another kind reads as 0, "" or empty, so an answer never stops the game.
/// </summary>
public sealed class Reply : ReplyTable
{
    private readonly List<object> _values;
    private readonly Dictionary<int, ReplyTable> _tables = [];

    /// <param name="payload">What the event bus hands over.</param>
    public Reply(object? payload) => _values = payload as List<object> ?? [];

    public int Count => _values.Count;

    /// <summary>0 for success, also where the answer has no such field.</summary>
    public int RetCode => Int("retCode");

    private protected override Dictionary<object, object> Entries => Table(0).Content;

    /// <summary>A value as it came.</summary>
    public object? this[int index] => _values.ElementAtOrDefault(index);

    /// <summary>A value as text, without the terminator that texts travel with.</summary>
    public static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture)!.TrimEnd('\0');

    public static int IntOf(object? value, int none = 0) =>
        int.TryParse(TextOf(value), CultureInfo.InvariantCulture, out var number) ? number : none;

    public string Text(int index) => TextOf(this[index]);
    public int Int(int index, int none = 0) => IntOf(this[index], none);
    public long Long(int index) => NumberOf<long>(Text(index));
    public float Number(int index) => NumberOf<float>(Text(index));
    public bool Flag(int index) => IsTrue(Text(index));

    /// <summary>The table that a value holds as text.</summary>
    public ReplyTable Table(int index) => _tables.TryGetValue(index, out var table) ? table : _tables[index] = Read(Text(index));
}

/// <summary>A table of an answer: fields by name, or a list.</summary>
public class ReplyTable
{
    private static readonly Dictionary<object, object> Nothing = [];

    /// <summary>The entries as they were decoded.</summary>
    internal Dictionary<object, object> Content { get; init; } = Nothing;

    public bool IsEmpty => Entries.Count == 0;

    /// <summary>The plain values, in their order.</summary>
    public List<string> Values => [.. Entries.Values.OfType<string>().Select(Restored)];

    /// <summary>The plain values of a list of numbers.</summary>
    public List<int> Numbers => Values.ConvertAll(ColumnText.IntOrZero);

    /// <summary>The tables of a list, in their order.</summary>
    public List<ReplyTable> Rows => [.. Entries.Values.Select(Of).Where(row => !row.IsEmpty)];

    /// <summary>The fields that hold plain values.</summary>
    public Dictionary<string, string> Fields =>
        Entries.Where(entry => entry.Value is string).ToDictionary(entry => $"{entry.Key}", entry => Restored((string)entry.Value));

    /// <summary>The tables in this one, by name.</summary>
    public Dictionary<string, ReplyTable> Tables => Entries.Where(entry => entry.Value is Dictionary<object, object>)
        .ToDictionary(entry => $"{entry.Key}", entry => Of(entry.Value));

    /// <summary>The plain fields of each table of a list.</summary>
    public List<Dictionary<string, string>> Records => Rows.ConvertAll(row => row.Fields);

    private protected virtual Dictionary<object, object> Entries => Content;

    public string this[string field] => Find(field) is string text ? Restored(text) : "";

    /// <summary>Reads a table text such as "{list={{id=1},{id=2}},retCode=0}".</summary>
    public static ReplyTable Read(string text) => Of(text.Contains('{') ? CSerialize.Decode(text).GetValueOrDefault(1) : null);

    public bool Has(string field) => Find(field) != null;
    public int Int(string field) => ColumnText.IntOrZero(this[field]);
    public long Long(string field) => NumberOf<long>(this[field]);
    public float Number(string field) => NumberOf<float>(this[field]);
    public bool Flag(string field) => IsTrue(this[field]);
    public ReplyTable Table(string field) => Of(Find(field));

    /// <summary>This table as a record of its own class, whose members name its fields.</summary>
    public T As<T>() where T : ReplyTable, new() => new() { Content = Entries };

    /// <summary>The tables of a list as such records.</summary>
    public List<T> RowsAs<T>() where T : ReplyTable, new() => Rows.ConvertAll(row => row.As<T>());

    public List<ItemInfo> Items(string field) => Table(field).Items();

    /// <summary>The goods, if this is a list of "ID" and "count" or "num".</summary>
    public List<ItemInfo> Items() => Rows.FindAll(row => row.Has("ID"))
        .ConvertAll(row => new ItemInfo(row.Int("ID"), row.Int(row.Has("num") ? "num" : "count"), row["data"]));

    private protected static T NumberOf<T>(string text) where T : struct, INumberBase<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : T.Zero;

    // Flags travel as numbers, or as words inside a table.
    private protected static bool IsTrue(string text) => text is not ("" or "0" or "false" or "False");

    private static ReplyTable Of(object? value) => new() { Content = value as Dictionary<object, object> ?? Nothing };

    // Quotes carry structure in a table text, so they travel in their full-width form.
    private static string Restored(string text) => text.Replace('＂', '"');

    private object? Find(string field) => Entries.GetValueOrDefault(field);
}
