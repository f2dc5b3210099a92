using System.Net;
using System.Text;

namespace Lantern.Server;

/// <summary>Somebody who fetches a file or brings one.</summary>
/// <param name="Plays">Somebody at the same address is in the world.</param>
/// <param name="Host">The server's address as the visitor sees it, for requests that do not name it.</param>
internal sealed record Visitor(IPAddress Address, bool Plays, string Host);

/// <summary>
/// Serves the pictures and sounds that questions name by their files, on the game's own port and over HTTP: those in the folder "media" of
/// the content, and the game's own sounds. Films of players go through <see cref="FilmFiles"/>.
/// </summary>
/// <param name="mayFetch">Whether a visitor may fetch a film: some have to be paid for.</param>
internal sealed class MediaFiles(string contentFolder, FilmFiles films, Func<string, Visitor, bool> mayFetch)
{
    private const string Bytes = "application/octet-stream";
    private const string Lookup = "/resouce/url/1/", Download = "/media/";

    // A page of questions fetches all its sounds at once, and friends behind one router share their address.
    private const int MostAtOnce = 8;

    private readonly Shares _readers = new(MostAtOnce);

    private static readonly string[] Pictures = [".png", ".jpg", ".jpeg", ".webp"], Sounds = [".ogg", ".wav"];

    private readonly Lazy<Dictionary<string, string>> _sounds = new(() =>
        Directory.EnumerateFiles(Path.Combine(contentFolder, "sound"), "*.ogg", SearchOption.AllDirectories)
            .DistinctBy(Path.GetFileNameWithoutExtension).ToDictionary(file => Path.GetFileNameWithoutExtension(file)));

    public static bool IsRequest(ReadOnlySpan<byte> received) => received.StartsWith("GET "u8) || received.StartsWith("POST "u8);

    /// <summary>
    /// Answers a request whose first bytes have come; <paramref name="read"/> brings more. The file, if any, follows the answer's head.
    /// </summary>
    public async Task<(byte[] Head, Stream? File)> Answer(byte[] begun, Func<Memory<byte>, ValueTask<int>> read, Visitor visitor) =>
        begun.AsSpan().StartsWith("POST "u8)
            ? (await films.Receive(begun, read, lines => HostIn(lines, visitor.Host), visitor), null)
            : await Answer(Encoding.ASCII.GetString(begun), visitor);

    /// <summary>
    /// A lookup tells where a file can be fetched, as {"code":"200","_data":"http://…"}. No name leads out of the two folders.
    /// </summary>
    private async Task<(byte[] Head, Stream? File)> Answer(string request, Visitor visitor)
    {
        var lines = request.Split("\r\n");
        if (lines[0].Split(' ') is not ["GET", var path, ..]) return (Response("400 Bad Request", "text/plain", []), null);
        var host = HostIn(lines, visitor.Host);
        if (path.StartsWith(Lookup, StringComparison.Ordinal))
        {
            var key = path[Lookup.Length..];
            var answer = Find(key) == null ? """{"code":"404"}"""
                : $$"""{"code":"200","_data":"http://{{host}}{{Download}}{{key}}"}""";
            return (Response("200 OK", "application/json", Encoding.UTF8.GetBytes(answer)), null);
        }
        var found = path.StartsWith(Download, StringComparison.Ordinal) ? Find(path[Download.Length..])
            : films.FindPassed(path) is { } film && mayFetch(path, visitor) ? film : null;
        if (found == null || await Opened(found, visitor.Address) is not { } file)
            return (Response("404 Not Found", "text/plain", []), null);
        var length = file.Length;
        if (StartIn(lines) is not (> 0 and var start) || start >= length) return (Head("200 OK", Bytes, length), file);
        file.Position = start;
        return (Head("206 Partial Content", Bytes, length - start, $"Content-Range: bytes {start}-{length - 1}/{length}\r\n"), file);
    }

    // Null for a file that has just been deleted.
    private async Task<Stream?> Opened(string path, IPAddress reader)
    {
        var turn = await _readers.Take(reader);
        try
        {
            return new LentFile(path, turn);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            turn.Dispose();
            return null;
        }
    }

    // A client whose download broke off asks for the rest.
    private static long StartIn(string[] lines) =>
        Array.Find(lines, line => line.StartsWith("Range: bytes=", StringComparison.OrdinalIgnoreCase)) is { } range
        && range.EndsWith('-') && long.TryParse(range["Range: bytes=".Length..^1], out var start) ? start : 0;

    private static string HostIn(string[] lines, string host)
    {
        var named = Array.Find(lines, line => line.StartsWith("Host: ", StringComparison.OrdinalIgnoreCase))?[6..];
        return named != null && Uri.CheckHostName(named.Split(':')[0]) != UriHostNameType.Unknown ? named : host;
    }

    // A question may name a sound as MP3; it is sent in a format that the client can play.
    private string? Find(string key)
    {
        var name = Uri.UnescapeDataString(key);
        if (name.AsSpan().ContainsAny("/\\:\0") || name.StartsWith('.')) return null;
        var (stem, kind) = (Path.GetFileNameWithoutExtension(name), Path.GetExtension(name).ToLowerInvariant());
        var isSound = kind == ".mp3" || Sounds.Contains(kind);
        var files = isSound ? Sounds.Select(ending => stem + ending) : Pictures.Contains(kind) ? [name] : [];
        return files.Select(file => Path.Combine(contentFolder, "media", file)).FirstOrDefault(File.Exists)
            ?? (isSound ? _sounds.Value.GetValueOrDefault(stem) : null);
    }

    public static byte[] Response(string status, string kind, byte[] body) => [.. Head(status, kind, body.Length), .. body];

    private static byte[] Head(string status, string kind, long length, string more = "") => Encoding.ASCII.GetBytes(
        $"HTTP/1.1 {status}\r\nContent-Type: {kind}\r\nContent-Length: {length}\r\n{more}Connection: close\r\n\r\n");

    /// <summary>A file that ends its reader's turn when it is closed.</summary>
    private sealed class LentFile(string path, IDisposable turn)
        : FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, 1, useAsync: true)
    {
        protected override void Dispose(bool disposing)
        {
            base.Dispose(disposing);
            turn.Dispose();
        }
    }
}
