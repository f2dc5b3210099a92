namespace Lantern.Server;

/// <summary>A role in the world: its saved state, its map with the units on it, and the line to its client.</summary>
public sealed partial class Player
{
    private readonly Realm _realm;
    private readonly Dictionary<Type, object> _memory = [];

    internal Player(Realm realm, Session session, int id)
    {
        (_realm, Session, Id) = (realm, session, id);
        Own = new Unit(realm.Tables, this, id, UnitKind.Player);
        Map = realm.Maps[Maps.City];
        Bag = new Bag(realm, this);
        Locks = new Locks(realm, id);
    }

    internal Realm Realm => _realm;

    /// <summary>The id of the role, and of its own unit too.</summary>
    public int Id { get; }

    /// <summary>Sends without the changes of goods and units that <see cref="Send"/> puts first.</summary>
    public Session Session { get; }

    public Profile Profile => State<Profile>();
    public Bag Bag { get; }
    public Locks Locks { get; }

    /// <summary>The clock of a fight, in seconds. It stands still while a broken connection keeps the player from drumming.</summary>
    public double Moment => _realm.Moment - Session.Away;

    internal bool IsReviewDue { get; set; }

    /// <summary>Grows with each request that may have changed the role's saved state.</summary>
    internal int Version { get; set; } = 1;

    /// <summary>The version of the last review.</summary>
    internal int Reviewed { get; set; }

    /// <summary>The client has come back after a long break, and pages that it still shows may be of an earlier day.</summary>
    internal bool IsBack { get; private set; }

    /// <summary>The last day that the client was told of; 0 until the login.</summary>
    internal int Day { get; set; }

    /// <summary>
    /// A part of the role's saved state: a class of plain public properties, kept as JSON under the class's name.
    /// Just change it; it is saved with the request. Never keep it beyond the request.
    /// </summary>
    public T State<T>() where T : class, new() => _realm.Work.State<T>(Id);

    /// <summary>What lasts only as long as the connection, such as the battle under way. A refusal does not undo it.</summary>
    public T Memory<T>() where T : class, new()
    {
        if (!_memory.TryGetValue(typeof(T), out var memory)) _memory[typeof(T)] = memory = new T();
        return (T)memory;
    }

    /// <summary>Tells every feature of a deed.</summary>
    public void Did(Deed deed, int amount = 1)
    {
        _realm.Tell(feature => feature.OnDeed(this, deed, amount));
        IsReviewDue = true;
    }

    /// <summary>
    /// For tests and tools: sets the player's level, and counts the campaign as won up to and including a level, without its rewards.
    /// </summary>
    public void Grow(int level, int wonThrough = 0)
    {
        var shell = _realm.Feature<Shell>();
        shell.SetLevel(this, level);
        if (wonThrough != 0) shell.WinUpTo(this, wonThrough, inclusive: true);
        IsReviewDue = true;
    }

    /// <summary>Sends an event. The client's screens read goods and properties when it comes, so their changes are sent first.</summary>
    public void Send(string name, params object[] values)
    {
        SendChanges();
        Session.Send(name, values);
    }

    /// <summary>Sends what has changed in the bag, then what has changed on the map. The end of a request does this by itself.</summary>
    public void SendChanges()
    {
        Bag.SendChanges();
        SendUnits(reentry: false);
    }
}
