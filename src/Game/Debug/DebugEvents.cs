namespace Lantern.Game.Debug;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DebugEvents
{
    public const string EntityUpdateEvent = "EntityUpdateEvent";
}
