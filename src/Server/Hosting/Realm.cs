namespace Lantern.Server;

/// <summary>The game behind the sockets: tables, save file and features. It brings each frame to its handler.</summary>
public sealed partial class Realm : IDisposable
{
    private const int DaysPerWeek = 7;

    private readonly Dictionary<string, Route> _routes = [];
    private readonly EventTable _events = new();
    private readonly List<Feature> _features = [];
    private readonly Dictionary<Type, Feature> _featuresByType;
    private Work? _work;
    private (long At, int Day) _today = (-1, 0);
    private readonly (double At, long Stamp) _start;

    internal Realm(ServerOptions options)
    {
        Options = options;
        _start = (Now, options.Clock.GetTimestamp());
        Log = new ServerLog(options.Log);
        Store = new Store(options, Log);
        Chance = options.Seed is { } seed ? new Random(seed) : new Random();
        Tables = new DesignTables(Path.Combine(options.ContentFolder, "scripts"));
        Maps = new Maps(Path.Combine(options.ContentFolder, "texts", "scenes.xml"));
        Lobby = new Lobby(this);
        foreach (var (name, id) in Tables.EventIds) _events.AddEvent(name, id);
        var features = typeof(Feature).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract);
        foreach (var type in features.OrderBy(type => type.Name)) _features.Add((Feature)Activator.CreateInstance(type, this)!);
        _featuresByType = _features.ToDictionary(feature => feature.GetType());
        _began = Now;
    }

    public ServerOptions Options { get; }
    public DesignTables Tables { get; }
    public Maps Maps { get; }
    public Store Store { get; }
    public Random Chance { get; }

    /// <summary>Unix seconds, for dates. They jump when somebody sets the machine's clock.</summary>
    public long Now => Options.Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Seconds with their fraction, for fights and all other spans. Setting the machine's clock does not change them.</summary>
    public double Moment => _start.At + Options.Clock.GetElapsedTime(_start.Stamp).TotalSeconds;

    /// <summary>The number of the local calendar day, for what starts anew each day.</summary>
    public int Today
    {
        get
        {
            // Kept for a second: a request asks for it dozens of times, and looking up the time zone is slow.
            var now = Now;
            if (now != _today.At) _today = (now, DateOnly.FromDateTime(Options.Clock.GetLocalNow().DateTime).DayNumber);
            return _today.Day;
        }
    }

    /// <summary>The number of the week; weeks begin on Monday.</summary>
    public int ThisWeek => WeekOf(Today);

    /// <summary>When this week began and when it ends; Unix seconds.</summary>
    public (long Begins, long Ends) WeekSpan => (StartOf(ThisWeek * DaysPerWeek), StartOf((ThisWeek + 1) * DaysPerWeek));

    internal IReadOnlyCollection<string> Requests => _routes.Keys;
    internal ServerLog Log { get; }
    internal Lobby Lobby { get; }
    internal Work Work =>
        _work ?? throw new InvalidOperationException("State is read and messages are sent only while a request is handled.");

    /// <summary>Day 0 was a Monday.</summary>
    public static int WeekOf(int day) => day / DaysPerWeek;

    /// <summary>When a local day, numbered like <see cref="Today"/>, begins; Unix seconds.</summary>
    public long StartOf(int day) =>
        new DateTimeOffset(DateOnly.FromDayNumber(day), TimeOnly.MinValue, Options.Clock.GetLocalNow().Offset).ToUnixTimeSeconds();

    /// <summary>Another feature, to call its services. Not available yet in a feature's constructor.</summary>
    public T Feature<T>() where T : Feature => (T)_featuresByType[typeof(T)];

    /// <summary>Saved state that belongs to no single role; it is kept like <see cref="Player.State{T}"/>.</summary>
    /// <param name="number">Each number has a state of its own, so that a request reads and writes only what it needs.</param>
    public T Shared<T>(int number = 0) where T : class, new() => Work.State<T>(Work.Everybody, number);

    public void Dispose()
    {
        SaveWaiting();
        Store.Dispose();
        Tables.Dispose();
    }

    internal void AddRoute(string name, Sender sender, Action<Request> handler)
    {
        IdOf(name);
        if (!_routes.TryAdd(name, new Route(sender, handler))) throw new InvalidOperationException($"Two features answer {name}.");
    }

    internal BaseMsg Encode(string name, object[] values) =>
        CRPCMsg.Encode(IdOf(name), Array.ConvertAll(values, value => value is TableText table ? table.ToString() : value), source: 0);

    internal void Handle(Session session, BaseMsg frame)
    {
        try
        {
            switch (frame.msgCls, frame.msgId)
            {
                case (Frames.RpcClass, _):
                    if (!MustWait(session, () => Handle(session, frame))) Answer(session, frame);
                    break;
                case (Frames.ControlClass, Frames.LoadEntityId):
                    if (MustWait(session, () => Handle(session, frame))) break;
                    var entry = new CLoadEntityMsg(frame);
                    if (!Run(session, "the entry", () => Lobby.Enter(session, entry))) session.Connection.Close();
                    break;
                case (Frames.ControlClass, Frames.FarewellId):
                    Lobby.Leave(session.Player);
                    session.Connection.Close();
                    break;
                case (Frames.ControlClass, Frames.TalkId):
                    break;
                case (Frames.ControlClass, Frames.HeartbeatId):
                    if (session.Player is { } player && _unsaved == null) Run(session, "the heartbeat", () => Beat(player));
                    break;
                default:
                    Log.Warn($"{session}: unknown frame of class {frame.msgCls}, id {frame.msgId}");
                    break;
            }
        }
        catch (FrameException error)
        {
            Log.Warn($"{session}: malformed frame: {error.Message}");
        }
    }

    /// <summary>Finishes a request whose slow work is done.</summary>
    internal void Finish(Session session, SlowWork work)
    {
        if (!MustWait(session, () => Finish(session, work))) Run(session, work.Name, work.Finish);
    }

    /// <summary>Called each second.</summary>
    internal void Tick()
    {
        Lobby.ForgetTheLost();
        SaveWaiting();
        Store.Tick();
    }

    internal void Act(long roleId, Action<Player> action)
    {
        var player = Lobby.Find(roleId) ?? throw new InvalidOperationException($"Role {roleId} is not in the world.");
        Transact(player.Session, new Work(Store, Now), () => action(player));
    }

    /// <summary>Reads saved state outside of any request.</summary>
    internal T Look<T>(Func<T> look)
    {
        _work = new Work(Store, Now);
        try
        {
            Store.Begin();
            return look();
        }
        finally
        {
            _work = null;
            Store.RollBack();
        }
    }

    /// <summary>Calls a hook of every feature, in the order of their names.</summary>
    internal void Tell(Action<Feature> hook) => _features.ForEach(hook);

    private void Beat(Player player)
    {
        Tell(feature => feature.OnHeartbeat(player));
        if (!player.Map.IsCity) return;
        player.IsReviewDue |= player.Reviewed != player.Version;
        if (player.Day == 0 || player.Day == Today) return;
        Tell(feature => feature.OnNewDay(player));
        (player.Day, player.IsReviewDue) = (Today, true);
    }

    private void Answer(Session session, BaseMsg frame)
    {
        var message = new CRPCMsg(frame);
        message.ReadRequest();
        var name = _events.GetEventName(message.eventId) ?? $"event {message.eventId}";
        if (_routes.TryGetValue(name, out var route))
            Run(session, name, () => route.Handler(new Request(session, message.paramValue, route.Sender)));
        else
            Log.Warn($"{session}: {name} is not served here");
    }

    // True when the action took effect.
    private bool Run(Session session, string what, Action action)
    {
        var work = new Work(Store, Now);
        try
        {
            Transact(session, work, action);
            return true;
        }
        catch (Refusal refusal) when (!work.HasFrames)
        {
            Log.Warn($"{session}: {what} refused: {refusal.Message}");
            if (refusal.Reply != null) Run(session, what, () => session.Send(refusal.Reply, refusal.Values));
        }
        catch (NoRoomException full)
        {
            Postpone(new Unsaved(session, what, work, full.Unsaved));
            return true;
        }
        catch (Exception error)
        {
            Fail(session, what, error);
        }
        return false;
    }

    // The save is rolled back, but the units in memory may be ahead of it. So the player is disconnected, and enters anew.
    private void Fail(Session session, string what, Exception error)
    {
        Store.IsDamaged |= SaveFile.IsDamage(error);
        Log.Fault($"{what} of {session}", error);
        Lobby.Leave(session.Player);
        session.Connection.Close();
    }

    private void Transact(Session session, Work work, Action action)
    {
        _work = work;
        try
        {
            Store.Begin();
            action();
            if (session.Player is { IsReviewDue: true } player)
            {
                (player.IsReviewDue, player.Reviewed) = (false, player.Version);
                Tell(feature => feature.Review(player));
            }
            session.Player?.SendChanges();
            work.Commit();
        }
        finally
        {
            foreach (var role in work.Changed)
                if (Lobby.Find(role) is { } changed) changed.Version++;
            _work = null;
            Store.RollBack();
        }
    }

    private int IdOf(string name) =>
        _events.GetEventId(name) is not 0 and var id ? id : throw new InvalidOperationException($"The main script gives {name} no id.");

    private sealed record Route(Sender Sender, Action<Request> Handler);
}
