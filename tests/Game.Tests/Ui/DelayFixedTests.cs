namespace Lantern.Game.Tests;

public class DelayFixedTests : GameTest
{
    private readonly Node _owner;
    private int _calls;

    public DelayFixedTests() => _owner = new Node("Owner");

    private static DelayFixed Delays => DelayFixed.getInstance;

    [Fact]
    public void NothingIsCalledForAnOwnerThatIsGone()
    {
        Delays.RunFunctionForSeconds(Count, _owner, 0.1f);
        Delays.RunFunctionForFixed(Count, _owner, 2);
        Delays.RunFunctionForSecondsUnscaledTime(Count, _owner, 0.1f);
        Delays.RunFunctionLoop(Count, _owner, 0.1f);
        Delays.RunFunctionLoopUpdate(Count, _owner);
        _owner.Destroy();
        Play(0.5f);
        Assert.Equal(0, _calls);
        Assert.Empty(Delays.m_LoopFun);
    }

    [Fact]
    public void APauseStopsGameTimeOnly()
    {
        Now.Scale = 0;
        Delays.RunFunctionForSeconds(() => _calls += 100, _owner, 0.1f);
        var cancelled = Delays.RunFunctionForSeconds(() => _calls += 1000, _owner, 0.1f);
        Delays.RunFunctionForSecondsUnscaledTime(Count, _owner, 0.1f);
        Play(0.5f);
        Assert.Equal(1, _calls);

        Delays.killFunctionForSeconds(cancelled);
        Now.Scale = 1;
        Play(0.2f);
        Assert.Equal(101, _calls);
    }

    [Fact]
    public void ALongFrameGivesOneCallAndCarriesTheRestOver()
    {
        Delays.RunFunctionLoop(Count, _owner, 0.1f);
        Stage.Frame();
        Stage.Frame(0.25f);
        Assert.Equal(2, _calls);
        Stage.Frame();
        Assert.Equal(3, _calls);
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(0, 0)]
    [InlineData(-1, 10)]
    public void CountedCallsRunOut(int count, int expected)
    {
        Delays.RunFunctionLoopUpdate(Count, _owner, 7);
        Delays.RunFunctionLoopUpdate(Count, _owner, count);
        for (var frame = 0; frame < 10; frame++) Stage.Frame();
        Assert.Equal(expected, _calls);
    }

    [Fact]
    public void AOneShotMayAskForItselfAgain()
    {
        void Again()
        {
            if (++_calls < 3) Delays.RunFunctionForSecondsUnscaledTime(Again, _owner, 0.1f);
        }

        Again();
        Play(1);
        Assert.Equal(3, _calls);
    }

    [Fact]
    public void ACallbackThatCoolsDownIsIgnored()
    {
        Delays.CoolDownFun(Count, 0.5f);
        Play(0.3f);
        Delays.CoolDownFun(Count, 0.5f);
        Assert.Equal(1, _calls);
        Play(0.3f);
        Delays.CoolDownFun(Count, 0.5f);
        Assert.Equal(2, _calls);
    }

    private void Count() => _calls++;
}
