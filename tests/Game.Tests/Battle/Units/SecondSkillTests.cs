/*
 * Stages fights on a one-off road to check the skills a foe uses besides its blows: their sign,
 * whom they hit and how they are dodged. Some tests give the foe an idle tree, grant it a skill
 * and call Attack themselves; the others name the skill in the road's "second" attribute and wait
 * for the foe to use it, watching Drummer.IsWarned. Templates must be added before the level is
 * entered, because the road refers to them by name.
 */
namespace Lantern.Game.Tests;

/// <summary>What foes of a road throw besides their blows.</summary>
public class SecondSkillTests : WalkInLevelTest
{
    /// <summary>
    /// Each skill is used twice in one fight. Both times the army must lose nothing in the first 3
    /// seconds; in the next 2.5 it must lose life in round 0 and none in round 1, where every unit
    /// is put into the dodge state first.
    /// </summary>
    [Theory]
    [InlineData(901101), InlineData(901201), InlineData(901301), InlineData(901401), InlineData(901001), InlineData(902001),
        InlineData(904301)]
    public void AThrowIsAnnouncedHitsWhoStandsThereAndCanBeDodged(int skill)
    {
        // With nothing but Idle in its tree the foe starts no blow of its own, which would spoil
        // the comparison of the army's life.
        TestTemplates.Add("Still@Tree", "<Tree><Idle/></Tree>");
        EnterRoad("""<use template="FoeNode@01" from="1900" tree="Still@Tree"/>""");
        Play(4);
        var (foe, front) = (Foes[0], Fight.mys.Where(own => own.mEntity is not HeroEntity).MaxBy(own => own.X)!);
        foe.foeData!.TreeAddSkill(skill);
        for (var dodges = 0; dodges < 2; dodges++)
        {
            var life = ArmyLife;
            foe.Attack(skill, false, false);
            Play(3);
            Assert.Equal(life, ArmyLife);
            if (dodges == 1) foreach (var own in Fight.mys) own.setRoleState(RoleState.Dodge);
            Play(2.5f);
            Assert.Equal(dodges == 0, ArmyLife < life);
        }
        Assert.Empty(Errors);
    }

