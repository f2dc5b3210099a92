using Microsoft.Data.Sqlite;

namespace Lantern.Server;

/// <summary>The save file. All reading and writing happens inside the transaction of one request.</summary>
public sealed class Store : IDisposable
{
    // With the write-ahead log a commit outlives a killed process; a power cut may lose the last few, but damages nothing.
    private const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        PRAGMA foreign_keys = ON;
        CREATE TABLE IF NOT EXISTS accounts (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            name TEXT NOT NULL UNIQUE COLLATE NOCASE,
            password_hash TEXT NOT NULL,
            banned INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS roles (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            account INTEGER NOT NULL UNIQUE REFERENCES accounts,
            name TEXT NOT NULL UNIQUE COLLATE NOCASE,
            world INTEGER NOT NULL,
            created INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS role_state (
            role INTEGER NOT NULL REFERENCES roles,
            part TEXT NOT NULL,
            json TEXT NOT NULL,
            PRIMARY KEY (role, part)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS realm_state (
            part TEXT PRIMARY KEY,
            json TEXT NOT NULL) WITHOUT ROWID;
        """;

    private const int MostKnownParts = 50_000;

    private readonly SqliteConnection _database;
    private readonly Dictionary<string, SqliteCommand> _commands = [];

    // Every request reads a dozen parts or more. These are as the file had them at _version, which only another process changes.
    private readonly Dictionary<(int Role, string Part), string?> _knownParts = [];
    private long _version;

    internal Store(string file)
    {
        if (file != ServerOptions.NoFile) Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        _database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        _database.Open();
        using var command = _database.CreateCommand();
        command.CommandText = Schema;
        command.ExecuteNonQuery();
    }

    /// <summary>Runs a fixed statement whose values stand in it as $1, $2 and so on.</summary>
    public void Execute(string sql, params object[] values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>The first row of a query, or the default when it has none.</summary>
    public T? First<T>(string sql, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var rows = Command(sql, values).ExecuteReader();
        return rows.Read() ? read(rows) : default;
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _database.Dispose();
    }

    /// <summary>The JSON of a part of a role's state, or of the state that all share; none if it was never saved.</summary>
    internal string? ReadPart(int role, string part)
    {
        if (_knownParts.TryGetValue((role, part), out var json)) return json;
        return _knownParts[(role, part)] = role == Work.Everybody
            ? First("SELECT json FROM realm_state WHERE part = $1", row => row.GetString(0), part)
            : First("SELECT json FROM role_state WHERE role = $1 AND part = $2", row => row.GetString(0), role, part);
    }

    /// <summary>Comes last in a transaction, which may still fail: so the part is forgotten, and read anew by the next.</summary>
    internal void WritePart(int role, string part, string json)
    {
        _knownParts.Remove((role, part));
        if (role == Work.Everybody) Execute("INSERT OR REPLACE INTO realm_state VALUES ($1, $2)", part, json);
        else Execute("INSERT OR REPLACE INTO role_state VALUES ($1, $2, $3)", role, part, json);
    }

    internal void Begin()
    {
        Execute("BEGIN");
        var version = First("PRAGMA data_version", row => row.GetInt64(0));
        if (version != _version || _knownParts.Count > MostKnownParts) _knownParts.Clear();
        _version = version;
    }

    internal void Commit() => Execute("COMMIT");

    internal void RollBack()
    {
        // Some failures, a full disk among them, end the transaction by themselves.
        if (SQLitePCL.raw.sqlite3_get_autocommit(_database.Handle) == 0) Execute("ROLLBACK");
    }

    private SqliteCommand Command(string sql, object[] values)
    {
        if (!_commands.TryGetValue(sql, out var command)) _commands[sql] = command = new SqliteCommand(sql, _database);
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
