namespace Lantern.Game.Tests;

/// <summary>Each road of content/templates/battle/roads, played with the foes of 2001.</summary>
public class RoadTests : WalkInLevelTest
{
    private const string March = "commands = '1,2,3,4,5,6'", HoldOut = "kind = 'H', foes = 'b b E t'";

    private static FoeControl Unit(string template) =>
        Engine.Stage.Current.Root.Below<FoeControl>().First(unit => unit.Node.Name.StartsWith(template));

    private static string Road(string name) => $"""<include template="Road{name}@01"/>""";

    private static void Beat(IEnumerable<FoeControl> foes)
    {
        foreach (var foe in foes) WoundTo(foe, 0);
    }

    [Fact]
    public void ARingBringsThreeAndThenTheOthers()
    {
        EnterRoad(Road("Ring"));
        var foes = Foes;
        Play(6);
        Assert.Equal([1760f, 1900, 2040], foes.Take(3).Select(foe => foe.X));
        Assert.DoesNotContain(foes.Skip(3), foe => foe.IsInPlay);
        Beat(foes.Take(3));
        Until(() => foes.Skip(3).All(foe => foe.IsInPlay));
        Beat(foes);
        Assert.True(FightOut(commands: ""));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void ACrowdIsBeatenByCountAndItsGuardsGetHelpOnlyWhileTheyStand(bool isQuick)
    {
        EnterRoad(Road("Crowd"), "wins = 7", playerLevel: 40);
        var helper = Foes.Single(foe => foe.Foe_Data_LevelNode!.dependArgumentEnd.dependWave != 0);
        Play(8);
        Assert.Equal("已谢幕 0/7，够数就赢", StageNote.Shown.Last().text);
        foreach (var guard in Foes.Where(foe => foe.Foe_Data_LevelNode!.TeamID == 2))
        {
            if (isQuick) WoundTo(guard, 0);
            else LifeOf(guard).foeAttribute.Hp = LifeOf(guard).maxLife *= 99;
        }
        Play(22);
        Assert.Equal(!isQuick, helper.IsInPlay);
        Assert.Null(Verdict);
        for (var second = 0; second < 60 && Verdict == null; second++)
        {
            Beat(Foes.Where(foe => foe is { IsInPlay: true, myGearType: GearType.None }));
            Play(1);
        }
        Assert.True(Verdict);
        Assert.Equal((PveWinType.KillMonster, isQuick), (PVEManager.Instance.winType, helper.Alive()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFlagIsReachedByMarchingAndByNothingElse()
    {
        EnterRoad(Road("Flag"), $"{March}, wins = 'flag'");
        Play(1);
        Beat(Foes);
        Play(3);
        Assert.Null(Verdict);
        Assert.True(FightOut(Pad.March));
        Play(1);
        Assert.Equal("reached", OnStage<LevelEnd>().Single().m_flagAnimation!.Motion);
        Assert.Empty(Errors);
    }

    [Fact]
    public void FoesStrikeThePileUntilItFallsAndThenTheArmy()
    {
        EnterRoad(Road("Pile"), HoldOut);
        var pile = Unit("Pile");
        Until(() => LifeOf(pile).GetLifePercent() < 1);
        var army = ArmyLife;
        Play(4);
        Assert.Equal(army, ArmyLife);

        WoundTo(pile, 0);
        Play(8);
        Assert.True(ArmyLife < army);
        Assert.False(pile.Alive());
        Assert.Equal(0, Registry.puzzleCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void DefendCoversThePileAndItCountsWhenItStandsToTheEnd()
    {
        EnterRoad(Road("Pile"), HoldOut, playerLevel: 40);
        var pile = Unit("Pile");
        LifeOf(pile).foeAttribute.Hp = LifeOf(pile).maxLife *= 9;
        Play(1);
        Assert.Empty(pile.foeData!.bufferList);
        Drum(Pad.Defend);
        Until(() => pile.foeData.bufferList.Count > 0, seconds: 4);
        Assert.True(FightOut());
        Assert.Equal(1, Registry.puzzleCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void FoesStepOutFromBehindSignpostsUntilTheLastHasCome()
    {
        EnterRoad(Road("Signs"));
        var plan = PVEManager.Instance.enterCopyInfo;
        Assert.Empty(plan.BossDrop!);
        Until(() => Foes.Count > 1);
        var first = Foes[1];
        Assert.Contains(first.X, new[] { 1800f, 1970, 2140 });
        Assert.True(first.Node.Position.Z > OnStage<WeatherAniController>()[0].Node.Parent!.Position.Z, "It hides behind the signpost.");
        Until(() => Engine.Stage.Current.Root.Below<Puppet>().Exists(puppet => puppet.Motion == "tongue"), seconds: 1);
        Until(() => first is { IsMoving: false, Node.Position.Z: 0 }, seconds: 6);
        Beat([first]);
        Play(3);
        Assert.Null(Verdict);
        for (var more = 0; more < 4; more++)
        {
            Until(() => Foes.Exists(foe => foe.Foe_Data_LevelNode!.nodeType == NodeType.FOE && !foe.isDead()));
            Beat(Foes.Where(foe => foe.Foe_Data_LevelNode!.nodeType == NodeType.FOE));
        }
        Assert.True(FightOut(commands: ""));
        Assert.Empty(plan.FoeDrop!);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACampSingsItsVersesOneAfterAnother()
    {
        EnterRoad(Road("Verses"), HoldOut, playerLevel: 40);
        var camp = OnStage<CampGear>().Single();
        foreach (var made in new[] { 2, 5, 8, 10 })
        {
            Until(() => camp.getGenMonster == made, seconds: 20);
            Play(4);
            Assert.Equal(made, camp.getGenMonster);
            // The second verse comes even if nobody beats the first two.
            if (made != 2) Beat(camp.genMonsters.Where(monster => monster.Alive()));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void AChiefBehindHisGateGivesGroundOnlyAsFarAsTheWall()
    {
        EnterRoad(Road("Siege"), "foes = 'C b h', minds = '1:Captain'");
        var (gate, chief) = (Unit("Gate"), Unit("Role_5514"));
        Assert.Equal("100%", chief.role!.mBossBloodPercent?.Text);
        Play(1);
        for (var step = 0; step < 4; step++)
        {
            chief.Back();
            Until(() => !chief.IsMoving, seconds: 4);
        }
        Assert.InRange(chief.X, 1900, 2230);

        Beat(Foes.Where(foe => foe != gate));
        Play(3);
        Assert.Null(Verdict);
        Beat([gate]);
        Assert.True(FightOut(commands: ""));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBarOfATallChiefHangsBelowTheLineOfAdvice()
    {
        EnterRoad(Road("Siege"), "foes = 'C5534 b h'");
        var bar = Unit("Role_5534").role!.mBlood!;
        Assert.InRange(bar.Position.Y + bar.Find("bg")!.Get<Picture>()!.Height / 2, 0, HudEdge.Low);
    }

    [Fact]
    public void TheTideComesAsOneAndItsFirstFallDropsACurtain()
    {
        EnterRoad(Road("Tide"), "foes = 'b b b b b b', minds = 'Tide'");
        var wave = Foes.Take(3).ToList();
        Until(() => wave.TrueForAll(foe => foe.isMoveAndAttack), seconds: 20);
        Until(() => !wave.Exists(foe => foe.isMoveAndAttack), seconds: 4);
        Assert.Empty(OnStage<AirWallObj>());
        Beat(wave);
        Until(() => OnStage<AirWallObj>().Count == 2, seconds: 4);
        Until(() => Foes.Exists(foe => foe.IsInPlay));
        Beat(Foes);
        Assert.True(FightOut(commands: ""));
        Assert.Empty(Errors);
    }

    [Fact]
    public void EachCurtainOfTheStairsWantsSomethingElse()
    {
        EnterRoad(Road("Stairs"), $"{March}, foes = 'b b b b b b'", playerLevel: 40);
        Assert.Equal(3, OnStage<AirWallObj>().Count);
        List<int> asked = [];
        DispatchMethod.registerEvent(PVEObjectsManager.LEVEL_TASK_OVER, task => asked.Add(((TaskDBNode)task!).id));
        Assert.True(FightOut($"{Pad.March} {Pad.Attack}"));
        Assert.Equal([100, 101, 115], asked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACurtainOpensWhenNobodyIsLeftToHoldOutAgainst()
    {
        EnterRoad(Road("Stairs"), $"{March}, foes = 'b b b b b b'", playerLevel: 40);
        while (PVEObjectsManager.Instance.leftLevelTasks.Count == 0) Drum(Pad.March);
        Play(3);
        Beat(Foes.Take(2));
        Until(() => OnStage<AirWallObj>().Count(wall => wall.closed.Shown) == 2 && !AirWallObj.IsArmyFencedIn, seconds: 4);
        Assert.Empty(Errors);
    }

    [Fact]
    public void NobodyIsToldToMarchOnceTheFoesHaveCome()
    {
        EnterRoad(Road("March"), March, playerLevel: 40);
        var hint = OnStage<NothingInReach>().Single();
        foreach (var isMet in new[] { false, true })
        {
            Drum(Pad.March);
            Drum(Pad.Attack);
            Assert.Equal((isMet, !isMet), (Foes[0].IsInPlay, hint.says.Shown));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void ThunderIsOfferedOnlyWhileThereIsAnybodyToWeaken()
    {
        EnterGrown(3001);
        HashSet<bool> offered = [];
        for (var bar = 0; bar < 40 && Verdict == null; bar++)
        {
            Drum(bar % 4 == 0 ? Pad.March : Pad.Attack);
            if (StageNote.Shown.Find(static note => note.needsFoes) is not { } offer || Verdict != null) continue;
            Assert.Equal(Fight.enemys.Exists(foe => foe.foeControl!.IsInPlay), offer.HasSomethingToSay);
            offered.Add(offer.HasSomethingToSay);
        }
        Assert.Equal(2, offered.Count);
    }

    /// <summary>It stays barred until the foes before the wall have fallen, whatever weather comes or goes.</summary>
    [Theory, InlineData("Ambush"), InlineData("Caravan")]
    public void ARoadIsBarredOnceItsWallCanBeSeen(string road)
    {
        EnterRoad(Road(road), March, playerLevel: 40);
        foreach (var foe in Foes.Where(foe => !foe.isScenery)) LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 99;
        foreach (var isBarred in new[] { false, true })
        {
            Drum(Pad.March);
            Play(4);
            Assert.Equal((isBarred, isBarred), (Registry.leftLevelTasks.Count > 0, OnStage<AirWallObj>().Exists(IsSeen)));
        }
        Assert.Empty(Errors);

        static bool IsSeen(AirWallObj wall) =>
            wall.closed.Shown && wall.Node.Position.X < ScreenElements.getInstance!.getNowScreen2SceneINRoleSpace.X;
    }

    /// <summary>A soldier stands in the first fire, only the drummer in the second.</summary>
    [Theory, InlineData(1500, true), InlineData(1100, true), InlineData(1700, false)]
    public void ACampfireWarnsOnlyWhoeverStandsInIt(int place, bool warns)
    {
        EnterRoad($"""
            <use template="FoeNode@01" from="3000" sight="0"/>
            <node at="{place} 90 40"><LevelNode nodeType="GEAR" monsterType="None" prefabName="Campfire@01" ID="9038"/></node>
            """, playerLevel: 40);
        var isWarned = false;
        for (var moment = 0; moment < 40; moment++)
        {
            Play(0.5f);
            isWarned |= Drummer.IsWarned;
        }
        Assert.Equal(warns, isWarned);
        Assert.Empty(Errors);
    }

    [Theory, InlineData("March", 2400), InlineData("Stairs", 2130)]
    public void WhoeverGetsUpAfterAMarchStandsBeforeTheFoesAndTheCurtain(string road, float place)
    {
        EnterRoad(Road(road), $"{March}, foes = 'b b b b b b'", playerLevel: 40);
        var first = Fight.mys.MaxBy(own => own.X)!;
        WoundTo(first.foeControl!, 0);
        for (var march = 0; march < 3; march++) Drum(Pad.March);
        Until(() => !first.isDead(), seconds: 20);
        Play(4);
        Assert.Equal(place, first.X, tolerance: 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverStandsBehindAClosedCurtainIsNoTargetYet()
    {
        EnterRoad("""
            <use template="FoeNode@01" station="1" from="2100" post="2100" task="101"/>
            <node name="curtain"><AirWallFactory m_position="1900 41" m_taskId="101" look="curtain" preAirWallFactory="curtain"/></node>
            """, $"{March}, foes = 'b b'", playerLevel: 40);
        var foe = Foes.Single();
        Drum(Pad.Attack);
        Assert.Equal((false, 1), (foe.IsInPlay, LifeOf(foe).GetLifePercent()));
        for (var march = 0; march < 4; march++) Drum(Pad.March);
        Until(() => foe.IsInPlay);
        Drum(Pad.Attack);
        Assert.True(LifeOf(foe).GetLifePercent() < 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AShotFromAfarWakesAFoeAndItsMates()
    {
        EnterRoad(Road("March"), March, playerLevel: 40);
        var foes = Foes;
        Play(4);
        Assert.DoesNotContain(foes, foe => foe.IsMoving);
        RoleDamege.getInstance.PVEDamageCompute(Fight.mys[0].foeControl, foes[1], Fight.mys[0].mGetDefaultSkill());
        Until(() => foes.Take(3).All(foe => foe.IsMoving), seconds: 1);
        Assert.DoesNotContain(foes.Skip(3), foe => foe.IsMoving);
        Assert.Empty(Errors);
    }

    [Fact]
    public void BehindTheLastCurtainTheChiefSpeaksWhenHeComesIntoSight()
    {
        EnterRoad("""
            <use template="FoeNode@01" station="6" from="3400" task="115"/>
            <node name="last"><AirWallFactory m_position="1590 41" m_taskId="115" isInSight="true" sizeInSight="400"/></node>
            """, "foes = 'b b b b b b'", playerLevel: 40);
        var chief = Foes.Single();
        Until(() => StoryDialogueBubble.Of(chief.role) != null, seconds: 20);
        Assert.InRange(chief.X, 1800, 2400);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASandstormBlowsAnyWeatherAway()
    {
        EnterRoad("""
            <use template="FoeNode@01"/>
            <use template="wallLevel@01" replaces="-2|-3|-4|-5" weather="clearLevel@01"/>
            """, "props = 'sun'", playerLevel: 40);
        Assert.Contains(ChangeWeather.Standing, weather => weather.LevelNode!.ID == 9001);
        Until(() => ChangeWeather.Standing.Count == 0, seconds: 20);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheCameraStepsBackForTheChiefOfACaravan()
    {
        EnterRoad(Road("Caravan"), $"{March}, zoom = 1.15", playerLevel: 40);
        var stage = ScreenElements.getInstance!;
        var (ground, width) = (GroundLine(), stage.getNowScreenWidthINRoleSpace);
        LifeOf(Foes[^1]).foeAttribute.Hp = LifeOf(Foes[^1]).maxLife *= 20;
        for (var command = 0; Verdict == null && CameraMoveAndScale.Instance!.m_targetType != CameraMoveAndScaleType.Boss; command++)
            Drum(command % 2 == 0 ? Pad.March : Pad.Attack);
        Play(3);
        Assert.Equal(1.15f * width, stage.getNowScreenWidthINRoleSpace, tolerance: 1);
        Assert.Equal(ground, GroundLine(), tolerance: 3);
        Assert.Empty(Errors);

        float GroundLine() => stage.mCameraMove!.ToScreen(stage.mRoleSpace!.ToWorld(new Vector3(1500, Role.GroundY, 0))).Y;
    }
}
