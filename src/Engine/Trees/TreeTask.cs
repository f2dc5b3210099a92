namespace Lantern.Engine;

/// <summary>Inactive: the task was skipped.</summary>
public enum Status { Inactive, Failure, Success, Running }

/// <summary>A value that a task holds by itself or, written <c>$Name</c> in the template, shares with its tree.</summary>
public sealed class Var<T>(T value) : IVar
{
    public Var() : this(typeof(T) == typeof(string) ? (T)(object)"" : default!) { }

    public T Value { get; set; } = value;

    object? IVar.Boxed { set => Value = (T)value!; }

    public static implicit operator Var<T>(T value) => new(value);

    public override string ToString() => Value?.ToString() ?? "";
}

internal interface IVar
{
    object? Boxed { set; }
}

/// <summary>One step of a behaviour tree. Without its own <see cref="OnTick"/> it succeeds at once.</summary>
public abstract class TreeTask
{
    private bool _busy;

    public Tree Tree { get; internal set; } = null!;
    public Node Node => Tree.Node;
    public string Name { get; set; } = "";

    /// <summary>Skipped after its first success.</summary>
    public bool OnceOnly { get; set; }

    /// <summary>Skipped as if it were not there.</summary>
    public bool Skipped { get; set; }

    internal bool Running { get; private set; }
    internal Status Last { get; private set; }

    /// <summary>How often it has ended. By this an outer tick sees that an inner one has ended the task meanwhile.</summary>
    internal int Ends { get; private set; }

    /// <summary>Once, before the tree first starts.</summary>
    public virtual void OnWake() { }

    public virtual void OnStart() { }
    public virtual Status OnTick() => Status.Success;

    /// <summary>After its success or failure, and when it is broken off.</summary>
    public virtual void OnEnd() { }

    public virtual void OnPause(bool paused) { }

    /// <summary>The whole tree has ended or was stopped.</summary>
    public virtual void OnCompleted() { }

    /// <summary>Whether it answers at once, and never keeps running.</summary>
    protected virtual bool IsQuestion => false;

    protected static Status When(bool holds) => holds ? Status.Success : Status.Failure;

    internal Status Tick()
    {
        if (_busy) return Status.Running;           // a tick inside its own step
        if (Skipped && !Running) return Last = Status.Inactive;
        var ends = Ends;
        Status status;
        _busy = this is not Composite;
        try
        {
            if (!Running)
            {
                Running = true;
                OnStart();
            }
            status = Ends == ends ? OnTick() : Status.Running;
        }
        finally
        {
            _busy = false;
        }
        if (Ends != ends) return Status.Running;
        if (status == Status.Running && !IsQuestion) return status;
        Last = status == Status.Running ? Status.Failure : status;
        Skipped |= OnceOnly && Last == Status.Success;
        End();
        return Last;
    }

    internal virtual void End()
    {
        if (!Running) return;
        Running = false;
        Ends++;
        OnEnd();
    }

    /// <summary>Asks the watched questions in it again; true if one gives another answer than before.</summary>
    internal virtual bool Changed(bool watched)
    {
        if (!IsQuestion || !watched || Skipped || Running) return false;
        var before = Last;
        return Tick() != before;
    }
}

/// <summary>A task that only asks.</summary>
public abstract class TreeCheck : TreeTask
{
    protected override bool IsQuestion => true;
}

/// <summary>Runs for some game seconds, then succeeds. A pause of the tree does not count.</summary>
public abstract class TreeWait : TreeTask
{
    public Var<float> waitTime = 1, randomWaitMin = 1, randomWaitMax = 1;
    public Var<bool> randomWait = false;

    /// <summary>The seconds of this wait; a subclass may change them after the start.</summary>
    protected float waitDuration;

    private float _startedAt, _pausedAt;

    protected float Waited => Now.Game - _startedAt;

    public override void OnStart() =>
        (_startedAt, waitDuration) = (Now.Game, randomWait.Value ? Chance.Float(randomWaitMin.Value, randomWaitMax.Value) : waitTime.Value);

    public override Status OnTick() => Now.Game >= _startedAt + waitDuration ? Status.Success : Status.Running;

    public override void OnPause(bool paused)
    {
        if (paused) _pausedAt = Now.Game;
        else _startedAt += Now.Game - _pausedAt;
    }
}
