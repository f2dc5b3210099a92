namespace Lantern.Game.Features.Home;

/// <summary>The messages about the companion's spells and what they grant.</summary>
public static class GodTreeCommand
{
    public const string SkillTree_CS_GetBuffList = "SkillTree_CS_GetBuffList";
    public const string SkillTree_CS_RemoveBuff = "SkillTree_CS_RemoveBuff";
    public const string SkillTree_CS_UseHeroSkill = "SkillTree_CS_UseHeroSkill";
    public const string SkillTree_SC_AddHeroBuff_Ret = "SkillTree_SC_AddHeroBuff_Ret";
    public const string SkillTree_SC_DoEffect_Ret = "SkillTree_SC_DoEffect_Ret";
    public const string SkillTree_SC_GetBuffList_Ret = "SkillTree_SC_GetBuffList_Ret";
    public const string SkillTree_SC_RemoveBuff_Ret = "SkillTree_SC_RemoveBuff_Ret";
    public const string SkillTree_SC_UpdateHeroBuff_Ret = "SkillTree_SC_UpdateHeroBuff_Ret";
    public const string SkillTree_SC_UseHeroSkill_Ret = "SkillTree_SC_UseHeroSkill_Ret";
}
