namespace Lantern.Game.Tests;

/// <summary>A new player's first minutes, and the ways in which they can be cut short.</summary>
public class TutorialTests : TutorialPlay
{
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
        if (Environment.GetEnvironmentVariable("SHOTS") is { } shots) SavePicture($"{shots}/300.png");
        Assert.Equal((time, beat), (Fight.leftTimer, Beat.Count));
        TapLifted("m_pads/attack");
        UntilShown(301);
        Drum(Pad.Attack);
        UntilShown(302);
        Drum(Pad.Attack);
        Assert.True(GameData.pianoController!.isFever);
        UntilShown(303);
        Until(() => BeatWaits);
        Press(Pad.Defend);
        Assert.Equal(CommondActionType.Fanji, GameData.pianoController.theSameAction);
        UntilShown(304);
        Assert.True(FightOut());
        ContinueHome();

        // One thing at a time: the new features, then the gift. The victory has told of the new level.
        Assert.NotNull(ActiveSystemVo.Instance.Unannounced());
        Until(() => BagReceive.IsBusy);
        Assert.Null(ActiveSystemVo.Instance.Unannounced());
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.SoulMasterLevelUpPanel));
        Visit(401, "bagTrans");
        Visit(403, "btnChapterMap");
        LearnAndWin(1002, 500, Pad.Break);
        Visit(600, "roleTrans");
        LearnAndWin(1003, 700, Pad.Dodge);
        Visit(800, "pickCardTrans");
        Visit(802, "partnerTrans");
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
        UntilShownPastPopups(401);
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
        Tap("btnResume");
        Until(() => Visible("OrderTeachView@1(Clone)"));
        foreach (var key in "JJFJ")
        {
            Until(() => BeatWaits);
            if (Environment.GetEnvironmentVariable("SHOTS") is { } shots && key == 'F') SavePicture($"{shots}/9002.png");
            Sounds.Clear();
            Play(1.2f);
            Assert.Equal(key == 'F' ? 3 : 0, Sounds.Count(sound => sound.StartsWith("tiko_normal")));      // the beat that waits is heard
            Press($"{key}");
        }
        Assert.Equal(CommondActionType.Attack, GameData.pianoController!.theSameAction);
        Assert.False(Visible("OrderTeachView@1(Clone)"));
        Assert.DoesNotContain("（F）", UIManager.Instance.UIRoot!.Below<BattleUIView>()[0].notes.lessonLabel.Text);
        Assert.Equal(1, Now.Scale);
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
        if (Environment.GetEnvironmentVariable("SHOTS") is { } shots) SavePicture($"{shots}/9001.png");
        Press("Escape");
        Assert.False(GuideVo.IsAnyPlaying);
        LeaveLevel();
        Assert.Equal(305, Step);
        TapWhenShown("btnCampaign");
        Until(() => Visible("btnStart"));
    }

    [Fact]
    public void SkippedLessonsStaySkippedAndLetTimeGoOn()
    {
        ReadTheLetter();
        MarchToTheFirstBeat();
        Tap("btnDecline");
        Assert.Equal(1, Now.Scale);
        Assert.True(FightOut());
        ReturnToTheWorld();
        Play(3);
        Assert.False(Line.IsUseGuide);
        Assert.False(GuideVo.IsAnyPlaying);
    }

    /// <summary>Follows the finger into a feature, reads what is said there, and goes back to the city.</summary>
    private void Visit(int step, string door)
    {
        UntilShownPastPopups(step);
        Assert.Equal(door, Line.curGuideNode!.finishInfo);
        Press("Return");
        UntilShown(step + 1);
        Press("Return");
        Play(0.5f);
        Press("Escape");
        Until(() => UIManager.Instance.IsTopBelowGuide(UIBaseType.MainView));
    }

    private void LearnAndWin(int level, int step, string key)
    {
        EnterLevel(level);
        UntilShown(step);
        Until(() => BeatWaits);
        Press(key);
        Assert.Equal(step + 1, Step);
        for (var hand = new Random(1); Verdict == null;) Drummer.Steady.PlayBar(this, hand);
        Assert.True(Verdict);
        ContinueHome();
    }
}
