using System.Net.Sockets;

namespace Lantern.Game.Debug;

/// <summary>A robot's socket. No picture waits for it, so it may take its time where a thousand connect at once.</summary>
public sealed class MyPressueSocket(AddressFamily family, Action<BaseMsg> received) : MySocket(family, received)
{
    protected override int ConnectWaitMilliseconds => 5000;

    protected override bool HasThread => false;
}
