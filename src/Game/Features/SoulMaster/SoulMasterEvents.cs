namespace Lantern.Game.Features.SoulMaster;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SoulMasterEvents
{
    public const string CC_GO_INTO_BATTLE = "CC_GO_INTO_BATTLE";
    public const string CC_SOUL_MASTER_INTO = "CC_SOUL_MASTER_INTO";
    public const string CS_GET_DATA = "CS_GET_DATA";
    public const string CS_GO_INTO_BATTLE = "CS_GO_INTO_BATTLE";
    public const string CS_SYNC_DATA = "CS_SYNC_DATA";
    public const string SC_GET_DATA = "SC_GET_DATA";
    public const string SC_SYNC_DATA = "SC_SYNC_DATA";
}
