namespace Lantern.Server;

/// <summary>The steps in which the server sends a player's data after login, in this order.</summary>
public enum LoginStep
{
    /// <summary>Every later time is compared with it.</summary>
    ServerTime,

    /// <summary>Later steps name goods by their UUID.</summary>
    Bags,

    /// <summary>Equipment slots, partner levels, the soul star.</summary>
    Slots,

    SyncedData,

    /// <summary>The tutorial and the feature locks read them.</summary>
    Chapters,

    Army,

    /// <summary>Tasks, mail and all else that lights a badge in the city.</summary>
    Badges,

    GuideLines,
}

/// <summary>
/// One feature's part of the server. To add one, write a subclass whose constructor takes the realm and registers its requests; the server
/// finds the class by itself. A feature keeps no player's state: that is in <see cref="Player.State{T}"/> and <see
/// cref="Player.Memory{T}"/>.
/// </summary>
public abstract class Feature(Realm realm)
{
    protected internal Realm Realm { get; } = realm;
    protected DesignTables Tables => Realm.Tables;

    /// <summary>The role enters the world for the first time: hand out what it starts with.</summary>
    public virtual void OnNewRole(Player player)
    {
    }

    /// <summary>A new stack has come into a bag: set what its kind has besides a count, such as the tags of equipment.</summary>
    public virtual void OnNewGoods(Goods goods)
    {
    }

    /// <summary>Called once for each step; send the feature's data at the step where it belongs.</summary>
    public virtual void AfterLogin(Player player, LoginStep step)
    {
    }

    /// <summary>
    /// Sets the properties of the player's own unit from the saved state. Called before every message; only changes are sent.
    /// </summary>
    public virtual void Describe(Player player, Unit own)
    {
    }

    /// <summary>
    /// Adds what the feature gives the army, from the saved state. Called before every message, so only read, and be quick.
    /// </summary>
    public virtual void Strengthen(Player player, Strength strength)
    {
    }

    /// <summary>The player is about to leave <see cref="Player.Map"/>.</summary>
    public virtual void OnLeaveMap(Player player)
    {
    }

    /// <summary>The player has come to <see cref="Player.Map"/>, at login too: spawn what stands there.</summary>
    public virtual void OnEnterMap(Player player)
    {
    }

    /// <summary>Every 2.5 seconds or so while the player is in the world.</summary>
    public virtual void OnHeartbeat(Player player)
    {
    }

    /// <summary>
    /// A new day has begun since the login or the last call: tell the client what it changes. Players in a fight are told once
    /// they are back in the city. Also called when a client comes back after a long break.
    /// </summary>
    public virtual void OnNewDay(Player player)
    {
    }

    /// <summary>The player has done something that counts. The request may still be refused, so send nothing here.</summary>
    public virtual void OnDeed(Player player, Deed deed, int amount)
    {
    }

    /// <summary>
    /// Called after a request with deeds, and at the next heartbeat in a city after the day or the player's saved state has changed: tell
    /// the client what has been reached.
    /// </summary>
    public virtual void Review(Player player)
    {
    }

    /// <summary>Answers a request of a player in the world.</summary>
    protected void On(string request, Action<Request> handler) => Realm.AddRoute(request, Sender.Player, handler);

    /// <summary>Takes a report about a unit of the player's map. It has no player's id in front: argument 0 is the unit's.</summary>
    protected void OnUnit(string request, Action<Request> handler) => Realm.AddRoute(request, Sender.Unit, handler);

    /// <summary>Answers a request that comes before the player is in the world, and so has no player's id.</summary>
    protected void OnGateway(string request, Action<Request> handler) => Realm.AddRoute(request, Sender.Visitor, handler);

    /// <summary>Accepts reports that need no answer and change nothing on the server.</summary>
    protected void Accept(params string[] requests)
    {
        foreach (var request in requests) On(request, _ => { });
    }
}
