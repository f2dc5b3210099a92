namespace Lantern.Game.Tests;

/// <summary>A new player's first minutes, and the ways in which they can be cut short.</summary>
public class TutorialTests : TutorialPlay
{
    private const int Shops = 49;

    private bool _hasMetTheWeather, _hasCalledTheWeather;

    [Theory]
    [InlineData(1004, false)]
    [InlineData(1005, true)]
    public void TheDrawCallsThePlayerHomeOnlyAfterTheFifthFight(int won, bool isDue)
    {
        GrownRoleInTheWorld(8, won);
        RestartAt(7, 700);
        LevelSelectModelVo.Instance.setCurLevelId(won);
        Assert.Equal(isDue, Line.WaitsInTheCity);
        UntilShownPastPopups(700);              // whoever is there sees it at once
    }

    [Fact]
    public void ANewPlayerIsLedFromTheLetterToTheLastLesson()
    {
        ReadTheLetter();
        UntilShown(201);
        Stage.Tap(Find("btnSettings"));
        Assert.Equal(201, Step);
        TapLifted("btnCampaign");
        UntilShown(202);
        TapLifted("btnStart");
        UntilTheFightBegins();

        UntilShown(300);
        Until(() => BeatWaits);
        var (time, beat) = (Fight.leftTimer, Beat.Count);
        Play(3);
        Shoot("300");
        Assert.Equal((time, beat), (Fight.leftTimer, Beat.Count));
        TapLifted("m_pads/attack");
        UntilShown(301);
        var judgements = Find("wordPlace").WorldPosition.Y;
        var paper = (UIManager.Instance.GetView(UIBaseType.KeyInputGuideView) as KeyInputGuideView)!.paper;
        Assert.True(judgements < paper.Corners[0].Y, "The text hides how well the player drums.");
        Drum(Pad.Attack);
        UntilShown(302);
        Drum(Pad.Attack);
        Assert.True(GameData.pianoController!.isFever);
        UntilShown(303);
        Until(() => BeatWaits);
        Press(Pad.Defend);
        Assert.Equal(CommondActionType.Fanji, GameData.pianoController!.theSameAction);
        UntilShown(304);
        Assert.True(FightOut());
        ContinueHome();
        Visit(306, "Mail", PickAFriend);

        // Up to the fifth fight, one leads to the next.
        LearnAndWin(1002, 400, Pad.Break);
        LearnAndWin(1003, 600, Pad.Dodge);

        // The ultimate is taught first, and the weather that it calls one fight later.
        Begin(1004);
        DrumToTheEnd();
        Assert.False(_hasMetTheWeather);
        Begin(1005);
        DrumToTheEnd();
        Assert.True(_hasCalledTheWeather);

        // One thing at a time: the new features, then the lesson. The new level was already shown on the victory page.
        Assert.NotNull(ActiveSystemVo.Instance.Unannounced());
        UntilShownPastPopups(700);
        Assert.Null(ActiveSystemVo.Instance.Unannounced());
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.SoulMasterLevelUpPanel));
        Visit(700, "pickCardTrans");

        // All other pages explain themselves when they are first opened.
        LearnFrom("roleTrans", 1500, PutOnTheSword);
        LearnFrom("partnerTrans", 1600);
        LearnFrom("btnChapterMap", 1700);
        LearnFrom("bagTrans", 1800);
        Assert.Equal(GuideVo.Finished, Line.curSystemGuideId);
        OnServer(player => player.Profile.Level = 12);
        UntilShownPastPopups(Shops);
        Press("Return");
        Until(() => Line.curSystemGuideId == GuideVo.Finished);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheWindowClosedInTheFightLeadsToTheFightAgainAndOnTheVictoryPageOnwards()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        ReturnToTheWorld();
        MarchToTheFirstBeat();
        for (var presses = 0; Step < 305 && presses < 60; presses++)
        {
            Press(Visible("btnLater") ? "Escape" : Pad.Attack);
            Play(0.7f);
        }
        Assert.True(FightOut());
        UntilReported();
        ReturnToTheWorld();
        UntilShown(306);
        Press("Escape");
        TapWhenShown("btnCampaign");
        Until(() => Visible("btnStart"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void APausedFightHasItsLessonAgainAndAWonOneIsDoneWithIt()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Press(Pad.Attack);
        UntilShown(301);
        Press("P");
        Play(1);
        Assert.False(Line.isPlaying);
        Press("P");
        UntilShown(301);

        DecideForUs();
        UntilReported();
        Play(1);
        ReturnToTheWorld();
        UntilShown(306);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoStrikesAnotherDrumWhileTheBeatWaitsReadsWhichOneIsMeant()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Press(Pad.Defend);
        UntilToast("这回按 F");
        Assert.True(BeatWaits);

        // A sound device with a long delay plays on for a moment after the music stops. The beat has waited all the same.
        KesuSound.getInstance!.ClockSource!.Position += 0.3f;
        Press(Pad.Attack);
        UntilShown(301);
    }

    [Fact]
    public void AFightThatStartsAgainInItsLessonHasItAgain()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Press(Pad.Attack);
        UntilShown(301);
        Press("P");
        TapWhenShown("btnRestart");
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        UntilShown(300);
        Until(() => BeatWaits);
        Press(Pad.Attack);
        UntilShown(301);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoDrumsAreTaughtTapByTapWhenChosen()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Press("P");
        TapWhenShown("twoDrums");
        Assert.Equal(0, Now.Scale);
        Tap("goonBtn");
        Until(() => Visible("OrderTeachView@1(Clone)"));
        Play(1);
        Assert.Equal(0, Now.Scale);
        Shoot("9002-first");
        Press("Return");
        foreach (var key in "JJFJ")
        {
            Until(() => BeatWaits);
            if (key == 'F') Shoot("9002");
            Sounds.Clear();
            Play(1.2f);
            Assert.Equal(key == 'F' ? 3 : 0, Sounds.Count(sound => sound.StartsWith("tiko_normal")));      // the beat that waits is heard
            Press($"{key}");
        }
        Assert.Equal(CommondActionType.Attack, GameData.pianoController!.theSameAction);
        Assert.False(Visible("OrderTeachView@1(Clone)"));
        Assert.DoesNotContain("（F）", UIManager.Instance.UIRoot!.Below<BattleUIView>()[0].notes.lessonLabel.Text);
        Assert.Equal(1, Now.Scale);

        // After one command, Escape ends the lesson for good, even when the tutorial goes on.
        Until(() => Visible("OrderTeachView@1(Clone)"));
        Play(1);
        Press("Escape");
        UntilShown(304);
        Play(8);
        Assert.False(Visible("OrderTeachView@1(Clone)"));
    }

    [Fact]
    public void WhoeverPassesOverTheWordsBeforeTheTapsFightsOn()
    {
        GrownRoleInTheWorld(8);
        RestartAt(GuideVo.Finished, 0);
        PianoInputVo.ChooseLayout(oneButton: false);
        EnterLevel(1002);
        Until(() => Visible("m_goOn"));
        Play(0.5f);
        Press("P");
        Play(1);
        Assert.Equal(0, Now.Scale);
        Press("P");
        Until(() => Visible("m_goOn"));
        Play(0.5f);
        Assert.Equal(0, Now.Scale);
        Press("Escape");
        Play(0.1f);
        Assert.Equal((false, 1f), (Visible("m_goOn"), Now.Scale));
    }

    [Theory, InlineData(GuideVo.Finished, 0, false), InlineData(4, 400, false), InlineData(4, 400, true)]
    public void ALessonWaitsUntilTheNewCommandHasFlownToItsPlace(int guide, int step, bool oneButton)
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        RestartAt(guide, step);
        PianoInputVo.ChooseLayout(oneButton);
        EnterLevel(1002);
        Until(() => BattleInputOrderView.IsFlying, 4);
        Until(() => GuideVo.IsAnyPlaying, 4);
        Assert.False(BattleInputOrderView.IsFlying);
    }

    [Fact]
    public void LeavingOrLosingTheFirstBattleBlocksNothing()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Press(Pad.Attack);
        UntilShown(301);
        Press("Escape");
        TapWhenShown("btnLeave");
        UntilInTheCity();
        Until(() => Step == 305);

        EnterLevel(1001);
        Fight.endTimer = Fight.fightTime + 1;
        Until(() => GuideVo.IsAnyPlaying);
        Play(0.5f);
        Shoot("9001");
        Play(8);
        Assert.False(GuideVo.IsAnyPlaying);
        Tap("btnAgain");
        Assert.True(Visible("btnStart"));       // no lesson waits in the city, so the way doesn't lead through it
        Press("Escape");
        UntilInTheCity();
        Assert.Equal(305, Step);
        TapWhenShown("btnCampaign");
        Until(() => Visible("btnStart"));
    }

    [Fact]
    public void SkippedLessonsStaySkippedAndLetTimeGoOn()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();

        // Declining the lessons has to be confirmed.
        Tap("btnDecline");
        Play(0.5f);
        Shoot("skip");
        var time = Fight.leftTimer;
        Press(Pad.Attack);
        Play(3);
        Assert.Equal((time, 0f, 300), (Fight.leftTimer, Now.Scale, Step));
        Press("Escape");
        Play(0.2f);
        Assert.Equal(1, Now.Scale);
        Play(0.2f);
        Assert.True(Visible("btnLater"));       // the question says that this button skips only this lesson
        Until(() => BeatWaits);

        Tap("btnDecline");
        Play(0.5f);
        Press("Return");
        Play(0.2f);
        Assert.Equal((1f, false), (Now.Scale, Line.IsUseGuide));
        Assert.True(FightOut());
        ReturnToTheWorld();
        Play(3);
        Assert.False(Line.IsUseGuide);
        GuideObserveUtils.StartOnce(GuideOccasion.Latency);
        Play(3);
        Assert.False(GuideVo.IsAnyPlaying);

        // Nor do lessons come with a new level.
        RoleManager.Instance.entity!.setProperty(PropIDType.ROLE_LEVEL, 8);
        Line.onCheckLevel(null);
        Play(3);
        Assert.False(GuideVo.IsAnyPlaying);
    }

    private void CloseWindows()
    {
        for (var windows = 0; windows < 10 && !UIManager.Instance.isOnlyMainView; windows++)
        {
            Press("Escape");
            Play(1);
        }
    }

    /// <summary>From the line-up to which the last victory has led, or from the city.</summary>
    private void Begin(int level)
    {
        if (!Visible("btnStart"))
        {
            EnterLevel(level);
            return;
        }
        Assert.Equal(level, LevelSelectModelVo.Instance.getCurrentLevelId());
        Tap("btnStart");
        UntilTheFightBegins();
    }

    private void LearnFrom(string door, int step, Action? there = null)
    {
        CloseWindows();
        Tap(door);
        Until(() => IsShown(step));
        Play(0.4f);
        Shoot($"{step}");
        Press("Return");
        there?.Invoke();
        CloseWindows();
    }

    private static bool IsShown(int step) => GuideVo.mInstances.Values.Any(line => line.isPlaying && line.curGuideNode?.id == step);

    /// <summary>Follows the finger into a feature, reads what is said there, and goes back to the city.</summary>
    private void Visit(int step, string door, Action? there = null)
    {
        UntilShownPastPopups(step);
        Assert.Equal(door, Line.curGuideNode!.finishInfo);
        Press("Return");
        UntilShown(step + 1);
        Press("Return");
        there?.Invoke();
        Play(0.5f);
        Press("Escape");
        Until(() => UIManager.Instance.IsTopBelowGuide(UIBaseType.MainView));
    }

    private void PickAFriend()
    {
        TapWhenShown("m_confirm");              // the mailbox asks before it takes everything
        TapWhenShown("confirm");
        TapWhenShown("meet");
        TapWhenShown("choose");
        Until(() => Visible("PickCardResultDisplayPanel@01(Clone)"));
        Shoot("friend", after: 1);
        Press("Return");
        Play(1);
    }

    private void PutOnTheSword()
    {
        Until(() => IsShown(1501));
        Play(0.4f);
        Press("Return");
        Until(() => EquipBagVo.Instance.GetSlotInfo(1)?.equipInfo != null);
    }

    private void LearnAndWin(int level, int step, string key)
    {
        Begin(level);
        UntilShown(step);
        Assert.Equal(key == Pad.Dodge, Drummer.IsWarned);
        Until(() => BeatWaits);
        Press(key);
        Assert.Equal(step + 1, Step);
        DrumToTheEnd();
    }

    private void DrumToTheEnd()
    {
        for (var bar = 0; Verdict == null; bar++)
        {
            Assert.True(bar < 400);
            Until(() => Verdict != null || BeatWaits || (Beat.IsPlayers(0) && Beat.Phase < 0.1f), what: "the player's next beat");
            if (BeatWaits) Shoot($"weather-{bar}");

            // The weather is explained when it first listens, and waits for its own key.
            var awaited = BeatWaits ? Stage.Root.Below<KeyInputGuideView>()[0].m_OriginObj!.Get<DrumPad>()!.key : null;
            _hasMetTheWeather |= ChangeWeather.Standing.Count > 0;
            _hasCalledTheWeather |= awaited == Pad.Weather;
            Press(awaited ?? (bar % 4) switch { 2 => Pad.Ultimate, 3 => Pad.Defend, _ => Pad.Attack });
            Play(0.2f);
        }
        Assert.True(Verdict);
        GoOn();
    }

    /// <summary>Takes the way that the pages after a victory offer first.</summary>
    private void GoOn()
    {
        Until(() => Visible("btnContinue"));
        for (var taps = 0; taps < 30 && ScreenElements.getInstance != null && !LoadingView.isShow; taps++)
        {
            if ((Node.Named("goOn") ?? Node.Named("btnContinue")) is { } next) Stage.Tap(next);
            Play(1);
        }
        UntilInTheCity();
    }
}
