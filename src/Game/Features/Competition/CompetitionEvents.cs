namespace Lantern.Game.Features.Competition;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CompetitionEvents
{
    public const string ARENAREADY_MODEL_REMOVE = "ARENAREADY_MODEL_REMOVE";
    public const string ARENA_MODEL_ADD = "ARENA_MODEL_ADD";
    public const string ARENA_MODEL_REMOVE = "ARENA_MODEL_REMOVE";
    public const string ARENA_SEARCH_REMOVE = "ARENA_SEARCH_REMOVE";
    public const string CS_GetHasTime = "CS_GetHasTime";
    public const string CS_MatchingCancel = "CS_MatchingCancel";
    public const string CS_MatchingStart = "CS_MatchingStart";
    public const string CS_Request_GetHasTime = "CS_Request_GetHasTime";
    public const string CS_Request_Relive = "CS_Request_Relive";
    public const string ExpeditionReadyViewUPDATE_READYVIEW = "ExpeditionReadyViewUPDATE_READYVIEW";
    public const string Expedition_MODEL_ADD = "Expedition_MODEL_ADD";
    public const string KeyInput = "KeyInput";
    public const string Ranking_MODEL_ADD = "Ranking_MODEL_ADD";
    public const string SC_BroadcastMatch = "SC_BroadcastMatch";
    public const string SC_GetHasTime = "SC_GetHasTime";
    public const string SC_MatchingCancelFail = "SC_MatchingCancelFail";
    public const string SC_MatchingCancelSuccess = "SC_MatchingCancelSuccess";
    public const string SC_MatchingError = "SC_MatchingError";
    public const string UI_ARENAREADY_MODEL_REMOVE_END = "UI_ARENAREADY_MODEL_REMOVE_END";
}
