using Lantern.Server;

namespace Lantern.Game.Tests;

public class ArenaTests : ArenaPlayThrough
{
    private const int LanternsOut = 1, TimeUp = 2, GaveUp = 3, CountedOut = 4;

    private static int Points => ArenaModelVo.Instance.arenaScore;
    private static int Coins => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN);
    private static int FightsUsed => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_TIMES);
    private static RoleProbe Sides => RoleProbe.Instance;

    [Fact]
    public void DrumsWinAFightWhichRaisesTheTierAndPaysOnce()
    {
        NewContender(points: 90);
        var gems = RoleManager.Instance.GetMoney();
        Tap("openNavigation");
        Play(0.3f);
        Tap(Find("Unfold").Below<CityEntry>().Single(entry => entry.View == 9).Node);
        Play(0.1f);
        EnterTheRing();

        var result = FightTheRobot(AnswerTheCall);
        Assert.Equal((PVPBattleResultBaseInfo.Win, LanternsOut, 4), (result.result, result.endtype, result.mscore));
        Assert.Equal(("+25", $"{result.mscore} : {result.tscore}"), (TextOf("mChangeJingjiScore"), TextOf("knockOuts")));
        Assert.Equal(4, Find(UIPVPBattleResultProc.Template + "(Clone)").Below<ChatHeroItem>().Count);

        Tap("btnBack");
        Until(() => Visible("m_curRankName"));
        Play(1);
        Assert.IsType<FightSceneModel>(SceneManager.curScene);
        Assert.Equal(("[b]茶馆", "arena_rank_2"), (TextOf("m_curRankName"), Find("m_effect").Get<Picture>()!.Name));
        Tap(UI_PVPRankUpgradeView.Template + "(Clone)");
        RoleManager.Request(BattleUiEvents.CS_ExitArena);
        GoBack();

        Assert.Equal((115, 10 + 40, gems + 20, 1), (Points, Coins, RoleManager.Instance.GetMoney(), FightsUsed));
        Assert.EndsWith("4/5", TextOf("fights"));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7)]
    public void WhoeverAnswersTheCallsWinsInEveryTierAndWhoeverOnlyAttacksLoses(int tier)
    {
        NewContenderOfTier(tier);
        OnServer(player => player.Did(Deed.ArenaFight, 3));
        OpenArena();
        EnterTheRing();
        var began = Now.Game;
        Assert.Equal(tier >= 3, RoleProbe.Instance is { myTower: not null, enemyTower: not null });
        Assert.Equal(PVPBattleResultBaseInfo.Win, FightTheRobot(AnswerTheCall).result);
        Assert.InRange(Now.Game - began, 20, 125);
        LeaveTheRing();
        Play(1.5f);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.weatherSoundClip));

        // Luck wins one such fight in twenty, so two of four decide.
        for (var (lost, won) = (0, 0); lost < 2;)
        {
            EnterTheRing();
            if (FightTheRobot(() => Pad.Attack).result == PVPBattleResultBaseInfo.Loss) lost++;
            else Assert.True(++won < 3, "Attacks alone have won three times.");
            LeaveTheRing();
            Play(1.5f);
        }
        Assert.Empty(Errors);
    }

    [Theory, InlineData(0, 0.7f), InlineData(3, 1)]
    public void RivalsAreWeakInTheFirstFightsAndThenAsStrongAsThePlayersArmy(int fightsBefore, float share)
    {
        NewContenderOfTier(1);
        OnServer(player => player.Did(Deed.ArenaFight, fightsBefore));
        OpenArena();
        EnterTheRing();
        OnServer(player =>
        {
            var power = Bouts.Of(player)!.Sides.Select(side => side.Troops.Sum(troop =>
                2 * troop.Figure.Number("ROLE_AT") + troop.Vitals.maxLife / 10 + troop.Figure.Number("ROLE_DF"))).ToList();
            Assert.InRange(power[1] / power[0], share - 0.1f, share + 0.1f);
        });
    }

    [Theory]
    [InlineData("attack", Pad.Attack, Pad.Defend, true)]
    [InlineData("attack", Pad.Attack, Pad.Defend, false)]
    [InlineData("break", Pad.Defend, Pad.Attack, true)]
    public void AnAnswerDrummedAfterTheCallIsTakenUpBeforeTheBlowAndTheRobotSaysSo(string call, string wrong, string right, bool oneButton)
    {
        NewContender();
        PianoInputVo.ChooseLayout(oneButton);
        OpenArena();
        EnterTheRing();
        OnServer(player =>
        {
            foreach (var troop in Bouts.Of(player)!.Sides.SelectMany(side => side.Troops))
                troop.Vitals.Traits.Hp = troop.Vitals.maxLife = 1e6f;
        });
        var open = LossAfter(wrong, "open", answers: 0);
        Assert.InRange(LossAfter(right, "answered", answers: 1), 0, 0.7f * open);

        float LossAfter(string answer, string reply, int answers)
        {
            Until(() => RobotCalls == call, seconds: 60);
            var (before, blows) = (Life(), RobotCall.Blows);
            Play(1);
            Drum(oneButton ? answer : Drummer.Drums[answer]);
            Until(() => RobotCall.Blows.All > blows.All);
            Assert.True(Visible(reply));
            Assert.Equal((blows.All + 1, blows.Answered + answers), RobotCall.Blows);
            Play(0.6f);
            return before - Life();
        }

        float Life()
        {
            var life = 0f;
            OnServer(player => life = Bouts.Of(player)!.SideOf(player).Troops.Sum(troop => troop.Vitals.Traits.Hp));
            return life;
        }
    }

    // The player may call a robot's weather before the robot does.
    [Theory]
    [InlineData("sun", 900101, true)]
    [InlineData("rain", 900201, true)]
    [InlineData("snow", 900301, false)]
    [InlineData("thunder", 900401, false)]
    public void AWeatherHelpsTheArmyThatCallsItOrHarmsTheOther(string weather, int gift, bool helps)
    {
        NewContender(points: 150);
        OpenArena();
        EnterTheRing();
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        OnServer(player =>
        {
            var robot = Bouts.Of(player)!.Sides[1];
            robot.Leader.Figure["PLAYER_BIG_SKILL"] = player.Realm.Tables.Rows("skills")
                .First(row => row.Text("ChangeWeatherPrefabName").StartsWith(weather)).Id;
            robot.UltimateUntil = -60;          // it has rested since
            Bouts.Of(player)!.ChangeWeather(player);
        });
        Play(2);
        foreach (var caller in new[] { Sides.team1Code, Sides.team2Code })
        {
            OnServer(player => Units(player).ForEach(unit =>
            {
                unit.Held.ToList().ForEach(buff => unit.End(buff, null));
                unit.Vitals.Traits.Hp = unit.Vitals.maxLife / 2;
            }));
            var called = ChangeWeather.Standing.Single().MyTransform!.Get<Role>()!;
            called.Vo.team = caller;
            called.mRoleBaseAI!.mPlayAction((int)RoleState.Action, true);
            Settle();
            var reached = helps == (caller == Sides.team1Code) ? 0 : 1;
            OnServer(player => Assert.Equal(Bouts.Of(player)!.Sides[reached].Troops, Units(player).FindAll(HasGift)));
            Play(2.5f);
        }

        static List<Combatant> Units(Player player) => [.. Bouts.Of(player)!.Sides.SelectMany(side => side.Troops)];

        // The rain's gift does not stay: it gives life back.
        bool HasGift(Combatant unit) => unit.Held.Any(buff => buff.Row.Id == gift) || unit.Vitals.Traits.Hp > unit.Vitals.maxLife / 2;
    }

    // The sun strengthens its army for ten seconds as it comes, and its lamps are lit again after three commands.
    [Fact]
    public void ASunThatIsCalledAtOnceStrengthensItsArmyForAsLongAsALaterOne()
    {
        const int Gift = 900101;
        NewContender(points: 150);
        OpenArena();
        EnterTheRing();
        OnServer(player =>
        {
            var (bout, own) = (Bouts.Of(player)!, Bouts.Of(player)!.SideOf(player));
            foreach (var troop in bout.Sides.SelectMany(side => side.Troops)) troop.Vitals.Traits.Hp = troop.Vitals.maxLife = 1e6f;
            own.Leader.Figure["PLAYER_BIG_SKILL"] =
                player.Realm.Tables.Rows("skills").First(row => row.Text("ChangeWeatherPrefabName").StartsWith("sun")).Id;
            own.UltimateUntil = own.CallsUltimateUntil = bout.Clock + 3;
            bout.ChangeWeather(player);
        });
        while (WeatherOnClick.FirstOnStage() == null) Drum(Pad.Attack);
        var greeting = Ends();
        Drum(Pad.Weather);
        Assert.InRange(Ends() - greeting, 3, 10);

        float Ends()
        {
            var ends = 0f;
            OnServer(player => ends = Bouts.Of(player)!.SideOf(player).Troops
                .Min(troop => troop.Held.Single(buff => buff.Row.Id == Gift).EndsAt));
            return ends;
        }
    }

    [Fact]
    public void AutomaticDrumsCallAFallenArmyBackAndGoOn()
    {
        NewContenderOfTier(3);
        OpenArena();
        EnterTheRing();
        DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
        OnServer(player => Bouts.Of(player)!.SideOf(player).Standing.ToList().ForEach(own => own.Vitals.ChangeLife(-own.Vitals.maxLife)));
        Until(() => Army(RoleProbe.Instance.mTeam1).Count == 0);
        Until(() => Army(RoleProbe.Instance.mTeam1).Count > 0, seconds: 10);
        var commands = GameData.pianoController!.theSameActionTime;
        Until(() => GameData.pianoController!.theSameActionTime > commands, seconds: 8);
        Assert.True(BattleUIView.isAutoFight);
    }

    [Fact]
    public void WhoStudiesWhenTheFightBeginsIsCalledFromTheBooks()
    {
        NewContender();
        OpenArena();
        Tap("btnMatch");
        StudyModule.gotoLocalQuestion();
        TipsTeacher.Open("lantern", "", 0);
        ResourcesManager.Load(TipsRepeat.tipsRepeat);
        TipsShovel.Ask();
        Tips.CreateTipsBox(() => { }, "More room?");
        Tips.CreateTipsGoods(GoodsVO.Of(GoodsID.Gold, 5));
        Play(0.1f);
        UIBaseType[] popups = [UIBaseType.QuestionView, UIBaseType.TipsChapter, UIBaseType.TipsBox, UIBaseType.TipsGoodS];
        Assert.All(popups, popup => Assert.True(UIManager.Instance.HasView(popup)));
        Until(() => Visible(ArenaReadyPanel.Template + "(Clone)"));
        Assert.DoesNotContain(popups, UIManager.Instance.HasView);
        Assert.False(TipsTeacher.curr.Alive());
        Assert.Empty(Stage.Root.Below<TipsRepeat>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnIdleArmyFallsGetsUpOnceAndLosesAndThePlayerIsToldToDrum()
    {
        NewContender(points: 50);
        OpenArena();
        EnterTheRing();
        Until(() => TextOf("notes").StartsWith("每轮敲一个口令"), seconds: 20);

        Until(() => Visible("deadDes"), seconds: 80);
        Assert.Empty(Army(Sides.mTeam1));
        Until(() => Visible("ReliveBtn"));
        Tap("ReliveBtn");
        Play(2);
        Assert.Equal(("1", 0), (TextOf("Num"), Army(Sides.mTeam1).Count));
        Tap("btnReplace");
        Play(1.2f);
        var formation = Find("m_UIGrid_IntoBattle").Above<BattleQueueView>()!;
        formation.m_QueueItemMap[1].OnClick();
        formation.OnConfirm();
        Play(0.5f);
        Stage.Press("Return");
        Play(1);
        Tap("ReliveBtn");
        Play(1);
        Assert.Equal([1], Army(Sides.mTeam1).Select(unit => unit.roleHpPersent));

        var result = FightTheRobot(() => null);
        Assert.Equal((PVPBattleResultBaseInfo.Loss, LanternsOut, "-10"), (result.result, result.endtype, TextOf("mChangeJingjiScore")));
        Assert.StartsWith("好多拍子空着", TextOf("advice"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFallenArmyGetsUpAfterABreakThatNobodyHasNoticed()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        Until(() => Visible("deadDes"), seconds: 80);
        BreakTheLine(seconds: 1);
        Until(() => Visible("ReliveBtn") && Find("ReliveBtn").Get<Button>()!.Enabled);
        Stage.Press("F");
        Play(1);
        Assert.NotEmpty(Army(Sides.mTeam1));
    }

    // After a long break, the client's clock is ahead of the fight's.
    [Fact]
    public void AFallenArmyThatIsCalledTooSoonGetsUpWhenItMay()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        Until(() => Visible("deadDes"), seconds: 80);
        Ask(BattleUiEvents.CS_Relive);
        Assert.Empty(Army(Sides.mTeam1));
        Until(() => Army(Sides.mTeam1).Count > 0, seconds: 7);
    }

    [Fact]
    public void AnArmyThatStaysDownIsCountedOut()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        Until(() => Visible("deadDes"), seconds: 80);
        TapWhenShown("btnReplace");
        var drums = GameData.pianoController!.mInputDataCount;
        var drummed = drums.DrummedSeconds;
        Until(() => Visible("m_UIGrid_IntoBattle") && TextOf("m_timeLeft") == "还剩 9", seconds: 20);
        Shoot("counted-out");
        Tap("btnUltimate");
        Until(() => Settlement != null, seconds: 12);
        Play(0.1f);
        Assert.Equal((CountedOut, drummed), (Settlement!.endtype, drums.DrummedSeconds));
        Assert.False(Visible("ReliveBtn") || Visible("m_UIGrid_IntoBattle") || UIManager.Instance.GetPanel(SpecialSkillView.PATH) != null);
    }

    [Fact]
    public void GivingUpCostsPointsAndLeavesTheGameFitForTheNextFightAndForLevels()
    {
        NewContender(points: 50);
        OpenArena();
        for (var fight = 1; fight <= 2; fight++)
        {
            EnterTheRing();
            Drum(Pad.Attack);
            Until(() => Army(Sides.mTeam2).Exists(unit => unit.roleHpPersent < 1));
            Tap("pause");
            TapWhenShown("btnSurrender");
            Assert.Equal(GaveUp, FightTheRobot(() => null).endtype);
            GoBack();
            Assert.Equal((50 - 10 * fight, 0), (Points, Coins));
        }

        Tap("close");
        EnterLevel(1001);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false, PVPBattleResultBaseInfo.Draw, 0)]
    [InlineData(true, PVPBattleResultBaseInfo.Win, 25)]
    public void WhenTimeIsUpTheKnockOutsDecide(bool leads, int outcome, int points)
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        Until(() => Army(Sides.mTeam2).Count == 2);
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        Play(8);
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        while (leads && Army(Sides.mTeam2).Count == 2) Drum(Pad.Attack);

        // An army without commands still strikes now and then.
        OnServer(player => Bouts.Of(player)!.Sides[0].Troops.ForEach(own => own.Vitals.Traits.Hp = own.Vitals.maxLife = 1e7f));
        Lateness = 0.5f;
        Until(() => Settlement != null, seconds: 120);
        Assert.Equal("00:00", TextOf("leftTime"));
        Assert.InRange(Sent(CompetitionEvents.CS_GetHasTime).Count, 2, 30);
        Assert.Equal((outcome, TimeUp, points), (Settlement!.result, Settlement.endtype, Points));
    }

    [Fact]
    public void AnArmyThatComesHomeAfterTheVerdictStrikesNoMore()
    {
        NewContender(points: 250);
        OpenArena();
        EnterTheRing();
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        OnServer(player => Bouts.Of(player)!.Sides[1].Troops.ForEach(rival => rival.Vitals.ChangeLife(-rival.Vitals.maxLife)));
        Drum(Pad.March);
        Until(() => TryPress(Pad.Attack));
        OnServer(player =>
        {
            Bouts.Of(player)!.Sides[1].RisesAt = 0;
            Bouts.Of(player)!.Advance();
        });
        Play(0.55f);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.AttackBack, own.mRoleState));
        RoleManager.Request(BattleUiEvents.CS_ExitArena);
        Play(2);
        Assert.NotNull(Settlement);
        Assert.Empty(Sent(SkillsEvents.CS_SkillAttackOne));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void AServerThatEndsLeadsBackToTheArenaAndCountsAsGivingUp(float secondsOnTheMap)
    {
        NewContenderOfTier(1);
        OpenArena();
        Tap("btnMatch");
        Until(() => SceneManager.curScene is FightSceneModel);
        Play(secondsOnTheMap);

        StopServer();
        StartServer();
        Until(() => SceneManager.curScene is MainSceneModel, seconds: 30);
        UntilInTheCity();
        Play(1);
        Assert.Equal((40, 0, 1), (Points, Coins, FightsUsed));

        EnterTheRing();
        Assert.Equal(PVPBattleResultBaseInfo.Win, FightTheRobot(AnswerTheCall).result);
    }

    [Fact]
    public void AFightWaitsForABrokenConnection()
    {
        NewContenderOfTier(1);
        var arrivals = Sent(WorldEvents.CS_PlayerLoaded).Count;
        OpenArena();
        EnterTheRing();
        Until(() => TextOf("leftTime").StartsWith("01:5"));
        ArenaModelVo.Instance.SetPVPTime(20);       // the connection comes back after the fight's time is up
        BreakTheLine(seconds: 30);
        Until(() => Now.Scale > 0);
        Play(3);
        Assert.StartsWith("01:", TextOf("leftTime"));
        Assert.Equal(PVPBattleResultBaseInfo.Win, FightTheRobot(AnswerTheCall).result);
        Assert.Equal(arrivals, Sent(WorldEvents.CS_PlayerLoaded).Count);
    }

    [Fact]
    public void DuringTheSearchNothingBehindItTakesATap()
    {
        NewContender();
        OpenArena();
        Tap("btnMatch");
        foreach (var behind in new[] { "btnShop", "m_mainInfo/close" })
            Assert.Equal("m_arenaSearchPanel", Stage.Under(Stage.ScreenPoint(Find(behind)))!.Name);
    }

    [Fact]
    public void TheNamesOfOthersWhoWaitNeverCoverEachOther()
    {
        NewContender();
        OpenArena();
        Tap("btnMatch");
        Play(0.1f);
        Skip(TimeSpan.FromSeconds(-5));         // a search lasts two and a half seconds longer for some than for others
        Until(() =>
        {
            var names = Stage.Root.Below<ArenaMatchItem>().ConvertAll(name => name.Node.Get<Picture>()!);
            foreach (var (name, next) in names.Zip(names.Skip(1)))
            {
                var way = name.Node.Position - next.Node.Position;
                Assert.True(Math.Abs(way.X) >= name.Width || Math.Abs(way.Y) >= name.Height, $"{name.Node.Position} {next.Node.Position}");
            }
            return names.Count == 4;
        });
    }

    [Fact]
    public void NoRivalIsFoundBehindTheLockAfterACancelOrBeyondTheDaysFights()
    {
        NewContender(level: 14);
        Assert.True(ModulesManager.Instance.IsLock(9, tips: false));
        OpenArena();
        SearchInVain();

        OnServer(player => player.Profile.Level = 22);
        SearchInVain(() => TapWhenShown("btnCancel"));
        Assert.Equal(0, FightsUsed);

        EnterTheRing();
        OnServer(player => player.State<ArenaState>().Fights = 5);
        RoleManager.Request(BattleUiEvents.CS_ExitArena);
        FightTheRobot(() => null);
        GoBack();
        SearchInVain(() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_MatchingStart));

        Skip(TimeSpan.FromDays(1));
        Until(() => TextOf("fights").EndsWith("5/5"));
        EnterTheRing();

        void SearchInVain(Action? meanwhile = null)
        {
            Tap("btnMatch");
            meanwhile?.Invoke();
            Play(9);
            Assert.IsType<MainSceneModel>(SceneManager.curScene);
            Assert.False(Visible("btnCancel"));
        }
    }

    [Fact]
    public void JumpDodgeAndUltimateReachTheServersFight()
    {
        const int arena = 51;
        NewContender(level: 15);
        OnServer(player => player.State<UnlockState>().Shown.Add(arena));
        OpenArena();
        EnterTheRing();

        var (front, back) = (Army(Sides.mTeam1).MaxBy(unit => unit.X)!, Army(Sides.mTeam1).MinBy(unit => unit.X)!);
        Chance.Seed(4);                 // with these dice, the rivals strike the front
        Drum(Pad.Jump);
        Until(() => back.roleHpPersent < 1, seconds: 40);
        Assert.True(back.X > front.X);
        Assert.Equal(1, front.roleHpPersent);

        // It has to last until its ultimate.
        OnServer(player => Bouts.Of(player)!.SideOf(player).Troops.ForEach(own => own.Vitals.Traits.Hp = own.Vitals.maxLife *= 5));
        var place = back.X;
        for (var bar = 0; !PianoInputController._IsdazhaoEnable; bar++)
        {
            Assert.Null(Settlement);
            Drum(bar % 3 == 0 ? Pad.Dodge : Pad.Defend);
        }
        Assert.False(back.isDead());
        Until(() => back.mRoleState.IsAtRest());
        Assert.Equal(place, back.X, 1);

        var rivals = Army(Sides.mTeam2).ConvertAll(unit => (unit.Vo, Life: unit.Vo.currentHp));
        Drum(Pad.Ultimate);
        Until(() => !PianoInputController._IsdazhaoEnable && rivals.TrueForAll(rival => rival.Vo.currentHp < rival.Life));
    }

    [Fact]
    public void DefendingSoftensAnAttackAndStrikesBack()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        var (own, foe) = (Army(Sides.mTeam1)[0], Army(Sides.mTeam2)[0]);
        var plain = LossFrom(RoleState.Attack, against: RoleState.Attack);
        Assert.Equal(1, foe.roleHpPersent);
        Assert.InRange(LossFrom(RoleState.Attack, against: RoleState.Fanji), 1, 0.6f * plain);
        Assert.True(foe.roleHpPersent < 1);
        Assert.InRange(LossFrom(RoleState.PoFang, against: RoleState.Fanji), 1.35f * plain, 3 * plain);

        float LossFrom(RoleState blow, RoleState against)
        {
            Skip(TimeSpan.FromSeconds(2));          // a unit strikes once in a bar
            var life = own.Vo.currentHp;
            ActionReport.Send(ActorsEvents.CS_ROLE_NORMAL_ACT, [foe.Vo.id, (int)blow]);
            ActionReport.Send(ActorsEvents.CS_ROLE_NORMAL_ACT, [own.Vo.id, (int)against]);
            SkillManager.getInstance.skillAttackOne(foe.Vo.id, foe.mSkills.Keys.First(), [own.Vo.id], 0, 1);
            Settle();
            return life - own.Vo.currentHp;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    [InlineData(0.9f)]
    public void AMarchEndsBeforeRivalsWhoComeBackFromADodge(float secondsLater)
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        Until(() => Sides.mTeam2.TrueForAll(rival => rival.mRoleState.IsAtRest()));
        Sides.mTeam2.ForEach(rival => rival.mRoleBaseAI!.mDodge());
        Play(secondsLater);
        Sides.mTeam1.ForEach(own => own.mRoleBaseAI!.mMove(0, true));
        Play(3);
        Assert.InRange(Army(Sides.mTeam2).Min(rival => rival.X) - Army(Sides.mTeam1).Max(own => own.X), 150, 170);
    }

    [Fact]
    public void AnUltimateKeepsItsGaugeFullWhileTheRivalsAreDown()
    {
        FellTheRivals();
        OnServer(player => Bouts.Of(player)!.Sides[0].Energy = Side.FullEnergy);
        Until(() => PianoInputController._IsdazhaoEnable);
        Drum(Pad.Ultimate);
        Assert.True(Sides.mTeam1.Exists(own => own.IsOutOfReach));
        Play(2);
        Assert.Equal((Side.FullEnergy, false), (Read(player => Bouts.Of(player)!.Sides[0].Energy), BattleUIView.isDazhao));
    }

    [Fact]
    public void AMarchToTheTowerEndsBeforeTheNextCommand()
    {
        FellTheRivals();
        Drum(Pad.March);
        Drum(Pad.Defend);
        Assert.All(Army(Sides.mTeam1), own => Assert.Equal(RoleState.Fanji, own.mRoleState));
    }

    [Fact]
    public void AMarchWithoutRoomEndsBeforeTheNextCommand()
    {
        NewContender(points: 250);
        OpenArena();
        EnterTheRing();
        DispatchMethod.dispatchEvent(UIRobotFightProc.mStopAutoFight);
        foreach (var command in (string[])[Pad.March, Pad.Defend, Pad.March, Pad.Attack]) Drum(command);
        Assert.All(Army(Sides.mTeam1), own => Assert.True(own.mRoleState is RoleState.Attack or RoleState.Skill, $"{own.mRoleState}"));
    }

    /// <summary>Enters the ring with towers, where the rivals fall at once and stay down.</summary>
    private void FellTheRivals()
    {
        NewContender(points: 250);
        OpenArena();
        EnterTheRing();
        OnServer(player => Bouts.Of(player)!.Sides[1].Troops.ForEach(rival => rival.Vitals.ChangeLife(-rival.Vitals.maxLife)));
        Until(() => Read(player => Bouts.Of(player)!.Sides[1].RisesAt) != null);
        OnServer(player => Bouts.Of(player)!.Sides[1].RisesAt += 20);
    }

    // An army that has just dodged is out of breath.
    [Fact]
    public void ASecondDodgeInARowIsNoAnswer()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        Until(() => RobotCalls is "attack" or "break", seconds: 60);
        var blows = RobotCall.Blows.All;
        Drum(Pad.Dodge + Pad.Dodge);
        Until(() => RobotCall.Blows.All > blows);
        Assert.True(Visible("open"));
    }

    // Its tree asks for the ultimate in two places: before the fever, and in it.
    [Fact]
    public void EveryUltimateThatARobotCallsStrikes()
    {
        NewContender(points: 650);
        OpenArena();
        EnterTheRing();
        OnServer(player =>
        {
            foreach (var troop in Bouts.Of(player)!.Sides.SelectMany(side => side.Troops))
                troop.Vitals.Traits.Hp = troop.Vitals.maxLife = 1e8f;
        });
        for (var times = 0; times < 2; times++)
        {
            Until(() => RobotCalls == "ultimate", seconds: 60);
            Until(() => RobotCalls != "ultimate");
            Play(2);
            Assert.True(Read(player => Bouts.Of(player)!.Sides[1].UltimateUntil > Bouts.Of(player)!.Clock));
        }
    }

    [Fact]
    public void TheServerTakesNoHitThatAUnitCannotDeal()
    {
        NewContender();
        OpenArena();
        EnterTheRing();
        var (leader, own, foe) = (Sides.ccLeader!, Army(Sides.mTeam1)[0], Army(Sides.mTeam2)[0]);
        var (attack, foreign) = (own.mSkills.Keys.First(), leader.mSkills.Keys.First());

        Report(own, foreign, foe);
        Report(own, attack, Army(Sides.mTeam1)[1]);
        Report(leader, leader.mEntity!.getBigSkill(), foe);
        Assert.All(Army(Sides.mTeam1).Concat(Army(Sides.mTeam2)), unit => Assert.Equal(1, unit.roleHpPersent));

        for (var hit = 0; hit < 3; hit++) Report(own, attack, foe);
        Assert.InRange(foe.roleHpPersent, 0.5f, 0.99f);

        void Report(Role source, int skill, Role target)
        {
            SkillManager.getInstance.skillAttackOne(source.Vo.id, skill, [target.Vo.id], 0, 1);
            Settle();
        }
    }
}
