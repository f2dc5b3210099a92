using Lantern.Game.Legacy.Drum;
using Lantern.Server;
using Microsoft.Data.Sqlite;

namespace Lantern.Game.Tests;

/// <summary>From the first picture to a role of the player's own, and all that may go wrong on the way.</summary>
public class LoginPlayTests : PlayThrough
{
    private int _mostPlayers = 100, _version = 1;
    private string? _hostKey;
    private bool _isLogged = true;

    protected override ServerOptions Configure(ServerOptions options) =>
        options with { MostPlayers = _mostPlayers, HostKey = _hostKey, Version = _version, Log = _isLogged ? options.Log : null };

    [Fact]
    public void ANewPlayersFirstMinute()
    {
        Boot();
        Until(() => Visible("labelNotice"), 2);
        Assert.Contains("稻阶", TextOf("labelNotice"));
        Assert.Contains("sign_background_01_001", Sounds);
        Assert.Equal("State_001", Find("spriteServerState").Get<Picture>()!.Name);
        ReachLogin();

        var agreement = Find("colliderPrivacy");
        Stage.Tap(Stage.ScreenPoint(agreement) + new Vector2(agreement.Get<Label>()!.TextWidth / 2 - 20, 0));
        Play(0.6f);
        Assert.Contains("这台电脑", TextOf("m_ExplanationLabel"));
        CloseWindow(Find("m_ExplanationLabel").Above<UIBaseView>()!.Node);
        Tap("togglePricacy");
        Tap("btnStartGame");

        TapWhenShown("race2");
        Assert.Equal(1, SavedAccounts.Count);
        for (var click = 0; click < 2; click++) Tap("btnCreateCharacter");
        Assert.Empty(Toasts);
        TryName("小 鼓手", "特殊符号");
        TryName("齿轮豆", "已被占用");
        Type("inputName", "小鼓手");
        Stage.Press("Return");
        TapWhenShown("btnEnterGame");
        Play(0.2f);
        Assert.NotEmpty(TextOf("m_LabelLoadingTips"));

        UntilInTheWorld();
        Assert.Equal(("小鼓手", 2), (RoleManager.Instance.GetName(), RoleManager.Instance.GetRaceId()));
        Assert.Equal(FightType.Main, GameData.CurrentScene);
        Assert.DoesNotContain(Logged, line => line.Contains(SavedAccounts.Get(0).Password));
        Assert.Empty(Errors);

        ReturnToTheWorld();
        Assert.Equal("小鼓手", RoleManager.Instance.GetName());
    }

    [Fact]
    public void AWrongPasswordIsToldInThePlayersLanguageAndTheRightOneLeadsOn()
    {
        Boot();
        ReachLogin();
        Tap("btnLanguage/word");
        OpenAccountPage("create");
        Type("UserName2_0", "drummer");
        Type("PassWord2_1", "secret1");
        Type("PassWord2_2", "secret1");
        Tap("btnRegister");
        TapWhenShown("btnClose");
        Play(0.5f);

        OpenAccountPage("new");
        Type("UserName1_0", "drummer");
        Type("PassWord1_1", "secret2");
        Tap("btnLogin");
        UntilToast("Wrong name or password");
        Assert.Equal("secret1", SavedAccounts.Get(0).Password);
        Play(4);
        Type("PassWord1_1", "secret1");
        Tap("btnLogin");
        Until(() => Visible("race1"));
    }

    [Fact]
    public void ABannedAccountAndAFullServerAreTold()
    {
        NewRoleInTheWorld();
        StopServer();
        _mostPlayers = 0;
        StartServer();
        Reboot();
        PressStart();
        UntilToast("人数过多");
        Assert.Equal("State_003", Find("spriteServerState").Get<Picture>()!.Name);

        ChangeSave("UPDATE accounts SET banned = 1");
        PressStartAgain();
        UntilToast("禁止进入");

        _mostPlayers = 1;
        ChangeSave("UPDATE accounts SET banned = 0");
        PressStartAgain();
        UntilInTheWorld();
    }

