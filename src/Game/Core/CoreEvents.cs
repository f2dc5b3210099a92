namespace Lantern.Game.Core;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CoreEvents
{
    public const string LEVEL_SELECT_ADD = "LEVEL_SELECT_ADD";
}
