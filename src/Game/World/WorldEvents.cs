namespace Lantern.Game.World;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class WorldEvents
{
    public const string CC_LOADSCENEFINISH = "CC_LOADSCENEFINISH";
    public const string CS_PlayerLoaded = "CS_PlayerLoaded";
    public const string EntityEnterEvent = "EntityEnterEvent";
    public const string EntityLeaveEvent = "EntityLeaveEvent";
}
