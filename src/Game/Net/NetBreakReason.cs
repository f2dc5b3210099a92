namespace Lantern.Game.Net;

/// <summary>Why the break page is asked for; the payload of "BREAK_PAGE_ADD".</summary>
public enum NetBreakReason
{
    None,
    Silence,
    Retry,
    Disconnect,
    AccountReplaced,
}
