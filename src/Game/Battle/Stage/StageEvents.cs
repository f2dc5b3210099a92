namespace Lantern.Game.Battle.Stage;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StageEvents
{
    public const string BATTLEUI_LOAD_OVER = "BATTLEUI_LOAD_OVER";
    public const string CS_ReqLevelPassRank = "CS_ReqLevelPassRank";
    public const string FIGHT_SUCCESS_AUDIO = "FIGHT_SUCCESS_AUDIO";
    public const string SCREEN_DYNAMIC_ADD_NPC = "SCREEN_DYNAMIC_ADD_NPC";
    public const string SCREEN_FIGHT_RESULT = "SCREEN_FIGHT_RESULT";
    public const string SCREEN_MODEL_REMOVE = "SCREEN_MODEL_REMOVE";
    public const string SCREEN_ROLE_DIE = "SCREEN_ROLE_DIE";
    public const string SC_ChangeEntityState = "SC_ChangeEntityState";
}
