using System.Net;

namespace Lantern.Game.App;

/// <summary>Owns the one connection to the game's servers.</summary>
public class SocketClient : Component
{
    public const string SOCKET_RECONNECT = NetEvents.SOCKET_RECONNECT;

    private IPAddress? _ipAddr;
    private int _port;
    private SocketMsgList _messages = null!;

    /// <summary>Null until the start-up has made it.</summary>
    public static SocketClient getInstance { get; private set; } = null!;

    /// <summary>The present connection, up or down.</summary>
    public MySocket? _mySocket { get; private set; }

    public static SocketClient GetInstance() => getInstance;

    /// <summary>Whether the text is a dotted IPv4 address.</summary>
    public static bool isIp(string ip) =>
        ip.Split('.') is { Length: 4 } parts && parts.All(part => part.All(char.IsAsciiDigit) && byte.TryParse(part, out _));

    protected override void OnMade()
    {
        if (getInstance.Alive()) return;
        getInstance = this;
        DispatchMethod.Carrier = message => send(message);
        Node.Survives = true;
        _messages = Node.Add<SocketMsgList>();
        DispatchMethod.registerEvent(SOCKET_RECONNECT, ReconnetMethod);
    }

    protected override void OnGone()
    {
        Leave();
    }

    public bool isConnected() => _mySocket?.isConnected() == true;

    /// <summary>True when the device has no network that could reach the address.</summary>
    public bool checkConnect(string ip, int port) =>
        !Device.Online && !(IPAddress.TryParse(ip, out var address) && IPAddress.IsLoopback(address));

    /// <summary>
    /// Closes the present connection and opens one to a numeric address; returns soon, connected or not. A distant server counts as
    /// connected while it is still being called.
    /// </summary>
    public void connect(string? ip, int port)
    {
        if (string.IsNullOrEmpty(ip))
        {
            MyDebug.LogError("The wrong IP address?");
            return;
        }
        if (checkConnect(ip, port)) return;
        MyDebug.Log($"connect server={ip} port={port}");
        _port = port;
        if (!IPAddress.TryParse(ip, out _ipAddr)) MyDebug.LogError("The wrong IP address?");
        reconnect();
    }

    /// <summary>Connects again to the address last used.</summary>
    public void reconnect()
    {
        disConnect();
        _messages.DropUnsent();
        if (_ipAddr == null) return;
        _mySocket = new MySocket(_ipAddr.AddressFamily, _messages.pushBytes);
        SDKTipsWindow.Trace($"--- 服务器-->{_ipAddr}");
        SDKTipsWindow.Trace($"---端口-->{_port}");
        _mySocket.BeginConnect(_ipAddr, _port);
        if (isConnected()) (MySocket.connectIp, MySocket.port) = (_ipAddr.ToString(), _port);
        MyDebug.Log($"connect ip:{_ipAddr} port:{_port}connect's result{isConnected()}");
    }

    public void ReconnetMethod(object? _) => reconnect();

    /// <summary>Sends a generated frame at once or through the queue, where it waits while the connection is down.</summary>
    public void send(BaseMsg msg, bool sendDirect = true)
    {
        if (!isConnected()) MyDebug.LogError("发送断网");
        else if (sendDirect && !_messages.MustWait(msg) && _mySocket!.Send(msg)) return;
        _messages.writeSendMsg(msg);
    }

    /// <summary>Tells the world that the player leaves, and closes the connection. One that closes without that counts as broken.</summary>
    public void Leave()
    {
        _messages.EndTalk();
        _mySocket?.disConnect();
        disConnect();
        _messages.DropReceived();
    }

    /// <summary>Drops the connection and what it has not sent yet: a login among that must not end the one that follows.</summary>
    public void disConnect()
    {
        _mySocket?.disConnect(dropsUnsent: true);
        _mySocket = null;
    }
}
