namespace Lantern.Game.Net;

/// <summary>The client's one table of event ids, filled by the main script at start-up.</summary>
public sealed class EventUtil : EventTable
{
    private static EventUtil? _instance;

    public static EventUtil GetInstance() => _instance ??= new EventUtil();
}
