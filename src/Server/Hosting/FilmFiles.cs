using System.Globalization;
using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Lantern.Server;

/// <summary>
/// The films that players share. They come over HTTP on the game's own port, each as the only file of a form, and are fetched there again.
/// The server names each film itself, with the length in the name, and keeps them all in one folder; no name leads out of it.
/// </summary>
/// <param name="reviews">New films wait until the server's owner moves them up from the folder "waiting".</param>
/// <param name="shown">Returns the links of all films that somebody has shared, or null while the save is closed.</param>
internal sealed partial class FilmFiles(string folder, bool reviews, Func<IReadOnlyCollection<string>?>? shown = null)
{
    /// <summary>Whether a film waits for the server's owner, or was passed or refused.</summary>
    public const int Waiting = 0, Passed = 1, Refused = 2;

    public const string Upload = "/videotest", Download = "/videodown?path=";
    public const int Largest = 80 << 20;

    private readonly string _waiting = Path.Combine(folder, "waiting");

    private const int RoomForTheForm = 4 << 10, LongestHead = 16 << 10, LongestRate = 32;
    private const float UsualRate = 12;
    private const long LargestFolder = 4L << 30, LargestUnpacked = 512L << 20;

    // In bytes, enough for some 20,000 names. Reading a longer list takes seconds.
    private const int LongestList = 2 << 20;

    // The pixels of a picture as large as a screen. The game shows no larger ones, since each would hold it up.
    private const int MostPixels = 1 << 21, LongestPictureHead = 1 << 20;

    // What the pictures begin with, and where a WebP file says its size.
    private const ushort Jpeg = 0xD8FF, WebP = 'R' | 'I' << 8;
    private const int WebPSize = 26, MostAcross = 0x3FFF;

    // For each address; friends behind one router share theirs.
    private const int MostAtOnce = 4, MostUnshared = 8;

    // When room is needed, unshared films are kept this long. The game shares a film as soon as it has been uploaded.
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    private static readonly string[] Pictures = [".webp", ".jpg", ".jpeg"], Parts = [.. Pictures, ".ogg", "rate.txt"];

    private readonly Lock _gate = new();
    private readonly SemaphoreSlim _measuring = new(1);

    private readonly Shares _senders = new(MostAtOnce);

    // The links that each address has sent last, the oldest first. A sender's new films replace only that sender's unshared ones.
    private readonly Dictionary<IPAddress, Queue<string>> _sent = [];

    // The bytes of the films that are being received.
    private long _promised;

    private string Inbox => reviews ? _waiting : folder;

    /// <summary>The file behind an address that <see cref="Receive"/> gave out.</summary>
    public string? Find(string address) => FindPassed(address) ?? In(_waiting, address);

    /// <summary>The same, but only for a film that everybody may have.</summary>
    public string? FindPassed(string address) => In(folder, address);

    /// <summary>Links to other places always count as passed.</summary>
    public int StateOf(string address) =>
        NameIn(address) == null || FindPassed(address) != null ? Passed : In(_waiting, address) != null ? Waiting : Refused;

    /// <summary>The size of a kept film in bytes, and its length in milliseconds.</summary>
    public static (int Size, int Length) Measure(string file) =>
        ((int)new FileInfo(file).Length, int.TryParse(Path.GetFileNameWithoutExtension(file).Split('-')[^1], out var length) ? length : 0);

    public void Delete(string address)
    {
        if (Find(address) is { } file) File.Delete(file);
    }

    /// <summary>Deletes the unfinished uploads that a killed server has left.</summary>
    public void Tidy()
    {
        foreach (var part in Files("*.part")) part.Delete();
    }

    /// <summary>Moves the films that are shared on this server here from the folder in which an earlier version kept them.</summary>
    public void FetchFrom(string former, ServerLog log)
    {
        var left = new FilmFiles(former, reviews);
        foreach (var link in shown?.Invoke() ?? [])
        {
            if (Find(link) != null || left.Find(link) is not { } film) continue;
            try
            {
                var place = Path.Combine(folder, Path.GetRelativePath(former, film));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Move(film, place);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                log.Warn($"{film} cannot be moved beside the save: {error.Message}");
            }
        }
    }

