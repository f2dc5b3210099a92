using System.Net;
using System.Net.Sockets;

namespace Lantern.Server;

/// <summary>How far the server has come with one connection.</summary>
public readonly record struct Traffic(int FramesHandled, int FramesSent);

/// <summary>The game server: gateway and scene server on one port. Sockets run side by side, the game takes one frame at a time.</summary>
public sealed class GameServer : IDisposable
{
    private const int MostConnections = 2000;

    // How many connections without a player one address may have. A whole class that logs in at once needs fewer.
    private const int MostGuests = 200;

    // An address may open so many connections at once, and then so many a second. Each takes some of the game's time, one for a film more.
    private const int MostArrivals = 1000, ArrivalsPerSecond = 50;

    // How long somebody who has logged in may think about a name.
    private static readonly TimeSpan ForAName = TimeSpan.FromMinutes(10);

    private readonly Lock _gate = new();
    private readonly Turns _turns = new();
    private readonly ServerOptions _options;
    private Realm _realm;
    private readonly Socket _listener;
    private readonly MediaFiles _files;
    private readonly Allowance<IPAddress> _arrivals;
    private readonly List<Connection> _connections = [];

    // Hashing takes a core for a while; most cores stay with the players.
    private readonly SemaphoreSlim _hashing = new(Math.Max(Environment.ProcessorCount / 4, 1));
    private bool _stopped, _isClosed;

    internal T Feature<T>() where T : Feature => _realm.Feature<T>();

    private GameServer(ServerOptions options, Socket listener)
    {
        (_options, _realm, _listener) = (options, new Realm(options), listener);
        _arrivals = new(_realm, options.RequestsPerSecond == null ? int.MaxValue : MostArrivals, 1.0 / ArrivalsPerSecond);
        var films = new FilmFiles(options.FilmFolder, options.ReviewsFilms, SharedFilms);
        films.Tidy();
        if (options.FormerFilmFolder is { } former) films.FetchFrom(former, _realm.Log);
        _files = new MediaFiles(options.ContentFolder, films, MayFetch);
        Port = ((IPEndPoint)listener.LocalEndPoint!).Port;
        _ = Task.Run(Accept);
        _ = Task.Run(Watch);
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
            return new GameServer(options, listener);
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

    /// <summary>
    /// The accounts in the save with the names of their roles, the one that has come furthest first; none while the save is closed.
    /// </summary>
    public List<(string Name, string Role)>? Accounts()
    {
        lock (_gate) return _isClosed || _stopped ? null : _realm.Feature<Accounts>().Listed();
    }

    /// <summary>The traffic of the connection that comes from this port; none when there is no such connection.</summary>
    public Traffic? TrafficOf(int clientPort)
    {
        lock (_gate)
        {
            var connection = _connections.Find(connection => connection.IsOpen && connection.Remote.Port == clientPort);
            return connection == null ? null : new Traffic(connection.FramesHandled, connection.FramesSent);
        }
    }

    /// <summary>While set, every new connection is cut at once, as if the network were down.</summary>
    public bool IsCutOff { get; set; }

    /// <summary>Cuts every connection, as a failing network would.</summary>
    public void DropConnections()
    {
        lock (_gate)
            _connections.ForEach(connection => connection.Abort());
    }

    public void Dispose()
    {
        lock (_gate)
        {
            if (_stopped) return;
            _stopped = true;
            _listener.Dispose();
            DropConnections();
            if (!_isClosed) _realm.Dispose();
            if (_options.SaveFile == ServerOptions.NoFile && Directory.Exists(_options.FilmFolder))
                Directory.Delete(_options.FilmFolder, true);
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
                var connection = new Connection(socket);
                connection.Session = new Session(_realm, connection);
                _ = Task.Run(() => Serve(connection));
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                // A client gave up while it connected, the machine is out of sockets, or the server has stopped.
                await Task.Delay(10);
            }
        }
    }

    private async Task Serve(Connection connection)
    {
        lock (_gate)
        {
            if (!_arrivals.TryTake(connection.Remote.Address))
            {
                connection.Abort();
                return;
            }
            MakeRoom(connection.Remote.Address);
            if (_stopped || _isClosed || IsCutOff || _connections.Count(other => other.IsOpen) >= MostConnections) connection.Abort();
            _connections.Add(connection);
        }
        try
        {
            await connection.Serve(frame => Handle(connection, frame), _realm.Log, _files, () => PlaysAt(connection.Remote.Address));
        }
        catch (Exception error)
        {
            _realm.Log.Fault($"the connection of {connection.Session}", error);
            connection.Abort();
        }
        finally
        {
            lock (_gate) _connections.Remove(connection);
        }
    }

