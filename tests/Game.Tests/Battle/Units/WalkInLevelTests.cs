/*
 * Plays whole levels in which foes walk in from the side and checks the waves, camps, drops and
 * verdicts that come of it. A test enters a level through an inherited helper, moves the game's
 * clock on with Play or Until, and brings foes down with WoundTo or lets FightOut drum until there
 * is a verdict. The state it then reads is shared by the whole game: Registry, PVEManager, Fight
 * and the static event dispatcher. For this reason rows and templates have to be changed before
 * the level is entered, and several tests end by looking at Errors.
 */
namespace Lantern.Game.Tests;

/// <summary>Waves, camps and drops in real levels.</summary>
public class WalkInLevelTests : WalkInLevelTest
{
    private const int RiverLights = 3001;

    /// <summary>
    /// Foes[0] is read again before each blow instead of being kept. With energy E at the start,
    /// the first two blows must lead to E + 100 and E + 200, and the third must leave it at E +
    /// 200.
    /// </summary>
    [Fact]
    public void TheRiverLightsOfTheFirstTwoFoesFillTheFury()
    {
        // A local function, so that the Until conditions read the live value on each check.
        int Energy() => RoleManager.Instance.entity!.GetAttrValue(PropIDType.PLAYER_PVE_ENERGY);
        EnterGrown(RiverLights);
        var before = Energy();
        WoundTo(Foes[0], 0);
        Until(() => Energy() == before + 100, seconds: 15);
        WoundTo(Foes[0], 0);
        Until(() => Energy() == before + 200, seconds: 15);
        WoundTo(Foes[0], 0);
        // There is no change to wait for here, so a fixed stretch of time has to pass before the
        // energy is compared.
        Play(12);
        Assert.Equal(before + 200, Energy());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WavesComeOneAfterAnotherAndTheLastKillWins()
    {
        Enter(Waves, playerLevel: 14);
        // The list is taken once, before anybody falls, so the indexes below keep meaning the same
        // five foes: two of team 1, two of team 2 and one of team 3.
        var (foes, army) = (Foes, ArmyLife);
        Assert.Equal([1, 1, 2, 2, 3], foes.Select(foe => foe.Foe_Data_LevelNode!.TeamID));

        Play(6);
        Assert.Equal([true, true, false, false, false], foes.Select(foe => foe.IsInPlay));
        Assert.Equal([1720f, 1900], foes.Take(2).Select(foe => foe.X));
        Assert.True(ArmyLife < army, "The first wave strikes.");
        // Full life shows that the three foes of the later teams have not been drawn into the
        // fight yet.
        Assert.All(foes.Skip(2), sleeper => Assert.Equal(1, LifeOf(sleeper).GetLifePercent()));

        Assert.True(FightOut());
        // The reward is read right after this, so the report has to be in first.
        UntilReported();
        // Each kind of goods falls from one of the foes.
        Assert.Equal(BattleResultVo.Instance.pveRewardInfo!.goodsMap.OrderBy(kind => kind.Key),
            foes.SelectMany(foe => foe.dropData?.CommonId ?? []).OrderBy(kind => kind.Key));
        Assert.True(LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(2, Waves));

        // A second level in the same session shows that the first has left nothing behind that
        // hinders the next fight or logs an error.
        LeaveLevel();
        EnterLevel(1001);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoWalksInAsALessonBeginsStillGetsToHisPost()
    {
        Enter(Waves, playerLevel: 14);
        // Catches the second foe on its way, already left of 2500 but not yet at its post at 1900.
        // Stopped any later, it would have no way left to go.
        Until(() => Foes[1] is { IsMoving: true, X: < 2500 });
        Registry.DisableAllBehavior(true);
        Registry.Idle(true);
        Play(0.5f);
        Registry.EnableBehavior();
        Play(5);
        // The exact post is expected, so a foe that stayed where it was halted fails here.
        Assert.Equal(1900, Foes[1].X);
    }

    [Fact]
    public void WithoutAChiefTheOthersCarryHisGoodsAndAHoldOutEndsWithTheLastFoe()
    {
        const int standStill = 7003;
        EnterGrown(standStill);
        // The plan is held in a local because the same FoeDrop list is looked at again after the
        // fight: it starts with more than one entry and must be empty at the end.
        var plan = PVEManager.Instance.enterCopyInfo;
        Assert.Empty(plan.BossDrop!);
        Assert.True(plan.FoeDrop!.Count > 1);
        // The limit of 40 seconds keeps a fight without a verdict from looping forever. Verdict is
        // then still null, which Assert.True refuses just as it refuses a defeat.
        while (Verdict == null && Fight.elapsedTime < 40)
        {
            // Foes that have not come into play yet are left alone until a later round finds them
            // there.
            foreach (var foe in Foes.Where(foe => foe.IsInPlay)) WoundTo(foe, 0);
            Play(1);
        }
        Assert.True(Verdict);
        Assert.Empty(plan.FoeDrop);
    }

    [Fact]
    public void WhereFoesComeWithoutEndALullDoesNotWin()
    {
        const int leafPile = 4003;
        EnterGrown(leafPile);
        // Fifteen rounds of one second, each bringing down whoever is in play, make moments
        // without a living foe. Null afterwards means that the fight is still undecided.
        for (var second = 0; second < 15; second++)
        {
            foreach (var unit in Foes.Where(unit => unit.IsInPlay)) WoundTo(unit, 0);
            Play(1);
        }
        Assert.Null(Verdict);
    }

    [Fact]
    public void AFoeFollowsTheMindThatItsRowNames()
    {
        // The tree's name is built from the row's mind, so "Test" leads to "FoeTest@Tree". The
        // template declares Skill without a value; the last assertion expects the id of the foe's
        // normal attack in it.
        TestTemplates.Add("FoeTest@Tree", """<Tree><var name="Skill" type="int"/><Idle/></Tree>""");
        NewRoleInTheWorld();
        // The row is changed before the level is entered, because the foe's tree is chosen from
        // it. Only the second foe gets the new mind; the first keeps "FoeFighter@Tree".
        EntityManager.getInstance().getFoeDBNodeByItemId(10 * Waves + 2)!.mind = "Test";
        OpenLevel(Waves);
        EnterLevel(Waves);
        Until(() => Foes.Count > 1);
        Assert.Equal(["FoeFighter@Tree", "FoeTest@Tree"], Foes.Take(2).Select(foe => foe.foeBehaviorTree!.Source));
        Assert.Equal(Foes[1].foeData!.GetNormalAttack()!.skillDBNode!.Id, Foes[1].foeBehaviorTree!.Var<int>("Skill")!.Value);
    }

    [Fact]
    public void FoesThatWalkInCanBeatThePlayerButNeverHitAPartner()
    {
        Enter(Camp);
        var partner = Fight.mys.Single(own => own.mEntity is HeroEntity).foeControl!;
        // With no commands the army does nothing on the player's order, so the fight is lost. Time
        // left on the timer proves that the foes did it and not the clock.
        Assert.False(FightOut(commands: ""));
        Assert.True(Fight.leftTimer > 0);
        Assert.Equal(1, LifeOf(partner).GetLifePercent());
        UntilReported();
        LeaveLevel();
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFleeingFoeEndsItsWaveAndAPauseHoldsTheNext()
    {
        Enter(Waves, playerLevel: 5);
        var foes = Foes;
        // This fells the first wave and one foe of the second, which leaves foes[3] to decide when
        // the second wave ends.
        foreach (var foe in foes.Take(3)) WoundTo(foe, 0);
        Until(() => foes[3].X == 1980);
        // A fifth of its life makes the foe run instead of fall. It still counts: three felled and
        // one fled make 4, and wave 3 begins.
        WoundTo(foes[3], 0.2f);
        Until(() => !foes[3].Alive());
        Assert.Equal((3, 4), (Registry.currentWave, Registry.totalKillMonster));

        Until(() => foes[4].IsInPlay);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Pauseight);
        // Taken after the pause event, so that the five seconds that follow may change neither the
        // foe's place nor the army's life.
        var held = (foes[4].X, Life: ArmyLife);
        Play(5);
        Assert.Equal(held, (foes[4].X, ArmyLife));
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_ResumeFight);
        Until(() => foes[4].X == 1800);
        Until(() => ArmyLife < held.Life);
    }

    [Fact]
    public void ACampSendsABatchWhenTheLastHasFallenUntilItFallsItself()
    {
        Enter(Camp, playerLevel: 12);
        var camp = OnStage<CampGear>().Single();
        Play(7);
        // The first number counts all monsters made so far, the second those still alive. Once
        // both have fallen, the pair goes from (2, 2) to (4, 2).
        Assert.Equal((2, 2), (camp.getGenMonster, camp.getIsAliveGenMonster));

        camp.genMonsters.ForEach(monster => WoundTo(monster, 0));
        Play(0.1f);
        Assert.Equal((4, 2), (camp.getGenMonster, camp.getIsAliveGenMonster));

        WoundTo(camp.foeControl!, 0.4f);
        Play(0.1f);
        Assert.True(camp.Node.Get<StopWallToRole>()!.Destroyed!.Shown);

        // The camp is down but its second batch still lives, so there is no verdict yet. It comes
        // when those fall too, and the total stays at 4 because a fallen camp sends nobody.
        WoundTo(camp.foeControl!, 0);
        Play(3);
        Assert.Null(Verdict);
        Foes.ForEach(foe => WoundTo(foe, 0));
        Assert.True(FightOut(commands: ""));
        Assert.Equal(4, camp.getGenMonster);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACampsPreparedWaveAppearsOneByOneAndWakesAfterItsPuff()
    {
        Enter(Camp, playerLevel: 12);
        var camp = OnStage<CampGear>().Single();
        var node = camp.foeControl!.Foe_Data_LevelNode!;
        Play(0.1f);
        // The camp's own tree is switched off first, so that the monsters counted below come from
        // the call made here.
        camp.foeControl.DisableBehaviorTree(false);
        (node.wave2, camp.bornPosX) = (node.campArgument.CampLevelNodes, -1);
        camp.InitWave3(node);

        // CreateMonsterWave3 goes on filling this holder as time passes: one monster stands in it
        // at once, the second follows after the interval of 0.5 seconds.
        var made = new Var<List<Node>>([]);
        camp.CreateMonsterWave3(2, 0.5f, made, -1);
        Assert.Single(made.Value);
        Play(1.5f);
        var edge = ScreenElements.getInstance!.getNowScreen2SceneINRoleSpace.X;
        // Both still stand where they appeared, the second 80 further left, although 1.5 seconds
        // have gone by. They walk to 1660 and 1770 only after that.
        Assert.Equal([edge, edge - 80], made.Value.Select(monster => monster.Position.X));
        Until(() => made.Value is [{ Position.X: 1660 }, { Position.X: 1770 }]);
    }

    // The weapon crate of 2-7, the soldiers' pieces of 4-4.
    [Theory, InlineData(Camp, 0, 1), InlineData(4004, 82, 0)]
    public void CratesAndPiecesFallInChests(int level, int plain, int chiefs)
    {
        EnterGrown(level);
        Assert.Equal((plain, chiefs), (PVEManager.Instance.enterCopyInfo.itemNum, PVEManager.Instance.enterCopyInfo.bossNum));
        var kind = plain > 0 ? DropData.DropType.Item : DropData.DropType.ItemBoss;
        // Adds up the numbers the chests carry, not the chests, and only those of the kind this
        // level is expected to give.
        float Chests() => OnStage<ItemDrop>().Where(drop => drop.m_dropType == kind).Sum(drop => drop.m_dropNum);
        while (Chests() == 0)
        {
            foreach (var foe in Foes.Where(foe => foe.IsInPlay)) WoundTo(foe, 0);
            Drum(Pad.Break);
            // Ends the loop with a failure if no chest has fallen after 100 seconds of fighting.
            Assert.True(Fight.elapsedTime < 100);
        }
        Shoot($"chest-{level}");
        Assert.Empty(Errors);
    }

    [Fact]
    public void EveryCommandWorksAgainstFoesThatWalkIn()
    {
        Enter(Waves, playerLevel: 14);
        Assert.True(FightOut($"{Pad.Attack} {Pad.Dodge} {Pad.Break} {Pad.Jump} {Pad.Attack} {Pad.Defend}"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void DropsReachTheCounterOnceWhetherTappedOrLeft()
    {
        Enter(Waves, playerLevel: 8);
        var (foe, counter) = (Foes[0], OnStage<BattleUIPVE>().Single());
        Until(() => foe.X == 1720);
        WoundTo(foe, 0);
        foe.enemyDeath(2);
        Play(1.6f);
        var coins = OnStage<ItemDrop>();
        Assert.True(coins.Count > 1);
        // The foe's gold is split over several coins, and their numbers must add up to it again.
        Assert.Equal(foe.dropData!.gold, coins.Sum(coin => coin.m_dropNum));

        // A unit may already have walked into one of them.
        var tapped = Stage.Tap(coins.First(coin => !coin.mIsStartCollect).Node)!.Get<ItemDrop>()!;
        Assert.True(tapped.mIsStartCollect);
        // The coin is already on its way, so this second click must not add its gold again.
        tapped.OnClick();
        Play(2.1f);
        // The list was taken before the tap, so coins that have left the stage still count in this
        // sum.
        Assert.Equal(coins.Where(coin => coin.mIsStartCollect).Sum(coin => coin.m_dropNum), counter.curGoldCount);
        // The coins nobody touched get time to be collected by themselves. The counter must then
        // show the foe's gold exactly, neither less nor twice.
        Play(8.5f);
        Assert.Equal(foe.dropData.gold, counter.curGoldCount);
    }
}
