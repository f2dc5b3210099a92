using System.Collections;
using System.Globalization;
using System.Text;

namespace Lantern.Wire;

/// <summary>The one writer of table texts, such as "{rewards={{ID=2001,count=2}},retCode=0}".</summary>
/// <remarks>
/// The client's decoder is no Lua parser, so this keeps to what it can read: nested tables stand before plain values,
/// empty ones are left out, and texts lose the characters that carry structure.
/// </remarks>
public sealed class TableText
{
    private readonly List<(string Key, TableText Table)> _tables = [];
    private readonly List<(string Key, string Text)> _values = [];

    public bool IsEmpty => _values.Count == 0 && _tables.TrueForAll(entry => entry.Table.IsEmpty);

    /// <summary>Sets a named entry: a number, a flag, a text, a table, or a list of those.</summary>
    public object this[string name]
    {
        set => Put(name + "=", value);
    }

    /// <summary>Sets an entry written as "[3]=".</summary>
    public object this[int number]
    {
        set => Put($"[{number}]=", value);
    }

    /// <summary>A table of entries without keys: "{12,34}" or "{{…},{…}}".</summary>
    public static TableText List(IEnumerable items)
    {
        var table = new TableText();
        foreach (var item in items) table.Put("", item);
        return table;
    }

    /// <summary>A table of numbered entries.</summary>
    public static TableText Numbered<T>(IEnumerable<KeyValuePair<int, T>> entries, Func<T, object> write)
    {
        var table = new TableText();
        foreach (var (number, value) in entries) table[number] = write(value);
        return table;
    }

    /// <summary>Whether a text comes through unchanged even where lists are only cut at commas. Names must.</summary>
    public static bool IsPlain(string text) => Escape(text) == text;

    /// <summary>Adds the entries of another table. The two must have no name in common.</summary>
    public TableText Add(TableText more)
    {
        _tables.AddRange(more._tables);
        _values.AddRange(more._values);
        return this;
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        Write(text);
        return text.ToString();
    }

    private void Write(StringBuilder text)
    {
        var begin = text.Append('{').Length;
        foreach (var (key, table) in _tables.Where(entry => !entry.Table.IsEmpty)) table.Write(Next().Append(key));
        foreach (var (key, value) in _values) Next().Append(key).Append(value);
        text.Append('}');

        StringBuilder Next() => text.Length == begin ? text : text.Append(',');
    }

    private void Put(string key, object value)
    {
        if (key != "")
        {
            _tables.RemoveAll(entry => entry.Key == key);
            _values.RemoveAll(entry => entry.Key == key);
        }
        switch (value)
        {
            case TableText table: _tables.Add((key, table)); break;
            case string text: _values.Add((key, key == "" ? Escape(text).Replace('=', '＝') : Escape(text))); break;
            case IEnumerable items: _tables.Add((key, List(items))); break;
            case bool flag: _values.Add((key, flag ? "true" : "false")); break;
            case Enum member: _values.Add((key, member.ToString("D"))); break;
            default: _values.Add((key, ((IFormattable)value).ToString(null, CultureInfo.InvariantCulture))); break;
        }
    }

    private static string Escape(string text)
    {
        var escaped = new StringBuilder(text.Length);
        foreach (var letter in text.Where(letter => !char.IsControl(letter)))
            escaped.Append(letter switch { ',' => '^', '^' => '＾', '{' => '｛', '}' => '｝', '"' => '＂', _ => letter });
        return escaped.ToString();
    }
}
