namespace Lantern.Game.Tests;

/// <summary>When a page closes, the page that led to it is there again. Escape closes the page in front.</summary>
public class WayBackTests : ArenaPlayThrough
{
    private const int Bag = 1, Tasks = 19, Draw = 58, ChapterMap = 31, LineUp = 27;
    private const int Book = 400001, CraftBook = 400010, CutOut = 500002;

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

        // Opened from the city itself, the bag is one of the city's tabs, and a tab closes when another one opens.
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
        Stage.Press("Return");                      // pressed before the page that the first press opened can take keys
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

    [Theory]
    [InlineData("ArenaView", 9)]
    [InlineData("ExpeditionView", 30)]
    [InlineData("BattleQueueView", LineUp)]
    public void APageShowsWhatASoldierHasLearntOnThePageAbove(string page, int door)
    {
        GrownRoleInTheWorld(16, 1008, (CutOut, 10), (CraftBook, 1), (Book, 2));
        Open(door);
        Open(LineUp);
        var soldier = BattleQueueVo.Instance.NPCDateList.Single(unit => unit.fightIdx > 0);
        BattleQueueItemBase.OpenOwnScreen(soldier);
        Settle();
        BattleQueueVo.Instance.CS_SoldierUpStar(soldier.ID);
        Settle();
        BattleQueueVo.Instance.CS_UseExpDan(soldier.ID, Book, 2);
        Settle();
        Assert.Equal(15, soldier.level);
        while (Front != page) Escape();
        Settle();
        Assert.Contains("15",
            UIManager.Instance.UIRoot!.Below<Label>().Where(label => label.Node.Path.Contains(page + "@")).Select(label => label.Text));
    }

    [Theory, InlineData(0.1f), InlineData(0.2f)]
    public void EachPressOfEscapeLeadsOnePageBackHoweverSoonItComes(float after)
    {
        GrownRoleInTheWorld(20, 2003);
        foreach (var door in new[] { Bag, Tasks, LineUp }) Open(door);
        Tips.CreateTipsBox(() => { }, "?");
        Play(0.6f);
        for (var pages = 4; pages > 0; pages--)
        {
            Assert.False(UIManager.Instance.isOnlyMainView);
            Stage.Press("Escape");
            Play(after);
        }
        Play(0.3f);
        Assert.True(UIManager.Instance.isOnlyMainView, Front);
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
