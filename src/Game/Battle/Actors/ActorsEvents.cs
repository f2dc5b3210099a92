/*
 * Keeps one spelling for event and message names, since DispatchMethod is handed an event as plain
 * text and a misspelt literal would still compile. ActionReport uses two of them to tell of the
 * same action, one as a plain dispatch and one as a request.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ActorsEvents
{
    public const string BattleQueueItemBaseEntity = "BattleQueueItemBaseEntity";
    public const string BuildingTowetLeftborken2 = "BuildingTowetLeftborken2";
    public const string BuildingTowetRighttborken2 = "BuildingTowetRighttborken2";
    public const string CC_BattlePopUI = "CC_BattlePopUI";
    /// <summary>
    /// ActionReport.Tell raises this with the bare body list, and only when the fight is not
    /// against a person.
    /// </summary>
    public const string CC_ROLE_NORMAL_ACT = "CC_ROLE_NORMAL_ACT";
    public const string CS_ChangeEntityState = "CS_ChangeEntityState";
    public const string CS_EntityChangeInitPos = "CS_EntityChangeInitPos";
    /// <summary>
    /// Goes out through ActionReport.Send, which wraps the body in a MyEventParam. Against a
    /// person, Tell raises this one alone.
    /// </summary>
    public const string CS_ROLE_NORMAL_ACT = "CS_ROLE_NORMAL_ACT";
    public const string CS_Skill_RemoveAllBuff = "CS_Skill_RemoveAllBuff";
    public const string C_MYROLEDOACTION = "C_MYROLEDOACTION";
    public const string DazeDoChangeEnd = "DazeDoChangeEnd";
    public const string PropertyPanelHide = "PropertyPanelHide";
    public const string SCREEN_FIGHT_RESULT = "SCREEN_FIGHT_RESULT";
    public const string SHOW_LEVEL_TASK_UI_change_queue = "SHOW_LEVEL_TASK_UI_change_queue";
    public const string TeamAIFace_Attack = "TeamAIFace_Attack";
    public const string TeamAIFace_Dodage = "TeamAIFace_Dodage";
    public const string TeamAIFace_Jump = "TeamAIFace_Jump";
    public const string UI_ROLE_HP = "UI_FOE_HP";
    public const string UI_HERO_ANIMATION_END = "UI_HERO_ANIMATION_END";
}
