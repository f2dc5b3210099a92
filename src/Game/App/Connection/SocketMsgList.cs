using System.Collections.Concurrent;

namespace Lantern.Game.App;

/// <summary>
/// Stands between the socket's thread and the game: each frame it routes one received frame, or more when many wait or frames are long,
/// and sends one waiting frame.
/// </summary>
public partial class SocketMsgList : Component
{
    private const int FightLostText = 720006, FightOverText = 720010;
    private const float HeartbeatSeconds = 2.5f, UsualFrameRate = 60;

    // As many messages may wait as a login or a new map needs. When more wait, each frame routes a tenth of them.
    private const int UsualBacklog = 100, BacklogShare = 10;

    /// <summary>The chosen role and its world, which the load-entity frame names.</summary>
    [Lasts(One.Login)] public int _dbId, _worldId;

    /// <summary>Set to send one diagnostic frame.</summary>
    public bool isSendErrorMsg;

    private readonly ConcurrentQueue<BaseMsg> _receiveQue = [];
    private readonly ConcurrentQueue<BaseMsg> _sendQueue = [];
    // Every reply is decoded into this one record, so a handler that keeps values must copy them.
    private readonly CRPCMsg mRPCMsg = new();

    private readonly HashSet<string> _failedEvents = [];
    [Lasts(One.Run, "the next heartbeat")] private float _nextHeartbeat;
    private bool _hasPageBegun;

    public static SocketMsgList getInstance { get; private set; } = null!;

    /// <summary>Tells the name of each reply and push, before it is handled.</summary>
    public static Calls<string> Received { get; } = new();

    [field: Lasts(One.Login)] public int verifyCode { get; set; } = -1;

    /// <summary>No frame waits in either direction.</summary>
    public bool Idle => _receiveQue.IsEmpty && _sendQueue.IsEmpty;

    private static SocketClient Client => SocketClient.getInstance;

    protected override void OnMade()
    {
        getInstance = Lifetimes.Follow(this);
        Stage.Current.Sleeping.Add(OnApplicationPause);
        Pointer.IsAtWork = IsAtWork;
        DispatchMethod.Requested.Add(NoteButton);
    }

    protected override void OnFrame()
    {
        if (isSendErrorMsg)
        {
            isSendErrorMsg = false;
            Send(new CErrorMsg());
        }
        // After a message that opens a page, the rest wait for the next frame: the page hears nothing before it has begun.
        var pages = UIBaseView.Made;
        for (var turns = CountTurns(); turns > 0 && pages == UIBaseView.Made && readReceiveMsg() is { } received; turns--)
            msgProc(received);
        if (Now.Real >= _nextHeartbeat) theout();
        if (Client.isConnected() && !IsCutOff && readSendMsg() is { } waiting) Client.send(waiting);
        CheckNetBreakState();
    }

    // How many messages this frame routes: one for each 1/60 s, and more when many wait. None while a new page has yet to begin, nor in the
    // frame after, if that page has filled it already.
    private int CountTurns()
    {
        var (isPageToBegin, hasPageBegun) = (Stage.Current.HasPageToBegin, _hasPageBegun);
        _hasPageBegun = isPageToBegin;
        if (isPageToBegin || (hasPageBegun && Now.IsFrameFull)) return 0;
        // The armies of a fight between people wait for the server's word, and are to answer on the beat.
        if (Combat.IsRelayed && Beat.IsPlaying) return _receiveQue.Count;
        var turns = Math.Max((int)MathF.Round(Now.RealStep * UsualFrameRate), 1);
        return _receiveQue.Count > UsualBacklog ? Math.Max(turns, _receiveQue.Count / BacklogShare) : turns;
    }

    public void writeSendMsg(BaseMsg msg) => _sendQueue.Enqueue(msg);

    /// <summary>Queues a received frame; from any thread.</summary>
    public void writeReceiveMsg(BaseMsg msg) => _receiveQue.Enqueue(msg);

    public void pushBytes(BaseMsg msg) => writeReceiveMsg(msg);

    public void pushBytes(byte[] bts, int length) => pushBytes(BaseMsg.Parse(bts.AsSpan(0, length)));

    /// <summary>Drops received messages that were not handled yet: they were meant for the player who leaves.</summary>
    public void DropReceived() => _receiveQue.Clear();

    public BaseMsg? readReceiveMsg() => _receiveQue.TryDequeue(out var msg) ? msg : null;

    public BaseMsg? readSendMsg() => _sendQueue.TryDequeue(out var msg) ? msg : null;

    /// <summary>Routes one received frame. One that cannot be decoded is logged and dropped.</summary>
    public void msgProc(BaseMsg msg)
    {
        try
        {
            switch (msg.msgCls, msg.msgId)
            {
                case (Frames.RpcClass, _): RaiseEvent(msg); break;
                case (Frames.SystemClass, Frames.PropertiesId): UpdateEntities(msg); break;
                case (Frames.SystemClass, Frames.AddressId): EnterSceneServer(new GatewayInfoMsg(msg)); break;
                case (Frames.ControlClass, Frames.HeartbeatId): _talk?.Confirm(msg.context); break;
                case (Frames.ControlClass, Frames.TalkId): GoOn(new CTalkMsg(msg)); break;
            }
        }
        catch (FrameException error)
        {
            MyDebug.LogError(error.Message);
        }
    }

