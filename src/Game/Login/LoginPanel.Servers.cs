namespace Lantern.Game.Login;

// Asking the servers for their states and the chosen one for its notices.
public partial class LoginPanel
{
    /// <summary>Seconds after which the screen goes on with what it has heard.</summary>
    public const float waitServerStateListTimeout = 1, waitLoginNoticeTimeout = 1;

    private const string SeenNotices = "seenNotices";

    /// <summary>The beginning of the first notice, on a strip below the sign.</summary>
    [Bound] public Label labelNotice = null!;
    [Bound] public Node nodeNotice = null!;

    private bool _isWaitServerStateList, _isWaitLoginNotice;
    private float _waitServerStateListTime, _waitLoginNoticeTime;          // when each was asked for
    private Routine? _entry;
    private Step _step;

    /// <summary>What the server is asked for on the way into the game.</summary>
    private enum Step { Account, Login, Name, Role, City }

    /// <summary>The chosen server.</summary>
    public static AreaServerVO loginServerInfo => new(LoginServerManager.Instance.lastLoginServerId);

    private static List<NoticeInfo> Notices => BusinessVo.Instance.GetNoticeInfoByType(BusinessVo.AnnouncementType.LoginAnnouncement);

    /// <summary>Connects to the chosen server, unless that is done already.</summary>
    public static bool SocketConnet()
    {
        if (!Device.Online) return false;
        var (server, client) = (loginServerInfo, SocketClient.getInstance);
        if (!client.isConnected() || MySocket.connectIp != server.gateway || MySocket.port != server.port)
            client.connect(server.gateway, server.port);
        return client.isConnected();
    }

    public static void TellServerIsAway() => DisplayLanguage.Tip("服务器维护中，请稍后重试。", "The server isn't answering. Try again later.");

    [Op]
    public void OnClickServerList()
    {
        if (_isWaitServerStateList) MyDebug.LogError("OnClickServerList failed");
        else Run(StartGetServerList(openList: true));
    }

    [Op]
    public void OnClickLoginNotice()
    {
        if (_isWaitLoginNotice || _isWaitServerStateList) return;
        if (loginCount == 0 && ConnectAndShow()) Run(GetNotices(tips: true));
        else ShowLocalNotice(tips: true);
    }

    private IEnumerator<Rest> InitServer()
    {
        nodeLogin.Shown = btnSDKLogin.Shown = false;
        yield return Rest.For(Run(StartGetServerList(openList: false)));
        LoginServerManager.Instance.GetRecommandServer();
        nodeLogin.Shown = true;
        if (ConnectAndShow()) Run(GetNotices(tips: false));
        else ShowLocalNotice(tips: false);
    }

    private IEnumerator<Rest> StartGetServerList(bool openList)
    {
        BreakOffTheLogin();                             // the servers are asked over its connection
        _isWaitServerStateList = true;
        loginCount = 0;
        LoginServerManager.Instance.GetAllServerState();
        _waitServerStateListTime = Now.Real;
        yield return Rest.Until(() => !_isWaitServerStateList || Now.Real >= _waitServerStateListTime + waitServerStateListTimeout);
        if (_isWaitServerStateList) MyDebug.LogWarning("GetServerList timeout");
        _isWaitServerStateList = false;
        LoginServerManager.Instance.StopProbe();
        ShowServer();
        if (openList) UIManager.Instance.OpenPanel("LoginServerListPanel@01");
    }

    private IEnumerator<Rest> GetNotices(bool tips)
    {
        _isWaitLoginNotice = true;
        BusinessVo.Instance.RemoveNoticeInfoByType(BusinessVo.AnnouncementType.LoginAnnouncement, -1);
        DispatchMethod.dispatchEvent(LoginEvents.CD_GetNotice);
        _waitLoginNoticeTime = Now.Real;
        yield return Rest.Until(() => !_isWaitLoginNotice || Now.Real >= _waitLoginNoticeTime + waitLoginNoticeTimeout
            || !SocketClient.getInstance.isConnected());
        var isWhole = !_isWaitLoginNotice;              // a distant server may send only a part in time, which must not count as news
        _isWaitLoginNotice = false;
        // If the server has no notices, the built-in one takes their place. It opens only when the player asks for it.
        var fromServer = Notices.Count > 0;
        if (!fromServer) BusinessVo.Instance.GetLoginNoticeFromLocal();
        ShowNews();
        if (tips || (fromServer && isWhole && loginCount == 0 && HasNews())) ShowNotices(tips);
    }

    private void OnServerStates(object? _) => _isWaitServerStateList = false;

    // Notices open by themselves only when they have changed since the last login.
    private static bool HasNews()
    {
        var (before, now) = (Prefs.Text(SeenNotices, ""), string.Concat(Notices.Select(notice => notice.title + notice.content)));
        Prefs.Set(SeenNotices, now);
        return before != "" && before != now;
    }

    private void OnNotice(object? type)
    {
        var whole = Notices.Count == 0 || Notices.Count == Notices[0].totalCount;
        if (type is BusinessVo.AnnouncementType.LoginAnnouncement && whole) _isWaitLoginNotice = false;
    }

    private void OnSelectServer(object? server)
    {
        LoginServerManager.Instance.SaveSelectServer(((AreaServerVO)server!).serverId);
        ConnectAndShow();
        IsReLogin = true;
    }

    // Tells the player when the connection breaks between a request and its answer, or between the choice of a role and the city. Only the
    // latest step is watched.
    private void Await(Step step)
    {
        _entry?.Stop();
        (_step, _entry) = (step, Run(Watch()));

        IEnumerator<Rest> Watch()
        {
            var client = SocketClient.getInstance;
            yield return Rest.Until(() => !client.isConnected());
            GiveUpCreation();
            if (_step is not (Step.Name or Step.Role) && client._mySocket is { IsEndedByServer: true })
                DisplayLanguage.Tip("服务器没能打开你的存档，请再试一次。", "The server could not open your game. Please try again.");
            else if (SavedAccounts.Home != null || client._mySocket is { LocalPort: 0 }) TellServerIsAway();
            else DisplayLanguage.Tip("网络连接失败，请稍后重试。", "The connection was lost. Try again later.");
        }
    }

    private void Answered(Step step)
    {
        if (_step == step) _entry?.Stop();
    }

    private bool ConnectAndShow()
    {
        var connected = SocketConnet();
        if (!WithSdk) SavedAccounts.Recall();
        ShowServer();
        if (!connected) spriteServerState.Name = AreaServerVO.PictureOf(ServerState.Broken);
        return connected;
    }

    private void ShowServer()
    {
        var server = loginServerInfo;
        labelServerName.Text = DisplayLanguage.NameOf(server.name);
        spriteServerState.Name = AreaServerVO.PictureOf(server.state);
    }

    private void ShowNews()
    {
        labelNotice.Text = Notices.FirstOrDefault()?.Paragraphs[0].Trim() ?? "";
        nodeNotice.Shown = labelNotice.Text != "";
    }

    private static void ShowLocalNotice(bool tips)
    {
        BusinessVo.Instance.GetLoginNoticeFromLocal();
        ShowNotices(tips);
    }

    private static void ShowNotices(bool tips)
    {
        if (Notices.Count > 0) UIManager.Instance.OpenPanel("LoginAnnouncement@01");
        else if (tips) DisplayLanguage.Tip("暂无公告。", "No notices today.");
    }
}
