using System.Collections.Concurrent;

namespace Lantern.Robots;

/// <summary>How one side took a flood of nonsense.</summary>
/// <param name="Faults">The log lines of failures other than orderly refusals.</param>
/// <param name="Growth">By how many managed bytes the end exceeds the state after the first rounds.</param>
/// <param name="Reached">The names of the server's messages that came up, which tell how deep the flood went.</param>
public sealed record FuzzReport(int Frames, IReadOnlyList<string> Faults, int LogLines, long Growth, IReadOnlyCollection<string> Reached);

/// <summary>
/// Sends random requests of every name that the server answers, and sound ones that are twisted a little:
/// before the login, in the city, in a level and in the arena.
/// </summary>
public static class ServerFuzz
{
    private const int FramesPerConnection = 500, RoundsPerRole = 20;

    private enum Place { City, Level, Arena, Gateway }

    public static async Task<FuzzReport> Run(string contentFolder, int frames, int seed)
    {
        var log = new ConcurrentQueue<string>();
        var options = new ServerOptions(contentFolder, ServerOptions.NoFile)
        {
            Log = log.Enqueue, PasswordRounds = 1, CountsStrangers = false, Seed = seed,
            LongestAbsence = TimeSpan.FromSeconds(1),           // players whom the server waits for would look like growing memory
        };
        using var server = GameServer.Start(options with { Clock = new Haste() });
        var events = RobotLine.ReadEvents(contentFolder);
        var ids = server.Requests.Order().Select(events.GetEventId).ToList();
        var (fuzzer, reached) = (new FrameFuzzer(seed), new HashSet<string>());
        var robot = new ServerRobot(events);
        long settled = 0;
        var rounds = frames / FramesPerConnection;
        for (var round = 0; round < rounds; round++)
        {
            if (round % RoundsPerRole == 0) robot = new ServerRobot(events);
            var place = (Place)(round % 4);
            var sound = await GoTo(place, server, robot);
            object[] leading = place == Place.Gateway ? ["0", "fuzz"] : ["0", "fuzz", (long)robot.roleID];
            byte[] Twisted(SoundRequest request) =>
                CRPCMsg.Encode(events.GetEventId(request.Name), ["0", "fuzz", .. fuzzer.Twist(request.Values)]).Written.ToArray();

            var flood = Enumerable.Range(0, int.MaxValue)
                .Select(number => (number % 4) switch
                {
                    0 => Twisted(fuzzer.Pick(sound)),
                    1 => fuzzer.Spoil(Twisted(fuzzer.Pick(sound))),
                    _ => fuzzer.Spoil(fuzzer.Event(fuzzer.Pick(ids), leading)),
                })
                .Where(frame => !EndsConnection(frame))
                .Take(FramesPerConnection);
            await robot.Line.Send(flood.SelectMany(frame => frame).ToArray());
            robot.Line.StopSending();
            while (await robot.Line.Next() is { } heard) reached.Add(heard.Name);
            robot.Dispose();
            if (round == rounds / 10) settled = GC.GetTotalMemory(forceFullCollection: true);
        }
        using (robot) await robot.StartPressue(server.Port);
        var faults = log.Where(line => line.StartsWith("Fault", StringComparison.Ordinal)).ToList();
        var growth = GC.GetTotalMemory(forceFullCollection: true) - settled;
        return new FuzzReport(rounds * FramesPerConnection, faults, log.Count, growth, reached);
    }

    /// <summary>Brings the robot there, and gives the requests that make sense there.</summary>
    private static async Task<List<SoundRequest>> GoTo(Place place, GameServer server, ServerRobot robot)
    {
        if (place == Place.Gateway)
        {
            await robot.Login(server.Port);
            return SoundRequest.AtTheGateway(robot);
        }

        await robot.StartPressue(server.Port);
        server.Act(robot.roleID, SoundRequest.Provide);
        if (place == Place.Level) await robot.Ask("CS_EnterCopy", "SC_EntityLoadFinish", SoundRequest.Level, 1);
        if (place == Place.Arena)
        {
            await robot.Send("CS_MatchingStart");
            for (var beat = 0; beat < Haste.BeatsOfASearch; beat++) await robot.Line.Send(Frames.Heartbeat().Written);
            await robot.Line.Until("SC_EntityLoadFinish");
        }
        List<SoundRequest> sound = [];
        server.Act(robot.roleID, player => sound = SoundRequest.InTheWorld(player));
        return sound;
    }

    // A wrong entry or a farewell ends the connection, and the frames behind it would not be read.
    private static bool EndsConnection(byte[] frame) =>
        BaseMsg.Parse(frame) is { msgCls: Frames.ControlClass, msgId: Frames.LoadEntityId or Frames.FarewellId };

    /// <summary>A clock that moves on with every look, so that searches end and buffs run out within one flood.</summary>
    private sealed class Haste : GivenClock
    {
        public const int BeatsOfASearch = 40;

        private DateTimeOffset _now = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => _now += TimeSpan.FromMilliseconds(50);
    }
}
