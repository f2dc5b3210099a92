using System.Text.Json;

namespace Lantern.Server;

/// <summary>All that one request does. Nothing is sent before all is saved; if it fails, nothing has happened.</summary>
internal sealed class Work(Store store, long now)
{
    /// <summary>In place of a role: state that all share.</summary>
    public const int Everybody = 0;

    private readonly Dictionary<(int Role, Type Type, int Number), (object State, string Saved)> _states = [];
    private readonly List<(Session To, BaseMsg Frame)> _outbox = [];
    private HashSet<int>? _saved;

    public bool HasFrames => _outbox.Count > 0;

    /// <summary>The roles of whose state something has been saved or, when it came to no end, may have been changed.</summary>
    public IEnumerable<int> Changed => _saved ?? _states.Keys.Select(part => part.Role).Distinct();

    public T State<T>(int roleId, int number = 0) where T : class, new()
    {
        if (_states.TryGetValue((roleId, typeof(T), number), out var known)) return (T)known.State;
        var (json, savedAt) = store.ReadPart(roleId, NameOf(typeof(T), number));
        var state = json == null ? new T() : JsonSerializer.Deserialize<T>(json)!;
        if (savedAt > now)
        {
            FalseClock.Correct(state, savedAt, now);
            json = "";                              // it is saved again, with the right time
        }
        _states[(roleId, typeof(T), number)] = (state, json ?? Blank<T>.Json);
        return state;
    }

    /// <summary>Something of the role's is other than it was saved.</summary>
    public bool HasChanged(int roleId) =>
        _states.Any(part => part.Key.Role == roleId && JsonSerializer.Serialize(part.Value.State, part.Key.Type) != part.Value.Saved);

    public void Send(Session to, BaseMsg frame) => _outbox.Add((to, frame));

    /// <exception cref="NoRoomException">Nothing was saved yet, so nothing has been sent. Once it is, <see cref="Deliver"/>.</exception>
    public void Commit()
    {
        var changed = new HashSet<int>();
        foreach (var ((role, type, number), (state, saved)) in _states)
        {
            var json = JsonSerializer.Serialize(state, type);
            if (json == saved) continue;
            store.WritePart(role, NameOf(type, number), json, now);
            changed.Add(role);
        }
        store.Commit();
        _saved = changed;
        Deliver();
    }

    public void Deliver()
    {
        foreach (var (to, frame) in _outbox) to.Deliver(frame);
    }

    private static string NameOf(Type type, int number) => number == 0 ? type.Name : $"{type.Name}-{number}";

    private static class Blank<T> where T : new()
    {
        public static readonly string Json = JsonSerializer.Serialize(new T());
    }
}
