/*
 * Shows the login servers under two tabs and reports the chosen one through
 * LoginPanel.SelectServer before it closes. OnClickTabItem takes the tab's list from
 * LoginServerManager and fills the rows, copying the prefab only when there are too few. A
 * DC_GetSceneInfo event draws the rows again with the states known by then.
 */
namespace Lantern.Game.Login;

public enum LoginServerTabType { My, All, Max }

/// <summary>The page on which a server is chosen: those played on, or all.</summary>
public class LoginServerListPanel : UIBaseView
{
    [Bound] public Grid gridServerList = null!;
    [Bound] public Scroller scrollView = null!;
    [Bound] public Label labelLastLogin = null!;
    [Bound] public LoginServerListItem itemPrefab = null!;

    private readonly List<LoginServerListItem> _serverListItems = [];
    /// <summary>
    /// Max means that no tab is chosen yet; starting with All would make OnInit's call look like a
    /// repeated click and leave the list empty.
    /// </summary>
    private LoginServerTabType _curTabType = LoginServerTabType.Max;

    protected override void OnAwake() => m_UIBaseType = UIBaseType.LoginServView;

    // A distant server's state may arrive late.
    protected override void RegistEvent() =>
        Listen(LoginEvents.DC_GetSceneInfo, _ => _serverListItems.ForEach(item => item.Init(item.loginServerId)));

    protected override void OnInit()
    {
        // An account with nothing saved has the id -1, which matches no server, so the name stays
        // empty; that case is tested below.
        var last = DisplayLanguage.NameOf(new AreaServerVO(LoginServerManager.Instance.myLastLoginServerId).name);
        labelLastLogin.Text = last == ""
            ? DisplayLanguage.Pick("上次登录：无", "Last played: none")
            : DisplayLanguage.Pick("上次登录：", "Last played: ") + last;
        OnClickTabItem((int)LoginServerTabType.All);
    }

    [Op]
    public void OnClickTabItem(int tab)
    {
        if (_curTabType == (LoginServerTabType)tab) return;
        _curTabType = (LoginServerTabType)tab;
        var manager = LoginServerManager.Instance;
        var servers = _curTabType == LoginServerTabType.All ? manager.avaliableServerList : manager.myServerList;
        while (_serverListItems.Count < servers.Count)
            _serverListItems.Add(itemPrefab.Node.Copy(gridServerList.Node).Get<LoginServerListItem>()!);
        // After eight servers under All, two under My fill rows 0 and 1 and hide rows 2 to 7.
        foreach (var (i, item) in _serverListItems.Index())
        {
            item.Node.Shown = i < servers.Count;
            if (i < servers.Count) item.Init(servers[i].id);
        }
        gridServerList.LayOut();
        scrollView.ToStart();
    }

    public void OnClickServerListItem(int serverId)
    {
        DispatchMethod.dispatchEvent(LoginPanel.SelectServer, new AreaServerVO(serverId));
        OnClickClose();
    }

    [Op] public void OnClickClose() => CloseView("", 0.2f);
}
