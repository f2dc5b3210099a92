/*
 * Plays levels of the later lands, each with its stage prop, and checks what the prop does to both
 * sides and how drummed commands drive it. EnterWith places the prop; the tests then drum or let
 * time pass in small steps and read the prop's motion, its points, the buffers on the units and
 * the text strip. HealAll is called again and again so that nobody falls and ends the fight before
 * the prop has acted. Great blows are covered too: when their sign shows, how an ultimate delays
 * them and how they are dodged.
 */
namespace Lantern.Game.Tests;

/// <summary>The things on the stages of the later lands, each in a real level.</summary>
public class StageThingTests : PropLevelTest
{
    private const int LampLight = 902301, Inked = 902401, InkBurns = 902402, Frozen = 902601;

    /// <summary>
    /// The living unit with the greatest X, so the front passes to the next one when the first
    /// falls.
    /// </summary>
    private static Role Front => RoleProbe.Instance.mTeam1.Where(own => !own.isDead()).MaxBy(own => own.X)!;

    private static string MotionOf(string prop) => Prop(prop).Node.Find("child")!.Get<Puppet>()!.Motion;

    /// <summary>
    /// A strip that is faded to half or less counts as empty, so a text that is on its way out is
    /// not taken for a new one.
    /// </summary>
    private static string Strip =>
        Engine.Stage.Current.Root.Below<StageNotes>()[0] is { Node.Alpha: > 0.5f } strip ? strip.lessonLabel.Text : "";

    /// <summary>
    /// Heals before each command, since a long row of them would otherwise cost units and change
    /// the fight.
    /// </summary>
    private void Drum(int commands)
    {
        for (; commands > 0; commands--)
        {
            HealAll();
            Drum(Pad.Attack);
        }
    }

