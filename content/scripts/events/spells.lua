return {
  "SkillTree_CS_LearnSkill",
  "SkillTree_SC_LearnSkill_Ret",
  "SkillTree_CS_OpenUI",
  "SkillTree_SC_OpenUI_Ret",
}
