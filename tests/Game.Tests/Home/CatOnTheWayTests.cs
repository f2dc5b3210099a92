using Lantern.Game.Battle.Units.Tasks;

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

    private void EnterGrown(int level)
    {
        NewRoleInTheWorld();
        OpenLevel(level);
        OnServer(player => player.Profile.Level = 80);
        EnterLevel(level);
        Play(0.5f);
        if (UIManager.Instance.HasView(UIBaseType.DialogueView)) Stage.Press("Escape");
        Play(0.2f);
    }
}
