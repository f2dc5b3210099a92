using System.Diagnostics;

namespace Lantern.Game.Debug;

/// <summary>One of the many players of a load test. It makes an account and a role, enters the world, and plays its script.</summary>
public partial class PressueRobot : Component
{
    private const int Probes = 5, Races = 4, FirstWorld = 100, LastWorld = 149;

    private static int s_dispathIdx;

    private readonly List<TimeLineObj> timeLineObjs = [];

    /// <summary>The awaited replies: since when, and who gets them.</summary>
    private readonly Dictionary<string, (long Since, EventFuncDelegate Then)> waits = [];

    private PressueTestSocketClient socketClient = null!;
    private PressueSocketMsgList _messages = null!;
    private string _ip = "";
    private int _port, _world;

    public delegate void EventFuncDelegate(Reply reply);

    public delegate void TimeFuncDelegate();

    /// <summary>The robot's number in this run of the program.</summary>
    public int dispathIdx { get; private set; }

    public PressueDispathMethod Bus { get; private set; } = null!;

    /// <summary>0 until the role is made.</summary>
    public int roleID { get; private set; }

    public int LoginUUID { get; private set; }
    public string LoginCharacterName { get; private set; } = "";

    /// <summary>The robot's bag; null until it has entered the world.</summary>
    public PressueRobotBagVo? pressueRobotBagVo { get; private set; }

    public bool IsInTheWorld { get; private set; }

    /// <summary>The basic test is done; the robot plays on.</summary>
    public bool overFlag { get; private set; }

    /// <summary>The milliseconds that each answer took, up to its arrival on this machine.</summary>
    public List<double> AnswerTimes { get; } = [];

    public bool isWait => waits.Count > 0;

    /// <summary>The behaviour tree that it follows in the world, in place of its script.</summary>
    public string BehaviourTree { get; set; } = "";

    /// <summary>
    /// The server has turned it away, or it was in the world and is no longer connected, or an answer has not come for so many seconds.
    /// </summary>
    public bool IsLost(double patience) => IsTurnedAway || IsInTheWorld && !socketClient.isConnected()
        || waits.Values.Any(wait => Stopwatch.GetElapsedTime(wait.Since).TotalSeconds > patience);

    // After a refusal at the login it has nothing more to do.
    private bool IsTurnedAway => _port != 0 && !IsInTheWorld && waits.Count == 0 && timeLineObjs.Count == 0;

    /// <summary>After a random delay, tries the server a few times and then logs in.</summary>
    public void StartPressue(string ip, int port)
    {
        (_ip, _port) = (ip, port);
        var delay = 0.1f + 5 * Random.Shared.NextSingle();
        for (var probe = 0; probe < Probes; probe++, delay++)
        {
            registerDelayFunc(delay, OnServerTest);
            registerDelayFunc(delay + 0.5f, socketClient.disConnect);
        }
        registerDelayFunc(delay, () =>
        {
            socketClient.connect(_ip, _port);
            Ask("CD_QuickUser", "DC_QuickUserResult", LogIn);
        });
    }

    /// <summary>Calls back after this many seconds, plus the send delay of the test.</summary>
    public void registerDelayFunc(float delay, TimeFuncDelegate call) => timeLineObjs.Add(new TimeLineObj(delay, call));

    /// <summary>Passes on the next reply of this name, and only that one.</summary>
    public void waitEvent(string name, EventFuncDelegate? then = null)
    {
        waits.TryAdd(name, (Stopwatch.GetTimestamp(), then ?? (static _ => { })));
        Bus.registerEvent(name, onEvent);
    }

    protected override void OnMade()
    {
        dispathIdx = s_dispathIdx++;
        socketClient = Node.Need<PressueTestSocketClient>();
        Bus = new PressueDispathMethod(socketClient);
        _messages = Node.Need<PressueSocketMsgList>();
    }

