/*
 * Drives the home screen on a test stage, starting from a made-up companion record.
 * HomeRoomScene.Open sets the won level, feeds in the record and shows the view. The scenes
 * derived from it change what it reads by overriding State or Won, or go on from there to a board,
 * the garden, a prompt or another hour. Server replies are imitated by Tell, and other changes by
 * events or by setting static fields such as MainModule.nowHour. The facts then tap nodes or call
 * click handlers directly, let time pass with Play, and read what the nodes show.
 */
namespace Lantern.Game.Tests;

public class HomeRoomScene : TestScene
{
    /// <summary>
    /// Spliced into the state= field of the record while Open runs, so an override decides how the
    /// companion starts.
    /// </summary>
    protected virtual string State => "wakeState";

    /// <summary>The last level that was won. The home opens after the first land.</summary>
    protected virtual int Won => 1008;

    /// <summary>
    /// Handlers expect a list whose first entry is the table text with a closing NUL. Both are
    /// added here, so callers pass the bare table.
    /// </summary>
    protected static void Tell(string name, string table) => DispatchMethod.dispatchEvent(name, new List<object> { table + "\0" });

    protected override void Open()
    {
        // Only the effect of the constructor is wanted, so the object is not kept.
        _ = new LevelSelectModule();
        LevelSelectModelVo.Instance.maxNormalLevelId = Won;
        // The numbers matter to later scenes: HomeSpellsScene relies on ROLE_MP=7 being enough for
        // spell 6000101 and too little for 6000102.
        CompanionVo.Instance.Read(new Reply(new List<object>
        {
            "{spells={{id=6000101,time=0},{id=6000102,time=0}},coloured=-|couch1|couch2|tv|fridge1|lamp|bush|gate,"
                + $"state={State},dirty=1,"
            + "parcel=1,ROLE_LEVEL=3,PLAYER_EXP=45,PLAYER_MAX_EXP=130,ROLE_PROTEIN=70,ROLE_FAT=120,ROLE_CALCIUM=40,ROLE_CALORIES=55,"
            + "ROLE_SENTIMENT=40,ROLE_EVIL=-30,ROLE_APPREHENSION=20,ROLE_MP=7,ROLE_COMPARING_ABILITY=9,ROLE_LANGUAGE_ABILITY=10}\0",
        }));
        Show(HomeView.Template).Search("Plots")!.Shown = false;
        PlotBubbling.Clean();
    }
}

public class HomePropScene : HomeRoomScene
{
    [Fact]
    public void APropIsTouchedWhereItIsDrawn()
    {
        var fridge = Find("fridge1");
        // 640 and 360 turn the prop's position into a screen point, and -40 and +30 move off its
        // pivot. A prop at (100, -50) would be tapped at (700, 340).
        Assert.Same(fridge, Stage.Tap(new Vector2(640 + fridge.Position.X - 40, 360 + fridge.Position.Y + 30)));
    }

    [Fact]
    public void APropRestsWhileATipLocksTheHome()
    {
        var fridge = Find("fridge1");
        // The entries are evaluated from left to right: the untouched look, the look after a click
        // under the lock, and the look after a click without it. The last one also leaves the lock
        // open.
        string[] looks = [Look(), Tapped(isLocked: true), Tapped(isLocked: false)];
        Assert.Equal(looks[0], looks[1]);
        Assert.NotEqual(looks[0], looks[2]);

        string Look() => fridge.Get<Picture>()!.Name;

        string Tapped(bool isLocked)
        {
            TipsModule.isLockPanel = isLocked;
            // The handler is called directly, so the lock has to be respected by the prop itself
            // and not by whatever catches taps.
            fridge.Get<HomeProp>()!.OnClick();
            return Look();
        }
    }
}

public class HomePantryScene : HomeRoomScene
{
    [Fact]
    public void ATapBesideTheBoardClosesItAndOneBetweenTheItemsDoesNot()
    {
        var (board, items) = (Find("board"), Stage.Root.Below<PantryItem>());
        // The midpoint of two neighbouring items lies on the board but on neither item. This tap
        // has to come first, because the next one closes the board.
        Stage.Tap((Stage.ScreenPoint(items[0].Node) + Stage.ScreenPoint(items[1].Node)) / 2);
        Assert.True(Visible("board"));
        Stage.Tap(Stage.ScreenPoint(board) with { Y = 700 });
        Assert.False(Visible("board"));
    }

    protected override void Open()
    {
        base.Open();
        // The food board is opened through the handler of the COption that holds btnMeters,
        // without a tap.
        Find("btnMeters").Above<COption>()!.OnClickFood();
    }
}

