/*
 * Finds out which login servers are up, and remembers in Prefs which were chosen and played on.
 * GetAllServerState queues the rows, and StartGetServerState connects to the next one and either
 * raises CD_GetSceneInfo or records it as broken. UpdateServerState stores the result and calls
 * StartGetServerState again, until the queue is empty and CC_GET_SERVER_STATE is raised. Each
 * probe must therefore end in UpdateServerState, or the round stands still. The selected server is
 * saved for the device, the last and played ones under keys that end in the account.
 */
namespace Lantern.Game.Login;

/// <summary>The list of login servers, their states, and which of them this device and this account last used.</summary>
public class LoginServerManager : ModuleBase
{
    /// <summary>The row of the server that runs inside the program.</summary>
    public const int HomeServerId = 20001;
    private const string SelectedKey = "LoginServerIdKey_1";
    private const int AreaBorder = 10000, AlwaysListedAbove = 20000;

    public static bool _isNetBreakLogin;

    private readonly Dictionary<int, ServerState> _serverState = [];
    private readonly HashSet<int> _newServerList = [];
    private List<ServiceAreaDBNode> _serverList = [];
    /// <summary>
    /// Null means that no round is running; an empty queue means that the round has just finished
    /// and its event is due.
    /// </summary>
    private Queue<ServiceAreaDBNode>? _waitGetServerIds;
    private int? _probed;

    public static bool Exists => ModulesManager.Instance.GetModule(ModuleType.LoginServerModule) != null;
    public static LoginServerManager Instance => (LoginServerManager)ModulesManager.Instance.GetModule(ModuleType.LoginServerModule)!;

    /// <summary>A break was reported, or the login that follows one is under way.</summary>
    public static bool isNetBreakLogin
    {
        get => _isNetBreakLogin;
        set => _isNetBreakLogin = value;
    }

    /// <summary>
    /// Built at the first use and then kept; an empty result is built again at the next read.
    /// </summary>
    public List<ServiceAreaDBNode> serverList => _serverList.Count > 0 ? _serverList : _serverList = InitServerList();

    /// <summary>
    /// Ids above 20000 are listed whatever their state, others unless they are UnAvaliable. New
    /// servers come first, and since the sort is stable each group keeps its order by id.
    /// </summary>
    public List<ServiceAreaDBNode> avaliableServerList =>
    [
        .. serverList.Where(row => row.id > AlwaysListedAbove || GetServerState(row.id) != ServerState.UnAvaliable)
            .OrderByDescending(row => IsNewServer(row.id)),
    ];

    /// <summary>
    /// Follows the order of the saved ids; an id that no longer has a row is left out.
    /// </summary>
    public List<ServiceAreaDBNode> myServerList => [.. MyServerIds().SelectMany(id => serverList.Where(row => $"{row.id}" == id))];

    /// <summary>
    /// Falls back from the saved choice, even one not listed at present, to the first listed server
    /// and then to 0. The next property looks among listed servers only and has no such fallback.
    /// </summary>
    public int lastLoginServerId => Selected(serverList) ?? avaliableServerList.FirstOrDefault()?.id ?? 0;
    public int realLastLoginServerId => Selected(avaliableServerList) ?? -1;

    public int myLastLoginServerId
    {
        get => Prefs.Int(GetLastLoginServertKey(), -1);
        set => Prefs.Set(GetLastLoginServertKey(), value);
    }

    private static string Account => AppConfig.Instance.isAccessPlatformSDK ? SDKManager.GetUserId() : SavedAccounts.NameOf(0);

    public override void addEvents() => Listen(WorldEvents.CS_PlayerLoaded, _ => SaveMyServerList());

    /// <summary>
    /// A server without an answer yet counts as Broken and not as UnAvaliable, so it stays in the
    /// list until a result hides it.
    /// </summary>
    public ServerState GetServerState(int serverId) => _serverState.GetValueOrDefault(serverId, ServerState.Broken);
    public bool IsNewServer(int serverId) => _newServerList.Contains(serverId);
    public int GetServerId(string ip) => serverList.Find(row => row.gateway == ip)?.id ?? -1;
    public string GetLastLoginServertKey() => "KEY_LAST_LOGIN_SERVER" + Account;
    public string GetMyServerListKey() => "KEY_MY_SERVER_LIST" + Account;
    public void SaveSelectServer(int serverId) => Prefs.Set(SelectedKey, serverId);
    public void GetRecommandServer() => SaveSelectServer(lastLoginServerId);
    /// <summary>
    /// Union keeps each id once: "20001,20003" with 20005 becomes "20001,20003,20005", and with
    /// 20003 it stays the same.
    /// </summary>
    public void SaveMyServerList() => Prefs.Set(GetMyServerListKey(), string.Join(',', MyServerIds().Union([$"{lastLoginServerId}"])));

