[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Lantern.Game.Tests;

/// <summary>The base of every test of the game: a fresh silent stage, and all static state as at the program's start.</summary>
public abstract class GameTest : IDisposable
{
    private readonly List<SentRequest> _sent = [];
    private readonly List<string> _logged = [];

    protected GameTest() : this(null) { }

    /// <param name="kept">The folder for the game's own files, if the test wants them to outlive the stage.</param>
    protected GameTest(string? kept) => Stage = NewStage(kept);

    /// <summary>Set by the preview tool, which shows scenes in a window.</summary>
    public static bool InWindow { get; set; }

    public Stage Stage { get; private set; }

    /// <summary>The lines of the log so far, each with its level in front.</summary>
    public List<string> Logged
    {
        get
        {
            lock (_logged) return [.. _logged];
        }
    }

    public List<string> Errors => Logged.FindAll(line => Log.LevelOf(line) == Log.Error);

    /// <summary>The names of the sounds that have begun, in order.</summary>
    public List<string> Sounds { get; } = [];

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        Stage.Dispose();
    }

    /// <summary>Plays frames of a sixtieth of a second, at once.</summary>
    public virtual void Play(float seconds) => Stage.Play(seconds);

    /// <summary>The requests of one name that the game has sent.</summary>
    public List<SentRequest> Sent(string name) => _sent.FindAll(request => request.Name == name);

    /// <summary>The active node of a name or path.</summary>
    public static Node Find(string path) => Node.Named(path) ?? throw new Xunit.Sdk.XunitException($"No active node is called \"{path}\".");

    public static bool Visible(string path) => Node.Named(path) != null;

    /// <summary>The text of the label on or below a node.</summary>
    public static string TextOf(string path) => Find(path).Below<Label>()[0].Text;

    /// <summary>Taps where the node stands, through the real input path; fails if something else takes the touch.</summary>
    public void Tap(string path) => Tap(Find(path));

    public void Tap(Node node)
    {
        var taker = Stage.Tap(node);
        var arrived = taker != null && (taker.IsWithin(node) || node.IsWithin(taker));
        Assert.True(arrived, $"The tap on {node} went to {taker?.Path ?? "nothing"}.");
    }

    /// <summary>Drags from one node of the interface to another and lets go.</summary>
    public void Drag(Node from, Node to)
    {
        var screen = UIManager.Instance.UICamera!;
        Stage.Drag(from, (screen.ToScreen(to.WorldPosition) - screen.ToScreen(from.WorldPosition)).AsVector2());
        Stage.Frame();
    }

    /// <summary>Gives the stage what screens count on, without starting the game: timers, the interface root, the colour tables.</summary>
    protected static void StartInterface()
    {
        if (UIManager.Instance.UIRoot != null) return;
        UIManager.MakeRoot();
        var services = new Node("Services") { Survives = true };
        if (!LoopListener.getInstance.Alive()) services.Add<LoopListener>();
        services.Add<DelayFixed>();
        services.Add<SystemTime>();
        services.Add<GamePerfabConfig>();
    }

    /// <summary>Opens a screen with its data, or puts any other template under the interface root, and plays its first frame.</summary>
    protected Node Show(string template, object? data = null)
    {
        StartInterface();
        var node = Content.Make(template, UIManager.Instance.UIRoot, shown: false)!;
        if (node.Get<UIBaseView>() == null) node.Shown = true;
        else
        {
            node.DestroyNow();
            node = UIManager.Instance.OpenPanel(template, data)!;
        }
        Stage.Frame();
        return node;
    }

    /// <summary>Ends the program and starts it again, on the same files.</summary>
    protected void Restart(string kept)
    {
        Stage.Dispose();
        Stage = NewStage(kept);
    }

    private Stage NewStage(string? kept)
    {
        kept ??= InWindow ? Path.Combine(Path.GetTempPath(), "lantern-preview") : null;
        var stage = new Stage(Content.Locate(), silent: !InWindow, kept);
        StaticState.Reset();
        DispatchMethod.Requested.Add(_sent.Add);
        Speaker.Sounded.Add(clip => Sounds.Add(clip.Name));
        Log.Lines.Add(line =>
        {
            lock (_logged) _logged.Add(line);
        });
        return stage;
    }
}
