namespace Lantern.Game.Features.Home;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class HomeEvents
{
    public const string BattleQueueItemBaseEntity = "BattleQueueItemBaseEntity";
    public const string CC_Get_Indoor_GameObject = "CC_Get_Indoor_GameObject";
    public const string CC_Hero_Exp_Speed = "CC_Hero_Exp_Speed";
    public const string CC_Hero_State = "CC_Hero_State";
    public const string CC_ResetPlant = "CC_ResetPlant";
    public const string CC_ResetWaterJug = "CC_ResetWaterJug";
    public const string CC_RingWindBell = "CC_RingWindBell";
    public const string CC_WeatherChange = "CC_WeatherChange";
    public const string CS_CheckSeedGrowInfo = "CS_CheckSeedGrowInfo";
    public const string CS_CheckVisitorArrivalInfo = "CS_CheckVisitorArrivalInfo";
    public const string CS_CheckVisitorLikeFood = "CS_CheckVisitorLikeFood";
    public const string CS_CheckVisitorOutInfo = "CS_CheckVisitorOutInfo";
    public const string CS_ContinuousClickUpdateXP = "CS_ContinuousClickUpdateXP";
    public const string CS_Hero_Command = "CS_Hero_Command";
    public const string CS_Hero_Shit = "CS_Hero_Shit";
    public const string CS_RefuseRatioItem = "CS_RefuseRatioItem";
    public const string CS_RefuseVisitorFeeding = "CS_RefuseVisitorFeeding";
    public const string CS_UseRatioItem = "CS_UseRatioItem";
    public const string CS_VisitorFeeding = "CS_VisitorFeeding";
    public const string CS_Watering = "CS_Watering";
    public const string CS_WeatherChange = "CS_WeatherChange";
    public const string C_Hero_Cast = "C_Hero_Cast";
    public const string C_Hero_Shit = "C_Hero_Shit";
    public const string C_Move_Food = "C_Move_Food";
    public const string ChangeWeierState = "ChangeWeierState";
    public const string GoToExplore = "GoToExplore";
    public const string LevelChange = "LevelChange";
    public const string RefreshPlot = "RefreshPlot";
    public const string Refresh_Buff_List = "Refresh_Buff_List";
    public const string SC_CheckSeedGrowInfo_Ret = "SC_CheckSeedGrowInfo_Ret";
    public const string SC_CheckVisitorArrivalInfo_Ret = "SC_CheckVisitorArrivalInfo_Ret";
    public const string SC_CheckVisitorLikeFood_Ret = "SC_CheckVisitorLikeFood_Ret";
    public const string SC_CheckVisitorOutInfo_Ret = "SC_CheckVisitorOutInfo_Ret";
    public const string SC_ContinuousClickUpdateXP_Ret = "SC_ContinuousClickUpdateXP_Ret";
    public const string SC_GetItemReward_Ret = "SC_GetItemReward_Ret";
    public const string SC_HandPlantItem_Ret = "SC_HandPlantItem_Ret";
    public const string SC_Hero_State = "SC_Hero_State";
    public const string SC_RefuseVisitorFeeding_Ret = "SC_RefuseVisitorFeeding_Ret";
    public const string SC_SwitchScenePlantStatusInfo_Ret = "SC_SwitchScenePlantStatusInfo_Ret";
    public const string SC_VisitorFeeding_Ret = "SC_VisitorFeeding_Ret";
    public const string SC_Watering_Ret = "SC_Watering_Ret";
    public const string SC_WeatherChange = "SC_WeatherChange";
    public const string SkillTree_CS_GetBuffList = "SkillTree_CS_GetBuffList";
    public const string SkillTree_CS_IsUnlockSkill = "SkillTree_CS_IsUnlockSkill";
    public const string SkillTree_CS_RemoveBuff = "SkillTree_CS_RemoveBuff";
    public const string SkillTree_CS_UseHeroSkill = "SkillTree_CS_UseHeroSkill";
    public const string SkillTree_SC_AddHeroBuff_Ret = "SkillTree_SC_AddHeroBuff_Ret";
    public const string SkillTree_SC_DoEffect_Ret = "SkillTree_SC_DoEffect_Ret";
    public const string SkillTree_SC_GetBuffList_Ret = "SkillTree_SC_GetBuffList_Ret";
    public const string SkillTree_SC_IsUnlockSkill_Ret = "SkillTree_SC_IsUnlockSkill_Ret";
    public const string SkillTree_SC_RemoveBuff_Ret = "SkillTree_SC_RemoveBuff_Ret";
    public const string SkillTree_SC_UpdateHeroBuff_Ret = "SkillTree_SC_UpdateHeroBuff_Ret";
    public const string SkillTree_SC_UseHeroSkill_Ret = "SkillTree_SC_UseHeroSkill_Ret";
}
