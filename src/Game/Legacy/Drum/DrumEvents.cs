namespace Lantern.Game.Legacy.Drum;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DrumEvents
{
    public const string LEVEL_MODEL_ADD = "LEVEL_MODEL_ADD";
    public const string ROLE_SELECT_MODEL_ADD = "ROLE_SELECT_MODEL_ADD";
}
