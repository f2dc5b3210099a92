namespace Lantern.Game.Features.Home;

public enum PlantType { None, daffodil, groundAuricularid, snowPlum, camellia, rayGongGrass, snowLotus, sunFlower, bamboo }

public enum PlayerPlantStatus { None, PlantSeed, WaitPlantGrow, WaitGuestCome, WaitGuestLeave, Empty }

/// <summary>The garden's goods, and its one event whose name is no identifier of ours.</summary>
public static class GuestCommand
{
    public const string CC_ResetPlantingLandShow = "CC_ReSetPlantingLandShow";
    public const int Shovel = 550085, FirstSeed = 550106, Coins = 999998;
}

/// <summary>Follows the garden's cycle, whose phases and waits the server decides, and asks again when a wait is over.</summary>
public partial class GuestModule : ModuleBase
{
    private const int WrongWeather = 10009, NothingToDig = 10010, GuestSentAway = 10006;

    /// <summary>The plants by their seeds' ids, from <see cref="GuestCommand.FirstSeed"/>.</summary>
    public static readonly PlantType[] Seeds =
    [
        PlantType.sunFlower, PlantType.daffodil, PlantType.groundAuricularid, PlantType.snowPlum, PlantType.bamboo, PlantType.camellia,
        PlantType.rayGongGrass, PlantType.snowLotus,
    ];

    public static PlayerPlantStatus Phase { get; private set; }
    public static PlantType ShowPlantType { get; private set; }

    public static bool isRingWindBell;
    public static float countRingTime;

    /// <summary>The player has decided about the charm: the next reward is the visitor's gift.</summary>
    public static bool UseRatioItem;

    private static float _waitEnds;

    public float ringInterval;

    public static bool IsVisited => Phase == PlayerPlantStatus.WaitGuestLeave;
    public static bool isShowWaterJug => Phase == PlayerPlantStatus.PlantSeed;
    public static bool isGuestBubble => Phase == PlayerPlantStatus.WaitGuestCome;
    public static bool isShowPlantBubble => isGuestBubble || Phase == PlayerPlantStatus.WaitPlantGrow;
    public static bool isPlantingLandWet => isShowPlantBubble || IsVisited;

    /// <summary>The whole seconds until the plant has grown or its visitor has come.</summary>
    public static int leftTime => isShowPlantBubble ? (int)Math.Max(_waitEnds - MainModule.nowTime, 0) : 0;

    public static PlantType FindPlantTypeByItemID(int itemId) => Seeds.ElementAtOrDefault(itemId - GuestCommand.FirstSeed);

    public static int OnGetWaitTime(Reply reply)
    {
        var time = reply.Table("time");
        return (int)(time.Long("endTime") - time.Long("currentTime"));
    }

    public override void addEvents()
    {
        OnPush(HomeEvents.SC_Watering_Ret, SetWatringInformation);
        OnPush(HomeEvents.SC_HandPlantItem_Ret, ReceivePlantingShovelInformation);
        OnPush(HomeEvents.SC_CheckSeedGrowInfo_Ret, ReceivePlayerPlantStatus);
        OnPush(HomeEvents.SC_CheckVisitorLikeFood_Ret, ReceiveVisitorFood);
        OnPush(HomeEvents.SC_VisitorFeeding_Ret, ReceiveFeeding);
        OnPush(HomeEvents.SC_RefuseVisitorFeeding_Ret, ReceiveRefuseVisitorFeeding);
        OnPush(HomeEvents.SC_CheckVisitorArrivalInfo_Ret, ReceivePlayerPlantStatus);
        OnPush(HomeEvents.SC_CheckVisitorOutInfo_Ret, ReceivePlayerPlantStatus);
        OnPush(HomeEvents.SC_SwitchScenePlantStatusInfo_Ret, ReceivePlayerPlantStatus);
        Listen(HomeEvents.SC_GetItemReward_Ret, OnGetItemReward);
    }

    public override void revert()
    {
        UseRatioItem = false;
        CleanUpGueat();
    }

    public override void update()
    {
        if (!isRingWindBell || (countRingTime += Now.GameStep) < ringInterval) return;
        countRingTime = 0;
        DispatchMethod.dispatchEvent(HomeEvents.CC_RingWindBell);
    }

