using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Lantern.Server;

/// <summary>
/// The films that players share. They come over HTTP on the game's own port, each as the one file of a form, and are handed out
/// again. The server names them itself and keeps them in one folder; no name leads out of it.
/// </summary>
/// <param name="reviews">New films wait until the server's owner moves them up from the folder "waiting".</param>
internal sealed partial class FilmFiles(string folder, bool reviews)
{
    /// <summary>What the owner thinks of a film.</summary>
    public const int Waiting = 0, Passed = 1, Refused = 2;

    public const string Upload = "/videotest", Download = "/videodown?path=";
    public const int Largest = 80 << 20;

    private readonly string _waiting = Path.Combine(folder, "waiting");

    private const int RoomForTheForm = 4 << 10, LongestHead = 16 << 10;
    private const float UsualRate = 12;
    private const long LargestFolder = 4L << 30, LargestUnpacked = 512L << 20;

    private static readonly TimeSpan Patience = TimeSpan.FromHours(1);
    private static readonly string[] Parts = [".jpg", ".jpeg", ".ogg", "rate.txt"];

    private string Inbox => reviews ? _waiting : folder;

    /// <summary>The file behind an address that <see cref="Receive"/> gave out.</summary>
    public string? Find(string address) => FindPassed(address) ?? In(_waiting, address);

    /// <summary>The same, if everybody may have it.</summary>
    public string? FindPassed(string address) => In(folder, address);

    /// <summary>Links to other places are nobody's to judge.</summary>
    public int StateOf(string address) =>
        NameIn(address) == null || FindPassed(address) != null ? Passed : In(_waiting, address) != null ? Waiting : Refused;

    /// <summary>Of a kept film: bytes and thousandths of a second.</summary>
    public static (int Size, int Length) Measure(string file)
    {
        using var zip = ZipFile.OpenRead(file);
        using var text = zip.GetEntry("rate.txt") is { } entry ? new StreamReader(entry.Open()) : null;
        var rate = float.TryParse(text?.ReadToEnd(), CultureInfo.InvariantCulture, out var named) && named > 0 ? named : UsualRate;
        return ((int)new FileInfo(file).Length, (int)(1000 * zip.Entries.Count(IsPicture) / rate));
    }

    public void Delete(string address)
    {
        if (Find(address) is { } file) File.Delete(file);
    }

    /// <summary>Deletes what was sent and then never shown to anybody.</summary>
    public void Sweep(HashSet<string> shown)
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*.film", SearchOption.AllDirectories))
            if (file.LastWriteTimeUtc < DateTime.UtcNow - Patience && !shown.Contains(Download + file.Name)) file.Delete();
    }

    /// <summary>Takes in a film and answers with its address, or says why not.</summary>
    /// <param name="begun">What has been received already.</param>
    /// <param name="isPlayer">Whether somebody plays at the sender's address; nobody else leaves files here.</param>
    public async Task<byte[]> Receive(byte[] begun, Func<Memory<byte>, ValueTask<int>> read, Func<string[], string> host, bool isPlayer)
    {
        var body = new Incoming(begun, read);
        try
        {
            var lines = (await body.Head() ?? throw new Refusal("400 Bad Request", "The request has no end.")).Split("\r\n");
            if (!long.TryParse(Header(lines, "Content-Length"), out var length) || length < 0)
                throw new Refusal("411 Length Required", "The request does not say how long it is.");
            body.Left = length;
            if (lines[0].Split(' ') is not ["POST", Upload, ..]) throw new Refusal("404 Not Found", "Films are not taken in here.");
            if (!isPlayer) throw new Refusal("403 Forbidden", "Only who plays here may share films.");
            if (length > Largest + RoomForTheForm) throw new Refusal("413 Content Too Large", "A film may have 80 MiB at most.");
            if (Boundary().Match(Header(lines, "Content-Type")) is not { Success: true } boundary)
                throw new Refusal("415 Unsupported Media Type", "Send the film as the file of a form.");
            var name = await Store(body, Encoding.ASCII.GetBytes($"\r\n--{boundary.Groups[1].Value}--\r\n"));
            return MediaFiles.Response("200 OK", "text/plain", Encoding.ASCII.GetBytes($"http://{host(lines)}{Download}{name}\n"));
        }
        catch (Refusal refusal)
        {
            // Who is cut off while he still sends never reads the answer.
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

    private async Task<string> Store(Incoming body, byte[] end)
    {
        var form = await body.Head() ?? throw new Refusal("400 Bad Request", "The form has no file.");
        if (!FileOfForm().IsMatch(form)) throw new Refusal("400 Bad Request", "The file needs a plain name that ends in .film.");
        if (body.Left <= end.Length) throw new Refusal("400 Bad Request", "The film is empty.");
        var name = $"{RandomNumberGenerator.GetHexString(24, lowercase: true)}.film";
        var file = Path.Combine(Inbox, name);
        try
        {
            Directory.CreateDirectory(Inbox);
            var kept = new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(other => other.Length);
            if (kept + body.Left > LargestFolder) throw new IOException("The folder is full.");
            await using (var part = File.Create(file + ".part"))
            {
                await body.CopyTo(part, body.Left - end.Length);
                var last = new MemoryStream();
                await body.CopyTo(last, end.Length);
                if (!last.ToArray().AsSpan().SequenceEqual(end)) throw new Refusal("400 Bad Request", "The form holds more than one film.");
            }
            if (!IsFilm(file + ".part")) throw new Refusal("415 Unsupported Media Type", "That is no film.");
            File.Move(file + ".part", file);
            return name;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new Refusal("507 Insufficient Storage", "There is no room for more films.");
        }
        finally
        {
            File.Delete(file + ".part");
        }
    }

    // A zip of JPEG pictures, perhaps with a sound track and the rate.
    private static bool IsFilm(string file)
    {
        try
        {
            using var zip = ZipFile.OpenRead(file);
            var pictures = zip.Entries.Where(IsPicture).ToList();
            if (pictures.Count == 0 || zip.Entries.Sum(entry => entry.Length) > LargestUnpacked) return false;
            using var first = pictures[0].Open();
            return zip.Entries.All(entry => Parts.Any(entry.Name.EndsWith)) && (first.ReadByte(), first.ReadByte()) == (0xFF, 0xD8);
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    private static bool IsPicture(ZipArchiveEntry entry) => entry.Name.EndsWith(".jpg") || entry.Name.EndsWith(".jpeg");

    [GeneratedRegex(@"\A[A-Za-z0-9_-]{1,64}\.film\z")]
    private static partial Regex PlainName();

    [GeneratedRegex(@"\Amultipart/form-data;\s*boundary=""?([A-Za-z0-9'()+_,./:=?-]{1,70})""?\z", RegexOptions.IgnoreCase)]
    private static partial Regex Boundary();

    [GeneratedRegex(@"Content-Disposition: form-data; name=""?file""?; filename=""?[A-Za-z0-9_-]{1,64}\.film""?(\r|;|\z)", RegexOptions.IgnoreCase)]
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

        /// <summary>Hands on so many bytes of the body.</summary>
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