    [Fact]
    public void AServerThatIsOffIsToldAndTakenOnceItIsBack()
    {
        StartServer();
        StopServer();
        Boot();
        PressStart();
        UntilToast("服务器维护中");
        Assert.Equal("State_004", Find("spriteServerState").Get<Picture>()!.Name);
        StartServer();
        PressStart();
        Until(() => Visible("race1"));
    }

    [Fact]
    public void AServerThatWasUpdatedMeanwhileSaysSoAtTheFirstPress()
    {
        NewRoleInTheWorld();
        Reboot();
        ReachLogin();
        StopServer();
        _version = 2;
        StartServer();
        Tap("btnStartGame");
        UntilToast("版本不一致");
    }

    [Fact]
    public void AServerThatHasGotTheRightVersionMeanwhileLetsThePlayerIn()
    {
        NewRoleInTheWorld();
        StopServer();
        _version = 2;
        StartServer();
        Reboot();
        PressStart();
        UntilToast("版本不一致");
        StopServer();
        _version = 1;
        StartServer();
        PressStart();
        UntilInTheWorld();
    }

    [Fact]
    public void ACreationThatIsRefusedGivesTheScreenBack()
    {
        ReachConfirmation();
        Find("btnEnterGame").Above<CharacterCreatePanel>()!.inputName.Text = "齿轮豆";      // a name that is already taken
        Tap("btnEnterGame");
        UntilToast("已被占用");
        Until(() => TextOf("inputName/text") == "齿轮豆");
        Type("inputName", "Second");
        Tap("btnCreateCharacter");
        TapWhenShown("btnEnterGame");
        UntilInTheWorld();
        Assert.Equal("Second", RoleManager.Instance.GetName());
    }

    [Theory]
    [InlineData("CD_CreatePlayer", "Second")]
    [InlineData("DC_CreatePlayerResult", "Drummer")]
    public void AConnectionLostDuringCreationIsToldAndTheNextTryLeadsOn(string lost, string name)
    {
        ReachConfirmation();
        var module = ModulesManager.Instance.GetModule(ModuleType.LoginServModule)!;
        if (lost == LoginEvents.CD_CreatePlayer) module.removeEvents();
        Tap("btnEnterGame");
        module.removeEvents();
        Settle();
        module.addEvents();
        Server.DropConnections();
        UntilToast("网络连接失败");

        Until(() => Visible("inputName"));
        Play(0.6f);
        Type("inputName", "Second");
        Tap("btnCreateCharacter");
        if (name == "Second") TapWhenShown("btnEnterGame");
        UntilInTheWorld();
        Play(3);
        Assert.Equal(name, RoleManager.Instance.GetName());
        Assert.False(Visible("btnRelogin") || Visible("textureCharacter"));
    }

    [Fact]
    public void AShortBreakPassesInSilenceAndALongOneLeadsBackToTheLogin()
    {
        NewRoleInTheWorld();
        BreakTheLine(seconds: 0);
        Play(3);
        Assert.False(Visible("nodeRetry") || Visible("nodeRelogin"));

        StopServer();
        Until(() => Visible("nodeRetry"), 3);
        TapWhenShown("btnRelogin");
        StartServer();
        PressStart();
        UntilInTheWorld();
        Assert.Equal("Drummer", RoleManager.Instance.GetName());
    }

    [Fact]
    public void TheLoginOpensAlsoFromThePlaceOfATapThatNobodyHasAnswered()
    {
        NewRoleInTheWorld();
        Tips.CreateTipsBox(() => RoleManager.Request(MainCityEvents.CS_GetChapterData), "?");
        Play(0.6f);
        StopServer();
        Stage.Press("Return");
        Until(() => Visible("btnRelogin"), 30);
        Play(0.6f);
        Stage.Press("Return");
        Until(() => LoginPanel.IsReady);
    }

