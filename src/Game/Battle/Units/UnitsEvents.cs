/*
 * Holds the text keys by which raisers and listeners find each other without a reference between
 * them. Both ends must use the same text, or the event reaches nobody. Some pairs are split
 * between classes: a tower's damage event is here, its fallen event in ActorsEvents.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class UnitsEvents
{
    public const string BroadOtherRole = "BroadOtherRole";
    /// <summary>
    /// Brings the left tower to at least stage 1; BuildingTowetLeft listens for it.
    /// </summary>
    public const string BuildingTowetLeftborken = "BuildingTowetLeftborken";
    public const string BuildingTowetRightborken = "BuildingTowetRightborken";
    public const string CC_WeatherResume = "CC_WeatherResume";
    public const string CS_Change_Weather = "CS_Change_Weather";
    public const string CS_Delete = "CS_Delete";
    /// <summary>
    /// The text differs from the constant's name, so a search for one does not find the other.
    /// </summary>
    public const string GEAR_ATTACK = "GearAttack";
    /// <summary>
    /// Carries a bool, which SetPvpHuoBa sends as true to light the torches and false to put them
    /// out.
    /// </summary>
    public const string HideEnent_HuoBa = "HideEnent_HuoBa";
    public const string KesuFlickerAlwaysLight = "KesuFlickerAlwaysLight";
    public const string PVE_UPDATE_BOSS_COUNT = "PVE_UPDATE_BOSS_COUNT";
    public const string PVE_UPDATE_GOODS_COUNT = "PVE_UPDATE_GOODS_COUNT";
    /// <summary>
    /// AirWallFactory raises the constant of this name in PVEObjectsManager, so look there too
    /// before changing the text.
    /// </summary>
    public const string SHOW_LEVEL_TASK_UI = "SHOW_LEVEL_TASK_UI";

    /// <summary>A foe was hit or has fallen: its id, and the life that it has left.</summary>
    public const string UI_MONSTER_DIED = "UI_MONSTER_DIED";
    public const string UI_UpdateDetailPanel = "UI_UpdateDetailPanel";
    public const string UI_WEATHEA_ONCLICK = "UI_WEATHEA_ONCLICK";
    public const string WeatherMoveRegisterUpdatePos = "WeatherMoveRegisterUpdatePos";
    public const string WeatherOnCilckDisable = "WeatherOnCilckDisable";
    public const string WeatherOnCilckEnable = "WeatherOnCilckEnable";
    public const string WeatherOnCilckPlayButtonEffect = "WeatherOnCilckPlayButtonEffect";
    public const string WeatherOnCilckPlayEffect = "WeatherOnCilckPlayEffect";
    public const string WeatherOnCilckShopButtonEffect = "WeatherOnCilckShopButtonEffect";
    public const string WeatherOnCilckShopEffect = "WeatherOnCilckShopEffect";
    public const string WeatherPowerPointControllerUpdateEnableStone = "WeatherPowerPointControllerUpdateEnableStone";
    public const string WeatherPowerPointControllerUpdateGroupId = "WeatherPowerPointControllerUpdateGroupId";
}
