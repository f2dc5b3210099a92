namespace Lantern.Game.Battle.Skills;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SkillsEvents
{
    public const string CS_SkillAttackOne = "CS_SkillAttackOne";
    public const string CS_Skill_AddBuff = "CS_Skill_AddBuff";
    public const string CS_Skill_Collision = "CS_Skill_Collision";
    public const string CS_Skill_Effect_Result = "CS_Skill_Effect_Result";
    public const string CS_Skill_RemoveBuff = "CS_Skill_RemoveBuff";
    public const string MySkillEventList = "MySkillEventList";
    public const string SCREEN_SHAKE = "SCREEN_SHAKE";
    public const string SC_Buff_Update = "SC_Buff_Update";
    public const string SC_SkillSieve_Result = "SC_SkillSieve_Result";
}
