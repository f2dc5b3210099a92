/*
 * Keeps the state of the garden bed and moves it through planting, watering, growing, a visitor's
 * arrival and his leaving. Server pushes reach the Receive methods, which turn codes into enum
 * values and mostly end in Enter, where the phase changes. Enter also registers the request to
 * send when a wait is over, whose answer brings the next phase or a further wait. The views hold
 * no copy of the phase: they read the static properties here when Enter raises the garden's
 * events, so state must be set before an event is dispatched.
 */
namespace Lantern.Game.Features.Home;

/// <summary>Follows the garden's cycle. The server decides phases and waits, and is asked again when a wait is over.</summary>
[Lasts(One.Login)]
public partial class GuestModule : ModuleBase
{
    /// <summary>
    /// The first code of each kind of answer. Subtracting it gives the place of the answer within
    /// its enum.
    /// </summary>
    private const int Planting = 1000, Digging = 2000, Watering = 3000, Growing = 4000, Arriving = 5000, Leaving = 6000;
    /// <summary>
    /// Numbers of ready-made texts for CommonTipsView, not answers to be decoded.
    /// </summary>
    private const int WrongWeather = 10009, NothingToDig = 10010, GuestSentAway = 10006;

    /// <summary>How long the jug is busy. Until then the bubble with the waiting time is hidden, as it would be in the way.</summary>
    private const float WateringSeconds = 6.3f;

    /// <summary>The plants by their seeds' ids, from <see cref="GuestCommand.FirstSeed"/>.</summary>
    public static readonly PlantType[] Seeds =
    [
        PlantType.sunFlower, PlantType.daffodil, PlantType.groundAuricularid, PlantType.snowPlum, PlantType.bamboo, PlantType.camellia,
        PlantType.rayGongGrass, PlantType.snowLotus,
    ];

    /// <summary>
    /// Set by Enter together with ShowPlantType, so that the two describe the same moment.
    /// </summary>
    public static PlayerPlantStatus Phase { get; private set; }
    public static PlantType ShowPlantType { get; private set; }

    /// <summary>What the visitor would like to eat; 0 once he has had it.</summary>
    public static int Wish { get; private set; }

    /// <summary>
    /// Enter turns it on with a visitor, and a tap on either bell turns it off while the visitor
    /// stays.
    /// </summary>
    public static bool isRingWindBell;
    public static float countRingTime;

    /// <summary>The jug is still busy, and for how many seconds it has been.</summary>
    public static bool isCountForShow;
    public static float countForShowTime;

    /// <summary>The player has decided whether to use the doubling charm, so the next reward is the visitor's gift.</summary>
    public static bool UseRatioItem;

    // The last answers of the server.
    public static PlantingInformation thisPlantingInformation;
    public static waterEvent thisWaterEvent;
    public static PlantGrowStatus plantGrowStatus;

    /// <summary>
    /// On the scale of MainModule.nowTime. It is written only when a wait is registered, so it
    /// means nothing outside a waiting phase.
    /// </summary>
    private static double _waitEnds;

    public float ringInterval;

    public static bool isShowPlant => ShowPlantType != PlantType.None;
    public static bool IsVisited => Phase == PlayerPlantStatus.WaitGuestLeave;
    public static bool isShowWaterJug => Phase == PlayerPlantStatus.PlantSeed;
    public static bool isGuestBubble => Phase == PlayerPlantStatus.WaitGuestCome;
    /// <summary>
    /// Depends on isCountForShow as well as the phase, so a change of either must be followed by
    /// RefreshBubble.
    /// </summary>
    public static bool isShowPlantBubble => IsWaiting && !isCountForShow;

    /// <summary>The look of the plant: 2 while it is young, 0 once it has grown.</summary>
    public static int plantStatusNumber => isGuestBubble || IsVisited ? 0 : 2;

    public static bool isPlantingLandWet => IsWaiting || IsVisited;

    /// <summary>The whole seconds until the plant has grown or its visitor has come.</summary>
    public static int leftTime => IsWaiting ? (int)Math.Max(_waitEnds - MainModule.nowTime, 0) : 0;

    /// <summary>
    /// Leaves out WaitGuestLeave, although that phase has a timer too: the visitor's stay is not
    /// counted down for the player.
    /// </summary>
    private static bool IsWaiting => isGuestBubble || Phase == PlayerPlantStatus.WaitPlantGrow;

    /// <summary>
    /// Ids outside the list give None, because the lookup returns the enum's default. 550108 is
    /// index 2, groundAuricularid; 550085 is index -21 and gives None.
    /// </summary>
    public static PlantType FindPlantTypeByItemID(int itemId) => Seeds.ElementAtOrDefault(itemId - GuestCommand.FirstSeed);

