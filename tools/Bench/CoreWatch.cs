using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Lantern.Bench;

/// <summary>
/// Notices when a core of this machine stands still. The host of a virtual machine takes cores away from one that computes much, each for
/// up to 100 ms. No clock inside the machine shows it, and a frame whose pixels were being drawn on
/// that core comes late through no fault of the game.
/// </summary>
internal sealed class CoreWatch
{
    private const int FirstInFirstOut = 1, RestMicroseconds = 1000;
    private const double Noticeable = 4;

    private readonly ConcurrentQueue<(long From, long To)> _halts = [];

    public CoreWatch()
    {
        for (var core = 0; core < Environment.ProcessorCount; core++)
        {
            var own = 1L << core;
            new Thread(() => Watch(own)) { IsBackground = true, Name = "Core watch" }.Start();
        }
    }

    /// <summary>The longest halt of any core since a time stamp, in milliseconds. All earlier ones are forgotten.</summary>
    public double LongestSince(long from)
    {
        var longest = 0.0;
        while (_halts.TryDequeue(out var halt))
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(Math.Max(from, halt.From), halt.To).TotalMilliseconds);
        return longest;
    }

    /// <summary>Gives the running thread the highest priority, where the system allows it, so that it never waits for a core.</summary>
    public static void GoFirst()
    {
        var priority = 50;
        _ = Schedule(0, FirstInFirstOut, ref priority);
    }

    /// <summary>When each core has stood still since the last question, in seconds of the stopwatch.</summary>
    public IEnumerable<(double From, double To)> Halts =>
        _halts.Select(halt => ((double)halt.From / Stopwatch.Frequency, (double)halt.To / Stopwatch.Frequency));

    private void Watch(long core)
    {
        _ = Pin(0, sizeof(long), ref core);
        GoFirst();
        for (var last = Stopwatch.GetTimestamp(); ;)
        {
            _ = Sleep(RestMicroseconds);
            var now = Stopwatch.GetTimestamp();
            if (Stopwatch.GetElapsedTime(last, now).TotalMilliseconds > Noticeable) _halts.Enqueue((last, now));
            last = now;
        }
    }

    [DllImport("libc", EntryPoint = "sched_setaffinity")]
    private static extern int Pin(int thread, nint size, ref long cores);

    [DllImport("libc", EntryPoint = "sched_setscheduler")]
    private static extern int Schedule(int thread, int policy, ref int priority);

    [DllImport("libc", EntryPoint = "usleep")]
    private static extern int Sleep(int microseconds);
}
