using System.Globalization;
using System.Reflection;

namespace Lantern.Game.Config;

/// <summary>Names the file in content/scripts/tables whose rows the class describes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>
/// The design tables, each found by the class of its rows, which carries a <see cref="TableAttribute"/>. The public properties of that
/// class are the columns. A row is read once and shared by all callers, so it must not be changed.
/// </summary>
public static class Tables
{
    [Lasts(One.Run, "rows of tables")] private static readonly Dictionary<(Type Kind, int Id), object?> Rows = [];
    [Lasts(One.Run, "rows of tables")] private static readonly Dictionary<Type, object> Whole = [];

    /// <summary>One row; null when the table has none with this id.</summary>
    public static T? Row<T>(int id) where T : class, new()
    {
        if (!Rows.TryGetValue((typeof(T), id), out var row)) Rows[(typeof(T), id)] = row = Read<T>(id);
        return (T?)row;
    }

    /// <summary>All rows, in the order of their table.</summary>
    public static IReadOnlyList<T> All<T>() where T : class, new()
    {
        if (Whole.TryGetValue(typeof(T), out var rows)) return (List<T>)rows;
        var ids = ScriptSystem.GetInstance().Call("getTableIds", NameOf(typeof(T))) is [System.Collections.IDictionary list]
            ? list.Values
            : null;
        var all = (ids?.Cast<object>() ?? []).Select(id => Row<T>(ScriptSystem.AsInt(id))!).ToList();
        Whole[typeof(T)] = all;
        return all;
    }

    private static string NameOf(Type kind) => kind.GetCustomAttribute<TableAttribute>()?.Name
        ?? throw new InvalidOperationException($"{kind.Name} does not say which table it stands for.");

    private static T? Read<T>(int id) where T : class, new()
    {
        if (ScriptSystem.GetInstance().Call("getTableRow", NameOf(typeof(T)), id)
            is not [System.Collections.IDictionary columns]) return null;
        var row = new T();
        foreach (System.Collections.DictionaryEntry column in columns)
        {
            if (RowColumns.Named(row, (string)column.Key).FirstOrDefault() is { } property)
                RowColumns.Set(row, property, Convert.ChangeType(column.Value!, property.PropertyType, CultureInfo.InvariantCulture));
        }
        return row;
    }
}
