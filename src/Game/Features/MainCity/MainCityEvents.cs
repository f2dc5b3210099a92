namespace Lantern.Game.Features.MainCity;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class MainCityEvents
{
    public const string BREAK_PAGE_REMOVE = "BREAK_PAGE_REMOVE";
    public const string CC_CleanColorShow = "CC_CleanColorShow";
    public const string CC_OpenSoulMaster = "CC_OpenSoulMaster";
    public const string PIANO_DIS_CONNECT = "PIANO_DIS_CONNECT";
    public const string SC_ReplaceAccount = "SC_ReplaceAccount";
}
