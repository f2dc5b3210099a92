/*
 * Plays ten seconds of level 5001 and checks that its "way" opening plot counts as seen and no
 * error was logged.
 */
namespace Lantern.Game.Tests;

public class CatOnTheWayTests : WalkInLevelTest
{
    [Fact]
    public void TheArmyAsksTheWayOnceAndACatCrossesTheStage()
    {
        EnterGrown(5001);
        Play(10);
        Assert.True(CheckTriggerTime.HasSeen(PlotTriggerKey.PlotBegin, "way"));
        Assert.Empty(Errors);
    }
}
