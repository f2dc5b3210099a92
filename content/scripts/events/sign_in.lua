return {
  "CS_GetSignInData",
  "SC_GetSignInData_Ret",
  "CS_RewardPackage",
  "SC_RewardPackage_Ret",
  "CS_SignIn",
  "SC_SignIn_Ret",
}
