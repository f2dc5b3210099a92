/*
 * Puts the client on a loopback listener that is started but whose connections are never picked
 * up, so a connection opens and no answer comes. Login requests must then end in a toast and a
 * logged warning, while the wait for a home stage without a result must leave the connection up.
 */
using System.Net;
using System.Net.Sockets;

namespace Lantern.Game.Tests;

/// <summary>A server that accepts every connection and then says nothing.</summary>
public sealed class SilentLineTests : PlayThrough
{
    private readonly TcpListener _line;

    public SilentLineTests() : this(new TcpListener(IPAddress.Loopback, 0)) { }

    /// <summary>
    /// The port must be known before the base constructor runs, so this second constructor hands
    /// one listener to both the base call and the field.
    /// </summary>
    private SilentLineTests(TcpListener line) : base(PortOf(line), _ => (int.MaxValue, 0)) => _line = line;

    public override void Dispose()
    {
        _line.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(LoginEvents.CD_QuickUser)]
    [InlineData(LoginEvents.CD_CreateUser)]
    [InlineData(LoginEvents.CD_CheckPlayer)]
    [InlineData(LoginEvents.CD_CreatePlayer)]
    public void ItIsTold(string request)
    {
        Boot();
        ReachLogin();
        DispatchMethod.dispatchEvent(request, request == LoginEvents.CD_CreateUser ? new[] { "drummer", "secret" } : 1);
        Until(() => Toasts.Exists(toast => toast.Contains("网络连接失败")));
        Assert.Contains(Logged, line => line.StartsWith("[Warning] The connection is given up", StringComparison.Ordinal));
    }

    [Fact]
    public void TheHomeStageIsOnlyBusyAndIsWaitedFor()
    {
        Boot(app => app.homeStage = new HomeStage("key", () => null));
        ReachLogin();
        DispatchMethod.dispatchEvent(LoginEvents.CD_QuickUser);
        Play(30);
        Assert.True(SocketClient.getInstance.isConnected());
        Assert.Empty(Toasts);
    }

    private static int PortOf(TcpListener line)
    {
        // Start comes first: port 0 asks the system for a free port, and LocalEndpoint names the
        // real one only once the socket is bound.
        line.Start();
        return ((IPEndPoint)line.LocalEndpoint).Port;
    }
}
