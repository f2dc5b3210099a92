namespace Lantern.Game.Tests;

/// <summary>A new player's first minutes, and the ways in which they can be cut short.</summary>
public class TutorialTests : TutorialPlay
{
    [Fact]
    public void ANewPlayerIsLedFromTheLetterThroughTheFirstBattle()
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

        Until(() => BagReceive.IsBusy);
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
        Until(() => Step == 401);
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
            Press($"{key}");
        }
        Assert.Equal(CommondActionType.Attack, GameData.pianoController!.theSameAction);
        Assert.False(Visible("OrderTeachView@1(Clone)"));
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
        Assert.True(UIManager.Instance.isOnlyMainView);
    }
}
