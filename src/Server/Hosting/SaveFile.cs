using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Lantern.Server;

/// <summary>Why a save cannot be opened.</summary>
public enum SaveFault { InUse, NoRoom, NotWritable, Newer }

/// <summary>The save cannot be opened; nothing in it has been changed.</summary>
public sealed class SaveException(SaveFault fault, string message, Exception? cause = null) : IOException(message, cause)
{
    public SaveFault Fault { get; } = fault;
}

/// <summary>What became of a save that was found damaged.</summary>
/// <param name="Aside">Where the damaged file lies now; none when it was gone altogether.</param>
/// <param name="CopyOf">When the copy was made that took its place; none when there was no whole one, and all begins anew.</param>
public sealed record Repair(string? Aside, DateTime? CopyOf);

/// <summary>
/// The file of a save. One server at a time holds it. It is checked when it is opened, and has copies in a folder beside it:
/// the last few, and one of each of the last days. The newest whole copy takes the place of a damaged file.
/// </summary>
internal sealed class SaveFile : IDisposable
{
    private const int LastCopies = 3, DailyCopies = 7, RoomInCopies = 10;
    private const string StampForm = "yyyyMMdd-HHmm";
    private const long NearlyFull = 256 << 10;

    private readonly string _path, _folder;
    private readonly TimeProvider _clock;
    private readonly ServerLog _log;
    private readonly FileStream _claim;

    /// <exception cref="SaveException">Another server holds it, or it cannot be written.</exception>
    public SaveFile(string path, TimeProvider clock, ServerLog log)
    {
        (_path, _clock, _log) = (Path.GetFullPath(path), clock, log);
        _folder = _path + ".copies";
        _claim = Claim();
        try
        {
            if (File.Exists(_path))
                HeldFile.Patiently(() => File.Open(_path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite)).Dispose();
            var wasKilled = File.Exists(_path + "-wal");
            if (wasKilled && IsCopy()) File.Delete(_path + "-wal");
            if (NeedsRepair()) Repair = Mend();
            WantsCopy = File.Exists(_path) && (wasKilled || Copies().Count == 0);
        }
        catch (Exception error)
        {
            Dispose();
            if (Explain(error) is { } reason) throw reason;
            throw;
        }
    }

    /// <summary>Set when the file was found damaged or gone, and has been replaced.</summary>
    public Repair? Repair { get; }

    /// <summary>The last server was killed, and so left without making a copy; or there never was one.</summary>
    public bool WantsCopy { get; }

    public static bool IsDamage(Exception error) => error is SqliteException { SqliteErrorCode: 11 or 24 or 26 };

    /// <summary>Nothing can be written just now: the disk is full, or fails.</summary>
    public static bool IsNoRoom(Exception error) =>
        error is SqliteException { SqliteErrorCode: 13 } or SqliteException { SqliteExtendedErrorCode: 778 or 1034 or 1546 or 4874 };

