namespace Lantern.Game.Net;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class NetEvents
{
    public const string BREAK_PAGE_ADD = "BREAK_PAGE_ADD";
    public const string CC_GET_DATA = "CC_GET_DATA";
    public const string CC_SYNC_DATA = "CC_SYNC_DATA";
    public const string CD_ChoosePlayer = "CD_ChoosePlayer";
    public const string CS_GET_DATA = "CS_GET_DATA";
    public const string CS_SYNC_DATA = "CS_SYNC_DATA";
    public const string EntityUpdateEvent = "EntityUpdateEvent";
    public const string NET_WAIT_ADD = "NET_WAIT_ADD";
    public const string NET_WAIT_REMOVE = "NET_WAIT_REMOVE";
    public const string SC_GET_DATA = "SC_GET_DATA";
    public const string SC_SYNC_DATA = "SC_SYNC_DATA";
    public const string SOCKET_RECONNECT = "SOCKET_RECONNECT";
}
