/*
 * Enters real levels with a chosen prop or road and checks how the drum stone, watchtower, walls,
 * flag, ambush, barricade and camp act on the fight. EnterWith builds the level, and its setUp
 * callback changes the level's row where a test needs other rules. The tests then drum commands or
 * let time pass, and read the outcome from buffers, node visibility, the wall list and the
 * registry of foes. Many end with FightOut, which shows that the prop does not keep the level from
 * being decided.
 */
namespace Lantern.Game.Tests;

/// <summary>The drum stone, the watchtower and air walls in real levels.</summary>
public class StagePropTests : PropLevelTest
{
    /// <summary>
    /// The two buffs are passed to Holds and AddBuffer by number; StoneBuff is the one that each
    /// foe bears after the stone's fifth command.
    /// </summary>
    private const int StoneBuff = 900501, SnowBuff = 900301, WavesLevel = 2001, CampLevel = 2007;

    private static List<Node> Walls => RoleProbe.Instance.airWallList;

    [Fact]
    public void TheStoneCountsOnlyWhileTheArmyIsNearAndDazesEveryFoeAtFive()
    {
        EnterWith("stone");
        var stone = Prop("DrumStone");
        Assert.Empty(ChangeWeather.Standing);
        // Moved 600 away, the stone must ignore a command, so the five counted below start from 0.
        stone.Node.Position += Vector3.UnitX * 600;
        Play(0.5f);
        Drum(Pad.Attack);
        Assert.Equal(0, PointsOf(stone));

        stone.Node.Position -= Vector3.UnitX * 600;
        for (var command = 1; command <= 5; command++)
        {
            // Checked before each command, so the buff may not come after the fourth or earlier; a
            // second after the fifth the points are back at 0.
            Assert.DoesNotContain(Fight.enemys, foe => Holds(foe, StoneBuff));
            Drum(Pad.Attack);
        }
        Assert.All(Fight.enemys, foe => Assert.True(Holds(foe, StoneBuff)));
        Assert.True(HasEarned(VictoryType.禁锢));
        Play(1);
        Assert.Equal(0, PointsOf(stone));
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheTowerShellsTheFrontUntilItIsFelled()
    {
        EnterWith("tower");
        var (tower, front) = (Prop("Watchtower"), Fight.mys[0]);
        Until(() => tower.Node.Find("child/warning")!.Shown);
        Assert.True(Fight.elapsedTime > 7);
        Until(() => ScreenElements.getInstance!.mElements.Below<Picture>().Exists(picture => picture.Name == "shell"), seconds: 3);
        // The shell has to land on the unit in front, which then names the tower as its attacker.
        Until(() => front.Attacker == tower.role, seconds: 1);

        var house = tower.Node.Find("child/house")!.Get<Picture>()!;
        LifeOf(tower.role!).ChangeLife(-LifeOf(tower.role!).maxLife / 2);
        Play(0.1f);
        Assert.Same(Content.Image("props", "tower-foes-damaged"), house.Image);
        // Takes a full life from a tower that has only half of one left, so it surely falls; the
        // house gives way to the ruin at once, but the tower counts as alive for a while longer.
        LifeOf(tower.role!).ChangeLife(-LifeOf(tower.role!).maxLife);
        Play(0.1f);
        Assert.Equal((false, true), (house.Node.Shown, tower.Node.Find("child/ruin")!.Shown));
        Play(2.5f);
        Assert.False(tower.Alive());
        // Felling the tower alone must not decide the level.
        Assert.Null(Verdict);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// With keepsUp at 1 the player's level equals that of the foes, with 0 it differs. The tower
    /// must have the foes' level both times.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void ATowerIsAsStrongAsTheFoesBesideIt(int keepsUp)
    {
        EnterWith("tower", setUp: () => Row().keepsUp = keepsUp);
        Assert.Equal(keepsUp == 1, RoleManager.Instance.GetLevel() == LevelTexts.FoeLevel(Row()));
        Assert.Equal(LevelTexts.FoeLevel(Row()), LifeOf(Prop("Watchtower").role!).foeAttribute.Level);
    }

    [Theory, InlineData(StoneBuff), InlineData(SnowBuff)]
    public void AHeldTowerFiresNoShellUntilItIsLetGo(int hold)
    {
        EnterWith("tower");
        var tower = Prop("Watchtower");
        Until(() => tower.Node.Find("child/warning")!.Shown);
        for (var i = 0; i < 20; i++)
        {
            // The hold is laid on anew every half second for 10 seconds, longer than the 7 or so
            // after which a free tower gives its first warning.
            tower.AddBuffer(new BufferData(hold, 1, 0), Drummer.foeControl, tower.role, null);
            Play(0.5f);
        }
        Assert.Equal(0, tower.attackTimes);
        // Both sides are healed so that the fight is not over before the freed tower fires, which
        // may take up to 16 seconds.
        Fight.mys.ForEach(own => LifeOf(own).ChangeLife(LifeOf(own).maxLife));
        Fight.enemys.ForEach(foe => LifeOf(foe).ChangeLife(LifeOf(foe).maxLife));
        Until(() => tower.attackTimes > 0, seconds: 16);
    }

    [Fact]
    public void AWallStopsTheMarchUntilItsTimeIsOver()
    {
        EnterWith("wall", setUp: () => Row().comboIcon = "1,2,3");
        // The wall's place is kept as a number because its node leaves the list when the time is
        // up.
        var (wall, start) = (Walls[0].WorldPosition.X, Drummer.X);
        Assert.Equal(Drummer.Node.WorldPosition.X - 180, Walls[1].WorldPosition.X);
        // The first wall blocks the way ahead and shows as closed; the second stands 180 behind
        // the drummer and does not.
        Assert.Equal([true, false], Walls.Select(wall => wall.Get<AirWallObj>()!.closed.Shown));
        Assert.Contains("19", Find("m_levelTaskTf").Get<StageNote>()!.text);
        for (var march = 0; march < 3; march++) Drum(Pad.March);
        Play(2);
        // The army may move up to the wall, but no unit may pass it.
        Assert.True(Drummer.X > start);
        Assert.All(Fight.mys, own => Assert.True(own.Node.WorldPosition.X < wall));

        Until(() => Walls.Count == 0);
        Assert.InRange(Fight.elapsedTime, 20, 21.5f);
        Assert.False(Visible("m_levelTaskTf"));
        Drum(Pad.March);
        Play(2);
        Assert.Contains(Fight.mys, own => own.Node.WorldPosition.X > wall);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABlockingWallStartsItsTaskOnlyWhenTheArmyRestsBeforeIt()
    {
        TestTemplates.Add("blockLevel@01", """
            <node><node name="gate"><AirWallFactory m_position="1590 41" preAirWallFactory="gate" isLockScreen="false"/></node></node>
            """);
        EnterWith("block", setUp: () => Row().comboIcon = "1,2,3");
        // The wall stands from the beginning while its task does not exist yet; the march up to it
        // has to start the task.
        Assert.Equal((1, 0), (Walls.Count, PVEObjectsManager.Instance.leftLevelTasks.Count));
        for (var march = 0; march < 4 && Walls.Count > 0; march++) Drum(Pad.March);
        Until(() => Walls.Count == 0, seconds: 3);
        Assert.Single(PVEObjectsManager.Instance.leftLevelTasks);
    }

    [Fact]
    public void MarchingToTheFlagWinsALevelThatAsksForIt()
    {
        TestTemplates.Add("flagLevel@01", """<node><node at="1700 100"><Box size="100 600 600" silent="true"/><LevelEnd/></node></node>""");
        // Mode Flag is switched on in the row before the level is entered; the fight is then
        // played with marches, so that the army reaches the box with LevelEnd.
        EnterWith("flag", setUp: () => (Row().comboIcon, Row().modeList[(int)PveWinType.Flag]) = ("1,2,3", 1));
        Assert.True(FightOut(Pad.March));
        Assert.Equal(PveWinType.Flag, PVEManager.Instance.winType);
    }

    [Fact]
    public void AnAmbushBringsThunderAndEndsWithTheThirdFoe()
    {
        EnterWith("ambush", WavesLevel);
        Assert.Equal(2, Walls.Count);
        // The thunder is a prop with a foe control of its own, which is why the end of the fight
        // is tested with it still standing.
        Assert.Same(Prop("Weather_thunder"), ChangeWeather.Standing.Single().myFoeControl);
        while (Walls.Count > 0 && Verdict == null) Drum(Pad.Attack);
        Assert.Equal(3, PVEObjectsManager.Instance.totalKillMonster);

        // The weather is still there, and does not keep the level from being won.
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABarricadeStandsBeforeTheCampAndHoldsTheRoadUntilItFalls()
    {
        EnterWith("barricade", CampLevel);
        var barricade = Prop("Barricade");
        // The barricade has the smallest X of its team, so the army meets it first, and it is
        // listed among the foes of group 1.
        Assert.Equal(barricade.role, RoleProbe.Instance.mTeam2.MinBy(foe => foe.X));
        Assert.Contains(PVEObjectsManager.Instance.GetEnemies(1)!, member => member.MyFoeControl == barricade);
        Until(() => !barricade.Alive() || Verdict != null, seconds: 60);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACampOpensForItsFoesAndSpillsTheGoodsOfItsLandAtHalfItsLife()
    {
        EnterWith("", CampLevel);
        var camp = Prop("Camp_1");
        var opening = camp.Node.Find("opening")!;
        camp.Node.Get<CampGear>()!.genMonsters.Clear();     // as if they had fallen: the next batch is due
        Until(() => opening.Shown);
        Shoot("camp", after: 0.2f);
        Until(() => !opening.Shown, seconds: 2);
        Assert.Empty(Engine.Stage.Current.Root.Below<ItemDrops>());
        // Takes 0.6 of the full life, enough to pass the half at which the goods fall; none may
        // lie there before.
        LifeOf(camp.role!).ChangeLife(-0.6f * LifeOf(camp.role!).maxLife);
        Until(() => Engine.Stage.Current.Root.Below<ItemDrops>().Count > 0, seconds: 1);
        Assert.Contains(PVEManager.Instance.enterCopyInfo!.AllDrop!.Keys, ConfigManager.Instance.getDropCheckById(2)!.InfoList.Contains);
    }
}