    /// <summary>Raises the entering, leaving and changing of the entities in a property frame.</summary>
    public void processPropsUpdateMsg(CPropsUpdateMsg propMsg)
    {
        while (propMsg._curEntityIndex < propMsg._entityCount)
        {
            if (propMsg.processEntity() is not [_, string kindText, { } entity, ..]) continue;
            var kind = kindText.Split('_')[0];
            if (kind is "enter" or "enterUpdate") DispatchMethod.dispatchEvent(WorldEvents.EntityEnterEvent, entity);
            if (kind is "update" or "enterUpdate") DispatchMethod.dispatchEvent(NetEvents.EntityUpdateEvent, entity);
            if (kind is "leave") DispatchMethod.dispatchEvent(WorldEvents.EntityLeaveEvent, entity);
        }
        propMsg.release();
    }

    /// <summary>
    /// Sends a heartbeat, behind the waiting requests unless those wait for the world. None is sent while the connection is down.
    /// </summary>
    public void theout()
    {
        _nextHeartbeat = Now.Real + HeartbeatSeconds;
        if (!Client.isConnected()) return;
        if (IsServerSilent())
        {
            Log.Write(Log.Warning, $"The connection is given up: {MostUnanswered} heartbeats in a row went without an answer");
            Client.disConnect();
        }
        else
        {
            Client.send(Frames.Heartbeat(IsCutOff ? 0 : _talk?.Heard ?? 0), IsCutOff);
        }
    }

    private void RaiseEvent(BaseMsg msg)
    {
        mRPCMsg.setMsg(msg);
        var name = EventUtil.GetInstance().GetEventName(mRPCMsg.readEventID());
        mRPCMsg.needOldValue = name == SocialEvents.ITEM_SC_EMAILUPDATE;
        MyDebug.Log("接收网络消息：" + name);
        mRPCMsg.readMsg();
        if (name == null) return;
        WDebug.ReceiveMessage(name, mRPCMsg.paramValue);
        Received.Tell(name);
        GameConfigSpace.Static_clearView(name);
        try
        {
            DispatchMethod.dispatchEvent(name, mRPCMsg.paramValue, false, mRPCMsg.oldParamValue);
        }
        catch (Exception error) when (!_failedEvents.Add(name))
        {
            // The first failure goes on to the log with its whole stack; a server that repeats the message must not flood it.
            MyDebug.LogError($"{name} failed again: {error.Message}");
        }
    }

    private void UpdateEntities(BaseMsg msg)
    {
        var length = msg.bytes?.Length ?? 0;
        var isAnew = BeginsAnew();
        var (losesFight, isRelayed) = (isAnew && NetBreakView.IsFightOpen, GameData.IsRelayed);
        var update = new CPropsUpdateMsg(msg);
        update.readMsg(msg.bytes, length);
        if (LoginServerManager.isNetBreakLogin) MyDebug.LogError("CPropsUpdateMsg propMsg.bytes.Length=" + length);
        if (length <= PropertyFrame.LongestPlainUpdate) LoginServerManager.isNetBreakLogin = false;
        try
        {
            if (LoginServerManager.isNetBreakLogin) DropUnitsFromBeforeTheBreak();
            processPropsUpdateMsg(update);
        }
        finally
        {
            LoginServerManager.isNetBreakLogin = false;
            if (isAnew) EndBreak(goesOn: false);
            if (losesFight) this.CreateTipsText(isRelayed ? FightOverText : FightLostText);
        }
    }

    // The server sends the world anew, perhaps without these units. They must leave while their map is still the current one.
    private static void DropUnitsFromBeforeTheBreak()
    {
        foreach (var entity in EntityManager.getInstance()._entityMap.Values.Where(entity => !entity._isMyRole).ToList())
            DispatchMethod.dispatchEvent(WorldEvents.EntityLeaveEvent, entity);
    }

    private void EnterSceneServer(GatewayInfoMsg address)
    {
        verifyCode = address.context;

        // With a talk, the player is coming back to the world, even if a failed attempt has cleared the flag meanwhile.
        LoginServerManager.isNetBreakLogin |= _talk != null;
        if (address.IsHere) Client.reconnect();
        else Client.connect(address.ipAddr, address.port);
        MyDebug.Log("进入场景服务器ID=" + _worldId);
        if (!Client.isConnected()) return;                        // the next try brings a code of its own
        BeginTalk(Client._mySocket!, verifyCode, LoginServerManager.isNetBreakLogin);
        Send(new CLoadEntityMsg
        {
            _entityDbI = _dbId,
            _wldId = (short)_worldId,
            _verifyCode = verifyCode,
            newGame = LoginServerManager.isNetBreakLogin ? (short)0 : (short)1,
        });
        LoginPanel.loginCount = 0;
    }

    private static void Send(BaseMsg frame)
    {
        frame.generateMsg();
        Client.send(frame);
    }
}
