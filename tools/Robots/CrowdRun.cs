using System.Diagnostics;
using System.Net.Sockets;

namespace Lantern.Robots;

/// <summary>How a player fares among strangers; times in milliseconds.</summary>
/// <param name="Entry">How long a player took to enter while the crowd was there.</param>
public sealed record CrowdReport(int Answered, double Median, double Percentile99, double Entry, int Registered);

/// <summary>One player on a server on which thousands hold a silent connection, and many make accounts without a pause.</summary>
public static class CrowdRun
{
    private const int PauseMilliseconds = 20;

    public static async Task<CrowdReport> Run(EventTable events, int port, int idle, int registering, TimeSpan length)
    {
        using var player = new ServerRobot(events);
        await player.StartPressue(port);
        using var end = new CancellationTokenSource();
        var registered = 0;
        var lines = await Task.WhenAll(Enumerable.Range(0, idle).Select(_ => RobotLine.Connect(events, port)));
        var crowd = Enumerable.Range(0, registering).Select(_ => Task.Run(Register)).ToList();

        var arrival = Stopwatch.StartNew();
        using (var newcomer = new ServerRobot(events)) await newcomer.StartPressue(port);
        arrival.Stop();
        List<double> times = [];
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < length; await Task.Delay(PauseMilliseconds))
        {
            var start = Stopwatch.GetTimestamp();
            await player.Ask("CS_GetChapterData", "SC_GetChapterDataRet");
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        await end.CancelAsync();
        await Task.WhenAll(crowd);
        foreach (var line in lines) line.Dispose();
        times.Sort();
        var (median, worst) = (times[times.Count / 2], times[times.Count * 99 / 100]);
        return new CrowdReport(times.Count, median, worst, arrival.Elapsed.TotalMilliseconds, registered);

        async Task Register()
        {
            while (!end.IsCancellationRequested)
            {
                try
                {
                    using var line = await RobotLine.Connect(events, port);
                    while (!end.IsCancellationRequested)
                    {
                        var made = await line.Ask("CD_CreateUser", "DC_CreateUserResult", Guid.NewGuid().ToString("N"), "secret");
                        if (made.Int(0) > 0) Interlocked.Increment(ref registered);
                    }
                }
                catch (Exception error) when (error is IOException or SocketException or OperationCanceledException)
                {
                    // The server closes connections that never log in, so the crowd connects again.
                }
            }
        }
    }
}
