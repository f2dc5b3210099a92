namespace Lantern.Desktop;

/// <summary>Why the game cannot begin, for the player to read.</summary>
internal sealed record Trouble(string Chinese, string English);

/// <summary>The folder of settings, saves and logs. Two games that use the same one would overwrite each other's files.</summary>
internal sealed class DataFolder : IDisposable
{
    private const string Preferences = "preferences.json";
    private const int SecondsToClose = 5;           // a game that was just closed may still be saving

    private readonly FileStream? _mark;

    /// <summary>Holds the folder until it is disposed or the program ends, however it ends.</summary>
    public DataFolder(string folder)
    {
        Path = folder;
        var mark = System.IO.Path.Combine(folder, "in-use");
        try
        {
            Directory.CreateDirectory(folder);
            File.Create(System.IO.Path.Combine(folder, System.IO.Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            _mark = HeldFile.Patiently(() => new FileStream(mark, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None), SecondsToClose);
            return;
        }
        catch (UnauthorizedAccessException)
        {
            Trouble = Closed(folder);
        }
        catch (IOException)
        {
            Trouble = !File.Exists(mark) ? Closed(folder) : new(
                "游戏已经开着了，看看别的窗口。",
                "The game is already open. Look for its other window.");
        }

        // The page that tells of the trouble must not write to that folder. A copy of the preferences lets it use the player's language.
        Path = Directory.CreateTempSubdirectory("lantern-").FullName;
        try
        {
            File.Copy(System.IO.Path.Combine(folder, Preferences), System.IO.Path.Combine(Path, Preferences));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Then it uses the default language.
        }
    }

    /// <summary>The folder itself, or a temporary one if there is <see cref="Trouble"/>.</summary>
    public string Path { get; }

    /// <summary>Set when the folder cannot be used.</summary>
    public Trouble? Trouble { get; }

    public void Dispose()
    {
        _mark?.Dispose();
        if (Trouble != null) Directory.Delete(Path, recursive: true);
    }

    private static Trouble Closed(string folder) => new(
        $"游戏写不进自己的文件夹：\n{folder}\n用 --data 可以换一个。",
        $"The game cannot write to its folder:\n{folder}\nChoose another with --data.");
}
