namespace Lantern.Game.Config;

/// <summary>Fills a row from its text: <see cref="CommonTool.SetPropertiesByConfig"/> or <see cref="CommonTool.resetByFight"/>.</summary>
public delegate void RowParser(string? text, object row);

/// <summary>The two ways to fetch rows from the main script, for every store that keeps some.</summary>
public static class ScriptRows
{
    /// <summary>One row, asked for once and then kept in the cache; none when the script has no such row.</summary>
    public static T? Read<T>(int id, Dictionary<int, T> cache, string function, RowParser parse, string keyColumn = "id")
        where T : class, new()
    {
        if (cache.TryGetValue(id, out var row)) return row;
        if (ScriptSystem.GetInstance().Call(function, id) is not [var answer, ..]) return null;

        row = cache[id] = new T();
        foreach (var key in RowColumns.Named(row, keyColumn)) RowColumns.Set(row, key, id);
        parse(answer as string, row);
        return row;
    }

    /// <summary>All rows that a function returns, in its order; null when it returns nothing.</summary>
    public static List<T>? ReadAll<T>(string function, RowParser parse, params object?[] arguments) where T : class, new()
    {
        if (ScriptSystem.GetInstance().Call(function, arguments) is not [var answer, ..]) return null;

        List<T> rows = [];
        foreach (var text in ScriptSystem.AsText(answer).Split("@@@", StringSplitOptions.RemoveEmptyEntries))
        {
            rows.Add(new T());
            parse(text, rows[^1]);
        }
        return rows;
    }
}
