namespace Lantern.Game.Core;

public delegate void MethodDelgate(object? payload);

public delegate void OldMethodDelgate(object? payload, object? oldPayload);

/// <summary>The event bus: notices, screen openings, requests and replies all travel under a name. Main thread only.</summary>
/// <remarks>
/// Handlers of a component that is gone drop out by themselves. To remove one earlier, register a method, not a lambda:
/// two handlers are the same when they call one method on one object.
/// </remarks>
public static partial class DispatchMethod
{
    private static readonly HandlerTable<MethodDelgate> hash = new();
    private static readonly HandlerTable<OldMethodDelgate> oldHash = new();
    private static readonly Dictionary<string, List<(MethodDelgate Handler, string Name)>> m_EventTeam = [];

    /// <summary>Adds a handler at position <paramref name="idx"/>, or last; one that is there already stays where it is.</summary>
    public static void registerEvent(string commandName, MethodDelgate funName, int idx = -1) => hash.Add(commandName, funName, idx);

    public static void registerEvent(string commandName, OldMethodDelgate funName, int idx = -1) => oldHash.Add(commandName, funName, idx);

    /// <summary>Adds a handler that lives as long as its owner. Needed for a lambda that captures more than its component.</summary>
    public static void registerEvent(string commandName, MethodDelgate funName, Component owner) =>
        hash.Add(commandName, funName, -1, owner);

    /// <summary>Removes a handler. No name holds a handler twice, so <paramref name="all"/> makes no difference.</summary>
    public static void removeEvent(string commandName, MethodDelgate funName, bool all = false) => hash.Remove(commandName, funName);

    public static void removeEvent(string commandName, OldMethodDelgate funName, bool all = false) => oldHash.Remove(commandName, funName);

    /// <summary>Forgets every handler of the name.</summary>
    public static void removeEvent(string commandName)
    {
        hash.Clear(commandName);
        oldHash.Clear(commandName);
    }

    /// <summary>Whether the name holds the handler; without one, whether the name was ever registered.</summary>
    public static bool hasFun(string commandName, MethodDelgate? funName = null) => hash.Has(commandName, funName);

    public static bool oldHasFun(string commandName, OldMethodDelgate? funName = null) => oldHash.Has(commandName, funName);

    /// <summary>Whether raising the name now would reach anybody.</summary>
    public static bool IsHeard(string commandName) => hash.IsHeard(commandName) || oldHash.IsHeard(commandName);

    /// <summary>Registers a handler for an owner, who can later remove all its handlers at once.</summary>
    public static void registerEvent2(string TeamName, string commandName, MethodDelgate funName)
    {
        registerEvent(commandName, funName);
        if (!m_EventTeam.TryGetValue(TeamName, out var team)) m_EventTeam[TeamName] = team = [];
        team.Add((funName, commandName));
    }

    /// <summary>Removes one handler of an owner.</summary>
    public static void removeEvent3(string TeamName, string commandName, MethodDelgate funName)
    {
        if (!m_EventTeam.TryGetValue(TeamName, out var team) || team.RemoveAll(entry => entry == (funName, commandName)) == 0) return;
        removeEvent(commandName, funName);
        if (team.Count == 0) m_EventTeam.Remove(TeamName);
    }

    /// <summary>Removes all handlers of an owner.</summary>
    public static void removeEvent2(string TeamName)
    {
        if (!m_EventTeam.Remove(TeamName, out var team)) return;
        foreach (var (handler, name) in team) removeEvent(name, handler);
    }

    /// <summary>Calls the handlers that the name has at this moment or, with <paramref name="remote"/>, asks the server instead.</summary>
    /// <remarks>If a handler fails, those after it do not hear the event, and the failure reaches the caller.</remarks>
    public static void dispatchEvent(string? eventName, object? list = null, bool remote = false, object? oldList = null)
    {
        if (eventName == null) return;
        if (remote)
        {
            dispatchRemoteEvent(eventName, list);
            return;
        }
        foreach (var (handler, owner) in hash.Of(eventName))
            if (owner is not { Finished: true }) handler(list);
        foreach (var (handler, owner) in oldHash.Of(eventName))
            if (owner is not { Finished: true }) handler(list, oldList);
    }
}
