using System.Collections.Concurrent;
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

/// <summary>The base of the server's tests: a server of its own, a clock moved by hand, and robots to talk to it.</summary>
public abstract class ServerTest : IDisposable
{
    protected static readonly string ContentFolder = FindContent();
    protected static readonly EventTable Events = RobotLine.ReadEvents(ContentFolder);

    private readonly List<ServerRobot> _robots = [];

    protected ServerTest() => Server = Start(ServerOptions.NoFile);

    protected GameServer Server { get; private set; }
    protected HandClock Clock { get; } = new();
    protected ConcurrentQueue<string> Logged { get; } = [];

    /// <summary>Fails the test if a feature threw anything but a refusal.</summary>
    public void Dispose()
    {
        GC.SuppressFinalize(this);
        _robots.ForEach(robot => robot.Dispose());
        Server.Dispose();
        Assert.DoesNotContain(Logged, line => line.StartsWith("Fault", StringComparison.Ordinal));
    }

    protected void Restart(string saveFile, Func<ServerOptions, ServerOptions>? change = null)
    {
        Server.Dispose();
        Server = Start(saveFile, change);
    }

    protected ServerRobot NewRobot()
    {
        _robots.Add(new ServerRobot(Events));
        return _robots[^1];
    }

    /// <summary>A robot with a new role that stands in the city.</summary>
    protected async Task<ServerRobot> Enter()
    {
        var robot = NewRobot();
        await robot.StartPressue(Server.Port);
        return robot;
    }

    /// <summary>A robot whose role has come some way: its level, the last campaign level that it has won, and its goods.</summary>
    protected async Task<ServerRobot> EnterGrown(int level, int wonThrough = 1008, params (int Item, int Count)[] goods)
    {
        var robot = await Enter();
        Server.Act(robot.roleID, player =>
        {
            player.Grow(level, wonThrough);
            foreach (var (item, count) in goods) player.Bag.Add(item, count);
        });
        await Drain(robot);
        return robot;
    }

    /// <summary>Looks at a robot's role on the server.</summary>
    protected T Peek<T>(ServerRobot robot, Func<Player, T> look)
    {
        T seen = default!;
        Server.Act(robot.roleID, player => seen = look(player));
        return seen;
    }

    /// <summary>All that the server has sent in answer to what the robot has sent so far.</summary>
    protected static async Task<List<Heard>> Drain(ServerRobot robot)
    {
        await robot.Send("CS_GET_DATA", 2, 0);
        return (await robot.Line.Until("SC_GET_DATA"))[..^1];
    }

    /// <summary>Sends a request and waits until it is handled.</summary>
    protected static async Task Ask(ServerRobot robot, string request, params object[] values)
    {
        await robot.Send(request, values);
        await Drain(robot);
    }

    private GameServer Start(string saveFile, Func<ServerOptions, ServerOptions>? change = null)
    {
        var options = new ServerOptions(ContentFolder, saveFile) { Log = Logged.Enqueue, Clock = Clock, Seed = 1, PasswordRounds = 10 };
        return GameServer.Start(change?.Invoke(options) ?? options);
    }

    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "scripts"))) folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content");
    }

    /// <summary>A clock that moves only when told to.</summary>
    protected sealed class HandClock : GivenClock
    {
        public DateTimeOffset Now { get; set; } = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);

        /// <summary>By how much the machine's clock has been set forward; no time passes with that.</summary>
        public TimeSpan SetForward { get; set; }

        public override DateTimeOffset GetUtcNow() => Now + SetForward;
        public override long GetTimestamp() => Now.ToUnixTimeMilliseconds();
    }
}