    /// <summary>Receives a film and answers with its address, or with the reason why it was refused.</summary>
    /// <param name="begun">What has been received already.</param>
    public async Task<byte[]> Receive(byte[] begun, Func<Memory<byte>, ValueTask<int>> read, Func<string[], string> host, Visitor sender)
    {
        var body = new Incoming(begun, read);
        try
        {
            var lines = (await body.Head() ?? throw new Refusal("400 Bad Request", "The request's header is incomplete.")).Split("\r\n");
            if (!long.TryParse(Header(lines, "Content-Length"), out var length) || length < 0)
                throw new Refusal("411 Length Required", "The request does not say how long it is.");
            body.Left = length;
            if (lines[0].Split(' ') is not ["POST", Upload, ..]) throw new Refusal("404 Not Found", "Films are not taken in here.");
            if (!sender.Plays) throw new Refusal("403 Forbidden", "Only players on this server may share films.");

            // Browsers name the page that sends; the game has none.
            if (Header(lines, "Origin") != "") throw new Refusal("403 Forbidden", "Only the game may send films.");
            if (length > Largest + RoomForTheForm) throw new Refusal("413 Content Too Large", "A film may have 80 MiB at most.");
            if (Boundary().Match(Header(lines, "Content-Type")) is not { Success: true } boundary)
                throw new Refusal("415 Unsupported Media Type", "Send the film as the file of a form.");
            var name = await Store(body, Encoding.ASCII.GetBytes($"\r\n--{boundary.Groups[1].Value}--\r\n"), sender.Address);
            return MediaFiles.Response("200 OK", "text/plain", Encoding.ASCII.GetBytes($"http://{host(lines)}{Download}{name}\n"));
        }
        catch (Refusal refusal)
        {
            // A client that is cut off while it still sends never reads the answer.
            await body.Skip(2L * Largest);
            return MediaFiles.Response(refusal.Status, "text/plain", Encoding.UTF8.GetBytes(refusal.Message));
        }
    }

    private static string? NameIn(string address)
    {
        var start = address.IndexOf(Download, StringComparison.Ordinal);
        return start >= 0 && PlainName().IsMatch(address[(start + Download.Length)..]) ? address[(start + Download.Length)..] : null;
    }

    private static string? In(string place, string address) =>
        NameIn(address) is { } name && Path.Combine(place, name) is var file && File.Exists(file) ? file : null;

    private static string Header(string[] lines, string name) =>
        Array.Find(lines, line => line.StartsWith(name + ":", StringComparison.OrdinalIgnoreCase))?[(name.Length + 1)..].Trim() ?? "";

    private async Task<string> Store(Incoming body, byte[] end, IPAddress sender)
    {
        var form = await body.Head() ?? throw new Refusal("400 Bad Request", "The form has no file.");
        if (!FileOfForm().IsMatch(form)) throw new Refusal("400 Bad Request", "The file needs a plain name that ends in .film.");
        if (body.Left <= end.Length) throw new Refusal("400 Bad Request", "The film is empty.");
        using var turn = await _senders.Take(sender);
        var name = await Store(body, end);
        if (Remember(sender, name) is { } oldest && shown?.Invoke() is { } kept && !kept.Contains(oldest)) Delete(oldest);
        return name;
    }

    private async Task<string> Store(Incoming body, byte[] end)
    {
        var (promised, part) = (body.Left, Path.Combine(Inbox, $"{RandomNumberGenerator.GetHexString(24, lowercase: true)}.part"));
        Promise(promised);
        try
        {
            Directory.CreateDirectory(Inbox);
            await using (var file = File.Create(part))
            {
                await body.CopyTo(file, body.Left - end.Length);
                var last = new MemoryStream();
                await body.CopyTo(last, end.Length);
                if (!last.ToArray().AsSpan().SequenceEqual(end)) throw new Refusal("400 Bad Request", "The form holds more than one film.");
            }
            if (await LengthOf(part) is not { } length) throw new Refusal("415 Unsupported Media Type", "That is no film.");
            var name = $"{Path.GetFileNameWithoutExtension(part)}-{length}.film";
            File.Move(part, Path.Combine(Inbox, name));
            return name;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw NoRoom();
        }
        finally
        {
            lock (_gate) _promised -= promised;
            File.Delete(part);
        }
    }

