using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>A public server refuses wins that come faster than anybody can fight. No real fight may be that fast.</summary>
public class QuickWinTests : BattlePlayThrough
{
    [Fact]
    public void TheStrongestArmyIsPaidForItsShortestFights()
    {
        GrownRoleInTheWorld(75, 8008);
        OnServer(FullGrowth.Give);
        new Quartermaster(this).SkipOver([1001, 1003]);
        ReturnToTheWorld();
        LocalDateManager.SetIntById("FightScale", (int)BattleUIView.FightSpeed.three);
        foreach (var level in new[] { 1001, 1003, 1003 })
        {
            var (began, coins) = (Now.Real, RoleManager.Instance.GetGold());
            EnterLevel(level);
            Assert.True(FightOut());
            Assert.InRange(Now.Real - began, 2.2, 5);
            UntilReported();
            Assert.True(RoleManager.Instance.GetGold() > coins);
            LeaveLevel();
        }
    }

    /// <summary>
    /// Two stars ask for many commands, the third for foes who are beaten before they get away, and the last for a quick victory, here of
    /// somebody whose combos never get far.
    /// </summary>
    [Theory]
    [InlineData(1006, 6, Pad.Attack)]
    [InlineData(5008, 6, "JJFJ JJFJ JFFJ")]
    [InlineData(6007, 27, Pad.Attack)]
    [InlineData(5001, 4, "JJFJ JFFF")]
    public void TheStrongestArmyCanStillEarnTheStarsOfOldLevels(int level, int star, string attack)
    {
        GrownRoleInTheWorld(80, 8008);
        OnServer(FullGrowth.Give);
        ReturnToTheWorld();
        PianoInputVo.ChooseLayout(attack == Pad.Attack);
        EnterLevel(level);
        Assert.True(FightOut(attack));
        UntilReported();
        Assert.Contains(star, PVEManager.Instance.curFinishStarMap.Keys);
    }

    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = new GameClock(), TimesFights = true };
}
