/*
 * Fixed names for analytics events, kept as constants so that each sender uses the identical text.
 */
namespace Lantern.Game.Sdk;

/// <summary>Names of analytics events.</summary>
public static class SDKEventName
{
    public const string PlayerLevelUp = "PlayerLevelUp";
    public const string Test1 = "Test1";
    public const string Test2 = "Test2";
    public const string Test3 = "Test3";
    public const string Test4 = "Test4";
    public const string LevelEventSuccess = "LevelEventSuccess";
    /// <summary>
    /// The spelling is part of the event's identity: whatever matches or counts this event needs
    /// exactly this text.
    /// </summary>
    public const string LevelEventFaild = "LevelEventFaild";
    public const string ArenaEventSuccess = "ArenaEventSuccess";
    public const string ArenaEventFaild = "ArenaEventFaild";
    public const string ArenaEventDraw = "ArenaEventDraw";
    public const string FightingCapacity = "FightingCapacity";
}
