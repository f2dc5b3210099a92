using System.Reflection;

namespace Lantern.Game.Config;

/// <summary>A row's public properties are its columns, by exact name, but may begin with a small letter instead of a capital.</summary>
public static class RowColumns
{
    [Lasts(One.Run, "what a class has for columns")] private static readonly Dictionary<Type, ILookup<string, PropertyInfo>> Known = [];

    /// <summary>The properties of this name: none, one, or more where a subclass declares it anew.</summary>
    public static IEnumerable<PropertyInfo> Named(object row, string column)
    {
        var type = row.GetType();
        if (!Known.TryGetValue(type, out var columns)) Known[type] = columns = type.GetProperties().ToLookup(property => property.Name);
        return columns.Contains(column) ? columns[column] : columns[char.ToLowerInvariant(column[0]) + column[1..]];
    }

    /// <summary>The value of a column; none when the row has no such column.</summary>
    public static object? Get(object row, string column) => Named(row, column).FirstOrDefault()?.GetValue(row);

    /// <summary>Sets a column. An exception of its setter reaches the caller unwrapped.</summary>
    public static void Set(object row, PropertyInfo column, object value) =>
        column.SetValue(row, value, BindingFlags.DoNotWrapExceptions, null, null, null);
}
