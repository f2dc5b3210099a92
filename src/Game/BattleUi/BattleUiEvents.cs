/*
 * Holds the battle UI's event and message names as constant strings, so that a sender and a
 * listener can share one spelling that the compiler checks. The class has no state and no logic: a
 * name does nothing until other code passes it on. Each text equals its identifier, except that of
 * CS_GETGUIDEINFO, and no two texts are the same, so no two entries here stand for one event. As
 * constants, the texts are copied into the code that uses them at compile time, so after a change
 * every assembly that uses them must be rebuilt.
 */
namespace Lantern.Game.BattleUi;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class BattleUiEvents
{
    public const string AUTO_FIGHT_INPUT = "AUTO_FIGHT_INPUT";
    public const string BATTLE_COMMOND_FIRST_CORRECT_INPUT = "BATTLE_COMMOND_FIRST_CORRECT_INPUT";
    /// <summary>
    /// This and the SHOW name below are two separate events, not one event with a flag, so code
    /// that must follow both states has to listen to both.
    /// </summary>
    public const string BATTLE_DAZHAO_LIANJI_INPUT_VIEW_HIDE = "BATTLE_DAZHAO_LIANJI_INPUT_VIEW_HIDE";
    public const string BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW = "BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW";
    public const string BATTLE_RESULT_MODEL_ADD = "BATTLE_RESULT_MODEL_ADD";
    public const string BATTLE_RESULT_MODEL_REMOVE = "BATTLE_RESULT_MODEL_REMOVE";
    public const string BATTLE_RESULT_SHOW_RIZIZ = "BATTLE_RESULT_SHOW_RIZIZ";
    public const string BattlePvpBackgroundRegisterChangeBackground = "BattlePvpBackgroundRegisterChangeBackground";
    public const string BattleSurrenderArgreeSurrender = "BattleSurrenderArgreeSurrender";
    public const string BattleSurrenderHide = "BattleSurrenderHide";
    public const string BattleSurrenderUI_Update = "BattleSurrenderUI_Update";
    public const string BattleUIExpeditionUpdateQueue = "BattleUIExpeditionUpdateQueue";

    /// <summary>Its payload: the seconds left in which the player can call a fallen army back.</summary>
    public const string CC_GetUpTime = "CC_GetUpTime";

    public const string CC_Hide_Interface = "CC_Hide_Interface";

    /// <summary>The player sets off from the line-up.</summary>
    public const string CC_LineUpStarts = "CC_LineUpStarts";

