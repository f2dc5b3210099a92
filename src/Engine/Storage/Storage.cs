using System.Text.Json;
using System.Text.Json.Nodes;

namespace Lantern.Engine;

/// <summary>The kept folder of a stage and the preferences file in it.</summary>
internal sealed class Storage(string? folder, bool silent) : IDisposable
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    private readonly bool _throwaway = folder == null && silent;
    private bool _stuck;                            // the file could not be read or set aside, and must not be written over
    private volatile bool _failed;                  // the last changes did not reach the disk; it may have room later
    private volatile string? _latest;               // what is to be written last
    private string? _kept;
    private JsonObject? _values;
    private Task _writing = Task.CompletedTask;

    public string Kept =>
        _kept ??= (_throwaway ? Directory.CreateTempSubdirectory("lantern") : Directory.CreateDirectory(folder ?? Folders.OfUser)).FullName;
    public JsonObject Values => _values ??= _throwaway ? [] : Read();
    public bool Changed { get; set; }

    private string PrefsFile => Path.Combine(Kept, "preferences.json");

    /// <summary>Writes in the background, in order: a disk may take longer than a frame.</summary>
    public void SaveChanges(bool wait = true)
    {
        if (wait) _writing.Wait();
        if ((Changed || wait && _failed) && !_throwaway && !_stuck) QueueWrite(Values.ToJsonString(Readable));
        Changed = false;
        if (wait) _writing.Wait();
    }

    public void Dispose()
    {
        SaveChanges();
        if (_throwaway && Directory.Exists(_kept)) Directory.Delete(_kept, recursive: true);
    }

    // Leaves out what a later change has outdated: each write may be held up for seconds.
    private void QueueWrite(string text)
    {
        _latest = text;
        _writing = _writing.ContinueWith(_ =>
        {
            if (text == _latest) Write(text);
        }, TaskScheduler.Default);
    }

    private void Write(string text)
    {
        try
        {
            SafeFile.Write(PrefsFile, text);
            _failed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _failed = true;
            Log.Write(Log.Error, $"{PrefsFile}: cannot be written: {error.Message}");
        }
    }

    private JsonObject Read()
    {
        if (!File.Exists(PrefsFile)) return [];
        try
        {
            var options = new JsonDocumentOptions { AllowDuplicateProperties = false };
            var values = JsonNode.Parse(HeldFile.Patiently(() => File.ReadAllText(PrefsFile)), documentOptions: options) as JsonObject;
            _ = values?.ToJsonString();             // decodes all texts now: a damaged one would otherwise fail when it is first used
            return values ?? throw new JsonException("It holds no table.");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            var fate = HeldFile.IsHeld(error) ? LeaveAlone() : SetAside();
            Log.Write(Log.Error, $"{PrefsFile}({(error as JsonException)?.LineNumber + 1 ?? 1}): {error.Message} {fate}");
            return [];
        }
    }

    private string SetAside()
    {
        var aside = $"{PrefsFile}.damaged-{DateTime.Now:yyyyMMdd-HHmmss-fff}";
        try
        {
            File.Move(PrefsFile, aside, overwrite: true);
            return $"It was set aside as {Path.GetFileName(aside)}.";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return LeaveAlone();
        }
    }

    private string LeaveAlone()
    {
        _stuck = true;
        return "It stays as it is, and this run keeps no preferences.";
    }
}
