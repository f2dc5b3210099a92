namespace Lantern.Server;

/// <summary>
/// Who is at the other end: nobody yet, an account, or a player in the world. A player outlives the connection for a while,
/// and goes on with the next one where the talk broke off.
/// </summary>
public sealed class Session
{
    private readonly Realm _realm;

    // What client and server have said since the player entered the world.
    private Talk? _talk;

    // The talk that the client on this connection would like to take up.
    private CTalkMsg? _claim;

    private double _heardAt;
    private SlowWork? _slowWork;

    internal Session(Realm realm, Connection connection) => (_realm, Connection) = (realm, connection);

    /// <summary>The account that has logged in on this connection; 0 before.</summary>
    public int AccountId { get; internal set; }

    public Player? Player { get; private set; }

    internal Connection Connection { get; private set; }

    /// <summary>How long the client was cut off altogether, in seconds.</summary>
    internal double Away { get; private set; }

    /// <summary>Sends an event once the request under way is saved. Values are numbers, texts, table texts and maps.</summary>
    public void Send(string name, params object[] values) => Send(_realm.Encode(name, values));

    internal void Send(BaseMsg frame) => _realm.Work.Send(this, frame);

    /// <summary>Sends a frame now. If the connection is down, the next one brings it.</summary>
    internal void Deliver(BaseMsg frame) => Connection.Send(_talk?.Say(frame) ?? frame.Written);

    /// <summary>Takes note of a frame before the game does.</summary>
    internal void Hear(BaseMsg frame)
    {
        _heardAt = _realm.Moment;
        _talk?.Hear(frame);
        switch (frame.msgCls, frame.msgId)
        {
            case (Frames.RpcClass, _):
                Connection.NoteRequest();
                break;
            case (Frames.ControlClass, Frames.HeartbeatId):
                _talk?.Confirm(frame.context);
                Deliver(Frames.Heartbeat(_talk?.Heard ?? 0));
                break;
            case (Frames.ControlClass, Frames.TalkId):
                _claim = new CTalkMsg(frame);
                break;
        }
    }

    /// <summary>Puts work off until the request is done. Nothing else from this client is handled before the work is finished.</summary>
    internal void PutOff(SlowWork work) => _slowWork = work;

    internal SlowWork? TakeSlowWork() => Interlocked.Exchange(ref _slowWork, null);

    internal void Enter(Player player, int verifyCode) => (Player, _talk) = (player, new Talk(verifyCode));

    /// <summary>
    /// Goes on with the new connection of a client that comes back. False if it is another client, or has missed too much.
    /// </summary>
    internal bool TryGoOn(Session caller)
    {
        if (caller._claim is not { } claim || claim.Talk != _talk?.Code || _talk.After(claim.Heard) is not { } missed) return false;
        Connection.Abort();
        Connection = caller.Connection;
        Connection.Session = this;
        Away += _realm.Moment - _heardAt;
        _heardAt = _realm.Moment;       // the line may break again before anything is heard on it
        Deliver(new CTalkMsg(_talk.Code, _talk.Heard));
        foreach (var frame in missed) Connection.Send(frame);
        return true;
    }

    public override string ToString() => Player == null ? $"{Connection.Remote}" : $"role {Player.Id}";
}
