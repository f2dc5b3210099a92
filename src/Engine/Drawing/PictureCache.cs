using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Lantern.Engine;

/// <summary>Keeps the pixels of drawings on disk, named by content and size, so that a second start need not draw them again.</summary>
public static class PictureCache
{
    private const long MostBytes = 512L << 20;

    /// <summary>The bytes that the cache leaves free on its disk, where the save usually is, too.</summary>
    internal const long LeftFree = 512L << 20;

    /// <summary>Where the pixels are kept; null if they aren't.</summary>
    public static string? Folder { get; private set; }

    /// <summary>Starts using the user's cache folder, and thins it out if it has grown too large.</summary>
    public static void Open()
    {
        var home = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { } set && Path.IsPathRooted(set)
            ? set
            : (OperatingSystem.IsWindows()
                ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
                : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache"));
        Folder = Path.Combine(home, "lantern-shadow", "pictures");
        ThinOut();
    }

    /// <summary>Deletes the oldest pictures, in the background, if they take too much room or too little of the disk is free.</summary>
    public static void ThinOut()
    {
        if (Folder is { } folder) Task.Run(() => ThinOut(folder, Disk.FreeRoom(folder)));
    }

    internal static void ThinOut(string folder, long free) => Try(() =>
    {
        var files = Directory.CreateDirectory(folder).GetFiles();
        var room = Math.Min(MostBytes, files.Sum(file => file.Length) - Math.Max(0, LeftFree - free));
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            // Only files that a killed game left half-written have an extension. Windows refuses to delete what another game has open.
            if (file.Extension != "" || (room -= file.Length) < 0) Try(file.Delete);
        }
    });

    internal static string? Key(byte[] file, Cut cut) =>
        Folder == null ? null : Path.Combine(Folder, $"{Convert.ToHexStringLower(SHA256.HashData(file), 0, 12)}-{cut.Width}x{cut.Height}");

    internal static bool Fill(string? key, Cut cut)
    {
        if (!File.Exists(key)) return false;
        var whole = Try(() =>
        {
            using var stream = new ZLibStream(File.OpenRead(key), CompressionMode.Decompress);
            for (var y = 0; y < cut.Height; y++) stream.ReadExactly(MemoryMarshal.AsBytes(cut.Row(y)));
        });
        if (!whole) cut.Clear();
        return whole;
    }

    internal static void Keep(string? key, Cut cut)
    {
        if (key == null) return;
        cut.Sheet.Hold();
        Task.Run(() =>
        {
            Write(key, cut, Disk.FreeRoom(Folder!));
            cut.Sheet.Release();
        });
    }

    internal static void Write(string key, Cut cut, long free)
    {
        if (free < LeftFree) return;
        var beside = $"{key}.{Guid.NewGuid():N}";
        var whole = Try(() =>
        {
            using (var stream = new ZLibStream(File.Create(beside), CompressionLevel.Fastest))
            {
                for (var y = 0; y < cut.Height; y++) stream.Write(MemoryMarshal.AsBytes(cut.Row(y)));
            }
            File.Move(beside, key, overwrite: true);
        });
        if (!whole) Try(() => File.Delete(beside));
    }

    // A cache that cannot be read or written only costs time.
    private static bool Try(Action use)
    {
        try
        {
            use();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return false;
        }
    }
}
