using System.Diagnostics;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Measures the <see cref="FullFight"/>: in a window from its first beat on, then without one.</summary>
internal sealed class FightRun(int seconds) : FullFight
{
    private const double Megabyte = 1 << 20;
    private const int MostFramesASecond = 500;

    /// <param name="Own">The game's and the engine's share of the thread's time; the rest is the display driver's.</param>
    private readonly record struct Sample(float At, double Length, double Thread, double Own, double Collecting, long Bytes, bool Fever);

    private readonly List<Sample> _frames = new(seconds * MostFramesASecond);
    private readonly List<(double Managed, double Pictures, double Process)> _memory = [];
    private double _paintedAt, _allThreads;
    private int _units;

    public static bool Measure(int seconds)
    {
        bool met;
        InWindow = true;
        using (var run = new FightRun(seconds))
        {
            run.Prepare();
            Benchmarks.Follow(run.Stage, run.Script(), _ => run._paintedAt = ThreadClock.Milliseconds);
            met = run.Report();
        }
        InWindow = false;
        return met & Headless(seconds);
    }

    private static bool Headless(int seconds)
    {
        using var fight = new FullFight();
        fight.Prepare();
        foreach (var _ in fight.Enter()) fight.Frame();
        var watch = Stopwatch.StartNew();
        foreach (var _ in fight.Drumming(seconds)) fight.Stage.Frame();
        var times = seconds / watch.Elapsed.TotalSeconds;
        return Benchmarks.Report($"without a window it runs {times:F0} times faster than life (aim: 50)", times >= 50);
    }

    private IEnumerable<int> Script()
    {
        // The window is new: let it finish its own warming, which a player's login leaves time for.
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed.TotalSeconds < 8 || Stage.PicturesPending) yield return 0;
        foreach (var frame in Enter()) yield return frame;

        var (first, thirds, used) = (Now.Real, 1, Environment.CpuUsage.TotalTime);
        foreach (var frame in Drumming(seconds))
        {
            var (began, worked, bytes) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            var paused = GC.GetTotalPauseDuration();
            yield return frame;
            _frames.Add(new Sample(Now.Real - first, Stopwatch.GetElapsedTime(began).TotalMilliseconds, ThreadClock.Milliseconds - worked,
                _paintedAt - worked, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds,
                GC.GetAllocatedBytesForCurrentThread() - bytes, GameData.pianoController!.isFever));
            if (Now.Real - first < seconds * thirds / 3f) continue;
            thirds++;
            var objects = GC.GetTotalMemory(forceFullCollection: true) - Stage.PictureBytes;
            _memory.Add((objects / Megabyte, Stage.PictureBytes / Megabyte, Environment.WorkingSet / Megabyte));
            _units = Math.Max(_units, Stage.Root.Below<FoeControl>().Count);
        }
        _allThreads = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / _frames.Count;
    }

    private bool Report()
    {
        Console.WriteLine($"{_units} units for {seconds} s, {_frames.Average(frame => frame.Fever ? 1 : 0):0%} of it in fever");
        Console.WriteLine($"{"longest frames",-14} {"in all, ms",10} {"thread",7} {"own",6} {"collector",9} {"bytes",9}");
        foreach (var frame in _frames.OrderByDescending(frame => frame.Length).Take(5).Union([_frames.MaxBy(frame => frame.Own)]))
        {
            Console.WriteLine($"{$"at {frame.At:F2} s",-14} {frame.Length,10:F1} {frame.Thread,7:F1} {frame.Own,6:F1} "
                + $"{frame.Collecting,9:F1} {frame.Bytes,9}");
        }
        var bytes = _frames.Select(frame => frame.Bytes).Order().ToList();
        Console.WriteLine($"allocated in a frame: {bytes[bytes.Count / 2]} bytes in the median, {bytes.Average():F0} on average");
        var thread = _frames.Average(frame => frame.Thread);
        Console.WriteLine($"a frame takes {thread:F1} ms of the game's thread, {_allThreads:F1} of all threads");
        Console.WriteLine($"kept pictures after each third: {string.Join(", ", _memory.Select(used => $"{used.Pictures:F0}"))} MB");
        Console.WriteLine($"the process after each third: {string.Join(", ", _memory.Select(used => $"{used.Process:F0}"))} MB");

        var (rate, own) = (1000 / _frames.Average(frame => frame.Length), _frames.Average(frame => frame.Own));
        var (longest, growth) = (_frames.Max(frame => frame.Length), _memory[^1].Managed - _memory[^2].Managed);
        return Benchmarks.Report($"{rate:F0} frames a second (aim: 60)", rate >= 60)
            & Benchmarks.Report($"own work: {own:F2} ms a frame (aim: below 4)", own < 4)
            & Benchmarks.Report($"the longest frame took {longest:F0} ms (aim: 33)", longest <= 33)
            & Benchmarks.Report($"all other objects after each third: {string.Join(", ", _memory.Select(used => $"{used.Managed:F1}"))} MB "
                + "(aim: the last adds below 1)", growth < 1);
    }
}
