using System.Net;
using System.Net.Sockets;

namespace Lantern.Game.Tests;

/// <summary>Answers late, like a distant server: its queue is full, and a call gets in only on a retry after LetIn has begun.</summary>
public sealed class FullHouse : IDisposable
{
    private readonly Socket _door = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Socket _guest = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    public FullHouse()
    {
        _door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _door.Listen(0);
        _guest.Connect(_door.LocalEndPoint!);
    }

    public int Port => ((IPEndPoint)_door.LocalEndPoint!).Port;

    /// <summary>Waits for the next call and takes it.</summary>
    public Socket LetIn()
    {
        _door.Accept().Dispose();
        return _door.Accept();
    }

    public void Dispose()
    {
        _guest.Dispose();
        _door.Dispose();
    }
}
