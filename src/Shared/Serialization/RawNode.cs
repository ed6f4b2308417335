/*
 * Keeps the entries in the first Count places of one array and finds a key by walking it or, above
 * eight entries, through a hash table of indexes into that array. Search makes the table when it
 * is first needed and Append extends it, while methods that shift entries drop it, as its indexes
 * would be wrong. TryGetValue and enumeration report to the watcher. Keys and Values are views
 * that run through the same enumerator, which throws when it resumes after entries came or went.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Murvel.Shared.Serialization;

/// <summary>
/// An object of a parsed JSON tree. Keys are exact and enumerate in the order of the text; a key added later comes last.
/// Values are <see cref="RawNode"/>, <see cref="RawList"/>, string, bool, int, long, double or null.
///
/// A save holds tens of thousands of these, most with a few keys, so they are lean: one array, searched from its start, and a
/// hash table only for the large ones.
/// </summary>
public sealed class RawNode : IDictionary<string, object?>, IReadOnlyDictionary<string, object?>
{
    private const int LongestSearch = 8;

    private KeyValuePair<string, object?>[] _entries;

    /// <summary>By hash, then onwards to the next free place: the entry's index plus one. Made when first needed.</summary>
    private int[]? _slots;

    /// <summary>
    /// Grows when entries come or go but not when a value is replaced, so a loop over the node may
    /// set the values of existing keys.
    /// </summary>
    private int _version;

    public RawNode()
        : this(0)
    {
    }

    public RawNode(int capacity) => _entries = capacity == 0 ? [] : new KeyValuePair<string, object?>[capacity];

    public int Count { get; private set; }

    /// <summary>Is told which keys are asked for. <see cref="IndexOf"/> and <see cref="GetAt"/> pass it by.</summary>
    public INodeWatcher? Watcher { get; set; }

    public ICollection<string> Keys => new View<string>(this, entry => entry.Key);

    public ICollection<object?> Values => new View<object?>(this, entry => entry.Value);

    IEnumerable<string> IReadOnlyDictionary<string, object?>.Keys => Keys;

    IEnumerable<object?> IReadOnlyDictionary<string, object?>.Values => Values;

    bool ICollection<KeyValuePair<string, object?>>.IsReadOnly => false;

    public object? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"Not found Key: {key}");
        set
        {
            // IndexOf keeps this write from the watcher. A replaced value keeps its key's place in
            // the order.
            var index = IndexOf(key);
            if (index < 0)
                Append(key, value);
            else
                _entries[index] = new KeyValuePair<string, object?>(key, value);
        }
    }

    /// <summary>The entry at a place in the order.</summary>
    public KeyValuePair<string, object?> GetAt(int index) =>
        index < Count ? _entries[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>The key's place in the order, or -1.</summary>
    public int IndexOf(string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        if (Count > LongestSearch)
            return Search(key);
        for (var i = 0; i < Count; i++)
        {
            if (_entries[i].Key == key)
                return i;
        }

        return -1;
    }

    public bool ContainsKey(string key) => TryGetValue(key, out _);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out object? value)
    {
        // Told before the search, so a missing key is reported too. ContainsKey and the indexer's
        // getter come through here as well.
        Watcher?.OnRead(this, key);
        var index = IndexOf(key);
        value = index < 0 ? null : _entries[index].Value;
        return index >= 0;
    }

    public bool TryAdd(string key, object? value)
    {
        if (IndexOf(key) >= 0)
            return false;
        Append(key, value);
        return true;
    }

    public void Add(string key, object? value)
    {
        if (!TryAdd(key, value))
            throw new ArgumentException($"The key {key} is already there.", nameof(key));
    }

    public bool Remove(string key) => Remove(key, out _);

    public bool Remove(string key, [MaybeNullWhen(false)] out object? value)
    {
        var index = IndexOf(key);
        value = index < 0 ? null : _entries[index].Value;
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, Count);
        _version++;
        Count--;
        Array.Copy(_entries, index + 1, _entries, index, Count - index);
        _entries[Count] = default;
        // The entries behind the gap have moved down by one, so the table's indexes no longer
        // hold. The next search among more than eight entries makes a new table.
        _slots = null;
    }

    /// <summary>Adds an entry at a place in the order.</summary>
    public void Insert(int index, string key, object? value)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(index, Count);
        Add(key, value);
        // Add has rejected a duplicate and put the entry last. With three entries before and index
        // 1, Count is now 4, and two entries move to places 2 and 3, over that appended copy.
        Array.Copy(_entries, index, _entries, index + 1, Count - 1 - index);
        _entries[index] = new KeyValuePair<string, object?>(key, value);
        _slots = null;
    }

    public void Clear()
    {
        _version++;
        Count = 0;
        _entries = [];
        _slots = null;
    }

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => Enumerate(entry => entry);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ICollection<KeyValuePair<string, object?>>.Add(KeyValuePair<string, object?> item) => Add(item.Key, item.Value);

    /// <summary>
    /// Values are compared with Equals: an int 1 doesn't match a long 1, and a node or list matches
    /// only itself.
    /// </summary>
    bool ICollection<KeyValuePair<string, object?>>.Contains(KeyValuePair<string, object?> item) =>
        TryGetValue(item.Key, out var value) && Equals(value, item.Value);

    bool ICollection<KeyValuePair<string, object?>>.Remove(KeyValuePair<string, object?> item) =>
        ((ICollection<KeyValuePair<string, object?>>)this).Contains(item) && Remove(item.Key);

    void ICollection<KeyValuePair<string, object?>>.CopyTo(KeyValuePair<string, object?>[] array, int arrayIndex) =>
        Array.Copy(_entries, 0, array, arrayIndex, Count);

    private int Search(string key)
    {
        var slots = _slots ??= MakeSlots();
        // The length is a power of two, so the mask gives a valid place even for a negative hash
        // code. The loop ends because at least half of the places are free.
        var slot = key.GetHashCode() & slots.Length - 1;
        while (slots[slot] != 0)
        {
            var index = slots[slot] - 1;
            if (_entries[index].Key == key)
                return index;
            slot = slot + 1 & slots.Length - 1;
        }

        return -1;
    }

    /// <summary>
    /// Doesn't look for a duplicate, so callers must have made sure that the key is absent.
    /// </summary>
    private void Append(string key, object? value)
    {
        _version++;
        if (Count == _entries.Length)
            Array.Resize(ref _entries, Math.Max(4, Count * 2));
        _entries[Count++] = new KeyValuePair<string, object?>(key, value);

        // The table stays while it is at most half full. With 32 slots the 16th entry still gets
        // one; the 17th drops the table, and the next search makes a larger one.
        if (_slots is not null && Count * 2 <= _slots.Length)
            TakeSlot(_slots, Count - 1);
        else
            _slots = null;
    }

    private int[] MakeSlots()
    {
        // Sized for the array's capacity and not just for its entries, so filling the array up
        // needs no new table: 9 entries in an array of 16 get 32 slots.
        var slots = new int[(int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(Count, _entries.Length) * 2)];
        for (var i = 0; i < Count; i++)
            TakeSlot(slots, i);
        return slots;
    }

    private void TakeSlot(int[] slots, int index)
    {
        var slot = _entries[index].Key.GetHashCode() & slots.Length - 1;
        while (slots[slot] != 0)
            slot = slot + 1 & slots.Length - 1;
        slots[slot] = index + 1;
    }

    private IEnumerator<T> Enumerate<T>(Func<KeyValuePair<string, object?>, T> select)
    {
        // In an iterator this runs at the first MoveNext, not when the enumerator is handed out;
        // the version is taken then, too.
        Watcher?.OnReadAll(this);
        var version = _version;
        for (var i = 0; i < Count; i++)
        {
            yield return select(_entries[i]);
            // Checked on resuming, even after the last entry. A caller that changes the node and
            // leaves the loop at once gets no exception.
            if (version != _version)
                throw new InvalidOperationException("Entries were added or removed while they were enumerated.");
        }
    }

    /// <summary>
    /// Holds no entries of its own, so later changes of the node show. Contains and CopyTo
    /// enumerate, which the watcher sees as a reading of all; Count isn't reported.
    /// </summary>
    private sealed class View<T>(RawNode node, Func<KeyValuePair<string, object?>, T> select) : ICollection<T>, IReadOnlyCollection<T>
    {
        public int Count => node.Count;

        public bool IsReadOnly => true;

        public bool Contains(T item) => this.Any(other => Equals(item, other));

        public void CopyTo(T[] array, int arrayIndex)
        {
            foreach (T item in this)
                array[arrayIndex++] = item;
        }

        public IEnumerator<T> GetEnumerator() => node.Enumerate(select);

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        void ICollection<T>.Add(T item) => throw new NotSupportedException();

        void ICollection<T>.Clear() => throw new NotSupportedException();

        bool ICollection<T>.Remove(T item) => throw new NotSupportedException();
    }
}
