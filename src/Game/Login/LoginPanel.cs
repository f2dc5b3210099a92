using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Login;

/// <summary>The login screen: the chosen server, the agreement, the notices and the start button.</summary>
public partial class LoginPanel : UIBaseView
{
    public const string LoginOrStart = "LoginPanelLoginOrStart", SelectServer = "LoginPanelPicthOn";
    private const string Music = "sign_background_01_001";
    private const float HintSeconds = 2, StartRestSeconds = 1;
    private const int NotMadeText = 140009;

    /// <summary>Start presses since the servers were last asked.</summary>
    public static int loginCount;

    // The newest screen. The one that it replaces is removed only afterwards.
    [Lasts(One.Run, "the login page itself")] private static LoginPanel? _shown;

    [Bound] public Label? labelVersion;
    [Bound] public Node btnSDKLogin = null!, nodeLogin = null!, btnSwitchCount = null!, nodeNotAgreePrivacyTips = null!;
    [Bound] public Picture spriteServerState = null!;
    [Bound] public Label labelServerName = null!, colliderPrivacy = null!;
    [Bound] public Toggle togglePricacy = null!;
    [Bound] public ButtonState? startGameState;

    /// <summary>Whether an accepted login goes on into the game.</summary>
    public bool IsReLogin;

    private Node? _accountPanel;

    public static bool isShowLogin => _shown.Alive();
    /// <summary>The servers have been asked and the start button is shown.</summary>
    public static bool IsReady => _shown.Alive() && _shown.nodeLogin.Shown;

    public static bool isAgreePrivacy
    {
        get => Prefs.Int("isAgreePrivacy") == 1;
        set => Prefs.Set("isAgreePrivacy", value ? 1 : 0);
    }

