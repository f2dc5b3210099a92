/*
 * Tests what a player finds after the connection breaks, with ServerRobot clients driven against a
 * running server. GoOn brings an existing robot back, and the first message it hears tells the
 * outcomes apart: Heard.Talk when the old stay goes on, Heard.Properties when the player enters
 * the world anew.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

// After a broken connection, the server keeps the player in the world for a while.
public class BreakTests : ServerTest
{
    [Fact]
    public async Task AnEntryGoesOnOnANewConnectionAndPaysOnce()
    {
        var robot = await Enter();
        await robot.Ask("CS_EnterCopy", "SC_EntityLoadFinish", 1001, 1);
        await Drain(robot);
        Server.DropConnections();
        // Sent while the robot has no connection, so the message has to wait and come right after
        // the first one heard on the new line.
        Server.Act(robot.roleID, player => player.Send("SC_GetServerInfo_Ret", 7.0));

        var first = await robot.GoOn();
        Assert.Equal(Heard.Talk, first!.Name);
        Assert.Equal("SC_GetServerInfo_Ret", (await robot.Line.Next())!.Name);
        Assert.Equal(1, (await robot.Ask("CS_GetReward", "SC_GetRewardRet", 1001, 1, true, 1, "1|1")).Int(0));
        await Drain(robot);
        await robot.Send("CS_GetReward", 1001, 1, true, 1, "1|1");
        Assert.Empty(await Drain(robot));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoeverStaysAwayOrMeetsAnotherLoginFindsTheWorldAnew(bool isReplaced)
    {
        // With a replacing login the limit is 60 s, so that login and not the absence must end the
        // old stay. Otherwise 0.5 s lets the absence run out quickly.
        Restart(ServerOptions.NoFile, options => options with { LongestAbsence = TimeSpan.FromSeconds(isReplaced ? 60 : 0.5) });
        var robot = await Enter();
        await robot.Ask("CS_EnterCopy", "SC_EntityLoadFinish", 1001, 1);
        Server.DropConnections();
        if (isReplaced) await new ServerRobot(Events, robot).StartPressue(Server.Port);
        else await Gone(robot);

        Assert.Equal(Heard.Properties, (await robot.GoOn())!.Name);
        Assert.Equal(Maps.City, Peek(robot, player => player.Map.Id));
    }

    [Fact]
    public async Task SilentConnectionsEndButPlayersWithAHeartbeatStay()
    {
        Restart(ServerOptions.NoFile, options => options with { LongestSilence = TimeSpan.FromSeconds(4) });
        var (alive, silent) = (await Enter(), await Enter());
        using var stranger = await RobotLine.Connect(Events, Server.Port);
        var ends = Task.WhenAll(stranger.UntilClosed(), silent.Line.UntilClosed());
        // Heartbeats about every 50 ms stay well within the four seconds allowed, while the
        // stranger, who has not logged in, and the silent robot send nothing.
        for (; !ends.IsCompleted; await Task.Delay(50)) await alive.Line.Send(Frames.Heartbeat().Written);
        await ends;
        Assert.Equal("SC_GET_DATA", (await alive.Ask("CS_GET_DATA", "SC_GET_DATA", 2, 0)).Name);
    }

    /// <summary>Until the server waits for a player no longer.</summary>
    private async Task Gone(ServerRobot robot)
    {
        while (true)
        {
            try
            {
                // Server.Act throws InvalidOperationException once the player is gone, which is
                // the sign waited for. Other exceptions fail the test.
                Server.Act(robot.roleID, _ => { });
            }
            catch (InvalidOperationException)
            {
                return;
            }
            await Task.Delay(50);
        }
    }
}
