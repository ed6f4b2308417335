using System.Text;

namespace Murvel.Shared.Extensions;

public static class ListExtension
{
    /// <summary>Removes an element at once by putting the last one in its place.</summary>
    public static T FastRemoveReorder<T>(this List<T> list, int index)
    {
        var removed = list[index];
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
        return removed;
    }

    public static void AddRange<T>(this IList<T> list, T[] items)
    {
        foreach (var item in items)
            list.Add(item);
    }

    public static bool IsInRange<T>(this List<T> list, int index) => index >= 0 && index < list.Count;

    public static bool IsInRange<T>(this T[] array, int index) => index >= 0 && index < array.Length;

    /// <summary>The element at an index; a list that is too short is filled up with new elements.</summary>
    public static T GetOrCreate<T>(this List<T> list, int index)
        where T : new()
    {
        while (index >= list.Count)
            list.Add(new T());
        return list[index];
    }

    /// <summary>Where a value first occurs, or -1.</summary>
    public static int IndexOf<T>(this IEnumerable<T> source, T value)
    {
        var index = 0;
        foreach (var item in source)
        {
            if (EqualityComparer<T>.Default.Equals(item, value))
                return index;
            index++;
        }

        return -1;
    }

    /// <summary>Copies a list out in parts, each made when it is asked for.</summary>
    public static IEnumerable<List<T>> Chunk<T>(this List<T> list, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(amount, 1);
        return Chunks();

        IEnumerable<List<T>> Chunks()
        {
            for (var start = 0; start < list.Count; start += amount)
                yield return list.GetRange(start, Math.Min(amount, list.Count - start));
        }
    }

    /// <summary>
    /// Goes through a sequence once, in batches that copy nothing: each must be read to its end before the next.
    /// </summary>
    public static IEnumerable<IEnumerable<T>> Batch<T>(this IEnumerable<T> source, int batchSize)
    {
        using var elements = source.GetEnumerator();
        while (elements.MoveNext())
            yield return elements.YieldBatch(batchSize - 1);
    }

    /// <summary>The element that an enumeration has reached, and up to <paramref name="batchSize"/> more.</summary>
    public static IEnumerable<T> YieldBatch<T>(this IEnumerator<T> elements, int batchSize)
    {
        yield return elements.Current;
        for (var i = 0; i < batchSize && elements.MoveNext(); i++)
            yield return elements.Current;
    }

    /// <summary>The arrays one after the other, with the delimiter's ASCII bytes between them.</summary>
    public static byte[] Join(string delimiter, params byte[][] arrays)
    {
        if (arrays.Length == 0)
            return [];

        var separator = Encoding.ASCII.GetBytes(delimiter);
        var result = new byte[arrays.Sum(array => array.Length) + separator.Length * (arrays.Length - 1)];
        var rest = result.AsSpan();
        foreach (var array in arrays)
        {
            array.CopyTo(rest);
            rest = rest[array.Length..];
            if (rest.IsEmpty)
                break;
            separator.CopyTo(rest);
            rest = rest[separator.Length..];
        }

        return result;
    }
}
