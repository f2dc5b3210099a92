using System.Runtime.InteropServices;

namespace Lantern.Bench;

/// <summary>The time that the calling thread has computed. On a busy machine the rest of a frame is mostly waiting for a core.</summary>
internal static class ThreadClock
{
    private const int OwnThread = 3;

    public static double Milliseconds => ReadClock(OwnThread, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : throw new PlatformNotSupportedException("This system does not time its threads.");

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out Reading time);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
