using System.Net;
using System.Net.Sockets;
using Lantern.Lua;

namespace Lantern.Robots;

/// <summary>A received frame; an event has its name and its values, texts without their terminator.</summary>
public sealed record Heard(BaseMsg Frame, string Name, List<object> Values)
{
    /// <summary>Names for the frames that are not events.</summary>
    public const string Properties = "(properties)", Address = "(address)", Talk = "(talk)";

    public int Int(Index index) => Convert.ToInt32(Values[index]);

    public string Text(int index) => (string)Values[index];
}

/// <summary>One connection of a robot to a server on this machine. It reads only when it waits for something.</summary>
public sealed class RobotLine(EventTable events) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    private readonly FrameCutter _cutter = new();
    private readonly byte[] _buffer = new byte[8 << 10];

    /// <summary>The client version that the robot claims to have.</summary>
    public string Version { get; set; } = "robot";

    /// <summary>How many frames it has read, as its side of a <see cref="Wire.Talk"/> counts them.</summary>
    public int FramesHeard { get; private set; }

    /// <summary>The event ids of the main script.</summary>
    public static EventTable ReadEvents(string contentFolder)
    {
        using var tables = new DesignTables(Path.Combine(contentFolder, "scripts"));
        var table = new EventTable();
        foreach (var (name, id) in tables.EventIds) table.AddEvent(name, id);
        return table;
    }

    /// <param name="from">Another address of this machine, so that the call looks like a stranger's.</param>
    public static async Task<RobotLine> Connect(EventTable events, int port, IPAddress? from = null)
    {
        var line = new RobotLine(events);
        if (from != null) line._socket.Bind(new IPEndPoint(from, 0));
        await line._socket.ConnectAsync(IPAddress.Loopback, port);
        return line;
    }

    public Task Send(string name, params object[] values) =>
        Send(CRPCMsg.Encode(events.GetEventId(name), [DateTime.Now.Ticks.ToString(), Version, .. values]).Written);

    public async Task Send(ReadOnlyMemory<byte> bytes)
    {
        for (var sent = 0; sent < bytes.Length;) sent += await _socket.SendAsync(bytes[sent..]);
    }

    /// <summary>Tells the server that nothing more will come.</summary>
    public void StopSending() => _socket.Shutdown(SocketShutdown.Send);

    /// <summary>The next frame; none once the connection has ended.</summary>
    /// <exception cref="OperationCanceledException">The server stays silent.</exception>
    public async Task<Heard?> Next()
    {
        using var patience = new CancellationTokenSource(Patience);
        BaseMsg? frame;
        while ((frame = _cutter.Next()) is null or { msgCls: Frames.ControlClass, msgId: Frames.HeartbeatId })
        {
            if (frame != null) continue;
            var count = await Receive(patience.Token);
            if (count == 0) return null;
            _cutter.Add(_buffer.AsSpan(0, count));
        }
        if (frame.msgCls == Frames.ControlClass) return new Heard(frame, Heard.Talk, []);
        FramesHeard++;
        if (frame.msgCls != Frames.RpcClass)
            return new Heard(frame, frame.msgId == Frames.AddressId ? Heard.Address : Heard.Properties, []);
        var message = new CRPCMsg(frame);
        message.readMsg();
        var values = message.paramValue.ConvertAll(value => value is string text ? text.TrimEnd('\0') : value);
        return new Heard(frame, events.GetEventName(message.eventId) ?? "", values);
    }

    /// <summary>All frames up to and including the next of this name.</summary>
    public async Task<List<Heard>> Until(string name)
    {
        var heard = new List<Heard>();
        do heard.Add(await Next() ?? throw new IOException($"The connection ended before {name}."));
        while (heard[^1].Name != name);
        return heard;
    }

    /// <summary>Until the server has closed the connection.</summary>
    public async Task UntilClosed()
    {
        while (await Next() != null) { }
    }

    public async Task<Heard> Ask(string request, string reply, params object[] values)
    {
        await Send(request, values);
        return (await Until(reply))[^1];
    }

    public void Dispose() => _socket.Dispose();

    private async Task<int> Receive(CancellationToken patience)
    {
        try
        {
            return await _socket.ReceiveAsync(_buffer, patience);
        }
        catch (SocketException error) when (error.SocketErrorCode == SocketError.ConnectionReset)
        {
            return 0;
        }
    }
}
