using System.Collections;

namespace Murvel.Platform.Objects;

/// <summary>A list to be read only. Unlike an interface to it, it can be gone through without making garbage.</summary>
public readonly struct Sequence<T>(List<T> items) : IReadOnlyList<T>
{
    public int Count => items.Count;

    public T this[int index] => items[index];

    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