    [Fact]
    public void AtHomeARoleNeedsNeitherPreferencesNorAKeyAndOtherServersHearNothingOfIt()
    {
        _hostKey = "key of this run";
        Boot(SetUpHome);
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        var account = SavedAccounts.NameOf(0);
        CreateAnotherAccount();
        Assert.Equal(["Drummer", ""], [SavedAccounts.RoleOf(1), SavedAccounts.RoleOf(0)]);

        Reboot(SetUpHome);
        File.Delete(Path.Combine(Folder, "preferences.json"));
        Prefs.Clear();
        PressStart();
        UntilInTheWorld();
        Assert.Equal("Drummer", RoleManager.Instance.GetName());
        Assert.Equal((account, false), (SavedAccounts.NameOf(0), SavedAccounts.MayForget(0)));
        Assert.False(File.Exists(Path.Combine(Folder, PasswordVault.KeyFile)));

        Reboot(app => app.homeServerName = "friend:18119");
        Assert.Equal(0, SavedAccounts.Count);
        PressStart();
        Until(() => Visible("race1"));
        Assert.NotEqual(account, SavedAccounts.NameOf(0));
    }

    [Fact]
    public void ARoleThatTheServerCannotLoadIsTold()
    {
        NewRoleInTheWorld();
        _isLogged = false;
        ChangeSave("""UPDATE role_state SET json = '{"Level":"?"}' WHERE part = 'Profile'""");
        Reboot();
        PressStart();
        UntilToast("没能打开你的存档");
    }

    [Fact]
    public void ASecondPressDoesNotBreakOffALoginThatTakesLong()
    {
        BeginASlowLogin();
        Play(1.1f);
        Stage.Tap(Stage.ScreenPoint(Find("btnStartGame")));
        UntilInTheWorld();
        Assert.Empty(Toasts);
    }

    [Fact]
    public void TheListOfServersShowsADistantOneAsOpenOnceItHasAnswered()
    {
        Boot();
        ReachLogin();
        Lateness = 1.5f;
        Tap("btnServerList");
        Until(() => Visible("labelState"));
        Assert.Equal("维护", TextOf("labelState"));
        Until(() => TextOf("labelState") == "流畅", 2);
        Stage.Tap(Find("labelLastLogin"));
        Play(1);
        Assert.True(Visible("labelState"), "A tap within the window does not close it.");
    }

    [Fact]
    public void WhoeverOpensTheOldPlaysDuringALoginIsLeftInPeaceThere()
    {
        BeginASlowLogin();
        Play(0.5f);
        Tap("btnOldPlays");
        Play(6);
        Assert.True(DrumBox.IsOpen);
        Assert.Null(SceneManager.curScene);
    }

    [Fact]
    public void WhoeverTurnsToTheAccountsDuringALoginMayChooseOne()
    {
        BeginASlowLogin();
        Play(0.5f);
        Tap("btnSwitchCount");
        Play(6);
        Assert.True(Visible("btnDropDown"));
        Assert.Null(SceneManager.curScene);
        Assert.Empty(Toasts);

        CloseWindow(Find("btnDropDown").Above<UIBaseView>()!.Node);
        Tap("btnStartGame");
        UntilInTheWorld();
    }

    [Fact]
    public void WhoeverOpensTheListOfServersJustAsALoginIsAnsweredMayStartAgain()
    {
        NewRoleInTheWorld();
        Reboot();
        PressStart();
        AwaitServer();
        Tap("btnServerList");
        TapWhenShown("labelState");
        Play(1);
        Tap("btnStartGame");
        UntilInTheWorld();
    }

    [Fact]
    public void WhoeverLeavesThePageOfTheNameBeforeItsAnswerMayStartAgainAndHearsOfNoBrokenLine()
    {
        Boot();
        PressStart();
        TapWhenShown("btnCreateCharacter");
        Type("inputName", "Drummer");
        Lateness = 0.6f;
        Tap("btnCreateCharacter");
        Tap("btnClose");
        Tap("btnClose");
        Play(2);
        Server.DropConnections();
        Play(2);
        Assert.Empty(Toasts);
        Tap("btnStartGame");
        Until(() => Visible("race1"));
    }

