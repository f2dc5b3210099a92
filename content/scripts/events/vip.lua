return {
  "CS_BuyAppleSth",
  "SC_BuyAppleSth",
  "SC_DBChange",
  "CS_PreBuySth",
  "SC_PreBuySth",
  "VIP_CS_Charge",
  "VIP_SC_Charge_Ret",
  "VIP_CS_Fetch",
  "VIP_CS_Fetch_Ret",
  "VIP_CS_OpenUI",
  "VIP_SC_OpenUI_Ret",
  "VIP_SC_Update",
}
