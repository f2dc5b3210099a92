/*
 * Holds the strings that join the army's requests, the server's replies and the screens, so that
 * both ends of a message use one constant. BattleQueueVo sends requests such as CS_UpdateArenaPos;
 * BattleQueueModule ties the replies to the store, which then dispatches local events such as
 * UpdateQueuePosEnd. What travels is the value, and in some cases it differs from the constant's
 * name, so search for both when tracing a message.
 */
namespace Lantern.Game.Features.Army;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ArmyEvents
{
    public const string Add_BattleQueueModel = "Add_BattleQueueModel";
    public const string Add_IllustratedhandbookView = "Add_IllustratedhandbookView";
    public const string CARD_CS_OPENCARDPROBABILITYWINDOW = "CARD_CS_OPENCARDPROBABILITYWINDOW";
    public const string CARD_CS_OPENCARDWINDOW = "CARD_CS_OPENCARDWINDOW";
    public const string ALL_PROBABILITY = "CARD_CS_PICKCARD_ALL_PROBABILITY_RET";
    public const string CARD_CS_PICKCARD_FREE = "CARD_CS_PICKCARD_FREE";
    public const string CARD_CS_PICKCARD = "CARD_CS_PICKCARD";
    public const string ROLE_PROBABILITY = "CARD_CS_PICKCARD_ROLE_PROBABILITY_RET";
    public const string CARD_SC_OPENCARDUPDATETIME_RET = "CARD_SC_OPENCARDUPDATETIME_RET";
    public const string CARD_SC_OPENCARDWINDOW_RET = "CARD_SC_OPENCARDWINDOW_RET";
    public const string CARD_SC_PICKCARD_FREE_RET = "CARD_SC_PICKCARD_FREE_RET";
    public const string CARD_SC_PICKCARD_RET = "CARD_SC_PICKCARD_RET";
    /// <summary>
    /// The value is spelled unlike the constant; code that uses the raw string must match the
    /// value.
    /// </summary>
    public const string REMOVE_BATTLEQUEUE_CHILD_VIEW = "CLISE_BATTLEQUEUE_CHILD_VIEW";
    public const string CLOSE_MERCENARY_VIEW = "CLOSE_MERCENARY_VIEW";
    public const string CS_GetHeroInfo = "CS_GetHeroInfo";
    public const string CS_GetSoldierInfo = "CS_GetSoldierInfo";
    public const string CS_GetSoldiersInfo = "CS_GetSoldiersInfo";
    public const string CS_SetBigSkill = "CS_SetBigSkill";
    public const string CS_SoldierCompound = "CS_SoldierCompound";
    public const string CS_SoldierUpStar = "CS_SoldierUpStar";
    public const string CS_SoldierUpStep = "CS_SoldierUpStep";
    /// <summary>
    /// Carries 1 or 0 for the recommend flag, then an ID and a place for each unit, the player's
    /// own figure first. With the flag on, figure 7 in place 2 and soldier 9 in place 1 give 1, 7,
    /// 2, 9, 1.
    /// </summary>
    public const string CS_UpdateArenaPos = "CS_UpdateArenaPos";
    public const string CS_UseExpDan = "CS_UseExpDan";
    public const string ExtractPanelFree = "ExtractPanelFree";
    public const string ExtractPanelRoll = "ExtractPanelRoll";
    public const string Extract_MODEL_ADD = "Extract_MODEL_ADD";
    public const string Extract_MODEL_REMOVE = "Extract_MODEL_REMOVE";
    public const string Mercenary_Advance_Rsp = "Mercenary_Advance_Rsp";
    public const string Mercenary_UpStar_Rsp = "Mercenary_UpStar_Rsp";
    public const string ADD_BATTLEQUEUE_CHILD_VIEW = "OPEN_BATTLEQUEUE_CHILD_VIEW";
    public const string OPEN_MERCENARY_VIEW = "OPEN_MERCENARY_VIEW";
    public const string Remove_BattleQueueView = "Remove_BattleQueueView";
    public const string Remove_IllustratedhandbookView = "Remove_IllustratedhandbookView";
    public const string SC_GetHeroInfo_Re = "SC_GetHeroInfo_Re";
    public const string SC_GetSoldierInfo_Re = "SC_GetSoldierInfo_Re";
    public const string SC_GetSoldiersInfoRet = "SC_GetSoldiersInfoRet";
    public const string SC_SetBigSkillRet = "SC_SetBigSkillRet";
    public const string SC_SoldierCompoundRet = "SC_SoldierCompoundRet";
    public const string SC_SoldierUpStarRet = "SC_SoldierUpStarRet";
    public const string SC_SoldierUpStepRet = "SC_SoldierUpStepRet";
    public const string SC_UpdateArenaPosRet = "SC_UpdateArenaPosRet";
    /// <summary>
    /// Goes to the same handler as SC_GetSoldiersInfoRet, so both replies must keep one layout.
    /// </summary>
    public const string SC_UpdateBattleSoldier = "SC_UpdateBattleSoldier";
    public const string SC_UseExpDanRet = "SC_UseExpDanRet";
    public const string UI_RESET_FIGHT = "UI_RESET_FIGHT";
    /// <summary>
    /// Dispatched after the server accepts or refuses a line-up. By then the edit copy and the
    /// line-up agree again.
    /// </summary>
    public const string UpdateQueuePosEnd = "UpdateQueuePosEnd";
    public const string UpdateSingleData = "UpdateSingleData";
    public const string Update_BattleQueueData = "Update_BattleQueueData";
    /// <summary>
    /// Dispatched only if the reply has at least two values and the first is 1. The skill id is
    /// stored before that check.
    /// </summary>
    public const string Update_BigSkillData = "Update_BigSkillData";
    public const string Update_CompoundData = "Update_CompoundData";
    public const string Update_MercenaryData = "Update_MercenaryData";
}
