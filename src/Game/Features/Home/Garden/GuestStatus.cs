/*
 * Defines the garden's vocabulary: plants, phases, the server's answers, and the names and item
 * ids shared by the module and its views. GuestModule casts code offsets straight to the answer
 * enums, so the order of their members is part of the protocol. The string constants link senders
 * with listeners.
 */
namespace Lantern.Game.Features.Home;

/// <summary>
/// None must stay first, as it is the default for an unknown seed. The order here isn't that of the
/// seed ids, which GuestModule.Seeds maps. PlantView builds picture names from the member names, so
/// renaming one changes the picture asked for.
/// </summary>
public enum PlantType { None, daffodil, groundAuricularid, snowPlum, camellia, rayGongGrass, snowLotus, sunFlower, bamboo }

/// <summary>
/// None is the value before the first answer, while Empty is set when a bed has been cleared.
/// </summary>
public enum PlayerPlantStatus { None, PlantSeed, WaitPlantGrow, WaitGuestCome, WaitGuestLeave, Empty }

// The server's answers, in the order of their codes. Each kind has a thousand of its own: planting 1000, digging 2000, and so on.

public enum PlantingInformation
{
    /// <summary>
    /// The first three count from code 1000, the last three from 2000. A new planting answer must
    /// go before ShovelSucceed, which anchors the second range.
    /// </summary>
    PlantSucceed, PlantFailedHadPlant, PlantFailedWeather, ShovelSucceed, ShovelFailedNoPlant, ShovelFailedNoShovel
}

/// <summary>
/// Starts directly with success, so the offset from 3000 is the value itself.
/// </summary>
public enum waterEvent { WaterSucceed, WaterFaildNoPlant, WaterFaildRepeat }

public enum PlantGrowStatus
{
    /// <summary>
    /// None takes 0, so each value is its offset from 4000 plus one.
    /// </summary>
    None, PlantGrowSuccess, PlantGrowFailNotYet, PlantGrowFailNoWater, PlantGrowFailGuestStatus, PlantGrowFailNoPlant,
}

/// <summary>
/// Offsets from 5000 plus one, so 5003 is NoPlant.
/// </summary>
public enum VisitorArrivalStatus { None, TimesUp, NotYet, NoWater, NoPlant, GuestExisted }

public enum VisitorLeaveStatus { None, GuestLeave, NotYet }

/// <summary>The garden's goods, its messages, and the events by which its views redraw themselves.</summary>
public static class GuestCommand
{
    public const string CC_ResetPlant = "CC_ResetPlant";
    public const string CC_ResetWaterJug = "CC_ResetWaterJug";
    public const string CC_RingWindBell = "CC_RingWindBell";
    public const string CS_CheckSeedGrowInfo = "CS_CheckSeedGrowInfo";
    public const string CS_CheckVisitorArrivalInfo = "CS_CheckVisitorArrivalInfo";
    public const string CS_CheckVisitorLikeFood = "CS_CheckVisitorLikeFood";
    public const string CS_CheckVisitorOutInfo = "CS_CheckVisitorOutInfo";
    public const string CS_RefuseRatioItem = "CS_RefuseRatioItem";
    public const string CS_RefuseVisitorFeeding = "CS_RefuseVisitorFeeding";
    public const string CS_UseRatioItem = "CS_UseRatioItem";
    public const string CS_VisitorFeeding = "CS_VisitorFeeding";
    public const string CS_Watering = "CS_Watering";
    public const string SC_CheckSeedGrowInfo_Ret = "SC_CheckSeedGrowInfo_Ret";
    public const string SC_CheckVisitorArrivalInfo_Ret = "SC_CheckVisitorArrivalInfo_Ret";
    public const string SC_CheckVisitorLikeFood_Ret = "SC_CheckVisitorLikeFood_Ret";
    public const string SC_CheckVisitorOutInfo_Ret = "SC_CheckVisitorOutInfo_Ret";
    public const string SC_HandPlantItem_Ret = "SC_HandPlantItem_Ret";
    public const string SC_RefuseVisitorFeeding_Ret = "SC_RefuseVisitorFeeding_Ret";
    public const string SC_SwitchScenePlantStatusInfo_Ret = "SC_SwitchScenePlantStatusInfo_Ret";
    public const string SC_VisitorFeeding_Ret = "SC_VisitorFeeding_Ret";
    public const string SC_Watering_Ret = "SC_Watering_Ret";
    public const string CC_RefreshPlantShow = "CC_RefreshPlantShow";
    public const string CC_RefreshPlantBubbleShow = "CC_RefreshPlantBubbleShow";
    public const string CC_RefreshBubbleWaitTimeContext = "CC_RefreshBubbleWaitTimeContext";
    public const string CC_DestoryGuestBubbleDialogue = "CC_DestoryGuestBubbleDialogue";
    /// <summary>
    /// The value differs from the constant's name by one capital, so refer to the event through the
    /// constant.
    /// </summary>
    public const string CC_ResetPlantingLandShow = "CC_ReSetPlantingLandShow";
    /// <summary>
    /// Seed ids run without a gap from FirstSeed, 550106 to 550113 for eight seeds. Coins is
    /// compared with the id of what a visitor wants.
    /// </summary>
    public const int Shovel = 550085, FirstSeed = 550106, Coins = 999998;
}
