/*
 * Holds the strings by which the home's code raises, sends and hears events, so that both ends of
 * a link share one spelling. Being constants, they are copied into the code that uses them at
 * compile time, so every assembly that uses a changed one must be rebuilt.
 */
namespace Lantern.Game.Features.Home;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class HomeEvents
{
    public const string CC_AddItemReward = "CC_AddItemReward";
    public const string CC_Get_Indoor_GameObject = "CC_Get_Indoor_GameObject";
    public const string CC_Hero_Exp_Speed = "CC_Hero_Exp_Speed";
    public const string CC_Hero_IsWell = "CC_Hero_IsWell";
    public const string CC_Hero_KnowsSpell = "CC_Hero_KnowsSpell";
    public const string CC_Hero_State = "CC_Hero_State";
    /// <summary>
    /// A separate event from SC_SickMedicineError: names that differ only in their prefix don't
    /// reach each other's listeners.
    /// </summary>
    public const string CC_SickMedicineError = "CC_SickMedicineError";
    public const string CC_WeatherChange = "CC_WeatherChange";
    public const string CS_ContinuousClickUpdateXP = "CS_ContinuousClickUpdateXP";
    public const string CS_Hero_Command = "CS_Hero_Command";
    public const string CS_Hero_Shit = "CS_Hero_Shit";
    /// <summary>
    /// One of three names ending in WeatherChange, so check the prefix when choosing between them.
    /// </summary>
    public const string CS_WeatherChange = "CS_WeatherChange";
    public const string C_Change_Cabiner = "C_Change_Cabiner";
    public const string C_Change_Freezer = "C_Change_Freezer";
    public const string C_Change_Grass = "C_Change_Grass";
    public const string C_Change_Light = "C_Change_Light";
    public const string C_Change_PhotoFrame = "C_Change_PhotoFrame";
    public const string C_Change_Sofa = "C_Change_Sofa";
    public const string C_Change_Teapoy = "C_Change_Teapoy";
    public const string C_Find_Food = "C_Find_Food";
    public const string C_Hero_Cast = "C_Hero_Cast";
    public const string C_Hero_Food = "C_Hero_Food";
    public const string C_Hero_Shit = "C_Hero_Shit";
    public const string C_Move_Food = "C_Move_Food";
    public const string C_OpenTV = "C_OpenTV";
    public const string GoToExplore = "GoToExplore";
    /// <summary>
    /// GodTreeModule raises it with its live BuffList as the argument, and only if the buff to be
    /// removed was really there. A listener should not change that dictionary.
    /// </summary>
    public const string Refresh_Buff_List = "Refresh_Buff_List";
    public const string SC_CompletecoloringItemReward_Ret = "SC_CompletecoloringItemReward_Ret";
    public const string SC_ContinuousClickUpdateXP_Ret = "SC_ContinuousClickUpdateXP_Ret";
    public const string CS_FoodMovePos = "CS_FoodMovePos";
    public const string SC_FoodMovePos = "SC_FoodMovePos";
    public const string CS_ActionPlayed = "CS_ActionPlayed";
    public const string SC_GeneralTipsCode_Ret = "SC_GeneralTipsCode_Ret";
    public const string SC_GetEffectItemReward_Ret = "SC_GetEffectItemReward_Ret";
    /// <summary>
    /// GuestModule hears it for every item reward and clears the garden only when UseRatioItem is
    /// set, so raising it at another time can end a visit.
    /// </summary>
    public const string SC_GetItemReward_Ret = "SC_GetItemReward_Ret";
    public const string SC_Hero_Food = "SC_Hero_Food";
    public const string SC_Hero_PlayAction = "SC_Hero_PlayAction";
    public const string SC_Hero_Props = "SC_Hero_Props";
    public const string SC_Hero_Shit = "SC_Hero_Shit";
    public const string SC_Hero_ShowContext = "SC_Hero_ShowContext";
    public const string SC_Hero_State = "SC_Hero_State";
    public const string SC_SickMedicineError = "SC_SickMedicineError";
    public const string SC_WeatherChange = "SC_WeatherChange";
}
