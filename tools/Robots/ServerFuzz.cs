using System.Collections.Concurrent;

namespace Lantern.Robots;

/// <summary>How a server took a flood of nonsense.</summary>
/// <param name="Faults">The log lines of failures that were no orderly refusal.</param>
/// <param name="Growth">The managed bytes held at the end beyond those held after the first rounds.</param>
public sealed record FuzzReport(int Frames, IReadOnlyList<string> Faults, int LogLines, long Growth);

/// <summary>Sends random and spoiled requests of every name that the server answers, before the login and in the world.</summary>
public static class ServerFuzz
{
    private const int FramesPerConnection = 500;

    public static async Task<FuzzReport> Run(string contentFolder, int frames, int seed)
    {
        var log = new ConcurrentQueue<string>();
        var options = new ServerOptions(contentFolder, ServerOptions.NoFile) { Log = log.Enqueue, PasswordRounds = 1, Seed = seed };
        using var server = GameServer.Start(options);
        var events = RobotLine.ReadEvents(contentFolder);
        var ids = server.Requests.Order().Select(events.GetEventId).ToList();
        var fuzzer = new FrameFuzzer(seed);
        using var robot = new PressueRobot(events);
        long settled = 0;
        var rounds = frames / FramesPerConnection;
        for (var round = 0; round < rounds; round++)
        {
            var inWorld = round % 4 != 3;
            await (inWorld ? robot.StartPressue(server.Port) : robot.Login(server.Port));
            object[] leading = inWorld ? ["0", "fuzz", (long)robot.roleID] : ["0", "fuzz"];
            var flood = Enumerable.Repeat(0, int.MaxValue)
                .Select(_ => fuzzer.Spoil(fuzzer.Event(fuzzer.Pick(ids), leading)))
                .Where(frame => !EndsConnection(frame))
                .Take(FramesPerConnection);
            await robot.Line.Send(flood.SelectMany(frame => frame).ToArray());
            robot.Line.StopSending();
            while (await robot.Line.Next() != null) continue;
            if (round == rounds / 10) settled = GC.GetTotalMemory(forceFullCollection: true);
        }
        await robot.StartPressue(server.Port);
        var faults = log.Where(line => line.StartsWith("Fault", StringComparison.Ordinal)).ToList();
        return new FuzzReport(rounds * FramesPerConnection, faults, log.Count, GC.GetTotalMemory(forceFullCollection: true) - settled);
    }

    // A wrong entry would, and the frames behind it would then go unread.
    private static bool EndsConnection(byte[] frame) => BaseMsg.Parse(frame) is { msgCls: Frames.ControlClass, msgId: Frames.LoadEntityId };
}
