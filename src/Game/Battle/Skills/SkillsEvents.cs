/*
 * Gives senders and listeners one shared spelling of each event and message, since they are
 * matched by text. SkillManager registers its handlers under two of the SC_ names, and
 * SkillManager and BuffAction pass CS_ names to Combat.Request.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SkillsEvents
{
    public const string Buff_UnLock_Skill = "Buff_UnLock_Skill";
    public const string CS_SkillAttackOne = "CS_SkillAttackOne";
    public const string CS_Skill_AddBuff = "CS_Skill_AddBuff";
    public const string CS_Skill_Collision = "CS_Skill_Collision";
    public const string CS_Skill_Effect_Result = "CS_Skill_Effect_Result";
    public const string CS_Skill_RemoveBuff = "CS_Skill_RemoveBuff";
    public const string MySkillEventList = "MySkillEventList";
    public const string SCREEN_SHAKE = "SCREEN_SHAKE";
    public const string SC_Buff_Update = "SC_Buff_Update";
    /// <summary>
    /// The handler needs a list of at least three values, starting with unit id and skill id;
    /// AnswerCanPlaySkillEvent raises the same event locally with five.
    /// </summary>
    public const string SC_SkillSieve_Result = "SC_SkillSieve_Result";
    public const string SkillTree_CS_LearnSkill = "SkillTree_CS_LearnSkill";
    public const string SkillTree_CS_OpenUI = "SkillTree_CS_OpenUI";
    public const string SkillTree_SC_LearnSkill_Ret = "SkillTree_SC_LearnSkill_Ret";
    public const string SkillTree_SC_OpenUI_Ret = "SkillTree_SC_OpenUI_Ret";
    public const string User_Unlock_Skill = "User_Unlock_Skill";
}
