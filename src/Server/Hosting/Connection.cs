using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Lantern.Server;

/// <summary>One client's socket. Sending never blocks: a client that does not read what it is sent loses its connection.</summary>
internal sealed class Connection(Socket socket)
{
    private const int LongestRequest = 64 << 10;
    private const int MostWaitingFrames = 4096, MostWaitingBytes = 4 << 20;
    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(2), ForAFile = TimeSpan.FromSeconds(25);
    private const int Film = 1 << 20, Piece = 64 << 10;

    // A client may be ahead by the requests of so many milliseconds, since it sends many at once when it enters or comes back.
    private const double MostAhead = 5000;

    /// <summary>How long a film may take to be sent or received.</summary>
    public static readonly TimeSpan ForAFilm = TimeSpan.FromMinutes(5);

    private readonly Channel<ReadOnlyMemory<byte>> _outgoing = Channel.CreateBounded<ReadOnlyMemory<byte>>(MostWaitingFrames);
    private readonly CancellationTokenSource _abort = new();
    private long _heardAt = Environment.TickCount64, _askedAt = Environment.TickCount64;
    private volatile bool _isHandling;
    private double _nextTurn;
    private Stream? _file;
    private int _framesHandled, _waitingBytes;

    public IPEndPoint Local { get; } = (IPEndPoint)socket.LocalEndPoint!;
    public IPEndPoint Remote { get; } = (IPEndPoint)socket.RemoteEndPoint!;

    /// <summary>Who is at the other end.</summary>
    public Session Session { get; set; } = null!;

    public bool IsOpen { get; private set; } = true;

    /// <summary>It was opened to send or fetch a file over HTTP.</summary>
    public bool CarriesFile { get; private set; }

    public int FramesSent { get; private set; }

    /// <summary>A frame counts as handled only once its answer counts as sent, so read this before <see cref="FramesSent"/>.</summary>
    public int FramesHandled => Volatile.Read(ref _framesHandled);

    /// <summary>How long ago it was opened, or last asked for something.</summary>
    public TimeSpan Age => TimeSpan.FromMilliseconds(Environment.TickCount64 - _askedAt);

    /// <summary>How long nothing has come from the client. Zero while the server has not yet handled all that has come.</summary>
    public TimeSpan Silence =>
        _isHandling || HasUnread ? TimeSpan.Zero : TimeSpan.FromMilliseconds(Environment.TickCount64 - Volatile.Read(ref _heardAt));

    private bool HasUnread
    {
        get
        {
            try
            {
                return socket.Available > 0;
            }
            catch (Exception error) when (IsEnd(error))
            {
                return false;
            }
        }
    }

    /// <summary>The client has asked for something, or still waits for an answer.</summary>
    public void NoteRequest() => _askedAt = Environment.TickCount64;

    public void CountHandled() => Interlocked.Increment(ref _framesHandled);

    /// <summary>Makes a client wait if it has sent more than so many requests a second for longer than a moment.</summary>
    public Task TakeTurn(int perSecond)
    {
        var now = Environment.TickCount64;
        _nextTurn = Math.Max(_nextTurn, now) + 1000.0 / perSecond;
        return _nextTurn > now + MostAhead ? Task.Delay((int)(_nextTurn - now - MostAhead) + 1) : Task.CompletedTask;
    }

    /// <summary>
    /// Hands every received frame to <paramref name="handle"/>, one after another, until the connection ends. A client that speaks HTTP
    /// gets a file instead.
    /// </summary>
    public async Task Serve(Func<BaseMsg, Task> handle, ServerLog log, MediaFiles files, Func<bool> isPlayer)
    {
        var writing = Write();
        var buffer = new byte[8 << 10];
        var (cutter, patience, isFirst) = (new FrameCutter(LongestRequest), Farewell, true);
        try
        {
            while (await socket.ReceiveAsync(buffer, _abort.Token) is > 0 and var count)
            {
                Volatile.Write(ref _heardAt, Environment.TickCount64);
                if (isFirst && MediaFiles.IsRequest(buffer.AsSpan(0, count)))
                {
                    CarriesFile = true;
                    var visitor = new Visitor(Remote.Address, isPlayer(), $"{Local}");
                    (var head, _file) = await files.Answer(buffer[..count], into => socket.ReceiveAsync(into, _abort.Token), visitor);
                    Send(head);
                    patience = _file?.Length > Film ? ForAFilm : ForAFile;
                    break;
                }
                isFirst = false;
                cutter.Add(buffer.AsSpan(0, count));
                _isHandling = true;
                while (cutter.Next() is { } frame) await handle(frame);
                Volatile.Write(ref _heardAt, Environment.TickCount64);
                _isHandling = false;
            }
        }
        catch (FrameException error)
        {
            log.Warn($"{Remote} is disconnected: {error.Message}");
        }
        catch (Exception error) when (IsEnd(error))
        {
            // The client is gone, or we closed the connection ourselves.
        }
        finally
        {
            Close(patience);
            await writing;
            _file?.Dispose();
            socket.Dispose();
        }
    }

    public void Send(ReadOnlyMemory<byte> frame)
    {
        if (Interlocked.Add(ref _waitingBytes, frame.Length) <= MostWaitingBytes && _outgoing.Writer.TryWrite(frame)) FramesSent++;
        else if (IsOpen) Abort();
    }

    /// <summary>Ends the connection once what was sent has left.</summary>
    public void Close() => Close(Farewell);

    /// <summary>Ends the connection now.</summary>
    public void Abort()
    {
        Close();
        socket.Dispose();
    }

    private void Close(TimeSpan patience)
    {
        IsOpen = false;
        if (_outgoing.Writer.TryComplete()) _abort.CancelAfter(patience);
    }

    private async Task Write()
    {
        try
        {
            await foreach (var frame in _outgoing.Reader.ReadAllAsync(_abort.Token))
            {
                await Write(frame);
                Interlocked.Add(ref _waitingBytes, -frame.Length);
            }

            // A file is sent as fast as the client takes it, and only one piece at a time is in memory.
            var piece = new byte[_file == null ? 0 : Piece];
            while (_file != null && await _file.ReadAsync(piece, _abort.Token) is > 0 and var count) await Write(piece.AsMemory(0, count));
            socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception error) when (IsEnd(error) || error is IOException)
        {
            Abort();
        }

        async Task Write(ReadOnlyMemory<byte> bytes)
        {
            for (var sent = 0; sent < bytes.Length;) sent += await socket.SendAsync(bytes[sent..], _abort.Token);
        }
    }

    private static bool IsEnd(Exception error) => error is SocketException or ObjectDisposedException or OperationCanceledException;
}
