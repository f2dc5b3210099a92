namespace Lantern.Game.Debug;

/// <summary>The scene of the load test: it makes robots, connects them to one server, starts them, and counts what they do.</summary>
public class ServerPressueTextInfo : UIBaseView
{
    public const string Template = "ServerPressueText@01";

    private const int MostRobots = 5000;
    private const double PatienceSeconds = 20;

    /// <summary>The version that the robots name in each request.</summary>
    public static string protoVersions = "robot";

    /// <summary>The seconds by which each step of a robot is delayed, and the least time between two frames of its queue.</summary>
    public static int protoSendDelay;

    /// <summary>The most frames sent and received in one second so far.</summary>
    public static int maxs, maxr;

    [Bound] public TextInput serverIpInput = null!, serverPortInput = null!, protocolVersionsInput = null!,
        robotNum = null!, protoSendV = null!;
    [Bound] public TextInput robotBehaviourName = null!;
    [Bound] public Node createRobotButton = null!, connectButton = null!, startButton = null!,
        reStartButton = null!, loadButton = null!, skipButton = null!;
    [Bound] public PropertyPrint finished = null!;
    [Bound] public Label overLabel = null!, performanceShow = null!;

    /// <summary>What the first robot has last sent or heard.</summary>
    [Bound] public Label log = null!;

    private readonly List<PressueRobot> robots = [];
    private string _tree = "";
    private bool isShowStar = true;

    public IReadOnlyList<PressueRobot> Robots => robots;

    /// <summary>How many robots were turned away, have lost their connection, or wait for an answer in vain.</summary>
    public int Lost => robots.Count(robot => robot.IsLost(PatienceSeconds));

    /// <summary>Answers so far, and the milliseconds within which half of them and 99 of 100 came.</summary>
    public (int Count, double Median, double Percentile99) Answers
    {
        get
        {
            var times = robots.SelectMany(robot => robot.AnswerTimes).Order().ToArray();
            return times.Length == 0 ? default : (times.Length, times[times.Length / 2], times[(int)(0.99 * (times.Length - 1))]);
        }
    }

    private (string Ip, int Port)? Address =>
        System.Net.IPAddress.TryParse(serverIpInput.Text, out var ip) && ushort.TryParse(serverPortInput.Text, out var port)
            ? ($"{ip}", port)
            : null;

    /// <summary>Takes all robots away and begins anew.</summary>
    [Op]
    public void restartUpdate()
    {
        destoryRobot();
        isShowStar = true;
        ShowOnly(createRobotButton, loadButton);
    }

    /// <summary>Robots made from now on follow the behaviour tree of this name, or their script when there is none.</summary>
    [Op]
    public void loadRobotBehaviour()
    {
        var name = robotBehaviourName.Text.Trim();
        try
        {
            if (name != "") new Node("tree", Node).Add<Tree>().Source = name;
            _tree = name;
            DisplayLanguage.Tip(name == "" ? "照着脚本玩。" : "照着行为树玩。", name == "" ? "They follow their script." : "They follow the tree.");
        }
        catch (TemplateException error)
        {
            Tips.CreateTipsText(error.Message);
        }
    }

    /// <summary>Has the server count each robot's present land as won.</summary>
    [Op] public void SkipLand() => robots.ForEach(robot => robot.GMOverChapter());

    [Op]
    public void createRobot()
    {
        if (!int.TryParse(robotNum.Text, out var count) || count is < 1 or > MostRobots)
        {
            DisplayLanguage.Tip($"1 到 {MostRobots} 个。", $"1 to {MostRobots} robots.");
            return;
        }
        for (var i = 0; i < count; i++) 
        {
            var robot = new Node($"robot_{i}", Node).Add<PressueRobot>();
            robot.BehaviourTree = _tree;
            robots.Add(robot);
        }
        ShowOnly(connectButton);
    }

    [Op]
    public void connect()
    {
        if (Address is not var (ip, port))
        {
            DisplayLanguage.Tip("地址写成 127.0.0.1，端口写成数字。", "An address like 127.0.0.1, and a port.");
            return;
        }
        foreach (var robot in robots) robot.Node.Need<PressueTestSocketClient>().connect(ip, port);
        ShowOnly(reStartButton);        // some robots may not get through
    }

    [Op]
    public void startRobot()
    {
        if (Address is not var (ip, port)) return;
        protoVersions = protocolVersionsInput.Text;
        protoSendDelay = int.TryParse(protoSendV.Text, out var delay) ? Math.Max(delay, 0) : 0;
        foreach (var robot in robots) robot.StartPressue(ip, port);
        isShowStar = false;
        ShowOnly(reStartButton, skipButton);
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit()
    {
        protoSendDelay = 0;
        if (AppConfig.Instance.homeServer is { } home) (serverIpInput.Text, serverPortInput.Text) = ($"{home.Address}", $"{home.Port}");
        restartUpdate();
        Later(ShowCounts, 0, every: 0.5f);
    }

    protected override void OnFrame()
    {
        if (isShowStar && robots.Count > 0 && !startButton.Shown
            && robots.TrueForAll(robot => robot.Node.Need<PressueTestSocketClient>().isConnected()))
            ShowOnly(startButton);
    }

    private void destoryRobot()
    {
        foreach (var robot in robots) robot.Node.Destroy();
        robots.Clear();
    }

    private void ShowOnly(params Node[] buttons)
    {
        foreach (var button in new[] { createRobotButton, connectButton, startButton, reStartButton, loadButton, skipButton })
            button.Shown = buttons.Contains(button);
    }

    // The frames are those of the last whole second.
    private void ShowCounts()
    {
        var second = (int)Now.Real - 1;
        var (sent, received) = (PressueSocketMsgList.sendNumBySecond.GetValueOrDefault(second),
            PressueSocketMsgList.receiveNumBySecond.GetValueOrDefault(second));
        (maxs, maxr) = (Math.Max(maxs, sent), Math.Max(maxr, received));
        performanceShow.Text = $"s/s:{sent} r/s:{received} maxs:{maxs} maxr:{maxr}";
        log.Text = robots.FirstOrDefault()?.Bus.LastMessage ?? "";
        var (count, median, worst) = Answers;
        var (inside, over) = (robots.Count(robot => robot.IsInTheWorld), robots.Count(robot => robot.overFlag));
        var fighting = robots.Count(robot => robot.robotStatus == PressueRobot.RobotStatus.battle);
        finished.SetValue(robots.Count == 0 ? 0 : (float)inside / robots.Count);
        overLabel.Text = DisplayLanguage.Pick(
            $"在场 {inside}/{robots.Count}　在打 {fighting}　已完成基础测试 {over}　失联 {Lost}\n{count} 个回答　中位 {median:F1} 毫秒　第99百分位 {worst:F1} 毫秒",
            $"In the world {inside}/{robots.Count}   fighting {fighting}   done {over}   lost {Lost}\n{count} answers   median {median:F1} ms   99th percentile {worst:F1} ms");
    }
}
