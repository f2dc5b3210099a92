namespace Lantern.Game.Config;

/// <summary>
/// The design tables. Each row is read from the main script on first use and kept for the run. Getters return the kept row itself, so
/// callers must not change it. Nothing is ever removed from a cache, which therefore keeps the order of its table.
/// </summary>
[Lasts(One.Run, "rows of tables")]
public partial class ConfigManager : Singleton<ConfigManager>
{
    private static readonly RowParser ByConfig = CommonTool.SetPropertiesByConfig, ByFight = CommonTool.resetByFight;

    /// <summary>The marks of the tables that have been read whole.</summary>
    public readonly Dictionary<string, bool> mAllReadState = [];

    /// <summary>One row with a warning when it is missing.</summary>
    public T? GetConfigDBNode<T>(int ID, Dictionary<int, T> dict, string luaFunc) where T : BaseDBNode, new() =>
        ScriptRows.Read(ID, dict, luaFunc, ByConfig) ?? Missing<T>(Log.Warning, $"GetConfigDBNode error {typeof(T).Name} {ID}");

    /// <summary>All rows that a script function returns; nothing is kept.</summary>
    public List<T>? GetAllDBNode<T>(string functionName, params object?[] values) where T : class, new()
    {
        MyDebug.Log("ConfigManager>>GetAllDBNode=" + functionName);
        return ScriptRows.ReadAll<T>(functionName, ByFight, values);
    }

    /// <summary>Reads a table once in a run: passes each row to <paramref name="keep"/> and returns all. Null from then on.</summary>
    /// <param name="markFirst">Do not try again after a read that failed.</param>
    private List<T>? ReadOnce<T>(string function, string mark, Action<T> keep, bool markFirst = false) where T : class, new()
    {
        if (mAllReadState.ContainsKey(mark)) return null;
        if (markFirst) mAllReadState[mark] = true;
        if (GetAllDBNode<T>(function) is not { } rows) return null;

        rows.ForEach(keep);
        mAllReadState[mark] = true;
        return rows;
    }

    private Dictionary<int, T> WholeMap<T>(Dictionary<int, T> cache, string function, string mark, bool markFirst = false)
        where T : class, new()
    {
        ReadOnce<T>(function, mark, row => cache[IdOf(row)] = row, markFirst);
        return cache;
    }

    private List<T>? WholeList<T>(Dictionary<int, T> cache, string function, string mark) where T : class, new() =>
        mAllReadState.ContainsKey(mark) ? [.. cache.Values] : ReadOnce<T>(function, mark, row => cache[IdOf(row)] = row);

    private Dictionary<int, List<T>> WholeGrouped<T>(Dictionary<int, List<T>> cache, string function, string mark, Func<T, int> key)
        where T : class, new()
    {
        ReadOnce<T>(function, mark, row => GetOrAdd(cache, key(row), () => []).Add(row));
        return cache;
    }

    /// <summary>A table without a mark: the script is asked again as long as the cache is empty.</summary>
    private static Dictionary<int, T> WhileEmpty<T>(Dictionary<int, T> cache, string function) where T : class, new()
    {
        if (cache.Count > 0) return cache;
        foreach (var row in ScriptRows.ReadAll<T>(function, ByFight) ?? []) cache[IdOf(row)] = row;
        return cache;
    }

    /// <summary>The cache, after reading its whole table if it was empty.</summary>
    private static Dictionary<int, T> Filled<T>(Dictionary<int, T> cache, Func<object?> readAll)
    {
        if (cache.Count == 0) readAll();
        return cache;
    }

    /// <summary>The last row of a table kept as one list under the key 0 that matches.</summary>
    private static T? LastOf<T>(Dictionary<int, List<T>> table, Predicate<T> match) where T : class =>
        table.GetValueOrDefault(0)?.FindLast(match);

    private static TValue GetOrAdd<TValue>(Dictionary<int, TValue> map, int key, Func<TValue> make) =>
        map.TryGetValue(key, out var value) ? value : map[key] = make();

    private static int IdOf(object row) => (int)RowColumns.Get(row, "id")!;

    private static T? Missing<T>(int level, string line) where T : class
    {
        Log.Write(level, line);
        return null;
    }
}
