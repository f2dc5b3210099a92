namespace Lantern.Game.Debug;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DebugEvents
{
    public const string CD_ChoosePlayer = "CD_ChoosePlayer";
    public const string CS_Shell_Command = "CS_Shell_Command";
    public const string CS_StoreFresh = "CS_StoreFresh";
    public const string C_CreatePlayer = "C_CreatePlayer";
    public const string DEMO_MODEL_ADD = "DEMO_MODEL_ADD";
    public const string DEMO_MODEL_REMOVE = "DEMO_MODEL_REMOVE";
    public const string ENTER_FEVER_ACTION_SOUND = "ENTER_FEVER_ACTION_SOUND";
    public const string EntityUpdateEvent = "EntityUpdateEvent";
    public const string ITEM_SC_INCUPDATE = "ITEM_SC_INCUPDATE";
    public const string ITEM_SC_PACKUPDATE = "ITEM_SC_PACKUPDATE";
    public const string SC_EQUIP_INSTALL = "SC_EQUIP_INSTALL";
    public const string SC_EntityLoadFinish = "SC_EntityLoadFinish";
    public const string Start_AutoRobotFight = "Start_AutoRobotFight";
    public const string Stop_AutoRobotFight = "Stop_AutoRobotFight";
}
