/*
 * Routes the game's analytics calls to one of three services, chosen by Kind. Mark sends when Kind
 * is Umeng, Eye when it is DataEye, and Track runs its action when it is ThinkingData; Report
 * joins Mark and Eye for events whose arguments are the same for both. Since Kind holds one value,
 * a call reaches at most one service, and none while the master switch is off. InitSdk has to run
 * before the other reports, SignIn starts the DataEye timer, and ExitDataSdk closes the session.
 */
using static Lantern.Game.World.GameData;

namespace Lantern.Game.Sdk;

/// <summary>All analytics reports go through here: it checks the master switch, and then calls the configured kind of service.</summary>
public static partial class SDKDataManager
{
    public const string SDK_JAVA_CLASS = "com.Morvane.Lowmere.Sorel.MarkSDK";

    private const int UploadSeconds = 60;

    /// <summary>The kind that gets the reports; none while the master switch is off.</summary>
    public static SDKType Kind => AppConfig.Instance.isDateEye ? gameSDK : SDKType.None;

    /// <summary>
    /// Each kind gets its own start: Umeng a mark with the channel, ThinkingData its app ID and
    /// collector, DataEye the longer sequence below. A platform type other than the two named gives
    /// an empty channel.
    /// </summary>
    public static void InitSdk()
    {
        var app = AppConfig.Instance;
        var channel = app.SDK_TYPE switch { SDKConfig.SDK_TYPE.UC_SDK => "UC", SDKConfig.SDK_TYPE.PYW_SDK => "PYW", _ => "" };
        Mark(SDKConfig.CallBack_Mark_InitSdk, "sdkID", channel);
        if (Kind == SDKType.ThinkingData) ThinkingDataManager.init(app.analyticsAppId, app.analyticsCollector);
        if (Kind != SDKType.DataEye) return;
        // The interval, report mode and debug mode are set before init, and the start event
        // follows init; keep this order when adding a setting.
        Eye("setUploadInterval", UploadSeconds);
        Eye("setReportMode", "afterLogin");
        Eye("setDebugMode", true);
        Eye("init", app.analyticsAppId, channel);
        SDKTipsWindow.SetMessage("InitDataEye----------");
        Eye("eventBeforeLogin", "启动APP", new Dictionary<string, string>(), 0);
    }

    public static void SignIn(string accountNumber, string platform = "")
    {
        // Arguments are evaluated before Report looks at Kind, so this guard also keeps
        // loginServerInfo from being read when nothing would be sent or no login server manager
        // exists.
        if (Kind == SDKType.None || !LoginServerManager.Exists) return;
        Report(SDKConfig.CallBack_Mark_SignIn, "accountLogin", accountNumber, LoginPanel.loginServerInfo.areaname);
        Track(ThinkingDataManager.role_login);
        if (Kind != SDKType.DataEye) return;
        SDKTipsWindow.SetMessage("登录DataEye----------登录id" + accountNumber);
        DataEyeInfo.Current.startTimer();
    }

    public static void ExitDataSdk()
    {
        // Tests the mInstance field first, because Mark and Kind below both go through
        // AppConfig.Instance.
        if (AppConfig.mInstance == null) return;
        Mark(SDKConfig.CallBack_Mark_ExitDataSdk);
        if (Kind != SDKType.DataEye) return;
        // The current DataEyeInfo is ended before the logout call goes out.
        DataEyeInfo.Current.Quit();
        DataEyeInfo.Current.OutCurrent();
        Eye("accountLogout");
        MyDebug.Log("退出DataEye----------退出id" + RoleManager.Instance.GetMyId());
    }

    public static void TakePlayerLevelUp(int level) => Report(SDKConfig.CallBack_Mark_Level, "accountLevel", level);

    public static void TakeEvent(string eventId, IDictionary<string, string> attributes, int count = 1) =>
        Report(SDKConfig.CallBack_Mark_Event, "event", eventId, attributes);

