using System.Net;

namespace Lantern.Game.Debug;

/// <summary>The connection of one robot.</summary>
public class PressueTestSocketClient : Component
{
    private MyPressueSocket? _socket;
    private (string Ip, int Port) _server;

    public bool isConnected() => _socket?.isConnected() == true;

    /// <summary>Connects on another thread: many robots calling a dead server would stop the scene.</summary>
    public void connect(string ip, int port)
    {
        disConnect();
        if (!IPAddress.TryParse(ip, out var address))
        {
            Log.Write(Log.Error, "The wrong IP address?");
            return;
        }
        _server = (ip, port);
        var socket = _socket = new MyPressueSocket(address.AddressFamily, Node.Need<PressueSocketMsgList>().pushBytes);
        Task.Run(() => socket.BeginConnect(address, port));
    }

    /// <summary>Connects again to the same server.</summary>
    public void reconnect() => connect(_server.Ip, _server.Port);

    /// <summary>Sends at once, or when its turn comes; while there is no connection, the frame waits.</summary>
    public void send(BaseMsg msg, bool sendDirect)
    {
        if (sendDirect && isConnected() && _socket!.Send(msg)) PressueSocketMsgList.Count(PressueSocketMsgList.sendNumBySecond);
        else Node.Need<PressueSocketMsgList>().writeSendMsg(msg);
    }

    public void disConnect()
    {
        _socket?.disConnect();
        _socket = null;
    }

    protected override void OnGone() => disConnect();
}
