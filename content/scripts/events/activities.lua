return {
  "CS_List_Req",
  "SC_List_ReqRet",
  "CS_Type_Req",
  "SC_Type_ReqRet",
  "CS_Type_Reward",
  "SC_Type_RewardRet",
}
