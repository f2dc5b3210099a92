using System.Globalization;
using System.Reflection;

namespace Lantern.Game.Core;

// The two parsers of row text, "name:value---name:value---". A field that fails leaves those before it set.
public static partial class CommonTool
{
    /// <summary>Fills a row. A bad integer is logged and reads as 0; any other bad value fails.</summary>
    public static void SetPropertiesByConfig(string? strs, object node)
    {
        foreach (var (column, text) in RowFields(strs, node, tellAmbiguous: false))
        {
            RowColumns.Set(node, column, Type.GetTypeCode(column.PropertyType) switch
            {
                TypeCode.Int32 => LoggedInt(column.Name, text),
                TypeCode.Single => float.Parse(text, CultureInfo.InvariantCulture),
                TypeCode.Boolean => bool.Parse(text),
                TypeCode.Int64 => long.Parse(text, CultureInfo.InvariantCulture),
                _ => text,
            });
        }
    }

    /// <summary>Fills a row. A bad integer fails, a bad decimal reads as 0, and "#" in a text stands for ":".</summary>
    public static void resetByFight(string? strs, object node)
    {
        foreach (var (column, text) in RowFields(strs, node, tellAmbiguous: true))
        {
            RowColumns.Set(node, column, Type.GetTypeCode(column.PropertyType) switch
            {
                TypeCode.Int32 => int.Parse(text, CultureInfo.InvariantCulture),
                TypeCode.Single => float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0f,
                _ => text.Replace('#', ':'),
            });
        }
    }

    private static IEnumerable<(PropertyInfo Column, string Text)> RowFields(string? row, object node, bool tellAmbiguous)
    {
        foreach (var field in (row ?? "").Split("---")[..^1])
        {
            if (field.Split(':') is not [var name, { Length: > 0 } text, ..]) continue;
            var columns = RowColumns.Named(node, name).ToArray();
            if (columns.Length == 1) yield return (columns[0], text);
            else if (columns.Length > 1 && tellAmbiguous) Log.Write(Log.Error, "not find property" + name);
        }
    }

    private static int LoggedInt(string column, string text)
    {
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var value)) Log.Write(Log.Error, $"int TryParse error {column} {text}");
        return value;
    }
}
