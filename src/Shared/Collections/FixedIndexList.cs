namespace Murvel.Shared.Collections;

/// <summary>
/// A list whose items keep their index until they are removed; the index that was freed last is given out next. Empty slots
/// read as null, so it can be walked while it changes.
/// </summary>
/// <param name="blockAllocate">Slots that each growth adds at least.</param>
/// <param name="additionalFactor">Share of its length by which it grows on top.</param>
public sealed class FixedIndexList<T>(int blockAllocate, float additionalFactor)
    where T : class
{
    private readonly Stack<int> _freeIndices = new();
    private T?[] _objects = [];

    /// <summary>One past the highest index given out since the last clearing.</summary>
    public int Count { get; private set; }

    public int ExistsCount => _objects.Length - _freeIndices.Count;

    public int Add(T item)
    {
        if (_freeIndices.Count == 0)
            Grow();
        var index = _freeIndices.Pop();
        _objects[index] = item;
        Count = Math.Max(Count, index + 1);
        return index;
    }

    /// <summary>Always gives -1, for the field that held the index.</summary>
    public int Remove(int index)
    {
        _objects[index] = null;
        _freeIndices.Push(index);
        return -1;
    }

    public T? GetItem(int index) => _objects[index];

    /// <summary>The slots in use, empty ones between them included. Not to be kept while items are added.</summary>
    public ReadOnlySpan<T?> AsSpan() => _objects.AsSpan(0, Count);

    public List<T> AllToListAlloc() => [.. _objects.OfType<T>()];

    public void Clear()
    {
        Array.Clear(_objects);
        _freeIndices.Clear();
        PushFree(0);
        Count = 0;
    }

    private void Grow()
    {
        var length = _objects.Length;
        Array.Resize(ref _objects, length + blockAllocate + (int)(additionalFactor * length));
        PushFree(length);
    }

    /// <summary>The lowest index ends on top.</summary>
    private void PushFree(int first)
    {
        for (var index = _objects.Length - 1; index >= first; index--)
            _freeIndices.Push(index);
    }
}