    // Returns the link of the sender's oldest film if there are now too many.
    private string? Remember(IPAddress sender, string name)
    {
        lock (_gate)
        {
            if (!_sent.TryGetValue(sender, out var sent)) _sent[sender] = sent = [];
            sent.Enqueue(Download + name);
            return sent.Count > MostUnshared ? sent.Dequeue() : null;
        }
    }

    /// <summary>Reserves room for a film that is about to come. If there is too little, unshared films are deleted.</summary>
    private void Promise(long length)
    {
        if (HasRoom()) return;
        Sweep();
        if (!HasRoom()) throw NoRoom();

        bool HasRoom()
        {
            lock (_gate)
            {
                if (Files("*.film").Sum(SizeOf) + _promised + length > LargestFolder) return false;
                _promised += length;
                return true;
            }
        }
    }

    private static Refusal NoRoom() => new("507 Insufficient Storage", "There is no room for more films.");

    private void Sweep()
    {
        var kept = shown?.Invoke()?.ToHashSet();
        foreach (var film in Files("*.film"))
            if (kept != null && film.LastWriteTimeUtc < DateTime.UtcNow - Patience && !kept.Contains(Download + film.Name)) film.Delete();
    }

    private IEnumerable<FileInfo> Files(string pattern) =>
        Directory.Exists(folder) ? new DirectoryInfo(folder).EnumerateFiles(pattern, SearchOption.AllDirectories) : [];

    // A film may be deleted while they are counted.
    private static long SizeOf(FileInfo film)
    {
        try
        {
            return film.Length;
        }
        catch (FileNotFoundException)
        {
            return 0;
        }
    }

    /// <summary>
    /// The length in milliseconds of a zip of WebP or JPEG pictures, perhaps with a sound track and the rate; null for any other file.
    /// Files are checked one at a time, since their lists of names may be long.
    /// </summary>
    private async Task<int?> LengthOf(string file)
    {
        await _measuring.WaitAsync();
        try
        {
            using var stream = File.OpenRead(file);
            if (LengthOfList(stream) is < 0 or > LongestList) return null;
            using var zip = new ZipArchive(stream);
            var (pictures, rate, room) = (0, UsualRate, LargestUnpacked);
            foreach (var entry in zip.Entries)
            {
                if (!Parts.Any(entry.Name.EndsWith) || entry.Length < 0 || (room -= entry.Length) < 0) return null;
                if (IsPicture(entry))
                {
                    if (pictures++ == 0 && BitConverter.ToUInt16(Begin(entry, 2)) is not (Jpeg or WebP)) return null;
                    if (PixelsOf(entry) > MostPixels) return null;
                }
                else if (entry.Name.EndsWith("rate.txt"))
                {
                    if (entry.Length > LongestRate) return null;
                    if (float.TryParse(Begin(entry, LongestRate), CultureInfo.InvariantCulture, out var named) && named > 0) rate = named;
                }
            }
            return pictures == 0 ? null : (int)(1000 * pictures / rate);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            return null;                            // whatever is wrong with it, it cannot be played
        }
        finally
        {
            _measuring.Release();
        }

        static byte[] Begin(ZipArchiveEntry entry, int most)
        {
            var bytes = new byte[most];
            using var stream = entry.Open();
            return bytes[..stream.ReadAtLeast(bytes, most, throwOnEndOfStream: false)];
        }
    }

    /// <summary>
    /// How many bytes of a zip lie behind the beginning of its list of names, as its last record says. Below 0 if that record is missing,
    /// or refers to another one, as only in huge files.
    /// </summary>
    private static long LengthOfList(Stream zip)
    {
        const int Record = 22, Disk = 4, Count = 10, Start = 16, LongestComment = ushort.MaxValue;
        var end = new byte[Math.Min(zip.Length, Record + LongestComment)];
        zip.Position = zip.Length - end.Length;
        zip.ReadExactly(end);
        zip.Position = 0;
        var at = end.AsSpan(0, Math.Max(end.Length - Record + 4, 0)).LastIndexOf("PK\x05\x06"u8);
        var isWhole = at >= 0 && BitConverter.ToUInt16(end, at + Disk) == 0 && BitConverter.ToUInt16(end, at + Count) != ushort.MaxValue;
        return isWhole ? zip.Length - BitConverter.ToUInt32(end, at + Start) : -1;
    }

