namespace Lantern.Game.Features.Study;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StudyEvents
{
    public const string CC_ChatNoteSuccess = "CC_ChatNoteSuccess";
    public const string CC_Hero_Daze_Resume = "CC_Hero_Daze_Resume";
    public const string CC_RecordPass = "CC_RecordPass";
    public const string CC_RecordSkipSuccess = "CC_RecordSkipSuccess";
    public const string CC_WeatherStop = "CC_WeatherStop";
    public const string CS_DialogueGoldDeduct = "CS_DialogueGoldDeduct";
}
