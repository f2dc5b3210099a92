namespace Lantern.Game.Tests;

/// <summary>The way from the last fight of a land to the theatre's front row.</summary>
public class FrontRowPlayTests : BattlePlayThrough
{
    [Fact]
    public void AfterTheLandsBookItsCaptainTakesASeatOnce()
    {
        GrownRoleInTheWorld(20, wonThrough: 1007);
        OpenLevel(1008);
        EnterLevel(1008);
        DecideForUs();
        for (var taps = 0; !Visible("guest1") && taps < 120; taps++)
        {
            Stage.Press("Return");
            Play(1);
        }
        Play(3);
        Assert.True(Visible("guest1") && !Visible("guest2"));
        Play(8);
        Stage.Press("Return");
        Until(() => !Visible("guest1"));
        UntilInTheCity();
        Assert.Empty(Errors);
    }
}
