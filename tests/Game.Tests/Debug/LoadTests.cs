using System.Collections.Concurrent;
using System.Diagnostics;
using Lantern.Server;

namespace Lantern.Game.Tests;

public class LoadScene : TestScene
{
    protected override void Open() => Show(ServerPressueTextInfo.Template);

    [Fact]
    public void RefusesWhatCannotBeANumberOrAnAddress()
    {
        Find("robotNum").Get<TextInput>()!.Text = "many";
        Tap("createRobotButton");
        Assert.False(Visible("connectButton"));

        Find("robotNum").Get<TextInput>()!.Text = "2";
        Find("serverIpInput").Get<TextInput>()!.Text = "nowhere";
        Tap("createRobotButton");
        Tap("connectButton");
        Assert.True(Visible("connectButton"));
    }

    [Fact]
    public void ARequestCountsWhenItGoesOutAndNotWhenItIsMade()
    {
        Find("robotNum").Get<TextInput>()!.Text = "1";
        Tap("createRobotButton");
        var before = PressueSocketMsgList.sendNumBySecond.Values.Sum();
        Stage.Root.Below<ServerPressueTextInfo>()[0].Robots[0].Bus.Request("CS_GET_DATA", 2, 0);
        Assert.Equal(before, PressueSocketMsgList.sendNumBySecond.Values.Sum());
    }
}

/// <summary>Plays the load test without a window; the Bench takes more robots and more time.</summary>
public class LoadTests : PlayThrough
{
    private readonly ConcurrentQueue<string> _serverLines = [];
    private ServerPressueTextInfo _scene = null!;
    private int _places = 1000;

    [Fact]
    public void RobotsEnterTheWorldDressAndWinLevels()
    {
        Start(robots: 3);
        Watch(() => _scene.Robots.All(robot => robot.LevelsWon >= 3), seconds: 60, speed: 10);
        Assert.Equal(0, _scene.Lost);
        Assert.All(_scene.Robots,
            robot => Assert.Contains(robot.pressueRobotBagVo!.equipVoList, piece => piece.bagType == (int)BagType.EquipPutOn));
        Assert.True(_scene.Answers is { Count: > 60, Median: > 0 });
        Assert.DoesNotContain(_serverLines, line => line.Contains(" refused: "));
        Assert.Empty(Errors);

        StopServer();
        Watch(() => _scene.Lost == 3, seconds: 60);
        Tap("reStartButton");
        Assert.Empty(_scene.Robots);
    }

    [Fact]
    public void RobotsThatAFullServerTurnsAwayAreLost()
    {
        _places = 0;
        Start(robots: 3);
        Watch(() => _scene.Lost == 3, seconds: 60, speed: 10);
    }

    [Fact]
    public void ARobotReplaysWhatADeveloperHasRecorded()
    {
        Boot();
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        ConsoleDebug.SendGMCmd("record");
        Until(() => ServerPressueText.Instance.isStartRecord);
        RoleManager.Request("CS_GET_DATA", 2, 0);
        Until(() => ServerPressueText.m_WaitList.Contains("SC_GET_DATA"));
        ConsoleDebug.SendGMCmd("record save");

        _scene = UIManager.Instance.OpenPanel(ServerPressueTextInfo.Template)!.Get<ServerPressueTextInfo>()!;
        Play(0.6f);
        (_scene.robotBehaviourName.Text, _scene.robotNum.Text) = ("RobotTree@01", "1");
        Tap("loadButton");
        StartRobots();
        var heard = 0;
        _scene.Robots[0].Bus.registerEvent("SC_GET_DATA", (_, _) => heard++);
        Watch(() => heard >= 2, seconds: 60, speed: 5);
        Assert.Equal((0, 0), (_scene.Lost, _scene.Robots[0].LevelsWon));
    }

    /// <summary>All robots come into the world, and then play for so long.</summary>
    public (int Inside, int Lost, int Levels, (int Count, double Median, double Percentile99) Answers) Run(int robots, int seconds)
    {
        Start(robots);
        Watch(() => _scene.Robots.All(robot => robot.IsInTheWorld), seconds: 120, isMust: false);
        foreach (var robot in _scene.Robots) robot.AnswerTimes.Clear();
        Watch(() => false, seconds, isMust: false);
        return (_scene.Robots.Count(robot => robot.IsInTheWorld), _scene.Lost, _scene.Robots.Sum(robot => robot.LevelsWon), _scene.Answers);
    }

    protected override ServerOptions Configure(ServerOptions options) =>
        options with { HasShell = true, CountsStrangers = false, MostPlayers = _places, Log = options.Log + _serverLines.Enqueue };

    private void Start(int robots)
    {
        Boot();
        ReachLogin();
        _scene = UIManager.Instance.OpenPanel(ServerPressueTextInfo.Template)!.Get<ServerPressueTextInfo>()!;
        Play(0.6f);
        _scene.robotNum.Text = $"{robots}";
        StartRobots();
    }

    private void StartRobots()
    {
        foreach (var button in new[] { "createRobotButton", "connectButton", "startButton" })
        {
            Watch(() => Visible(button), seconds: 60);
            Play(0.4f);
            Tap(button);
        }
    }

    // The robots have connections of their own, for which no frame waits: here the real clock counts.
    private void Watch(Func<bool> holds, int seconds, float speed = 1, bool isMust = true)
    {
        var clock = Stopwatch.StartNew();
        for (var last = 0.0; !holds() && clock.Elapsed.TotalSeconds < seconds;)
        {
            Thread.Sleep(5);
            var now = clock.Elapsed.TotalSeconds;
            Stage.Frame((float)Math.Min(now - last, 0.1) * speed);
            last = now;
        }
        Assert.True(!isMust || holds(),
            $"Not within {seconds} s: {_scene.overLabel.Text} {_scene.performanceShow.Text}\n{string.Join('\n', Logged.TakeLast(30))}");
    }
}
