using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Lantern.Engine;

/// <summary>Keeps the pixels of drawings on disk, named by content and size, so that a second start need not draw them again.</summary>
public static class PictureCache
{
    private const long MostBytes = 512L << 20;

    /// <summary>Where the pixels are kept; without a folder nothing is.</summary>
    public static string? Folder { get; private set; }

    /// <summary>Starts using the user's cache folder, and thins it out if it has grown too large.</summary>
    public static void Open()
    {
        var home = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { } set && Path.IsPathRooted(set) ? set : (OperatingSystem.IsWindows()
            ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache"));
        var folder = Folder = Path.Combine(home, "lantern-shadow", "pictures");
        Task.Run(() => Try(() =>
        {
            var room = MostBytes;
            foreach (var file in Directory.CreateDirectory(folder).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
            {
                if ((room -= file.Length) < 0) file.Delete();
            }
        }));
    }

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
            Try(() =>
            {
                var beside = $"{key}.{Guid.NewGuid():N}";
                using (var stream = new ZLibStream(File.Create(beside), CompressionLevel.Fastest))
                {
                    for (var y = 0; y < cut.Height; y++) stream.Write(MemoryMarshal.AsBytes(cut.Row(y)));
                }
                File.Move(beside, key, overwrite: true);
            });
            cut.Sheet.Release();
        });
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