    /// <summary>
    /// The level ID goes to Umeng or DataEye; the ThinkingData event takes no argument, so it has
    /// to find the stage itself. The finish and fail reports work the same way.
    /// </summary>
    public static void StartLevel(string levelID)
    {
        Report(SDKConfig.CallBack_Mark_Begin, "levelBegin", levelID);
        Track(ThinkingDataManager.battle_start);
    }

    public static void FinishLevel(string levelID)
    {
        Report(SDKConfig.CallBack_Mark_Complete, "levelComplete", levelID);
        Track(ThinkingDataManager.battle_win);
    }

    public static void FailLevel(string levelID, string reason)
    {
        Report(SDKConfig.CallBack_Mark_Fail, "levelFail", levelID, reason);
        Track(ThinkingDataManager.battle_fail);
    }

    /// <summary>
    /// Copies the drum statistics into a new dictionary, so that adding the reason does not change
    /// the map held by the piano controller. The indexer replaces a "reason" entry that is already
    /// there, where Add would throw.
    /// </summary>
    public static void FinishLevelEvent(string eventId, string reason) =>
        TakeEvent(eventId, new Dictionary<string, string>(DrumStatistics()) { ["reason"] = reason });

    public static void FinishPVPEvent(string eventId, string reason) => FinishLevelEvent(eventId, reason);

    /// <summary>The one report that does not ask the master switch.</summary>
    public static void ETGoUmengEvent(string eventId)
    {
        if (gameSDK == SDKType.Umeng) CallSDKJavaAPI(SDKConfig.CallBack_Mark_EtGoUmengEvent, eventId);
    }

    /// <summary>
    /// Unlike the overload with one parameter, this one goes through Mark and so obeys the master
    /// switch. Null attributes are replaced by the drum statistics, while an empty dictionary is
    /// sent as it is.
    /// </summary>
    public static void ETGoUmengEvent(string eventId, IDictionary<string, string>? attributes) =>
        Mark(SDKConfig.CallBack_Mark_EtGoUmengEvent, eventId, attributes ?? DrumStatistics());

    public static void StartTask(int id, DCTaskType type)
    {
        // Mark takes the ID as a number and Eye takes it as text, so Report, which hands both the
        // same arguments, cannot be used.
        Mark(SDKConfig.CallBack_Mark_StartTask, id, (int)type);
        Eye("taskBegin", $"{id}", (int)type);
    }

    public static void FinishTask(int id, string reason) => Report(SDKConfig.CallBack_Mark_FinishTask, "taskComplete", $"{id}");

    /// <summary>Reports the thousand in which the role's battle power lies.</summary>
    public static void KeepFightingCapacity()
    {
        // Whole-number division drops the last three digits: a power of 12345 gives 12000 and the
        // text "12000---13000". A power of exactly 13000 falls into the next range,
        // "13000---14000".
        var from = RoleManager.Instance.GetAttrValue(PropIDType.ROLE_FIGHT) / 1000 * 1000;
        TakeEvent(SDKEventName.FightingCapacity, new Dictionary<string, string> { ["fightCapacity"] = $"{from}---{from + 1000}" });
    }

