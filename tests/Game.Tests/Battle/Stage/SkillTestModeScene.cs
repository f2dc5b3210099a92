namespace Lantern.Game.Tests;

/// <summary>The stage of the skill-test mode, with the actors of the text "Role".</summary>
public class SkillTestModeScene : TestScene
{
    protected override void Open()
    {
        _ = new TestWorld();
        SceneManager.getInstance()!.setCurrentScene(TestWorld.Map(SceneManager.LevelMap));
        (GameData.test, GameData.mainScene, GameData.CurrentScene, GameData.fightType) = (true, false, FightType.PVE, FightType.PVE);
        new ScreenModule().addScreenModel(null);
        Play(0.5f);
    }

    [Fact]
    public void TheLineUpStandsWithoutHudAndMarchesOnTheCommand()
    {
        var sides = RoleProbe.Instance;
        Assert.Equal((2, 1), (sides.mTeam1.Count, sides.mTeam2.Count));
        Assert.False(UIManager.Instance.HasView(UIBaseType.ScreenModule));
        var from = sides.ccLeader!.X;
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_MOVE);
        Play(4);
        Assert.Equal(from + sides.ccLeader.Vo.moveDistance, sides.ccLeader.X, 5f);
    }

    [Fact]
    public void AStageObjectThatIsHeldGetsALongPressInPlaceOfTheClick()
    {
        var (foe, heard) = (RoleProbe.Instance.mTeam2[0].Node, new List<string>());
        var area = new Node("Area", foe);
        area.Add<Box>().Size = new Vector3(100, 100, 0);
        area.Position = new Vector3(0, 60, -100);
        area.Add<Listener>().onClick = _ => heard.Add("click");
        ScreenElements.getInstance!.mCameraMoveBy3D!.onLongPress.Add(_ => heard.Add("long"));
        Stage.Drag(area, Vector2.Zero, 0.8f);
        Stage.Drag(area, Vector2.Zero, 1.2f);
        Play(0.1f);
        Assert.Equal(["click", "long"], heard);
    }
}