    public void CleanUpGueat() => Enter(PlayerPlantStatus.Empty, null);

    private static void OnWaitForPlantGrow() => RoleManager.Request(HomeEvents.CS_CheckSeedGrowInfo);
    private static void OnWaitGuestCome() => RoleManager.Request(HomeEvents.CS_CheckVisitorArrivalInfo);
    private static void OnWaitGuestLeave() => RoleManager.Request(HomeEvents.CS_CheckVisitorOutInfo);

    private static Action? CheckAfter(PlayerPlantStatus phase) => phase switch
    {
        PlayerPlantStatus.WaitPlantGrow => OnWaitForPlantGrow,
        PlayerPlantStatus.WaitGuestCome => OnWaitGuestCome,
        PlayerPlantStatus.WaitGuestLeave => OnWaitGuestLeave,
        _ => null,
    };

    private void Enter(PlayerPlantStatus phase, Reply? reply)
    {
        if (CheckAfter(Phase) is { } old) MainModule.OnRemoveTimeCallFunc(old);
        (Phase, ShowPlantType) = (phase, reply == null ? PlantType.None : FindPlantTypeByItemID(reply.Int("itemID")));
        if (reply != null && CheckAfter(phase) is { } check)
        {
            MainModule.OnRegisterTimeCallFunc(OnGetWaitTime(reply), check);
            _waitEnds = MainModule.nowTime + MainModule.GetCallFuncLeftTime(check);
        }

        isRingWindBell = IsVisited;
        if (IsVisited)
            ringInterval = ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNodeByName("WindBellRingInterval")?.parameter);
        countRingTime = ringInterval;
        DispatchMethod.dispatchEvent(HomeEvents.CC_ResetPlant);
        DispatchMethod.dispatchEvent(HomeEvents.CC_ResetWaterJug);
        if (!ClickViewOutDoor.isClickWaterJug) DispatchMethod.dispatchEvent(GuestCommand.CC_ResetPlantingLandShow);
    }

    // The three checks and the push share their codes: each names the phase that the bed is in.
    private void ReceivePlayerPlantStatus(Reply reply)
    {
        switch (reply.Int("code"))
        {
            case 1000 or 4002 or 5002: Enter(PlayerPlantStatus.PlantSeed, reply); break;
            case 4001: Enter(PlayerPlantStatus.WaitPlantGrow, reply); break;
            case 4000 or 5001: Enter(PlayerPlantStatus.WaitGuestCome, reply); break;
            case 5000 or 6001: Enter(PlayerPlantStatus.WaitGuestLeave, reply); break;
            case 4003 or 5004: break;
            default: CleanUpGueat(); break;
        }
    }

    private void SetWatringInformation(Reply reply)
    {
        switch (reply.Int("code"))
        {
            case 3000: Enter(PlayerPlantStatus.WaitPlantGrow, reply); break;
            case 3001: ShowTipsWarning("浇水失败，地里没植物", "There is no plant to water."); break;
            case 3002: ShowTipsWarning("浇水失败，你已经浇过水了哦！", "Failed. You have already done the watering!"); break;
        }
    }

    private void ReceivePlantingShovelInformation(Reply reply)
    {
        var code = reply.Int("code");
        if (code is 1000 or 2000) GameMusicSpace.Static_PlayAudioByName("sound_plant", MusicSpaceType.Default);
        switch (code)
        {
            case 1000: Enter(PlayerPlantStatus.PlantSeed, reply); break;
            case 1001: TipsShovel.Ask(); break;
            case 1002: CommonTipsView.Create(WrongWeather); break;
            case 2000: CleanUpGueat(); break;
            case 2001: CommonTipsView.Create(NothingToDig); break;
            case 2002: TipsShovelPurchase.OfferShovel(); break;
        }
    }

    private void ReceiveRefuseVisitorFeeding(Reply _)
    {
        CommonTipsView.Create(GuestSentAway);
        CleanUpGueat();
    }

    private void OnGetItemReward(object? _)
    {
        if (UseRatioItem) revert();
    }
}
