namespace Lantern.Game.Tests;

/// <summary>Each command does in a real level what its lesson promises.</summary>
public class CommandsPayTests : BattlePlayThrough
{
    private const int Shield = 2002;

    private static Role Own => RoleProbe.Instance.ccLeader!;

    [Fact]
    public void EverybodyStrikesOnAttackAndHarderInFever()
    {
        EnterWithoutCards(1001);
        var strikers = new HashSet<long>();
        DispatchMethod.registerEvent("CC_ROLE_NORMAL_ACT", (object? action) => strikers.Add(Convert.ToInt64(((List<object>)action!)[0])));
        var plain = Dealt(Pad.Attack);
        Assert.Equal(Fight.mys.Select(own => own.Vo.id).Order(), strikers.Order());
        Assert.InRange(plain, 3 * 18 * 0.8f, 3 * 26 * 1.5f);

        Dealt(Pad.Attack);
        Dealt(Pad.Attack);
        Assert.True(Dealt(Pad.Attack) > 1.25f * plain);
    }

    /// <summary>There a bar lasts for two commands, and a Dodge takes only one. Whoever never calls for a strike gets none.</summary>
    [Theory, InlineData(1, Pad.Attack, 1), InlineData(2, Pad.Attack, 2), InlineData(2, Pad.Dodge, 1)]
    public void AtDoubleSpeedTheArmyStrikesOnAfterADodgeAndIsInFeverAfterTwoCommands(int speed, string before, int expected)
    {
        EnterWithoutCards(1003);
        Play(0.1f);
        Fight.setFightScale(speed);
        Drum(before);
        Play(1.3f);
        var acts = 0;
        DispatchMethod.registerEvent("CC_ROLE_NORMAL_ACT", (object? _) => acts++);
        Drum(Pad.Dodge);
        Play(1.3f);
        Assert.Equal(expected, acts / Fight.mys.Count);
        Assert.Equal(speed > 1, GameData.pianoController!.isFever);
        Fight.setFightScale(1);
        Play(1);
        Assert.Equal(speed > 1, GameData.pianoController!.isFever);
    }

    [Fact]
    public void ACommandOfFourTapsStrikesHarderAsItTakesLonger()
    {
        EnterWithoutCards(1003);
        var once = Dealt(Pad.Attack);
        PianoInputVo.keyCount = 4;
        GameData.pianoController!.mVo!.init();
        Assert.InRange(Dealt("FFFF") / once, 1.7f, 3);
    }

    [Fact]
    public void BreakPassesTheBellsAndLeavesTheirMasterOpen()
    {
        EnterWithoutCards(1002);
        var (bell, master) = (Fight.enemys[0], Fight.enemys[2]);
        Dealt(Pad.Break);
        Assert.Equal(1, Drummer.LifeShare(bell));
        Assert.True(Drummer.LifeShare(master) < 1);
        Assert.Equal(-0.4f, master.foeControl!.foeData!.attribute_FoeData.foeAttribute.DefAdd, 0.01f);
    }

    [Fact]
    public void DefendTakesTheNextBlowsAndMendsSoldiers()
    {
        Enter(1001);
        var soldier = Fight.mys.Single(own => own.mEntity is SoldierEntity);
        Play(8.3f);
        var worn = Drummer.LifeShare(soldier);
        Drum(Pad.Defend);
        Assert.True(Drummer.LifeShare(soldier) > worn);
        var (life, hits) = (Drummer.LifeShare(Own), Own.foeControl!.attackedTimes);
        Play(5);
        Assert.True(Own.foeControl.attackedTimes > hits);
        Assert.Equal(life, Drummer.LifeShare(Own));
    }

    // The player may make the fight faster under the warning, and a foe may be slow.
    [Theory, InlineData(0, true), InlineData(1.5f, true), InlineData(0, false), InlineData(1.5f, true, 3), InlineData(0, true, 1, 0.5f)]
    public void ADodgeEarlyOrLateInTheWarningEscapesTheGreatBlow(float hesitation, bool dodges, int speed = 1, float pace = 1)
    {
        Enter(1003, player => player.Profile.Level = 6);
        Until(() => Drummer.IsWarned);
        Fight.setFightScale(speed);
        foreach (var foe in Fight.enemys) foe.timeScale = pace;
        var hasFallen = false;
        DispatchMethod.registerEvent(StageEvents.GREAT_BLOW_FALLS, (object? _) => hasFallen = true);
        Play(hesitation);
        if (dodges) Drum(Pad.Dodge);
        Until(() => hasFallen);
        Play(0.5f);
        Assert.Equal(dodges, Drummer.LifeShare(Own) == 1);
    }

    /// <summary>Its warning comes while the army is still on its way back from the last Dodge, which does not escape it.</summary>
    [Fact]
    public void WhoeverAlwaysDodgesSeesTheWarningAsWell()
    {
        Enter(1003, player => player.Profile.Level = 6);
        while (!Drummer.IsWarned && Fight.elapsedTime < 30)
        {
            Drum(Pad.Dodge);
            Play(0.9f);
        }
        Assert.True(Drummer.IsWarned);
    }

