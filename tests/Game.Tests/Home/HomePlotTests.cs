/*
 * Plays the story scenes of the home, which the code knows by the id of their talk. A test brings
 * about the cue, through a visit, a meal, the weather or the server's state, and Watch then waits
 * for the talk with that id and taps it to its end. The order matters: the tests go through talks
 * 1 and 3 first where later scenes are wanted, closing the home between the two. Changes made with
 * OnServer reach the open home through Arrive. Other tests check the opposite, that a scene holds
 * back or is not lost.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The little scenes of the home, each from its cue to its end.</summary>
public sealed class HomePlotTests : PlayThrough
{
    private const int Bun = 410001, Fish = 410002, MendingKit = 400012, Sunflower = 550106;

    /// <summary>
    /// Null when no talk is open, which the tests use both to see that a scene is over and to prove
    /// that none has begun.
    /// </summary>
    private static PlotDialogueView? Talk => UIManager.Instance.GetView(UIBaseType.DialogueView) as PlotDialogueView;

    private static bool ShowsGifts => MainModule.instance!.tips.Alive();

    [Fact]
    public void NobodyIsAskedInAndEatsTheBunAndStormRainAndDreamHaveTheirScenes()
    {
        GrownRoleInTheWorld(8, goods: [(Bun, 3), (Fish, 3)]);
        OpenHome();
        Assert.False(ShowsGifts);               // the story comes first
        Watch(1);
        Assert.True(ShowsGifts);
        TakeGifts();
        CloseHome();
        OpenHome();
        Watch(3);
        // The guest has to walk in after the talk, so his position is awaited and not merely his
        // presence.
        Until(() => Find("nobody").Position.X < 400);

        Feed(Bun);
        Until(() => Visible("crumbs(Clone)"), seconds: 30);
        Shoot("crumbs", after: 0.25f);
        Watch(4);
        OnServer(player => player.State<CompanionState>().IsAsleep = true);
        Arrive();
        Watch(6);
        OnServer(player => player.State<CompanionState>().IsAsleep = false);
        // The cues are the weather events themselves. Thunder comes first, and its talk has to end
        // before the rain is announced.
        foreach (var (weather, talk) in new[] { (WeatherModule.Thunder, 5), (WeatherModule.Rain, 14) })
        {
            DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, weather);
            Watch(talk);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void DroppingsTheBrokenSofaAndTheShipHaveTheirs()
    {
        GrownRoleInTheWorld(18, wonThrough: 2004, goods: [(Bun, 3), (Fish, 3), (MendingKit, 1)]);
        OpenHome();
        Watch(1);
        TakeGifts();
        CloseHome();
        OpenHome();
        Watch(3);
        OnServer(player =>
        {
            // A time of 1 lies far in the past, so the droppings are due as soon as Arrive asks
            // for him.
            var state = player.State<CompanionState>();
            (state.DroppingAt, state.Nutrition) = (1, [5, 5, 5, 5]);
            (state.MoreDroppings[0], state.MoreDroppings[1]) = (1, 1);
        });
        Arrive();
        Watch(7);
        OnServer(player => player.State<CompanionState>().Broken = 1041);
        Arrive();
        Watch(8);
        Shoot("broken");
        // Clicks the prop itself and uses the one mending kit given above. The sofa comes back
        // plain, since its word was never read in this test.
        Find("couch1").Get<HomeProp>()!.OnClick();
        Settle();
        Play(1);
        Shoot("mended");
        Assert.Equal("couch1-plain", Find("couch1").Get<Picture>()!.Name);
        TapWhenShown("lookPoop");
        // The first fish brings talk 2 and the second talk 10, after which the ship sails.
        Feed(Fish);
        Watch(2);
        Feed(Fish);
        Watch(10);
        Play(2);
        Shoot("sails");
        Assert.True(StudyModule.isInSearch);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFirstFishIsNotSaidToOpenTheSpellsThatHeAlreadyKnows()
    {
        GrownRoleInTheWorld(12, goods: [(Fish, 1)]);
        // A spell already learnt is what sets this role apart, and the talk that a first fish
        // brings elsewhere must then stay away.
        OnServer(player => player.State<SpellState>().Learnt.Add(3007));
        OpenHome();
        Watch(1);
        TakeGifts();
        Feed(Fish);
        Play(8);
        Assert.Null(Talk);
    }

    [Fact]
    public void LaterVisitsBringTheGoodNightTheTelevisionTheToadAndTheLastBun()
    {
        GrownRoleInTheWorld(40, wonThrough: 8008);
        foreach (var talk in new[] { 1, 3, 18 })
        {
            OpenHome();
            Watch(talk);
            TakeGifts();
            // The home stays open after the last of the three, because the night scene below is
            // cued by Arrive and not by a new visit.
            if (talk != 18) CloseHome();
        }
        OnServer(player => player.State<CompanionState>().IsAsleep = true);
        Arrive();
        Watch(6);
        Find("tv").Get<HomeProp>()!.Change("tv", false);
        DispatchMethod.dispatchEvent(HomeEvents.C_OpenTV, true);
        Play(12);
        Assert.False(PlayVideo.IsPlayingVideo);             // he sleeps
        OnServer(player => player.State<CompanionState>().IsAsleep = false);
        Arrive();
        Until(() => PlayVideo.IsPlayingVideo);
        Play(3);
        Shoot("television");
        Stage.Press("Escape");
        Watch(15);
        DispatchMethod.dispatchEvent(HomeEvents.C_OpenTV, false);

        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Snow);
        Until(() => CheckTriggerTime.HasSeen(PlotTriggerKey.PlotBegin, "snow"), 60);
        Shoot("snow");

        (StudyModule.inStudyHouse, StudyModule.dataDict) = (true, new() { ["a"] = [new() { ["isQuestion"] = "true" }] });
        // Has the plots look again at the study data just set, which no visit or arrival
        // announces.
        DispatchMethod.dispatchEvent(PlotCommand.RefreshPlot);
        Watch(9);
        // Static state outlives the step, so it is put back before the next scenes are awaited.
        StudyModule.inStudyHouse = false;

        OnServer(player => player.State<SpellState>().Learnt.Add(1006));
        Arrive();
        // Allows up to 900 seconds for the talk to begin, but looks after each one so that it can
        // be watched from its first line.
        for (var second = 0; Talk == null && second < 900; second++) Play(1);
        Watch(11);
        TapWhenShown("btnAccept");
        Watch(12);

        OnServer(player =>
        {
            // An end this far off keeps the visitor from leaving during the scenes. Half of the
            // largest value leaves room to add a span without overflow.
            var bed = player.State<GardenState>();
            (bed.Phase, bed.Seed, bed.Ends) = (GardenPhase.Visited, Sunflower, long.MaxValue / 2);
        });
        Arrive();
        TapWhenShown("tabGarden");
        Watch(16);
        // No cue stands between the two: talk 17 has to follow talk 16 by itself.
        Watch(17);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASceneOfTheRoomWaitsForItAndIsNotLostWithTheOneBefore()
    {
        GrownRoleInTheWorld(18);
        foreach (var talk in new[] { 1, 3 })
        {
            OpenHome();
            Watch(talk);
            TakeGifts();
            CloseHome();
        }
        OnServer(player => player.State<CompanionState>().Broken = 1041);
        // Set before the home opens, so that his remark on a fight comes first while the broken
        // sofa's scene is still waiting behind it.
        PlotControl.isUpdate = true;
        OpenHome();
        Until(() => CompanionFigure.Current!.words.Text.Contains("多吃一碗"), 30);
        Until(() => !PlotControl.IsPlaying, 10);
        Play(1);
        CloseHome();
        HomeView.BeginsOutdoors = true;
        OpenHome();
        // Fifteen seconds outdoors without a talk show that the scene waits for the room. It must
        // still be there when the tab is changed.
        for (var second = 0; second < 15; second++)
        {
            Play(1);
            Assert.Null(Talk);
        }
        TapWhenShown("tabRoom");
        Watch(8);
        Assert.Empty(Errors);
    }

    [Fact]
    public void NoSceneBeginsOverAShelf()
    {
        GrownRoleInTheWorld(8);
        OpenHome();
        Watch(1);
        TakeGifts();
        foreach (var shelf in new[] { "eatFood", "freedSkill" })
        {
            TapWhenShown(shelf);
            // The rain is announced while a shelf is open. The scene must not start within fifteen
            // seconds, yet must not be forgotten, as talk 14 is expected once the shelf is closed.
            DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Rain);
            Play(15);
            Assert.False(PlotControl.IsPlaying);
        }
        Stage.Press("Escape");
        Watch(14);
    }

    [Fact]
    public void ASceneDoesNotGoOnOverAShelfEither()
    {
        GrownRoleInTheWorld(18);
        foreach (var talk in new[] { 1, 3 })
        {
            OpenHome();
            Watch(talk);
            TakeGifts();
            CloseHome();
        }
        OnServer(player =>
        {
            var bed = player.State<GardenState>();
            (bed.Phase, bed.Seed, bed.Ends) = (GardenPhase.Visited, Sunflower, long.MaxValue / 2);
        });
        HomeView.BeginsOutdoors = true;
        OpenHome();
        Until(() => Talk != null);
        // Leaves the first talk early, so that the one after it is due just as a shelf is opened.
        Stage.Press("Escape");
        Until(() => Talk == null);
        TapWhenShown("btnCast");
        Play(10);
        Assert.Null(Talk);
        Stage.Press("Escape");
        // With the shelf closed the held scene goes on to its second talk.
        Watch(17);
    }

    [Fact]
    public void HeRemarksOnceOnAFightAtDoubleSpeed()
    {
        GrownRoleInTheWorld(8);
        foreach (var talk in new[] { 1, 3 })
        {
            OpenHome();
            Watch(talk);
            TakeGifts();
            CloseHome();
        }
        // Three visits: without the occasion he makes the ordinary remark, with it he speaks of
        // the speed, and on the third the same occasion must not bring the speed remark again.
        foreach (var (told, words) in new[] { (false, "多吃一碗"), (true, "好快"), (true, "多吃一碗") })
        {
            if (told) GuideIds.setGuideIDs((int)GuideOccasion.Speed, -1);
            PlotControl.isUpdate = true;
            OpenHome();
            Until(() => CompanionFigure.Current!.words.Text.Contains(words), 30);
            Play(8);
            CloseHome();
        }

        // While he sleeps, not even a won fight makes him cheer.
        OnServer(player => player.State<CompanionState>().IsAsleep = true);
        PlotControl.isUpdate = true;
        OpenHome();
        // Looks every 0.3 seconds for nine seconds, so that a short cheer is not missed between
        // two looks.
        for (var moment = 0; moment < 30; moment++)
        {
            Play(0.3f);
            Assert.NotEqual(RoleMotionType.victory, CompanionFigure.Current!.Motion);
        }
        Assert.Empty(Errors);
    }

    // Waits for the talk, with a picture of all that comes before it, and taps through it.
    private void Watch(int talk)
    {
        // Gives up after 45 seconds, so a missing scene fails on the id below and does not hang. A
        // picture is taken only in seconds that show a bubble or an animation.
        for (var shot = 0; Talk?.curDialogueDBNode?.id != talk && shot < 45; shot++)
        {
            Play(1);
            if (PlotBubbling.currBubbling != null || PlotFrameAnim.currAnim != null) Shoot($"{talk}-{shot:00}");
        }
        Assert.Equal(talk, Talk?.curDialogueDBNode?.id);
        for (var line = 0; Talk != null; line++)
        {
            // The pause lets a line appear before it is tapped. The number of lines is not known
            // here, so the loop runs until the view is gone.
            Play(0.6f);
            Tap("dialogueFrame");
            Play(0.3f);
            Shoot($"{talk}-talk{line}");
        }
        // Nine seconds in all are left for whatever the scene does after its last line, before the
        // caller goes on.
        Play(5);
        Shoot($"{talk}-x");
        Play(4);
    }

    /// <summary>
    /// Asks the server for the companion again, which is how a state changed by OnServer reaches a
    /// home that is already open.
    /// </summary>
    private static void Arrive() => RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);

    private void Feed(int food)
    {
        TapWhenShown("eatFood");
        Play(0.5f);
        TapWhenShown($"Pantry_{food}");
        Settle();
    }

    /// <summary>
    /// A scene, a prompt to read and a tickle each change the music. When the player leaves in the
    /// middle of one, the city's music comes back.
    /// </summary>
    [Fact]
    public void TheMusicComesBackWhoeverLeavesInTheMiddle()
    {
        GrownRoleInTheWorld(8);
        OpenHome();
        Watch(1);
        TakeGifts();
        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, WeatherModule.Rain);
        Play(1);
        var rain = GameMusicSpace.Static_GetAudioSource(MusicSpaceType.weatherSoundClip)!;
        // Measured before the prompt opens, to be compared with the loudness after it closes.
        var loudness = rain.Volume;
        Microphone.Hears(null);
        var prompt = TipsTeacher.Open("sofa", "", 0);
        prompt.Record("sofa", () => { });
        TapWhenShown("btnRead");
        Play(0.3f);
        Assert.Equal((true, 0), (Microphone.IsOpen, rain.Volume));
        // Sounds started while the microphone is open must be silent too, both a new effect and
        // the rain begun again.
        GameMusicSpace.Static_PlayAudioByName("effect_snowy day_2", MusicSpaceType.weatherEffectSoundClip);
        GameMusicSpace.Static_PlayAudioByName("effect_rain day", MusicSpaceType.weatherSoundClip, isLoop: true);
        Assert.Equal((0, 0), (GameMusicSpace.Static_GetAudioSource(MusicSpaceType.weatherEffectSoundClip)!.Volume, rain.Volume));
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal((false, loudness), (Microphone.IsOpen, rain.Volume));

        DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_Exp_Speed, 1);
        Play(0.7f);
        DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_Exp_Speed, 0);
        // Only 0.2 seconds after the tickle ends the music is still lowered. Closing the home at
        // this moment must not leave it so.
        Play(0.2f);
        Assert.True(AudioManager.Instance.MusicShare < 1);
        UIManager.Instance.ClosePanel(HomeView.Template);
        Play(2);
        Assert.Equal(1, AudioManager.Instance.MusicShare);
    }

    private void OpenHome()
    {
        TapWhenShown("btnHome");
        Settle();
        Play(0.9f);
    }

    /// <summary>
    /// Clicks the reward away if one is shown and otherwise only lets the half second pass, so it
    /// suits visits with and without gifts.
    /// </summary>
    private void TakeGifts()
    {
        if (ShowsGifts) MainModule.instance!.tips!.Send("OnClick");
        Play(0.5f);
    }

    private void CloseHome()
    {
        TapWhenShown("Bar/close");
        Play(1);
    }
}