    private static bool WithSdk => AppConfig.Instance.isAccessPlatformSDK;

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (SDKCallbackMessage.CC_SDK_CALLBACK_LOGIN, OnSdkLogin),
        (LoginEvents.CC_GET_SERVER_STATE, OnServerStates),
        (LoginEvents.DC_GetSceneInfo, _ => ShowServer()),               // a distant server's state may arrive late
        (LoginEvents.CC_GET_NOTICE, OnNotice),
        (LoginEvents.CD_QuickUser, _ => Await(Step.Login)),
        (LoginEvents.DC_QuickUserResult, OnQuickUserResult),
        (LoginEvents.CD_CreateUser, _ => Await(Step.Account)),
        (LoginEvents.CD_Login, _ => Await(Step.Login)),
        (LoginEvents.CD_VersionError, OnOtherVersion),
        (LoginEvents.CC_LoginResult, OnLoginResult),
        (LoginEvents.CC_CreateUserResult, OnCreateUserResult),
        (SelectServer, OnSelectServer),
        (WorldEvents.CS_PlayerLoaded, OnPlayerLoaded),
        (LoginEvents.CC_SHOULD_CREATE_PLAYER, OnShouldCreatePlayer),
        (LoginEvents.CD_CheckPlayer, _ => Await(Step.Name)),
        (LoginEvents.CD_CreatePlayer, OnCreationSent),
        (LoginEvents.CC_CreatePlayerResult, OnCreationResult),
    ];

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.LoginServView;
        nodeNotAgreePrivacyTips.Shown = nodeLogin.Shown = btnSDKLogin.Shown = false;
    }

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    protected override void OnInit()
    {
        _shown = this;
        loginCount = 0;
        ShowVersion();
        AudioManager.Instance.IsInit = true;
        AudioManager.Instance.PlayMusic(Music, true);
        SDKDataManager.loading_status();
        if (WithSdk) AppConfig.isSDKRelogin = false;
        else IsReLogin = SavedAccounts.Count > 0;
        btnSwitchCount.Shown = !WithSdk;
        togglePricacy.Value = isAgreePrivacy;
        StartSdkLogin();
        Run(InitServer());
    }

    [Op]
    public void OnClickStartGame()
    {
        if (StartSdkLogin()) return;
        if (!HasAgreed()) return;
        if (!Device.Online)
        {
            DisplayLanguage.Tip("网络连接失败。", "No network connection.");
            return;
        }
        Run(RestStartButton());
        loginCount++;
        if (ConnectAndShow()) StartLogin();
        else
        {
            TellServerIsAway();
            ShowLocalNotice(tips: false);
        }
    }

    [Op]
    public void OnClickSwitchAccount()
    {
        if (!HasAgreed()) return;                       // choosing an account leads straight into the game
        BreakOffTheLogin();                             // it uses the account that the player wants to leave
        ConnectAndShow();
        IsReLogin = true;
        _accountPanel = ResourcesManager.Load(LoginAccount.loginAccount);
        _accountPanel?.Get<LoginAccount>()?.Active(LoginAccount.AccountPage);
    }

    [Op]
    public void OnClickPrivacyText()
    {
        var link = OnClickLink.LinkUnderPointer(colliderPrivacy);
        if (link is LegalTexts.UserAgreement or LegalTexts.Privacy) LegalTexts.Show(link);
    }

    [Op]
    public void OnClickLanguage()
    {
        DisplayLanguage.Choose(Content.English ? AppConfig.LanguageType.Chinese : AppConfig.LanguageType.English);
        ShowVersion();
        ShowNews();
        labelServerName.Text = DisplayLanguage.NameOf(loginServerInfo.name);
    }

    [Op]
    public void OnClickOldPlays()
    {
        SocketClient.getInstance.Leave();               // a login under way would lead into the city meanwhile
        DrumBox.Open();
    }

    [Op] public void OnTogglePrivacy() => isAgreePrivacy = togglePricacy.Value;
    [Op] public void OnClickAgeIndication() => LegalTexts.Show(LegalTexts.Age);
    [Op] public void OnClickSDKLogin() => StartSdkLogin();

    /// <summary>If the player has not agreed to the terms yet, shows where to do so.</summary>
    private bool HasAgreed()
    {
        if (isAgreePrivacy) return true;
        nodeNotAgreePrivacyTips.Shown = true;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(HidePrivacyHint, Node, HintSeconds);
        return false;
    }

    private void ShowVersion() => labelVersion?.Text = DisplayLanguage.Pick("版本：", "Version ") + AppConfig.Instance.Version;
    private void HidePrivacyHint() => nodeNotAgreePrivacyTips.Shown = false;

    // Disables the start button for a second, and then until the login has led somewhere: a second login would break off the first.
    private IEnumerator<Rest> RestStartButton()
    {
        startGameState?.Activate(false, true);
        yield return Rest.Real(StartRestSeconds);
        yield return Rest.Until(() => _entry is not { Done: false });
        startGameState?.Activate(true, true);
    }

    private static void TellOtherVersion() =>
        DisplayLanguage.Tip("客户端服务器版本不一致，请重启客户端更新版本后登录。", "This server runs another version. Update the game first.");

    // A server that was only asked for its state may answer this too: the player hears of it when pressing start.
    private void OnOtherVersion(object? _)
    {
        if (_entry is not { Done: false }) return;
        _entry.Stop();
        TellOtherVersion();
    }

    // Also drops an answer that has arrived but was not handled yet: it would begin a wait for a city that never comes.
    private void BreakOffTheLogin()
    {
        if (_entry is not { Done: false }) return;
        _entry.Stop();
        SocketClient.getInstance.Leave();
    }

    private void OnPlayerLoaded(object? _)
    {
        if (!WithSdk) SavedAccounts.SetRole(LoginAccount.mAccount, RoleManager.Instance.GetName());
        Node.Destroy();
    }

    // True when the platform has to sign the player in first.
    private bool StartSdkLogin()
    {
        if (!WithSdk || SDKConfig.isLogined) return false;
        SDKManager.Login();
        btnSDKLogin.Shown = false;
        return true;
    }

    private void OnSdkLogin(object? code)
    {
        if (code is SDKStatusCode.SUCCESS) Run(InitServer());
        else btnSDKLogin.Shown = true;
    }

    private void StartLogin()
    {
        IsReLogin = true;
        if (WithSdk)
        {
            SDKTipsWindow.Step("---接入SDK登录方式-->");
            SDKTipsWindow.Step("---SDK登录成功进入游戏-->");
        }
        if (!WithSdk && SavedAccounts.Count > 0 && SavedAccounts.Get(0).Password == "")
            DisplayLanguage.Tip("记住的密码读不出来了，请在“账号”里重新输入。", "The saved password cannot be read any more. Type it in under Account.");
        else if (WithSdk || SavedAccounts.Count > 0) SDKManager.LoginGame();
        else DispatchMethod.dispatchEvent(LoginEvents.CD_QuickUser);
    }

    private void OnLoginResult(object? result)
    {
        var reply = new Reply(result);
        LoginServerManager.isNetBreakLogin = false;     // a login from this screen begins a new game
        Answered(Step.Login);
        if (reply.Int(0) <= 0)
        {
            if (reply.Int(2) == SocketMsgList.TooManyTries) this.CreateTipsText(SocketMsgList.TooManyTriesText);
            else DisplayLanguage.Tip("用户名或密码不正确", "Wrong name or password.");
            return;
        }
        SavedAccounts.Remember(new(LoginAccount.mAccount, LoginAccount.mPwd));
        if (IsReLogin && SocketMsgList.getInstance.StartGame(result) > 0 && reply[1] is List<object> { Count: > 0 })
        {
            // The creation screen may still be open, if the role was made but the server's answer was lost.
            _creatingUser = null;
            UIManager.Instance.ClosePanel(CharacterCreatePanel.Template);
            Await(Step.City);
        }
        if (!IsReLogin) GameData.dispose(_accountPanel);
        LoginServerManager.Instance.myLastLoginServerId = loginServerInfo.serverId;
        if (reply.Int(5, -1) == 0) SDKDataManager.register();
    }

    private void OnQuickUserResult(object? result)
    {
        if (new Reply(result).Int(0) <= 0) Answered(Step.Login);
    }

    private void OnCreateUserResult(object? result)
    {
        var reply = new Reply(result);
        Answered(Step.Account);
        if (reply.Count > 1) SocketMsgList.getInstance.verifyCode = reply.Int(1);
        if (reply.Int(0) < 1) Tips.CreateTipsText(this.GetText(NotMadeText));
        else DispatchMethod.dispatchEvent(LoginEvents.CD_Login, new Credentials(LoginAccount.mAccount, LoginAccount.mPwd).Texts);
    }
}
