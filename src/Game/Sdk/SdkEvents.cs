namespace Lantern.Game.Sdk;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SdkEvents
{
    public const string CS_BuyAppleSth = "CS_BuyAppleSth";
    public const string CS_PreBuySth = "CS_PreBuySth";
    public const string C_StopMicroPhone = "C_StopMicroPhone";
    public const string LoginServModuleReLogin = "LoginServModuleReLogin";
    public const string SC_PreBuySth = "SC_PreBuySth";
    public const string StartEvaluator = "StartEvaluator";
    public const string URLControlPATH = "URLControlPATH";
    public const string VIP_CS_Charge = "VIP_CS_Charge";
}
