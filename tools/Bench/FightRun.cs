using System.Diagnostics;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Measures the <see cref="FullFight"/>: in a window from its first beat on, then without one.</summary>
internal sealed class FightRun(int seconds) : FullFight
{
    private const double Megabyte = 1 << 20;
    private const int MostFramesASecond = 500;

    private readonly List<(double Managed, double Pictures, double Process)> _memory = [];
    private List<FrameCost> _frames = [];
    private double _allThreads;
    private int _units, _feverFrames;

    public static bool Measure(int seconds)
    {
        bool met;
        InWindow = true;
        using (var run = new FightRun(seconds))
        {
            run.Prepare();
            var window = new Window(run.Stage, "Benchmark") { Unpaced = true };
            window.Run(() => run.PlayIn(window));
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
        var fever = 0;
        foreach (var _ in fight.Drumming(seconds))
        {
            fight.Stage.Frame();
            if (GameData.pianoController!.isFever) fever++;
        }
        var times = seconds / watch.Elapsed.TotalSeconds;
        Console.WriteLine($"without a window, {fever / (60.0 * seconds):0%} of it in fever");
        return Benchmarks.Report($"without a window it runs {times:F0} times faster than life (aim: 50)", times >= 50);
    }

    private void PlayIn(Window window)
    {
        // The window is new: first let it warm up, for which a player's login leaves time.
        while (!Rehearsal.IsOver || Stage.PicturesPending) window.Step();
        foreach (var _ in Enter()) window.Step();

        using var meter = new FrameMeter(window, seconds * MostFramesASecond);
        _frames = meter.Frames;
        var (first, thirds, used) = (Now.Real, 1, Environment.CpuUsage.TotalTime);
        foreach (var _ in Drumming(seconds))
        {
            window.Step();
            if (GameData.pianoController!.isFever) _feverFrames++;
            if (Now.Real - first < seconds * thirds / 3f) continue;
            thirds++;
            var objects = GC.GetTotalMemory(forceFullCollection: true);
            _memory.Add((objects / Megabyte, Stage.PictureBytes / Megabyte, Environment.WorkingSet / Megabyte));
            _units = Math.Max(_units, Stage.Root.Below<FoeControl>().Count);
            meter.Restart();
        }
        _allThreads = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / _frames.Count;
    }

    private bool Report()
    {
        Console.WriteLine($"{_units} units for {seconds} s, {(double)_feverFrames / _frames.Count:0%} of it in fever");
        Console.WriteLine($"{"longest frames",-14} {FrameCost.Heads}");
        var numbered = _frames.Index().ToList();
        foreach (var (index, frame) in numbered.OrderByDescending(frame => frame.Item.Due).Take(5)
            .Union([numbered.MaxBy(frame => frame.Item.Own)]))
        {
            Console.WriteLine($"{$"at {_frames.Take(index).Sum(earlier => earlier.Length) / 1000:F2} s",-14} {frame}");
        }
        var bytes = _frames.Select(frame => frame.Bytes).Order().ToList();
        Console.WriteLine($"allocated in a frame: {bytes[bytes.Count / 2]} bytes in the median, {bytes.Average():F0} on average");
        var thread = _frames.Average(frame => frame.Thread);
        Console.WriteLine($"a frame takes {thread:F1} ms of the game's thread, {_allThreads:F1} of all threads");
        Console.WriteLine($"kept pictures after each third: {string.Join(", ", _memory.Select(used => $"{used.Pictures:F0}"))} MB");
        Console.WriteLine($"the process after each third: {string.Join(", ", _memory.Select(used => $"{used.Process:F0}"))} MB");

        var (rate, own) = (1000 / _frames.Average(frame => frame.Length), _frames.Average(frame => frame.Own));
        var (longest, growth) = (_frames.Max(frame => frame.Due), _memory[^1].Managed - _memory[^2].Managed);
        return Benchmarks.Report($"{rate:F0} frames a second (aim: 60)", rate >= 60)
            & Benchmarks.Report($"own work: {own:F2} ms a frame (aim: below 4)", own < 4)
            & Benchmarks.Report($"the longest frame took {longest:F0} ms (aim: {FrameCost.Aim})", longest <= FrameCost.Aim)
            & Benchmarks.Report($"all other objects after each third: {string.Join(", ", _memory.Select(used => $"{used.Managed:F1}"))} MB "
                + "(aim: the last adds below 1)", growth < 1);
    }
}
