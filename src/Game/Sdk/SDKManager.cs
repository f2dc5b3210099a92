namespace Lantern.Game.Sdk;

/// <summary>
/// All calls from the game to the platform go through here. What needs a platform account does nothing while the SDK switch is off.
/// </summary>
public static partial class SDKManager
{
    /// <summary>Registered on the event bus when the content check starts, which shows that it has been started.</summary>
    public const string SDK_LOGIN = "SDK_LOGIN";

    public static SDKBase m_SDKBase = new SDKForDesktop();
    [Lasts(One.Login)] public static string roleCreateTime = "", platformId = "", accId = "", account = "";

    /// <summary>The bridge, while the SDK switch is on.</summary>
    private static SDKBase? Gated => AppConfig.Instance.isAccessPlatformSDK ? m_SDKBase : null;

    public static void InitSDK(object[] args)
    {
        if (Gated == null) return;
        Gated.InitSDK(args);
        DispatchMethod.registerEvent(SdkEvents.SC_PreBuySth, onPrePay);
    }

    public static void Login() => Gated?.Login([]);
    public static void Logout() => Gated?.Logout([]);
    public static void ExitSDK() => Gated?.ExitSDK([]);
    public static void ShowPrivacy(string url) => Gated?.ShowPrivacy([url]);
    public static void AgeIndication() => Gated?.AgeIndication([]);
    public static void UserCenter() => m_SDKBase.UserCenter([]);
    public static void OpenFile() => m_SDKBase.OpenFile([]);
    public static void CheckUrl(object[] args) => m_SDKBase.CheckUrl(args);
    public static void OnReLogin() => DispatchMethod.dispatchEvent(SdkEvents.LoginServModuleReLogin);

    public static void Vibrate(int duration)
    {
        if (LocalDateManager.GetBool(LocalKey.Vibrate)) m_SDKBase.Vibrate([duration]);
    }

    public static string GetToken() => m_SDKBase.GetToken();
    public static string GetUserId() => m_SDKBase.GetUserId();
    public static string GetExtParams() => m_SDKBase.GetExtParams();
    public static string GetSDKChannelId() => m_SDKBase.GetSDKChannelId();
    public static string GetSDKSubChannelId() => m_SDKBase.GetSDKSubChannelId();
    public static string GetSid() => m_SDKBase.GetSid();
    public static int GetchannelID() => 0;

    /// <summary>True when there is <b>no</b> network for the host and port given.</summary>
    public static bool isConnectToNewtWork(params object[] args) => m_SDKBase.isConnectToNewtWork(args);
    public static string getProperIPWithAddress(params object[] args) => m_SDKBase.getProperIPWithAddress(args);

    /// <summary>Starts the content check, once in a run.</summary>
    public static void LoginGameServer()
    {
        if (DispatchMethod.hasFun(SDK_LOGIN, null)) return;
        DispatchMethod.registerEvent(SDK_LOGIN, nothing);
        DispatchMethod.dispatchEvent(AppConfig.VERSION_CHECK);
    }

    public static void nothing(object? _) { }

    /// <summary>Logs in to the game with the identity that the channel gave.</summary>
    public static void LoginGame()
    {
        if (LoginTexts() is not { } texts) return;
        SDKTipsWindow.Step(Gated == null ? "---  强制用本地号登录  -->" : "--- Sdk登录消息-->");
        DispatchMethod.dispatchEvent(LoginEvents.CD_Login, texts);
    }

    public static void createRole() => Report(Gated == null ? null : Gated.CreateRole);
    public static void updateRole() => Report(Gated == null ? null : Gated.UpdateRole);
    public static void enterGame() => Report(m_SDKBase.EnterGame);

    /// <summary>Asks the server for an order of this price tier; its answer goes to the platform's payment.</summary>
    public static void Pay(int index)
    {
        MyDebug.Log("SDKManager.Pay>>>" + index);
        var server = LoginPanel.loginServerInfo.serverId.ToString();
        RoleManager.Request(SdkEvents.CS_PreBuySth, index, GetToken(), server, (int)AppConfig.Instance.SDK_TYPE, GameData.isShareOther);
    }

    public static void onPrePay(object? reply)
    {
        MyDebug.Log("SDKManager.onPrePay>>>");
        if (reply is List<object> values) m_SDKBase.Pay([.. values.Select(value => $"{value}")]);
    }

    public static void PayResult(string orderNumberInfo, bool result) => m_SDKBase.PayResult([orderNumberInfo, result.ToString()]);

    public static void OnPayResult(string orderId, string sku, string token, string packageName) =>
        RoleManager.Request(SdkEvents.VIP_CS_Charge, orderId, sku, token, packageName);

    private static string[]? LoginTexts()
    {
        if (Gated == null) return SavedAccounts.Get(0).Texts;
        var kind = (int)AppConfig.Instance.SDK_TYPE;
        return kind switch
        {
            1 => ["1", GetUserId()],
            2 or 3 or 4 or 12 => [$"{kind}", GetToken(), GetUserId()],
            5 => ["5", GetToken(), GetUserId(), platformId],
            >= 6 and <= 11 => [$"{kind}", GetToken(), GetUserId(), GetExtParams()],
            _ => null,
        };
    }

    private static void Report(Action<object[]>? call)
    {
        if (call == null || !LoginServerManager.Exists || LoginPanel.loginServerInfo is not { serverId: not 0 } server) return;
        var role = RoleManager.Instance;
        call([$"{server.serverId}", server.areaname, $"{role.getEntityID()}", role.GetName(), $"{role.GetLevel()}"]);
    }
}