    public static SqliteConnection Connection(string path) =>
        new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());

    /// <summary>The error as a reason that can be shown; null for one that has nothing to do with the file.</summary>
    public SaveException? Explain(Exception error)
    {
        var code = (error as SqliteException)?.SqliteErrorCode;
        if (error is SaveException known) return known;
        if (code == null && error is not (IOException or UnauthorizedAccessException)) return null;
        if (IsNoRoom(error) || FreeRoom() < NearlyFull) return new(SaveFault.NoRoom, $"The disk of {_path} is full.", error);
        if (code is 5 or 6 || HeldFile.IsHeld(error)) return new(SaveFault.InUse, $"{_path} is open in another program.", error);
        return new(SaveFault.NotWritable, $"{_path} cannot be written: {error.Message}", error);
    }

    /// <summary>Adds a copy of what is saved now. A disk that is nearly full gets none.</summary>
    /// <exception cref="SqliteException">The save itself is damaged.</exception>
    public void Copy()
    {
        var draft = Path.Combine(_folder, "draft");
        try
        {
            if (FreeRoom() < RoomInCopies * new FileInfo(_path).Length) throw new IOException("the disk is nearly full");
            Directory.CreateDirectory(_folder);
            File.Delete(draft);
            using (var save = Open(_path))
            using (var command = new SqliteCommand("VACUUM INTO $1", save) { Parameters = { new("$1", draft) } })
                command.ExecuteNonQuery();
            if (Check(draft) != Condition.Whole) throw new SqliteException("The save is damaged.", 11);
            var number = Copies().Select(copy => copy.Number).FirstOrDefault() + 1;
            var stamp = _clock.GetLocalNow().ToString(StampForm, CultureInfo.InvariantCulture);
            HeldFile.Patiently(() => File.Move(draft, Path.Combine(_folder, $"{number:000000}-{stamp}.db")));
            foreach (var old in Copies().Except(Kept())) Discard(old.Path);
        }
        catch (Exception error) when (!IsDamage(error) && Explain(error) is not null)
        {
            _log.Warn($"no copy of the save was made: {error.Message}");
        }
        finally
        {
            Discard(draft);
        }
    }

    /// <summary>Somebody has deleted it, or moved it away.</summary>
    public bool IsGone => !File.Exists(_path);

    /// <summary>Writes all that the open save has into a new file beside its old place. Null if that fails.</summary>
    public string? Rewrite(SqliteConnection save)
    {
        var fresh = _path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            File.Delete(fresh);
            using var command = new SqliteCommand("VACUUM INTO $1", save) { Parameters = { new("$1", fresh) } };
            command.ExecuteNonQuery();
            return fresh;
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            _log.Warn($"the save is gone and cannot be written anew: {error.Message}");
            return null;
        }
    }

    /// <summary>Puts the new file in the old place. SQLite leaves the log of a file that is gone, and would mix it into this one.</summary>
    public void Put(string fresh)
    {
        foreach (var part in (string[])["-wal", "-shm"]) File.Delete(_path + part);
        File.Move(fresh, _path);
        _log.Warn("the save was gone and has been written anew");
    }

    public void Dispose() => _claim.Dispose();

    private static SqliteConnection Open(string path)
    {
        var save = Connection(path);
        save.Open();
        return save;
    }

    /// <summary>SQLite finds torn pages; texts that were spoilt inside a page no longer read as JSON.</summary>
    /// <exception cref="SaveException">A newer version of the game has saved it, so this one cannot check it.</exception>
    private static Condition Check(string path)
    {
        if (!File.Exists(path)) return Condition.Empty;
        try
        {
            using var save = Open(path);
            if (int.Parse(Ask("PRAGMA user_version")!) > Store.Form)
                throw new SaveException(SaveFault.Newer, $"{path} was played with a newer version of the game.");
            if (Ask("PRAGMA integrity_check(1)") != "ok") return Condition.Damaged;
            if (Ask("SELECT count(*) FROM sqlite_schema") == "0") return Condition.Empty;
            var spoilt = string.Join(" OR ", Store.StateTables
                .Select(table => $"EXISTS (SELECT 1 FROM {table} WHERE NOT json_valid(json))"));
            return Ask($"SELECT {spoilt}") == "0" ? Condition.Whole : Condition.Damaged;

            string? Ask(string question)
            {
                using var command = new SqliteCommand(question, save);
                return command.ExecuteScalar()?.ToString();
            }
        }
        catch (SqliteException error) when (IsDamage(error) || error.SqliteErrorCode == 1)
        {
            return Condition.Damaged;
        }
    }

    /// <summary>A file that cannot be deleted now is deleted with the next copy.</summary>
    private static void Discard(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another program reads it.
        }
    }

    private FileStream Claim()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            return new FileStream(_path + ".in-use", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException error) when (File.Exists(_path + ".in-use") && FreeRoom() >= NearlyFull)
        {
            throw new SaveException(SaveFault.InUse, $"{_path} is open in another server.", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw Explain(error)!;
        }
    }

    // True when somebody has put a copy in the save's place. A log that a killed server has left there would be mixed into it. SQLite marks
    // files that have a log with a 2, and copies with a 1.
    private bool IsCopy()
    {
        if (!File.Exists(_path)) return false;
        using var save = File.Open(_path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        save.Position = 18;
        return save.ReadByte() == 1;
    }

    // An empty or missing file without copies is a new game. With copies, the file was lost, or a repair was cut off halfway.
    private bool NeedsRepair() => Check(_path) switch
    {
        Condition.Whole => false,
        Condition.Empty => Copies().Count > 0,
        _ => true,
    };

    private Repair Mend()
    {
        var (fresh, copy) = (_path + ".new", Copies().Find(copy => Check(copy.Path) == Condition.Whole));
        if (copy != null) File.Copy(copy.Path, fresh, overwrite: true);
        var (isThere, aside) = (File.Exists(_path), $"{_path}.damaged-{_clock.GetLocalNow():yyyyMMdd-HHmmss}");

        // SQLite's log is moved first: left beside the copy, it would be written into it.
        foreach (var part in (string[])["-wal", "-shm", ""])
            if (File.Exists(_path + part)) File.Move(_path + part, aside + part, overwrite: true);
        if (copy != null) File.Move(fresh, _path);
        _log.Warn(
            $"The save was damaged. {(copy == null ? "There was no whole copy, so it begins anew." : $"{copy.Path} took its place.")}");
        return new Repair(isThere ? aside : null, copy?.Made);
    }

    /// <summary>The newest first. They go by their numbers, since the clock may have been wrong.</summary>
    private List<SaveCopy> Copies() => !Directory.Exists(_folder) ? [] :
    [
        .. Directory.EnumerateFiles(_folder, "*-*.db").Select(SaveCopy.Parse).OfType<SaveCopy>().OrderByDescending(copy => copy.Number),
    ];

    private IEnumerable<SaveCopy> Kept() =>
        Copies().Take(LastCopies).Union(Copies().DistinctBy(copy => copy.Made.Date).Take(DailyCopies));

    private long FreeRoom() => Disk.FreeRoom(Path.GetDirectoryName(_path)!);

    private enum Condition { Whole, Empty, Damaged }

    private sealed record SaveCopy(string Path, int Number, DateTime Made)
    {
        public static SaveCopy? Parse(string path)
        {
            var name = System.IO.Path.GetFileNameWithoutExtension(path).Split('-', 2);
            return int.TryParse(name[0], CultureInfo.InvariantCulture, out var number)
                && DateTime.TryParseExact(name[1], StampForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made)
                ? new SaveCopy(path, number, made) : null;
        }
    }
}
