return {
  "Talent_CS_EndUpdate",
  "Talent_SC_EndUpdate_Ret",
  "Talent_CS_ImmediatelyUpdate",
  "Talent_SC_ImmediatelyUpdate_Ret",
  "Talent_CS_OpenUI",
  "Talent_SC_OpenUI_Ret",
  "Talent_CS_StartUpdate",
  "Talent_SC_StartUpdate_Ret",
}
