return {
  "CS_DelPrivateMem",
  "SC_DelPrivateMemRet",
  "CS_DialogueOver",
  "SC_DialogueOver_Ret",
  "CS_GetPrivateList",
  "SC_GetPrivateListRet",
  "CS_SendChatMsg",
  "SC_SendChatMsgRet",
}
