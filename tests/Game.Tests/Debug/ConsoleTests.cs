using System.Runtime.InteropServices;
using Lantern.Server;

namespace Lantern.Game.Tests;

public class ConsoleScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        new TestWorld().Login();
        Show("ConsoleDebugEntryPanel@01");
        Tap("btnSelf");
        Play(0.5f);
    }

    [Theory]
    [InlineData("event#CS_Rename#3#abc", "CS_Rename", "Int32 3|String abc")]
    [InlineData("goods now", "CS_Shell_Command", "String goods now")]
    [InlineData("startFight 2 15", "CS_Shell_Command", "String setMaxLevelID 2 15 0")]
    [InlineData("startFight 2 x", "CS_Shell_Command", "")]
    [InlineData("openLevelInfo", "CS_Shell_Command", "")]
    [InlineData("setChapter 10", "CS_GoToMap", "")]
    public void CommandsBecomeRequests(string command, string request, string arguments)
    {
        Stage.Type(command);
        Play(0.1f);
        Tap("btnSend");
        var sent = Sent(request).SelectMany(one => one.Values.Skip(1));
        Assert.Equal(arguments, string.Join('|', sent.Select(value => $"{value.GetType().Name} {value}")));
    }
}

public class AllGoodsTests : PlayThrough
{
    [Fact]
    public void TheCommandForAllGoodsGivesAlsoWhatNeverStacks()
    {
        const int Sword = 100012;
        NewRoleInTheWorld();
        ConsoleDebug.TestAddGoods();
        Assert.Contains(Sent("CS_Shell_Command"), request => $"{request.Values[^1]}" == $"zg {Sword} 1");
        Assert.DoesNotContain(Sent("CS_Shell_Command"), request => $"{request.Values[^1]}".EndsWith(" 0"));
    }
}

public class ExceptionScene : TestScene
{
    protected override void Open() =>
        Show(LogExceptionPanel.Path, "App: System.InvalidOperationException: The drum is gone.\n" + Environment.StackTrace);
}

public class BattleConsoleTests : BattlePlayThrough
{
    [Fact]
    public void TweaksChangeTheBattleAndALevelCanBeReportedAsWon()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Until(() => FightManager.Current is { isFighting: true });
        Play(0.1f);
        var (foe, card) = Fight.dicRoleFightCards.First(entry => Fight.enemys.Contains(entry.Key));
        ConsoleDebug.foeControl = foe.foeControl;
        ConsoleDebug.SendGMCmd("skillCDTimeScale 3");
        ConsoleDebug.foeControl = null;
        Assert.Equal(3, card.TimeScale);

        string[] commands =
            ["changeFightProp At 777", "changeFightProp At much", "changeFightProp maxLife 9999", "enemysInFight", "FightScale 2"];
        foreach (var command in commands) ConsoleDebug.SendGMCmd(command);

        UIManager.Instance.OpenPanel(TestFight.Path);
        Play(0.1f);
        var leader = Fight.mys.Find(role => role.IsPlayerUnit)!;
        Stage.Drag(ScreenElements.getInstance!.mCameraMove!.ToScreen(leader.Node.WorldPosition).AsVector2() + new Vector2(0, 60),
            Vector2.Zero);
        Play(0.1f);
        Assert.Equal(("At 777", "MaxHp: 9999"), (TextOf("at_val"), TextOf("maxHp_val")));
        foreach (var order in new[] { "btnEnergy", "btnUltimate", "btnDodge", "btnMarch", "btnSkill" }) Tap(order);
        Play(0.1f);
        Assert.True(GameData.test);
        Play(5);
        Assert.False(GameData.test);

        foreach (var command in new[] { "攻击移动 2", "攻击移动 much", "开启探索参数 1,2", "创建TapTap", "nothing", "清楚星级记录",
            "偏移", "AI背景音", "模拟参数", "打印探索装备列表", "打印探索道具列表" }) ConsoleDebug.SendGMCmd("test " + command);
        Assert.Equal((2, 2, false), (HangUpTest.Instance!.攻击移动, HangUpTest.Instance.开启探索参数.Count, Visible("GoTapTap@01(Clone)")));
        Play(0.1f);
        var page = Find("GoTapTap@01(Clone)");
        page.Destroy();

        Assert.False(FightCardView.validEnemysInFight);
        ConsoleDebug.SendGMCmd("setCurrentLevel 1");
        Until(() => LevelSelectModelVo.Instance.maxNormalLevelId == 1001);
    }

    [Fact]
    public void ATouchedFoeLeadsToTheFilmsOfItsLand()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Until(() => FightManager.Current is { isFighting: true, enemys.Count: > 0 });
        UIManager.Instance.OpenPanel(TestFight.Path);
        Play(0.1f);
        Stage.Drag(ScreenElements.getInstance!.mCameraMove!.ToScreen(Fight.enemys[0].Node.WorldPosition).AsVector2() + new Vector2(0, 60),
            Vector2.Zero);
        Play(0.1f);
        Tap("btnFilm");
        Until(() => VideoSystemPanel.PlayVideoItem is { player.Playing: true });
        Assert.Empty(Errors);
    }
}

public class ConsoleTests : PlayThrough
{
    private bool _hasShell;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyADevelopmentServerOffersAndObeysTheConsole(bool develop)
    {
        _hasShell = develop;
        Boot(app => app.isArea = !develop);
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        Stage.Press("F5");
        Play(0.5f);
        Assert.Equal((develop, develop), (Visible("inputGM"), Visible("btnSelf")));

        foreach (var command in new[] { "goods", "lvl 20", "zg 1 x", "setMaxLevelID 2 2002", "bdchange 1 0 2" }) ConsoleDebug.SendGMCmd(command);
        Play(20);
        Assert.Equal(develop ? (20, 2001) : (1, 0), (RoleManager.Instance.GetLevel(), LevelSelectModelVo.Instance.maxNormalLevelId));
        Assert.Equal(develop, RoleManager.Instance.GetGold() > 1000000);
        Assert.Equal(develop ? [1, 0, 2, 0, 0, 0] : null, ThinkingDataManager.bdchangestatus);

        Log.Write(Log.Error, "App: System.Exception: Boom\n   at Nowhere()");
        Play(0.5f);
        Assert.Equal(develop, Visible("labelException"));
    }

    [Fact]
    public void LogFilesHoldRequestsAndWholeRecordsButNoPassword()
    {
        WDebug.Folder = Path.Combine(Folder, "logs");
        Boot(app => (app.isPublish, app.isDebugModle) = (false, true));
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        Parallel.For(0, 40, number => WDebug.Write(LogType.Error, $"fault {number}"));
        WDebug.Crash(Assert.Throws<FormatException>(() => int.Parse("drum")));

        string Read(string name) => File.ReadAllText(Path.Combine(Folder, "logs", name + ".log"));
        Assert.Matches(@"eventName:CD_Login eventID:\d+\n(\*\*\*\n)+", Read(WDebug.LogFileName));
        Assert.Matches(@"^(Error-[^\n]+:\nfault \d+\n\n){40}$", Read(WDebug.ErrorFileName));
        Assert.Matches(@"(?s)^Exception-.*FormatException.*\n\nstackTrace  \n   at ", Read(WDebug.ExceptionFileName));
        Assert.DoesNotContain(SavedAccounts.Get(0).Texts[1], Read(WDebug.LogFileName));
        Assert.All([WDebug.LogFileName, WDebug.ExceptionFileName], file => Assert.Contains(RuntimeInformation.OSDescription, Read(file)));
    }

    protected override ServerOptions Configure(ServerOptions options) => options with { HasShell = _hasShell };
}
