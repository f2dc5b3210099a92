using Microsoft.Data.Sqlite;

namespace Lantern.Server;

/// <summary>A part of a role's state, or of the state that all share, as the save has it.</summary>
/// <param name="at">When it was saved, in Unix seconds by the clock of that time.</param>
internal sealed class SavedPart(string json, long at)
{
    private object? _state;

    public string Json => json;
    public long At => at;

    /// <summary>Hands out the state object that the last request left unchanged; null if there is none.</summary>
    public object? Take()
    {
        var state = _state;
        _state = null;
        return state;
    }

    public void Keep(object state) => _state = state;
}

/// <summary>The disk is full. Holds the statements that are still to be saved.</summary>
internal sealed class NoRoomException(IReadOnlyList<Statement> unsaved, Exception cause) : Exception("The disk is full.", cause)
{
    public IReadOnlyList<Statement> Unsaved { get; } = unsaved;
}

/// <summary>A fixed statement with the values that stand in it as $1, $2 and so on.</summary>
internal sealed record Statement(string Sql, object[] Values);

/// <summary>The save. All reading and writing happens inside the transaction of one request.</summary>
public sealed class Store : IDisposable
{
    // With the write-ahead log a commit outlives a killed process; a power cut may lose the last few, but damages nothing.
    private const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        PRAGMA foreign_keys = ON;
        BEGIN;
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
            saved INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (role, part)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS realm_state (
            part TEXT PRIMARY KEY,
            json TEXT NOT NULL,
            saved INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        COMMIT;
        """;

    private const int MostKnownParts = 100_000, TicksPerCopy = 600, TicksPerLog = 60;

    /// <summary>
    /// The number of the save's format. An older game would drop what it does not know, so it refuses a save with a higher number.
    /// </summary>
    public const int Form = 4;

    public static readonly string[] StateTables = ["role_state", "realm_state"];

    private readonly string _path;
    private readonly SaveFile? _file;
    private SqliteConnection _database = null!;
    private readonly Dictionary<string, SqliteCommand> _commands = [];

    // Kept, since every request reads a dozen parts or more. They are valid while the file is at _version, which only another process
    // changes.
    private readonly Dictionary<(int Role, string Part), SavedPart> _knownParts = [];
    private long _version;

    private readonly List<Statement> _written = [], _parts = [];
    private readonly List<((int Role, string Part) Key, SavedPart Part)> _newParts = [];
    private bool _hasNews;
    private int _ticks;
    private Task _copying = Task.CompletedTask;

    /// <exception cref="SaveException">The file cannot be opened.</exception>
    internal Store(ServerOptions options, ServerLog log)
    {
        _path = options.SaveFile;
        _file = options.SaveFile == ServerOptions.NoFile ? null : new SaveFile(options.SaveFile, options.Clock, log);
        try
        {
            Open();
            foreach (var table in StateTables)
                if (First($"SELECT count(*) FROM pragma_table_info('{table}') WHERE name = 'saved'", row => row.GetInt32(0)) == 0)
                    Run($"ALTER TABLE {table} ADD COLUMN saved INTEGER NOT NULL DEFAULT 0");
            if (First("PRAGMA user_version", row => row.GetInt32(0)) < Form) Run($"PRAGMA user_version = {Form}");
            if (_file != null) BeginNumbers(options.Seed is { } seed ? new Random(seed) : Random.Shared);
            if (_file is { WantsCopy: true }) _copying = Task.Run(Copy);
        }
        catch (SqliteException error)
        {
            _database.Dispose();
            _file?.Dispose();
            throw _file?.Explain(error) ?? (Exception)error;
        }
    }

    /// <summary>Set when the save was found damaged as it was opened.</summary>
    public Repair? Repair => _file?.Repair;

    /// <summary>The save was found damaged after it was opened. Opening it again repairs it.</summary>
    public bool IsDamaged { get; internal set; }

    /// <summary>Runs a fixed statement whose values stand in it as $1, $2 and so on.</summary>
    public void Execute(string sql, params object[] values)
    {
        Run(sql, values);
        _written.Add(new Statement(sql, values));
    }

    /// <summary>The first row of a query, or the default when it has none.</summary>
    public T? First<T>(string sql, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var rows = Command(sql, values).ExecuteReader();
        return rows.Read() ? read(rows) : default;
    }

    public List<T> All<T>(string sql, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var rows = Command(sql, values).ExecuteReader();
        var all = new List<T>();
        while (rows.Read()) all.Add(read(rows));
        return all;
    }

    // A client remembers what a role has seen by the role's id, whatever server that is on. So each save starts its ids at a number of its
    // own, above the ids of robots and below those of units in a fight.
    private void BeginNumbers(Random chance) => Run(
        "INSERT INTO sqlite_sequence (name, seq) SELECT 'roles', $1 WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = 'roles')",
        chance.Next(1_000_000, 16_000_000));

    public void Dispose()
    {
        _copying.Wait();
        BringBack();
        if (_hasNews && !IsDamaged) Copy();
        Close();
        _file?.Dispose();
    }

    /// <summary>Called every second: looks after the file, and copies it now and then.</summary>
    internal void Tick()
    {
        BringBack();
        if (_ticks % TicksPerLog == 0 && !IsDamaged) TakeInLog();
        if (++_ticks % TicksPerCopy != 0 || !_hasNews || !_copying.IsCompleted) return;
        _hasNews = false;
        _copying = Task.Run(Copy);
    }

    /// <param name="blank">The JSON of a part that was never saved.</param>
    internal SavedPart ReadPart(int role, string part, string blank)
    {
        if (_knownParts.TryGetValue((role, part), out var known)) return known;
        return _knownParts[(role, part)] = role == Work.Everybody
            ? First("SELECT json, saved FROM realm_state WHERE part = $1", Read, part) ?? new SavedPart(blank, 0)
            : First("SELECT json, saved FROM role_state WHERE role = $1 AND part = $2", Read, role, part) ?? new SavedPart(blank, 0);

        static SavedPart Read(SqliteDataReader row) => new(row.GetString(0), row.GetInt64(1));
    }

    /// <summary>Whether a part that has been read lately is saved with this text.</summary>
    internal bool IsKnown(int role, string part, string json) => _knownParts.GetValueOrDefault((role, part))?.Json == json;

    /// <summary>The part is written by <see cref="Commit"/>. That may fail, so the part is not kept in memory before.</summary>
    internal void WritePart(int role, string part, string json, long now)
    {
        _knownParts.Remove((role, part));
        _newParts.Add(((role, part), new SavedPart(json, now)));
        _parts.Add(role == Work.Everybody
            ? new Statement("INSERT OR REPLACE INTO realm_state (part, json, saved) VALUES ($1, $2, $3)", [part, json, now])
            : new Statement("INSERT OR REPLACE INTO role_state (role, part, json, saved) VALUES ($1, $2, $3, $4)",
                [role, part, json, now]));
    }

    internal void Begin()
    {
        _written.Clear();
        _parts.Clear();
        _newParts.Clear();
        Run("BEGIN");
        var version = First("PRAGMA data_version", row => row.GetInt64(0));
        if (version != _version || _knownParts.Count > MostKnownParts) _knownParts.Clear();
        _version = version;
    }

    /// <exception cref="NoRoomException">The disk is full; the transaction is undone, but can be saved later.</exception>
    internal void Commit()
    {
        try
        {
            foreach (var part in _parts) Run(part.Sql, part.Values);
            Run("COMMIT");
            foreach (var (key, part) in _newParts) _knownParts[key] = part;
            _hasNews |= _written.Count + _parts.Count > 0;
        }
        catch (SqliteException error) when (SaveFile.IsNoRoom(error))
        {
            throw new NoRoomException([.. _written, .. _parts], error);
        }
    }

    /// <summary>Saves what the disk had no room for. Nothing else may have been saved since.</summary>
    /// <exception cref="NoRoomException">There is still no room.</exception>
    internal void Save(IReadOnlyList<Statement> unsaved)
    {
        try
        {
            Begin();
            _parts.AddRange(unsaved);
            Commit();
            _knownParts.Clear();                    // requests may have read the old state while these waited
        }
        finally
        {
            RollBack();
        }
    }

    internal void RollBack()
    {
        // Some failures, a full disk among them, end the transaction by themselves.
        if (SQLitePCL.raw.sqlite3_get_autocommit(_database.Handle) == 0) Run("ROLLBACK");
    }

    private void Open()
    {
        _database = SaveFile.Connection(_path);
        _database.Open();
        Run(Schema);
    }

    private void Close()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _commands.Clear();
        _database.Dispose();
    }

    /// <summary>A file that was deleted or moved away while it is open still has everything, so it can be written anew.</summary>
    private void BringBack()
    {
        if (IsDamaged || _file is not { IsGone: true } || _file.Rewrite(_database) is not { } fresh) return;
        try
        {
            Close();
            _file.Put(fresh);
            Open();
            _knownParts.Clear();
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            IsDamaged = true;                       // the save is then opened from the start, which repairs it
        }
    }

    /// <summary>Writes the log into the file, so that losing the log loses a minute, and not all since the last copy.</summary>
    private void TakeInLog()
    {
        try
        {
            Run("PRAGMA wal_checkpoint");
        }
        catch (SqliteException error)
        {
            IsDamaged |= SaveFile.IsDamage(error);      // with a full disk the log just grows
        }
    }

    // Runs beside the game, with a connection of its own.
    private void Copy()
    {
        try
        {
            _file?.Copy();
        }
        catch (SqliteException)
        {
            IsDamaged = true;
        }
    }

    private void Run(string sql, params object[] values) => Command(sql, values).ExecuteNonQuery();

    private SqliteCommand Command(string sql, object[] values)
    {
        if (!_commands.TryGetValue(sql, out var command)) _commands[sql] = command = new SqliteCommand(sql, _database);
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