    [Fact]
    public void AnExtraTurnUnderTheWarningDoesNotMakeAnEarlierDodgeCount()
    {
        Enter(1003, player => player.Profile.Level = 6);
        Until(() => !TryPress(Pad.Dodge) && Drummer.IsWarned && Own.HasDodgedWithin(1) && !Own.HasDodgedWithin(0.2f), seconds: 60);
        bool? isDodged = null;
        DispatchMethod.registerEvent(StageEvents.GREAT_BLOW_FALLS, dodged => isDodged = (bool)dodged!);
        Fight.getFightCardViewByRole(Fight.mys.Find(own => own.mEntity is SoldierEntity))!.extraSkillCD = 0;
        Until(() => isDodged != null);
        Assert.False(isDodged);
    }

    [Theory, InlineData(Pad.Dodge, true), InlineData(Pad.Defend, false)]
    public void FromTheThirdLandOnADodgeKeepsTheFeverAndDoublesTheNextStrike(string answer, bool isRight)
    {
        const int Strikes = 904601;
        Enter(3005, player => player.Profile.Level = 30);
        FightCardView.validHerosInFight = FightCardView.validSoldiersInFight = FightCardView.validPlayerInFight = false;
        var drums = GameData.pianoController!;
        while (!drums.isFever || !Drummer.IsWarned) Drum(Drummer.IsWarned ? Pad.Dodge : Pad.Defend);
        Drum(answer);
        Until(() => !Drummer.IsWarned);
        Play(0.5f);
        Assert.Equal(isRight, drums.isFever);
        Assert.Equal(!isRight, StageNote.Shown.Exists(note => note.text.Contains("热场没了")));
        Assert.All(Fight.mys, own => Assert.Equal(isRight, own.foeControl!.foeData!.hasBuff(Strikes)));
        if (!isRight) return;

        // A foe who asks for a command as soon as one has been given does not prolong it.
        DispatchMethod.registerEvent(RhythmEvents.PLAY_CHONGFENG, (object? _) => PianoInputController.Static_ClearTheSameAction());
        var strike = Dealt(Pad.Attack);
        Play(1.5f);
        Assert.False(Own.foeControl!.foeData!.hasBuff(Strikes));
        Assert.InRange(strike / Dealt(Pad.Attack), 1.4f, 3);
    }

    [Fact]
    public void TheUltimateSweepsTheBellsAwayAndOutdoesThreeBarsOfAttack()
    {
        EnterWithoutCards(1003);
        var attacks = Dealt(Pad.Attack) + Dealt(Pad.Attack) + Dealt(Pad.Attack);
        var captain = Fight.enemys[0].mEntity!;
        var before = captain.getClientHP();
        Drum(Pad.Ultimate);
        Play(4);
        Assert.True(before - captain.getClientHP() > attacks);
        Assert.All(Fight.enemys.Where(foe => Scene.isSummonEntity(foe.mEntity)), bell => Assert.True(bell.isDead()));
    }

    /// <summary>A chief recovers if no fever comes for too long. Without mistakes, the third command brings one.</summary>
    [Theory, InlineData(true, Pad.Attack), InlineData(false, "JJFJ")]
    public void WhoeverDrumsWithoutAMistakeLetsNoChiefGetHisBreathBack(bool oneButton, string attack)
    {
        GrownRoleInTheWorld(40, wonThrough: 5007);
        PianoInputVo.ChooseLayout(oneButton);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(5008);
        var chief = Fight.enemys.MaxBy(foe => foe.foeControl!.foeData!.attribute_FoeData.maxLife)!;
        while (GameData.pianoController is { isFever: false })
        {
            var life = Drummer.LifeShare(chief);
            Drum(attack);
            Assert.InRange(Drummer.LifeShare(chief), 0, life);
        }
        Assert.InRange(Fight.elapsedTime, 0, 13);
    }

    [Fact]
    public void AfterAJumpTheFoesStrikeWhoeverStandsInFrontNow()
    {
        Enter(3002, player =>
        {
            player.Profile.Level = 20;
            player.Bag.Add(Shield, 1);
            var main = player.State<Lantern.Server.LineUpState>().Main;
            (main[1], main[3]) = (player.Bag.Goods[^1].Uuid, main[1]);
        });
        var (spear, shield) = (Fight.mys[0], Fight.mys[1]);
        Drum(Pad.Jump);
        Play(8);
        Assert.True(shield.X > spear.X);
        Assert.Equal(1, Drummer.LifeShare(spear));
        Assert.True(shield.foeControl!.attackedTimes > 0);
    }

    [Fact]
    public void NoMarchIsLostAndNoneLeadsThroughAFoe()
    {
        Enter(2002, player => player.Profile.Level = 30);
        FightCardView.validHerosInFight = FightCardView.validSoldiersInFight = FightCardView.validPlayerInFight = false;
        var start = Own.X;
        Drum(Pad.March);
        Drum(Pad.March);
        Play(1.5f);
        Assert.InRange(Own.X - start, 860, 1110);
        for (var march = 0; march < 3; march++) Drum(Pad.March);
        Play(2);
        Assert.True(Fight.mys.Max(own => own.X) < Fight.enemys.Min(foe => foe.X) - 100);
    }

    private void Enter(int levelId, Action<Lantern.Server.Player>? prepare = null)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        if (prepare != null) OnServer(prepare);
        FillTheGauge();
        EnterLevel(levelId);
    }

    private void EnterWithoutCards(int levelId)
    {
        Enter(levelId);
        FightCardView.validHerosInFight = FightCardView.validSoldiersInFight = false;
        FightCardView.validPlayerInFight = FightCardView.validEnemysInFight = false;
    }

    private float Dealt(string command)
    {
        var before = FoeLife;
        Drum(command);
        Play(1);
        return before - FoeLife;
    }
}
