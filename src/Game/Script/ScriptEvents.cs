namespace Lantern.Game.Script;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ScriptEvents
{
    public const string PLAYER_BAG_BIG_LIMIT = "PLAYER_BAG_BIG_LIMIT";
}
