using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Chests, activities, boards, the trial and the expedition, each from the city and over the real server.</summary>
public class CompetitionPlayTests : ArenaPlayThrough
{
    private const int Age = 40, FirstFloor = 40008, Ember = 400004, MoreLife = 990001, MuchMoreLife = 990004, PuffedUp = 990008;

    private static int Coins => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN);
    private static TrialLevelInfo Floor => TrialManager.Instance.GetTrialInfo(FirstFloor)!;
    private static ExpeditionBasicInfo Ladder => ExpeditionVo.Instance.m_ExpeditionBasicInfo;

    [Fact]
    public void FightsOfTheArenaOpenChestsAndTheCupOnceAPeriod()
    {
        GrownRoleInTheWorld(22);
        OnServer(player =>
        {
            player.Did(Deed.ArenaFight, 3);
            player.State<ArenaState>().Points = 900;
        });
        OpenDoor(entry => entry.View == 9);
        Assert.True(Visible("chestFlag"));
        Press("btnChests");
        Press("btnFetch");
        Assert.Equal((10, false), (Coins, Visible("btnFetch")));
        DispatchMethod.dispatchEvent(CompetitionEvents.Chest_CS_Fetch, 1);
        Settle();
        Assert.Equal(10, Coins);
        Stage.Press("Return");
        Play(0.2f);
        Assert.Equal((false, false), (Visible("missions"), Visible("m_arenaSearchPanel")));

        Press("btnActivities");
        Press("btnReceive");
        Assert.Equal(110, Coins);
        ReturnToTheWorld();
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityModule_MODEL_ADD);
        Play(0.5f);
        Assert.True(Visible("received"));
        Tap(Find("titles").Children[1]);
        Play(0.3f);
        Assert.Equal("准备中", TextOf("state"));
        Assert.StartsWith("周末赢满", TextOf("notEarned"));
        Tap(Find("titles").Children[2]);
        Play(0.3f);
        Assert.Equal("Drummer", Find("content").Below<ActivityRewardsItem>()[0].playerName.Text);

        Skip(TimeSpan.FromDays(7));
        OnServer(player => player.Did(Deed.ArenaFight, 2));
        DispatchMethod.dispatchEvent(CompetitionEvents.Chest_CS_Fetch, 1);
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_ActConf_Reward, new[] { 1, 0 });
        Settle();
        Assert.Equal(120, Coins);

        // Three wins at the weekend.
        Skip(TimeSpan.FromDays(5));
        ReturnToTheWorld();
        OnServer(player => player.State<MarketRingState>().Wins = 3);
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityModule_MODEL_ADD);
        Play(0.5f);
        Tap(Find("titles").Children[1]);
        Play(0.3f);
        Press("btnReceive");
        Assert.True(Coins > 120 && Visible("received"));
    }

    [Theory]
    [InlineData(CompetitionEvents.ARENA_MODEL_ADD, "btnMatch")]
    [InlineData(CompetitionEvents.Expedition_MODEL_ADD, "btnRecords")]
    public void AnArmyIsShownWithItsLevelsAndLeadsToTheLineUpAndBack(string door, string shown)
    {
        GrownRoleInTheWorld(9);
        DispatchMethod.dispatchEvent(door);
        Play(1);
        var cards = Find("army").Below<ChatHeroItem>();
        Assert.Equal(QueueInfo.OwnArmy.Select(unit => $"{unit.level}").Reverse(), cards.Select(card => card.lv!.Text));
        Assert.Equal([false, true], cards.Select(card => card.Captain!.Shown));
        Press("btnLineUp");
        Play(1);
        Assert.NotEqual(Find(shown), Stage.Under(Stage.ScreenPoint(Find(shown))));
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Equal(Find(shown), Stage.Under(Stage.ScreenPoint(Find(shown))));
    }

    [Fact]
    public void BoardsListRobotsAndThePlayerAndShowTheirCards()
    {
        GrownRoleInTheWorld(25);
        OpenDoor(entry => entry.View == 18);
        Assert.Equal("Drummer", TextOf("m_myItem/playerName"));
        Press("group5");
        Assert.Equal(RankType.Guild, RankingVo.Instance.dicRankInfolist[RankType.Guild].list[0].Type);
        Press("group3");
        Assert.Equal(39, RankingVo.Instance.dicRankInfolist[RankType.Expedition].list.Count);
        Press("group2");
        Assert.True(Visible("ownTip"));
        OnServer(player => player.State<ArenaState>().Points = 700);
        Press("group4");
        var board = RankingVo.Instance.dicRankInfolist[RankType.AREAR];
        Assert.Equal(("710", "2", 40), (board.frist.scores, board.my.rank, board.list.Count));
        Press("RankFirst");
        Assert.Equal(4, Find(ChatItem2.Template + "(Clone)").Below<ChatHeroItem>().Count);
    }

    [Fact]
    public void AWinWithAnUnbrokenComboStandsOnTheLevelsBoard()
    {
        GrownRoleInTheWorld(10, wonThrough: 0);
        EnterLevel(1001);
        Assert.True(FightOut());
        Until(() => Visible("btnContinue"));
        Tap("m_BattleWinerPage/feats");
        Play(3);
        Assert.StartsWith("Drummer:  排名:  1    连击数:  ",
            Find("sheet").Below<Label>().ConvertAll(label => label.Text).Find(text => text.Contains("Drummer")));
        Assert.StartsWith("自己:  排名:  1    连击数:  ", TextOf("myRankItem3"));
    }

    // Foes below the player's level are raised to it.
    [Fact]
    public void AFloorIsWonWithHandicapsThenPaysItsScoreAndCanBeSwept()
    {
        GrownRoleInTheWorld(Age);
        OnServer(FullGrowth.Give);
        ReturnToTheWorld();
        OpenDoor(entry => entry.View == 208);
        Press("floor1/m_LevelImage");
        Press("m_StartBtn");
        Assert.False(Visible("btnStart"));
        Press($"handicap{MoreLife}");
        Press($"handicap{MuchMoreLife}");
        Press("m_StartBtn");
        Press("btnStart");
        UntilTheFightBegins();
        var plainLife = 0.0;
        using (var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts")))
        {
            var foes = tables.Row("levels", FirstFloor)!.Groups("MonstersId", ',', '|');
            plainLife = foes.Sum(foe => tables.Row("foe_attributes", foe[0] * 1000 + Age)!.Int("Hp"));
        }
        Assert.Equal(1.5, FoeLife / plainLife, 1);
        for (var hand = new Random(1); Verdict == null;) Drummer.Steady.PlayBar(this, hand);
        Assert.True(Verdict);
        Until(() => Visible("btnContinue"));
        Assert.Equal(("0", "3"), (TextOf("beforeTopScore"), TextOf("currentTopScore")));
        ContinueHome();
        Play(2);
        Shoot("floor-home");
        Stage.Press("Return");          // closes what the skipped pages left to be shown
        Assert.Equal(0, LevelSelectModelVo.Instance.maxHellLevelId);

        var embers = BagVo.Instance.GetGoodsNum(Ember);
        TapWhenShown("m_GoodFrame");
        Play(0.5f);
        Assert.Equal(embers + 3 + 5, BagVo.Instance.GetGoodsNum(Ember));

        ReturnToTheWorld();
        Assert.Equal((3, 3, ReceiveState.Received), (Floor.highestIntegral, Floor.CurrentIntegral, Floor.IntegralRewards[2].state));
        Assert.Equal((true, false), (TrialManager.Instance.TrialCanSweep, RedPointManager.IsLit(RedPointType.TrialMainBtn)));
        OpenDoor(entry => entry.View == 208);
        var stamina = RoleManager.Instance.GetPower();
        Press("floor1/m_SweepBtn");
        Press("btnSweep");
        Find(SweepTimesPanel.Template + "(Clone)").Send("OnAdd");
        Press("btnConfirmSweep");
        Assert.Equal((embers + 10, stamina - 20), (BagVo.Instance.GetGoodsNum(Ember), RoleManager.Instance.GetPower()));
        Press("btnSweepDone");
        CloseWindow(Find(SweepPanel.Template + "(Clone)"));

        Press("floor1/m_LevelImage");
        Press("m_RankBtn");
        Press("myTrialItem/btnLineUp");
        Assert.Equal(2, Find("m_SkillGrid").Children.Count);
    }

    [Fact]
    public void ARewardWhoseAnswerComesLateIsTakenFromItsOwnFloor()
    {
        GrownRoleInTheWorld(Age);
        var floors = TrialManager.Instance.TrialLevelOrder.Take(2).ToList();
        OnServer(player =>
        {
            foreach (var floor in floors) player.State<TrialState>().Of(floor.levelID).Best = 5;
        });
        ReturnToTheWorld();
        OpenDoor(entry => entry.View == 208);
        Press("floor1/m_LevelImage");
        Lateness = 0.7f;
        Tap("m_GoodFrame");
        Stage.Press("Escape");
        Play(0.3f);
        Tap("floor2/m_LevelImage");
        Until(() => BagReceive.IsBusy);
        var states = TrialManager.Instance.TrialLevelOrder.Take(2).Select(floor => floor.IntegralRewards[0].state);
        Assert.Equal([ReceiveState.Received, ReceiveState.CanReceive], states);
    }

    [Fact]
    public void TheLineUpAfterALostFloorLiesOverTheTrial()
    {
        GrownRoleInTheWorld(60);
        OpenDoor(entry => entry.View == 208);
        Press("floor1/m_LevelImage");
        Press($"handicap{MoreLife}");
        Press("m_StartBtn");
        Press("btnStart");
        UntilTheFightBegins();
        Assert.True(PVEManager.Instance.ClaimVerdict());
        PVEManager.Instance.PopUpFailure();
        Until(() => Visible("btnPartners"));
        Play(0.5f);
        Press("btnPartners");
        UntilInTheCity();
        Play(1);
        Shoot("trial-line-up");
        Assert.NotEqual(Find("m_StartBtn"), Stage.Under(Stage.ScreenPoint(Find("m_StartBtn"))));
        Stage.Press("Escape");
        Play(0.5f);
        Shoot("trial-again");
        Assert.True(Visible("m_StartBtn"));
    }

    [Fact]
    public void AFloorThatIsBegunAnewComesBackAndLeavesTheCampaignWhereItWas()
    {
        GrownRoleInTheWorld(38);
        var chapter = LevelSelectModelVo.Instance.getCurChapterId();
        OpenDoor(entry => entry.View == 208);
        Press("floor1/m_LevelImage");
        Press($"handicap{MoreLife}");
        Press($"handicap{PuffedUp}");
        Press("m_StartBtn");
        Until(() => Visible("btnStart"));
        var told = FightCardVo.FoesOf(LevelSelectModelVo.Instance.GetCurrentLevelDBNode()!).ConvertAll(foe => (float)foe.maxLife);
        Press("btnStart");
        UntilTheFightBegins();
        Assert.Single(Fight.enemys, foe => foe.mEntity!.getSkillsList().Contains(PuffedUp));
        Assert.Equal(told.Order(), Fight.enemys.Select(foe => (float)foe.foeControl!.foeData!.attribute_FoeData!.maxLife).Order());
        Stage.Press("P");
        Play(0.5f);
        Find(UIConfig.BattlePause + "(Clone)").Send("OnReStartFightClick");
        Until(() => Visible("btnStart"));
        Play(0.5f);
        Assert.Equal(FirstFloor, LevelSelectModelVo.Instance.getCurrentLevelId());

        UIManager.Instance.GetPanel(UIConfig.BattleConfig)!.OnClose();
        Play(0.2f);
        UIManager.Instance.GetPanel(UIConfig.TrialDetailsPanel)!.OnClose();
        Assert.Equal((chapter, null), (LevelSelectModelVo.Instance.getCurChapterId(), TrialManager.Instance.InBattle));
        Assert.True(Visible("floor1"));
    }

    [Fact]
    public void AWonChallengeTakesTheRivalsPlaceAndGivingUpTakesNone()
    {
        GrownRoleInTheWorld(42);
        OnServer(FullGrowth.Give);
        ReturnToTheWorld();
        OpenDoor(entry => entry.View == 30);
        Assert.Equal((41, 4), (Ladder.rank, Ladder.enemyList.Count));
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_Challenge, 900040);
        UntilToast("十二名");

        var wanted = Challenge();
        Until(() =>
        {
            if (Visible("ReliveBtn")) Stage.Press("F");
            else if (Beat.IsPlaying && Beat.IsPlayers(0)) Drum(AnswerTheCall());
            return Visible("btnBack");
        }, seconds: 140, "the result");
        Play(0.5f);
        GoBack();
        Play(1);
        Assert.Equal(($"{wanted}", "4/5"), (TextOf("place"), TextOf("challenges")));

        Challenge();
        for (var march = 0; march < 4; march++) Drum(Pad.March);
        Assert.True(Army(RoleProbe.Instance.mTeam1).Max(own => own.X) < Army(RoleProbe.Instance.mTeam2).Min(rival => rival.X),
            "The armies meet.");
        DispatchMethod.dispatchEvent(BattleUiEvents.CS_Request_dorpExpedition);
        Until(() => Visible("lost"));
        GoBack();
        Play(1);
        Press("btnStrategy");
        Press("DefensiveStrategyItem_3");
        Press("btnUse");
        Press("btnPay");
        Assert.Equal(10, Coins);

        ReturnToTheWorld();
        OpenDoor(entry => entry.View == 30);
        Press("btnPay");
        Assert.Equal((wanted, 2, 10, 3), (Ladder.rank, Ladder.challengeTimes, Coins, RoleManager.Instance.GetAttrValue("PLAYER_AI_ID")));
        Press("btnRecords");
        Assert.Equal([false, true], ExpeditionVo.Instance.GetExpeditionBattleRecordInfo().Select(record => record.isWin));
        CloseWindow(Find("ExpeditionBattleRecord@01(Clone)"));
        Press("btnRules");
        Assert.EndsWith($"{wanted}", TextOf("current"));
    }

    [Fact]
    public void TheRivalOnTheCardIsChallengedAlsoWhenAnothersCardArrives()
    {
        GrownRoleInTheWorld(42);
        OpenDoor(entry => entry.View == 30);
        var rivals = Find("rivals").Below<ExpeditionItem>();
        Lateness = 0.6f;
        foreach (var rival in rivals.Take(2))
        {
            Tap(rival.Node);
            Play(0.3f);
        }
        Play(1);
        Assert.Equal(rivals[0].playerName.Text, Find(ExpeditionPersonal.Template + "(Clone)").Get<ExpeditionPersonal>()!.playerName.Text);
        Tap("btnChallenge");
        Play(0.1f);
        Assert.Equal(rivals[0].m_info.ownerID, Sent(CompetitionEvents.CS_Request_Challenge).Single().Values[^1]);
    }

    [Fact]
    public void ACardDoesNotOpenOnceThePageThatAskedForItIsClosed()
    {
        GrownRoleInTheWorld(42);
        OpenDoor(entry => entry.View == 30);
        Lateness = 0.6f;
        Tap(Find("rivals").Below<ExpeditionItem>()[0].Node);
        Stage.Press("Escape");
        Play(1);
        Assert.Null(UIManager.Instance.GetPanel(ExpeditionPersonal.Template));
    }

    /// <summary>Challenges the nearest rival and waits for the first beat; answers that rival's place.</summary>
    private int Challenge()
    {
        Tap(Find("rivals").Children[0]);
        Play(0.5f);
        Tap("btnChallenge");
        Until(() => Visible(ExpeditionReadyView.Template + "(Clone)"));
        Until(() => Beat.IsPlaying);
        return ExpeditionVo.Instance.m_ExpeditionPersonalInfo.curRank;
    }

    private void OpenDoor(Func<CityEntry, bool> which)
    {
        Play(1);                        // the plaque of a completed feat covers the doors for a moment
        Until(() => !UIManager.Instance.HasView(UIBaseType.AchieveComplete));
        TapWhenShown("openNavigation");
        Play(0.3f);
        Tap(Find("Unfold").Below<CityEntry>().Single(which).Node);
        Play(0.5f);
    }

    private void Press(string path)
    {
        Tap(path);
        Play(0.5f);
    }
}
