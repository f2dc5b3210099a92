using System.Diagnostics;

namespace Lantern.Bench;

/// <summary>
/// Opens screens in a real window. Prints for each its longest frame, the time until it was complete,
/// and the most work of the game in a frame.
/// </summary>
internal sealed class ScreenWatch
{
    private const float RestSeconds = 0.7f;
    private const int WatchedFrames = 40, PatienceInSeconds = 40;

    private readonly List<(string Screen, FrameCost Longest)> _screens = [];
    private readonly List<string> _failed = [];
    private Window _window = null!;

    public ScreenWatch() => Console.WriteLine($"{"longest frame, ms",-30} {FrameCost.Heads}  lacking most own");

    /// <summary>Shows a stage during a call.</summary>
    public void Show(Stage stage, Action play) => (_window = new Window(stage, "Benchmark") { Unpaced = true }).Run(play);

    public void Until(Func<bool> done, float rest = RestSeconds)
    {
        for (var watch = Stopwatch.StartNew(); !done(); _window.Step())
        {
            if (watch.Elapsed.TotalSeconds > PatienceInSeconds) throw new TimeoutException("The game did not get there.");
        }
        for (var end = Now.Real + rest; Now.Real < end;) _window.Step();
    }

    public void Rest() => Until(() => true);

    /// <summary>Times the frames from the opening until the screen has stood for a while with all its pictures.</summary>
    public void Watch(string screen, Action open, Func<bool>? isOpen = null, bool briefly = false)
    {
        using var meter = new FrameMeter(_window);
        var lacking = 0.0;
        _window.Drawn.Add(NoteLack);
        try
        {
            Stage.Current.Agenda.Add(null, open, 0, 0);     // in the middle of a frame, as when a key is pressed
            var (left, earliest) = (WatchedFrames, Now.Real + RestSeconds);
            bool HasStood() => !Stage.Current.PicturesPending && --left <= 0 && Now.Real > earliest;
            Until(() => isOpen?.Invoke() != false && (briefly ? meter.Frames.Count > 1 : HasStood()), rest: 0);
        }
        finally
        {
            _window.Drawn.Remove(NoteLack);
        }
        var longest = meter.Frames.MaxBy(frame => frame.Due);
        _screens.Add((screen, longest));
        Console.WriteLine($"{screen,-30} {longest} {lacking,8:F0} "
            + $"{meter.Frames.Max(frame => frame.Own),8:F1}{(longest.Due > FrameCost.Aim ? "  MISSED" : "")}");

        void NoteLack(Window _) => lacking += Stage.Current.PicturesPending ? meter.Frames[^1].Length : 0;
    }

    /// <summary>A screen that breaks counts as missed, but does not keep the others from being measured.</summary>
    public void Attempt(string screen, Action measure)
    {
        try
        {
            measure();
        }
        catch (Exception error) when (error is not MachineException)
        {
            _failed.Add(screen);
            Console.WriteLine($"{screen,-30} FAILED: {error.GetBaseException().Message.Split('\n')[0]}");
        }
    }

    public bool Report()
    {
        if (_screens.Count == 0) return Benchmarks.Report("no screen was measured", met: false);
        var (screen, longest) = _screens.MaxBy(screen => screen.Longest.Due);
        var above = _screens.Count(screen => screen.Longest.Due > FrameCost.Aim);
        return Benchmarks.Report($"{above} of {_screens.Count} screens above {FrameCost.Aim} ms, {_failed.Count} failed; "
            + $"the longest frame, of \"{screen}\", took {longest.Due:F0} ms", above + _failed.Count == 0);
    }
}
