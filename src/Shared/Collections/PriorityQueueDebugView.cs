namespace Murvel.Shared.Collections;

/// <summary>What a debugger shows of a queue: its pairs in the order in which their priorities come out.</summary>
internal sealed class PriorityQueueDebugView<TElement, TPriority>
{
    private readonly IEnumerable<(TElement Element, TPriority Priority)> _items;

    public PriorityQueueDebugView(PriorityQueue<TElement, TPriority> queue)
    {
        ArgumentNullException.ThrowIfNull(queue);
        _items = queue.UnorderedItems.OrderBy(item => item.Priority, queue.Comparer);
    }

    public PriorityQueueDebugView(UnorderedItemsCollection<TElement, TPriority> collection)
    {
        ArgumentNullException.ThrowIfNull(collection);
        _items = collection;
    }

    public (TElement Element, TPriority Priority)[] Items => _items.ToArray();
}
