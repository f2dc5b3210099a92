using System.Collections.Concurrent;

namespace Lantern.Engine;

/// <summary>Holds all nodes and plays frames. Each thread may have a stage of its own.</summary>
public sealed partial class Stage : IDisposable
{
    /// <summary>The design size, whatever the window.</summary>
    public const int Width = 1280, Height = 720;

    [ThreadStatic] private static Stage? _ofThread;
    private static Stage? _latest;

    private readonly ConcurrentQueue<Action> _posted = new();
    private readonly Dictionary<Type, object> _services = [];
    private readonly HashSet<string> _reported = [];
    private bool _disposed;

    /// <param name="content">The folder of templates, art, sound and scripts.</param>
    /// <param name="silent">No window and no device: time moves only with <see cref="Frame"/>, from fixed start values.</param>
    /// <param name="kept">The folder for what outlives the run. Without one a silent stage keeps nothing.</param>
    public Stage(string content, bool silent = true, string? kept = null)
    {
        DriverMemory.ShareHeaps();
        if (!silent) DriverLibrary.LoadAhead();
        _ofThread = _latest = this;
        Silent = Strict = silent;
        Root = new Node("", this, root: true);
        Clocks = new Clocks(silent);
        Agenda = new Agenda(this);
        Random = silent ? new Random(1) : new Random();
        Shelf = Shelf.Of(content);
        Storage = new Storage(kept, silent);
    }

    // For trials of templates on another thread: no component ever wakes on it, and it is never the current stage.
    private Stage(Shelf shelf)
    {
        Root = new Node("", this);
        Clocks = new Clocks(byHand: true);
        Agenda = new Agenda(this);
        (Random, Shelf, Storage) = (new Random(1), shelf, new Storage(null, silent: true));
    }

    /// <summary>The stage made on this thread; a helper thread gets the newest.</summary>
    public static Stage Current => Known ?? throw new InvalidOperationException("There is no stage yet.");

    /// <summary>The parent of all top nodes.</summary>
    public Node Root { get; }

    public bool Silent { get; }

    /// <summary>Lets a component's exception end the frame instead of logging it. On for silent stages, so that tests fail.</summary>
    public bool Strict { get; set; }

    /// <summary>True when the program goes to the background, false when it returns.</summary>
    public Calls<bool> Sleeping { get; } = new();

    /// <summary>
    /// The player has turned to something else: the window is minimised, another one has the keyboard, or the machine has slept. A press
    /// ends that.
    /// </summary>
    public bool IsUnattended { get; set; }

    public Calls<Stage> Quitting { get; } = new();

    /// <summary>Set by <see cref="Device.Quit"/>; the window ends its loop on it.</summary>
    public bool QuitAsked { get; internal set; }

    internal static Stage? Known => _ofThread ?? _latest;

    /// <summary>Grows whenever what is drawn, or its order, may have changed: tree, switches, layers, z.</summary>
    internal int Arrangement { get; set; }

    /// <summary>Grows whenever a node moves, turns or scales.</summary>
    internal int Movement { get; set; }

    internal Clocks Clocks { get; }
    internal Agenda Agenda { get; }
    internal Random Random { get; set; }
    internal Shelf Shelf { get; set; }
    internal Storage Storage { get; }
    internal Calls<string> LogLines { get; } = new();

    /// <summary>An empty stage for nodes that nobody will see.</summary>
    internal static Stage ForTrials(Shelf shelf) => new(shelf);

    /// <summary>Hands a call from any thread to the main thread's next frame.</summary>
    public void Post(Action call) => _posted.Enqueue(call);

    /// <summary>Changes the scene at the end of the frame: top nodes that do not survive go, unless the scene is added.</summary>
    public Routine Open(string scene, bool add = false)
    {
        var routine = new Routine(null, Change());
        Start(routine);
        return routine;

        IEnumerator<Rest> Change()
        {
            yield return Rest.FrameEnd;
            if (!add)
                foreach (var top in Root.ChildArray.Where(top => !top.Survives)) top.DestroyNow();
            Content.MakeScene(scene);
        }
    }

    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        try
        {
            Guard(() => Quitting.Tell(this));
            // Newest first: the oldest nodes hold the services that the others use in their last steps.
            while (Root.ChildArray is [.., var last]) last.DestroyNow();
            Bury();
        }
        finally
        {
            foreach (var service in _services.Values.OfType<IDisposable>().ToList()) service.Dispose();
            Storage.Dispose();
            if (_ofThread == this) _ofThread = null;
        }
    }

    /// <summary>The stage's one object of an engine class, made on first use and disposed with the stage.</summary>
    internal T Service<T>() where T : class, new()
    {
        if (!_services.TryGetValue(typeof(T), out var service)) _services[typeof(T)] = service = new T();
        return (T)service;
    }

    /// <summary>Logs a failure once, however many frames repeat it.</summary>
    internal void Report(string where, Exception error)
    {
        var text = $"{where}: {error}";
        if (_reported.Count > 1000) _reported.Clear();
        if (_reported.Add(text)) Log.Write(Log.Error, text);
    }

    internal void Guard(Action call)
    {
        try { call(); }
        catch (Exception error) when (!Strict) { Report("Stage", error); }
    }
}
