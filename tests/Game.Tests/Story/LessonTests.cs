using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The lessons outside the main line: at home, on the roads, and those that a level starts.</summary>
public class LessonTests : TutorialPlay
{
    private const int Bun = 410001, Medicine = 410005, MusicBook = 400011, FirstSpell = 3007;

    private static GuideVo Home => GuideVo.Instance(1);
    private static GuideVo Roads => GuideVo.Instance(2);

    private static bool FoesAct =>
        Fight.enemys.Exists(foe => foe.foeControl is { stopBehaviorTree: false, foeBehaviorTree: { Running: true, Paused: false } });

    [Fact]
    public void YuanxiaoTeachesHowToCareForHim()
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            player.Bag.Add(Bun, 6);
            player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0);
        });
        LocalDateManager.SetIntById("LocalKeyTaughtLevel", 8);
        ReturnToTheWorld();
        UIManager.Instance.OpenPanel("HomeView@01");
        UntilLesson(1100, closes: true);
        TapLifted("eatFood");
        Tap($"Pantry_{Bun}");
        UntilLesson(1102);
        TapLifted("couch1");
        Until(() => Visible("TipsTeacher@0(Clone)"));
        Press("Escape");
        // The third bun makes him ill, before he is full.
        for (var meal = 1; meal < 3; meal++)
        {
            Play(6);
            if (!Visible($"Pantry_{Bun}")) Tap("eatFood");
            Play(0.1f);
            Tap($"Pantry_{Bun}");
        }
        Until(() => CompanionVo.Instance.IsSick, 20);
        UntilLesson(1106, closes: true);
        Press("Escape");
        Play(1);
        Tap("eatFood");
        Play(0.1f);
        Tap($"Pantry_{Bun}");
        Play(8);
        Assert.False(Home.isPlaying);               // a bun does not cure him
        Tap("takeMeds");
        Play(0.1f);
        Tap($"Pantry_{Medicine}");
        UntilLesson(1108);
        Press("Return");
        Assert.False(CompanionVo.Instance.IsSick);
        Assert.Equal(GuideVo.Finished, GuideVo.Instance(0).curSystemGuideId);
        OnServer(player =>
        {
            player.Profile.Level = 12;
            player.Bag.Add(MusicBook, 2);
        });
        ReturnToTheWorld();
        UIManager.Instance.OpenPanel("HomeView@01");
        UntilLesson(1109, closes: true);
        TapLifted("btnLearn");
        Play(1);
        Ask(SkillsEvents.SkillTree_CS_LearnSkill, FirstSpell);
        Press("Escape");
        UntilLesson(1111);

        // The spell is known when the game opens again.
        ReturnToTheWorld();
        UIManager.Instance.OpenPanel("HomeView@01");
        UntilLesson(1111, closes: true);
        TapLifted("freedSkill");
        Until(() => Home.curSystemGuideId == GuideVo.Finished);
        OnServer(player => Assert.Equal(GuideVo.Finished, player.State<GuideState>().Lines[1].Guide));

        // When he falls ill again he only says so, without a lesson.
        foreach (var illness in new[] { "-1", "1" })
            DispatchMethod.dispatchEvent(WorldEvents.CC_Hero_State_ChangeInfo, new List<string> { "wakeState", illness });
        Play(0.3f);
        Assert.Contains(Stage.Root.Below<Label>(), label => label.Text.Contains("喷嚏了"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoColoursTheSofaBeforeItsLessonIsNotAskedToDoItAgain()
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0);
            player.State<GuideState>().Lines[1] = new GuidePlace(11, 1102);
            player.State<CompanionState>().Coloured.Add("couch1");
        });
        ReturnToTheWorld();
        Assert.Equal(1102, Home.curGuideNode?.id);
        UIManager.Instance.OpenPanel("HomeView@01");
        Until(() => Home.curGuideNode?.id > 1102 || Home.isPlaying);
        Assert.False(Home.isPlaying);
    }

    [Theory, InlineData("HomeView@01"), InlineData("HangUpView@01")]
    public void TheMapsLessonWaitsForTheMap(string otherPage)
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            var lines = player.State<GuideState>().Lines;
            lines[0] = lines[1] = new GuidePlace(GuideVo.Finished, 0);
            lines[6] = new GuidePlace(17, 1700);
        });
        ReturnToTheWorld();
        var map = GuideVo.Instance(6);
        UIManager.Instance.OpenPanel(otherPage);
        Play(3);
        Assert.Equal((1700, false), (map.curGuideNode?.id, map.isPlaying));
        UIManager.Instance.ClosePanel(otherPage);
        UIManager.Instance.OpenPanel(UIConfig.levelSelectView);
        Until(() => map.isPlaying);
    }

    [Theory, InlineData(306, 2, 3), InlineData(1100, 1, 1)]
    public void WhoSkipsTheLessonsHasSkippedAllThatBelongsToThem(int step, params int[] ended)
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            var lines = player.State<GuideState>().Lines;
            (lines[0], lines[1]) = (new GuidePlace(step < 1000 ? step / 100 : GuideVo.Finished, step), new GuidePlace(11, 1100));
            (lines[2], lines[3]) = (new GuidePlace(12, 1200), new GuidePlace(14, 1400));
            player.State<CompanionState>().IsImmune = true;
        });
        ReturnToTheWorld();
        if (step > 1000)
        {
            UIManager.Instance.OpenPanel("HomeView@01");
            UntilLesson(step, closes: true);
        }
        Until(() => Visible("btnDecline"));
        Tap("btnDecline");
        Play(0.5f);
        Tap("m_confirm");
        Play(0.5f);
        OnServer(player =>
        {
            Assert.All(ended, line => Assert.Equal(GuideVo.Finished, player.State<GuideState>().Lines[line].Guide));
            Assert.Equal(step < 1000, player.State<CompanionState>().IsImmune);
        });
    }

    [Fact]
    public void WhoHasTakenTheLetterIsNotLedToItAgainTheNextTime()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        RestartAt(3, 306);
        UntilShown(306);
        Press("Return");
        UntilShown(307);
        Press("Return");
        Play(0.5f);
        Press("Return");                        // the mailbox asks before it takes everything
        Until(() => BagReceive.IsBusy);
        ReturnToTheWorld();
        Play(3);
        Assert.Equal(308, Step);
    }

    [Fact]
    public void TheLessonOfTheLetterGoesOnEvenIfTheLetterWasTakenBefore()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL);
        Settle();
        RestartAt(3, 306);
        UntilShownPastPopups(306);
        Press("Return");
        UntilShown(307);
        Press("Return");
        Until(() => Step == 308);
    }

    [Fact]
    public void ThePictureBookIsReadOnTheWayToTheSecondLevel()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        RestartAt(3, 308);
        Play(1);
        TapWhenShown("btnCampaign");
        TapWhenShown("btnStart");
        Until(() => UIManager.Instance.HasView(UIBaseType.TurnningView));
        Play(1.5f);
        Shoot("308");
        Assert.False(Visible("back"));
        Until(() => Step == 400);
        Tap("back");
        Play(0.3f);
        Tap("btnStart");
        Until(() => UIManager.Instance.HasView(UIBaseType.TurnningView));
        Press("Escape");                        // writes the page out
        Press("Escape");
        UntilTheFightBegins();
        LeaveLevel();
        EnterLevel(1002);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheStoneIsExplainedOnceItsOwnerHasSpoken()
    {
        GrownRoleInTheWorld(40, wonThrough: 2004);
        EnterLevel(2005);
        Until(() => UIManager.Instance.HasView(UIBaseType.DialogueView), 20);
        for (var press = 0; press < 4 && UIManager.Instance.HasView(UIBaseType.DialogueView); press++) Press("Return");
        Until(() => UIManager.Instance.HasView(UIBaseType.NewGuideTopView), 30);
        Play(0.4f);
        Shoot("9032");
        Press("Return");
        Play(1);
        Assert.False(GuideVo.IsAnyPlaying);
        Assert.True(Now.Scale > 0);

        // On another try, the player has heard both.
        LeaveLevel();
        EnterLevel(2005);
        for (var second = 0; second < 30; second++)
        {
            Play(1);
            Assert.False(UIManager.Instance.HasView(UIBaseType.DialogueView));
        }
        Assert.Empty(Errors);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void WhoPassesOverTheOfferToMeasureTheLatencyDrumsOn(bool hasSeenThePage)
    {
        MissTheBeatUntilYuanxiaoSpeaks();
        Play(1);
        Press(hasSeenThePage ? "Return" : "Escape");
        if (hasSeenThePage)
        {
            Until(() => Visible("AdjustResult@01(Clone)"));
            Play(0.5f);
            Tap("defaultButton");
        }
        Play(hasSeenThePage ? 0.5f : 2);
        Assert.Equal((false, false, 1f), (Visible("AdjustResult@01(Clone)"), GuideVo.IsAnyPlaying, Now.Scale));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLineUpLeadsToTheTwoDrumsAndTheNextFightTeachesThem()
    {
        GrownRoleInTheWorld(8, wonThrough: 1005);
        RestartAt(GuideVo.Finished, 0);
        LevelSelectModelVo.Instance.setCurLevelId(1006);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        Until(() => GuideVo.IsAnyPlaying || UIManager.Instance.HasView(UIBaseType.NewGuideTopView));
        Shoot("9008", after: 1);
        Tap("btnTwoDrums");
        Play(1);
        Shoot("9008-ways");
        Press("Escape");                            // looking at them changes nothing
        Play(1);
        Assert.Equal((true, true), (PianoInputVo.OneButton, Visible("btnTwoDrums")));
        Tap("btnTwoDrums");
        Play(1);
        Press("Return");
        Play(1);
        Assert.Equal((false, false), (PianoInputVo.OneButton, Visible("btnTwoDrums")));
        Tap("btnStart");
        UntilTheFightBegins();
        Until(() => Visible("OrderTeachView@1(Clone)"));
        Assert.Equal(1006, LevelSelectModelVo.Instance.getCurrentLevelId());
        Assert.Empty(Errors);
    }

    /// <summary>The hint needs a second to show, and another one to be seen.</summary>
    [Theory, InlineData(0.2f, true), InlineData(1.6f, true), InlineData(3, false), InlineData(3, false, true)]
    public void WhoStartsTheFightBeforeTheHintOnTwoDrumsIsSeenGetsItAtTheNext(float after, bool comesAgain, bool isFirstLesson = false)
    {
        GrownRoleInTheWorld(8, wonThrough: 1005);
        RestartAt(GuideVo.Finished, 0);
        GameData.isReload = isFirstLesson;
        for (var fight = 0; fight < 2; fight++)
        {
            LevelSelectModelVo.Instance.setCurLevelId(1006);
            UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
            Play(fight == 0 ? after : 3);
            if (fight == 1) break;
            Press("Return");
            UntilTheFightBegins();
            Assert.False(GuideVo.IsAnyPlaying);
            LeaveLevel();
        }
        Assert.Equal(comesAgain, UIManager.Instance.HasView(UIBaseType.NewGuideTopView));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoIsAlwaysTooQuickForAHintIsNotShownItAtEveryFight()
    {
        GrownRoleInTheWorld(8, wonThrough: 1005);
        RestartAt(GuideVo.Finished, 0);
        for (var fight = 0; fight < 3; fight++)
        {
            LevelSelectModelVo.Instance.setCurLevelId(1006);
            UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
            Play(1.6f);
            Assert.Equal(fight < 2, UIManager.Instance.HasView(UIBaseType.NewGuideTopView));
            Press("Return");
            UntilTheFightBegins();
            LeaveLevel();
        }
    }

    [Fact]
    public void WhoLeavesTheFightInTheMiddleOfTheLessonOnTwoDrumsGetsItInTheNext()
    {
        GrownRoleInTheWorld(8, wonThrough: 1005);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        for (var fight = 0; fight < 2; fight++)
        {
            EnterLevel(1006);
            Until(() => Visible("OrderTeachView@1(Clone)"));
            Press("P");
            TapWhenShown("btnLeave");
            UntilInTheCity();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoChangesToTwoDrumsInAFightKeepsTheFever()
    {
        GrownRoleInTheWorld(8, wonThrough: 1006);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1007);
        for (var command = 0; command < 4; command++) Drum(Pad.Attack);
        Assert.True(GameData.pianoController!.isFever);
        Press("P");
        Play(2);
        Tap("twoDrums");
        Tap("goonBtn");
        Until(() => Visible("OrderTeachView@1(Clone)"));
        Play(1);
        Press("Return");
        PressAsTaught("JJFJ", after: 0.7f);
        Assert.Equal(5, GameData.pianoController!.getRealTimeComboCount());
    }

    [Theory, InlineData(0.5f), InlineData(1.9f)]
    public void ACommandTaughtOnTwoDrumsGoesOnWithTheCombo(float after)
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(1002);
        Until(() => Beat.IsPlayers(0));
        Drum("JJFJ");
        Assert.Equal(1, GameData.pianoController!.getRealTimeComboCount());
        Play(after);
        OrderTeachView.CreateOrderTeachView(OrderTeachType.Defence, () => { });
        Play(1);
        Press("Return");
        PressAsTaught("FJJJ", after: 0.5f);
        Assert.Equal(2, GameData.pianoController!.getRealTimeComboCount());
    }

    /// <summary>
    /// After each tap comes a long frame, also where the music starts again. Or, at all but the first, the sound device lags behind what the
    /// music's clock has shown, or runs on.
    /// </summary>
    [Theory, InlineData(0.4f, 0), InlineData(0.6f, 0, 62.5f), InlineData(0, -0.05f), InlineData(0, -0.2f), InlineData(0, 0.3f)]
    public void ATapForWhichTheBeatHasWaitedCountsOnABusyMachine(float longFrame, float musicMoves, float musicFrom = 5)
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(1002);
        KesuSound.getInstance!.ClockSource!.Position = musicFrom;
        OrderTeachView.CreateOrderTeachView(OrderTeachType.Defence, () => { })!.OnRead();
        foreach (var key in "FJJJ")
        {
            Until(() => BeatWaits);
            if (key == 'J') KesuSound.getInstance!.ClockSource!.Position += musicMoves;
            Press($"{key}");
            Stage.Frame(longFrame);
        }
        var drums = GameData.pianoController!;
        Assert.Equal((CommondActionType.Fanji, 0), (drums.theSameAction, drums.mInputDataCount?.MBadCount));
    }

    [Fact]
    public void WhicheverCommandComesFirstOnTwoDrumsSaysHowTheyAreDrummed()
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        EnterLevel(1002);
        Until(() => Beat.IsPlayers(0));
        string[] said = [.. new[] { OrderTeachType.Dodge, OrderTeachType.Attack, OrderTeachType.Dodge }.Select(command =>
        {
            var lesson = OrderTeachView.CreateOrderTeachView(command, () => { })!;
            var text = lesson.m_descripTf.Text;
            lesson.OnRead();
            lesson.Node.DestroyNow();
            return text;
        })];
        Assert.Equal(["两面鼓，四下一个口令。", "再学“进攻”：全队一起打。", "一拍一下，拍子会等你。"], said);
    }

    [Fact]
    public void ThePauseMenuHoldsTheFightWhoseLatencyIsBeingMeasured()
    {
        MissTheBeatUntilYuanxiaoSpeaks();
        Press("Return");
        Until(() => Visible("AdjustResult@01(Clone)"));
        Press("P");
        Play(1);
        Assert.Equal((true, 0f), (UIManager.Instance.HasView(UIBaseType.BattlePause), Now.Scale));
    }

    [Fact]
    public void WhoKeepsMissingTheBeatHasTheirLatencyMeasured()
    {
        MissTheBeatUntilYuanxiaoSpeaks();
        var read = Fight.elapsedTime;
        Shoot("9041", after: 3);
        Assert.Equal(read, Fight.elapsedTime);
        Press("Return");
        Until(() => Visible("AdjustResult@01(Clone)"));
        var (time, panel) = (Fight.leftTimer, Stage.Root.Below<AdjustResult>()[0]);
        for (var tap = 0; tap < 8; tap++)
        {
            Until(() => (panel.metronome.Position - KesuSound.LeadIn) % 0.5f is > 0.08f and < 0.12f);
            panel.onPress(true);
            Play(0.2f);
        }
        Shoot("9042");
        panel.OnKeep();
        Play(0.2f);
        Assert.InRange(LocalDateManager.GetFloat(LocalKey.DelayVolume, 0), 0.37f, 0.43f);
        Assert.Equal((time, 1f, false),
            (MathF.Ceiling(Fight.leftTimer) >= time - 1 ? time : Fight.leftTimer, Now.Scale, GuideVo.IsAnyPlaying));
        Play(2);
        Assert.InRange(Fight.elapsedTime - read, 2, 3);

        // The button that explains the ways to drum still works.
        Shoot("9042-after", after: 1);
        Tap("m_TeachBtn");
        Play(0.5f);
        Assert.Equal((true, 0f), (NoviceTips.IsNovicePlaying, Now.Scale));
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal((false, 1f), (NoviceTips.IsNovicePlaying, Now.Scale));

        // On two drums, which have a lesson of their own, the strip of skills comes back when the page closes, and stays.
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        PianoInputVo.OneButton = false;
        for (var visit = 0; visit < 2; visit++)
        {
            Tap("m_TeachBtn");
            Play(0.5f);
            Stage.Press("Escape");
            Play(1);
            Assert.False(BattleUIPVE.s_NotshowRightIcon);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatComesForTheFirstTimeIsExplainedOnce()
    {
        GrownRoleInTheWorld(8);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        ReturnToTheWorld();
        OnServer(player => player.Bag.TryTake(Currency.Gold, player.Bag.Count(Currency.Gold)));
        Explain(9003, null);
        EnterLevel(1003);
        Play(1);
        Explain(9004, GuideOccasion.Speed);
        GuideObserveUtils.StartOnce(GuideOccasion.Speed);
        Play(1);
        Assert.False(GuideVo.IsAnyPlaying);
        Assert.Empty(Errors);

        void Explain(int step, GuideOccasion? occasion)
        {
            if (occasion is { } now) GuideObserveUtils.StartOnce(now);
            Until(() => GuideVo.IsAnyPlaying);
            Shoot($"{step}", after: 1);
            Press("Return");
            Until(() => !GuideVo.IsAnyPlaying && Now.Scale > 0);
        }
    }

    /// <summary>Also to a player who has pressed the button in the first levels, which don't speak of it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void TheSpeedIsExplainedAsSoonAsNobodySpeaksAndNoOtherHintFollowsSoon(bool isFastFromTheFirst)
    {
        GrownRoleInTheWorld(8, wonThrough: 1003);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        if (isFastFromTheFirst) LocalDateManager.SetIntById("FightScale", 2);
        ReturnToTheWorld();
        EnterLevel(1004);
        StoryDialogueBubble.CreateDialogueBubble(RoleProbe.Instance.ccLeader!, "……", 2, null, false, false);
        Play(1.5f);
        if (!isFastFromTheFirst) Tap("SpeedUpObg");
        Assert.False(GuideVo.IsAnyPlaying);
        Until(() => GuideVo.IsAnyPlaying, 10);
        Shoot("faster", after: 1);
        Until(() => !GuideVo.IsAnyPlaying);
        for (var i = 0; i < 18; i++)
        {
            Play(1);
            Assert.False(GuideVo.IsAnyPlaying);
        }
    }

    [Fact]
    public void WhoHasLongFoughtFasterIsNotToldWhatThatDoes()
    {
        GrownRoleInTheWorld(12, wonThrough: 2001);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        LocalDateManager.SetIntById("FightScale", 2);
        ReturnToTheWorld();
        EnterLevel(2002);
        for (var i = 0; i < 10; i++)
        {
            Play(1);
            Assert.Equal((2f, false), (Now.Scale, GuideVo.IsAnyPlaying));
        }
    }

    [Fact]
    public void ALandIsNoNewsAfterItsFirstVictory()
    {
        GrownRoleInTheWorld(21, wonThrough: 2001);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(8, 807));
        ReturnToTheWorld();
        Until(() => Roads.curGuideNode?.id == 1300);
    }

    [Fact]
    public void TheSecondLandAndItsBackRowAreSpokenOf()
    {
        GrownRoleInTheWorld(21, wonThrough: 1008);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(8, 807));
        ReturnToTheWorld();
        Until(() => Roads.curGuideNode?.id == 1201);
        Play(1);
        DispatchMethod.dispatchEvent(WorldEvents.CC_PlayerMoveStartGuide);
        Until(() => Roads.isPlaying);
        Shoot("1201", after: 1);
        Press("Return");
        Until(() => Roads.curGuideNode?.id == 1300);
        OnServer(player => player.Grow(21, 2003));
        ReturnToTheWorld();
        Play(2);
        for (var tries = 0; tries < 20 && Line.IsUseGuide; tries++)        // the bag and the shops are shown first
        {
            Press(Line.isPlaying ? "Return" : "Escape");
            Play(1);
        }
        TapWhenShown("btnCampaign");
        Play(4);                                // to the second land, and there to the monster
        TapWhenShown("btnCampaign");
        Until(() => Roads.isPlaying);
        Play(0.4f);
        Shoot("1300");
        Press("Return");
        Until(() => Roads.curSystemGuideId == GuideVo.Finished);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheFilmAboutTheWeatherComesWhenTheFifthFightIsTriedAgainAndAKeyPassesIt()
    {
        GoBackToTheFifthFight();
        Until(() => VideoSystemPanel.PlayVideoItem is { player.Playing: true });
        Play(3);
        Shoot("1401");
        Press("Return");
        Play(1);
        Assert.Equal(GuideVo.Finished, GuideVo.Instance(3).curSystemGuideId);
        Assert.True(UIManager.Instance.HasView(UIBaseType.BattleQueueView));
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Assert.Empty(Errors);
    }

    [Theory, InlineData(0.05f), InlineData(0.2f), InlineData(0.35f), InlineData(0.5f), InlineData(0.8f)]
    public void TheFilmNeverOpensOverAFightThatWasStartedAtOnce(float wait)
    {
        GoBackToTheFifthFight();
        Play(wait);
        Press("Return");
        Play(8);
        Assert.False(VideoSystemPanel.PlayVideoItem != null && !UIManager.Instance.HasView(UIBaseType.BattleQueueView));
    }

    private void GoBackToTheFifthFight()
    {
        GrownRoleInTheWorld(8, wonThrough: 1004);
        OnServer(player =>
        {
            player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0);
            player.State<GuideState>().Lines[3] = new GuidePlace(14, 1400);
        });
        ReturnToTheWorld();
        EnterLevel(1005);
        LeaveLevel();
        for (var tries = 0; tries < 10 && !UIManager.Instance.isOnlyMainView; tries++)
        {
            Press("Escape");
            Play(2);
        }
        Tap("btnCampaign");
        Until(() => UIManager.Instance.HasView(UIBaseType.BattleQueueView));
    }

    [Theory, InlineData(9011, 1), InlineData(9012, 0)]
    public void OnlyALessonWithWordsTakesThePlaceOfTheStrip(int step, float alpha)
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1003);
        GuideObserveUtils.Start(step);
        Play(0.5f);
        DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);
        Until(() => UIManager.Instance.HasView(UIBaseType.KeyInputGuideView));
        Shoot($"strip{step}", after: 1);
        Assert.Equal(alpha, Find("notes").Alpha, 0.01f);
    }

    /// <summary>The drum stone's owner begins to speak before the ultimate, and the lesson on the stone follows his words.</summary>
    [Fact]
    public void ALessonWaitsUntilTheDrumRollOfAnUltimateIsOver()
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1003);
        GuideObserveUtils.Start(9032);
        Play(0.5f);
        BattleUIView.isDazhao = true;
        DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);
        Play(4);
        Assert.False(GuideVo.IsAnyPlaying);
        BattleUIView.isDazhao = false;
        Until(() => GuideVo.IsAnyPlaying);
        Assert.Equal(0, Now.Scale);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ALessonAboutAFightDoesNotComeOnceThatIsWon()
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1003);
        DecideForUs();
        var lesson = GuideObserveUtils.Start(9012)!;
        for (var frames = 0; !lesson.IsEnd(); frames++)
        {
            Assert.False(frames > 60 || GuideVo.IsAnyPlaying);
            Frame();
        }
    }

    [Fact]
    public void NoFilmComesBetweenAVictoryAndTheNextFight()
    {
        GrownRoleInTheWorld(8, wonThrough: 1003);
        OnServer(player =>
        {
            player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0);
            player.State<GuideState>().Lines[3] = new GuidePlace(14, 1400);
        });
        ReturnToTheWorld();
        EnterLevel(1004);
        DecideForUs();
        Until(() => Visible("btnContinue"));
        for (var taps = 0; taps < 30 && !UIManager.Instance.HasView(UIBaseType.BattleQueueView); taps++)
        {
            if ((Node.Named("goOn") ?? Node.Named("btnContinue")) is { } next) Stage.Tap(next);
            Play(1);
        }
        Play(3);
        Assert.Equal((1400, true, null),
            (GuideVo.Instance(3).curGuideNode?.id, UIManager.Instance.HasView(UIBaseType.BattleQueueView), VideoSystemPanel.PlayVideoItem));
    }

    [Fact]
    public void WhoCallsTheWeatherBeforeItsLessonShowsIsPraisedAndFightsOn()
    {
        GrownRoleInTheWorld(60, wonThrough: 7005);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        ReturnToTheWorld();
        EnterLevel(7006);
        var key = Pad.Attack;
        for (var bar = 0; key != Pad.Weather; bar++)
        {
            Assert.True(bar < 20);
            Until(() => TryPress(key = WeatherOnClick.FirstOnStage() != null ? Pad.Weather : Pad.Attack));
            Play(0.1f);
        }
        FightOnWithPraise();
    }

    [Fact]
    public void WhoStillHammersAnotherPadWhenALessonComesLosesNoTimeByIt()
    {
        GrownRoleInTheWorld(60, wonThrough: 7005);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(7006);
        Until(() => Stage.Root.Below<KeyInputGuideView>().Exists(view => view.m_OriginObj != null)
            || WeatherOnClick.FirstOnStage() == null && TryPress(Pad.Attack) && false, seconds: 60);
        (int, float) Now() => (GameData.pianoController!.mInputDataCount.MCorrectCount, Fight.elapsedTime);
        var (commands, time) = Now();
        Until(() =>
        {
            if (!BeatWaits) Stage.Press(Pad.Attack);
            return BeatWaits;
        });
        Assert.Equal(commands, Now().Item1);
        Assert.Equal(time, Now().Item2, 0.1f);
    }

    [Theory, InlineData(0.02f), InlineData(0.9f)]
    public void WhoNeedsTwoTapsForACommandIsPraisedAfterTheSecond(float nextFrame)
    {
        GrownRoleInTheWorld(60, wonThrough: 7005);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.keyCount = 2;
        EnterLevel(7006);
        Until(() => BeatWaits || (WeatherOnClick.FirstOnStage() == null && TryPress(Pad.Attack) && BeatWaits), seconds: 60);
        for (var tap = 0; tap < 2; tap++)
        {
            Until(() => BeatWaits);
            Press(Pad.Weather);
            Stage.Frame(nextFrame);
        }
        Assert.Equal(CommondActionType.shake, GameData.pianoController!.theSameAction);
        FightOnWithPraise();
    }

    [Fact]
    public void TwoDrumsAreTaughtTheWeatherWhenItWakes()
    {
        WakeTheWeatherOnTwoDrums();
        Until(() => !TryPress("J") && Visible("m_goOn"));
        Assert.True(GameData.pianoController!.IsComboing);              // a tap from before the lesson counts for nothing
        Press("Return");
        Until(() => BeatWaits);
        Press("J");
        Until(() => TryPress("F", late: -0.1f));                        // the wrong drum: all begins again
        UntilToast("这回按 J");
        for (var tap = 0; tap < PianoInputVo.DrumTaps; tap++)
        {
            Until(() => BeatWaits);
            Shoot("9021-drums");
            Assert.NotEqual(CommondActionType.shake, GameData.pianoController!.theSameAction);
            Press("J");
        }
        Assert.Equal(CommondActionType.shake, GameData.pianoController!.theSameAction);
        FightOnWithPraise();
    }

    [Fact]
    public void TheBeatOfALessonAlsoWaitsOnASlowMachine()
    {
        WakeTheWeatherOnTwoDrums();
        Until(() => Visible("m_goOn"));
        Press("Return");
        for (var tap = 0; tap < PianoInputVo.DrumTaps; tap++)
        {
            for (var frames = 0; !BeatWaits; frames++)
            {
                Assert.True(frames < 30);
                Stage.Frame(0.14f);
            }
            Press("J");
        }
        Assert.Equal(CommondActionType.shake, GameData.pianoController!.theSameAction);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoCallsTheWeatherOnTwoDrumsBeforeItsLessonShowsNeedNotCallItAgain()
    {
        WakeTheWeatherOnTwoDrums();
        GuideIds.setGuideIDs((int)GuideOccasion.Weather, -1);
        for (var tap = 0; tap < PianoInputVo.DrumTaps; tap++)
        {
            Until(() => TryPress("J"));
            Play(0.1f);
        }
        GuideObserveUtils.Start(9021);
        Until(() => Visible("m_goOn"));
        Press("Return");
        FightOnWithPraise();
    }

    [Fact]
    public void WhoCallsTheWeatherWhileItsLessonHasToWaitIsNotTaughtItLater()
    {
        WakeTheWeatherOnTwoDrums();
        GuideObserveUtils.NoteWords();
        for (var tap = 0; tap < PianoInputVo.DrumTaps; tap++)
        {
            Until(() => TryPress("J"));
            Play(0.1f);
        }
        Play(2);
        Assert.Equal(-1, GuideIds.getGuideIDs((int)GuideOccasion.Weather));
        Assert.False(GuideVo.IsAnyPlaying);
    }

    /// <summary>It answers to a tap on the beat, as a weather does.</summary>
    [Fact]
    public void WhoTapsTheLanternOfARiddleIsStillTaughtTheWeather()
    {
        GrownRoleInTheWorld(8, wonThrough: 1006);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1007);
        Until(() => FirstTimes.IsRiddleAsked);
        Until(() => Beat.IsPlayers(0) && Beat.Phase < 0.1f);
        Stage.Tap(ScreenElements.getInstance!.mRoleSpace!.Children.First(prop => prop.Name.StartsWith("Riddle", StringComparison.Ordinal)));
        Play(2);
        Assert.Equal(CommondActionType.shake, GameData.pianoController!.theSameAction);
        Assert.True(GuideIds.getGuideIDs((int)GuideOccasion.Weather) > 0);
    }

    [Fact]
    public void WhoLeavesTheDrumsToYuanxiaoBeforeALessonShowsFightsOnAndIsTaughtLater()
    {
        WakeTheWeatherOnTwoDrums();
        GuideIds.setGuideIDs((int)GuideOccasion.Weather, -1);
        GuideObserveUtils.Start(9021);
        Play(0.1f);
        Tap("btnAuto");
        Play(1);
        Assert.Equal((false, true), (GuideVo.IsAnyPlaying, FoesAct));
        Tap("btnAuto");
        Until(() => Visible("m_goOn"));
        Assert.False(FoesAct);
    }

    [Fact]
    public void WhoPassesOverTheLessonOfTheWeatherIsNotPraisedForIt()
    {
        GrownRoleInTheWorld(60, wonThrough: 7005);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        ReturnToTheWorld();
        EnterLevel(7006);
        Until(() => BeatWaits || (WeatherOnClick.FirstOnStage() == null && TryPress(Pad.Attack)) && BeatWaits, seconds: 60);
        Assert.Equal(Pad.Weather, Stage.Root.Below<KeyInputGuideView>()[0].m_OriginObj!.Get<DrumPad>()!.key);
        Press("Escape");
        Play(6);
        Assert.False(GuideVo.IsAnyPlaying);
        Assert.True(FoesAct);
    }

    // A chief behind his shield, and a curtain before an army that is nearly out.
    [Theory, InlineData(4006, 9053), InlineData(8001, 9051)]
    public void WhatARoadBringsIsExplainedInTheFirstFightThere(int level, int step)
    {
        GrownRoleInTheWorld(66, wonThrough: level == 8001 ? 7008 : level - 1);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        ReturnToTheWorld();
        foreach (var occasion in Enum.GetValues<GuideOccasion>())
        {
            if (GuideIds.getGuideIDs((int)occasion) >= 0) GuideIds.setGuideIDs((int)occasion, -1);
        }
        for (var fight = 0; fight < 2; fight++)
        {
            EnterLevel(level);
            Play(1);
            foreach (var foe in Fight.enemys.Where(foe => level == 4006 && foe.foeControl!.Foe_Data_LevelNode!.ID != 40063))
                WalkInLevelTest.WoundTo(foe.foeControl!, 0.01f);
            for (var bar = 0; bar < 16 && !GuideVo.IsAnyPlaying && Verdict == null; bar++)
            {
                if (UIManager.Instance.HasView(UIBaseType.DialogueView)) Press("Escape");
                if (level == 8001) WalkInLevelTest.WoundTo(RoleProbe.Instance.mTeam1[^1].foeControl!, 0.1f);
                Until(() => GuideVo.IsAnyPlaying || Verdict != null || TryPress(level == 8001 ? Pad.March : Pad.Attack));
                Play(0.1f + PianoInputController.intervalTime);
            }
            Assert.Equal(fight == 0, GuideVo.IsAnyPlaying);
            Shoot($"{step}", after: 0.5f);
            Assert.Equal(fight == 0, Now.Scale == 0);
            if (fight == 0) Press("Return");
            Play(0.5f);
            Assert.True(Now.Scale > 0 && !GuideVo.IsAnyPlaying);
            LeaveLevel();
        }
        Assert.Empty(Errors);
    }

    /// <summary>It would be untrue there, and it has not been seen.</summary>
    [Fact]
    public void AHintWhoseFightIsLeftBeforeItShowsWaitsForItsOwnMoment()
    {
        GrownRoleInTheWorld(8, wonThrough: 1003);
        RestartAt(GuideVo.Finished, 0);
        EnterLevel(1004);
        Play(1);
        Assert.True(GuideObserveUtils.StartUnread(9053));
        LeaveLevel();
        EnterLevel(1003);
        Play(4);
        Assert.False(GuideVo.IsAnyPlaying);
        Assert.True(GuideObserveUtils.StartUnread(9053));
        Until(() => GuideVo.IsAnyPlaying);
        Assert.Empty(Errors);
    }

    private void WakeTheWeatherOnTwoDrums()
    {
        GrownRoleInTheWorld(60, wonThrough: 7005);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(7006);
        Drum("JJFJ");
        Assert.NotNull(WeatherOnClick.FirstOnStage());
    }

    private void FightOnWithPraise()
    {
        Until(() => Stage.Root.Below<KeyInputGuideView>().Exists(view => view.m_OriginObj == null));
        Shoot("9022", after: 1);
        Assert.Equal((false, 1f), (BeatWaits, Now.Scale));
        Assert.True(FoesAct);
    }

    private void UntilLesson(int step, bool closes = false)
    {
        for (var tries = 0; tries < 30 && !(Home.curGuideNode?.id == step && Home.isPlaying); tries++)
        {
            if (closes && MainModule.instance!.tips is { } popup && popup.Alive()) popup.Send("OnClick");
            if (closes && UIManager.Instance.HasView(UIBaseType.DialogueView)) Press("Escape");
            Play(1);
        }
        Assert.Equal((step, true), (Home.curGuideNode?.id ?? 0, Home.isPlaying));
        Play(0.4f);
        Shoot($"{step}");
    }

    private void MissTheBeatUntilYuanxiaoSpeaks()
    {
        GrownRoleInTheWorld(8);
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0));
        ReturnToTheWorld();
        EnterLevel(1003);
        for (var tap = 0; tap < 60 && !GuideVo.IsAnyPlaying; tap++)
        {
            Press(Pad.Attack);
            Play(0.31f);
        }
        Until(() => Visible("m_Confirm"));
    }
}
