namespace Lantern.Game.Tests;

/// <summary>Each mind of content/templates/battle/roads, given to the foes of level 2001.</summary>
public class MindTests : WalkInLevelTest
{
    private const string Warning = "warning", Coin = "coin";

    private static int Dazing => Enumerable.Range(3011, 34).SelectMany(partner => Enumerable.Range(partner * 100 + 1, 9))
        .First(id => SkillSystem.getInstance.getBuffDBNodeByID(id)?.Action == BuffBase.Dizzy);

    private void EnterWith(string minds, string line = "", string road = "Ring", int playerLevel = 14)
    {
        EnterRoad($"""<include template="Road{road}@01"/>""", $"minds = '{minds}', {line}", playerLevel: playerLevel);
        Play(0.1f);
    }

    /// <summary>The picture that hangs over a foe's head.</summary>
    private static string? SignOver(FoeControl foe) => foe.Node.Find("FoeSign@01(Clone)/picture")?.Get<Picture>()?.Name;

    private static int Skill(FoeControl foe, string name) => foe.foeBehaviorTree!.Var<int>(name)!.Value;

    private static bool Casts(FoeControl foe, string skill) => foe.currentSkill?.skillDBNode?.Id == Skill(foe, skill);

    private void Daze(FoeControl foe)
    {
        foe.AddBuffer(new BufferData(Dazing, 1, 0), Fight.mys[0].foeControl, foe.role, null);
        Until(() => foe.isDizzy);
    }

    private static bool Holds(FoeControl foe, int buff) => foe.foeData!.bufferList.Exists(held => held.bufferID == buff);

