namespace Lantern.Game.Features.Competition;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CompetitionEvents
{
    public const string ARENA_MODEL_ADD = "ARENA_MODEL_ADD";
    public const string ARENA_MODEL_REMOVE = "ARENA_MODEL_REMOVE";
    public const string ExpeditionReadyViewUPDATE_READYVIEW = "ExpeditionReadyViewUPDATE_READYVIEW";
    public const string Expedition_MODEL_ADD = "Expedition_MODEL_ADD";
    public const string KeyInput = "KeyInput";
    public const string Ranking_MODEL_ADD = "Ranking_MODEL_ADD";
    public const string UI_ARENAREADY_MODEL_REMOVE_END = "UI_ARENAREADY_MODEL_REMOVE_END";
}