    /// <summary>
    /// Takes both times from the server's reply, so a wrong clock on the device doesn't matter. An
    /// end of 1700 with a current time of 1640 gives 60 seconds.
    /// </summary>
    public static int OnGetWaitTime(Reply reply)
    {
        var time = reply.Table("time");
        return (int)(time.Long("endTime") - time.Long("currentTime"));
    }

    public override void addEvents()
    {
        // Written for every page asked for: "garden" starts the next visit outdoors, and any other
        // page resets it to the room.
        ModulesManager.Instance.AddPages(HomeView.Template, page => HomeView.BeginsOutdoors = page == "garden");
        Badge(RedPointType.HomeSickEntry, _ => CompanionVo.Instance.IsSick);
        Badge(RedPointType.HomeDirtyEntry, _ => CompanionVo.Instance.IsDirty);
        Badge(RedPointType.HomeHungryEntry, _ => CompanionVo.Instance.IsHungry);
        Badge(RedPointType.HomeParcelEntry, _ => CompanionVo.Instance.HasParcel);
        Badge(RedPointType.HomeVisitorEntry, _ => IsVisited);
        Badge(RedPointType.HomeWaterEntry, _ => isShowWaterJug);
        // Lit when any of the six badges above is lit, or while nothing is known of the companion
        // yet.
        Badge(RedPointType.HomeEntry, _ => RedPointManager.IsLit(
            RedPointType.HomeSickEntry, RedPointType.HomeDirtyEntry, RedPointType.HomeHungryEntry,
            RedPointType.HomeParcelEntry, RedPointType.HomeVisitorEntry, RedPointType.HomeWaterEntry) || !CompanionVo.Instance.IsKnown);
        OnPush(GuestCommand.SC_Watering_Ret, SetWatringInformation);
        OnPush(GuestCommand.SC_HandPlantItem_Ret, ReceivePlantingShovelInformation);
        OnPush(GuestCommand.SC_CheckSeedGrowInfo_Ret, ReceiveCheckPlantStatus);
        OnPush(GuestCommand.SC_CheckVisitorLikeFood_Ret, ReceiveVisitorFood);
        OnPush(GuestCommand.SC_VisitorFeeding_Ret, ReceiveFeeding);
        OnPush(GuestCommand.SC_RefuseVisitorFeeding_Ret, ReceiveRefuseVisitorFeeding);
        OnPush(GuestCommand.SC_CheckVisitorArrivalInfo_Ret, ReceiveVisitorArrival);
        OnPush(GuestCommand.SC_CheckVisitorOutInfo_Ret, ReceiveVisitorLeave);
        OnPush(GuestCommand.SC_SwitchScenePlantStatusInfo_Ret, ReceivePlayerPlantStatus);
        // Hears every item reward, so the handler checks UseRatioItem to pick out the visitor's
        // gift.
        Listen(HomeEvents.SC_GetItemReward_Ret, OnGetItemReward);

        // The server tells the time again after the machine has slept. The plant has grown meanwhile.
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => CheckAfter(Phase)?.Invoke());
    }

    /// <summary>
    /// Runs two clocks, each advancing only while its flag is set, because the conditions
    /// short-circuit before the addition.
    /// </summary>
    public override void update()
    {
        if (isCountForShow && (countForShowTime += Now.GameStep) >= WateringSeconds)
        {
            (isCountForShow, countForShowTime) = (false, 0);
            // The end of watering changes isShowPlantBubble without a change of phase, so the
            // views must be told here.
            RefreshBubble();
        }
        if (!isRingWindBell || (countRingTime += Now.GameStep) < ringInterval) return;
        countRingTime = 0;
        DispatchMethod.dispatchEvent(GuestCommand.CC_RingWindBell);
    }

    /// <summary>
    /// With no reply there is no plant, wish or timer, so this empties the bed and takes back any
    /// pending check.
    /// </summary>
    public void CleanUpGueat() => Enter(PlayerPlantStatus.Empty, null);

    /// <summary>
    /// These are named methods so that the delegates CheckAfter makes for one phase compare equal.
    /// Enter depends on that to remove the check it registered earlier.
    /// </summary>
    private static void OnWaitForPlantGrow() => RoleManager.Request(GuestCommand.CS_CheckSeedGrowInfo);
    private static void OnWaitGuestCome() => RoleManager.Request(GuestCommand.CS_CheckVisitorArrivalInfo);
    private static void OnWaitGuestLeave() => RoleManager.Request(GuestCommand.CS_CheckVisitorOutInfo);

    /// <summary>
    /// Gives the request to send when a phase's wait is over, or null for a phase that ends by the
    /// player's own action.
    /// </summary>
    private static Action? CheckAfter(PlayerPlantStatus phase) => phase switch
    {
        PlayerPlantStatus.WaitPlantGrow => OnWaitForPlantGrow,
        PlayerPlantStatus.WaitGuestCome => OnWaitGuestCome,
        PlayerPlantStatus.WaitGuestLeave => OnWaitGuestLeave,
        _ => null,
    };

    /// <summary>
    /// The first event shows or hides the bubble, the second rewrites its time.
    /// </summary>
    private static void RefreshBubble()
    {
        DispatchMethod.dispatchEvent(GuestCommand.CC_RefreshPlantBubbleShow);
        DispatchMethod.dispatchEvent(GuestCommand.CC_RefreshBubbleWaitTimeContext);
    }

    /// <summary>
    /// Moves the bed to a phase and redraws everything that depends on it. A null reply means an
    /// empty bed. It may be called with the phase already in force, as when the server answers that
    /// a wait isn't over; the timer is then simply renewed.
    /// </summary>
    private void Enter(PlayerPlantStatus phase, Reply? reply)
    {
        // Must come before Phase is overwritten, since the old phase is what finds the old timer.
        // Otherwise that check would stay registered and ask about a phase already left.
        if (CheckAfter(Phase) is { } old) MainModule.OnRemoveTimeCallFunc(old);
        (Phase, ShowPlantType) = (phase, reply == null ? PlantType.None : FindPlantTypeByItemID(reply.Int("itemID")));
        Wish = reply?.Int("wish") ?? 0;
        if (reply != null && CheckAfter(phase) is { } check)
        {
            MainModule.OnRegisterTimeCallFunc(OnGetWaitTime(reply), check);
            // Read back after registering, because the remaining time comes from the timer just
            // made.
            _waitEnds = MainModule.nowTime + MainModule.GetCallFuncLeftTime(check);
        }

        // IsVisited already reflects the new phase here. Entering the visit again sets a silenced
        // bell ringing once more.
        isRingWindBell = IsVisited;
        if (IsVisited)
            ringInterval = ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNodeByName("WindBellRingInterval")?.parameter);
        // Starts the clock full, so the first ring comes at the next update and not a whole
        // interval later.
        countRingTime = ringInterval;
        if (!isShowPlant) DispatchMethod.dispatchEvent(GuestCommand.CC_RefreshPlantShow);
        // A visitor's dialogue must not outlive his visit.
        if (!IsVisited) DispatchMethod.dispatchEvent(GuestCommand.CC_DestoryGuestBubbleDialogue);
        DispatchMethod.dispatchEvent(GuestCommand.CC_ResetPlant);
        DispatchMethod.dispatchEvent(GuestCommand.CC_ResetWaterJug);
        RefreshBubble();
        // Held back while isClickWaterJug is set, so the bed keeps its look for now even though
        // the new phase may count as wet.
        if (!ClickViewOutDoor.isClickWaterJug) DispatchMethod.dispatchEvent(GuestCommand.CC_ResetPlantingLandShow);
    }

    // The state of the bed. The server uses the same codes for it as in its answers to the single requests.
    private void ReceivePlayerPlantStatus(Reply reply)
    {
        // A success code means the step is done, so it leads to the next phase, while the code
        // after it means still waiting. Thus 4001 is still growing, and 4000 and 5001 both wait
        // for the visitor. Codes without a case empty the bed.
        switch (reply.Int("code"))
        {
            case Planting: Enter(PlayerPlantStatus.PlantSeed, reply); break;
            case Growing + 1: Enter(PlayerPlantStatus.WaitPlantGrow, reply); break;
            case Growing or Arriving + 1: Enter(PlayerPlantStatus.WaitGuestCome, reply); break;
            case Arriving or Leaving + 1: Enter(PlayerPlantStatus.WaitGuestLeave, reply); break;
            default: CleanUpGueat(); break;
        }
    }

    private void ReceiveCheckPlantStatus(Reply reply)
    {
        // One is added because the enum starts with None: 4000 becomes 1, PlantGrowSuccess, and
        // 4002 becomes 3, PlantGrowFailNoWater.
        switch (plantGrowStatus = (PlantGrowStatus)(reply.Int("code") - Growing + 1))
        {
            case PlantGrowStatus.PlantGrowSuccess: Enter(PlayerPlantStatus.WaitGuestCome, reply); break;
            case PlantGrowStatus.PlantGrowFailNotYet: Enter(PlayerPlantStatus.WaitPlantGrow, reply); break;
            case PlantGrowStatus.PlantGrowFailNoWater: AskForWater(reply); break;
            case PlantGrowStatus.PlantGrowFailGuestStatus:
                ShowTipsWarning("成长早结束了，现在是访客时间阶段！", "It grew long ago, and your visitor is here!");
                break;
            case PlantGrowStatus.PlantGrowFailNoPlant: FindNoPlant(); break;
        }
    }

    private void ReceiveVisitorArrival(Reply reply)
    {
        // Shifted by one past None, as for growth: 5000 is TimesUp and 5004 is GuestExisted. The
        // last only warns and leaves the phase alone.
        switch ((VisitorArrivalStatus)(reply.Int("code") - Arriving + 1))
        {
            case VisitorArrivalStatus.TimesUp: Enter(PlayerPlantStatus.WaitGuestLeave, reply); break;
            case VisitorArrivalStatus.NotYet: Enter(PlayerPlantStatus.WaitGuestCome, reply); break;
            case VisitorArrivalStatus.NoWater: AskForWater(reply); break;
            case VisitorArrivalStatus.NoPlant: FindNoPlant(); break;
            case VisitorArrivalStatus.GuestExisted: ShowTipsWarning("访客存在了", "Your visitor is already here."); break;
        }
    }

    private void ReceiveVisitorLeave(Reply reply)
    {
        // 6000 means the visitor has left and 6001 that he stays on, with a new wait in the reply.
        // Other codes change nothing.
        switch ((VisitorLeaveStatus)(reply.Int("code") - Leaving + 1))
        {
            case VisitorLeaveStatus.GuestLeave: CleanUpGueat(); break;
            case VisitorLeaveStatus.NotYet: Enter(PlayerPlantStatus.WaitGuestLeave, reply); break;
        }
    }

    /// <summary>
    /// Puts the phase back to PlantSeed, which brings back the jug and the bed's sign for water.
    /// </summary>
    private void AskForWater(Reply reply)
    {
        Enter(PlayerPlantStatus.PlantSeed, reply);
        ShowTipsWarning("植物成长需要营养！请使用浇水壶给植物灌溉营养液哦！",
            "Plants need nutrients to grow! Don’t forget to use the watering can and water them with nutrients.");
    }

    private void FindNoPlant()
    {
        CleanUpGueat();
        ShowTipsWarning("地里没植物", "Nothing is planted here.");
    }

    private void SetWatringInformation(Reply reply)
    {
        // Nothing is added here, because waterEvent has no None: 3000 is 0, WaterSucceed.
        switch (thisWaterEvent = (waterEvent)(reply.Int("code") - Watering))
        {
            case waterEvent.WaterSucceed:
                (isCountForShow, countForShowTime) = (true, 0);
                // The jug's clock is started first, since Enter refreshes the bubble and would
                // otherwise show it during the watering.
                Enter(PlayerPlantStatus.WaitPlantGrow, reply);
                break;
            case waterEvent.WaterFaildNoPlant: ShowTipsWarning("浇水失败，地里没植物", "There's nothing to water."); break;
            case waterEvent.WaterFaildRepeat:
                ShowTipsWarning("浇水失败，你已经浇过水了哦！", "Failed. You have already done the watering!");
                break;
        }
    }

    /// <summary>
    /// Joins two ranges of codes in one enum: 1001 gives PlantFailedHadPlant, and 2002 gives
    /// ShovelSucceed plus 2, ShovelFailedNoShovel.
    /// </summary>
    private static PlantingInformation CheckPlantStatues(int code) =>
        code < Digging ? (PlantingInformation)(code - Planting) : PlantingInformation.ShovelSucceed + (code - Digging);

    /// <summary>
    /// One message answers both planting and digging, so the code alone tells which was done.
    /// Failures open a tip or a question and leave the phase as it is.
    /// </summary>
    private void ReceivePlantingShovelInformation(Reply reply)
    {
        switch (thisPlantingInformation = CheckPlantStatues(reply.Int("code")))
        {
            case PlantingInformation.PlantSucceed:
                GameMusicSpace.Static_PlayAudioByName("sound_plant", MusicSpaceType.Default);
                Enter(PlayerPlantStatus.PlantSeed, reply);
                break;
            case PlantingInformation.PlantFailedHadPlant: TipsShovel.Ask(); break;
            case PlantingInformation.PlantFailedWeather: CommonTipsView.Create(WrongWeather); break;
            case PlantingInformation.ShovelSucceed:
                GameMusicSpace.Static_PlayAudioByName("sound_plant", MusicSpaceType.Default);
                CleanUpGueat();
                break;
            case PlantingInformation.ShovelFailedNoPlant: CommonTipsView.Create(NothingToDig); break;
            case PlantingInformation.ShovelFailedNoShovel: TipsShovelPurchase.OfferShovel(); break;
        }
    }

    private void ReceiveRefuseVisitorFeeding(Reply _)
    {
        CommonTipsView.Create(GuestSentAway);
        CleanUpGueat();
    }

    private void OnGetItemReward(object? _)
    {
        // The flag is used up by one reward. Rewards from elsewhere leave the visitor and the bed
        // untouched.
        if (!UseRatioItem) return;
        UseRatioItem = false;
        CleanUpGueat();
    }
}