    protected override void OnFixed()
    {
        // A call may add others, which this same loop reaches.
        for (var i = 0; i < timeLineObjs.Count; i++)
        {
            var entry = timeLineObjs[i];
            entry.timeElapsed += Now.FixedStep;
            if (entry.IsDone || entry.timeElapsed < entry.delayTime + ServerPressueTextInfo.protoSendDelay) continue;
            entry.IsDone = true;
            entry.timeFuncDelegate();
        }
        timeLineObjs.RemoveAll(static entry => entry.IsDone);
    }

    private void onEvent(string name, object? payload)
    {
        if (!waits.Remove(name, out var wait)) return;
        Bus.removeEvent(name, onEvent);
        AnswerTimes.Add(Stopwatch.GetElapsedTime(wait.Since, _messages.ArrivedAt).TotalMilliseconds);
        wait.Then(new Reply(payload));
    }

    /// <summary>Sends a request of the login, which names no player, and waits for its reply.</summary>
    private void Ask(string request, string reply, EventFuncDelegate then, params object[] values)
    {
        waitEvent(reply, then);
        Bus.Request(request, values);
    }

    private void LogIn(Reply made)
    {
        if (made.Int(0) <= 0) return;
        Ask("CD_Login", "DC_LoginResult", result =>
        {
            LoginUUID = result.Int(0);
            if (LoginUUID >= 1) CheckName();
        }, made.Text(1), made.Text(2));
    }

    private void CheckName()
    {
        LoginCharacterName = Guid.NewGuid().ToString();
        Ask("CD_CheckPlayer", "DC_CheckPlayerResult", result =>
        {
            if (result.Int(0) == 1) CreateRole();
            else CheckName();
        }, LoginCharacterName);
    }

    private void CreateRole()
    {
        var race = Random.Shared.Next(1, Races + 1);
        _world = Random.Shared.Next(FirstWorld, LastWorld + 1);
        Ask("CD_CreatePlayer", "DC_CreatePlayerResult", ChooseRole, LoginCharacterName, 1, LoginUUID, race, race + 10000, 1, _world);
    }

    private void ChooseRole(Reply made)
    {
        if (SocketMsgList.FirstRole(made) is not { } role) return;
        roleID = _messages._dbId = Reply.IntOf(role.GetValueOrDefault("roleID"));
        _messages._worldId = Reply.IntOf(role.GetValueOrDefault("worldID"), _world);
        Ask("CD_ChoosePlayer", WorldEvents.EntityEnterEvent, _ => Enter(), roleID);
    }

    private void Enter()
    {
        pressueRobotBagVo = new PressueRobotBagVo();
        Bus.registerEvent("ITEM_SC_PACKUPDATE", (_, payload) => pressueRobotBagVo.PackUpdate(payload));
        Bus.registerEvent("ITEM_SC_INCUPDATE", (_, payload) => pressueRobotBagVo.IncrementUpdate(payload));
        registerDelayFunc(1, () => AskInWorld("CS_PlayerLoaded", "SC_PlayerRealLoaded", _ =>
        {
            IsInTheWorld = true;
            if (BehaviourTree == "") Begin();
            else FollowTree();
        }, -1));
    }

    private void FollowTree()
    {
        var tree = Node.Add<Tree>();
        tree.Source = BehaviourTree;
        tree.Start();
    }

    private void OnServerTest() => socketClient.connect(_ip, _port);

    /// <summary>Sends a request to the world, with the player's id in front.</summary>
    public void Send(string request, params object[] values) => Bus.Request(request, [(long)roleID, .. values]);

    private void AskInWorld(string request, string reply, EventFuncDelegate then, params object[] values) =>
        Ask(request, reply, then, [(long)roleID, .. values]);

    /// <summary>A call that is due after its delay.</summary>
    private sealed class TimeLineObj(float delay, TimeFuncDelegate call)
    {
        public readonly float delayTime = delay;
        public readonly TimeFuncDelegate timeFuncDelegate = call;
        public float timeElapsed;
        public bool IsDone;
    }
}
