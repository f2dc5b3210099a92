namespace Lantern.Game.App;

/// <summary>
/// The page for a lost connection. It keeps calling the server, and after some tries also offers the login screen. A fight is paused
/// meanwhile; if the server has kept it, it resumes after a count-in of three beats.
/// </summary>
public class NetBreakView : UIBaseView
{
    public const float ReconnectIngnoreTime = 0.8f, SilenceReconnectTime = 2, RetryTimeout = 3, LoginTimeout = 2;
    public const int MaxRetryTime = 3;
    private const string Watch = nameof(NetBreakView);
    private const int TopDepth = 101, ServerFull = -2;
    private const int ReplacedText = 720001, LostText = 720002, DownText = 720008;
    private const int RetryText = 720003, FightWaitsText = 720004, CallingText = 720005, RivalWaitsText = 720009;
    private const float CallSeconds = 8, BeatSeconds = 0.5f, CountInSeconds = 3 * BeatSeconds, RivalWaitsSeconds = 15;

    /// <summary>What a platform account sends in place of a password when it logs in again.</summary>
    public static string PlaceholderPassword = "530862";

    private static float _loginStartTime;

    // When the present attempt to log in again began; null when there is none.
    private static float? _callBegan;

    // The server has refused the repeated login, so it is not called again.
    private static bool _isRefused;

    [Bound] public Node nodeRelogin = null!, nodeRetry = null!, nodeCountIn = null!;
    [Bound] public Label labelReloginReason = null!, labelRetryTips = null!, labelCalling = null!, labelCountIn = null!;
    [Bound] public Picture face = null!;

    private float _retryTimer, _openedAt;
    private int _shownSeconds = -1;
    private Panel? _panel;

    private float? _countIn;
    private bool _offersLogin, _holdsFight;

    /// <summary>Only a new login helps: another device has the account, or the server has refused it.</summary>
    public bool IsFinal { get; private set; }

    /// <summary>A fight is under way whose result has not come yet.</summary>
    public static bool IsFightOpen => IsInFight && !UIManager.Instance.HasView(UIBaseType.BattleResult)
        && !(GameData.IsRelayed && GameData.pianoController is { mBGameOver: true });

    private static bool IsInFight => SceneManager.curScene is FightSceneModel;

    // A robot does not count: the player's own client moves its army.
    private static bool IsAgainstAPerson => GameData.CurrentScene == FightType.PVP
        && RoleProbe.Instance.mTeam2.Exists(role => role.mEntity is { isRobot: false });

    /// <summary>Connects to the login server again and repeats the last login; false when the connection did not come up.</summary>
    public static bool NetBreakReconnect()
    {
        _isRefused = false;
        var server = LoginPanel.loginServerInfo;
        SocketClient.getInstance.connect(server.gateway, server.port);
        if (!SocketClient.getInstance.isConnected())
        {
            LoginServerManager.isNetBreakLogin = false;
            MyDebug.Log("NetBreak NetBreakReconnect failed");
            return false;
        }
        _callBegan = Now.Real;
        DispatchMethod.dispatchEvent(LoginEvents.CD_Login, LastLogin().Texts);
        LoginTimeoutCheck();
        return true;
    }

    /// <summary>True once for an attempt that was cut off, or that did not lead into the world in time.</summary>
    public static bool HasCallFailed()
    {
        if (_callBegan == null || SocketClient.getInstance.isConnected() && Now.Real - _callBegan < CallSeconds) return false;
        _callBegan = null;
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
        // Once offered, the login button stays. The last tap at its place may still wait for an answer, and must not block it.
        _offersLogin |= reason is NetBreakReason.Disconnect or NetBreakReason.AccountReplaced;
        if (_offersLogin) Pointer.ForgetLast();
        _retryTimer = RetryTimeout;
        IsFinal = _isRefused || reason == NetBreakReason.AccountReplaced;
        nodeRetry.Shown = reason == NetBreakReason.Retry && !_offersLogin;
        nodeRelogin.Shown = _offersLogin;
        nodeCountIn.Shown = false;
        labelCalling.Node.Shown = !IsFinal;
        face.Name = _offersLogin ? "yuanxiao-sad" : "yuanxiao-think";
        labelReloginReason.Text = this.GetText(reason == NetBreakReason.AccountReplaced ? ReplacedText : IsFinal ? LostText : DownText);
        labelCalling.Text = this.GetText(!IsFightOpen || GameData.CurrentScene == FightType.Guild ? CallingText
            : !IsAgainstAPerson ? FightWaitsText : Now.Real - _openedAt < RivalWaitsSeconds ? RivalWaitsText : CallingText);
    }

