namespace Lantern.Game.World;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class WorldEvents
{
    public const string ARENAREADY_MODEL_ADD = "ARENAREADY_MODEL_ADD";
    public const string CC_ActiveLevelProgress = "CC_ActiveLevelProgress";
    public const string CC_BattleTriggerUI = "CC_BattleTriggerUI";
    public const string CC_EnterCopy = "CC_EnterCopy";
    public const string CC_Hero_State_ChangeInfo = "CC_Hero_State_ChangeInfo";
    public const string CC_LOADSCENEFINISH = "CC_LOADSCENEFINISH";
    public const string CC_MoveTo = "CC_MoveTo";
    public const string CC_PlayerMoveStartGuide = "CC_PlayerMoveStartGuide";
    public const string CS_EntityStopMove = "CS_EntityStopMove";
    public const string CS_GetHeroInfoByID = "CS_GetHeroInfoByID";
    public const string CS_GetSoldierInfoByID = "CS_GetSoldierInfoByID";
    public const string CS_GoToMap = "CS_GoToMap";
    public const string CS_Hero_Inited = "CS_Hero_Inited";
    public const string CS_MoveSys_MoveTo = "CS_MoveSys_MoveTo";
    public const string CS_PlayerLoaded = "CS_PlayerLoaded";
    public const string CS_SetMonsterPos = "CS_SetMonsterPos";
    public const string C_EntityUpdate = "C_EntityUpdate";
    public const string C_SceneName = "C_SceneName";
    public const string ENTER_BATTLE_SCENE = "ENTER_BATTLE_SCENE";
    public const string ENTITY_STOP_MOVE = "ENTITY_STOP_MOVE";
    public const string EnterSceneEvent = "EnterSceneEvent";
    public const string EntityEnterEvent = "EntityEnterEvent";
    public const string EntityLeaveEvent = "EntityLeaveEvent";
    public const string SCREEN_DYNAMIC_ADD_BUILDING = "SCREEN_DYNAMIC_ADD_BUILDING";
    public const string SCREEN_DYNAMIC_ADD_ROLE = "SCREEN_DYNAMIC_ADD_ROLE";
    public const string SCREEN_DYNAMIC_REMOVE_ROLE = "SCREEN_DYNAMIC_REMOVE_ROLE";
    public const string SCREEN_MODEL_ADD = "SCREEN_MODEL_ADD";
    public const string SCREEN_ROLE_HP_UPDATE = "SCREEN_ROLE_HP_UPDATE";
    public const string SC_EntityChangeInitPos = "SC_EntityChangeInitPos";
    public const string SC_ENTIYTLOADFINISH = "SC_EntityLoadFinish";
    public const string SC_GetHeroIDs = "SC_GetHeroIDs";
    public const string SC_GetHeroInfoByID = "SC_GetHeroInfoByID";
    public const string SC_GetSoldierIDs = "SC_GetSoldierIDs";
    public const string SC_GetSoldierInfoByID = "SC_GetSoldierInfoByID";
    public const string UI_PLAYER_MOVETO = "UI_PLAYER_MOVETO";
    public const string UNLOCK_CURRENT_SCENE = "UNLOCK_CURRENT_SCENE";
    public const string UPDATE_READYVIEW = "UPDATE_READYVIEW";
}
