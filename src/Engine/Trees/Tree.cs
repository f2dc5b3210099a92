namespace Lantern.Engine;

/// <summary>A behaviour tree; it ticks once a frame. Several may sit on one node.</summary>
public sealed class Tree : Component
{
    private readonly List<TreeTask> _tasks = [];
    private readonly Dictionary<string, IVar> _vars = [];
    private readonly List<(TreeTask Task, Member Field, string Var)> _shared = [];
    private Tag? _written;
    private TreeTask? _root;
    private bool _woken, _pausedByHiding;
    private int _ticksNow;

    /// <summary>Holds the variables that all trees may share.</summary>
    public static Tree Global => Stage.Current.Service<Tree>();

    public string Name { get; set; } = "";

    /// <summary>The id of a tree file. Setting it stops the tree and replaces its tasks.</summary>
    [NotCopied]
    public string Source
    {
        get;
        set
        {
            field = value;
            if (value != "") Plant(TreeReader.File(value));
        }
    } = "";

    public bool StartWhenEnabled { get; set; } = true;

    /// <summary>Disabling or hiding pauses the tree instead of stopping it.</summary>
    public bool PauseWhenDisabled { get; set; }

    /// <summary>Starts anew in the frame after its end.</summary>
    public bool RestartWhenComplete { get; set; }

    /// <summary>Started, and neither ended nor stopped; it may be paused.</summary>
    public bool Running { get; private set; }

    public bool Paused { get; private set; }

    /// <summary>Tells when the root has succeeded or failed.</summary>
    public Calls<Tree> Completed { get; } = new();

    public bool InTickNow => _ticksNow > 0;

    /// <summary>The task that asked for the running <see cref="TickNow"/>.</summary>
    public TreeTask? Caller { get; private set; }

    internal bool Halted => !Running;

    /// <summary>Begins at the root, or goes on after a pause. A running tree stays as it is.</summary>
    public void Start()
    {
        if (Running || _root == null)
        {
            Resume();
            return;
        }
        (Running, Paused) = (true, false);
        if (_woken) return;
        _woken = true;
        foreach (var task in _tasks) task.OnWake();
    }

    /// <summary>Ends the running tasks. Their fields keep their values.</summary>
    public void Stop()
    {
        if (!Running) return;
        (Running, Paused) = (false, false);
        _root!.End();
        foreach (var task in _tasks) task.OnCompleted();
    }

    public void Pause() => SetPaused(true);
    public void Resume() => SetPaused(false);

    /// <summary>Runs one whole tick inside the caller, even inside this tree's own tick.</summary>
    public void TickNow(TreeTask? caller = null)
    {
        // Two trees that answer each other's hits would otherwise go on until the stack overflows.
        const int Deepest = 16;
        if (_ticksNow >= Deepest) return;
        var outer = Caller;
        Caller = caller;
        _ticksNow++;
        try
        {
            Tick();
        }
        finally
        {
            _ticksNow--;
            Caller = outer;
        }
    }

    public T? Task<T>(string? name = null) where T : TreeTask => Tasks<T>().FirstOrDefault(task => name == null || task.Name == name);

    /// <summary>In written order.</summary>
    public IEnumerable<T> Tasks<T>() where T : TreeTask => _tasks.OfType<T>();

    public Var<T>? Var<T>(string name) => _vars.GetValueOrDefault(name) as Var<T>;

    /// <summary>The variable of that name; a missing one is made with a first value.</summary>
    public Var<T> NeedVar<T>(string name, T first) => Var<T>(name) ?? (Var<T>)(_vars[name] = new Var<T>(first));

    public void SetVar<T>(string name, Var<T> variable) => _vars[name] = variable;

    /// <summary>In the order in which they were made.</summary>
    public IEnumerable<string> VarNames => _vars.Keys;

    /// <summary>Writes a number or a text into the variable of that name, in that variable's type. Without one, nothing happens.</summary>
    public void SetValue(string name, object? value)
    {
        if (value == null || _vars.GetValueOrDefault(name) is not { } variable) return;
        var type = variable.GetType().GenericTypeArguments[0];
        if (type.IsPrimitive || type == typeof(string))
            variable.Boxed = Convert.ChangeType(value, type, System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>Hands all its variables to another tree: both then hold the same objects.</summary>
    public void ShareWith(Tree other)
    {
        foreach (var (name, variable) in _vars) other._vars[name] = variable;
        foreach (var (task, field, name) in other._shared)
            if (field.Type.IsInstanceOfType(other._vars[name])) field.Set(task, other._vars[name]);
    }

    protected override void OnFirst()
    {
        if (StartWhenEnabled) Start();
    }

    protected override void OnShown()
    {
        if (_pausedByHiding) Resume();
        else if (Started && StartWhenEnabled) Start();
        _pausedByHiding = false;
    }

    protected override void OnFrame() => Tick();

    protected override void OnHidden()
    {
        _pausedByHiding = PauseWhenDisabled && Running;
        if (_pausedByHiding) Pause();
        else Stop();
    }

    protected override void OnGone() => Stop();

    internal override void CopyState(Component source)
    {
        if (((Tree)source)._written is { } written) Plant(written);
    }

    internal void Plant(Tag written)
    {
        Stop();
        _tasks.Clear();
        _shared.Clear();
        (_written, _woken) = (written, false);
        _root = TreeReader.Read(this, written);
    }

    internal void Take(TreeTask task)
    {
        task.Tree = this;
        _tasks.Add(task);
    }

    /// <summary>A variable that code made before the tasks were read keeps its value.</summary>
    internal void Declare(string name, IVar variable)
    {
        if (_vars.GetValueOrDefault(name)?.GetType() != variable.GetType()) _vars[name] = variable;
    }

    /// <summary>Lets a task's field be the tree's variable; false if the tree has none of that name and type.</summary>
    internal bool Share(TreeTask task, Member field, string name)
    {
        if (!field.Type.IsInstanceOfType(_vars.GetValueOrDefault(name))) return false;
        field.Set(task, _vars[name]);
        _shared.Add((task, field, name));
        return true;
    }

    private void Tick()
    {
        if (!Running || Paused || _root!.Tick() == Status.Running || !Running) return;
        Stop();
        Completed.Tell(this);
        if (RestartWhenComplete && On) Start();
    }

    private void SetPaused(bool paused)
    {
        if (!Running || Paused == paused) return;
        Paused = paused;
        foreach (var task in _tasks) task.OnPause(paused);
    }
}