    [Theory, InlineData(true, 1.9f), InlineData(false, 3.4f)]
    public void AChargerShowsASignForABarRunsUpStrikesAndWalksHome(bool oneButton, float bar)
    {
        EnterWith("1:Charger");
        PianoInputVo.OneButton = oneButton;
        var foe = Foes[0];
        Until(() => SignOver(foe) == Warning);
        var post = foe.X;
        Play(bar);
        Assert.Equal(post, foe.X);
        Until(() => foe.X < post - 100, seconds: 3);
        Assert.Null(SignOver(foe));
        Assert.True(Casts(foe, "Near"));
        Until(() => foe.X == post, seconds: 6);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AGuardHidesFromTheThirdAttackInARow()
    {
        EnterWith("1:Guard 2:TwoFace");
        var (guard, twoFace) = (Foes[0], Foes[1]);
        Play(6);
        Drum(Pad.Attack);
        Drum(Pad.Attack);
        Until(() => SignOver(guard) == "pad_defend", seconds: 3);
        Assert.False(Holds(guard, Skill(guard, "Guard")));
        Drum(Pad.Attack);
        Until(() => Holds(guard, Skill(guard, "Guard")) && Holds(twoFace, Skill(twoFace, "Guard")), seconds: 3);

        Drum(Pad.Break);
        Until(() => Registry.SuccessPoFanEnemyDefendTimes > 0, seconds: 3);     // a star can ask for it

        WoundTo(twoFace, 0.4f);
        Until(() => SignOver(twoFace) == "raging", seconds: 6);
        Until(() => Casts(twoFace, "Break"), seconds: 6);
        for (var bar = 0; bar < 10 && Registry.SuccessCommonAttackEnemyPoFanTimes == 0; bar++) Drum(Pad.Attack);
        Assert.True(Registry.SuccessCommonAttackEnemyPoFanTimes > 0);
        Assert.Empty(Errors);
    }

    [Fact]
    public void MatesStrikeTogetherABarAfterTheirCaptainsOrder()
    {
        EnterWith("1:Mate 2:Mate 3:Captain", "foes = 'u u E b b'", road: "Order");
        var (mates, captain) = (Foes.Take(2).ToList(), Foes[2]);
        Until(() => mates.TrueForAll(mate => SignOver(mate) == Warning));
        Assert.True(StoryDialogueBubble.Of(captain.role) != null);
        Until(() => mates.TrueForAll(mate => mate.role!.mRoleState == RoleState.Attack), seconds: 2.5f);

        // Without the captain, his mates decide for themselves.
        WoundTo(captain, 0);
        Until(() => mates.Exists(mate => mate.role!.IsResting));
        Until(() => mates.Exists(mate => SignOver(mate) == Warning), seconds: 18);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ALaughJumpsFromFoeToFoe()
    {
        EnterWith("1:Laugher 2:Laugher 3:Laugher");
        var foes = Foes.Take(3).ToList();
        Until(() => foes.Exists(IsLaughing), seconds: 60);
        Until(() => foes.TrueForAll(IsLaughing), seconds: 2.5f);
        Until(() => !foes.Exists(IsLaughing), seconds: 20);      // one who has stopped can catch it again
        Assert.Empty(Errors);

        static bool IsLaughing(FoeControl foe) => SignOver(foe) == "giggling";
    }

    [Fact]
    public void NobodyStrikesASnowmanBeforeItStirs()
    {
        EnterWith("2:Snowman 3:Snowman");
        var (foe, snow) = (Foes[0], Foes.Skip(1).Take(2).ToList());
        Until(() => snow.TrueForAll(unit => unit.isScenery));
        for (var bar = 0; bar < 2; bar++) Drum(Pad.Attack);
        Assert.True(LifeOf(foe).GetLifePercent() < 1);
        Assert.All(snow, unit => Assert.Equal(1, LifeOf(unit).GetLifePercent()));

        WoundTo(foe, 0);
        Until(() => snow.Exists(unit => !unit.isScenery), seconds: 1);
        Until(() => snow.TrueForAll(unit => unit.role!.mRoleState == RoleState.Attack), seconds: 16);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnEchoDoesWhatTheDrummerDidLast()
    {
        EnterWith("1:Echo");
        var foe = Foes[0];
        Play(6);
        Assert.Null(foe.currentSkill);
        foreach (var (key, sign) in new[] { (Pad.Break, "pad_break_defence"), (Pad.Defend, "pad_defend"), (Pad.Attack, "pad_attack") })
        {
            Drum(key);
            Until(() => SignOver(foe) == sign, seconds: 6);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void AStatueMovesOnlyWhileNobodyDrums()
    {
        EnterWith("1:Statue");
        var foe = Foes[0];
        Until(() => foe.X <= 1760);
        Drum(Pad.Defend);
        Play(0.5f);
        var place = foe.X;
        Play(2);
        Assert.Equal((place, true), (foe.X, foe.isPaused));
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Pauseight);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_ResumeFight);
        Assert.True(foe.isPaused, "A stone does not breathe after a pause.");
        Until(() => Casts(foe, "Near"));
        Assert.True(foe.X < 1700);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AThiefDropsSomeOfItsCoinsAndRunsOffWithTheRest()
    {
        EnterWith("1:Thief", road: "Chase", playerLevel: 40);
        var foe = Foes[0];
        LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 20;
        var pool = PVEManager.Instance.enterCopyInfo._coin;
        Until(() => SignOver(foe) == Coin);
        WoundTo(foe, 0.6f);
        Until(() => foe.hasDropGold > 0, seconds: 1);
        Assert.Equal((pool - foe.hasDropGold, foe.hasDropGold), (PVEManager.Instance.enterCopyInfo._coin, VictoryModuleVo.Instance.m_040));
        Assert.False(HasEarned(VictoryType.猎人));
        WoundTo(foe, 0.3f);
        Until(() => HasEarned(VictoryType.猎人), seconds: 1);

        var kills = Registry.totalKillMonster;
        Until(() => foe.isRunAway, seconds: 40);
        Daze(foe);
        Until(() => !foe.isDizzy);
        Until(() => !foe.Alive(), seconds: 10);
        Assert.Equal(kills, Registry.totalKillMonster);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATumblerDazedInItsBowTurnsRoundToFightOn()
    {
        EnterWith("1:Tumbler", playerLevel: 40);
        var foe = Foes[0];
        LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 20;
        Until(() => foe.IsRight);
        Daze(foe);
        Until(() => !foe.isDizzy);
        Until(() => !foe.IsRight, seconds: 3);      // when it is back at its post
    }

    [Fact]
    public void EachMothThatIsStoppedEarnsAFeatOfItsOwn()
    {
        EnterWith("1:Moth_1 2:Moth_2 3:Moth_3 4:Moth_4", road: "Chase", playerLevel: 40);
        VictoryType[] feats = [VictoryType.菜鸟吸血鬼猎人, VictoryType.熟练吸血鬼猎人, VictoryType.专家吸血鬼猎人, VictoryType.传说吸血鬼猎人];
        foreach (var (foe, feat) in Foes.Take(4).ToList().Zip(feats))
        {
            Assert.False(HasEarned(feat));
            WoundTo(foe, 0.3f);
            Until(() => HasEarned(feat), seconds: 8);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATiedFoeIsSafeUntilTheOneBeforeItHasFallen()
    {
        EnterWith("2:Tied 3:Tied 4:Tied");
        var foes = Foes;
        Until(() => foes[1].IsCannotBeAttack && foes[2].IsCannotBeAttack);
        WoundTo(foes[0], 0);
        Until(() => !foes[1].IsCannotBeAttack, seconds: 1);
        Assert.True(foes[2].IsCannotBeAttack);

        // The tied foe stays safe even if it is dazed meanwhile.
        Daze(foes[2]);
        Until(() => !foes[2].isDizzy);
        Play(1);
        Assert.True(foes[2].IsCannotBeAttack);
        WoundTo(foes[1], 0);
        Until(() => !foes[2].IsCannotBeAttack, seconds: 1);

        Daze(foes[3]);
        WoundTo(foes[2], 0);
        Until(() => !foes[3].isDizzy && !foes[3].IsCannotBeAttack, seconds: 6);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATurncoatComesOverAndAnswersTheDrums()
    {
        EnterWith("1:Turncoat");
        var foe = Foes[0];
        Play(6);
        WoundTo(foe, 0.3f);
        Until(() => Fight.mys.Contains(foe.role!), seconds: 4);
        Assert.DoesNotContain(foe.role, RoleProbe.Instance.mTeam2);
        Play(1);
        Assert.Equal(foe.GetText(foe.foeData!.basic_FoeData!.NameID), Fight.getFightCardViewByRole(foe.role)!.nameLabel!.Text);
        Drum(Pad.Attack);
        Until(() => foe.role!.mRoleState is RoleState.Attack or RoleState.Skill, seconds: 4);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TurncoatsWhoComeOverTogetherAllJoinStrikeByThemselvesAndEndTheirWave()
    {
        EnterWith("Turncoat", "foes = 'b b b t'");
        var foes = Foes;
        Play(6);
        foreach (var foe in foes.Take(3)) WoundTo(foe, 0.3f);
        Until(() => foes.Take(3).All(foe => Fight.mys.Contains(foe.role!)), seconds: 4);
        Assert.All(foes.Take(3), foe => Assert.Same(foe.role, foe.role!.mEntity!.mRole));
        Assert.Equal(Fight.mys.Count, Fight.mys.Select(own => own.mEntity!.getROLE_STATION()).Distinct().Count());
        var line = foes.Take(3).Select(foe => foe.role!).OrderBy(own => own.Vo.posVec.X).ToList();
        Assert.All(line.Zip(line.Skip(1)), pair =>
            Assert.InRange(pair.Second.Vo.posVec.X - pair.First.Vo.posVec.X, HalfWidth(pair.First) + HalfWidth(pair.Second) - 1, 200));
        Until(() => foes.Take(3).All(foe => Fight.getFightCardViewByRole(foe.role)?.roleSprite != null), seconds: 1);
        Until(() => foes.Take(3).All(foe => foe.role!.playSkillID > 0), seconds: 8);
        // However many have come over, the strip of heads ends above the speed slider.
        Drum(Pad.Jump);
        var heads = OnStage<BattleUIPVE>().Single().itemMap.Values;
        Assert.Equal(Fight.mys.Count - 1, heads.Count);
        Assert.All(foes.Take(3), foe => Assert.Same(Fight.getFightCardViewByRole(foe.role)!.roleSprite!.Image,
            heads.Single(head => head.m_Entity == foe.role!.mEntity).Face.Image));
        Assert.True(heads.Min(head => Stage.ScreenPoint(head.Node).Y) > Stage.ScreenPoint(OnStage<BattleUIView>().Single().speedSlider).Y + 50);

        Until(() => foes[3].IsInPlay);
        WoundTo(foes[3], 0.3f);
        Until(() => Verdict == true, seconds: 8);
        Assert.Empty(Errors);

        static float HalfWidth(Role unit) => unit.mCharacterController!.Radius * unit.Node.Scale.X;
    }

    [Fact]
    public void ASleeperWakesWithTheFirstBlow()
    {
        EnterWith("3:Sleeper");
        var foe = Foes[2];
        Until(() => SignOver(foe) == "sleep" && foe.X <= 2040);
        Assert.False(foe.role!.mBlood!.Shown);
        Play(3);
        Assert.Null(foe.currentSkill);
        RoleDamege.getInstance.PVEDamageCompute(Fight.mys[0].foeControl, foe, Fight.mys[0].mGetDefaultSkill());
        Until(() => SignOver(foe) == Warning, seconds: 1);
        Assert.True(foe.role.mBlood.Shown);
        WoundTo(foe, 0.4f);
        Until(() => Casts(foe, "Break"), seconds: 12);
        Assert.Empty(Errors);
    }

    // The level's line says so of all who nap there.
    [Fact]
    public void ASleeperWakesWithAJump()
    {
        EnterWith("3:Sleeper");
        var foe = Foes[2];
        Until(() => SignOver(foe) == "sleep" && foe.X <= 2040);
        Drum(Pad.Jump);
        Until(() => SignOver(foe) == Warning, seconds: 2);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFollowerHidesTheFirstTimeThatAMateDoes()
    {
        EnterWith("1:Guard 2:Follower");
        var (guard, follower) = (Foes[0], Foes[1]);
        Play(6);
        for (var attack = 0; attack < 3; attack++) Drum(Pad.Attack);
        Until(() => Holds(guard, Skill(guard, "Guard")), seconds: 3);
        Until(() => Holds(follower, Skill(follower, "Guard")), seconds: 6);

        // Struck again and again, the foe is pushed back, but never off the screen.
        RoleDamege.getInstance.PVEDamageCompute(Fight.mys[0].foeControl, follower, Fight.mys[0].mGetDefaultSkill());
        for (var second = 0; second < 30; second++)
        {
            Play(1);
            Assert.InRange(follower.X, 0, ScreenElements.getInstance!.getNowScreen2SceneINRoleSpace.X);
        }
        Until(() => follower.X == 1900);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AHamSpeaksItsLastLineAndTheOthersListen()
    {
        EnterWith("1:Ham 2:Ham");
        var (ham, other) = (Foes[0], Foes[1]);
        Play(6);
        WoundTo(ham, 0);
        Until(() => StoryDialogueBubble.Of(ham.role) != null && SignOver(other) == "smiling", seconds: 2);
        Play(2);
        Assert.False(ham.haveDeath());
        Until(ham.haveDeath, seconds: 3);
        Until(() => SignOver(other) == null, seconds: 2);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoFoesNeverSayTheSameLineAtOnce()
    {
        const int thanks = 788, interval = 787;
        EnterWith("1:Ham 2:Ham");
        foreach (var foe in Foes) foe.talkByBubbleID(thanks);
        Assert.Single(OnStage<StoryDialogueBubble>());
        Foes[1].talkByBubbleID(interval);
        Assert.Equal(2, OnStage<StoryDialogueBubble>().Count);
    }

    [Theory, InlineData("Tied"), InlineData("Snowman"), InlineData("Sleeper"), InlineData("Curtain")]
    public void WhoeverWasDazedDoesNotBeginHisTrickAnew(string mind)
    {
        EnterWith($"2:{mind}", playerLevel: 40);
        var foe = Foes[1];
        LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 50;
        Play(5);
        WoundTo(Foes[0], 0);
        if (mind == "Curtain") WoundTo(foe, 0.5f);
        RoleDamege.getInstance.PVEDamageCompute(Fight.mys[0].foeControl, foe, Fight.mys[0].mGetDefaultSkill());
        Play(14);
        Assert.True(IsAtWork());

        Daze(foe);
        Until(() => !foe.isDizzy);
        var blows = foe.attackTimes;
        Play(1.5f);
        Assert.True(IsAtWork());
        Until(() => foe.attackTimes > blows, seconds: 6);
        Assert.Empty(Errors);

        bool IsAtWork() => !foe.isScenery && !foe.IsCannotBeAttack && SignOver(foe) != "sleep";
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ABreakTearsTheCurtainBehindWhichNothingHurts(bool breaks)
    {
        EnterWith("1:Curtain");
        var foe = Foes[0];
        Play(6);
        WoundTo(foe, 0.5f);
        Until(() => foe.IsCannotBeAttack && RoleProbe.Instance.airWallList.Count > 0, seconds: 1);
        if (breaks) Drum(Pad.Break);
        else Play(6);
        Assert.Equal((!breaks, !breaks), (foe.IsCannotBeAttack, StoryDialogueBubble.Of(foe.role) != null));
        Until(() => !foe.IsCannotBeAttack && RoleProbe.Instance.airWallList.Count == 0, seconds: 11);
        Assert.Empty(Errors);
    }

    // Ice can hurt a foe behind its curtain, so the foe may fall while the curtain is up.
    [Fact]
    public void TheCurtainFallsWithWhoeverHungIt()
    {
        EnterWith("1:Curtain");
        Play(6);
        WoundTo(Foes[0], 0.5f);
        Until(() => RoleProbe.Instance.airWallList.Count > 0, seconds: 1);
        WoundTo(Foes[0], 0);
        Until(() => RoleProbe.Instance.airWallList.Count == 0, seconds: 1);
    }
}
