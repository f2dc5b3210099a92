using Lantern.Engine;

namespace Lantern.Desktop;

/// <summary>The folder of settings, saves and logs. Two games in one would overwrite each other's.</summary>
internal static class DataFolder
{
    private const string Advice = "Name another folder with --data.";

    /// <summary>Holds the folder until the answer is disposed or the program ends, however it ends.</summary>
    /// <exception cref="MachineException">The folder cannot be written, or another game holds it.</exception>
    public static IDisposable Claim(string folder)
    {
        var mark = Path.Combine(folder, "in-use");
        try
        {
            Directory.CreateDirectory(folder);
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new MachineException($"The game cannot write to its data folder {folder}. {Advice}");
        }
        try
        {
            return new FileStream(mark, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            throw new MachineException($"The game is already running with the data folder {folder}. {Advice}");
        }
    }
}
