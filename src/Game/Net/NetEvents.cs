namespace Lantern.Game.Net;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class NetEvents
{
    public const string BREAK_PAGE_ADD = "BREAK_PAGE_ADD";
    public const string CC_GET_DATA = "CC_GET_DATA";
    public const string CC_SYNC_DATA = "CC_SYNC_DATA";
    public const string SOCKET_RECONNECT = "SOCKET_RECONNECT";
}
