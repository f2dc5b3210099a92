namespace Lantern.Game.Tests;

/// <summary>Two people play one after the other in the same run of the program.</summary>
public class SecondEveningTests : BattlePlayThrough
{
    private const int Level = 1003, MostPages = 12;

    public enum Ending { AllDoors, InAFight, AfterAVictory, OnTheWayToTheNext }

    [Theory]
    [InlineData(Ending.AllDoors)]
    [InlineData(Ending.InAFight)]
    [InlineData(Ending.AfterAVictory)]
    [InlineData(Ending.OnTheWayToTheNext)]
    public void TheNextPlayerFindsNothingOfTheLastOne(Ending ending)
    {
        Boot();
        ReachLogin();
        var first = StaticPicture.Take();
        PressStart();
        CreateRole("First");
        UntilInTheWorld();
        if (ending == Ending.AllDoors)
        {
            OnServer(player => player.Grow(60, 3003));
            SeeAllDoors();
            Tap("btnSettings");
            TapWhenShown("btnLogout");
            TapWhenShown("m_confirm");
        }
        else
        {
            OpenLevel(Level);
            FightFromTheMap(ending);
            LoseTheServer();
        }

        ReachLogin();
        var left = first.DifferencesFrom(StaticPicture.Take()).ToList();
        Assert.True(left.Count == 0, string.Join('\n', left));

        Tap("btnSwitchCount");
        TapWhenShown("btnDropDown");
        TapWhenShown("m_rows/QuickLogin");
        CreateRole("Second");
        UntilInTheWorld();
        Play(3);
        Assert.True(UIManager.Instance.isOnlyMainView);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnswersThatWaitAtTheLogOutReachNobody()
    {
        const int shops = 2;
        GrownRoleInTheWorld(20, 2008);
        Settle();
        ModulesManager.Instance.CommonOpenView(shops);
        while (Sent(EconomyEvents.CS_OpenStore).Count == 0) Stage.Frame();
        RoleManager.Request(EconomyEvents.CS_OpenStore);    // asks again, as the first answer may already have been handled in that frame
        AwaitServer();
        Assert.False(SocketMsgList.getInstance.Idle);
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        Play(1);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(BusinessVo.AnnouncementType.BusinessAnnouncement, "BusinessAnnouncementView@01(Clone)")]
    [InlineData(BusinessVo.AnnouncementType.AchievementAnnouncement, "AchievementAnnouncementView@01(Clone)")]
    public void ANoticeThatRunsDoesNotRunOnOverTheLoginPage(BusinessVo.AnnouncementType kind, string strip)
    {
        NewRoleInTheWorld();
        DispatchMethod.dispatchEvent(LoginEvents.Backstage_SC_Notice,
            new List<object> { (double)kind, "", new string('鼓', 99), "", 1.0, 0.0 });
        Play(1);
        Assert.True(Visible(strip));
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        ReachLogin();
        Assert.False(Visible(strip));
    }

    /// <summary>A fight that is broken off during a fever, with a command half drummed and a skill still playing.</summary>
    [Fact]
    public void TheNextFightFindsNothingOfTheLastOne()
    {
        NewRoleInTheWorld();
        OpenLevel(Level);
        EnterLevel(Level);
        Drum(Pad.Attack + Pad.Attack + Pad.Attack);
        var drums = GameData.pianoController!;
        Assert.Equal((CommondActionType.Attack, true, true), (drums.theSameAction, drums.isFever, drums.isFeverModelScale));
        Assert.NotNull(PVEManager.Instance.enterCopyInfo.BossDrop);
        SoundPlay.getInstance!.mPlayByBg(Content.Clip("wind"));
        Stage.Press("P");
        TapWhenShown("btnLeave");
        UntilInTheCity();
        Assert.Equal((CommondActionType.None, 0, false), (drums.theSameAction, drums.theSameActionTimer, drums.isFeverModelScale));
        Assert.DoesNotContain(SoundPlay.getInstance.Node.Below<Speaker>(), speaker => speaker is { Playing: true, Clip.Name: "wind" });

        EnterLevel(1001);
        Assert.Null(PVEManager.Instance.getEnterCopyInfo(Level).BossDrop);
        Assert.Empty(VictoryModuleVo.Instance.VictoryFinishFlag);
        Assert.Empty(Errors);
    }

    private void SeeAllDoors()
    {
        Play(1);
        foreach (var door in UIManager.Instance.UIRoot!.Below<CityEntry>(hidden: true).Where(door => door.IsOpen))
        {
            if (!door.Node.Active) Tap("openNavigation");
            Play(0.5f);
            Tap(door.Node.Below<Button>()[0].Node);
            Play(1);
            for (var presses = 0; !UIManager.Instance.isOnlyMainView && presses < MostPages; presses++)
            {
                Stage.Press("Escape");
                Play(0.5f);
            }
        }
    }

    private void FightFromTheMap(Ending ending)
    {
        Tap("btnChapterMap");
        Play(0.5f);
        DispatchMethod.dispatchEvent(CampaignEvents.UI_SHOWDETAILPANEL);
        Play(0.5f);
        Stage.Press("Return");
        UntilTheFightBegins();
        Drum(Pad.Defend + Pad.Defend + Pad.Defend);
        if (ending == Ending.InAFight) return;
        DecideForUs();
        UntilReported();
        if (ending == Ending.AfterAVictory) return;
        RoadHome.GoOn();
        Play(0.2f);
    }

    private void LoseTheServer()
    {
        StopServer();
        Until(() => Visible("btnRelogin"), seconds: 30);
        Tap("btnRelogin");
        StartServer();
    }
}
