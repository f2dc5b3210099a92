using Map = System.Collections.Generic.OrderedDictionary<object, object?>;

namespace Lantern.Lua;

/// <summary>One property of the units in the world, as the main script declares it.</summary>
public sealed record UnitProperty(int Id, string Name, string Type, string Default);

/// <summary>The design tables for code that has no row classes: the server and the tools. Any thread may ask.</summary>
public sealed class DesignTables : IDisposable
{
    private const int MostRemembered = 50_000;

    private readonly Lock _lock = new();
    private readonly LuaState _lua;
    // Null stands for a row that does not exist. Clients may ask for any number, so only a limited number of those are remembered.
    private readonly Dictionary<(string Table, int Id), TableRow?> _rows = [];
    private readonly Dictionary<string, TableRow[]> _tables = [];

    /// <param name="scriptsFolder">The folder "scripts" of the content.</param>
    public DesignTables(string scriptsFolder)
    {
        var content = Path.GetFullPath(Path.Combine(scriptsFolder, ".."));
        string? Read(string file) => Path.Join(content, file) is var path && File.Exists(path) ? File.ReadAllText(path) : null;

        IEnumerable<string> List(string folder) => Directory.GetFiles(Path.Join(content, folder)).Select(Path.GetFileNameWithoutExtension)!;

        _lua = new LuaState(Read, List);
        _lua.Run(Read("scripts/main.lua") ?? throw new LuaException($"There is no main.lua in {scriptsFolder}"), "main");
        EventIds = Required("events").ToDictionary(entry => (string)entry.Value!, entry => Convert.ToInt32(entry.Key));
        Properties = Required("properties").Values.Cast<Map>().Select(ToProperty).ToDictionary(property => property.Name);
    }

    /// <summary>The number under which each request and reply travels.</summary>
    public IReadOnlyDictionary<string, int> EventIds { get; }

    /// <summary>The properties of units by name; every kind of unit has them all.</summary>
    public IReadOnlyDictionary<string, UnitProperty> Properties { get; }

    /// <summary>A row of the table that is named like its file in scripts/tables; null if it has no such row.</summary>
    public TableRow? Row(string table, int id)
    {
        lock (_lock)
        {
            if (_rows.TryGetValue((table, id), out var row)) return row;
            row = _lua.Call("getTableRow", table, id) is [Map columns] ? new TableRow(id, columns) : null;
            if (row != null || _rows.Count < MostRemembered) _rows[(table, id)] = row;
            return row;
        }
    }

    /// <summary>All rows of a table, in its order.</summary>
    public IReadOnlyList<TableRow> Rows(string table)
    {
        lock (_lock)
        {
            if (_tables.TryGetValue(table, out var rows)) return rows;
            var ids = (Map)_lua.Call("getTableIds", table)[0]!;
            return _tables[table] = [.. ids.OrderBy(entry => (double)entry.Key).Select(entry => Row(table, Convert.ToInt32(entry.Value))!)];
        }
    }

    /// <summary>The row of the configure table with this name; its value is the column "parameter".</summary>
    public TableRow Constant(string name) =>
        Rows("configure").FirstOrDefault(row => row.Text("name") == name) ?? throw new LuaException($"There is no constant {name}");

    /// <summary>Calls a function of the main script, such as a formula.</summary>
    public object?[] Call(string function, params object?[] arguments)
    {
        lock (_lock) return _lua.Call(function, arguments);
    }

    public void Dispose()
    {
        lock (_lock) _lua.Dispose();
    }

    private Map Required(string script) => (Map)_lua.Call("require", script)[0]!;

    private static UnitProperty ToProperty(Map entry) =>
        new(Convert.ToInt32(entry["id"]), (string)entry["aliasName"]!, (string)entry["type"]!, (string)entry["default"]!);
}
