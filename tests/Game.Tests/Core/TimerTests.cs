namespace Lantern.Game.Tests;

public class TimerTests : GameTest
{
    private readonly LoopListener _loops;
    private readonly List<object?> _fired = [];

    public TimerTests() => _loops = new Node("Loops").Add<LoopListener>();

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(0, 5)]
    public void ATimerFiresAsOftenAsAsked(int count, int firings)
    {
        _loops.addTimeLoopListener("t", 1, _fired.Add, count);
        Play(5.5f);
        Assert.Equal((firings, count == 0), (_fired.Count, _loops.hasTimeLoopLister("t")));
    }

    [Fact]
    public void OrderedTimersFireLastAndByTheirDueTime()
    {
        _loops.addTimeLoopListener("a", 0.9f, _fired.Add, obj: "plain");
        _loops.addTimeLoopListener("b", 0.2f, _fired.Add, obj: "early", isOrder: true);
        _loops.addTimeLoopListener("c", 0.5f, _fired.Add, obj: "late", isOrder: true);
        Stage.Frame(1);
        Assert.Equal(["plain", "early", "late"], _fired);
    }

    [Theory]
    [InlineData(2, 0.5f)]
    [InlineData(1, 0.8f)]
    public void AWaitFollowsTheSpeedOfItsClock(float laterSpeed, float due)
    {
        var (speed, clock) = (2f, 0f);
        Stage.Frame(100);
        _loops.addFrameLoopListener("clock", _ => clock += Now.GameStep * speed);
        _loops.addTimeLoopListener("t", 1, _fired.Add, timFun: () => clock);
        Play(0.2f);
        speed = laterSpeed;
        Play(due - 0.25f);
        Assert.Empty(_fired);
        Play(0.1f);
        Assert.Single(_fired);
    }

    [Fact]
    public void APausedTimerKeepsTheTimeItHadLeft()
    {
        Play(1);
        object paused = "paused", running = "running";
        _loops.addTimeLoopListener("t", 1, _fired.Add, obj: paused);
        _loops.addTimeLoopListener("t", 1, _fired.Add, obj: running);
        Play(0.5f);
        _loops.pauseTimeLoopListener("t", paused);
        Play(3);
        _loops.resumeTimeLoopListener("t", paused);
        Play(0.4f);
        Assert.Equal([running], _fired);
        Play(0.2f);
        Assert.Equal([running, paused], _fired);
    }

    [Fact]
    public void HandlersMayRemoveAndAddWhileTheStepRuns()
    {
        _loops.addTimeLoopListener("victim", 0.1f, _fired.Add, obj: "victim");
        _loops.addTimeLoopListener("t", 0.1f, _ =>
        {
            _loops.removeTimeLoopListener("victim", removeDirect: true);
            _loops.removeTimeLoopListener("t");
            _loops.addTimeLoopListener("next", 0.1f, _fired.Add, obj: "next");
        }, count: 0);
        Play(1);
        Assert.Equal(["next"], _fired);
    }

    [Fact]
    public void LoopsRestWhileGameTimeStands()
    {
        var (frames, seconds) = (0, 0);
        _loops.addFrameLoopListener("f", _ => frames++);
        _loops.addSecondLooplistener("s", _ => seconds++);
        Play(1.5f);
        Now.Scale = 0;
        Play(3);
        Assert.Equal((90, 2), (frames, seconds));
    }

    [Fact]
    public void ACoolDownRunsOnRealTime()
    {
        var tool = new Node("Button").Add<CoolDownTool>().SetCoolDownTime(2);
        Now.Scale = 0;
        foreach (var press in new[] { 1, 2, 3 })
        {
            tool.Execute(() => _fired.Add(press));
            Play(1.1f);
        }
        Assert.Equal([1, 3], _fired);
    }
}
