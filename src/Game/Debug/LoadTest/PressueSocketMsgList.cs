using System.Collections.Concurrent;
using System.Diagnostics;

namespace Lantern.Game.Debug;

/// <summary>Stands between one robot's connection and its event bus, as the game's own queue does for the player.</summary>
public class PressueSocketMsgList : Component
{
    private const float HeartbeatSeconds = 2.5f;

    /// <summary>How many frames all robots together have sent and received in each whole second of the game.</summary>
    public static readonly Dictionary<int, int> sendNumBySecond = [], receiveNumBySecond = [];

    public int _worldId, _dbId;

    private readonly ConcurrentQueue<(BaseMsg Frame, long At)> _receiveQue = [];
    private readonly Queue<BaseMsg> _sendQueue = [];
    private readonly CRPCMsg mRPCMsg = new();
    private readonly BaseMsg _heartMsg = Frames.Heartbeat();

    private PressueRobot _robot = null!;
    private PressueTestSocketClient _client = null!;
    private float _lastSendQueueTime, _hearTimer = float.PositiveInfinity;

    /// <summary>When the frame that is being handled arrived, by the stopwatch.</summary>
    public long ArrivedAt { get; private set; }

    /// <summary>Queues a received frame; from any thread.</summary>
    public void pushBytes(BaseMsg msg) => _receiveQue.Enqueue((msg, Stopwatch.GetTimestamp()));

    public void writeSendMsg(BaseMsg msg) => _sendQueue.Enqueue(msg);

    protected override void OnMade() => (_robot, _client) = (Node.Need<PressueRobot>(), Node.Need<PressueTestSocketClient>());

    protected override void OnFrame()
    {
        // Only the frames that wait now, not those that arrive meanwhile.
        for (var waiting = _receiveQue.Count; waiting > 0 && _receiveQue.TryDequeue(out var received); waiting--)
        {
            ArrivedAt = received.At;
            Handle(received.Frame);
            Count(receiveNumBySecond);
        }
        if (!_client.isConnected()) return;
        if (Now.Real >= _hearTimer)
        {
            _hearTimer = Now.Real + HeartbeatSeconds;
            writeSendMsg(_heartMsg);
        }
        if (Now.Real - _lastSendQueueTime < ServerPressueTextInfo.protoSendDelay || !_sendQueue.TryDequeue(out var next)) return;
        _client.send(next, true);
        _lastSendQueueTime = Now.Real;
    }

    /// <summary>Counts a frame among those of this second.</summary>
    public static void Count(Dictionary<int, int> bySecond) => bySecond[(int)Now.Real] = bySecond.GetValueOrDefault((int)Now.Real) + 1;

    private void Handle(BaseMsg msg)
    {
        try
        {
            switch (msg.msgCls, msg.msgId)
            {
                case (Frames.RpcClass, _):
                    mRPCMsg.setMsg(msg);
                    if (EventUtil.GetInstance().GetEventName(mRPCMsg.readEventID()) is not { } name) break;
                    mRPCMsg.readMsg();
                    _robot.Bus.dispathEvent(name, mRPCMsg.paramValue);
                    break;
                case (Frames.SystemClass, Frames.AddressId):
                    EnterSceneServer(new GatewayInfoMsg(msg));
                    break;
                // The first unit that a scene server sends to a player is the player's own.
                case (Frames.SystemClass, Frames.PropertiesId) when !_robot.Bus.entityInit:
                    _robot.Bus.entityInit = true;
                    _robot.Bus.dispathEvent(WorldEvents.EntityEnterEvent, null);
                    break;
            }
        }
        catch (FrameException error)
        {
            Log.Write(Log.Error, error.Message);
        }
    }

    private void EnterSceneServer(GatewayInfoMsg gateway)
    {
        if (gateway.IsHere) _client.reconnect();
        else _client.connect(gateway.ipAddr, gateway.port);
        var entry = new CLoadEntityMsg { _entityDbI = _dbId, _wldId = (short)_worldId, _verifyCode = gateway.context };
        entry.generateMsg();
        _client.send(entry, false);
        _hearTimer = Now.Real + HeartbeatSeconds;
    }
}
