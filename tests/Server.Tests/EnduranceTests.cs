/*
 * Puts a running server under strain: impossible frame lengths, a client that never reads,
 * nonsense requests, a kill in mid-run, load and a crowd. Some tests drive robots themselves,
 * changing a player with Server.Act and looking at him with Peek; the others start a whole run and
 * judge its report.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

// Short forms of the runs that tools/Bench makes at full length.
public class EnduranceTests : ServerTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public async Task AnImpossibleFrameLengthEndsTheConnection(int length)
    {
        var robot = await Enter();
        await robot.Line.Send((byte[])[.. BitConverter.GetBytes(length), .. new byte[8]]);
        Assert.Null(await robot.Line.Next());
    }

    [Fact]
    public async Task WhoNeverReadsWhatHeAsksForIsLetGo()
    {
        var robot = await Enter();
        // Both calls use one connection and nothing is read in between, so the second adds to the
        // first. 30 parts make 1.5 million characters and must be borne; 1000 more make 50 million
        // and must not.
        Assert.True(IsOpenAfter(parts: 30));
        Assert.False(IsOpenAfter(parts: 1000));

        bool IsOpenAfter(int parts)
        {
            Server.Act(robot.roleID, player =>
            {
                for (; parts > 0; parts--) player.Session.Send("SC_GET_DATA", new string('x', 50_000));
            });
            return Peek(robot, player => player.Session.Connection.IsOpen);
        }
    }

    [Fact]
    public async Task NonsenseIsRefusedWithoutAFaultAndWithFewWords()
    {
        var report = await ServerFuzz.Run(ContentFolder, frames: 20_000, seed: 1);
        Assert.True(report.Faults.Count == 0, report.Faults.FirstOrDefault());
        Assert.InRange(report.LogLines, 1, 1000);
        // A server that refused everything at the door would pass the checks above, so these five
        // answers must be among those reached.
        HashSet<string> deep = ["SC_USE_ITEM_REWARD", "SC_GetRewardRet", "SC_GradeAward", "SC_Buff_Update", "SC_DoneReward"];
        Assert.Superset(deep, report.Reached.ToHashSet());
    }

    [Fact]
    public async Task AKilledServerHasKeptEveryAnsweredRequest()
    {
        var report = await KillRun.Run(ContentFolder, requests: 1000, killAfter: 500);
        // A request can be kept although its answer never got out, so Kept may exceed Answered. At
        // most 999 shows that the kill came before the last request.
        Assert.InRange(report.Kept, report.Answered, 999);
        Assert.True(report.Whole);
    }

    [Fact]
    public async Task ManyRobotsLoseNoRequest()
    {
        var report = await LoadRun.Run(Events, Server.Port, robots: 50, TimeSpan.FromSeconds(0.5));
        Assert.Equal(0, report.Lost);
        // A run without traffic would lose nothing either, so three answers for each robot are the
        // least.
        Assert.True(report.Answered >= 3 * 50);
    }

    [Fact]
    public async Task InACrowdTwoSeeEachOtherOrNeitherDoes()
    {
        const int People = 15, MostSeen = 12;
        var crowd = new List<ServerRobot>();
        while (crowd.Count < People) crowd.Add(await Enter());
        foreach (var robot in crowd)
        {
            await robot.Line.Send(Frames.Heartbeat().Written);
            await robot.Ask("CS_GET_DATA", "SC_GET_DATA", 2, 0);
        }
        var seen = crowd.ToDictionary(robot => (long)robot.roleID,
            robot => Peek(robot, player => player.Units.Where(unit => unit.Kind == UnitKind.Player).Select(unit => unit.Id).ToHashSet()));
        Assert.All(seen, one => Assert.Equal(MostSeen, one.Value.Count));
        Assert.All(seen, one => Assert.All(one.Value, other => Assert.Contains(one.Key, seen[other])));
    }
}
