/*
 * Drums commands in real levels and checks how the ultimate's energy grows, when it is kept and
 * when it is spent. EnterWith prepares the role, the stored energy, the finished guide, the drum
 * layout and the fight speed, and then enters the level. After that the tests drum patterns and
 * read Energy, the fever flag and BattleUIView.isDazhao, which turns true once the ultimate really
 * starts.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The drums fill the ultimate's gauge in a level.</summary>
public class UltimateGaugeTests : TutorialPlay
{
    private const int UsualLevel = 1006;

    private static int Energy => RoleManager.Instance.GetAttrValue("PLAYER_PVE_ENERGY");

    private void EnterWith(int energy, int level = UsualLevel, int wonThrough = UsualLevel, bool oneButton = true, int speed = 1)
    {
        GrownRoleInTheWorld(10, wonThrough);
        OnServer(player =>
        {
            // Energy and guide are set on the server before ReturnToTheWorld, so the client comes
            // back with them; the layout and speed are the client's own and follow later.
            player.State<UltimateState>().Energy = energy;
            player.State<GuideState>().Lines[0] = new GuidePlace(GuideVo.Finished, 0);
        });
        ReturnToTheWorld();
        PianoInputVo.ChooseLayout(oneButton);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        LocalDateManager.SetIntById("FightScale", speed);
        EnterLevel(level);
    }

    // The third good command begins the fever, at triple speed the second. There, and on two drums, a command lasts longer and fills more.
    [Theory, InlineData(Pad.Attack, 1, 54, 3), InlineData(Pad.Attack, 3, 162, 2), InlineData("JJFJ", 1, 94, 3)]
    public void EachCommandOfAFeverFillsTheGaugeForAsLongAsItLasts(string attack, int speed, int share, int first)
    {
        EnterWith(0, oneButton: attack == Pad.Attack, speed: speed);
        for (var command = 1; command <= 4; command++)
        {
            Drum(attack);
            // With share 54 and first 3 the four commands leave 0, 0, 54 and 108.
            Assert.Equal(share * Math.Max(command - first + 1, 0), Energy);
        }
        // A single drum, half an interval late, breaks the fever. The full command after it adds
        // nothing, so 54 * (5 - 3) = 108 stays.
        Drum(attack[..1], late: PianoInputController.intervalTime / 2);
        Assert.False(GameData.pianoController!.isFever);
        Drum(attack);
        Assert.Equal(share * (5 - first), Energy);
        Assert.Empty(Errors);
    }

    [Fact]
    public void BeforeTheUltimateIsTaughtNothingFillsIt()
    {
        EnterWith(0, level: 1002, wonThrough: 1002);
        Drum("FFFFF");
        Assert.True(GameData.pianoController!.isFever);
        Assert.Equal(0, Energy);
    }

    // The first foe is half a screen away.
    [Fact]
    public void AnUltimateThatWouldReachNobodyKeepsTheGaugeFull()
    {
        EnterWith(1000, level: 2002, wonThrough: 2002);
        Drum(Pad.Ultimate);
        Assert.True(RoleProbe.Instance.mTeam1.Exists(own => own.IsOutOfReach));
        // The refused ultimate costs nothing. The army marches until a foe is in play, and the
        // same command then empties the gauge.
        Assert.Equal((1000, false), (Energy, BattleUIView.isDazhao));
        while (!Fight.enemys.Exists(foe => foe.foeControl!.IsInPlay)) Drum(Pad.March);
        Drum(Pad.Ultimate);
        Until(() => BattleUIView.isDazhao, 3);
        Assert.Equal(0, Energy);
        Assert.Empty(Errors);
    }

    [Theory, InlineData(UsualLevel, 940, true), InlineData(1005, 0, false)]
    public void AGaugeThatFillsInTheFightFlaresUpAndYuanxiaoSaysSoOnce(int level, int energy, bool fills)
    {
        // From 940 the third and fourth command add 54 each, which passes 1000. At level 1005 the
        // gauge plays no part, yet the ultimate is enabled with 0 energy.
        EnterWith(energy, level);
        for (var command = 0; command < 4; command++) Drum(Pad.Attack);
        Assert.True(PianoInputController._IsdazhaoEnable);
        Assert.Equal(fills, Visible("gauge/filled"));
        Play(0.5f);
        Shoot($"ultimate-{level}");
        Assert.Equal(fills, GuideVo.IsAnyPlaying);
        if (!fills) return;
        Until(() => !GuideVo.IsAnyPlaying, 20);
        Drum(Pad.Ultimate);
        Until(() => BattleUIView.isDazhao, 3);
        Assert.False(Visible("gauge/filled"));
        // The guide was played once already, so starting it as unread must fail.
        Assert.False(GuideObserveUtils.StartUnread(9005));
        Assert.Empty(Errors);
    }
}
