namespace Lantern.Game.Story;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StoryEvents
{
    public const string Loading_Finish = "Loading_Finish";
    public const string MainViewButtonUpdateUI = "MainViewButtonUpdateUI";
    public const string UI_BEGINNING_PICTURES_END = "UI_BEGINNING_PICTURES_END";
    public const string UI_MONSTER_ANIMATION_START = "UI_MONSTER_ANIMATION_START";
}
