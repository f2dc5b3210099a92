namespace Lantern.Game.Legacy;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class LegacyEvents
{
    public const string CHAPTER_MODEL_ADD = "CHAPTER_MODEL_ADD";
    public const string DEVICECONNECT_MODEL_ADD = "DEVICECONNECT_MODEL_ADD";
    public const string PIANO_DYNAMIC_COMMAND = "PIANO_DYNAMIC_COMMAND";
}
