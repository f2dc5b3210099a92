/*
 * Keeps two ordered maps in step: order holds the entries, and sortOrder maps a running number to
 * each key that came in through Add. Add draws the number from index, Remove takes the key out of
 * both maps, and Clear empties both. Lookups, Count and enumeration go to order alone.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Lantern.Game.Core;

/// <summary>A map that keeps its order and also numbers its keys as they are added.</summary>
public class MyDictionary<K, V> : IReadOnlyDictionary<K, V> where K : notnull
{
    private readonly OrderedDictionary<int, K> sortOrder = [];
    private readonly OrderedDictionary<K, V> order = [];
    private int index;

    public int Count => order.Count;
    public IEnumerable<K> Keys => order.Keys;
    public IEnumerable<V> Values => order.Values;

    /// <summary>A key stored this way gets no number.</summary>
    public V this[K key]
    {
        get => order[key];
        set => order[key] = value;
    }

    public void Add(K key, V value)
    {
        // Comes first because it throws on a duplicate key, before a number is spent on it.
        order.Add(key, value);
        // Gaps stay open: after a, b, c got 0, 1, 2 and b was removed, the next key gets 3.
        sortOrder[index++] = key;
    }

    public bool Remove(K key)
    {
        // Numbers are looked up by key, so this walks the list; a key stored through the indexer
        // is not found here and leaves only order.
        for (var i = 0; i < sortOrder.Count; i++)
        {
            if (!sortOrder.GetAt(i).Value.Equals(key)) continue;
            sortOrder.RemoveAt(i);
            break;
        }
        if (sortOrder.Count == 0) reset();
        return order.Remove(key);
    }

    public void Clear()
    {
        reset();
        sortOrder.Clear();
        order.Clear();
    }

    /// <summary>Numbers the next key 0 again.</summary>
    public void reset() => index = 0;

    /// <summary>
    /// Hands out the live map, not a copy; a change made through it does not reach sortOrder.
    /// </summary>
    public OrderedDictionary<K, V> getDictionary() => order;
    public OrderedDictionary<int, K> getSortOrder() => sortOrder;
    public bool ContainsKey(K key) => order.ContainsKey(key);
    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => order.TryGetValue(key, out value);
    public IEnumerator<KeyValuePair<K, V>> GetEnumerator() => order.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
