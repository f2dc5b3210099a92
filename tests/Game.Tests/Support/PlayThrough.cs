using System.Collections.Concurrent;
using System.Net;
using System.Runtime.CompilerServices;
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>
/// The base of tests that play the whole game, without a window, against a real server in a temporary folder.
/// Before each frame the server gets the time to answer all that was sent, so a test ends the same way on every machine.
/// </summary>
public abstract class PlayThrough : GameTest
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly ConcurrentQueue<string> _serverLog = [];
    private readonly HashSet<Node> _seenToasts = [];
    private readonly Func<int, (int Handled, int Sent)?> _trafficOf;
    private readonly List<(float Due, BaseMsg Answer)> _onTheWay = [];
    private BaseMsg? _arrived;
    private GameServer? _server;
    private int _port;

    protected PlayThrough() : this(Directory.CreateTempSubdirectory("lantern-").FullName) { }

    /// <summary>
    /// Plays on a server that another play-through has started, which also passes in how to read the traffic of a connection.
    /// </summary>
    protected PlayThrough(int port, Func<int, (int Handled, int Sent)?> trafficOf)
        : this(Directory.CreateTempSubdirectory("lantern-").FullName) =>
        (_port, _trafficOf) = (port, trafficOf);

    private PlayThrough(string folder) : base(folder)
    {
        Folder = folder;
        _trafficOf = port => _server?.TrafficOf(port) is { } traffic ? (traffic.FramesHandled, traffic.FramesSent) : null;
    }

    /// <summary>The player's data folder; the server's save lies in it too.</summary>
    public string Folder { get; }
    public string SaveFile => Path.Combine(Folder, "server.db");
    public GameServer Server => _server ?? throw new InvalidOperationException("The server is off.");

    /// <summary>The text of every toast so far.</summary>
    public List<string> Toasts { get; } = [];

    /// <summary>How many seconds late all messages of the server arrive.</summary>
    public float Lateness { get; set; }

    /// <summary>The city's page for a new level opens after a while, and would swallow the taps of tests that are not about it.</summary>
    protected virtual bool ShowsLevelUps => false;

    /// <summary>A level's conversations wait for a tap, and would hold up tests that are not about them.</summary>
    protected virtual bool TellsStories => false;

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            StopServer();
            Directory.Delete(Folder, recursive: true);
            GC.SuppressFinalize(this);
        }
    }

    /// <summary>Starts the program and its server; <paramref name="setUp"/> may change the root's switches first.</summary>
    public void Boot(Action<AppConfig>? setUp = null)
    {
        if (_port == 0) StartServer();
        var app = AppConfig.Open();
        app.homeServer = new IPEndPoint(IPAddress.Loopback, _port);
        if (Environment.GetEnvironmentVariable("SHOTS_IN") == "en") app.m_language = AppConfig.LanguageType.English;
        setUp?.Invoke(app);
        Frame();
        if (!TellsStories) StoryVo.Instance.StoryComplete();
        if (!ShowsLevelUps) DispatchMethod.removeEvent(SoulMasterEvents.CC_LEVEL_UP);
    }

    /// <summary>Closes the program and starts it again, with the same data folder and the same server.</summary>
    public void Reboot(Action<AppConfig>? setUp = null)
    {
        _seenToasts.Clear();
        Restart(Folder);
        Boot(setUp);
    }

    /// <summary>
    /// Boots, and plays a new player's first minute: agrees, starts, makes a role, and waits until it stands in the world.
    /// </summary>
    public void NewRoleInTheWorld(string name = "Drummer", int race = 1)
    {
        Boot();
        PressStart();
        CreateRole(name, race);
        UntilInTheWorld();
    }

    /// <summary>A role that has come some way: its level, the last campaign level that it has won, and its goods.</summary>
    public void GrownRoleInTheWorld(int level, int wonThrough = 1008, params (int Item, int Count)[] goods)
    {
        NewRoleInTheWorld();
        OnServer(player =>
        {
            player.Grow(level, wonThrough);
            foreach (var (item, count) in goods) player.Bag.Add(item, count);
            player.State<UnlockState>().Shown.UnionWith(player.Realm.Tables.Rows("features").Where(row => row.Int("isAdvanceNotice") == 1)
                .Select(row => row.Id).Where(player.Locks.IsEarned));
        });

        // Logging in again spares the test what growing sets off: level-up pages and unlock notices.
        Sounds.Clear();
        ReturnToTheWorld();
    }

    /// <summary>Boots again and logs the saved account in.</summary>
    public void ReturnToTheWorld(Action<AppConfig>? setUp = null)
    {
        Reboot(setUp);
        PressStart();
        UntilInTheWorld();
    }

    /// <summary>Waits for the login screen and closes the notices that lie over it.</summary>
    public void ReachLogin()
    {
        Until(() => LoginPanel.IsReady);
        Play(1.6f);
        if (UIManager.Instance.GetPanel("LoginAnnouncement@01") is { } notices) CloseWindow(notices.Node);
    }

    public void PressStart()
    {
        ReachLogin();
        if (!LoginPanel.isAgreePrivacy) Tap("togglePricacy");
        Tap("btnStartGame");
    }

    public void CreateRole(string name, int race = 1)
    {
        TapWhenShown("race" + race);
        Tap("btnCreateCharacter");
        Type("inputName", name);
        Tap("btnCreateCharacter");
        TapWhenShown("btnEnterGame");
    }

    /// <summary>Until the role has entered its map and the loading screen has gone.</summary>
    public void UntilInTheWorld()
    {
        Until(() => AppConfig.Instance.mBPlayerLoaded && !LoginPanel.isShowLogin);
        Settle();
        Until(() => !LoadingView.isShow);
    }

    /// <summary>Changes the logged-in role on the server, and lets the client hear of it.</summary>
    public void OnServer(Action<Player> action)
    {
        Server.Act(SocketMsgList.getInstance._dbId, action);
        Settle();
    }

    /// <summary>Looks at something of the logged-in role on the server.</summary>
    public T Read<T>(Func<Player, T> look)
    {
        T seen = default!;
        Server.Act(SocketMsgList.getInstance._dbId, player => seen = look(player));
        return seen;
    }

    /// <summary>Sends a request as a screen does, and waits until all its consequences have been handled.</summary>
    public void Ask(string request, params object[] arguments)
    {
        RoleManager.Request(request, arguments);
        Settle();
    }

    /// <summary>Plays until every request is answered and every answer handled, with all requests that those cause.</summary>
    public void Settle()
    {
        Frame();
        Until(() =>
        {
            AwaitServer();
            return SocketMsgList.getInstance.Idle && _onTheWay.Count == 0;
        }, what: "client and server come to rest");
    }

    public virtual void Frame()
    {
        AwaitServer();
        if (Lateness > 0 || _onTheWay.Count > 0) HoldBack(SocketMsgList.getInstance);
        Stage.Frame();
        foreach (var toast in UIManager.Instance.UIRoot?.Children ?? [])
        {
            if (toast.Name.StartsWith("TipsText@", StringComparison.Ordinal) && _seenToasts.Add(toast))
                Toasts.Add(toast.Below<Label>(true)[0].Text);
        }
    }

    public override void Play(float seconds)
    {
        for (var frame = 0; frame < MathF.Round(seconds * 60); frame++) Frame();
    }

    /// <summary>Plays until something holds; fails after so many seconds of the game's time.</summary>
    public void Until(Func<bool> holds, float seconds = 15, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        for (var frame = 0; !holds(); frame++)
        {
            if (frame > seconds * 60) Assert.Fail($"Not within {seconds} s: {what}\n{Story()}");
            Frame();
        }
    }

    public void UntilToast(string part) => Until(() => Toasts.Exists(toast => toast.Contains(part)), 10, $"a toast with \"{part}\"");

    /// <summary>Taps a thing once it shows, and waits until the server has answered and the screen is still again.</summary>
    public void TapAndSettle(string path)
    {
        TapWhenShown(path);
        Play(0.1f);
        Settle();
        Play(0.4f);
    }

    /// <summary>Waits for a node, gives its screen the time to open, and taps it.</summary>
    public void TapWhenShown(string path)
    {
        Until(() => Visible(path), what: path + " is shown");
        Play(0.6f);
        Tap(path);
    }

    /// <summary>Taps a text input and replaces what it holds, key by key.</summary>
    public void Type(string path, string text)
    {
        Tap(path);
        for (var left = Find(path).Get<TextInput>()!.Text.Length; left > 0; left--)
        {
            Stage.Press("Backspace");
            Frame();
        }
        foreach (var letter in text) Stage.Type(letter.ToString());
    }

    /// <summary>Taps the cross of a window and waits until it is gone.</summary>
    public void CloseWindow(Node window)
    {
        Tap(window.Below<Picture>().First(picture => picture.Name == "close").Node);
        Until(() => !window.Alive());
    }

    /// <summary>Writes what the player sees now to a PNG file, for looking at.</summary>
    public void SavePicture(string file) => File.WriteAllBytes(file, Stage.Picture().Encode("png"));

    /// <summary>The same into the folder that the variable SHOTS names, if it is set; SHOTS_IN=en plays in English.</summary>
    public void Shoot(string name, float after = 0)
    {
        Play(after);
        if (Environment.GetEnvironmentVariable("SHOTS") is { } folder) SavePicture(Path.Combine(folder, name + ".png"));
    }

    /// <summary>Starts the server; a second time on the same port and save.</summary>
    public void StartServer()
    {
        var options =
            new ServerOptions(Content.Locate(), SaveFile) { Port = _port, Seed = 1, PasswordRounds = 1, Log = _serverLog.Enqueue };
        _server = GameServer.Start(Configure(options));
        _port = _server.Port;
    }

    public void StopServer()
    {
        _server?.Dispose();
        _server = null;
    }

    /// <summary>Lets no connection through for that many seconds, and plays until the client is connected again.</summary>
    public void BreakTheLine(float seconds)
    {
        Server.IsCutOff = true;
        Server.DropConnections();
        Until(() => SocketMsgList.getInstance.IsCutOff);
        Play(seconds);
        Server.IsCutOff = false;
        Until(() => !SocketMsgList.getInstance.IsCutOff);
    }

    protected virtual ServerOptions Configure(ServerOptions options) => options;

    private string Story() =>
        string.Join('\n', ["Toasts:", .. Toasts.TakeLast(5), "Game:", .. Logged.TakeLast(15), "Server:", .. _serverLog.TakeLast(10)]);

    // Passes on one message in a frame, once it is due. If the game does not handle it at once, it stays the first in line.
    private void HoldBack(SocketMsgList line)
    {
        while (line.readReceiveMsg() is { } answer) _onTheWay.Add((answer == _arrived ? 0 : Now.Real + Lateness, answer));
        if (_onTheWay.Count == 0) return;
        var next = _onTheWay.MinBy(answer => answer.Due);
        if (next.Due > Now.Real) return;
        _onTheWay.Remove(next);
        line.writeReceiveMsg(_arrived = next.Answer);
    }

    // If the server does not know a connection, it is either still accepting it, or the client is about to find it closed.
    protected void AwaitServer()
    {
        if (SocketClient.getInstance?._mySocket is not { } socket || MySocket.port != _port) return;
        bool Settled() => !socket.isConnected() ||
            _trafficOf(socket.LocalPort) is { } traffic && traffic.Handled >= socket.FramesSent && socket.FramesReceived >= traffic.Sent;

        // The answer mostly comes sooner than the shortest sleep would end.
        var (wait, began) = (new SpinWait(), Environment.TickCount64);
        while (!Settled())
        {
            if (Environment.TickCount64 - began > Patience.TotalMilliseconds) Assert.Fail($"The server did not answer.\n{Story()}");
            wait.SpinOnce(sleep1Threshold: -1);
        }
        if (_serverLog.FirstOrDefault(line => line.StartsWith("Fault", StringComparison.Ordinal)) is { } fault) Assert.Fail(fault);
    }
}
