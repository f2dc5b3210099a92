using Lantern.Server;

namespace Lantern.Game.Tests;

public class DuelTests : TwoPeoplePlayThrough
{
    private const int GaveUp = 3;

    [Fact]
    public void FriendsFightForNothingAndComeBackToTheirList()
    {
        MeetAFriend();
        AskForADuel();
        Guest.Do("Press", "m_accept");
        Play(1);
        Tap("btnReady");
        Play(25);
        Guest.Do("Press", "btnReady");
        Until(() => Beat.IsPlaying);
        Assert.Equal((Seen(RoleProbe.Instance.mTeam1), 2), (Guest.Ask<string>("get_Rivals"), Army(RoleProbe.Instance.mTeam2).Count));

        Guest.Send(BattleUiEvents.CS_ExitArena);
        Until(() => Visible("btnBack"));
        Play(1);
        Assert.Equal((PVPBattleResultBaseInfo.Win, GaveUp, 50), (Settlement!.result, Settlement.endtype, Settlement.mark));
        Assert.False(Visible("ArenaScore") || Visible("ArenaCoin"));
        GoBack();
        Until(() => Visible("FriendView@01(Clone)"));
        Assert.Equal((50, 0), (ArenaModelVo.Instance.arenaScore, RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_TIMES)));
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));
    }

    // After the verdict nobody sends units home any more.
    [Theory, InlineData(true, 0.1f), InlineData(false, 0.5f)]
    public void WhoeverWinsWhileChangingPlacesCheersOnBothScreens(bool isHost, float wait)
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        Play(3);
        Guest.Do("set_Drums", Pad.Jump);
        Until(() => TryPress(Pad.Jump));
        Play(PianoInputController.intervalTime + wait);
        Guest.Do("set_Drums", "");
        if (isHost) Guest.Send(BattleUiEvents.CS_ExitArena);
        else RoleManager.Request(BattleUiEvents.CS_ExitArena);
        Play(4);
        var winners = isHost ? RoleProbe.Instance.mTeam1 : RoleProbe.Instance.mTeam2;
        Assert.All(winners, unit => Assert.Equal(RoleState.Victory, unit.mRoleState));
    }

    [Theory, InlineData("m_accept", false), InlineData("refuse", true)]
    public void TheSearchForARivalWaitsForTheAnswerToAFriend(string answer, bool goesOn)
    {
        MeetAFriend();
        OpenArena();
        Tap("btnMatch");
        Guest.Send(SocialEvents.CS_InvitePK, SocketMsgList.getInstance._dbId);
        Play(7);
        Tap(answer);
        Play(7);
        Assert.Equal((goesOn, !goesOn), (SceneManager.curScene is FightSceneModel, Visible("btnReady")));
    }

    [Fact]
    public void TheClockOfADuelRunsOnWhileTheLineIsBroken()
    {
        MeetAFriend();
        MeetInTheRing();
        Play(5);
        Server.IsCutOff = true;
        Server.DropConnections();
        Until(() => Visible("labelCalling"));
        Assert.Contains("十五秒", TextOf("labelCalling"));
        Play(5);
        Server.IsCutOff = false;
        Until(() => !Visible("labelCountIn") && Now.Scale > 0);
        Play(1);
        var left = 0;
        OnServer(player => left = Bouts.Of(player)!.SecondsLeft);
        var shown = TextOf("leftTime").Split(':').Select(int.Parse).ToArray();
        Assert.InRange(60 * shown[0] + shown[1], left - 1, left + 1);
    }

    [Theory]
    [InlineData("refuses", "对方今天不打。", "你谢绝了。")]
    [InlineData("is not waited for", null, "请柬")]
    [InlineData("is silent", "对方现在不方便，过一分钟再请。", "没等到你回话，请柬走了。")]
    [InlineData("leaves", "对方退场了。", "你退场了。")]
    [InlineData("is late", "对方还没准备好。", "你还没准备好。")]
    [InlineData("vanishes", "对方退场了。", "走，上台！")]
    public void BothHearWhyThereIsNoDuel(string what, string? toHost, string toGuest)
    {
        MeetAFriend();
        if (what == "leaves")
        {
            LevelSelectModelVo.Instance.setCurLevelId(1001);
            UIManager.Instance.OpenPanel(UIConfig.BattleConfig);        // both pages close for the duel's line-up
            ResourcesManager.Load(QuestionModel.Template);
        }
        AskForADuel();
        if (what == "refuses") Guest.Do("Press", "refuse");
        else if (what == "is not waited for") Stage.Press("Escape");
        else if (what != "is silent")
        {
            Guest.Do("Press", "m_accept");
            Play(1);
            Tap("btnReady");
        }
        if (what == "leaves") Guest.Send(SocialEvents.CS_QuitPK, BattleQueueVo.Instance.PKid, 1);
        if (what == "vanishes")
        {
            Guest.Do("Vanish");
            IsGuestAway = true;
        }
        if (toHost != null) Until(() => Toasts.Exists(toast => toast.Contains(toHost)), seconds: 40);
        Play(1);
        if (toHost == null) Assert.DoesNotContain(Toasts, toast => toast.Contains("对方今天不打"));
        Assert.True(Guest.Ask<bool>("HasRead", toGuest));
        Assert.False(Visible("btnReady") || Visible("FriendPKWait@01(Clone)") || Guest.Ask<bool>("Sees", "btnReady") != IsGuestAway);
        if (what == "leaves") Until(() => Visible("btnCampaign"), seconds: 3);
    }

    [Theory, InlineData(0.5f), InlineData(5f)]
    public void WhoAcceptsInTheLastMomentIsWaitedFor(float lateness)
    {
        MeetAFriend();
        AskForADuel();
        Until(() => Guest.Ask<string>("Reads", "m_labelTime") == "0", seconds: 25);
        Play(0.8f);
        Guest.Do("set_Lateness", lateness);
        Guest.Do("Press", "m_accept");
        Until(() => Visible("btnReady"));
        Until(() => Guest.Ask<bool>("Sees", "btnReady"), seconds: lateness + 1.5f);
    }

    [Fact]
    public void ALineThatIsLostForAMomentDuringTheLineUpEndsNoDuel()
    {
        MeetAFriend();
        AskForADuel();
        Guest.Do("Press", "m_accept");
        Play(1);
        Guest.Do("Vanish");
        IsGuestAway = true;
        Play(3);
        IsGuestAway = false;
        Play(3);
        Tap("btnReady");
        Guest.Do("Press", "btnReady");
        Until(() => Beat.IsPlaying);
    }

    [Fact]
    public void ARobotAcceptsLinesUpAndFightsWithItsOwnArmy()
    {
        NewContender();
        DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_ADD);
        Play(1);
        RoleManager.Request(SocialEvents.CS_ApplyFriend, 900003);
        AskForADuel();
        Until(() => Visible("btnReady"));
        Play(1);
        Tap("btnReady");
        Until(() => Beat.IsPlaying, seconds: 25);
        var result = FightTheRobot(() => null);
        Assert.NotEqual(PVPBattleResultBaseInfo.Win, result.result);
        Assert.NotEqual(result.mname, result.tname);        // also after the army has got up again
        Assert.False(Visible("ArenaScore"));
        Assert.Empty(Errors);
    }

    private void MeetAFriend()
    {
        NewContender(points: 50);
        Welcome("Guest");
        RoleManager.Request(SocialEvents.CS_ApplyFriend, Guest.Ask<int>("get_MyId"));
        Play(0.5f);
        Guest.Send(SocialEvents.CS_AgreeFriend, 0);
        Play(0.5f);
    }

    private void AskForADuel()
    {
        DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_ADD);
        Play(1);
        Tap(Find("FriendView@01(Clone)").Below<FriendAllItem>()[0].m_PK.Node);
        Play(1);
    }
}