    /// <summary>Width times height, as a JPEG file or a plain WebP file gives it; 0 for a file that the game can't show anyway.</summary>
    private static long PixelsOf(ZipArchiveEntry entry)
    {
        const int Marker = 0xFF, Frame = 0xC0, LastFrame = 0xCF, Scan = 0xDA, SegmentHead = 4;
        using var picture = new BinaryReader(new BufferedStream(entry.Open()));
        try
        {
            if (picture.ReadUInt16() == WebP)
            {
                picture.ReadBytes(WebPSize - sizeof(ushort));
                return (long)(picture.ReadUInt16() & MostAcross) * (picture.ReadUInt16() & MostAcross);
            }
            for (var read = 0; read < LongestPictureHead;)
            {
                if (picture.ReadByte() != Marker) return 0;
                int kind;
                while ((kind = picture.ReadByte()) == Marker && read++ < LongestPictureHead) { }
                if (kind == Scan) return 0;
                var length = Number() - 2;
                if (kind is >= Frame and <= LastFrame and not (0xC4 or 0xC8 or 0xCC))
                {
                    picture.ReadByte();
                    return (long)Number() * Number();
                }
                read += picture.ReadBytes(length).Length + SegmentHead;
            }
            return long.MaxValue;
        }
        catch (EndOfStreamException)
        {
            return 0;
        }

        int Number() => picture.ReadByte() << 8 | picture.ReadByte();
    }

    private static bool IsPicture(ZipArchiveEntry entry) => Pictures.Any(entry.Name.EndsWith);

    [GeneratedRegex(@"\A[A-Za-z0-9_-]{1,64}\.film\z")]
    private static partial Regex PlainName();

    [GeneratedRegex(@"\Amultipart/form-data;\s*boundary=""?([A-Za-z0-9'()+_,./:=?-]{1,70})""?\z", RegexOptions.IgnoreCase)]
    private static partial Regex Boundary();

    [GeneratedRegex(@"Content-Disposition: form-data; name=""?file""?; filename=""?[A-Za-z0-9_-]{1,64}\.film""?(\r|;|\z)",
        RegexOptions.IgnoreCase)]
    private static partial Regex FileOfForm();

    private sealed class Refusal(string status, string message) : Exception(message)
    {
        public string Status => status;
    }

    /// <summary>A request as it comes in.</summary>
    private sealed class Incoming(byte[] begun, Func<Memory<byte>, ValueTask<int>> read)
    {
        private readonly byte[] _buffer = new byte[64 << 10];
        private ReadOnlyMemory<byte> _waiting = begun;

        /// <summary>How much of the body is still to come.</summary>
        public long Left { get; set; }

        /// <summary>The text up to an empty line; null when there is none.</summary>
        public async Task<string?> Head()
        {
            int end;
            while ((end = _waiting.Span.IndexOf("\r\n\r\n"u8)) < 0)
            {
                if (_waiting.Length > LongestHead || await read(_buffer) is not (> 0 and var count)) return null;
                _waiting = (byte[])[.. _waiting.Span, .. _buffer.AsSpan(0, count)];
            }
            var text = Encoding.UTF8.GetString(_waiting.Span[..end]);
            _waiting = _waiting[(end + 4)..];
            Left -= end + 4;
            return text;
        }

        /// <summary>Copies so many bytes of the body.</summary>
        public async Task CopyTo(Stream stream, long length)
        {
            while (length > 0)
            {
                if (_waiting.IsEmpty) _waiting = _buffer.AsMemory(0, await read(_buffer));
                if (_waiting.IsEmpty) throw new Refusal("400 Bad Request", "The film broke off.");
                var next = _waiting[..(int)Math.Min(length, _waiting.Length)];
                await stream.WriteAsync(next);
                (_waiting, length, Left) = (_waiting[next.Length..], length - next.Length, Left - next.Length);
            }
        }

        /// <summary>Reads on to the end of the body, if that is not too far.</summary>
        public async Task Skip(long most)
        {
            Left -= _waiting.Length;
            while (Left > 0 && Left < most && await read(_buffer) is > 0 and var count) Left -= count;
        }
    }
}
