namespace Lantern.Wire;

/// <summary>The numbers under which named events travel. The main script declares them for client and server alike.</summary>
public class EventTable
{
    public readonly Dictionary<string, int> EventIDCache = [];
    public readonly Dictionary<int, string> EventNameCache = [];

    /// <summary>The first declaration of a name wins, and so does the first one of a number.</summary>
    public void AddEvent(string eventName, int eventId)
    {
        EventIDCache.TryAdd(eventName, eventId);
        EventNameCache.TryAdd(eventId, eventName);
    }

    /// <summary>0 for a name that was not declared.</summary>
    public int GetEventId(string eventName) => EventIDCache.GetValueOrDefault(eventName);

    public string? GetEventName(int eventId) => EventNameCache.GetValueOrDefault(eventId);
}
