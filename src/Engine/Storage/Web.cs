/*
 * Runs GET and POST requests on pool threads and hands the outcome to the stage that was current
 * when the request began. A Transfer starts in its constructor: Fetch sends the request and fills
 * Status, Size, Bytes and Error, ReadAll collects the body, and after that the callback is posted.
 * Fetch turns exceptions into Error, so a failed request reports as well. One token source serves
 * both the time limits and Stop.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net.Http.Headers;

namespace Lantern.Engine;

/// <summary>HTTP requests that run in the background and report on the main thread.</summary>
public static class Web
{
    public static Transfer Get(string address, Action<Transfer> done) => new(address, null, done);

    /// <summary>
    /// The stream is read in the background, so it must stay open until the transfer has ended. A
    /// content type that does not parse throws here, at the caller, and not through Error.
    /// </summary>
    public static Transfer Post(string address, Stream body, long length, Action<Transfer> done, string? contentType = null)
    {
        var content = new StreamContent(body);
        content.Headers.ContentLength = length;
        if (contentType != null) content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new Transfer(address, content, done);
    }

    internal static bool IsAddress(string address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && uri.Scheme is "http" or "https";
}

/// <summary>One request. It went well if <see cref="Error"/> is empty; a stopped one never reports.</summary>
public sealed class Transfer
{
    private const long Largest = 512L << 20;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    private readonly CancellationTokenSource _cancel = new();
    private bool _stopped;

    internal Transfer(string address, HttpContent? body, Action<Transfer> done)
    {
        // Read before the task starts, so the report goes to the stage that asked, even if another
        // is current by then.
        var stage = Stage.Current;
        Task.Run(async () =>
        {
            await Fetch(address, body);
            stage.Post(() =>
            {
                // Looked at when the report runs, not when the request ends, so a Stop between the
                // two still holds it back.
                if (!_stopped) done(this);
            });
        });
    }

    /// <summary>The HTTP status; 0 if no answer came.</summary>
    public int Status { get; private set; }

    public byte[] Bytes { get; private set; } = [];
    public string Error { get; private set; } = "";
    public long Received { get; private set; }

    /// <summary>The announced length; 0 while it is unknown.</summary>
    public long Size { get; private set; }

    public void Stop()
    {
        _stopped = true;
        _cancel.Cancel();
    }

    private async Task Fetch(string address, HttpContent? body)
    {
        try
        {
            if (!Web.IsAddress(address, out var uri)) throw new HttpRequestException($"\"{address}\" is no web address");
            using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, uri) { Content = body };
            // Limits the wait for the headers: 20 s for a GET, 20 × 15 = 300 s for a POST, which
            // sends its body in that time. ReadAll starts a new 20 s after each block, so a
            // download may take long as long as data keeps coming.
            _cancel.CancelAfter(body == null ? Patience : Patience * 15);
            using var answer = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _cancel.Token);
            (Status, Size) = ((int)answer.StatusCode, answer.Content.Headers.ContentLength ?? 0);
            // Status is already set when this throws: a 404 leaves Status 404, a filled Error and
            // empty Bytes.
            answer.EnsureSuccessStatusCode();
            Bytes = await ReadAll(await answer.Content.ReadAsStreamAsync(_cancel.Token));
        }
        catch (Exception error)                     // whatever it is, the caller waits to be told
        {
            Error = error is OperationCanceledException ? "The host does not answer." : error.Message;
        }
    }

    private async Task<byte[]> ReadAll(Stream stream)
    {
        using var all = new MemoryStream();
        var buffer = new byte[1 << 16];
        while (await stream.ReadAsync(buffer, _cancel.Token) is > 0 and var count)
        {
            _cancel.CancelAfter(Patience);
            all.Write(buffer, 0, count);
            Received = all.Length;
            if (Received > Largest) throw new IOException("The answer is too large.");
        }
        return all.ToArray();
    }
}
