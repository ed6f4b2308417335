using System.Diagnostics;

namespace Murvel.Shared.Collections;

/// <summary>
/// A queue whose lowest priority comes out first; equal ones come out in a fixed order that is not the one they went in.
/// The platform's queue does the work, and what this one adds are the game's own messages for misuse.
/// </summary>
[DebuggerTypeProxy(typeof(PriorityQueueDebugView<,>))]
public class PriorityQueue<TElement, TPriority> : System.Collections.Generic.PriorityQueue<TElement, TPriority>
{
    private UnorderedItemsCollection<TElement, TPriority>? _unorderedItems;

    public PriorityQueue()
    {
    }

    public PriorityQueue(int initialCapacity)
        : this(initialCapacity, null)
    {
    }

    public PriorityQueue(IComparer<TPriority>? comparer)
        : base(comparer)
    {
    }

    public PriorityQueue(int initialCapacity, IComparer<TPriority>? comparer)
        : base(NonNegative(initialCapacity, nameof(initialCapacity)), comparer)
    {
    }

    public PriorityQueue(IEnumerable<(TElement Element, TPriority Priority)> items, IComparer<TPriority>? comparer = null)
        : base(items, comparer)
    {
    }

    /// <summary>The queued pairs as they are stored, not as they would come out.</summary>
    public new UnorderedItemsCollection<TElement, TPriority> UnorderedItems =>
        _unorderedItems ??= new UnorderedItemsCollection<TElement, TPriority>(base.UnorderedItems);

    public new TElement Peek() => TryPeek(out var element, out _) ? element : throw Empty();

    public new TElement Dequeue() => TryDequeue(out var element, out _) ? element : throw Empty();

    public new int EnsureCapacity(int capacity) => base.EnsureCapacity(NonNegative(capacity, nameof(capacity)));

    private static InvalidOperationException Empty() => new("The queue is empty.");

    private static int NonNegative(int value, string name) =>
        value >= 0 ? value : throw new ArgumentOutOfRangeException(name, value, "Non-negative number required.");
}
