namespace Lantern.Game.Features.Study;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StudyEvents
{
    public const string CC_Hero_Daze_Resume = "CC_Hero_Daze_Resume";
    public const string CC_WeatherStop = "CC_WeatherStop";
}
