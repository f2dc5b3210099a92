using System.Text;

namespace Lantern.Game.Resources;

/// <summary>The downloaded files and their lists, in the folder that is kept between runs.</summary>
public static class DataFolder
{
    /// <summary>Whether a relative path stays below the folder on every system.</summary>
    public static bool IsInside(string path) =>
        path.IndexOfAny(['\\', ':', '\0']) < 0 && path.Split('/').All(piece => piece.Trim('.', ' ') != "");

    public static string PathOf(string path) =>
        IsInside(path) ? Path.Combine(Folders.Kept, path) : throw new ArgumentException($"\"{path}\" leaves the data folder.");

    public static byte[]? Read(string path)
    {
        try
        {
            return File.Exists(PathOf(path)) ? File.ReadAllBytes(PathOf(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Write(Log.Warning, $"Cannot read {path}: {error.Message}");
            return null;
        }
    }

    public static string? ReadText(string path) => Read(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public static bool save(string path, string text) => save(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Replaces a file in one step, so that an interruption leaves the old one or the new one.</summary>
    public static bool save(string path, byte[] bytes)
    {
        var file = PathOf(path);
        var half = file + ".part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(half, bytes);
            File.Move(half, file, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Write(Log.Warning, $"Cannot write {path}: {error.Message}");
            return false;
        }
    }
}
