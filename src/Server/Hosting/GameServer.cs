using System.Net;
using System.Net.Sockets;

namespace Lantern.Server;

/// <summary>How far the server has come with one connection.</summary>
public readonly record struct Traffic(int FramesHandled, int FramesSent);

/// <summary>The game server: gateway and scene server on one port. Sockets run side by side, the game takes one frame at a time.</summary>
public sealed class GameServer : IDisposable
{
    private const int MostConnections = 2000;

    private readonly Lock _gate = new();
    private readonly Realm _realm;
    private readonly Socket _listener;
    private readonly List<Session> _sessions = [];
    private bool _stopped;

    internal T Feature<T>() where T : Feature => _realm.Feature<T>();

    private GameServer(Realm realm, Socket listener)
    {
        (_realm, _listener) = (realm, listener);
        Port = ((IPEndPoint)listener.LocalEndPoint!).Port;
        _ = Task.Run(Accept);
    }

    public int Port { get; }

    /// <summary>The names of the requests that it answers.</summary>
    public IReadOnlyCollection<string> Requests => _realm.Requests;

    /// <summary>Returns once the server listens.</summary>
    public static GameServer Start(ServerOptions options)
    {
        var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            listener.Bind(new IPEndPoint(options.Address, options.Port));
            listener.Listen();
            return new GameServer(new Realm(options), listener);
        }
        catch
        {
            listener.Dispose();
            throw;
        }
    }

    /// <summary>Does something to a role that is in the world, saved and sent like the answer to a request.</summary>
    public void Act(long roleId, Action<Player> action)
    {
        lock (_gate) _realm.Act(roleId, action);
    }

    /// <summary>The traffic of the connection that comes from this port; none when there is no such connection.</summary>
    public Traffic? TrafficOf(int clientPort)
    {
        lock (_gate)
        {
            var session = _sessions.Find(session => session.Connection.IsOpen && session.Connection.Remote.Port == clientPort);
            return session == null ? null : new Traffic(session.FramesHandled, session.Connection.FramesSent);
        }
    }

    /// <summary>Cuts every connection, as a failing network would.</summary>
    public void DropConnections()
    {
        lock (_gate)
            foreach (var session in _sessions.ToArray()) session.Connection.Abort();
    }

    public void Dispose()
    {
        lock (_gate)
        {
            if (_stopped) return;
            _stopped = true;
            _listener.Dispose();
            DropConnections();
            _realm.Dispose();
        }
    }

    private async Task Accept()
    {
        while (!Volatile.Read(ref _stopped))
        {
            try
            {
                var socket = await _listener.AcceptAsync();
                socket.NoDelay = true;
                var session = new Session(_realm, new Connection(socket));
                _ = Task.Run(() => Serve(session));
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                // A client gave up while it connected, the machine is out of sockets, or the server has stopped.
                await Task.Delay(10);
            }
        }
    }

    private async Task Serve(Session session)
    {
        lock (_gate)
        {
            if (_stopped || _sessions.Count >= MostConnections) session.Connection.Abort();
            _sessions.Add(session);
        }
        await session.Connection.Serve(frame => Handle(session, frame), _realm.Log);
        lock (_gate)
        {
            _sessions.Remove(session);
            _realm.Lobby.Leave(session);
        }
    }

    private void Handle(Session session, BaseMsg frame)
    {
        lock (_gate)
        {
            if (session.Connection.IsOpen) _realm.Handle(session, frame);
            session.FramesHandled++;
        }
    }
}