public class HomeSpellsScene : HomeRoomScene
{
    [Fact]
    public void ASpellNeedsItsManaAndAPassingScore()
    {
        var cast = new List<object?>();
        // Registered before any tap, so that a cast made too early would be recorded as well.
        DispatchMethod.registerEvent(BattleUiEvents.User_Emply_Skill, cast.Add);
        Tap("Spell_6000102");
        Assert.False(Visible("RecordButton"));

        Tap("Spell_6000101");
        Play(0.5f);
        // Sends a score just under 60, 60 itself and a full score. The expected list holds a
        // single cast, so a score that follows a passing one must add nothing.
        foreach (var score in new[] { 59.9f, 60f, 100f })
            DispatchMethod.dispatchEvent(SdkEvents.StartEvaluator, new List<object> { 0, score });
        Assert.Equal([(6000101, true)], cast);
    }

    protected override void Open()
    {
        base.Open();
        Find("btnMeters").Above<COption>()!.OnClickFreedSkill();
        Play(0.5f);
    }
}

public class HomeAsleepScene : HomeRoomScene
{
    protected override string State => "sleepState";

    [Fact]
    public void WhoSleepsHearsOnlyTheWordsThatWakeHim()
    {
        // The training board has not been opened in this scene, so the search must include hidden
        // nodes.
        var board = Find("btnMeters").Above<HomeView>()!.Node.Below<COptionTrain>(hidden: true)[0];
        board.clickTrainItem("Dance");
        Assert.StartsWith("他睡着了", TextOf("TipsText@0(Clone)"));
        // The refusal above is a tip that says he is asleep, while this command gets through and
        // brings up the teacher's tip.
        board.clickTrainItem("Wake up");
        Assert.True(TipsTeacher.curr.Alive());
    }
}

public class HomeTrainScene : HomeRoomScene
{
    [Fact]
    public void EachCommandHasAPlaceOfItsOwnHoweverOftenTheBoardIsOpened()
    {
        var board = Find("btnMeters").Above<HomeView>()!.Node.Below<COptionTrain>()[0];
        var places = Places();
        Assert.Equal(6, places.Distinct().Count());
        // Closes and reopens the board twice with short waits, so that each move can interrupt the
        // one before. If a command took its place from a half-finished move, the places would
        // differ after the final two seconds.
        board.clickEmpty();
        Play(0.1f);
        Open(board);
        board.clickEmpty();
        Open(board);
        Play(2);
        Assert.Equal(places, Places());

        // Hidden commands are left out, so the six places belong to the commands on show.
        List<Vector3> Places() => [.. board.commands.Node.Children.Where(command => command.Active).Select(command => command.Position)];

        void Open(COptionTrain shelf)
        {
            shelf.Node.Shown = true;
            Play(0.3f);
        }
    }

    protected override void Open()
    {
        base.Open();
        Find("btnMeters").Above<COption>()!.OnClickTraining();
        // The commands need time to come to rest, since the fact takes their places at this point
        // as the right ones.
        Play(2);
    }
}

public class HomeGardenScene : HomeRoomScene
{
    protected override void Open()
    {
        base.Open();
        // The guest module is created before the plant reply is told, so that it is there to hear
        // it.
        _ = new GuestModule();
        Find("tabGarden").Get<Toggle>()!.Value = true;
        Tell(GuestCommand.SC_SwitchScenePlantStatusInfo_Ret,
            "{time={startTime=0,endTime=600,currentTime=0},code=5000,itemID=550106,wish=410001}");
    }
}

public class HomeStormScene : HomeGardenScene
{
    [Fact]
    public void APromptThatFollowsAnotherSpeaksToItsEnd()
    {
        _ = GameMusicSpace.Instance;
        TipLanguage.IsChinese = false;
        // Answering yes to the first prompt opens the purchase prompt. The closing of the first
        // must neither stop the sound nor lift the lock that the second still needs; only closing
        // the second does both.
        TipsShovel.Ask();
        Play(0.5f);
        Stage.Current.Root.Below<TipsShovel>()[0].OnClickYesButton();
        Play(0.5f);
        Assert.True(GameMusicSpace.Static_GetAudioSource(MusicSpaceType.commonTipsAudioClip)!.Playing);
        Assert.True(TipsModule.isLockPanel);
        Stage.Current.Root.Below<TipsShovelPurchase>()[0].CloseThisPanel();
        Play(0.5f);
        Assert.False(GameMusicSpace.Static_GetAudioSource(MusicSpaceType.commonTipsAudioClip)!.Playing);
        Assert.False(TipsModule.isLockPanel);
    }

