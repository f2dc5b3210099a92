namespace Lantern.Game.Tests;

public class WorkbenchScene : TestScene
{
    protected override void Open() => Show(WorkbenchPanel.Path);
}

public class WorkbenchTests : BattlePlayThrough
{
    private const string LeaveTheLevel = "Leave the level", SkipTheLevel = "Skip the level";

    [Fact]
    public void EveryEntryOpensSomethingWithoutAnError()
    {
        NewRoleInTheWorld();
        foreach (var entry in WorkbenchPanel.Entries.Where(entry => entry.English is not (LeaveTheLevel or SkipTheLevel)))
        {
            UIManager.Instance.OpenPanel(ConsoleDebugPanel.Path);
            Play(0.5f);
            Tap("btnBench");
            Play(0.6f);
            var before = Stage.Root.Below<Panel>();
            Tap(entry.English);
            Play(0.6f);
            Shoot(entry.English);
            var opened = Stage.Root.Below<Panel>().Except(before).ToList();
            Assert.True(opened.Count > 0, $"{entry.English} opens nothing.");
            Assert.True(Errors.Count == 0, $"{entry.English}: {Errors.FirstOrDefault()}");
            foreach (var panel in opened) panel.Node.Destroy();
            Play(0.1f);
        }
    }

    [Fact]
    public void TheFoesOnTheMapFollowTheListThatIsDragged()
    {
        NewRoleInTheWorld();
        UIManager.Instance.OpenPanel(FoeRow.Path);
        Play(0.5f);
        var (card, row) = (Stage.Root.Below<FoeRow>()[0].m_card, Stage.Root.Below<Drag3D>()[0]);
        float CardX() => UIManager.Instance.UICamera!.ToScreen(card.WorldPosition).X;
        float Apart() => AppConfig.Instance.camera3D!.ToScreen(row.Node.Children[0].WorldPosition).X - CardX();
        var before = Apart();
        Stage.Drag(card, new Vector2(-400, 0));
        Play(1);
        Assert.True(CardX() < -200);
        Assert.InRange(Apart() - before, -1, 1);
    }

    [Fact]
    public void TheTestLineUpMarchesOverTheCityWhichIsThereAgainAfterwards()
    {
        NewRoleInTheWorld();
        Play(1);
        UIManager.Instance.OpenPanel(TestLineUp.Template);
        Play(1);
        Assert.Equal((2, 1), (RoleProbe.Instance.mTeam1.Count, RoleProbe.Instance.mTeam2.Count));
        var from = RoleProbe.Instance.ccLeader!.X;
        Tap("btnMarch");
        Play(3);
        Shoot("line-up");
        Assert.True(RoleProbe.Instance.ccLeader.X > from + 50);

        Tap("btnAttack");
        Play(0.2f);
        Assert.All(RoleProbe.Instance.mTeam1, own => Assert.Equal(RoleMotionType.attack, own.mCurrentMotion));
        Shoot("line-up-attack");
        Play(3);

        Tap("btnAway");
        Play(1);
        Assert.Null(ScreenElements.getInstance);
        Shoot("line-up-left");
        Assert.Equal((false, true, true), (GameData.test, GameData.mainScene, MainSceneModel.IsInSight));
        Assert.True(RoleManager.Instance.entity!.mRole!.Node.Active);
        EnterLevel(1001);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBenchLeadsStraightIntoALevelAndOutAgain()
    {
        GrownRoleInTheWorld(3);
        UIManager.Instance.OpenPanel(NewOnCikckLevel.Template);
        Play(0.3f);
        Find("m_level").Get<TextInput>()!.Text = "1001";
        Tap("enter");
        Until(() => SceneManager.curScene is not MainSceneModel);
        Assert.Equal(1001, LevelSelectModelVo.Instance.getCurrentLevelId());
        Play(1);
        Choose(LeaveTheLevel);
        Until(() => SceneManager.curScene is MainSceneModel);

        EnterLevel(1001);
        Choose(SkipTheLevel);
        Until(() => Verdict == true);
        Assert.Empty(Errors);

        static void Choose(string name) => WorkbenchPanel.Entries.Single(entry => entry.English == name).Open();
    }
}