    /// <summary>
    /// From here on, events exist for ThinkingData alone. Methods without arguments are passed
    /// directly and the others are wrapped in a lambda, so with another kind nothing behind them
    /// runs and no record is built.
    /// </summary>
    public static void loading_status() => Track(ThinkingDataManager.loading_status);
    public static void register() => Track(ThinkingDataManager.register);
    public static void choose_race() => Track(ThinkingDataManager.choose_race);
    public static void role_create(string characterName) => Track(() => ThinkingDataManager.role_create(characterName));
    public static void role_level(int oldLevel, int newLevel) => Track(() => ThinkingDataManager.role_level(oldLevel, newLevel));
    public static void letter_of_direv() => Track(ThinkingDataManager.letter_of_direv);
    public static void choose_weasold_1of3(SoulVo? vo) => Track(() => ThinkingDataManager.choose_weasold_1of3(vo));
    public static void first_choosePartner(PartnerInfo? partnerInfo) => Track(() => ThinkingDataManager.first_choosePartner(partnerInfo));
    public static void battle_sweep(int trialId) => Track(() => ThinkingDataManager.godtrial_battle_sweep(trialId));
    public static void recruit() => Track(ThinkingDataManager.recruit);
    /// <summary>
    /// The materials must have been stored by ThinkingDataManager.partner_starup_save beforehand,
    /// or the event goes out with an empty cost list.
    /// </summary>
    public static void partner_starup(List<StarUpPartnerParam> argsList) => Track(() => ThinkingDataManager.partner_starup(argsList));
    /// <summary>
    /// Sends what ThinkingDataManager.saveRebirthPartner stored earlier; without a stored partner
    /// no event goes out.
    /// </summary>
    public static void partnerRebirth() => Track(ThinkingDataManager.partnerRebirth);
    public static void weaSold_casting(int soulID) => Track(() => ThinkingDataManager.weaSold_casting(soulID));
    public static void weaSold_starup() => Track(ThinkingDataManager.weaSold_starup);
    public static void soul_rankup(int old_rank) => Track(() => ThinkingDataManager.soul_rankup(old_rank));
    public static void seven_day_activity(IList<int> datas) => Track(() => ThinkingDataManager.seven_day_activity(datas));
    public static void userSet() => Track(ThinkingDataManager.userSet);

    public static void tutorial_complete(int curSystemGuideId, int curSubIndex) =>
        Track(() => ThinkingDataManager.tutorial_complete(curSystemGuideId, curSubIndex));

    public static void get_hang_reward(int idle_time, bool is_boost) =>
        Track(() => ThinkingDataManager.get_hang_reward(idle_time, is_boost));

    public static void partner_levelup(PartnerInfo partnerInfo, List<ItemInfo> itemInfo) =>
        Track(() => ThinkingDataManager.partner_levelup(partnerInfo, itemInfo));

    public static void partner_levelbreak(PartnerInfo partnerInfo, List<ItemInfo> itemInfo) =>
        Track(() => ThinkingDataManager.partner_levelbreak(partnerInfo, itemInfo));

    /// <summary>
    /// Does not look at Kind: the test belongs to the caller, as in Mark and in the shorter
    /// ETGoUmengEvent. The trace is written before the call is made.
    /// </summary>
    public static void CallSDKJavaAPI(string apiName, params object[] args)
    {
        SDKTipsWindow.Trace("CallSDKJavaAPI " + apiName);
        AnalyticsServices.Call(SDKType.Umeng, apiName, args);
    }

    /// <summary>A call that only the third kind knows.</summary>
    internal static void Eye(string method, params object[] arguments)
    {
        if (Kind == SDKType.DataEye) AnalyticsServices.Call(SDKType.DataEye, method, arguments);
    }

    private static void Mark(string method, params object[] arguments)
    {
        if (Kind == SDKType.Umeng) CallSDKJavaAPI(method, arguments);
    }

    /// <summary>
    /// Passes one argument array to both services. The two tests exclude each other, so at most one
    /// call goes out.
    /// </summary>
    private static void Report(string markMethod, string eyeMethod, params object[] arguments)
    {
        Mark(markMethod, arguments);
        Eye(eyeMethod, arguments);
    }

    /// <summary>
    /// Takes an action rather than a finished record, so that collecting the data is skipped along
    /// with the sending.
    /// </summary>
    private static void Track(Action send)
    {
        if (Kind == SDKType.ThinkingData) send();
    }

    /// <summary>
    /// Without a piano controller, or without a map from it, this gives an empty collection, so
    /// callers can copy or send the result without a null test.
    /// </summary>
    private static OrderedDictionary<string, string> DrumStatistics() => GameData.pianoController?.GetPianoOrderMap() ?? [];
}
