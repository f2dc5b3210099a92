/*
 * Wraps a dictionary by reference and forwards the reads to it, so a lookup or enumeration sees
 * its present content. The members that would change it throw the NotSupportedException that
 * Refused builds, before the wrapped map is touched. Whoever holds the wrapped map can still
 * change it.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Lantern.Game.Core;

/// <summary>A view of another map that shows its later changes and allows none of its own.</summary>
public sealed class ReadOnlyDictionary<K, V>(IDictionary<K, V> _dictionary) : IDictionary<K, V>
{
    public bool IsReadOnly => true;
    public int Count => _dictionary.Count;
    public ICollection<K> Keys => _dictionary.Keys;
    public ICollection<V> Values => _dictionary.Values;

    public V this[K key]
    {
        get => _dictionary[key];
        // Throws even for a key that exists with an equal value.
        set => throw Refused();
    }

    public bool ContainsKey(K key) => _dictionary.ContainsKey(key);
    public bool Contains(KeyValuePair<K, V> item) => _dictionary.Contains(item);
    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => _dictionary.TryGetValue(key, out value);
    public void CopyTo(KeyValuePair<K, V>[] array, int arrayIndex) => _dictionary.CopyTo(array, arrayIndex);
    public IEnumerator<KeyValuePair<K, V>> GetEnumerator() => _dictionary.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Add(K key, V value) => throw Refused();
    public void Add(KeyValuePair<K, V> item) => throw Refused();
    public bool Remove(K key) => throw Refused();
    public bool Remove(KeyValuePair<K, V> item) => throw Refused();
    public void Clear() => throw Refused();

    /// <summary>
    /// Only builds the exception; the callers throw it themselves, which lets members with a return
    /// type stay single expressions.
    /// </summary>
    private static NotSupportedException Refused() => new("This dictionary is read-only");
}
