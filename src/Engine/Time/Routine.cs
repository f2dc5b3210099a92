/*
 * Lets code run in steps spread over frames. A routine's enumerator yields a Rest after each step;
 * IsDue tells whether that rest is over at the given moment, and Step then runs up to the next
 * one. Done ends it for good, whether by finishing, Stop, an error or an absent owner.
 */
namespace Lantern.Engine;

/// <summary>The places in a frame at which routines go on.</summary>
internal enum Moment { Frame, Fixed, FrameEnd }

/// <summary>What a routine waits for. Except for <see cref="FrameEnd"/> and <see cref="Fixed"/> it lasts at least a frame.</summary>
public readonly struct Rest
{
    /// <summary>
    /// The default works because Frame is the first Moment and a zero length is over at once.
    /// </summary>
    public static Rest Frame => default;
    public static Rest FrameEnd => new() { Moment = Moment.FrameEnd };
    public static Rest Fixed => new() { Moment = Moment.Fixed };

    internal Moment Moment { get; private init; }
    internal float Length { get; private init; }
    internal bool InRealTime { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Rest Seconds(float game) => new() { Length = game };
    public static Rest Real(float seconds) => new() { Length = seconds, InRealTime = true };
    public static Rest Until(Func<bool> done) => new() { Condition = done };
    /// <summary>
    /// Done also covers a routine that was stopped or failed, so the wait ends then too.
    /// </summary>
    public static Rest For(Routine other) => Until(() => other.Done);
}

/// <summary>Steps with rests between them, started by <see cref="Component.Run"/>.</summary>
public sealed class Routine
{
    private readonly Component? _owner;
    private readonly IEnumerator<Rest> _steps;
    private Rest _rest;
    private double _until;
    private int _frame;

    internal Routine(Component? owner, IEnumerator<Rest> steps) => (_owner, _steps) = (owner, steps);

    public bool Done { get; private set; }

    public void Stop() => Done = true;

    internal bool IsDue(Stage stage, Moment moment)
    {
        Done |= _owner is { Present: false };
        if (Done || _rest.Moment != moment) return false;
        if (moment != Moment.Frame) return true;
        // At most one step a frame, and not before its time: Seconds(2) at game time 10 is due
        // from 12, less the slack. The condition is asked only after that.
        if (_frame == stage.Clocks.Frame || Time(stage) + Clocks.Slack < _until) return false;
        try
        {
            return _rest.Condition?.Invoke() ?? true;
        }
        catch (Exception error) when (!stage.Strict)
        {
            Fail(stage, error);
            return false;
        }
    }

    internal void Step(Stage stage)
    {
        try
        {
            if (!_steps.MoveNext()) Done = true;
        }
        catch (Exception error) when (!stage.Strict)
        {
            Fail(stage, error);
        }
        // The step may have stopped its own routine; its rest then no longer matters.
        if (Done) return;
        // The rest must be stored first, because Time picks the clock by it.
        _rest = _steps.Current;
        _frame = stage.Clocks.Frame;
        _until = Time(stage) + _rest.Length;
    }

    private double Time(Stage stage) => _rest.InRealTime ? stage.Clocks.Real : stage.Clocks.Game;

    private void Fail(Stage stage, Exception error)
    {
        Done = true;
        if (_owner != null) _owner.Report(error);
        else stage.Report("Stage", error);
    }
}
