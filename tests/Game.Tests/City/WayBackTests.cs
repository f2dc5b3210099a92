namespace Lantern.Game.Tests;

/// <summary>Whatever leads to a page is there again when that closes, and Escape closes what lies in front.</summary>
public class WayBackTests : ArenaPlayThrough
{
    private const int Bag = 1, Tasks = 19, Draw = 58, ChapterMap = 31;

    private static string Front => UIManager.Instance.UIRoot!.Children
        .Where(child => child.Active && child.Get<UIBaseView>() is { IsClosing: false, IsOverlay: false })
        .MaxBy(child => child.Get<Panel>()!.Depth)?.Name.Split('@')[0] ?? "";

    [Fact]
    public void EveryDoorOpensOverTheTasksAndLeadsBackToThem()
    {
        GrownRoleInTheWorld(60, 3003);
        Open(Tasks);
        foreach (var door in new[] { Bag, 2, 5, 6, 7, 9, 22, 23, 26, 27, 30, ChapterMap, Draw })
        {
            Open(door);
            Assert.NotEqual("TaskView", Front);
            Escape();
            Assert.Equal((door, "TaskView"), (door, Front));
        }
        Escape();
        Assert.True(UIManager.Instance.isOnlyMainView);

        // From the city itself the bag is one of its tabs, and one tab makes way for the next.
        Open(Bag);
        Assert.False(Visible("btnCampaign"));
        Open(Draw);
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.BagView));
        Escape();
        Play(0.2f);
        Assert.True(Visible("btnCampaign"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void NoPageOfTheCityLiesOverAFightThatBeganOnTheMapBehindIt()
    {
        GrownRoleInTheWorld(60, 3003);
        Open(Tasks);
        Open(ChapterMap);
        Stage.Press("Return");
        Stage.Press("Return");                      // too quick for the page that the first has opened
        Play(0.5f);
        Assert.Equal("LevelDetailPanel", Front);
        Stage.Press("Return");
        UntilTheFightBegins();
        Assert.Equal("BattleUI", Front);
        Escape();
        Assert.True(UIManager.Instance.HasView(UIBaseType.BattlePause));
        Find(UIConfig.BattlePause + "(Clone)").Send("OnStopFightClick");
        UntilInTheCity();
        Play(1);
        Assert.Equal("LevelSelectView", Front);
        Assert.Empty(Errors);
    }

    private void Open(int door)
    {
        ModulesManager.Instance.CommonOpenView(door);
        Settle();
        Play(0.8f);
    }

    private void Escape()
    {
        Stage.Press("Escape");
        Play(0.6f);
    }
}
