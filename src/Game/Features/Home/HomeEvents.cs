namespace Lantern.Game.Features.Home;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class HomeEvents
{
    public const string BattleQueueItemBaseEntity = "BattleQueueItemBaseEntity";
    public const string CC_WeatherChange = "CC_WeatherChange";
    public const string CS_Hero_Command = "CS_Hero_Command";
    public const string C_Move_Food = "C_Move_Food";
    public const string ChangeWeierState = "ChangeWeierState";
    public const string LevelChange = "LevelChange";
    public const string Refresh_Buff_List = "Refresh_Buff_List";
    public const string SC_GetItemReward_Ret = "SC_GetItemReward_Ret";
}
