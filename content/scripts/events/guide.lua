return {
  "CS_GUIDE_GET_REWARD",
  "SC_GUIDE_GET_REWARD",
  "CS_GuideTriggerSick",
  "SC_PlayerLoaded",
  "CS_SaveGuideInfo",
  "CS_SickStateSwicth",
}