    [Fact]
    public void WithAFullDiskTheLoginWaitsForRoomHoweverLongThatTakes()
    {
        ReachConfirmation();
        var store = Server.Feature<Accounts>().Realm.Store;
        LetGrow(store.First("PRAGMA page_count", row => row.GetInt64(0)));
        Tap("btnEnterGame");
        Until(() => Visible("m_waiting"));
        Play(15);
        Assert.True(Visible("m_waiting"));
        Assert.Empty(Toasts);

        Server.DropConnections();
        Until(() => Toasts.Count > 0);                  // the server may happen to say goodbye, which shows another text
        Assert.False(Visible("m_waiting"));
        LetGrow(1_000_000);
        Server.Tick();
        PressStart();
        UntilInTheWorld();

        void LetGrow(long pages) => store.First($"PRAGMA max_page_count = {pages}", row => row.GetInt64(0));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEntryThatReachesNobodyDoesNotGoOutOnTheNextConnection(bool isRefused)
    {
        using var distant = new FullHouse();
        NewRoleInTheWorld();
        Reboot();
        PressStart();
        Until(() => IsSentTo(isRefused ? 1 : distant.Port));
        Until(() => Toasts.Exists(toast => toast.Contains(isRefused ? "服务器维护中" : "网络连接失败")));

        Play(1);

        // After two failed tries the button still works.
        Tap("btnStartGame");
        AwaitServer();
        Server.DropConnections();
        Play(2);
        Tap("btnStartGame");
        UntilInTheWorld();
        BreakTheLine(seconds: 0);
    }

    // Once the server has sent the address of the world, changes its port.
    private bool IsSentTo(int port)
    {
        AwaitServer();
        var (line, waiting) = (SocketMsgList.getInstance, new List<BaseMsg>());
        while (line.readReceiveMsg() is { } message) waiting.Add(message);
        var place = waiting.FindIndex(message => message is { msgCls: Frames.SystemClass, msgId: Frames.AddressId });
        if (place >= 0)
        {
            var address = new GatewayInfoMsg("127.0.0.1", port, waiting[place].context);
            address.generateMsg();
            waiting[place] = BaseMsg.Parse(address.Written.Span);
        }
        waiting.ForEach(line.writeReceiveMsg);
        return place >= 0;
    }

    private void SetUpHome(AppConfig app) => app.homeStage = new HomeStage(_hostKey!,
        () => Server.Accounts()?.ConvertAll(account => new HomeAccount(account.Name, account.Role)));

    private void CreateAnotherAccount()
    {
        Reboot(SetUpHome);
        ReachLogin();
        OpenAccountPage("QuickLogin");
        Until(() => Visible("race1"));
    }

    private void ReachConfirmation()
    {
        Boot();
        PressStart();
        TapWhenShown("btnCreateCharacter");
        Type("inputName", "Drummer");
        Tap("btnCreateCharacter");
        Until(() => Visible("btnEnterGame"));
        Play(0.6f);
    }

    private void TryName(string name, string tip)
    {
        Type("inputName", name);
        Tap("btnCreateCharacter");
        UntilToast(tip);
    }

    private void OpenAccountPage(string row)
    {
        if (!LoginPanel.isAgreePrivacy)
        {
            Tap("btnSwitchCount");
            Assert.True(Visible("nodeNotAgreePrivacyTips"));
            Tap("togglePricacy");
        }
        Tap("btnSwitchCount");
        TapWhenShown("btnDropDown");
        TapWhenShown("m_rows/" + row);
    }

    /// <summary>A returning player presses the start button, and every answer comes late.</summary>
    private void BeginASlowLogin()
    {
        NewRoleInTheWorld();
        Reboot();
        ReachLogin();
        Lateness = 1.2f;
        Tap("btnStartGame");
    }

    private void PressStartAgain()
    {
        Play(1.1f);
        Tap("btnStartGame");
    }

    private void ChangeSave(string statement)
    {
        StopServer();
        using (var save = new SqliteConnection($"Data Source={SaveFile};Pooling=false"))
        {
            save.Open();
            using var command = new SqliteCommand(statement, save);
            command.ExecuteNonQuery();
        }
        StartServer();
    }
}
