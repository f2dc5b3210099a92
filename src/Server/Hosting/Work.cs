using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Lantern.Server;

/// <summary>All that one request does. Nothing is sent before all is saved; if it fails, nothing has happened.</summary>
internal sealed class Work(Store store, long now)
{
    /// <summary>Stands in place of a role's id for the state that all share.</summary>
    public const int Everybody = 0;

    private readonly Dictionary<PartKey, Part> _parts = [];
    private readonly List<(Session To, BaseMsg Frame)> _outbox = [];
    private HashSet<int>? _saved;
    private HashSet<PartKey>? _read;

    public bool HasFrames => _outbox.Count > 0;

    /// <summary>The roles whose state was saved or, if the request failed, may have been changed.</summary>
    public IEnumerable<int> Changed => _saved ?? _parts.Keys.Select(part => part.Role).Distinct();

    public T State<T>(int roleId, int number = 0) where T : class, new()
    {
        var key = new PartKey(roleId, typeof(T), number);
        _read?.Add(key);
        if (_parts.TryGetValue(key, out var known)) return (T)known.State;
        var saved = store.ReadPart(roleId, key.Name, Blank<T>.Json);
        var state = saved.Take() as T ?? JsonSerializer.Deserialize<T>(saved.Json)!;
        var json = saved.Json;
        if (saved.At > now)
        {
            FalseClock.Correct(state, saved.At, now);
            json = "";                              // it is saved again, with the right time
        }
        _parts[key] = new Part(state, saved, json);
        return state;
    }

    /// <summary>
    /// A state that is only looked at: a change to it may get lost. Boards look at every role, and comparing all their states afterwards
    /// would take longer than all else.
    /// </summary>
    public T Glance<T>(int roleId) where T : class, new()
    {
        var key = new PartKey(roleId, typeof(T), 0);
        var saved = store.ReadPart(roleId, key.Name, Blank<T>.Json);
        if (_read != null || _parts.ContainsKey(key) || saved.At > now) return State<T>(roleId);
        var state = saved.Take() as T ?? JsonSerializer.Deserialize<T>(saved.Json)!;
        saved.Keep(state);
        return state;
    }

    /// <summary>The parts of the saved state that an action reads, with their texts at that time.</summary>
    public Dictionary<PartKey, string> ReadBy(Action action)
    {
        var read = _read = [];
        action();
        _read = null;
        return read.ToDictionary(key => key,
            key => _parts[key] is var part && JsonText.IsOf(part.State, key.Type, part.Json) ? part.Json : JsonText.Last);
    }

    /// <summary>Whether all these parts are unchanged.</summary>
    public bool AreStill(Dictionary<PartKey, string> parts) => parts.All(then =>
        _parts.TryGetValue(then.Key, out var part)
            ? JsonText.IsOf(part.State, then.Key.Type, then.Value)
            : store.IsKnown(then.Key.Role, then.Key.Name, then.Value));

    public void Send(Session to, BaseMsg frame) => _outbox.Add((to, frame));

    /// <exception cref="NoRoomException">The disk is full. Nothing was sent: call <see cref="Deliver"/> once the changes are
    /// saved.</exception>
    public void Commit()
    {
        var (changed, same) = (new HashSet<int>(), new List<Part>(_parts.Count));
        foreach (var (key, part) in _parts)
        {
            if (JsonText.IsOf(part.State, key.Type, part.Json))
            {
                same.Add(part);
                continue;
            }
            store.WritePart(key.Role, key.Name, JsonText.Last, now);
            changed.Add(key.Role);
        }
        store.Commit();
        _saved = changed;

        // Unchanged parts are kept, since reading them would cost more than all else in most requests. A changed one is read anew, since it
        // may share objects with another.
        same.ForEach(part => part.Saved.Keep(part.State));
        Deliver();
    }

    public void Deliver()
    {
        foreach (var (to, frame) in _outbox) to.Deliver(frame);
    }

    /// <summary>One part of the saved state.</summary>
    public readonly record struct PartKey(int Role, Type Type, int Number)
    {
        public string Name => Number == 0 ? Type.Name : $"{Type.Name}-{Number}";
    }

    private sealed record Part(object State, SavedPart Saved, string Json);

    private static class Blank<T> where T : new()
    {
        public static readonly string Json = JsonSerializer.Serialize(new T());
    }

    /// <summary>Compares states with their saved texts. Most are equal, so no new text is made for each.</summary>
    private static class JsonText
    {
        [ThreadStatic] private static ArrayBufferWriter<byte>? s_bytes;
        [ThreadStatic] private static Utf8JsonWriter? s_writer;

        /// <summary>The text of the state that was compared last.</summary>
        public static string Last => Encoding.UTF8.GetString(s_bytes!.WrittenSpan);

        public static bool IsOf(object state, Type type, string json)
        {
            var bytes = s_bytes ??= new ArrayBufferWriter<byte>(4 << 10);
            var writer = s_writer ??= new Utf8JsonWriter(bytes);
            bytes.ResetWrittenCount();
            writer.Reset();
            JsonSerializer.Serialize(writer, state, type);
            writer.Flush();
            return Ascii.Equals(bytes.WrittenSpan, json);
        }
    }
}
