namespace Lantern.Game.Features.MainCity;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class MainCityEvents
{
    public const string CC_OpenSoulMaster = "CC_OpenSoulMaster";
}
