return {
  "Backstage_CS_Exchange",
  "Backstage_SC_Exchange_Ret",
  "CS_ChangePicture",
  "SC_ChangePicture_Ret",
  "CS_GetPlayerInfo",
  "SC_GetPlayerInfo_Ret",
  "CS_Rename",
  "SC_Rename_Ret",
}