    /// <summary>Asks every server in turn, over the one connection; "CC_GET_SERVER_STATE" is raised at the end.</summary>
    public void GetAllServerState()
    {
        ClearServerStatte();
        _waitGetServerIds = new(serverList);
        StartGetServerState();
    }

    public void ClearServerStatte()
    {
        _serverState.Clear();
        _newServerList.Clear();
        StopProbe();
    }

    /// <summary>Stops asking, and keeps the states received so far. A late answer no longer leads on to the next server.</summary>
    public void StopProbe() => _waitGetServerIds = null;

    public void StartGetServerState()
    {
        if (_waitGetServerIds == null) return;
        if (!_waitGetServerIds.TryDequeue(out var server))
        {
            StopProbe();
            DispatchMethod.dispatchEvent(LoginEvents.CC_GET_SERVER_STATE);
            return;
        }
        // Noted before connecting, because a result reported without a gateway is put down to this
        // id.
        _probed = server.id;
        SocketClient.getInstance.connect(server.gateway, server.port);
        if (SocketClient.getInstance.isConnected()) DispatchMethod.dispatchEvent(LoginEvents.CD_GetSceneInfo);
        else UpdateServerState(true, false, false, false, null);
    }

    /// <summary>Records a state: of the server at <paramref name="gateway"/>, or else of the one that was asked last.</summary>
    public void UpdateServerState(bool isBroken, bool isAvailabel, bool isFull, bool isNew, string? gateway)
    {
        var id = gateway != null ? GetServerId(gateway) : _probed ?? lastLoginServerId;
        _probed = null;
        if (isNew) _newServerList.Add(id);
        // A broken 15000 becomes UnAvaliable and leaves the list, while a broken 20001 or 500
        // becomes Broken. For a server that answers but is not available it depends on the upper
        // border alone: 500 is hidden, 20001 shows as Broken.
        var hidden = isBroken ? id is > AreaBorder and < AlwaysListedAbove : id <= AlwaysListedAbove;
        if (!isBroken && isAvailabel) _serverState[id] = isFull ? ServerState.Full : ServerState.Normal;
        else _serverState[id] = hidden ? ServerState.UnAvaliable : ServerState.Broken;
        StartGetServerState();
    }

    /// <summary>A server of another version is there all the same.</summary>
    public void SetVersionError() => UpdateServerState(false, true, false, false, null);

    private static List<ServiceAreaDBNode> InitServerList()
    {
        var config = AppConfig.Instance;
        // The mode decides which half of the table is used; id 10000 itself belongs to neither.
        var rows = ConfigManager.Instance.GetAllServiceAreaDBNode().Where(row => config.isArea ? row.id > AreaBorder : row.id < AreaBorder);
        List<ServiceAreaDBNode> list = [.. rows.OrderBy(row => row.id)];
        // With areas on, only row 20001 takes the home server's address. With areas off, the first
        // row does, which is the lowest id after the sort.
        if (config.homeServer is { } home && list.Find(row => row.id == HomeServerId || !config.isArea) is { } own)
            (own.gateway, own.port, own.name) = (home.Address.ToString(), home.Port, config.homeServerName ?? own.name);
        return list;
    }

    /// <summary>
    /// With nothing saved the id sought is -1, which gives null unless a row has that id, so
    /// callers can chain their fallback with ??.
    /// </summary>
    private static int? Selected(List<ServiceAreaDBNode> among) => among.Find(row => row.id == Prefs.Int(SelectedKey, -1))?.id;

    /// <summary>
    /// Dropping empty entries makes an empty text give no ids instead of one empty id, which
    /// SaveMyServerList would otherwise write back.
    /// </summary>
    private string[] MyServerIds() => Prefs.Text(GetMyServerListKey()).Split(',', StringSplitOptions.RemoveEmptyEntries);
}
