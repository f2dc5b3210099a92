namespace Lantern.Game.Battle.Stage;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StageEvents
{
    public const string BATTLEUI_LOAD_OVER = "BATTLEUI_LOAD_OVER";
    public const string BackToolControl_back = "BackToolControl_back";
    public const string BackToolControl_forground = "BackToolControl_forground";
    public const string BackToolControl_ground = "BackToolControl_ground";
    public const string BackToolControl_mid = "BackToolControl_mid";
    public const string BackToolControl_roleinput = "BackToolControl_roleinput";

    /// <summary>A level was entered whose comments are about to arrive; with the number of their thread.</summary>
    public const string CC_LevelComments = "CC_LevelComments";

    /// <summary>The map of a fight against people opens; with its <see cref="FightType"/>.</summary>
    public const string CC_OpenRelayedFight = "CC_OpenRelayedFight";

    public const string CC_VERDICT = "CC_VERDICT";
    public const string CS_DrumRecord = "CS_DrumRecord";
    public const string CS_EnterFirstCopy = "CS_EnterFirstCopy";
    public const string CS_GetReward = "CS_GetReward";
    public const string CS_ReqLevelPassRank = "CS_ReqLevelPassRank";
    public const string FIGHT_SUCCESS_AUDIO = "FIGHT_SUCCESS_AUDIO";
    public const string FamilyBattleReadyUI_UPDATE = "FamilyBattleReadyUI_UPDATE";

    /// <summary>A great blow falls on the player's army; with whether the army has dodged it.</summary>
    public const string GREAT_BLOW_FALLS = "GREAT_BLOW_FALLS";

    public const string PVE_FOE_DIE = "PVE_FOE_DIE";
    public const string PVE_MY_ROLE_DIE = "PVE_MY_ROLE_DIE";
    public const string SCREEN_CREATE_ROLE = "SCREEN_CREATE_ROLE";
    public const string SCREEN_DYNAMIC_ADD_NPC = "SCREEN_DYNAMIC_ADD_NPC";
    public const string SCREEN_MODEL_REMOVE = "SCREEN_MODEL_REMOVE";
    public const string SCREEN_ROLE_DIE = "SCREEN_ROLE_DIE";
    public const string SC_Blow = "SC_Blow";
    public const string SC_ChangeEntityState = "SC_ChangeEntityState";
    public const string SC_DBChange = "SC_DBChange";
    public const string SC_EnterCopyRet = "SC_EnterCopyRet";
    public const string SC_GETLEVELINFO = "SC_GetLevelInfo";
    public const string SC_GetRewardRet = "SC_GetRewardRet";
    public const string SC_ROLE_NORMAL_ACT = "SC_ROLE_NORMAL_ACT";
}
