namespace Lantern.Game.Features.Home;

public enum PlantType { None, daffodil, groundAuricularid, snowPlum, camellia, rayGongGrass, snowLotus, sunFlower, bamboo }

public enum PlayerPlantStatus { None, PlantSeed, WaitPlantGrow, WaitGuestCome, WaitGuestLeave, Empty }

// What the server answers. Each kind of answer counts its codes from a thousand of its own, in this order.

public enum PlantingInformation { PlantSucceed, PlantFailedHadPlant, PlantFailedWeather, ShovelSucceed, ShovelFailedNoPlant, ShovelFailedNoShovel }

public enum waterEvent { WaterSucceed, WaterFaildNoPlant, WaterFaildRepeat }

public enum PlantGrowStatus
{
    None, PlantGrowSuccess, PlantGrowFailNotYet, PlantGrowFailNoWater, PlantGrowFailGuestStatus, PlantGrowFailNoPlant,
}

public enum VisitorArrivalStatus { None, TimesUp, NotYet, NoWater, NoPlant, GuestExisted }

public enum VisitorLeaveStatus { None, GuestLeave, NotYet }

/// <summary>The garden's goods, and the events by which its views redraw themselves.</summary>
public static class GuestCommand
{
    public const string CC_RefreshPlantShow = "CC_RefreshPlantShow";
    public const string CC_RefreshPlantBubbleShow = "CC_RefreshPlantBubbleShow";
    public const string CC_RefreshBubbleWaitTimeContext = "CC_RefreshBubbleWaitTimeContext";
    public const string CC_DestoryGuestBubbleDialogue = "CC_DestoryGuestBubbleDialogue";
    public const string CC_ResetPlantingLandShow = "CC_ReSetPlantingLandShow";
    public const int Shovel = 550085, FirstSeed = 550106, Coins = 999998;
}
