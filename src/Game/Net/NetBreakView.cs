namespace Lantern.Game.Net;

/// <summary>The page for a lost connection: it counts down to the next try, or leads back to the login screen.</summary>
public class NetBreakView : UIBaseView
{
    public const float ReconnectIngnoreTime = 0.8f, SilenceReconnectTime = 2, RetryTimeout = 3, LoginTimeout = 2;
    public const int MaxRetryTime = 3;
    private const string Watch = nameof(NetBreakView);
    private const int TopDepth = 101;

    /// <summary>What a platform account sends in place of a password when it logs in again.</summary>
    public static string PlaceholderPassword = "530862";

    private static float _loginStartTime;

    [Bound] public Node nodeRelogin = null!, nodeRetry = null!;
    [Bound] public Label labelReloginReason = null!, labelRetryTips = null!;

    private NetBreakReason _reason = NetBreakReason.Disconnect;
    private float _retryTimer;
    private int _shownSeconds = -1;
    private Panel? _panel;

    /// <summary>Connects to the login server again and repeats the last login; false when the connection did not come up.</summary>
    public static bool NetBreakReconnect()
    {
        var server = LoginPanel.loginServerInfo;
        SocketClient.getInstance.connect(server.gateway, server.port);
        if (!SocketClient.getInstance.isConnected())
        {
            LoginServerManager.isNetBreakLogin = false;
            MyDebug.Log("NetBreak NetBreakReconnect failed");
            return false;
        }
        DispatchMethod.dispatchEvent(LoginEvents.CD_Login, LastLogin().Texts);
        LoginTimeoutCheck();
        return true;
    }

    /// <summary>Watches for the answer to a repeated login.</summary>
    public static void LoginTimeoutCheck()
    {
        StopWatching();
        _loginStartTime = Now.Real;
        LoopListener.getInstance.addFrameLoopListener(Watch, OnWatchFrame);
        DispatchMethod.registerEvent2(Watch, LoginEvents.CC_LoginResult_Reconenct, OnLoginCode);
        DispatchMethod.registerEvent2(Watch, LoginEvents.CC_LoginResult, OnLoginScreenResult);
    }

    public void Init(NetBreakReason reason)
    {
        _reason = reason;
        _retryTimer = RetryTimeout;
        nodeRetry.Shown = reason == NetBreakReason.Retry;
        nodeRelogin.Shown = reason is NetBreakReason.Disconnect or NetBreakReason.AccountReplaced;
        labelReloginReason.Text = reason == NetBreakReason.AccountReplaced
            ? DisplayLanguage.Pick("您的账号已在另一台设备上登录。", "Your account has logged in on another device.")
            : DisplayLanguage.Pick("您已与服务器失去连接,请重新登录。", "The connection was lost. Please log in again.");
    }

    [Op]
    public void OnClickComfirm()
    {
        Node.Destroy();
        if (_reason == NetBreakReason.Retry) NetBreakReconnect();
        else if (nodeRelogin.Shown)
        {
            LoginServerManager.isNetBreakLogin = false;
            DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        }
    }

    protected override void OnAwake() => _panel = Node.Get<Panel>();

    protected override void OnFrame()
    {
        _panel?.Depth = Math.Max(_panel.Depth, TopDepth);
        if (_reason != NetBreakReason.Retry) return;
        _retryTimer -= Now.RealStep;
        var seconds = (int)MathF.Round(_retryTimer);
        if (seconds != _shownSeconds)
        {
            var form = DisplayLanguage.Pick("正在尝试与服务器恢复连接\n{0}S后再次尝试重连", "Calling the server…\nNext try in {0} s");
            labelRetryTips.Text = string.Format(form, _shownSeconds = seconds);
        }
        if (_retryTimer <= 0) OnClickComfirm();
    }

    // Not the first saved account: after a typed login that may be another one.
    private static Credentials LastLogin()
    {
        if (AppConfig.Instance.isAccessPlatformSDK) return new(PersonalShowVo.Instance.UserID, PlaceholderPassword);
        return LoginAccount.mAccount != "" ? new(LoginAccount.mAccount, LoginAccount.mPwd) : SavedAccounts.Get(0);
    }

    private static void OnWatchFrame(object? _)
    {
        if (Now.Real - _loginStartTime >= LoginTimeout) OnLoginCode(0);
    }

    // During role creation the login screen is still there; it gets the answer and tells the player.
    private static void OnLoginScreenResult(object? _) => StopWatching();

    private static void OnLoginCode(object? code)
    {
        StopWatching();
        if (code is >= 1) return;
        MyDebug.LogError("LoginTimeoutCheck " + code);
        DispatchMethod.dispatchEvent(NetEvents.BREAK_PAGE_ADD, NetBreakReason.Disconnect);
    }

    private static void StopWatching()
    {
        LoopListener.getInstance.removeFrameLoopListener(Watch);
        DispatchMethod.removeEvent2(Watch);
    }
}
