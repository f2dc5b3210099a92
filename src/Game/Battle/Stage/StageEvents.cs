namespace Lantern.Game.Battle.Stage;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StageEvents
{
    public const string SCREEN_MODEL_REMOVE = "SCREEN_MODEL_REMOVE";
}