    /// <summary>The connection is back and nothing was lost: closes the page, in a fight after a count-in.</summary>
    public void GoOn()
    {
        if (_holdsFight) CountIn();
        else Node.Destroy();
    }

    public void CountIn()
    {
        nodeRetry.Shown = nodeRelogin.Shown = labelCalling.Node.Shown = false;
        nodeCountIn.Shown = true;
        face.Name = "yuanxiao-happy";
        _countIn = CountInSeconds;
    }

    [Op]
    public void OnClickComfirm()
    {
        Node.Destroy();
        if (!nodeRelogin.Shown) return;
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
    }

    protected override void OnAwake() => (_panel, _openedAt) = (Node.Get<Panel>(), Now.Real);

    protected override void OnFrame()
    {
        _panel?.Depth = Math.Max(_panel.Depth, TopDepth);
        HoldFight();
        if (_countIn is { } left) CountIn(left - Now.RealStep);
        else if (!IsFinal && _retryTimer > 0) CountDown();
    }

    protected override void OnGone()
    {
        base.OnGone();
        if (!_holdsFight || !IsInFight) return;

        // A fight between two players follows the server's clock, which was not paused.
        if (GameData.IsRelayed) BattleUITeams.AskForTime();
        if (!FightTime.IsHeldByOthers(this)) Integral.StopTime(false);
    }

    // Called in every frame, as a level that was still loading may begin behind the page. A fight already paused stays as it is.
    private void HoldFight()
    {
        if (Now.Scale == 0 || !IsInFight) return;
        _holdsFight = true;
        Integral.StopTime(true);
    }

    private void CountIn(float left)
    {
        _countIn = left;
        labelCountIn.Text = $"{Math.Max((int)MathF.Ceiling(left / BeatSeconds), 1)}";
        if (left <= 0) Node.Destroy();
    }

    private void CountDown()
    {
        _retryTimer -= Now.RealStep;
        var seconds = (int)MathF.Round(_retryTimer);
        if (seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            labelRetryTips.Text = this.GetText(RetryText, 0, seconds);
        }
        if (_retryTimer <= 0) NetBreakReconnect();
    }

    // The account last typed comes first: the first saved one may be another.
    private static Credentials LastLogin()
    {
        if (AppConfig.Instance.isAccessPlatformSDK) return new(PersonalShowVo.Instance.UserID, PlaceholderPassword);
        return LoginAccount.mAccount != "" ? new(LoginAccount.mAccount, LoginAccount.mPwd) : SavedAccounts.Get(0);
    }

    private static void OnWatchFrame(object? _)
    {
        if (SocketClient.getInstance._mySocket is { IsCalling: true }) _loginStartTime = Now.Real;      // still connecting
        if (Now.Real - _loginStartTime < LoginTimeout) return;
        StopWatching();
        if (LoginPanel.isShowLogin || SocketClient.getInstance._mySocket is { LocalPort: 0 }) return;       // the login page reports it
        MyDebug.LogError("LoginTimeoutCheck");
        DispatchMethod.dispatchEvent(NetEvents.BREAK_PAGE_ADD, NetBreakReason.Disconnect);
    }

    // During role creation the login screen is still open: it receives the answer and informs the player.
    private static void OnLoginScreenResult(object? _)
    {
        StopWatching();
        DispatchMethod.dispatchEvent(AppEvents.BREAK_PAGE_REMOVE, true);
    }

    private static void OnLoginCode(object? code)
    {
        StopWatching();
        if (code is >= 1) return;
        MyDebug.LogError("LoginTimeoutCheck " + code);
        _isRefused = code is not ServerFull;
        DispatchMethod.dispatchEvent(NetEvents.BREAK_PAGE_ADD, NetBreakReason.Disconnect);
    }

    private static void StopWatching()
    {
        LoopListener.getInstance.removeFrameLoopListener(Watch);
        DispatchMethod.removeEvent2(Watch);
    }
}
