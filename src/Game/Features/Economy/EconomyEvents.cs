namespace Lantern.Game.Features.Economy;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class EconomyEvents
{
    public const string ADD_TASK_VIEW = "ADD_TASK_VIEW";
    public const string Add_Achievement_Announcement = "Add_Achievement_Announcement";
    public const string CS_ACHIEVEMENT_INFO = "CS_ACHIEVEMENT_INFO";
    public const string CS_BuyFightCount = "CS_BuyFightCount";
    public const string CS_BuyGold = "CS_BuyGold";
    public const string CS_BuyPhyPower = "CS_BuyPhyPower";
    public const string CS_GetSignInData = "CS_GetSignInData";
    public const string CS_List_Req = "CS_List_Req";
    public const string Gift_MODEL_ADD = "Gift_MODEL_ADD";
    public const string OPEN_SIGNIN_VIEW = "OPEN_SIGNIN_VIEW";
    public const string ReSet_UI_CS_BuyGold = "ReSet_UI_CS_BuyGold";
    public const string ResetFightView_CS_BuyPhyPower = "ResetFightView_CS_BuyPhyPower";
    public const string ResetFightView_Close = "ResetFightView_Close";
    public const string ResetPowerView_CS_BuyPhyPower = "ResetPowerView_CS_BuyPhyPower";
    public const string SC_BuyFightCount_Ret = "SC_BuyFightCount_Ret";
    public const string SC_BuyGold_Ret = "SC_BuyGold_Ret";
    public const string SC_BuyPhyPower_Ret = "SC_BuyPhyPower_Ret";
    public const string Shop_MODEL_ADD = "Shop_MODEL_ADD";
    public const string VIP_MODEL_ADD = "VIP_MODEL_ADD";
}
