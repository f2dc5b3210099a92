using System.Net;
using System.Net.Http.Headers;

namespace Lantern.Game.Features.Videos;

/// <summary>Fetches a large file piece by piece into a file. It continues what an earlier try has left there.</summary>
/// <param name="timeout">Milliseconds without an answer after which it fails.</param>
public class HTTPDownLoad(string url, string path, int timeout)
{
    public const int Failed = -1, Complete = 1;

    private const int Piece = 4096;

    private volatile bool _stopped;

    public float Progress { get; private set; }

    /// <summary>0 while it goes on, and after a stop.</summary>
    public int Status { get; private set; }

    public string Error { get; private set; } = "";
    public long TotalLength { get; private set; }

    /// <summary>Begins in the background.</summary>
    public Task DownLoad() => Task.Run(async () =>
    {
        try
        {
            await Fetch();
            if (Progress == 1) Status = Complete;
        }
        catch (Exception error) when (error is IOException or HttpRequestException or OperationCanceledException
            or TimeoutException or UnauthorizedAccessException or InvalidOperationException)
        {
            (Error, Status) = (error.Message, Failed);
        }
    });

    public void Close() => _stopped = true;

    private async Task Fetch()
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromMilliseconds(timeout) };
        await using var file = new FileStream(path, FileMode.OpenOrCreate);
        using var request = new HttpRequestMessage(HttpMethod.Get, url) { Headers = { Range = new RangeHeaderValue(file.Length, null) } };
        using var answer = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead);
        answer.EnsureSuccessStatusCode();

        // A server that sends the whole file again has nothing to add, or does not support pieces.
        var isRest = answer.StatusCode == HttpStatusCode.PartialContent;
        TotalLength = isRest ? answer.Content.Headers.ContentRange!.Length ?? 0 : answer.Content.Headers.ContentLength ?? 0;
        if (!isRest && TotalLength == file.Length)
        {
            Progress = 1;
            return;
        }
        if (!isRest) file.SetLength(0);
        file.Position = file.Length;
        await using var pieces = await answer.Content.ReadAsStreamAsync();
        var buffer = new byte[Piece];
        while (!_stopped && await pieces.ReadAsync(buffer).AsTask().WaitAsync(client.Timeout) is > 0 and var count)
        {
            await file.WriteAsync(buffer.AsMemory(0, count));
            Progress = (float)file.Position / TotalLength;
        }
    }
}
