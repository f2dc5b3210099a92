namespace Lantern.Game.Battle.Units;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class UnitsEvents
{
    public const string BuildingTowetLeftborken = "BuildingTowetLeftborken";
    public const string BuildingTowetRightborken = "BuildingTowetRightborken";
    public const string CC_WeatherResume = "CC_WeatherResume";
    public const string CS_Delete = "CS_Delete";
    public const string GearAttack = "GearAttack";
    public const string SHOW_LEVEL_TASK_UI = "SHOW_LEVEL_TASK_UI";
    public const string UI_MONSTER_DIED = "UI_MONSTER_DIED";
    public const string WeatherCameraMoveRegisterUpdatePos = "WeatherCameraMoveRegisterUpdatePos";
    public const string WeatherCameraMoveRegisterinitPos = "WeatherCameraMoveRegisterinitPos";
    public const string WeatherMoveRegisterUpdatePos = "WeatherMoveRegisterUpdatePos";
}