    [Theory, InlineData("gong", "Gong", 1), InlineData("jellies", "JellyBell_2", 3)]
    public void FiveCommandsThrowEveryFoeIntoTheAir(string prop, string template, int throws)
    {
        EnterWith(prop, 4002);
        var foe = Fight.enemys.Last(unit => unit.foeControl!.IsInPlay);
        Drum(5);
        var (thrown, before) = (0, false);
        for (var frame = 0; frame < 300; frame++)
        {
            HealAll();
            Play(1 / 60f);
            var isUp = foe.Node.Position.Y > Role.GroundY + 20;
            // Counts a throw only when the foe rises above 20 over the ground, not for each frame
            // it stays there. Heights of 0, 50, 80, 5 and 40 over the ground in five frames make
            // two throws. The 300 frames cover 5 seconds.
            if (isUp && !before) thrown++;
            before = isUp;
        }
        Assert.Equal((throws, 0), (thrown, PointsOf(Prop(template))));
        Assert.Equal(prop == "gong", HasEarned(VictoryType.堕天使));
        Until(() => Strip.Contains("五个口令"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverStandsInTheLamplightIsSlowAndNobodyElse()
    {
        EnterWith("lamp", 3007);
        var lamp = Prop("MothLamp").Node;
        var lit = new HashSet<Role>();
        for (var i = 0; i < 80; i++)
        {
            HealAll();
            Play(0.1f);
            foreach (var foe in Fight.enemys.Where(foe => !foe.isDead() && Holds(foe, LampLight)))
            {
                lit.Add(foe);
                // The light is checked from the side of the buffer: whoever holds it must be
                // within 240 of the lamp at each of the 80 samples. The set keeps each foe once,
                // so more than two different foes must have been lit.
                Assert.InRange(Lane.Between(foe.Node, lamp), 0, 240);
            }
        }
        Assert.True(lit.Count > 2);
    }

    [Theory, InlineData(""), InlineData(Pad.Jump), InlineData("FFJJ")]
    public void InkBurnsTheFrontUnlessItJumpsOut(string jump)
    {
        // A jump written with more than one key is a rhythm for two drums, so the level is set up
        // for them.
        EnterWith("ink", 5005, setUp: jump.Length > 1 ? UseTwoDrums : null);
        // Life and its maximum both become twenty times the old maximum, so that no unit falls
        // before the ink has burst.
        foreach (var own in Fight.mys) LifeOf(own).foeAttribute.Hp = LifeOf(own).maxLife *= 20;
        Until(() => Fight.mys.Exists(own => Holds(own, Inked)));
        var marked = Fight.mys.Single(own => Holds(own, Inked));
        // Just one unit is marked, and it is the one in front; the pool shows its sign at the same
        // time.
        Assert.Equal((Front, "sign"), (marked, MotionOf("InkPool")));
        HealAll();
        Drum(jump);
        Assert.True(Visible("warning(Clone)"));
        Until(() => MotionOf("InkPool") == "full", seconds: 5);
        Assert.False(Visible("warning(Clone)"));
        Play(0.3f);
        // With a jump no unit may hold the burn; without one at least one must.
        Assert.Equal(jump != "", !Fight.mys.Exists(own => Holds(own, InkBurns)));
    }

    /// <summary>On two drums a command takes so long that a sign shown only at its end would come too late.</summary>
    [Theory, InlineData("", 6006), InlineData("cloud", 6005), InlineData("", 6006, 3), InlineData("", 6002)]
    public void OnTwoDrumsGreatBlowsShowTheirSignBeforeTheNextCommandBegins(string props, int level, int speed = 1)
    {
        EnterWith(props, level, setUp: UseTwoDrums);
        Fight.setFightScale(speed);
        // The clock of the fight runs with the speed, so its end and the limit below grow by the
        // same factor: at speed 3 the loop runs to 270 instead of 90.
        Fight.endTimer *= speed;
        var dodged = 0;
        while (Fight.elapsedTime < 90 * speed)
        {
            HealAll();
            Play(1);
            // Tests.Drummer is spelled out because plain Drummer in this class is the unit in the
            // fight.
            if (Tests.Drummer.IsWarned)
            {
                Drum("JFFJ");
                dodged++;
                continue;
            }
            Drum("JJFJ");
            // A sign that came up during the command would leave the player no time to answer, so
            // it may appear only in the pause between two commands.
            Assert.False(Tests.Drummer.IsWarned);
        }
        // The lower bound keeps the test from passing in a fight without great blows.
        Assert.InRange(dodged, 3, 8);
    }

    [Fact]
    public void NoGreatBlowBeginsWhileAnUltimateIsDrummed()
    {
        EnterWith("", 6006);
        GameData.pianoController!.mBDaZhaoInputState = true;
        for (var second = 0; second < 25; second++)
        {
            HealAll();
            Play(1);
            Assert.False(Tests.Drummer.IsWarned);
        }
        GameData.pianoController!.mBDaZhaoInputState = false;
        // The blow was only held back: once the ultimate is over its sign must come within 3
        // seconds.
        Until(() => Tests.Drummer.IsWarned, seconds: 3);
    }

    /// <summary>A foe on a road takes its stance before the sign.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void AGreatBlowThatHasBegunCanBeDodgedAfterTheUltimate(bool isWarned)
    {
        EnterWith("", 6002);
        // Stops either at the sign itself or at the stance before it, the two points at which an
        // ultimate can break in.
        Until(() => isWarned ? Tests.Drummer.IsWarned : Prompter.IsThreatening);
        GameData.pianoController!.mBDaZhaoInputState = true;
        HealAll();
        Play(5);
        // A sign that was up stays up through the 5 seconds, and one that was not up yet waits
        // until the ultimate ends.
        Assert.Equal(isWarned, Tests.Drummer.IsWarned);
        GameData.pianoController!.mBDaZhaoInputState = false;
        Until(() => Tests.Drummer.IsWarned, seconds: 1);
        bool? isDodged = null;
        // The listener must be in place before the dodge is drummed, or a blow that falls during
        // the command would be missed. Null means that no blow has fallen yet.
        DispatchMethod.registerEvent(StageEvents.GREAT_BLOW_FALLS, dodged => isDodged = (bool)dodged!);
        Drum(Pad.Dodge);
        Until(() => isDodged != null, seconds: 5);
        Assert.True(isDodged);
    }

    // One foe deals them from its card, the other on a road.
    [Theory, InlineData(6006), InlineData(6002)]
    public void NobodyCanCountToTheNextGreatBlowAndThereAreAsManyAsWithEvenGaps(int level)
    {
        EnterWith("", level);
        // The fight has to outlast the 150 seconds in which the signs are gathered.
        Fight.endTimer += 100;
        List<float> signs = [];
        var wasWarned = false;
        while (Fight.elapsedTime < 150)
        {
            HealAll();
            Play(0.25f);
            // Notes the time only when a sign appears, not while it stays, at a precision of a
            // quarter second.
            if (Tests.Drummer.IsWarned && !wasWarned) signs.Add(Fight.elapsedTime);
            wasWarned = Tests.Drummer.IsWarned;
        }
        var gaps = signs.Zip(signs.Skip(1), (one, next) => next - one).ToList();
        // Signs at 10, 20 and 33 give gaps of 10 and 13: a spread of 3 and a mean of 11.5, which
        // both pass. Even gaps would fail the first check, and blows that come too often or too
        // seldom the second.
        Assert.InRange(gaps.Max() - gaps.Min(), 3, 6);
        Assert.InRange(gaps.Average(), 10, 12.5f);
    }

    /// <summary>A foe's request after each command, which clears the latest action of the drums, changes nothing.</summary>
    [Theory, InlineData(Pad.Attack, 3), InlineData(Pad.Break, 4)]
    public void FoesGetUsedToTheSameBlowUntilAnotherCommandComes(string blow, int known)
    {
        EnterWith("tired");
        FightCardView.validHerosInFight = FightCardView.validSoldiersInFight = FightCardView.validPlayerInFight = false;
        FightCardView.validEnemysInFight = false;
        // ToList makes the five blows fall here; left lazy, they would be drummed only when read,
        // after the other command.
        var dealt = Enumerable.Range(0, 5).Select(_ => Dealt(blow)).ToList();
        var other = Dealt(blow == Pad.Attack ? Pad.Break : Pad.Attack);
        // The drop must come exactly at the blow numbered by known: for Attack the third deals
        // less than 0.7 of the second, for Break the fourth less than 0.7 of the third. The fifth
        // must stay weak, while a different command then deals more than two and a half times as
        // much.
        Assert.True(dealt[known - 1] < 0.7f * dealt[known - 2] && dealt[4] < 0.7f * dealt[0] && dealt[4] < 0.4f * other,
            $"{string.Join(' ', dealt)}, {other}");

        float Dealt(string command)
        {
            // Healing first gives each blow the same start, so the differences in life can be
            // compared.
            HealAll();
            var before = FoeLife;
            Drum(command);
            PianoInputController.Static_ClearTheSameAction();
            Play(1);
            return before - FoeLife;
        }
    }

    [Fact]
    public void TheFireWarmsTheArmyUntilTheFrostTakesItAndTwoAttacksLightItAgain()
    {
        EnterWith("fire", 6003);
        var life = LifeOf(Drummer);
        // Half the life is taken away because warmth could not be seen on a full bar.
        life.ChangeLife(-life.maxLife / 2);
        var before = life.foeAttribute.Hp;
        Until(() => life.foeAttribute.Hp > before, seconds: 3);
        while (MotionOf("Fire") != "frozen")
        {
            Assert.True(Fight.elapsedTime < 30);
            HealAll();
            Play(0.5f);
        }
        HealAll();
        Play(1);
        Until(() => Strip.Contains("火灭了"), seconds: 6);         // the warning of a great blow may come first
        Drum(1);
        // One attack is not enough to light the fire, the second is.
        Assert.Equal("frozen", MotionOf("Fire"));
        Drum(1);
        Until(() => MotionOf("Fire") == "burning", seconds: 1);
    }

    [Theory, InlineData(false), InlineData(true, false)]
    public void TheCloudFreezesWhoeverDoesNotDodge(params bool[] breaths)
    {
        EnterWith("cloud", 6005);
        // The case with two values plays two breaths in one fight, the first dodged and the second
        // not, so a dodge must not protect from the next breath.
        foreach (var dodges in breaths)
        {
            Until(() => MotionOf("Cloud") == "blowing", seconds: 10);
            HealAll();
            Play(0.5f);
            if (dodges) Drum(Pad.Dodge);
            var frozen = false;
            for (var i = 0; i < 40; i++)
            {
                HealAll();
                Play(0.1f);
                // Units in the air cannot dodge, so only those that dodged in time count.
                frozen |= Fight.mys.Exists(own => Holds(own, Frozen) && own.HasDodgedWithin(6) == dodges);
            }
            Assert.Equal(!dodges, frozen);
        }
    }

    [Fact]
    public void PraiseLeavesTheCloudsInSight()
    {
        EnterWith("clouds", 8002);
        var (words, praises) = (Find("words").Get<Floating>()!, 0);
        for (var command = 0; command < 8; command++)
        {
            Until(() => TryPress(Pad.Attack), seconds: 5);
            Play(0.1f);
            // A command without praise says nothing about where the words stand, so it is passed
            // over; the lower bound below makes sure that enough were seen.
            if (!words.Node.Children.Any(word => word.Shown)) continue;
            praises++;
            Assert.False(words.IsInTheWay);
        }
        Assert.InRange(praises, 3, 8);
    }

    [Fact]
    public void FiveCommandsWarmTheCloudWhileItIsAwake()
    {
        EnterWith("clouds", 8002);
        Assert.Equal(("ill", "sulking"), (MotionOf("Cloud_1"), MotionOf("Cloud_2")));
        // Either cloud may be the one that turns kind. The limit of twelve leaves room for
        // commands that do not count, and keeps the loop from running on for ever.
        for (var command = 0; command < 12 && MotionOf("Cloud_1") != "kind" && MotionOf("Cloud_2") != "kind"; command++) Drum(1);
        Assert.True(MotionOf("Cloud_1") == "kind" || MotionOf("Cloud_2") == "kind");
        Assert.Empty(Errors);
    }

    [Fact]
    public void OnTwoDrumsCommandsLightTheLampsToo()
    {
        EnterWith("ninth", 7005, setUp: UseTwoDrums);
        for (var command = 0; command < 3; command++) Drum("JJFJ");
        Shoot("ninth-two");
        // The three commands are counted at once, and a rest of 5 seconds takes them all away.
        Assert.Equal(3, PointsOf(Prop("EightDrum")));
        Play(5);
        Assert.Equal(0, PointsOf(Prop("EightDrum")));
    }

    [Fact]
    public void EightCommandsWithoutARestLetTheNinthArmStrike()
    {
        // Without this change the chief's fall at the end could win the level, and the check that
        // there is no verdict would fail.
        EnterWith("ninth", 7005, setUp: () => Row(7005).modeList.Remove((int)PveWinType.KillBoss));
        Drum(5);
        Assert.Equal(5, PointsOf(Prop("EightDrum")));
        HealAll();
        Play(4);
        // The rest has wiped out the five commands, so the eight below start from nothing.
        Assert.Equal(0, PointsOf(Prop("EightDrum")));
        for (var command = 0; command < 8; command++)
        {
            // Checked before each command, so the arm may not strike at the seventh or earlier.
            Assert.NotEqual("play", MotionOf("EightDrum"));
            Drum(1);
        }
        Assert.Equal("play", MotionOf("EightDrum"));
        Until(() => Fight.mys.Exists(own => own.Attacker == Prop("EightDrum").role), seconds: 4);

        // The drum belongs to the chief and falls with him, while his band plays on.
        HealAll();
        var (drum, chief) = (Prop("EightDrum"), Fight.enemys.First(foe => foe.Vo.dbId == Fight.CurLevelDBNode!.triggerMonsterId));
        LifeOf(chief).ChangeLife(-LifeOf(chief).maxLife);
        Play(2);
        Shoot("ninth");
        Assert.False(drum.Node.Alive());
        Assert.Null(Verdict);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AShellIsStruckWhileItIsOpenAndFillsTheFury()
    {
        EnterWith("pearls", 7002);
        var shells = Engine.Stage.Current.Root.Below<AddEnergy>().ConvertAll(part => part.Node.Get<FoeControl>()!);
        // A shell without a picture counts as closed, because the comparison of null with true is
        // false.
        bool IsOpen(FoeControl shell) =>
            shell.Node.Find("child/shell")!.Get<Picture>()?.Name.EndsWith("open", StringComparison.Ordinal) == true;
        Assert.Equal(3, shells.Count);
        Assert.False(IsOpen(shells[0]));
        Drum(1);
        // A command against closed shells must leave them all unhurt.
        Assert.All(shells, shell => Assert.Equal(1, LifeOf(shell.role!).GetLifePercent()));
        Until(() => IsOpen(shells[0]), seconds: 5);
        Until(() => LifeOf(shells[0].role!).GetLifePercent() < 1, seconds: 3);
        // The fury is read just before the shell is broken, so the gain of 0.3 can only be due to
        // what follows.
        var energy = PianoInputController._dazhaoValeu;
        LifeOf(shells[0].role!).ChangeLife(-LifeOf(shells[0].role!).maxLife);
        Until(() => PianoInputController._dazhaoValeu >= energy + 0.3f, seconds: 1);
        Assert.Equal(1, VictoryModuleVo.Instance.m_041);
        Assert.Empty(Errors);
    }

    [Fact]
    public void FoesStareAtNobodyUntilSheGoes()
    {
        const int Stares = 904101;
        EnterWith("nobody", 3007);
        var cat = Prop("CatVisit").Node.Find("cat")!;
        Assert.True(cat.Position.X > 700);
        Until(() => Fight.enemys.Exists(foe => Holds(foe, Stares)), seconds: 12);
        // The cat waits beyond 700 and sits near 0 during her visit; foes bear the stare only
        // while she is there.
        Assert.InRange(cat.Position.X, 0, 10);
        Until(() => Strip.Contains("没谁"), seconds: 8);
        for (var i = 0; i < 10; i++)
        {
            HealAll();
            Play(1);
        }
        Assert.DoesNotContain(Fight.enemys, foe => Holds(foe, Stares));
        Assert.True(cat.Position.X > 700);
        Assert.Empty(Errors);
    }

    [Fact]
    public void NobodyLeavesWhenTheFightIsDecided()
    {
        EnterWith("nobody", 3007);
        var (cat, moth) = (Prop("CatVisit").Node.Find("cat")!, Prop("CatVisit").Node.Find("moth")!);
        Until(() => Fight.enemys.Exists(foe => Holds(foe, 904101)), seconds: 12);
        Play(0.8f);
        Assert.InRange(moth.Position.X - cat.Position.X, 0, 50);
        // Goes through a copy, as the list of foes may change while they fall.
        foreach (var foe in Fight.enemys.ToList()) LifeOf(foe).ChangeLife(-LifeOf(foe).maxLife);
        Play(3);
        // Her node may already be gone with the prop, and its position means nothing then.
        Assert.True(!cat.Alive() || cat.Position.X > 700, "She still sits there, or has come back.");
        Assert.Empty(Errors);
    }

    [Fact]
    public void EveryThirdFallLightsTheCurtainCallLamp()
    {
        EnterWith("curtain-call", 3007);
        var lamp = Prop("CurtainCall");
        FightCardView.validEnemysInFight = FightCardView.validHerosInFight = false;
        FightCardView.validSoldiersInFight = FightCardView.validPlayerInFight = false;
        foreach (var (fallen, unit) in Fight.enemys.Take(3).ToList().Index())
        {
            // Before the first, second and third fall the lamp must hold 0, 1 and 2 points and
            // still be dark.
            Assert.Equal((fallen, "dark"), (PointsOf(lamp), MotionOf("CurtainCall")));
            // Set back to half before each fall, so that what the drummer has above 0.55 at the
            // end was gained with the third.
            LifeOf(Drummer).foeAttribute.Hp = LifeOf(Drummer).maxLife / 2;
            LifeOf(unit).ChangeLife(-LifeOf(unit).maxLife);
            Play(0.6f);
        }
        Assert.Equal("lit", MotionOf("CurtainCall"));
        Assert.True(LifeOf(Drummer).GetLifePercent() > 0.55f);
        Until(() => PointsOf(lamp) == 0, seconds: 4);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoDefendsTradeAFullFuryForShields()
    {
        EnterWith("rings");
        Until(() => MotionOf("RingedStone") == "lit", seconds: 4);
        Drum(Pad.Defend);
        // The first Defend must leave the fury full; only the second spends it.
        Assert.Equal(1, PianoInputController._dazhaoValeu);
        Drum(Pad.Defend);
        // Heroes are left out: the shield is asked of the other units.
        Until(() => Fight.mys.TrueForAll(own => own.mEntity is HeroEntity || Holds(own, 904001)), seconds: 2);
        Until(() => PianoInputController._dazhaoValeu < 0.5f, seconds: 2);
        Assert.Equal("idle", MotionOf("RingedStone"));
        Assert.Empty(Errors);
    }

    /// <summary>A foe may have asked for two Breaks in a row.</summary>
    [Fact]
    public void TheRingedStoneForgetsNoBreakWhenItsRingsBeginToGlow()
    {
        EnterWith("rings");
        RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 0, 0);
        Until(() => MotionOf("RingedStone") == "idle", seconds: 4);
        // The Break has to be drummed while the rings are dark, because the test asks whether
        // their lighting up wipes out the latest action.
        Drum(Pad.Break);
        RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 0, 1, 10);
        Until(() => MotionOf("RingedStone") == "lit", seconds: 4);
        Assert.Equal(CommondActionType.PoFang, GameData.pianoController!.theSameAction);
    }
}
