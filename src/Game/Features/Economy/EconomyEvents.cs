namespace Lantern.Game.Features.Economy;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class EconomyEvents
{
    public const string ADD_TASK_VIEW = "ADD_TASK_VIEW";
    public const string Add_Achievement_Announcement = "Add_Achievement_Announcement";
    public const string Gift_MODEL_ADD = "Gift_MODEL_ADD";
    public const string OPEN_SIGNIN_VIEW = "OPEN_SIGNIN_VIEW";
    public const string Shop_MODEL_ADD = "Shop_MODEL_ADD";
    public const string VIP_MODEL_ADD = "VIP_MODEL_ADD";
}