    /// <summary>
    /// The text is spelled exactly like the identifier. Code that writes the name as a literal has
    /// to repeat it letter by letter, since strings that differ in one character are different
    /// names.
    /// </summary>
    public const string CC_Pauseight = "CC_Pauseight";
    public const string CC_ReStartFight = "CC_ReStartFight";
    public const string CC_ResumeFight = "CC_ResumeFight";
    public const string CC_StopFight = "CC_StopFight";
    public const string CC_SHOW_REWARD = "CC_SHOW_REWARD";
    public const string CS_CalcuEnergy = "CS_CalcuEnergy";
    public const string CS_EnterCopy = "CS_EnterCopy";
    public const string CS_ExitArena = "CS_ExitArena";
    /// <summary>
    /// The one entry whose text differs from its identifier: the value is "CS_GetGuideInfo" in
    /// mixed case. Using nameof here, or copying the identifier into a literal, would give
    /// "CS_GETGUIDEINFO", which an ordinal, case-sensitive comparison treats as another name.
    /// </summary>
    public const string CS_GETGUIDEINFO = "CS_GetGuideInfo";
    /// <summary>
    /// Differs from SC_GradeAward further down only in the order of its first two letters, so
    /// swapping the two compiles without complaint and picks the other name.
    /// </summary>
    public const string CS_GradeAward = "CS_GradeAward";
    public const string CS_GuildWar_Relive = "CS_GuildWar_Relive";
    public const string CS_LeaveCopy = "CS_LeaveCopy";
    public const string CS_Relive = "CS_Relive";
    public const string CS_Request_GuildWar_Surrender = "CS_Request_GuildWar_Surrender";
    public const string CS_Request_dorpExpedition = "CS_Request_dorpExpedition";
    public const string ENTER_MAIN_SCENE = "ENTER_MAIN_SCENE";
    public const string FIGHT_FAILURE_AUDIO = "FIGHT_FAILURE_AUDIO";
    public const string LEVEL_TASK_OVER = "LEVEL_TASK_OVER";
    public const string PVE_HIDE_INPUT_RING = "PVE_HIDE_INPUT_RING";
    public const string PVE_UPDATE_BUTTON_ICON = "PVE_UPDATE_BUTTON_ICON";
    public const string PVE_UPDATE_BUTTON_IMAGE = "PVE_UPDATE_BUTTON_IMAGE";
    public const string PVE_UPDATE_GOLD_COUNT = "PVE_UPDATE_GOLD_COUNT";
    public const string PVE_UPDATE_HEAD_BLOOD = "PVE_UPDATE_HEAD_BLOOD";
    public const string PVE_VICTORY_EFFECT = "PVE_VICTORY_EFFECT";
    public const string PVP_SHOW_RANK_UPGRADE_VIEW = "PVP_SHOW_RANK_UPGRADE_VIEW";
    public const string PropertyPanelEntity = "PropertyPanelEntity";
    public const string SCREEN_INPUT_OPEN = "SCREEN_INPUT_OPEN";
    public const string SC_DoneReward = "SC_DoneReward";
    public const string SC_GradeAward = "SC_GradeAward";
    public const string SC_PreRelive = "SC_PreRelive";
    public const string SC_Response_GuildWar_Surrender = "SC_Response_GuildWar_Surrender";
    public const string SET_TOWER_BLOOD = "SET_TOWER_BLOOD";
    /// <summary>
    /// Start_AutoFight and Start_AutoRobotFight are distinct names, each with its own Stop
    /// counterpart below; stopping one by name does not name the other.
    /// </summary>
    public const string Start_AutoFight = "Start_AutoFight";
    public const string Start_AutoRobotFight = "Start_AutoRobotFight";
    public const string Stop_AutoFight = "Stop_AutoFight";
    public const string Stop_AutoRobotFight = "Stop_AutoRobotFight";
    /// <summary>
    /// Not the same as UIPressPressAttack on the next line: "Pf" stands here where the names after
    /// it repeat "Press", so a name put together as "UIPressPress" plus an ending never yields this
    /// one.
    /// </summary>
    public const string UIPressPfAttack = "UIPressPfAttack";
    public const string UIPressPressAttack = "UIPressPressAttack";
    public const string UIPressPressChange = "UIPressPressChange";
    public const string UIPressPressDazhao = "UIPressPressDazhao";
    public const string UIPressPressDefence = "UIPressPressDefence";
    public const string UIPressPressLeft = "UIPressPressLeft";
    public const string UIPressPressRight = "UIPressPressRight";
    public const string UIPressPressWeather = "UIPressPressWeather";
    public const string UI_BattleReliveProcBroadcastMatch = "UI_BattleReliveProcBroadcastMatch";
    public const string UI_HIDE_BATTLEUIVIEW = "UI_HIDE_BATTLEUIVIEW";
    public const string UI_SHOW_BATTLEUIVIEW = "UI_SHOW_BATTLEUIVIEW";
    public const string UI_SHOW_CONTRROL_BTN = "UI_SHOW_CONTRROL_BTN";
    public const string UPDATE_LEVEL_TASK_TIME = "UPDATE_LEVEL_TASK_TIME";
    public const string UPDATE_TASK_MONSTER = "UPDATE_TASK_MONSTER";
    public const string UpdateQuality = "UpdateQuality";
    public const string User_Emply_Skill = "User_Emply_Skill";
}
