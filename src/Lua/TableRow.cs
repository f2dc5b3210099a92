using System.Collections.Concurrent;
using System.Globalization;

namespace Lantern.Lua;

/// <summary>A row of a design table as a map from column name to value. A missing column reads as 0 or as empty.</summary>
public sealed class TableRow
{
    internal TableRow(int id, IDictionary<object, object?> columns)
    {
        Id = id;
        Values = columns.ToDictionary(column => $"{column.Key}", column => column.Value!);
    }

    private readonly ConcurrentDictionary<(string Column, char Separator), int[]> _lists = [];

    public int Id { get; }

    /// <summary>Doubles, texts and booleans by column name.</summary>
    public IReadOnlyDictionary<string, object> Values { get; }

    public bool Has(string column) => Values.ContainsKey(column);

    public int Int(string column) => Convert.ToInt32(Number(column));

    public double Number(string column) => Convert.ToDouble(Values.GetValueOrDefault(column), CultureInfo.InvariantCulture);

    public string Text(string column) => Convert.ToString(Values.GetValueOrDefault(column), CultureInfo.InvariantCulture) ?? "";

    /// <summary>A column such as "1001,1002".</summary>
    public int[] Ints(string column, char separator = ',') =>
        [.. _lists.GetOrAdd((column, separator), static (list, row) => Split(row.Text(list.Column), list.Separator), this)];

    /// <summary>A column such as "9999|100,8888|5", for which outer is ',' and inner is '|'.</summary>
    public int[][] Groups(string column, char outer, char inner) =>
        [.. Text(column).Split(outer, StringSplitOptions.RemoveEmptyEntries).Select(group => Split(group, inner))];

    private static int[] Split(string list, char separator) =>
        [.. list.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))];
}