    [Fact]
    public void WhoComesBackFindsTheBushShut()
    {
        var treasures = Find("bush").Above<ClickViewOutDoor>()!.treasures;
        // Reads the positions afresh on each call and copies them as values, so the list kept in
        // hidden does not move with the treasures.
        List<Vector3> Places() => treasures.ConvertAll(treasure => treasure.Node.Position);
        var hidden = Places();
        Find("bush").Get<HomeProp>()!.OnClick();
        Play(0.7f);
        Assert.NotEqual(hidden, Places());
        // Leaving for the room and coming back must put the treasures where they were before the
        // click.
        Find("tabRoom").Get<Toggle>()!.Value = true;
        Play(0.5f);
        Find("tabGarden").Get<Toggle>()!.Value = true;
        Play(0.5f);
        Assert.Equal(hidden, Places());
    }

    protected override void Open()
    {
        base.Open();
        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Thunder);
        // Follows the plant status told by the base scene and replaces it with another plant code
        // and item, without a wish.
        Tell(GuestCommand.SC_SwitchScenePlantStatusInfo_Ret, "{time={startTime=0,endTime=600,currentTime=0},code=4001,itemID=550112}");
    }
}

public class HomeGiftScene : HomeGardenScene
{
    protected override void Open()
    {
        base.Open();
        Tell(GuestCommand.SC_VisitorFeeding_Ret, "{itemID=550086,count=2}");
    }
}

public class HomeCoinsScene : HomeGardenScene
{
    protected override void Open()
    {
        base.Open();
        Tell(GuestCommand.SC_CheckVisitorLikeFood_Ret, "{itemID=999998,count=500,status=0}");
    }
}

public class HomeWishScene : HomeGardenScene
{
    protected override void Open()
    {
        base.Open();
        // The same reply as in HomeCoinsScene except for status=1, which leads to the other
        // outcome of the check.
        Tell(GuestCommand.SC_CheckVisitorLikeFood_Ret, "{itemID=999998,count=500,status=1}");
    }
}

public class HomeNoonScene : HomeRoomScene
{
    [Fact]
    public void TheSunShinesInByDayAndInFineWeather()
    {
        Play(2);
        var light = Find("directLight");
        var bright = light.Alpha;
        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Rain);
        Play(2);
        Assert.True(light.Alpha < bright / 2);
        // No event announces the hour, so the view has to notice it by itself as time passes. The
        // weather event further down updates the label at once, without a Play.
        MainModule.nowHour = 22;
        Play(0.1f);
        Assert.False(light.Shown);
        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Sunny);
        Assert.Equal("晴夜", TextOf("uiLabel"));
    }

    protected override void Open()
    {
        base.Open();
        MainModule.nowHour = 12;
    }
}

/// <summary>Opened from the builders' bench before the first levels are won, and with the lamp lit.</summary>
public class HomeNewcomerScene : HomeRoomScene
{
    protected override int Won => 0;

    [Fact]
    public void FeelingsAndLearningOpenWithTheFirstLevels()
    {
        var locks = Find("lock1").Above<DogInfoLock>()!;
        Assert.Equal((true, true), (locks.lock1.Shown, locks.lock2.Shown));
        LevelSelectModelVo.Instance.maxNormalLevelId = 1001;
        // Sent after the new number is set, so that the locks are judged by level 1001, which
        // opens the first and leaves the second.
        DispatchMethod.dispatchEvent(MainCityEvents.CC_Level_Change);
        Assert.Equal((false, true), (locks.lock1.Shown, locks.lock2.Shown));
    }

    [Fact]
    public void WhatIsBrokenShowsNothingElseAndAMendedLampIsLitAgain()
    {
        void Change(string name, int broken) => DispatchMethod.dispatchEvent(name, new List<object> { 0, broken });
        (Node lamp, Node photo) = (Find("lamp"), Find("photoFrame1").Get<PhotoFrameSmallView>()!.photo.Node);
        Play(0.1f);
        // Breaks both things and then mends them. With 1 the lamp shows lamp_broken and the photo
        // is hidden; with 0 the photo returns and the lamp shows lamp_on, because the light was on
        // before it broke.
        foreach (var broken in new[] { 1, 0 })
        {
            Change(HomeEvents.C_Change_Light, broken);
            Change(HomeEvents.C_Change_PhotoFrame, broken);
            Assert.Equal((broken == 0 ? "lamp_on" : "lamp_broken", broken == 0), (lamp.Get<Picture>()!.Name, photo.Shown));
        }
    }

    [Fact]
    public void TheLightOfTheLampLeavesTheStudysDoorFree()
    {
        Play(0.1f);
        var door = Find("goStudyRoomButton");
        // Makes sure that the lamp is lit, since otherwise its light could not be in the way of
        // the tap.
        Assert.Equal("lamp_on", Find("lamp").Get<Picture>()!.Name);
        Assert.Same(door, Stage.Tap(new Vector2(640 + door.Position.X + 40, 360 + door.Position.Y + 90)));
    }

    protected override void Open()
    {
        // Set before the view opens, so that the lamp is lit from its first drawing.
        DayToNight.isOpenLight = true;
        base.Open();
    }
}
