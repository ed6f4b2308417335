namespace Murvel.Shared.Extensions;

public static class DictionaryExtension
{
    /// <summary>
    /// The value of a key. A missing or null object is made and kept; a missing number reads as 0 and is not kept.
    /// </summary>
    public static T GetOrCreate<TKey, T>(this IDictionary<TKey, T> dictionary, TKey key)
        where T : new()
    {
        if (dictionary.TryGetValue(key, out var value) && value != null)
            return value;

        value = new T();
        if (!typeof(T).IsValueType)
            dictionary[key] = value;
        return value;
    }

    /// <summary>The value of a key, or a new one that is not kept.</summary>
    public static T GetOrDefault<TKey, T>(this IDictionary<TKey, T> dictionary, TKey key)
        where T : new() =>
        dictionary.TryGetValue(key, out var value) ? value : new T();

    /// <summary>Makes sure that a key has a value.</summary>
    public static IDictionary<TKey, T> SetDefault<TKey, T>(this IDictionary<TKey, T> dictionary, TKey key)
        where T : new()
    {
        if (!dictionary.ContainsKey(key))
            dictionary.Add(key, new T());
        return dictionary;
    }

    /// <exception cref="ArgumentException">A key is in both; the pairs before it were added.</exception>
    public static IDictionary<TKey, T> AddRange<TKey, T>(this IDictionary<TKey, T> dictionary, IDictionary<TKey, T> other)
    {
        foreach (var (key, value) in other)
            dictionary.Add(key, value);
        return dictionary;
    }

    public static T? GetValueOrNull<TKey, T>(this IDictionary<TKey, T> dictionary, TKey key)
        where T : class =>
        dictionary.TryGetValue(key, out var value) ? value : null;

    public static T GetByKey<TKey, T>(this IEnumerable<KeyValuePair<TKey, T>> pairs, TKey key) =>
        pairs.First(pair => IsKey(pair, key)).Value;

    /// <summary>The value of the first pair with a key, or the type's default.</summary>
    public static T? FindByKey<TKey, T>(this IEnumerable<KeyValuePair<TKey, T>> pairs, TKey key) =>
        pairs.FirstOrDefault(pair => IsKey(pair, key)).Value;

    /// <summary>Finds a value by its key, whatever the name says.</summary>
    public static bool TryGetKey<TKey, T>(this IEnumerable<KeyValuePair<TKey, T>> pairs, TKey key, out T? value)
    {
        foreach (var pair in pairs)
        {
            if (!IsKey(pair, key))
                continue;
            value = pair.Value;
            return true;
        }

        value = default;
        return false;
    }

    /// <summary>Removes the entries whose key matches, and returns their keys.</summary>
    public static List<TKey> RemoveWhere<TKey, T>(this IDictionary<TKey, T> dictionary, Func<TKey, bool> match)
    {
        var keys = dictionary.Keys.Where(match).ToList();
        foreach (var key in keys)
            dictionary.Remove(key);
        return keys;
    }

    private static bool IsKey<TKey, T>(KeyValuePair<TKey, T> pair, TKey key) =>
        EqualityComparer<TKey>.Default.Equals(pair.Key, key);
}
