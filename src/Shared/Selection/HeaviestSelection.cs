using System.Numerics;

namespace Murvel.Shared.Selection;

/// <summary>
/// Keeps the heaviest of the items that it is offered, up to its capacity. Made once and cleared before each query, it
/// allocates nothing.
/// </summary>
public abstract class HeaviestSelection<T, TWeight>(int count)
    where TWeight : struct, INumber<TWeight>
{
    private const int None = -1;

    public static readonly Comparison<Item> ItemComparisonFn = (a, b) => b.Weight.CompareTo(a.Weight);

    private readonly List<Item> _data = new(count);
    private int _selectionCount = count;
    private int _indexWithMinimum = None;

    public int Count => _data.Count;

    public int SelectionCount => _selectionCount;

    /// <summary>The held items themselves, not a copy.</summary>
    public List<Item> Items => _data;

    /// <summary>The heaviest item; of equal ones the first.</summary>
    public Item Max
    {
        get
        {
            var max = _data[0];
            foreach (var item in _data)
            {
                if (item.Weight > max.Weight)
                    max = item;
            }

            return max;
        }
    }

    /// <summary>A smaller capacity removes nothing that is held.</summary>
    public void SetSelectionCount(int count) => _selectionCount = count;

    public void Clear()
    {
        _data.Clear();
        _indexWithMinimum = None;
    }

    /// <summary>Puts the heaviest first.</summary>
    public void SortItems()
    {
        _data.Sort(ItemComparisonFn);
        _indexWithMinimum = _data.Count - 1;
    }

    /// <summary>Whether an item of that weight would be held.</summary>
    public bool Takes(TWeight weight) => _data.Count < _selectionCount || weight > _data[_indexWithMinimum].Weight;

    /// <summary>Offers an item; it is refused when the selection is full of others that are no lighter.</summary>
    public bool Add(T data, TWeight weight)
    {
        if (_data.Count < _selectionCount)
        {
            if (_indexWithMinimum == None || weight < _data[_indexWithMinimum].Weight)
                _indexWithMinimum = _data.Count;
            _data.Add(new Item(data, weight));
            return true;
        }

        if (!Takes(weight))
            return false;

        _data[_indexWithMinimum] = new Item(data, weight);
        for (var i = 0; i < _data.Count; i++)
        {
            if (_data[i].Weight < _data[_indexWithMinimum].Weight)
                _indexWithMinimum = i;
        }

        return true;
    }

    /// <summary>The element with the greatest weight; of equal ones the first.</summary>
    public static T SelectMaxSingle(IEnumerable<T> source, Func<T, TWeight> weight)
    {
        ArgumentNullException.ThrowIfNull(source);
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext())
            throw new InvalidOperationException("NoElements");

        var best = elements.Current;
        var bestWeight = weight(best);
        while (elements.MoveNext())
        {
            var next = weight(elements.Current);
            if (next > bestWeight)
                (best, bestWeight) = (elements.Current, next);
        }

        return best;
    }

    public readonly record struct Item(T Data, TWeight Weight);

    /// <summary>Sorts lists of items, the heaviest first.</summary>
    public sealed class ItemComparer : IComparer<Item>
    {
        public static readonly ItemComparer Impl = new();

        public int Compare(Item a, Item b) => ItemComparisonFn(a, b);
    }
}
