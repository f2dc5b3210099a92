using System.Net;
using System.Net.Sockets;

namespace Lantern.Game.Net;

/// <summary>One connection, not reused after its end. It cuts the received bytes into frames.</summary>
/// <param name="received">Gets every frame, on the receiving thread.</param>
[Lasts(One.Run, "the connection")]
public class MySocket(AddressFamily family, Action<BaseMsg> received)
{
    private const int SendWaitMilliseconds = 2000;
    private const int _receiveLen = 1 << 20;

    // Three seconds, as a lost first packet is sent again after one. In steps, as the socket cannot be closed during a wait.
    private const int LongestCallMilliseconds = 3000, CallStepMilliseconds = 100;

    /// <summary>The address that the player's own client last connected to.</summary>
    public static string connectIp = "";

    public static int port;

    private readonly byte[] _receiveBuffer = new byte[64 << 10];

    // What has arrived of a frame whose end is still to come.
    private readonly FrameCutter _msgTmp = new();

    private readonly Socket _socket = new(family, SocketType.Stream, ProtocolType.Tcp)
    {
        NoDelay = true,
        ReceiveBufferSize = _receiveLen,
        SendTimeout = SendWaitMilliseconds,
    };

    // After disConnect has returned, no frames are handed on: the server sends them again on the next connection.
    private readonly Lock _gate = new();
    private volatile bool _isConnecting;
    private int _framesReceived;

    // The frames to be sent when the server has answered the call; null from then on.
    private readonly Lock _mouth = new();
    private List<ReadOnlyMemory<byte>>? _unsaid = [];

    /// <summary>How long the caller waits for the server's answer. The game stands still meanwhile.</summary>
    protected virtual int ConnectWaitMilliseconds => 20;

    /// <summary>Whether it receives on a thread of its own. That is quickest, but a thousand threads would slow each other.</summary>
    protected virtual bool HasThread => true;

    /// <summary>The talk that this connection carries, if it is to survive a break.</summary>
    public Talk? Talk { get; set; }

    /// <summary>The frames that have left on this connection.</summary>
    public int FramesSent { get; private set; }

    /// <summary>The frames that have arrived on this connection and were handed on.</summary>
    public int FramesReceived => Volatile.Read(ref _framesReceived);

    /// <summary>The port of this end, by which the server knows the connection.</summary>
    public int LocalPort { get; private set; }

    /// <summary>The server has not answered the call yet.</summary>
    public bool IsCalling => _isConnecting && _unsaid != null;

    /// <summary>The server has closed the connection, rather than a network failure or this side.</summary>
    public bool IsEndedByServer { get; private set; }

    /// <summary>True also while a distant server is still being called.</summary>
    public bool isConnected() => _isConnecting;

    public Socket getSocket() => _socket;

    /// <summary>
    /// Connects and starts receiving, or gives up. The socket's own thread waits for a distant server. Frames sent meanwhile go out when
    /// the server answers, and are lost when it does not.
    /// </summary>
    public void BeginConnect(IPAddress address, int _port)
    {
        try
        {
            Call(new IPEndPoint(address, _port));
            _isConnecting = IsAnswered(ConnectWaitMilliseconds) || HasThread;
            if (!_isConnecting) MyDebug.Log("connect Time Out");
        }
        catch (Exception error) when (error is SocketException or ArgumentOutOfRangeException)
        {
            MyDebug.LogError("MySocket Connect Exception: " + error.Message);
        }
        if (_isConnecting) BeginReceive();
        else disConnect();
    }

    /// <summary>Sends a frame; false when it is lost with the connection. The next connection sends a talk's frames again.</summary>
    public bool Send(BaseMsg msg) => Send(Talk?.Say(msg) ?? msg.Written) || Talk != null && Wire.Talk.Counts(msg);

    /// <summary>Sends a finished frame; false when it could not leave.</summary>
    public bool Send(ReadOnlyMemory<byte> frame)
    {
        try
        {
            lock (_mouth)
            {
                if (IsCalling) _unsaid!.Add(frame.ToArray());
                else _socket.Send(frame.Span);
            }
            FramesSent++;
            return true;
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            if (_isConnecting) Log.Write(Log.Warning, "The connection ends: " + error.Message);
            disConnect();
            return false;
        }
    }

    /// <param name="dropsUnsent">Drops what the network has not taken yet. Otherwise it still arrives when the network is back.</param>
    public void disConnect(bool dropsUnsent = false)
    {
        bool wasUp;
        lock (_gate) (wasUp, _isConnecting) = (_isConnecting && !IsCalling, false);
        try
        {
            if (wasUp && dropsUnsent) _socket.LingerState = new LingerOption(true, 0);
            else if (wasUp) _socket.Shutdown(SocketShutdown.Both);
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            MyDebug.LogWarning("MySocket disConnect Exception: " + error.Message);
        }
        _socket.Dispose();
    }

    private void Call(IPEndPoint server)
    {
        _socket.Blocking = false;
        try
        {
            _socket.Connect(server);
        }
        catch (SocketException error) when (error.SocketErrorCode is SocketError.WouldBlock or SocketError.InProgress)
        {
            // The answer is on its way.
        }
    }

    // Waits on the socket itself, so a busy thread pool cannot eat up the time.
    private bool IsAnswered(int milliseconds)
    {
        if (!_socket.Poll(TimeSpan.FromMilliseconds(milliseconds), SelectMode.SelectWrite)) return false;
        var failure = (int)_socket.GetSocketOption(SocketOptionLevel.Socket, SocketOptionName.Error)!;
        if (failure != 0) throw new SocketException(failure);
        _socket.Blocking = true;
        MyDebug.Log($"connected! {_socket.RemoteEndPoint}");
        LocalPort = ((IPEndPoint)_socket.LocalEndPoint!).Port;
        lock (_mouth)
        {
            _unsaid!.ForEach(frame => _socket.Send(frame.Span));
            _unsaid = null;
        }
        return true;
    }

    private void BeginReceive()
    {
        if (HasThread) new Thread(() => _ = ReceiveCallBack()) { IsBackground = true, Name = "Socket receiver" }.Start();
        else _ = ReceiveCallBack();
    }

    // Hands on the whole frames among what has come.
    private void onReceiveCallback(int count)
    {
        _msgTmp.Add(_receiveBuffer.AsSpan(0, count));
        while (_msgTmp.Next() is { } frame)
        {
            lock (_gate)
            {
                if (!_isConnecting) return;
                Talk?.Hear(frame);
                received(frame);
                Interlocked.Increment(ref _framesReceived);
            }
        }
    }

    private async Task ReceiveCallBack()
    {
        try
        {
            for (var waited = ConnectWaitMilliseconds; IsCalling && !IsAnswered(CallStepMilliseconds); waited += CallStepMilliseconds)
                if (waited >= LongestCallMilliseconds) throw new SocketException((int)SocketError.TimedOut);
            while ((HasThread ? _socket.Receive(_receiveBuffer) : await _socket.ReceiveAsync(_receiveBuffer)) is > 0 and var count)
                onReceiveCallback(count);
            IsEndedByServer = _isConnecting;
            if (IsEndedByServer) MyDebug.Log("服务器关闭连接");
        }
        catch (FrameException error)
        {
            Log.Write(Log.Error, "The connection ends: " + error.Message);
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            if (_isConnecting) Log.Write(Log.Warning, "The connection ends: " + error.Message);
        }
        disConnect();
    }
}
