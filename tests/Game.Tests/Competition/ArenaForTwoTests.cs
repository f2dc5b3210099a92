using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Two people who search for a rival at the same time.</summary>
public class ArenaForTwoTests : TwoPeoplePlayThrough
{
    private const int LanternsOut = 1, GaveUp = 3;

    private static RoleProbe Sides => RoleProbe.Instance;

    [Fact]
    public void BothSeeOneFightAndEachGetsHisResult()
    {
        NewContender(points: 50);
        Welcome("Guest");
        MeetInTheRing();
        Guest.Do("set_Drums", Pad.Attack);
        foreach (var command in (string[])[Pad.Jump, Pad.Attack, Pad.Defend, Pad.Dodge, Pad.Jump])
        {
            Drum(command);
            Until(() => Sides.mTeam1.Concat(Sides.mTeam2).All(unit => unit.mRoleState.IsAtRest()) && SeeTheSame(), seconds: 20);
        }
        Assert.True(Army(Sides.mTeam1).Concat(Army(Sides.mTeam2)).Count(unit => unit.roleHpPersent < 1) > 1);

        Guest.Do("set_Drums", Pad.Jump);
        var own = FightTheRobot(() => Pad.Attack);
        Assert.Equal((PVPBattleResultBaseInfo.Win, LanternsOut, 75, "Guest"), (own.result, own.endtype, own.mark, own.tname));
        Assert.Equal([PVPBattleResultBaseInfo.Loss, LanternsOut, own.tscore, own.mscore, 0], Guest.Ask<int[]>("get_Result"));
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));
    }

    private bool SeeTheSame() =>
        Seen(Sides.mTeam1) == Guest.Ask<string>("get_Rivals") && Seen(Sides.mTeam2) == Guest.Ask<string>("get_Own");

    [Fact]
    public void AnArmyAnswersOnTheBeat()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        Guest.Do("set_Drums", Pad.Defend);
        Drum(Pad.Defend);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.Fanji, own.mRoleState));
    }

    [Fact]
    public void AnArmyThatHasDodgedOnASlowLineIsBackForTheNextCommand()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        Lateness = 0.3f;
        Drum(Pad.Dodge);
        Drum(Pad.Defend);
        Play(1);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.Fanji, own.mRoleState));
    }

    [Fact]
    public void TheServersWordForADodgeThatHasEndedStartsNoSecondOne()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        Lateness = 2.2f;
        Drum(Pad.Dodge);
        Until(() => Army(Sides.mTeam1).Exists(own => own.mRoleState == RoleState.Dodge));
        Until(() => Army(Sides.mTeam1).TrueForAll(own => own.mRoleState.IsAtRest()));
        Play(1);
        Assert.All(Army(Sides.mTeam1), own => Assert.True(own.mRoleState.IsAtRest(), $"{own.mRoleState}"));
    }

    [Fact]
    public void EachBlowOfARivalIsSeenOnASlowLine()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        OnServer(player => Bouts.Of(player)!.SideOf(player).Troops.ForEach(own => own.Vitals.Traits.Hp = own.Vitals.maxLife = 1e6f));
        Lateness = 0.1f;
        Guest.Do("set_Drums", Pad.Break);
        var rivals = Army(Sides.mTeam2);
        for (var blow = 0; blow < 12; blow++)
        {
            List<Role> unseen = [.. rivals];
            for (var frame = 0; frame < 120; frame++)
            {
                Frame();
                unseen.RemoveAll(rival => rival.mCurrentMotion == RoleMotionType.skill2);
            }
            if (blow > 0) Assert.Empty(unseen);
        }
    }

    // Armies that stand almost face to face march a few steps.
    [Fact]
    public void AMarchThatEndsOnItsFirstTileEnds()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        Army(Sides.mTeam1).ForEach(own => own.mRoleBaseAI!.mMove(5, true));
        Play(2);
        Assert.All(Army(Sides.mTeam1), own => Assert.True(own.mRoleState.IsAtRest(), $"{own.mRoleState}"));
    }

    [Theory, InlineData(Pad.Defend), InlineData(Pad.Dodge)]
    public void AnArmyAtTheTowerGoesHomeWhenTheRivalsGetUpWhateverItIsDoing(string command)
    {
        MarchToTheTower();
        Drum(command);
        RaiseTheRivals();
        Until(() => Army(Sides.mTeam2).Count > 0);
        Play(4);
        Assert.True(Army(Sides.mTeam1).Max(own => own.X) < Army(Sides.mTeam2).Min(rival => rival.X));
        Assert.True(SeeTheSame());
    }

    [Fact]
    public void AnArmyThatSetsOutForTheTowerAsTheRivalsGetUpGoesHome()
    {
        MeetRivalsWhoStayDown();
        Lateness = 0.3f;
        Until(() => TryPress(Pad.March));
        Play(0.3f);
        RaiseTheRivals();
        Play(5);
        Assert.True(Army(Sides.mTeam1).Max(own => own.X) < Army(Sides.mTeam2).Min(rival => rival.X));
    }

    [Fact]
    public void ArmiesThatMarchAtOnceDoNotPassEachOther()
    {
        MeetBetweenTowers();
        OnServer(player => Bouts.Of(player)!.SideOf(player).Troops[0].Vitals.ChangeLife(-int.MaxValue));
        Guest.Do("set_Drums", Pad.March);
        Drum(Pad.March);
        Play(1.5f);
        Assert.True(Army(Sides.mTeam1).Max(own => own.X) < Army(Sides.mTeam2).Min(rival => rival.X));
    }

    [Fact]
    public void AnArmyMarchesRightAfterADodge()
    {
        MeetBetweenTowers();
        var front = Army(Sides.mTeam1).Max(own => own.X);
        Drum(Pad.Dodge);
        Drum(Pad.March);
        Play(1);
        Assert.True(Army(Sides.mTeam1).Max(own => own.X) > front);
        Assert.True(SeeTheSame());
    }

    [Fact]
    public void OnlyWhoHasBroughtAWeatherIsAskedToCallIt()
    {
        MeetBetweenTowers();
        OnServer(player =>
        {
            var (bout, own) = (Bouts.Of(player)!, Bouts.Of(player)!.SideOf(player));
            foreach (var troop in bout.Sides.SelectMany(side => side.Troops)) troop.Vitals.Traits.Hp = troop.Vitals.maxLife = 1e6f;
            own.Leader.Figure["PLAYER_BIG_SKILL"] =
                player.Realm.Tables.Rows("skills").First(row => row.Text("ChangeWeatherPrefabName").StartsWith("sun")).Id;
            own.UltimateUntil = own.CallsUltimateUntil = bout.Clock + 3;
            bout.ChangeWeather(player);
        });
        Guest.Do("set_Drums", Pad.Attack);
        for (var bar = 0; bar < 6; bar++) Drum(Pad.Attack);
        Assert.NotNull(WeatherOnClick.FirstOnStage());
        Assert.False(Guest.Ask<bool>("get_MayCallTheWeather"));
        Drum(Pad.Weather);
        Until(() => Guest.Ask<bool>("Sees", "rays"));
    }

    [Fact]
    public void AnArmyOnItsWayHomeAnswersWhenItIsThere()
    {
        MarchToTheTower();
        Until(() => TryPress(Pad.Defend));
        RaiseTheRivals();
        Play(0.6f);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.AttackBack, own.mRoleState));
        Play(1);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.Fanji, own.mRoleState));
        Assert.True(Guest.Ask<bool>("get_MeetsADefence"));
    }

    [Fact]
    public void TheServersWordForADefenceDoesNotHoldAnArmyThatHasSetOutForHome()
    {
        MarchToTheTower();
        Lateness = 0.3f;
        Until(() => TryPress(Pad.Defend));
        Play(0.35f);
        RaiseTheRivals();
        Play(2);
        Assert.True(SeeTheSame());
    }

    private void MarchToTheTower()
    {
        MeetRivalsWhoStayDown();
        Drum(Pad.March);
    }

    private void MeetBetweenTowers()
    {
        NewContender(points: 250);
        Welcome("Guest");
        Server.Act(Guest.Ask<int>("get_MyId"), player => player.State<ArenaState>().Points = 250);
        MeetInTheRing();
    }

    private void MeetRivalsWhoStayDown()
    {
        MeetBetweenTowers();
        OnServer(player => RivalsOf(player).Troops.ForEach(rival => rival.Vitals.ChangeLife(-rival.Vitals.maxLife)));
    }

    private void RaiseTheRivals() => OnServer(player =>
    {
        (RivalsOf(player).RisesAt, RivalsOf(player).IsCalled) = (0, true);
        Bouts.Of(player)!.Advance();
    });

    private static Side RivalsOf(Player player) => Bouts.Of(player)!.Sides.Single(side => side != Bouts.Of(player)!.SideOf(player));

    [Fact]
    public void TheClockIsRightAgainAfterAMachineHasSlept()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        IsGuestAway = true;
        Play(9);
        IsGuestAway = false;
        Play(6);
        Assert.InRange(Seconds(Guest.Ask<string>("Reads", "leftTime")) - Seconds(TextOf("leftTime")), -1, 1);

        static int Seconds(string clock) => clock.Split(':').Select(int.Parse).Aggregate((minutes, seconds) => 60 * minutes + seconds);
    }

    [Fact]
    public void AFallenArmyIsNotCountedOutWhileBothLinesAreDown()
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        OnServer(player => Bouts.Of(player)!.SideOf(player).Troops.ForEach(unit => unit.Vitals.ChangeLife(-unit.Vitals.maxLife)));
        Until(() => Visible("deadDes"));
        BreakTheLine(seconds: 25);
        Until(() => Visible("ReliveBtn") && Find("ReliveBtn").Get<Button>()!.Enabled);
        Stage.Press("F");
        Until(() => Army(Sides.mTeam1).Count > 0, seconds: 7);
        Assert.Null(Settlement);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void WhoStaysWinsAgainstOneWhoIsGone(bool saysGoodbye)
    {
        NewContender();
        Welcome("Guest");
        MeetInTheRing();
        if (!saysGoodbye) Guest.Do("Vanish");
        LoseTheGuest();
        if (!saysGoodbye) UntilToast("断线了");
        Until(() => Settlement != null, seconds: saysGoodbye ? 5 : 25);
        Assert.Equal((PVPBattleResultBaseInfo.Win, GaveUp, 25), (Settlement!.result, Settlement.endtype, Settlement.mark));
        Until(() => Visible("btnBack"));
        Play(1);
        LeaveTheRing();
        EnterTheRing();
        Assert.Empty(Errors);
    }
}
