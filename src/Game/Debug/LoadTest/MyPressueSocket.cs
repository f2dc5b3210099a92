using System.Net.Sockets;

namespace Lantern.Game.Debug;

/// <summary>A robot's socket. It may wait longer to connect: no frame of the game waits for it, and thousands connect at once.</summary>
public sealed class MyPressueSocket(AddressFamily family, Action<BaseMsg> received) : MySocket(family, received)
{
    protected override int ConnectWaitMilliseconds => 5000;

    protected override bool HasThread => false;
}
