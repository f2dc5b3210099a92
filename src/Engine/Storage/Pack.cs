using System.IO.Compression;

namespace Lantern.Engine;

/// <summary>A downloaded bundle: the folders of the content, zipped. While it is open its files hide those of the same path.</summary>
public sealed class Pack
{
    private const long Largest = 512L << 20;

    private Pack(Dictionary<string, byte[]> files) => Files = files;

    /// <summary>The paths of its files: "art/goods_icon_Common/sword.svg".</summary>
    public IEnumerable<string> Paths => Files.Keys;

    internal IReadOnlyDictionary<string, byte[]> Files { get; }

    /// <exception cref="InvalidDataException">The bytes are no zip file, or unpack to too much.</exception>
    internal static Pack Unzip(byte[] bytes)
    {
        using var zip = new ZipArchive(new MemoryStream(bytes));
        var files = new Dictionary<string, byte[]>();
        var room = Largest;
        foreach (var entry in zip.Entries.Where(entry => entry.Name != ""))
        {
            if (entry.Length < 0 || (room -= entry.Length) < 0) throw new InvalidDataException("It unpacks to too much.");
            using var stream = entry.Open();
            var content = new byte[entry.Length];
            if (stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < content.Length)
                throw new InvalidDataException($"{entry.FullName} is cut short.");
            files[entry.FullName.Replace('\\', '/')] = content;
        }
        return new Pack(files);
    }
}
