using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Lantern.Bench;

/// <summary>What a frame took, in milliseconds. Only its <see cref="Due"/> is judged; the rest says where to look.</summary>
/// <param name="Thread">What the game's thread computed.</param>
/// <param name="Own">The game's and the engine's share of that; the rest is the display driver's.</param>
/// <param name="Drawing">What the driver's busiest thread computed. On an idle machine, this and Thread make up the frame.</param>
/// <param name="Queued">How long the game's thread, and the driver's thread that waited longest, stood in line for a core.</param>
/// <param name="Halted">How long a core of the machine stood still during the frame, see <see cref="CoreWatch"/>.</param>
/// <param name="Pages">Pages of memory that the game's thread touched for the first time.</param>
internal readonly record struct FrameCost(
    double Length, double Thread, double Own, double Compiling, double Collecting, double Drawing, double Queued, double Halted, long Pages,
    long Bytes)
{
    public const double Aim = 33;
    public const string Heads = " in all  thread     own compiler collector drawing no core  halted  pages";

    /// <summary>The length without what is the machine's fault.</summary>
    public double Due => Length - Halted;

    public override string ToString() =>
        $"{Length,7:F1} {Thread,7:F1} {Own,7:F1} {Compiling,8:F1} {Collecting,9:F1} {Drawing,7:F1} {Queued,7:F1} {Halted,7:F1} {Pages,6}";
}

/// <summary>Times an open window's frames, each from the end of the one before. Linux only.</summary>
internal sealed class FrameMeter : IDisposable
{
    private const int ThreadClock = 3, ThreadUsage = 1, UsageFields = 18, MinorFaults = 8;

    private static readonly CoreWatch Cores = new();

    private readonly Window _window;
    private readonly SafeFileHandle[] _threads;
    private readonly (double Run, double Queued)[] _spent;
    private (long Time, double Thread, TimeSpan Compiling, TimeSpan Collecting, long Pages, long Bytes) _began;
    private double _painted;

    public FrameMeter(Window window, int expectedFrames = 1000)
    {
        (_window, Frames) = (window, new List<FrameCost>(expectedFrames));
        var drivers = Directory.GetDirectories("/proc/self/task").Where(IsDriver);
        _threads = [.. drivers.Prepend("/proc/thread-self").Select(thread => File.OpenHandle($"{thread}/schedstat"))];
        _spent = new (double, double)[_threads.Length];
        window.Painted.Add(NotePainted);
        window.Drawn.Add(NoteDrawn);
        Restart();
    }

    public List<FrameCost> Frames { get; }

    private static double Computed => ReadClock(ThreadClock, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : throw new PlatformNotSupportedException("This system does not time its threads.");

    private static long Pages
    {
        get
        {
            Span<long> usage = stackalloc long[UsageFields];
            return ReadUsage(ThreadUsage, ref usage[0]) == 0 ? usage[MinorFaults] : 0;
        }
    }

    /// <summary>Starts measuring the present frame again, after work that belongs to the benchmark.</summary>
    public void Restart()
    {
        TakeSpent();
        _began = (Stopwatch.GetTimestamp(), Computed, JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration(), Pages,
            GC.GetAllocatedBytesForCurrentThread());
    }

    public void Dispose()
    {
        _window.Painted.Remove(NotePainted);
        _window.Drawn.Remove(NoteDrawn);
        foreach (var thread in _threads) thread.Dispose();
    }

    private static bool IsDriver(string thread)
    {
        try
        {
            return File.ReadAllText($"{thread}/comm").StartsWith("llvmpipe", StringComparison.Ordinal);
        }
        catch (IOException)
        {
            return false;                           // the thread has just ended
        }
    }

    private void NotePainted(Window _) => _painted = Computed;

    private void NoteDrawn(Window _)
    {
        var length = Stopwatch.GetElapsedTime(_began.Time).TotalMilliseconds;
        var (drawing, queued) = TakeSpent();
        var collecting = (GC.GetTotalPauseDuration() - _began.Collecting).TotalMilliseconds;
        if (length > FrameCost.Aim) Thread.Sleep(2);                        // gives the watch time to note a core that has just come back
        // The watch rests while the garbage collector works.
        var halted = Math.Clamp(Cores.LongestSince(_began.Time) - collecting, 0, length);
        Frames.Add(new FrameCost(length, Computed - _began.Thread, _painted - _began.Thread,
            (JitInfo.GetCompilationTime(currentThread: true) - _began.Compiling).TotalMilliseconds, collecting, drawing, queued, halted,
            Pages - _began.Pages, GC.GetAllocatedBytesForCurrentThread() - _began.Bytes));
        Restart();
    }

    // The file of a thread begins with two numbers: the nanoseconds that it has run, and those that it has waited for a core.
    private (double Drawing, double Queued) TakeSpent()
    {
        Span<byte> line = stackalloc byte[80];
        double own = 0, drawing = 0, queued = 0;
        for (var i = 0; i < _threads.Length; i++)
        {
            RandomAccess.Read(_threads[i], line, 0);
            var rest = line[(line.IndexOf((byte)' ') + 1)..];
            (double Run, double Queued) now =
                (long.Parse(line[..line.IndexOf((byte)' ')]) / 1e6, long.Parse(rest[..rest.IndexOf((byte)' ')]) / 1e6);
            if (i == 0) own = now.Queued - _spent[i].Queued;
            else (drawing, queued) = (Math.Max(drawing, now.Run - _spent[i].Run), Math.Max(queued, now.Queued - _spent[i].Queued));
            _spent[i] = now;
        }
        return (drawing, own + queued);
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out Reading time);

    [DllImport("libc", EntryPoint = "getrusage")]
    private static extern int ReadUsage(int who, ref long usage);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
