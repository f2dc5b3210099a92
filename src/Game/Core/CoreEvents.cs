namespace Lantern.Game.Core;

/// <summary>The names of the events that open the city and its map, to which all ways lead back.</summary>
public static class CoreEvents
{
    public const string CHAPTER_MODEL_ADD = "CHAPTER_MODEL_ADD";
    public const string LEVEL_SELECT_ADD = "LEVEL_SELECT_ADD";
}
