using System.Diagnostics;

namespace Lantern.Engine;

// The steps of one frame.
public sealed partial class Stage
{
    private readonly List<Component> _first = [], _frame = [], _late = [], _fixed = [];
    private readonly List<Routine> _routines = [];
    private readonly Queue<(Node? Node, Component? Part)> _doomed = new();

    /// <summary>Whether a page has just been opened. It begins with the next frame, and gets no events before.</summary>
    public bool HasPageToBegin { get; private set; }

    /// <summary>Plays one frame that took so many real seconds.</summary>
    public void Frame(float seconds = 1 / 60f)
    {
        _frameBegan = Stopwatch.GetTimestamp();
        Clocks.Advance(seconds);
        AdvanceSound(seconds);
        for (var waiting = _posted.Count; waiting > 0 && _posted.TryDequeue(out var call); waiting--) Guard(call);
        StartNewcomers(0);          // what was made at the end of the last frame must begin before the player can touch it
        MakePieces();
        var madeByThem = _first.Count;
        HandleInput();
        StartNewcomers(madeByThem, alsoArriving: false);
        Each(_frame, static part => part.FrameStep());
        Agenda.RunDue();
        Resume(Moment.Frame);
        Each(_late, static part => part.LateStep());
        while (Clocks.BeginFixed())
        {
            MoveBodies();
            Each(_fixed, static part => part.FixedStep());
            Resume(Moment.Fixed);
        }
        Resume(Moment.FrameEnd);
        _routines.RemoveAll(static routine => routine.Done);
        Bury();
        foreach (var part in _first) (part as Tween)?.ShowBeforeFirst();
        EndFrame();
        Storage.SaveChanges(wait: !HasWindow);
        CountFullFrames();
        Display?.Invoke();
    }

    // What the newcomers make in turn waits for the next frame. So does a page that a press has just opened: making it was enough work for
    // this frame, and nothing of it shows before it has begun.
    private void StartNewcomers(int from, bool alsoArriving = true)
    {
        var newcomers = _first.Count - from;
        List<Component>? waiting = null;
        try
        {
            for (var i = from; i < from + newcomers; i++)
            {
                if (alsoArriving || Panel.ArrivingAbove(_first[i].Node) == null) _first[i].First();
                else (waiting ??= []).Add(_first[i]);
            }
        }
        finally
        {
            _first.RemoveRange(from, newcomers);
            if (waiting != null) _first.InsertRange(from, waiting);
            HasPageToBegin = waiting != null;
        }
    }

    /// <summary>Plays frames of a sixtieth of a second.</summary>
    public void Play(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds * 60); frames > 0; frames--) Frame();
    }

    /// <summary>Sets the wall clock of a silent stage forward or, below zero, back.</summary>
    public void SetClock(TimeSpan by) => Clocks.SetForward += by;

    internal void Enlist(Component part, Component.Steps steps)
    {
        if (steps.HasFlag(Component.Steps.Frame)) _frame.Add(part);
        if (steps.HasFlag(Component.Steps.Late)) _late.Add(part);
        if (steps.HasFlag(Component.Steps.Fixed)) _fixed.Add(part);
    }

    internal void AwaitFirst(Component part) => _first.Add(part);
    internal void Doom(Node node) => _doomed.Enqueue((node, null));
    internal void Doom(Component part) => _doomed.Enqueue((null, part));

    internal void Start(Routine routine)
    {
        routine.Step(this);
        if (!routine.Done) _routines.Add(routine);
    }

    /// <summary>Lets the mixer of a stage without a device play the frame's time.</summary>
    partial void AdvanceSound(float seconds);

    /// <summary>Hands the waiting input events to the nodes, each with its time stamp.</summary>
    partial void HandleInput();

    partial void MoveBodies();

    /// <summary>Layouts and whatever else must be right before drawing.</summary>
    partial void EndFrame();

    private static void Each(List<Component> parts, Action<Component> step)
    {
        var anyGone = false;
        for (int i = 0, count = parts.Count; i < count; i++)
        {
            var part = parts[i];
            if (part.Stepping) step(part);
            else anyGone |= part.Finished;
        }
        if (anyGone) parts.RemoveAll(static part => part.Finished);
    }

    private void Resume(Moment moment)
    {
        for (int i = 0, count = _routines.Count; i < count; i++)
            if (_routines[i].IsDue(this, moment)) _routines[i].Step(this);
    }

    private void Bury()
    {
        while (_doomed.TryDequeue(out var doomed))
        {
            doomed.Node?.Finish();
            doomed.Part?.Finish();
        }
    }
}
