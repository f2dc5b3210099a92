namespace Lantern.Game.Ui;

/// <summary>The stores through which the game is distributed.</summary>
public enum LinkURLType { TapTap, HaoYouKuaiBao }

/// <summary>Values tuned in a template. The static accessors never load it; without it they return built-in defaults.</summary>
public class GameConfigSpace : Component
{
    public const string ITEM_PATH = "GameConfigSpace@01";
    private const int DefaultChannel = 62234, DefaultRefreshTimes = 12;
    private const float LateSeconds = 2;

    private static GameConfigSpace? _Instance;

    public bool LogError { get => MyDebug.IsErrorLogged; set => MyDebug.IsErrorLogged = value; }
    public List<string> EventWait = [];             // request, its reply, request, its reply, …
    public int EnterFeverComboTimer = 3;
    public List<Vector2> WeatherMap = [];           // x: the kind of a battle's weather, y: its number in battle stories
    public string GameMusicSpaceName = ITEM_PATH;
    public int WuTaiJu = 1006;                      // the last level of the story, which ends with the great lamp
    public LinkURLType URLType;

    // Entries "name=value", by shop type or by store.
    public List<string> StoreRefreshTimes = [], LinkURLId = [], LinkURL = [], LinkURLContent = [];

    /// <summary>The awaited replies, each with its request.</summary>
    public readonly Dictionary<string, string> EventPool = [];

    private Dictionary<string, string>? SendKeyReceiveValue;

    private Dictionary<string, string> LinkURLDic => field ??= Entries(LinkURL);
    private Dictionary<string, string> LinkURLContentDic => field ??= Entries(LinkURLContent);
    private Dictionary<string, int> LinkURLIDDic => field ??= Numbers(LinkURLId);
    [field: Lasts(One.Run, "made from the settings of this class")]
    private Dictionary<string, int> StoreRefreshTimesDic => field ??= Numbers(StoreRefreshTimes);
    private Dictionary<int, int> WeatherMapDic =>
        field ??= WeatherMap.GroupBy(pair => (int)pair.X, pair => (int)pair.Y).ToDictionary(map => map.Key, map => map.Last());

    public static GameConfigSpace? Instance
    {
        get
        {
            if (_Instance != null) return _Instance;
            _Instance = ResourcesManager.Load3(ITEM_PATH, false)?.Get<GameConfigSpace>();
            _Instance?.ChooseStore();
            DispatchMethod.Requested.Add(AwaitReply);
            return _Instance;
        }
    }

    public static bool Static_IsLogError => MyDebug.IsErrorLogged;
    public static int Static_GetWuTaiJu => _Instance?.WuTaiJu ?? 10012;
    public static LinkURLType Static_GetURLType => _Instance?.URLType ?? LinkURLType.TapTap;
    public static string Static_GetLinkURL => _Instance?.GetLinkURL() ?? AppConfig.Instance.gotoAddress;
    public static string? Static_GetLinkURLContent => _Instance?.GetLinkURLContent();
    public static string Static_GameMusicSpaceName => Instance?.GameMusicSpaceName ?? ITEM_PATH;
    public static int Static_OpenElitistId => GateOf(1001);
    public static int Static_OpenHellId => GateOf(2001);
    public static int Static_EnterFeverComboTimer => _Instance?.EnterFeverComboTimer ?? 3;

    public static int Static_GetLinkURLId(LinkURLType store) => _Instance?.GetLinkURLId(store) ?? DefaultChannel;
    public static int Static_GetStoreRefreshTimes(string shop) => _Instance?.GetStoreRefreshTimes(shop) ?? DefaultRefreshTimes;
    public static int Static_GetWeatherMap(int kind) => _Instance?.GetWeatherMap(kind) ?? 0;

    // The first chapter of a road opens it.
    private static int GateOf(int chapterId) => ConfigManager.Instance.GetChapterDBNode(chapterId)?.gate ?? 0;

    /// <summary>Notes that a request goes out. True if a reply to it is now awaited.</summary>
    /// <param name="time">The seconds after which it is late.</param>
    public static bool Static_cheakNeedView(string eventName, float time = 0) => _Instance?.cheakNeedView(eventName, time) ?? false;

    /// <summary>A reply has come. If no other is awaited, the waiting page closes.</summary>
    public static void Static_clearView(string eventName)
    {
        if (_Instance?.EventPool is { } awaited && awaited.Remove(eventName) && awaited.Count == 0)
            DispatchMethod.dispatchEvent(NetEvents.NET_WAIT_REMOVE);
    }

    /// <summary>Shows the waiting page while a reply is late.</summary>
    public static void Static_NetWaitViewCreate()
    {
        if (_Instance?.EventPool.Count > 0) DispatchMethod.dispatchEvent(NetEvents.NET_WAIT_ADD);
    }

    public int GetWuTaiJu() => WuTaiJu;
    public LinkURLType GetURLType() => URLType;
    public int GetLinkURLId(LinkURLType store) => LinkURLIDDic.GetValueOrDefault($"{store}", DefaultChannel);
    public string GetLinkURL() => LinkURLDic.GetValueOrDefault($"{URLType}") ?? AppConfig.Instance.gotoAddress;
    public string? GetLinkURLContent() => LinkURLContentDic.GetValueOrDefault($"{URLType}")?.Replace("\\n", "\n");
    public int GetStoreRefreshTimes(string shop) => StoreRefreshTimesDic.GetValueOrDefault(shop, DefaultRefreshTimes);
    public int GetWeatherMap(int kind) => WeatherMapDic.GetValueOrDefault(kind);

    public bool cheakNeedView(string eventName, float time)
    {
        SendKeyReceiveValue ??= PairUp(EventWait);
        if (!SendKeyReceiveValue.TryGetValue(eventName, out var reply)) return false;
        EventPool[reply] = eventName;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Static_NetWaitViewCreate, Node, time);
        return true;
    }

    private static void AwaitReply(SentRequest request) => Static_cheakNeedView(request.Name, LateSeconds);

    private void ChooseStore()
    {
        foreach (var store in Enum.GetValues<LinkURLType>())
        {
            if (LinkURLIDDic.TryGetValue($"{store}", out var channel) && channel == SDKManager.GetchannelID()) URLType = store;
        }
    }

    private static Dictionary<string, string> PairUp(List<string> names)
    {
        var pairs = new Dictionary<string, string>();
        for (var i = 0; i + 1 < names.Count; i += 2) (pairs[names[i]], pairs[names[i + 1]]) = (names[i + 1], names[i]);
        return pairs;
    }

    // The last entry of a name counts.
    private static Dictionary<string, string> Entries(List<string> entries) => entries
        .Select(entry => entry.Replace(" ", "").Split('=', 2)).Where(sides => sides.Length == 2)
        .GroupBy(sides => sides[0], sides => sides[1]).ToDictionary(entry => entry.Key, entry => entry.Last());

    private static Dictionary<string, int> Numbers(List<string> entries) =>
        Entries(entries).ToDictionary(entry => entry.Key, entry => CommonFunction.ConvertInt(entry.Value));
}
