namespace Lantern.Server;

/// <summary>Who is at the other end of a connection: nobody yet, an account, or a player in the world.</summary>
public sealed class Session
{
    private readonly Realm _realm;

    internal Session(Realm realm, Connection connection) => (_realm, Connection) = (realm, connection);

    /// <summary>The account that has logged in on this connection; 0 before.</summary>
    public int AccountId { get; internal set; }

    public Player? Player { get; internal set; }

    internal Connection Connection { get; }
    internal int FramesHandled { get; set; }

    /// <summary>Sends an event once the request under way is saved. Values are numbers, texts, table texts and maps.</summary>
    public void Send(string name, params object[] values) => Send(_realm.Encode(name, values));

    internal void Send(BaseMsg frame) => _realm.Work.Send(Connection, frame);

    public override string ToString() => Player == null ? $"{Connection.Remote}" : $"role {Player.Id}";
}
