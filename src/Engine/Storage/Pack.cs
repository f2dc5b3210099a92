using System.IO.Compression;

namespace Lantern.Engine;

/// <summary>A downloaded bundle: the folders of the content, zipped. While it is open its files hide those of the same path.</summary>
public sealed class Pack
{
    private const long Largest = 512L << 20;

    private static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(Remainder)];

    private Pack(Dictionary<string, byte[]> files) => Files = files;

    /// <summary>The paths of its files: "art/goods_icon_Common/sword.svg".</summary>
    public IEnumerable<string> Paths => Files.Keys;

    internal IReadOnlyDictionary<string, byte[]> Files { get; }

    /// <exception cref="InvalidDataException">The bytes are no zip file, are damaged, or unpack to too much.</exception>
    internal static Pack Unzip(byte[] bytes)
    {
        using var zip = new ZipArchive(new MemoryStream(bytes));
        var files = new Dictionary<string, byte[]>();
        var room = Largest;
        foreach (var entry in zip.Entries.Where(entry => entry.Name != ""))
        {
            if (entry.Length < 0 || (room -= entry.Length) < 0) throw new InvalidDataException("The unpacked files are too large.");
            using var stream = entry.Open();
            var content = new byte[entry.Length];
            if (stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < content.Length)
                throw new InvalidDataException($"{entry.FullName} is cut short.");
            if (Checksum(content) != entry.Crc32) throw new InvalidDataException($"{entry.FullName} is damaged.");
            files[entry.FullName.Replace('\\', '/')] = content;
        }
        return new Pack(files);
    }

    // The zip reader hands out a file's CRC-32, but does not compare it.
    private static uint Checksum(byte[] content)
    {
        var sum = uint.MaxValue;
        foreach (var next in content) sum = Remainders[(byte)(sum ^ next)] ^ sum >> 8;
        return ~sum;
    }

    private static uint Remainder(int value)
    {
        var rest = (uint)value;
        for (var bit = 0; bit < 8; bit++) rest = rest >> 1 ^ (rest & 1) * 0xEDB88320;
        return rest;
    }
}
