namespace Murvel.Shared.Extensions;

public static class IEnumerableExtensions
{
    private const int MaxCombined = 30;

    public static IEnumerable<T> ConcatItem<T>(this IEnumerable<T> target, T item)
    {
        ArgumentNullException.ThrowIfNull(target);
        foreach (var element in target)
            yield return element;
        yield return item;
    }

    /// <summary>Each set bit of a mask as a mask of its own, from the lowest on.</summary>
    public static IEnumerable<int> ForEachBit(this int target) => target.ForEachBitIndex().Select(index => 1 << index);

    public static IEnumerable<int> ForEachBitIndex(this int target)
    {
        for (var index = 0; index < 32; index++)
        {
            if ((target >>> index & 1) != 0)
                yield return index;
        }
    }

    /// <summary>Every subset of at most 30 elements, from the empty one to the whole; early elements vary first.</summary>
    public static IEnumerable<T[]> Combinations<T>(this IEnumerable<T> source)
    {
        var elements = source.ToArray();
        ArgumentOutOfRangeException.ThrowIfGreaterThan(elements.Length, MaxCombined, nameof(source));
        for (var subset = 0; subset < 1 << elements.Length; subset++)
            yield return subset.ForEachBitIndex().Select(index => elements[index]).ToArray();
    }

    /// <summary>
    /// Every choice of one value for each key of every subset of the keys, starting with no key at all. It is the same
    /// dictionary each time: copy what must last.
    /// </summary>
    public static IEnumerable<Dictionary<string, string>> Combinations(this Dictionary<string, List<string>> source)
    {
        var result = new Dictionary<string, string>();
        yield return result;

        foreach (var keys in source.Keys.Combinations().Skip(1))
        {
            result.Clear();
            var indices = new int[keys.Length];
            do
            {
                for (var i = 0; i < keys.Length; i++)
                    result[keys[i]] = source[keys[i]][indices[i]];
                yield return result;
            }
            while (Advance(indices, keys, source));
        }
    }

    // Counts up like an odometer: the last key turns fastest. False after the last choice.
    private static bool Advance(int[] indices, string[] keys, Dictionary<string, List<string>> source)
    {
        for (var i = keys.Length - 1; i >= 0; i--)
        {
            indices[i] = (indices[i] + 1) % source[keys[i]].Count;
            if (indices[i] != 0)
                return true;
        }

        return false;
    }
}
