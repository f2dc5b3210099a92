namespace Lantern.Game.Core;

/// <summary>The names of the events that open the city and its map, which features of all folders raise.</summary>
public static class CoreEvents
{
    public const string CHAPTER_MODEL_ADD = "CHAPTER_MODEL_ADD";
    public const string LEVEL_SELECT_ADD = "LEVEL_SELECT_ADD";
}