    /// <summary>
    /// Closes one connection without a player if there are too many: the oldest of this address if that has too many; if the whole server
    /// has, the oldest of the address with the most.
    /// </summary>
    private void MakeRoom(IPAddress newcomer)
    {
        var guests = _connections.Where(connection => connection is { IsOpen: true, Session.Player: null });
        if (_options.CountsStrangers && guests.Where(guest => guest.Remote.Address.Equals(newcomer)).Skip(MostGuests - 1).Any())
            guests.First(guest => guest.Remote.Address.Equals(newcomer)).Abort();
        else if (_connections.Count >= MostConnections)
            guests.GroupBy(guest => guest.Remote.Address).MaxBy(group => group.Count())?.First().Abort();
    }

    /// <summary>A client that logs in again has given up the connection on which it did so before, so that is closed.</summary>
    private void KeepOnlyThis(Session session)
    {
        if (session is not { AccountId: not 0, Player: null }) return;
        foreach (var other in _connections)
            if (other.Session is { Player: null } before && before != session && before.AccountId == session.AccountId) other.Close();
    }

    private IReadOnlyCollection<string>? SharedFilms()
    {
        lock (_gate) return _isClosed || _stopped ? null : _realm.Look(() => _realm.Feature<Comments>().SharedFilms);
    }

    private bool MayFetch(string address, Visitor visitor)
    {
        lock (_gate)
        {
            var players = _connections
                .Where(other => other is { IsOpen: true, Session.Player: not null } && other.Remote.Address.Equals(visitor.Address));
            return !_isClosed && !_stopped
                && _realm.Look(() => _realm.Feature<Films>().MayFetch(address, [.. players.Select(one => one.Session.Player!)]));
        }
    }

    private bool PlaysAt(IPAddress address)
    {
        lock (_gate)
            return _connections.Exists(other => other is { IsOpen: true, Session.Player: not null }
                && other.Remote.Address.Equals(address));
    }

    private async Task Handle(Connection connection, BaseMsg frame)
    {
        if (_options.RequestsPerSecond is { } most) await connection.TakeTurn(most);
        var session = connection.Session;
        await _turns.Take(() =>
        {
            lock (_gate)
            {
                session = connection.Session;

                // What still comes on a connection that was given up is dropped: the client sends it again on the next.
                if (connection.IsOpen && session.Connection == connection)
                {
                    session.Hear(frame);
                    _realm.Handle(session, frame);
                    KeepOnlyThis(session);
                }
            }
        });
        while (session.TakeSlowWork() is { } work)
        {
            await _hashing.WaitAsync();
            try
            {
                work.Do();
            }
            catch (Exception error)
            {
                _realm.Log.Fault($"{work.Name} of {session}", error);
                connection.Abort();
            }
            finally
            {
                _hashing.Release();
            }
            await _turns.Take(() =>
            {
                lock (_gate)
                {
                    if (connection.IsOpen) _realm.Finish(session, work);
                    KeepOnlyThis(session);
                }
            });
        }
        connection.CountHandled();
    }

    private async Task Watch()
    {
        using var second = new PeriodicTimer(TimeSpan.FromSeconds(1));
        while (await second.WaitForNextTickAsync() && Tick()) { }
    }

    /// <summary>Called every second: closes idle connections and looks after the save. False once the server has stopped.</summary>
    internal bool Tick()
    {
        lock (_gate)
        {
            if (_stopped) return false;
            _connections.FindAll(IsIdle).ForEach(connection => connection.Close());
            if (!_isClosed) _realm.Tick();
            if (_isClosed || _realm.Store.IsDamaged) Reopen();
            return true;
        }
    }

    /// <summary>
    /// Opening a save repairs it, so one that is damaged during play is closed and opened again. All players then reconnect.
    /// </summary>
    private void Reopen()
    {
        DropConnections();
        if (!_isClosed) _realm.Dispose();
        _isClosed = true;
        try
        {
            _realm = new Realm(_options);
            _isClosed = false;
        }
        catch (SaveException error)
        {
            _options.Log?.Invoke($"The save stays closed: {error.Message}");
        }
    }

    private bool IsIdle(Connection connection) => connection.Session switch
    {
        _ when connection.CarriesFile => connection.Age > Connection.ForAFilm,
        { Player: not null } => connection.Silence > _realm.Options.LongestSilence,
        { AccountId: not 0 } => connection.Silence > ForAName,
        _ => connection.Age > _realm.Options.LongestSilence,
    };
}
