using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Lantern.Engine;

/// <summary>Sits on a node and shows or does something. A step that a class does not override costs nothing.</summary>
public abstract class Component
{
    private static readonly ConcurrentDictionary<Type, Steps> StepsOfType = new();

    private List<Routine>? _routines;
    private bool _enabled = true, _made, _waitsForFirst;

    [Flags]
    internal enum Steps { None = 0, Frame = 1, Late = 2, Fixed = 4 }

    public Node Node { get; internal set; } = null!;

    /// <summary>A disabled component gets no steps; its routines and delayed calls go on.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Between OnShown and OnHidden.</summary>
    internal bool On { get; private set; }

    internal bool Started { get; private set; }
    internal bool Removed { get; private set; }

    /// <summary>Gone for good: its frame of destruction is over. Lists of handlers drop those of such a component.</summary>
    public bool Finished { get; private set; }

    internal bool Present => !Removed && Node is { Destroyed: false };
    internal bool Stepping => On && Started && Present;

    /// <summary>The members that a template gave a value; a copy of the node takes them along.</summary>
    internal IReadOnlyList<Member> Written { get; set; } = [];

    /// <summary>Runs the steps at once up to the first rest. They end when the node is hidden or goes.</summary>
    public Routine Run(IEnumerator<Rest> steps)
    {
        var routine = new Routine(this, steps);
        if (!Node.Active || !Present)
        {
            routine.Stop();
            return routine;
        }
        (_routines ??= []).RemoveAll(static other => other.Done);
        _routines.Add(routine);
        Node.Stage.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (_routines == null) return;
        foreach (var routine in _routines) routine.Stop();
        _routines.Clear();
    }

    /// <summary>Calls after game seconds, and then again and again if <paramref name="every"/> is above 0. Lives on while hidden.</summary>
    public void Later(Action call, float seconds, float every = 0) => Node.Stage.Agenda.Add(this, call, seconds, every);

    /// <summary>
    /// Makes a piece of a page, such as a row of its list: at once or, while the page is still kept from view and the frame has worked long
    /// enough, in one of the next frames. The page shows when all its pieces are there.
    /// </summary>
    public void MakeSoon(Action make) => Node.Stage.MakeSoon(this, make);

    /// <summary>Drops the delayed calls of one method, or all of this component.</summary>
    public void Cancel(Action? call = null) => Node.Stage.Agenda.Cancel(this, call);

    /// <summary>Removes the component alone.</summary>
    public void Destroy()
    {
        if (!Present) return;
        Removed = true;
        Node.Drop(this);
        Node.Stage.Doom(this);
    }

    /// <summary>Once, when the whole new tree stands, its fields are filled and the node is active.</summary>
    protected virtual void OnMade() { }

    /// <summary>Each time the component comes on: node active, component enabled.</summary>
    protected virtual void OnShown() { }

    /// <summary>Once, in the next frame, before any OnFrame.</summary>
    protected virtual void OnFirst() { }

    protected virtual void OnFrame() { }
    protected virtual void OnLate() { }
    protected virtual void OnFixed() { }
    protected virtual void OnHidden() { }

    /// <summary>Once, at the end of the frame of its destruction, if OnMade ran.</summary>
    protected virtual void OnGone() { }

    protected virtual void OnMeet(Volume mine, Volume other) { }
    protected virtual void OnLeave(Volume mine, Volume other) { }

    /// <summary>For engine components: takes what a copy needs beyond the public properties.</summary>
    internal virtual void CopyState(Component source) { }

    internal static Steps StepsOf(Type type) => StepsOfType.GetOrAdd(type, Overridden);

    internal void Make()
    {
        if (_made || !Node.Active || !Present) return;
        _made = true;
        Node.Stage.Enlist(this, StepsOf(GetType()));
        Step(static part => part.OnMade());
    }

    /// <summary>Tells the component when it has come on or gone off.</summary>
    internal void Refresh()
    {
        var on = _made && _enabled && Node.Active && Present;
        if (on == On) return;
        On = on;
        Node.Stage.Arrangement++;
        if (on && !Started && !_waitsForFirst)
        {
            _waitsForFirst = true;
            Node.Stage.AwaitFirst(this);
        }
        Step(on ? static part => part.OnShown() : static part => part.OnHidden());
    }

    internal void First()
    {
        _waitsForFirst = false;
        if (!On || !Present) return;
        Started = true;
        Step(static part => part.OnFirst());
    }

    internal void FrameStep() => Step(static part => part.OnFrame());
    internal void LateStep() => Step(static part => part.OnLate());
    internal void FixedStep() => Step(static part => part.OnFixed());
    internal void Contact(Volume mine, Volume other, bool begins) => Guard(begins ? () => OnMeet(mine, other) : () => OnLeave(mine, other));

    internal void Finish()
    {
        if (Finished) return;
        Refresh();
        Finished = true;
        StopRoutines();
        if (_made) Step(static part => part.OnGone());
    }

    /// <summary>Runs code on behalf of the component; its failure is logged and stops nobody else.</summary>
    internal void Guard(Action call)
    {
        try { call(); }
        catch (Exception error) when (!Node.Stage.Strict) { Report(error); }
    }

    internal void Report(Exception error) => Node.Stage.Report($"{Node.Path} ({GetType().Name})", error);

    private void Step(Action<Component> step)
    {
        try { step(this); }
        catch (Exception error) when (!Node.Stage.Strict) { Report(error); }
    }

    private static Steps Overridden(Type type)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        Steps Own(string name, Steps step) => type.GetMethod(name, Any, [])!.DeclaringType == typeof(Component) ? Steps.None : step;
        return Own(nameof(OnFrame), Steps.Frame) | Own(nameof(OnLate), Steps.Late) | Own(nameof(OnFixed), Steps.Fixed);
    }
}

/// <summary>A stored reference does not turn null when its object is destroyed: ask here.</summary>
public static class Life
{
    public static bool Alive([NotNullWhen(true)] this Node? node) => node is { Destroyed: false };
    public static bool Alive([NotNullWhen(true)] this Component? part) => part is { Present: true };
}
