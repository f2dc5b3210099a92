namespace Lantern.Game.Debug;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DebugEvents
{
    public const string CS_Shell_Command = "CS_Shell_Command";
    public const string DEMO_MODEL_ADD = "DEMO_MODEL_ADD";
    public const string DEMO_MODEL_REMOVE = "DEMO_MODEL_REMOVE";
}
