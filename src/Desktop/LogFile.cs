namespace Lantern.Desktop;

/// <summary>The log of this run, in the data folder; that of the run before stays beside it. A crash is its last entry.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock _turn = new();
    private StreamWriter? _writer;

    public LogFile(string data)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(data, "logs")).FullName, "game.log");
        if (File.Exists(path)) File.Copy(path, Path.ChangeExtension(path, ".before.log"), overwrite: true);
        _writer = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Write($"[Crash] {crash.ExceptionObject}");
    }

    public void Write(string line)
    {
        lock (_turn) _writer?.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {line}");
    }

    public void Dispose()
    {
        lock (_turn)
        {
            _writer?.Dispose();
            _writer = null;
        }
    }
}
