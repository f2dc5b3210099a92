/*
 * Checks that after a riddle is left, threats stay barred one second later and are allowed after
 * two.
 */
namespace Lantern.Game.Tests;

public class PrompterTests : GameTest
{
    public PrompterTests() => StartInterface();

    [Fact]
    public void BetweenTwoWhoAskLiesAMoment()
    {
        Assert.True(Prompter.Ask("riddle"));
        Assert.False(Prompter.MayThreaten());
        Prompter.Leave("riddle");
        Play(1);
        Assert.False(Prompter.MayThreaten());
        Play(1);
        Assert.True(Prompter.MayThreaten());
    }
}