    [Theory, InlineData(false), InlineData(true), InlineData(false, 3), InlineData(true, 2)]
    public void ASignLeavesTheTimeToDodgeWithTheNextCommand(bool onTwoDrums, int speed = 1)
    {
        EnterRoad("""<use template="FoeNode@01" from="1900" second="901301"/>""", playerLevel: 40);
        PianoInputVo.OneButton = !onTwoDrums;
        Fight.setFightScale(speed);
        Play(0.1f);
        LifeOf(Foes[0]).maxLife *= 100;
        // Only rounds with a sign count towards the three. In the others the army defends, and the
        // foe is healed each time so that it lives long enough to throw again.
        for (var signs = 0; signs < 3;)
        {
            WoundTo(Foes[0], 1);
            Until(() => Beat.IsPlayers(0));
            if (!Drummer.IsWarned)
            {
                Drum(onTwoDrums ? "FJJJ" : Pad.Defend);
                continue;
            }
            Drum(onTwoDrums ? "JFFJ" : Pad.Dodge);
            // The sign must outlast the whole dodge command, or a player who answers it with the
            // very next command would be too late.
            Assert.True(Drummer.IsWarned, "The throw came before the army dodged.");
            Until(() => !Drummer.IsWarned);
            signs++;
        }
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Four seconds into an ultimate the sign still stands if nobody dodged, and is gone if the
    /// army did.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void OnlyAThrowThatTheArmyHasNotDodgedWaitsForTheEndOfAnUltimate(bool dodges)
    {
        EnterUnderAThrow();
        if (dodges) Drum(Pad.Dodge);
        GameData.pianoController!.mBDaZhaoInputState = true;
        Play(4);
        Assert.Equal(!dodges, Drummer.IsWarned);
    }

    [Fact]
    public void AWaitingSignDoesNotReturnWithTheSoldierWhoFellUnderIt()
    {
        EnterUnderAThrow();
        GameData.pianoController!.mBDaZhaoInputState = true;
        Play(0.5f);
        var soldier = Fight.mys.Single(own => own.Node.Below<MySkillPart>().Exists(part => part.isSign));
        WoundTo(soldier.foeControl!, 0);
        Until(() => !soldier.Node.Active);
        // Hidden parts are searched too, since the fallen soldier's node is inactive by now and a
        // sign left shown beneath it would come back with him.
        Assert.DoesNotContain(soldier.Node.Below<MySkillPart>(hidden: true), part => part.Node.Shown);
    }

    private void EnterUnderAThrow()
    {
        EnterRoad("""<use template="FoeNode@01" from="1900" second="901301"/>""", playerLevel: 40);
        foreach (var unit in Foes.Concat(Fight.mys.Select(own => own.foeControl!)))
        {
            // Raising the maximum leaves the current life as it was, so WoundTo with a share of 1
            // has to fill it up afterwards.
            LifeOf(unit).maxLife *= 100;
            WoundTo(unit, 1);
        }
        Until(() => Drummer.IsWarned, seconds: 40);
    }

    /// <summary>
    /// The element is left open so that a caller can add attributes before closing it.
    /// </summary>
    private const string Still = """<use template="FoeNode@01" from="2100" tree="Still@Tree" """;

    private void EnterWithTwo(string thrower, string more = "")
    {
        TestTemplates.Add("Still@Tree", "<Tree><Idle/></Tree>");
        EnterRoad($"""{Still} {thrower}/>{Still} at="1900 41" station="2"/>{more}""", playerLevel: 40);
        Play(3);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void ARollingStoneSparesMatesUnlessItsThrowerIsWild(bool isWild)
    {
        EnterWithTwo($"wild=\"{isWild}\"");
        Foes[0].foeData!.TreeAddSkill(901201);
        var life = LifeOf(Foes[1]).GetLifePercent();
        var (army, mate) = (ArmyLife, Foes[1]);
        Foes[0].canAttackAll = isWild;
        Foes[0].Attack(901201, false, false);
        // Waits for whichever is hit first. A wild thrower must launch its mate, while for a tame
        // one the wait has to end with a loss to the army and the mate untouched.
        Until(() => mate.role!.isLaunchAttack || ArmyLife < army, seconds: 6);
        Assert.Equal(isWild, mate.role!.isLaunchAttack || mate.isLaunchAttack);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATeaThatHitsOneOfUsIsSharedByTheThrowersFriends()
    {
        EnterWithTwo("");
        Foes[0].foeData!.TreeAddSkill(904301);
        WoundTo(Foes[1], 0.2f);
        Foes[0].Attack(904301, false, false);
        // No time is played after Attack, so the mate's gain over its 0.2 has to arrive within
        // that call.
        Assert.True(LifeOf(Foes[1]).GetLifePercent() > 0.21f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWetHarpoonPutsTheCampfireOutAndTheCatHasTheFish()
    {
        EnterWithTwo("", """<node at="1700 90 40"><LevelNode nodeType="GEAR" prefabName="Campfire@01" ID="9038"/></node>""");
        var cat = OnStage<RoleFrameAnim>().Single();
        Assert.InRange(cat.curr, RoleMotionType.daze_idle_normal, RoleMotionType.daze_click_stage1);
        Foes[0].foeData!.TreeAddSkill(901401);
        Foes[0].Attack(901401, false, false);
        Until(() => cat.curr == RoleMotionType.daze_eat_loop, seconds: 6);
        Until(() => cat.curr == RoleMotionType.daze_idle_normal, seconds: 8);
        // The campfire is known by its motions: it must be the one puppet on stage that has both
        // "out" and "idle".
        Assert.Equal("out", OnStage<Puppet>().Single(puppet => puppet.Has("out") && puppet.Has("idle")).Motion);
        Assert.Empty(Errors);
    }
}
