namespace Murvel.Shared.Collections;

public static class EnumerableHelpers
{
    private const int FirstCapacity = 4;

    /// <summary>
    /// The elements in an array that may be longer than their number: what a growing container goes on to use.
    /// </summary>
    public static T[] ToArray<T>(IEnumerable<T> source, out int length)
    {
        if (source is ICollection<T> { Count: var count } collection)
        {
            length = count;
            if (count == 0)
                return [];
            var copy = new T[count];
            collection.CopyTo(copy, 0);
            return copy;
        }

        T[] result = [];
        length = 0;
        foreach (var item in source)
        {
            if (length == result.Length)
                Array.Resize(ref result, length == 0 ? FirstCapacity : (int)Math.Min(2L * length, Array.MaxLength));
            result[length++] = item;
        }

        return result;
    }
}
