/*
 * Measures how fast a server answers many robots at once. Run plays them side by side, each on its
 * own connection, and merges their times and losses into one report. In each round Play moves,
 * saves a line-up, reads it back and asks for chapter data, and its local Time measures each
 * request up to its reply.
 */
using System.Diagnostics;
using System.Net.Sockets;

namespace Lantern.Robots;

/// <summary>What a load run measured; times in milliseconds.</summary>
/// <param name="Lost">Requests, logins among them, that got no answer or a wrong one.</param>
public sealed record LoadReport(int Robots, int Answered, int Lost, double Median, double Percentile99);

/// <summary>Many robots on one server: each walks, saves and asks, and times every answer.</summary>
public static class LoadRun
{
    // Five rounds a second: far more than a player sends.
    private const int PauseMilliseconds = 200;
    private const int LineUpSource = 1, Slots = 5;

    public static async Task<LoadReport> Run(EventTable events, int port, int robots, TimeSpan length)
    {
        // The seed is the robot's number, so each robot draws the same sequence of random values
        // in every run.
        var results = await Task.WhenAll(Enumerable.Range(0, robots).Select(seed => Play(events, port, length, new Random(seed))));
        var times = results.SelectMany(result => result.Times).Order().ToArray();
        // Needs the sorted times, as it picks by position: of 200 times the share 0.99 takes index
        // 197. With no answers the result is NaN instead of a failed lookup.
        double At(double share) => times.Length == 0 ? double.NaN : times[(int)(share * (times.Length - 1))];
        return new LoadReport(robots, times.Length, results.Sum(result => result.Lost), At(0.5), At(0.99));
    }

    // A line-up with nobody but the player.
    private static string AloneAt(int station)
    {
        // Three rows of five slots: for station 2 the middle one reads
        // 1,1,0|2,2,player|3,1,0|4,1,0|5,1,0.
        return string.Join(';', Row(_ => "0"), Row(slot => slot == station ? "2,player" : "1,0"), Row(_ => "1,0"));

        static string Row(Func<int, string> content) =>
            string.Join('|', Enumerable.Range(1, Slots).Select(slot => $"{slot},{content(slot)}"));
    }

    private static async Task<(List<double> Times, int Lost)> Play(EventTable events, int port, TimeSpan length, Random random)
    {
        var times = new List<double>();
        var lost = 0;
        using var robot = new ServerRobot(events);
        try
        {
            await robot.StartPressue(port);
            for (var clock = Stopwatch.StartNew(); clock.Elapsed < length;)
            {
                // Waits from 0 to 399 milliseconds, 200 on average, which keeps the robots from
                // asking in step.
                await Task.Delay(random.Next(2 * PauseMilliseconds));
                // Sent without waiting for a reply, so it loads the server but adds no time.
                await robot.Send("CS_SetMonsterPos", (long)robot.roleID, 0, 0, random.Next(1000, 1500), random.Next(700, 900), 0);
                var station = random.Next(1, Slots + 1);
                await Time("CS_SYNC_DATA", "SC_SYNC_DATA", LineUpSource, AloneAt(station));
                var kept = (await Time("CS_GET_DATA", "SC_GET_DATA", LineUpSource, 0)).Text(1);
                // A wrong line-up counts as lost, though its time stays among the answered ones.
                if (!kept.Contains($"slotID={station},UUID=player")) lost++;
                await Time("CS_GetChapterData", "SC_GetChapterDataRet");
            }
        }
        catch (Exception error) when (error is IOException or SocketException or OperationCanceledException)
        {
            // A failed login or broken connection ends this robot's run and counts once, however
            // many rounds were left; the times so far are kept.
            lost++;
        }
        return (times, lost);

        async Task<Heard> Time(string request, string reply, params object[] arguments)
        {
            var start = Stopwatch.GetTimestamp();
            var heard = await robot.Ask(request, reply, arguments);
            // Reached only when the reply came, so a request that fails leaves no time behind.
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            return heard;
        }
    }
}
