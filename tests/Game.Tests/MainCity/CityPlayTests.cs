/*
 * Plays the city map with held keys, taps, drags and events, and reads the outcome from nodes,
 * entities and the server's state of the player. Tests that need progress write it through
 * OnServer; a return to the world or a request for chapter data then brings the map up to date.
 * Win bundles these steps for a beaten monster and checks its fade on the way. The small lookups
 * at both ends of the class turn what stands in the city into values to compare, and they read the
 * running game anew at each call.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>A player's life in the city, against the real server.</summary>
public class CityPlayTests : BattlePlayThrough
{
    private static MainViewButton Hud => MapView.MainButtons!;
    /// <summary>
    /// Computed at each use, so after ReturnToTheWorld it gives the entity that the manager holds
    /// by then. Keep positions across a return, not the entity.
    /// </summary>
    private static Entity Me => RoleManager.Instance.entity!;
    /// <summary>
    /// Keeps the order of the map's own list; tests for which the order doesn't matter sort it
    /// first.
    /// </summary>
    private static int[] Doors => [.. MainSceneModel.Monsters.Select(monster => monster.LevelId)];

    [Fact]
    public void ANewPlayerWalksToTheMonsterAndTheFullRingOpensItsLevel()
    {
        NewRoleInTheWorld();
        Assert.Equal([1001], Doors);
        // A level id is the chapter times 1000 plus the number within it, so 1001 reads as 1-1.
        Assert.Equal(("Drummer", "500", "关卡 1-1"), (TextOf("m_LabelName"), Counters.m_goldTf!.Text, TextOf("campaignGoal")));
        Assert.False(Visible("nodeTips"));

        Stage.Hold("Right", true);
        Until(() => Visible("TriggerFightBtn"), 5);
        Stage.Hold("Right", false);
        Assert.Contains("map_walk_0001", Sounds);
        Play(1);
        // Play(1) fills about half the ring, so the further 1.2 is enough to complete it and open
        // the level without a tap.
        Assert.InRange(Hud.circleProcessBar.Amount, 0.4f, 0.55f);
        Assert.True(Visible("warningMark"));

        Play(1.2f);
        Assert.False(Visible("TriggerFightBtn"));
        Assert.NotNull(UIManager.Instance.GetPanel(UIConfig.BattleConfig));
        Assert.Equal(1001, LevelSelectModelVo.Instance.getCurrentLevelId());
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATapWalksThereAndThePlaceIsKeptForTheNextLogin()
    {
        NewRoleInTheWorld();
        var start = Me.getCurrTile();
        Stage.Tap(new Vector2(440, 420));
        Play(3);
        var place = Me.getCurrTile();
        // The tapped point lies to the left: the walk covers about 200, give or take 40. A
        // negative X scale below means that the figure is mirrored and faces left, and "idle" that
        // it has arrived.
        Assert.InRange(place.X - start.X, -240, -160);
        Assert.Equal(("idle", true), (Me.mRole!.animator!.Motion, Me.mRole.animator.Node.WorldScale.X < 0));

        ReturnToTheWorld();
        // The place needs to match only within 35, so this test doesn't demand the exact point
        // back.
        Assert.True(Vector2.Distance(place, Me.getCurrTile()) < 35, $"left at {place}, came back to {Me.getCurrTile()}");
    }

    [Fact]
    public void NobodyStandsInTheWater()
    {
        GrownRoleInTheWorld(8, 1006);
        for (var visit = 0; visit < 12; visit++)
        {
            ReturnToTheWorld();
            Play(1);
            var map = (MainSceneModel)SceneManager.curScene!;
            var others = map._entityMapInScene.Values.OfType<PlayerEntity>().Where(person => !person._isMyRole).ToList();
            // Must come before the next check, which would pass on an empty list without having
            // looked at anybody.
            Assert.NotEmpty(others);
            Assert.DoesNotContain(others,
                person => map.getTileStatus(map.scenePoint3DToTile(person.getPoint3D())) == GameConstant.BarrierPoint);
        }
    }

    [Fact]
    public void TheDrummerBearsANameAndCarriesALanternAtNight()
    {
        NewRoleInTheWorld();
        var (clock, info) = (Stage.Root.Below<DayToNight>()[0], PlayerInfo.Of(Me.mRole!)!);
        clock.hour = 12;
        Shoot("city-noon", 1);
        Assert.Equal(("Drummer", "1级", false), (info.m_name.Text, info.m_level.Text, info.lantern.Node.Active));

        clock.hour = 23;
        // The walk to the left mirrors the figure. The name has to keep a positive world scale all
        // the same, or it would be read backwards.
        Stage.Tap(new Vector2(440, 420));
        Shoot("city-night", 3);
        Assert.True(info.lantern.Node.Active);
        Assert.True(info.m_name.Node.WorldScale.X > 0, "The figure has turned to the left, its name has not.");
    }

    [Fact]
    public void TheTownCelebratesTheGreatLampForAnEveningAndKeepsIt()
    {
        const string Lamp = "CityGreatLamp@01", Feast = "TownFeast@01(Clone)";
        NewRoleInTheWorld();
        Assert.False(Visible(Lamp));
        GrowUntilTheEnd();
        Assert.False(Visible(Feast));

        // The lamp is also lit in the city, by players who have left the game before.
        LastPages.Begin();
        foreach (var page in new[] { LastPages.Page.Book, LastPages.Page.FrontRow, LastPages.Page.Lamp }) LastPages.Turn(page);
        Play(1);
        Assert.True(Visible(Lamp) && Visible(Feast));
        Assert.False(Stage.Root.Below<DayToNight>()[0].isDay);
        // At least one guest has to speak unasked; only after that are all of them made to speak
        // at once.
        Until(() => Stage.Root.Below<ThingBubble>().Exists(bubble => bubble.Node.Shown), 5);

        var guests = Find(Feast).Below<CityThing>();
        guests.ForEach(guest => guest.Speak());
        Shoot("feast", after: 0.3f);
        Assert.All(guests, guest => Assert.Equal(1, guest.bubble.Node.Alpha));

        // The clock moves on by a day during the return, which ends the feast and the night but
        // must leave the lamp standing.
        ReturnToTheWorld(_ => Stage.SetClock(TimeSpan.FromDays(1)));
        Play(1);
        Assert.Equal((true, false, true), (Visible(Lamp), Visible(Feast), Stage.Root.Below<DayToNight>()[0].isDay));
        Assert.Empty(Errors);

        void GrowUntilTheEnd()
        {
            // The next line changes the entry for 8008 and doesn't create it, so the entry has to
            // exist by then. Win assigns a new entry instead.
            OpenLevel(8008);
            OnServer(player => player.State<CampaignState>().Levels[8008].Won = true);
            ReturnToTheWorld();
        }
    }

    [Fact]
    public void EachLandHasItsOwnNight()
    {
        NewRoleInTheWorld();
        var (season, map) = (Stage.Root.Below<CitySeason>()[0], Stage.Root.Below<MapView>()[0]);
        // One tree serves as the probe: its picture is compared from land to land.
        var tree = map.dicSeneItemsByLevel.First(item => item.Key.picName == "tree_round.svg").Value.Children[0].Need<Picture>();
        var nights = new HashSet<(Image, Particles)>();
        for (var land = 1; land <= 8; land++)
        {
            season.chapter = land;
            map.ShowTime("-night");
            season.Dress(map, "-night", isDay: false);
            // Assert.Single also requires that the glow of the land before has been hidden, as
            // only one may be shown at a time.
            nights.Add((Assert.IsType<Image>(tree.Image), Assert.Single(season.sparks, glow => glow.Node.Shown)));
        }
        // Pictures and glows are counted apart. Eight different pairs alone would also come about
        // if only one of the two changed with the land.
        Assert.Equal((8, 8), (nights.DistinctBy(night => night.Item1).Count(), nights.DistinctBy(night => night.Item2).Count()));
    }

    [Theory, InlineData(-120), InlineData(-300)]
    public void ADragOnTheGroundSteersUntilTheFingerLifts(int way)
    {
        NewRoleInTheWorld();
        var start = Me.getCurrTile();
        Stage.Drag(Stage.Root.Below<MapView>()[0].Node, new Vector2(way, 0));
        // A short while to come to rest after the finger has lifted; from here on the place must
        // not change any more.
        Play(0.3f);
        var left = Me.getCurrTile();
        Play(1);
        Assert.True(left.X < start.X);
        Assert.Equal((left, false), (Me.getCurrTile(), Me.handerMove));
    }

    /// <summary>
    /// The same slip of 15 is made in both cases. Done in 0.1 it counts as a tap, drawn out to 1 it
    /// counts as steering.
    /// </summary>
    [Theory, InlineData(0.1f, true), InlineData(1, false)]
    public void ATapOnTheGroundMaySlipButALightHandThatSteersIsNoTap(float seconds, bool isTap)
    {
        NewRoleInTheWorld();
        var ground = Stage.Root.Below<MapView>()[0].Node;
        // Looks from 100 to 490 to the left of the ground's screen point, in steps of 10, for the
        // first spot where the ground itself is hit. A drag begun on a button or figure would test
        // something else.
        var free = Enumerable.Range(10, 40).Select(step => Stage.ScreenPoint(ground) - new Vector2(10 * step, 0))
            .First(at => Stage.Under(at) == ground);
        Stage.Drag(free, new Vector2(-15, 0), seconds);
        Play(0.3f);
        var place = Me.getCurrTile();
        Play(1);
        // After a tap the player is still on his way, so the place changes between the two
        // readings; after steering he has already stopped.
        Assert.Equal(isTap, Me.getCurrTile() != place);
    }

    [Fact]
    public void ATapOnTheMonsterTellsOfItsLevelAndTheRingWaitsForThatWindow()
    {
        NewRoleInTheWorld();
        Tap("MonsterView/Touch");
        Play(1);
        var popup = UIManager.Instance.GetPanel(UIConfig.BattleUI03)!;
        // In the first test the ring is full after about 2.2. No start button after 4 shows that
        // the open window holds it back, and closing the window lets it run.
        Play(4);
        Assert.False(Visible("btnStart"));
        CloseWindow(popup.Node);
        Until(() => Visible("btnStart"), 3);
    }

    [Fact]
    public void TheUnbeatenMonsterOutlastsAFalseReportAndABreak()
    {
        NewRoleInTheWorld();
        // The client reports the death animation of a monster that the server doesn't count as
        // beaten; the monster has to stay.
        RoleManager.Request(MainCityEvents.CS_PlayDeathAnimOver, "1001");
        Settle();
        Assert.Equal([1001], Doors);

        Server.DropConnections();
        Play(12);
        Assert.Equal([1001], Doors);
        // The reconnection must not have put a second map beside the first.
        Assert.Single(Stage.Root.Below<MapView>());
        Tap("btnCampaign");
        Until(() => Visible("btnStart"));
    }

    [Fact]
    public void AHeldKeyBendsRoundTheNoticeBoardAndThePointerShowsTheWayBack()
    {
        NewRoleInTheWorld();
        Stage.Hold("Left", true);
        // A player caught at the board would never get below 1000, and the wait would run out.
        Until(() => Me.getCurrTile().X < 1000, 4);
        Until(() => Visible("nodeTips"), 4);
        // The monster now lies far to the right, so the pointer rests at 380 on that side; one
        // either way allows for rounding.
        Assert.InRange(Find("nodeTips").Position.X, 379, 381);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePlayerDoesNotWalkThroughAMonster(bool byKey)
    {
        NewRoleInTheWorld();
        var monster = MainSceneModel.Monsters.Single().getPoint3D();
        // Starts 200 to the left on the monster's own line, so the straight way leads right
        // through it.
        Me.setPoint3D(monster - new Vector3(200, 0, 0));
        if (byKey) Stage.Hold("Right", true);
        else MainModule.WalkTo(monster + new Vector3(200, 0, 0));

        var nearest = float.MaxValue;
        for (var frame = 0; frame < 180; frame++)
        {
            Frame();
            nearest = Math.Min(nearest, Vector3.Distance(monster, Me.getPoint3D()));
        }
        // The lower bound fails when the player passes through the monster, the upper one when he
        // never came near it. A held key may simply be stopped, while a walk by tap must also end
        // beyond the monster.
        Assert.InRange(nearest, 20, 120);
        Assert.True(byKey || Me.getPoint3D().X > monster.X + 100, "a walk by tap leads round it");
    }

    [Fact]
    public void APlayerOnWhoseFeetAMonsterStandsCanLeave()
    {
        NewRoleInTheWorld();
        var monster = MainSceneModel.Monsters.Single().getPoint3D();
        // The distance is zero here. A barrier that refused every step close to a monster would
        // hold the player for good.
        Me.setPoint3D(monster);
        Stage.Hold("Left", true);
        Until(() => Me.getPoint3D().X < monster.X - 150, 2);
    }

    [Fact]
    public void CaptainsStandThereWithTheirGuardsAndTheirEliteWaitsUnseen()
    {
        NewRoleInTheWorld();
        OpenLevel(2001);
        OnServer(player => player.Profile.Level = 20);
        ReturnToTheWorld();
        MainModule.TravelOn();
        UntilInTheWorld();
        Assert.Equal([2001, 2005], Doors.Order());
        Assert.Equal(2001, MonsterTargetTips.Target!.LevelId);
        Play(1);
        Assert.Equal(1, MonsterView.Of(MonsterOf(2001))!.Node.Alpha);
        Assert.Equal(0, MonsterView.Of(MonsterOf(2005))!.Node.Alpha);       // under the joystick
        // 120 to the side is near enough to make the elite appear without standing on him.
        Me.setPoint3D(MonsterOf(2005).mEntity!.getPoint3D() + new Vector3(120, 0, 0));
        Play(1.5f);
        Assert.Equal(1, MonsterView.Of(MonsterOf(2005))!.Node.Alpha);       // whoever walks up to him sees him
        // With isPublish off the pointer's target changes from 2001 to 2005. The setting belongs
        // to the shared AppConfig, so it is put back before the test goes on.
        AppConfig.Instance.isPublish = false;
        Assert.Equal(2005, MonsterTargetTips.Target!.LevelId);  // a captain who can be fought comes before the next level
        AppConfig.Instance.isPublish = true;

        Assert.Equal(2, RingsOf(2005));
        MonsterView.Of(MonsterOf(2005))!.OnClick();
        Play(0.2f);
        Assert.Contains("路还没通，先赢前一关。", Toasts);
        Assert.NotNull(UIManager.Instance.GetPanel(UIConfig.BattleUI03));       // the page about the captain can be read all the same
        UIManager.Instance.ClosePanel(UIConfig.BattleUI03);

        Win(2001);
        Assert.Equal([2002, 2004, 2005], Doors.Order());
        // The win of 2001 has taken one of the two rings of 2005, while 2004 still has both and
        // loses them through 2002 and 2003. Rings go with a delay, hence the wait.
        Until(() => (RingsOf(2004), RingsOf(2005)) is (2, 1), seconds: 3);
        Win(2002);
        Win(2003);
        Assert.Equal([2004, 2005, 2006, 2007], Doors.Order());
        // 2006 is already in the list but invisible. The target moves from 2004 to 2005, and only
        // when both are beaten does 2006 appear and become the target itself.
        Assert.Equal((0, 2004), (MonsterOf(2006).alpha, MonsterTargetTips.Target!.LevelId));
        Until(() => RingsOf(2004) == 0, seconds: 3);

        Win(2004);
        Assert.Equal((0, 2005), (MonsterOf(2006).alpha, MonsterTargetTips.Target!.LevelId));
        Win(2005);
        Assert.Equal((1, 2006), (MonsterOf(2006).alpha, MonsterTargetTips.Target!.LevelId));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatACaptainHasPutAcrossTheRoadStandsUntilHeBows()
    {
        NewRoleInTheWorld();
        OpenLevel(2005);
        OnServer(player => player.Profile.Level = 20);
        ReturnToTheWorld();
        MainModule.TravelOn();
        UntilInTheWorld();
        // A fixed point of the scene on which the obstacle stands; the map turns it into a tile
        // for the check of the way.
        var (map, foot) = ((MainSceneModel)SceneManager.curScene!, new Vector3(905, 1015, 0));
        Me.setPoint3D(foot + new Vector3(250, 0, 0));
        Shoot("captain-stands", 1);
        Assert.True(map.IsBlocked(map.scenePoint3DToTile(foot)));

        Stage.Tap(Find("CityObstacle@01(Clone)/Touch"));
        Shoot("captain-speaks", 0.4f);
        Assert.Equal("左转，左转，早饭。", Stage.Root.Below<CityObstacle>().Single().bubble.line.Text);

        Win(2005);
        Shoot("captain-bows", 1);
        Assert.Empty(Stage.Root.Below<CityObstacle>());
        // The tile has to be freed along with the picture, otherwise the player would be stopped
        // by something he can't see.
        Assert.False(map.IsBlocked(map.scenePoint3DToTile(foot)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ALampLightsUpForEachWonLevelAndAnswersATouch()
    {
        NewRoleInTheWorld();
        Play(1);
        Assert.Equal(("dark", 0), BurningOf(1));
        Win(1001);
        Until(() => BurningOf(1) == ("high", 1), seconds: 3);
        Assert.Equal(("dark", 0), BurningOf(2));
        // Things with a boss number may exist in the scene, but none may be shown this early.
        Assert.DoesNotContain(Stage.Root.Below<CityThing>(), thing => thing is { boss: > 0, Node.Shown: true });

        Lamp(1).OnClick();
        Play(0.3f);
        Assert.Equal(("touched", "一关，一盏灯。"), (BurningOf(1).Motion, Lamp(1).bubble.line.Text));
        // Nobody closes the bubble, so it has to vanish by itself within this time.
        Play(4);
        Assert.False(Lamp(1).bubble.Node.Shown);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// What was lit in the first land stays lit. A win in a later land is seen all the same, and at the end each lamp has its own flame.
    /// </summary>
    [Theory]
    [InlineData(2, 1008, "lit", 0, "lit"), InlineData(2, 2003, "high", 2, "lit"), InlineData(8, 8008, "high", 3, "high")]
    public void TheLampsOfTheFirstLandStayLit(int land, int wonThrough, string third, int flame, string fourth)
    {
        NewRoleInTheWorld();
        OnServer(player =>
        {
            player.Grow(60, wonThrough);
            player.Profile.City = Maps.CityOf(land);
        });
        ReturnToTheWorld();
        Play(1);
        // With 1008 won, lamps 3 and 4 are lit without a flame. 2003 is the third level of land 2,
        // so lamp 3 burns high with flame 2 and lamp 4 is only lit. After 8008 both burn high, and
        // lamp 3 has flame 3.
        Assert.Equal(((third, flame), fourth), (BurningOf(3), BurningOf(4).Motion));
    }

    [Fact]
    public void ThePlayerIsSeenThroughTheLampOrMonsterThatHidesHim()
    {
        NewRoleInTheWorld();
        var (lamp, monster) = (Stage.Root.Below<CityThing>().Single(thing => thing.lamp == 1), MonsterOf(1001));
        Assert.Equal((true, false), FaintBehind(new Vector3(lamp.place, 0), "lamp"));
        Assert.Equal((false, true), FaintBehind(monster.mEntity!.getPoint3D(), "monster"));

        (bool Lamp, bool Monster) FaintBehind(Vector3 foot, string name)
        {
            // A foot point 30 lower in Y puts the player behind the thing. Both alphas are
            // returned, so each case also shows that the thing he isn't behind stays solid.
            Me.setPoint3D(foot - new Vector3(0, 30, 0));
            Shoot("behind-" + name, after: 0.5f);
            return (lamp.day.Alpha < 0.5f, monster.animator!.Node.Alpha < 0.5f);
        }
    }

    [Fact]
    public void TheProgressComesUpWithTheFirstStepAndStays()
    {
        NewRoleInTheWorld();
        Assert.False(Visible("ui_LevelProgress"));
        Stage.Hold("Left", true);
        Until(() => Visible("ui_LevelProgress"), 1);
        ReturnToTheWorld();
        Assert.True(Visible("ui_LevelProgress"));

        Stage.Hold("Left", false);
        // Hides the progress again with no key held, so this time it has to come up without a
        // step.
        MainViewButton.StandAtStart();
        Assert.False(Visible("ui_LevelProgress"));
        Until(() => Visible("ui_LevelProgress"), 8);
    }

    [Fact]
    public void TheChapterCardKeepsThePictureOfItsLandWhenNewsOfAnotherReachTheMap()
    {
        GrownRoleInTheWorld(40, wonThrough: 2003);
        MainModule.TravelTo(2);
        UntilInTheCity();
        Play(0.5f);
        var card = Hud.textureMapBG!;
        // Kept as a reference: the end of the test asks for this very image, not just for some
        // picture.
        var land = card.Image;
        Tap("btnChapterMap");
        Play(0.5f);
        // News of another land comes in two ways, by turning the open panel to target 0 and by the
        // server's push of chapter 1. Once the panel is closed, chapter 2 and its picture must be
        // back.
        LevelSelectPanel.Open!.GoToTarget(LevelSelectModelVo.LevelType.Normal, 0);
        OnServer(player => player.Realm.Feature<Chapters>().Push(player, 1));
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal((2, land), (LevelSelectModelVo.Instance.getCurChapterId(), card.Image));
    }

    [Fact]
    public void AJumpToTheCityTabClosesWhatLiesOverIt()
    {
        NewRoleInTheWorld();
        Tap("btnSettings");
        DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, UIConfig.MainView);
        Play(0.5f);
        Assert.True(UIManager.Instance.isOnlyMainView);
    }

    [Fact]
    public void BackFromAFightItsFeatureReopensOnce()
    {
        NewRoleInTheWorld();
        var heard = TestWorld.Listen(GuildEvents.Family_MODEL_ADD);
        Homecoming.Then(FamilyModule.ReturnToTheWar);
        // The event is sent twice on purpose: the first uses up what Homecoming was given, and the
        // second must find nothing left to open.
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_VIEW_SCENE_ADD);
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_VIEW_SCENE_ADD);
        Assert.Single(heard);
        Assert.True(FamilyVo.Instance.isTmam);
    }

    [Fact]
    public void TheHouseLightFollowsTheHourAndTheHand()
    {
        NewRoleInTheWorld();
        (float Hour, bool? Hand, bool Burns)[] day =
        [
            (0.5f, null, false), (10, null, false), (20.5f, null, true), (21, false, false), (23, null, false), (23, true, true),
            (10, true, false),
        ];
        // The rows build on each other. Null leaves the switch as the row before left it, so the
        // "off" of 21 still holds at 23 until the hand turns it on; at 10 even a switch that is on
        // gives no light. The hour stands on both sides of the comparison just to name the failing
        // row.
        foreach (var (hour, hand, burns) in day)
        {
            (MainModule.nowHour, DayToNight.isOpenLight) = (hour, hand ?? DayToNight.isOpenLight);
            Play(0.1f);
            Assert.Equal((hour, burns), (hour, Visible("insideLight")));
        }
    }

    [Fact]
    public void TheHouseLightComesOnAgainAfterTheMachineHasSleptOverMidnight()
    {
        NewRoleInTheWorld();
        foreach (var (hours, burns) in ((double, bool)[])[(8.5, true), (21.5, false), (2.5, true)])
        {
            // The clock leaps and only 0.1 is played afterwards, so the light must follow from the
            // new hour and can't rely on having lived through the hours between.
            Stage.SetClock(TimeSpan.FromHours(hours));
            Play(0.1f);
            Assert.Equal((hours, burns), (hours, Visible("insideLight")));
        }
    }

    [Fact]
    public void AfterARealFightTheCityIsAsItWasButForTheNextMonster()
    {
        NewRoleInTheWorld();
        Tap("btnCampaign");
        TapWhenShown("btnStart");
        // Read after the button has walked the player to the monster, since this is the place to
        // which the fight must bring him back.
        var place = Me.getCurrTile();
        UntilTheFightBegins();
        Assert.False(Visible("btnCampaign") || Visible("DrumCity@01(Clone)"));
        Assert.True(FightOut("F F J"));
        UntilReported();
        LeaveLevel();

        Until(() => Doors is [1002]);
        Assert.True(Vector2.Distance(place, Me.getCurrTile()) < 35, $"left at {place}, came back to {Me.getCurrTile()}");
        Tap("btnCampaign");
        Until(() => Visible("btnStart"));
        Assert.Equal(1002, LevelSelectModelVo.Instance.getCurrentLevelId());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBagIsATabThatEitherItsCrossOrTheHomeButtonLeaves()
    {
        NewRoleInTheWorld();
        // The second round opens the bag again after the first way out, so each exit also has to
        // leave the tabs fit for use.
        foreach (var wayOut in new[] { "advantureTrans", "close" })
        {
            Tap("bagTrans/disc");
            Play(1);
            Assert.Equal((false, true, false), (Visible("btnCampaign"), Visible("bagTrans/current"), Visible("roleTrans/current")));
            Shoot("bag-tab");
            Tap(wayOut);
            Play(0.5f);
            Assert.True(Visible("btnCampaign") && UIManager.Instance.isOnlyMainView);
        }
    }

    [Fact]
    public void AfterTheLastLandTheButtonAndTheMapLeadToTheEliteRoad()
    {
        GrownRoleInTheWorld(73, wonThrough: 8008);
        Play(1);
        Shoot("after-all");
        // With 8008 won the ordinary road is used up, and the goal turns to the elite levels,
        // whose first one has the id 20001.
        Assert.Equal(("精英 1-1", "精英 · 第1章", "0/8 关"),
            (TextOf("btnCampaign/campaignGoal"), TextOf("chapterName"), TextOf("counted")));
        Tap("btnCampaign");
        Until(() => Visible("m_descriptionTf"));
        Play(1);
        Shoot("after-all-page");
        Assert.Equal(20001, LevelSelectModelVo.Instance.getCurrentLevelId());
        // The first Escape leaves the page of the level and the second the map behind it, so the
        // goal can be read in the city again.
        Stage.Press("Escape");
        Play(1);
        Shoot("after-all-map");
        Stage.Press("Escape");
        Play(1);
        Assert.Equal("精英 1-1", TextOf("btnCampaign/campaignGoal"));

        // The last boss sleeps in, and doesn't stay at the gate.
        RoleManager.Request(MainCityEvents.CS_INTO_CHAPTER, 8);
        // The request only sets the journey off. Waiting for map 140 first keeps the next wait
        // from being met by the old map.
        Until(() => SceneManager.curScene!.getMapID() == 140);
        UntilInTheWorld();
        Assert.Empty(Doors);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EachBeatenMonsterMakesRoomForTheNextAndTheBossForTheNextChapter()
    {
        NewRoleInTheWorld();
        // Level 8 is enough to enter the second chapter; with level 1 the boss would stay, as the
        // test about practice shows.
        OnServer(player => player.Profile.Level = 8);
        foreach (var level in LevelSelectModelVo.LevelsOf(1))
        {
            Assert.Equal([level], Doors);
            Assert.Null(UIManager.Instance.GetPanel(UIConfig.ChapterFinishView));
            Tap("btnCampaign");
            Until(() => Visible("btnStart"), 20, $"the walk to {level}");
            // The level's page is closed unplayed, because Win supplies the result on the server.
            UIManager.Instance.GetPanel(UIConfig.BattleConfig)!.OnClose();
            Win(level);
        }

        Tap(UIManager.Instance.GetPanel(UIConfig.ChapterFinishView)!.Node);
        UntilInTheWorld();
        // Map 134 is the city of chapter 2.
        Assert.Equal((134, 2), (SceneManager.curScene!.getMapID(), LevelSelectModelVo.Instance.getCurChapterId()));
        Assert.Equal([2001, 2005], Doors);
        Assert.False(Visible("ui_LevelProgress"));

        // Neither the way home nor a new login leads back to the first map.
        DispatchMethod.dispatchEvent(BattleUiEvents.ENTER_MAIN_SCENE);
        Settle();
        ReturnToTheWorld();
        Assert.Equal([2001, 2005], Doors);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheCardOfALandLeadsToItsMapAlsoWhenTheRoadGoesOnElsewhere()
    {
        NewRoleInTheWorld();
        OnServer(player =>
        {
            player.Profile.Level = 80;
            foreach (var level in Enumerable.Range(1, 8).SelectMany(LevelSelectModelVo.LevelsOf))
                player.State<Lantern.Server.CampaignState>().Levels[level] = new() { Won = true };
        });
        ReturnToTheWorld();
        var land = LevelSelectModelVo.Instance.getCurChapterId();
        // Makes sure that the case is real: if the next level lay in the current land, the card
        // couldn't lead to the wrong map.
        Assert.NotEqual(land, LevelSelectModelVo.Instance.GetNextToPlay().chapterId);
        MapView.MainButtons!.OnClickProgress();
        Until(() => LevelSelectPanel.Open != null);
        Assert.Equal(land, LevelSelectModelVo.Instance.getCurChapterId());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoHasPlayedOnFromTheMapComesHomeToTheNextLand()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Profile.Level = 10);
        OpenLevel(1008);
        OnServer(player => player.MoveToCity());
        Play(2.5f);
        Assert.Equal([1008], Doors);

        OpenLevel(2002);
        // The client has to learn of the chapter before the move to the city, the same order as in
        // Win.
        RoleManager.Request(MainCityEvents.CS_GetChapterData);
        OnServer(player => player.MoveToCity());
        Until(() => SceneManager.curScene!.getMapID() == 134, 20, "the way to the next land");
        UntilInTheWorld();
        Play(1);
        Shoot("played-on");
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.ChapterFinishView));
        // Other monsters of the land may stand there too, so only the presence of 2002 is asked
        // for.
        Assert.Contains(2002, Doors);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBossStaysForPracticeUntilThePlayerMayGoOn()
    {
        GrownRoleInTheWorld(1);
        RoleManager.Request(MainCityEvents.CS_INTO_CHAPTER, 2);
        // Tries to get past the boss by both ways, the request to the server and a direct change
        // of scene. At level 1 the player must still end up before 1008.
        SceneManager.getInstance()!.changeScene(134);
        Settle();
        Assert.Equal([1008], Doors);
        Play(1);
        Assert.Single(Stage.Root.Below<CityObstacle>());    // the curtain in the gate
        Assert.Equal(1, Stage.Root.Below<CityThing>().Single(thing => thing is { boss: > 0, Node.Shown: true }).boss);

        OnServer(player => player.Profile.Level = 8);
        ReturnToTheWorld();
        Assert.Equal("前往竹海", TextOf("campaignGoal"));
        Assert.Empty(Stage.Root.Below<CityObstacle>());
        Tap("btnCampaign");
        UntilInTheWorld();
        Assert.Equal([2001, 2005], Doors);
    }

    [Fact]
    public void OnlyBuiltFeaturesHaveADoorAndTheCountersFollowTheServer()
    {
        NewRoleInTheWorld();
        Assert.False(Visible("Friends") || Visible("pickCardTrans") || Visible("Shop"));
        OnServer(player => player.Profile.Gold = 12_345_678);
        // Large amounts are shortened: 12,345,678 has to begin with 12.3, and the unit after it is
        // left open.
        Assert.StartsWith("12.3", Counters.m_goldTf!.Text);
        // The back reference demands the same number on both sides, so 5/5 passes and 4/5 fails.
        Assert.Matches(@"^(\d+)/\1$", Counters.m_powerTf!.Text);

        Tap("btnSettings");
        Assert.NotNull(UIManager.Instance.GetPanel(UIConfig.GameSettignsPanel));
    }

    [Theory]
    [InlineData(12, "map_background_01_001")]
    [InlineData(22, "map_background_01_002")]
    public void TheMusicFollowsTheHour(float hour, string music)
    {
        NewRoleInTheWorld();
        MainModule.nowHour = hour;
        Play(0.2f);
        var loops = Find("AudioManager").Below<Speaker>().Where(one => one is { Playing: true, Loop: true });
        // Comparing the whole list also fails when the loop of the other hour plays on beside the
        // right one.
        Assert.Equal([music], loops.Select(one => one.Clip!.Name));
    }

    /// <summary>
    /// Throws unless exactly one monster has this level, so it can only be asked while the monster
    /// is still in the scene's list.
    /// </summary>
    private static Role MonsterOf(int level) => MainSceneModel.Monsters.Single(monster => monster.LevelId == level).mRole!;

    /// <summary>
    /// Counts only rings at full alpha. One that is fading out no longer counts, so callers wait
    /// for the number instead of reading it once.
    /// </summary>
    private static int RingsOf(int level) =>
        MonsterView.Of(MonsterOf(level))!._CaptainImage!.gos.Count(ring => ring.Node is { Shown: true, Alpha: 1 });

    private static TopbarPanel Counters => Hud.TopRightUI!.Get<TopbarPanel>()!;

    private CityThing Lamp(int number) => Stage.Root.Below<CityThing>().Single(thing => thing.lamp == number);

    /// <summary>A lamp's motion, and the land whose colour its flame has; 0 without a flame.</summary>
    private (string Motion, int Flame) BurningOf(int number)
    {
        var puppet = Lamp(number).day.Below<Puppet>(true)[0];
        var flame = puppet.Node.Find("figure/flame")!;
        // The land is the last character of the picture's name as a digit: a name ending in 2
        // gives '2' - '0' = 2. This holds for one digit, which covers lands 1 to 8.
        return (puppet.Motion, flame.Shown ? flame.Below<Picture>(true)[0].Name[^1] - '0' : 0);
    }

    // The server's part of a won fight, and the fade that follows.
    private void Win(int level)
    {
        // The order matters: the result is stored, the client fetches it and settles, and only
        // then does the player return to the city, where the beaten monster can fade.
        OnServer(player => player.State<CampaignState>().Levels[level] = new() { Won = true });
        RoleManager.Request(MainCityEvents.CS_GetChapterData);
        Settle();
        OnServer(player => player.MoveToCity());
        Play(0.7f);
        // Caught in the middle of the fade, so a monster that vanishes at once fails just like one
        // that stays. The rest of the time lets the fade end and the next monsters take their
        // places.
        Assert.InRange(MonsterOf(level).alpha, 0.1f, 0.9f);
        Play(1.5f);
    }
}
