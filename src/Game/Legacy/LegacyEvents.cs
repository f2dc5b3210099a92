namespace Lantern.Game.Legacy;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class LegacyEvents
{
    public const string CHAPTER_MODEL_ADD = "CHAPTER_MODEL_ADD";
}
