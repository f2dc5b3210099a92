namespace Lantern.Game.Core;

/// <summary>The handlers of an event bus by name.</summary>
/// <remarks>A change replaces the name's array, so a dispatch under way keeps the handlers it began with and copies nothing.</remarks>
public sealed class HandlerTable<T> where T : Delegate
{
    private readonly Dictionary<string, (T Handler, Component? Owner)[]> _byName = [];

    public (T Handler, Component? Owner)[] Of(string name) => _byName.GetValueOrDefault(name, []);

    public bool IsHeard(string name) => Array.Exists(Of(name), static entry => entry.Owner is not { Finished: true });

    public bool Has(string name, T? handler) =>
        handler == null ? _byName.ContainsKey(name) : Array.Exists(Of(name), entry => entry.Handler.Equals(handler));

    public void Add(string name, T handler, int place, Component? owner = null)
    {
        owner ??= handler.Target as Component;
        if (Array.Exists(Of(name), entry => entry.Owner == owner && entry.Handler.Equals(handler))) return;
        var handlers = Of(name).Where(static entry => entry.Owner is not { Finished: true }).ToList();
        handlers.Insert(place < 0 ? handlers.Count : Math.Min(place, handlers.Count), (handler, owner));
        _byName[name] = [.. handlers];
    }

    public void Remove(string name, T handler)
    {
        if (Has(name, handler)) _byName[name] = Array.FindAll(_byName[name], entry => !entry.Handler.Equals(handler));
    }

    public void Clear(string name)
    {
        if (_byName.ContainsKey(name)) _byName[name] = [];
    }
}
