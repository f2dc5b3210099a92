using System.Diagnostics;
using Lantern.Engine;
using Lantern.Game.Tests;
using Lantern.Robots;
using Lantern.Server;
using Lantern.Wire;

namespace Lantern.Bench;

/// <summary>The long runs of wire and server; the tests make short ones.</summary>
internal static class NetworkRuns
{
    private const int LeastFramesPerSecond = 100_000;
    private const long MostGrowth = 16 << 20;

    public static bool Codec()
    {
        const int Rounds = 1_000_000;
        object[] request =
            ["639035712000000000", "1.0.0", 100001L, 1001, 1, true, "1|1,31|1", new Dictionary<object, object> { ["taps"] = 96 }];
        var cutter = new FrameCutter();
        var received = new CRPCMsg();
        var values = 0;
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < Rounds; i++)
        {
            cutter.Add(CRPCMsg.Encode(1002, request).Written.Span);
            received.setMsg(cutter.Next()!);
            received.readMsg();
            values += received.paramValue.Count;
        }
        var rate = Rounds / clock.Elapsed.TotalSeconds;
        Console.WriteLine($"{rate:N0} frames of {request.Length} values encoded and decoded a second");
        return values == Rounds * request.Length && rate >= LeastFramesPerSecond;
    }

    public static async Task<bool> Fuzz(int frames, int seed)
    {
        Console.WriteLine($"seed {seed}");
        var server = Print("server", await ServerFuzz.Run(Content.Locate(), frames, seed));
        bool decoders;
        using (var client = new ClientFuzzTests()) decoders = Print("client's decoders", client.Run(frames, seed));

        // A tenth is enough here, as the game has to be started again after every few thousand frames.
        using var game = new HandlerFuzzTests();
        return Print("client's handlers", game.Run(frames / 10, seed)) && decoders && server;

        static bool Print(string side, FuzzReport report)
        {
            Console.Write($"{side}: {report.Frames:N0} frames, {report.Reached.Count} kinds of message, {report.Faults.Count} faults, ");
            Console.WriteLine($"{report.LogLines} log lines, {report.Growth / 1024} KiB grown");
            foreach (var fault in report.Faults.Take(3)) Console.WriteLine(fault);
            return report.Faults.Count == 0 && report.Growth < MostGrowth;
        }
    }

    public static async Task<bool> Kill(int rounds)
    {
        var sound = true;
        for (var round = 0; round < rounds; round++)
        {
            var report = await KillRun.Run(Content.Locate(), requests: 1000, killAfter: Random.Shared.Next(100, 900));
            Console.WriteLine($"{report.Answered} answered, {report.Kept} kept, {(report.Whole ? "none half done" : "SAVE DAMAGED")}");
            sound &= report.Whole && report.Kept >= report.Answered;
        }
        return sound;
    }

    /// <summary>The limits for strangers are switched off, as with them the server would soon refuse the crowd.</summary>
    public static async Task<bool> Crowd(int seconds)
    {
        const int Idle = 2000, Registering = 50, MostMilliseconds = 20;
        var options = new ServerOptions(Content.Locate(), ServerOptions.NoFile) { Log = Console.WriteLine, CountsStrangers = false };
        using var server = GameServer.Start(options);
        var events = RobotLine.ReadEvents(Content.Locate());
        var report = await CrowdRun.Run(events, server.Port, Idle, Registering, TimeSpan.FromSeconds(seconds));
        Console.WriteLine(
            $"{Idle} silent, {Registering} made {report.Registered} accounts; a newcomer came in within {report.Entry:F0} ms");
        Console.WriteLine($"{report.Answered} answers: median {report.Median:F2} ms, 99th percentile {report.Percentile99:F2} ms");
        return report.Median < MostMilliseconds;
    }

    /// <summary>The load test of the game itself, without its window.</summary>
    public static bool LoadScene(int robots, int seconds)
    {
        using var game = new LoadTests();
        var (inside, lost, levels, (count, median, worst)) = game.Run(robots, seconds);
        Console.WriteLine(
            $"{inside} of {robots} robots in the world, {seconds} s: {levels:N0} levels won, {count:N0} answered, {lost} lost");
        Console.WriteLine($"answer time: median {median:F2} ms, 99th percentile {worst:F2} ms");
        return inside == robots && lost == 0;
    }

    public static async Task<bool> Load(int robots, int seconds)
    {
        var folder = Directory.CreateTempSubdirectory("lantern-load-");
        var options = new ServerOptions(Content.Locate(), Path.Combine(folder.FullName, "save.db"))
        {
            Log = Console.WriteLine, CountsStrangers = false,
        };
        LoadReport report;
        using (var server = GameServer.Start(options))
            report = await LoadRun.Run(RobotLine.ReadEvents(Content.Locate()), server.Port, robots, TimeSpan.FromSeconds(seconds));
        folder.Delete(recursive: true);
        Console.WriteLine($"{robots} robots, {seconds} s: {report.Answered:N0} answered, {report.Lost} lost");
        Console.WriteLine($"answer time: median {report.Median:F2} ms, 99th percentile {report.Percentile99:F2} ms");
        return report.Lost == 0;
    }
}
