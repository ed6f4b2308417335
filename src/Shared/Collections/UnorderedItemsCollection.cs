/*
 * Wraps the platform queue's own unordered collection, so that callers get this program's error
 * messages while the platform does the storing and walking. Nothing is copied: Count and each new
 * enumerator reflect what the queue holds at that moment. An enumerator, however, is tied to the
 * state in which it was made, and changing the queue during a walk ends in an
 * InvalidOperationException.
 */
using System.Collections;
using System.Diagnostics;

namespace Murvel.Shared.Collections;

/// <summary>A live view of what a <see cref="PriorityQueue{TElement,TPriority}"/> holds, in the order of its storage.</summary>
[DebuggerTypeProxy(typeof(PriorityQueueDebugView<,>))]
public sealed class UnorderedItemsCollection<TElement, TPriority> : IReadOnlyCollection<(TElement Element, TPriority Priority)>
{
    private readonly System.Collections.Generic.PriorityQueue<TElement, TPriority>.UnorderedItemsCollection _items;

    internal UnorderedItemsCollection(
        System.Collections.Generic.PriorityQueue<TElement, TPriority>.UnorderedItemsCollection items) => _items = items;

    public int Count => _items.Count;

    public Enumerator GetEnumerator() => new(_items.GetEnumerator());

    IEnumerator<(TElement Element, TPriority Priority)> IEnumerable<(TElement Element, TPriority Priority)>.GetEnumerator() =>
        GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void CopyTo(Array array, int index)
    {
        ArgumentNullException.ThrowIfNull(array);
        if (array.Rank != 1)
            throw new ArgumentException("Multi-dimensional arrays not supported.", nameof(array));
        if (array.GetLowerBound(0) != 0)
            throw new ArgumentException("Non-zero lower bound required.", nameof(array));
        // An index equal to the length is allowed, since an empty collection can be copied to the
        // very end of an array.
        if (index < 0 || index > array.Length)
            throw new ArgumentOutOfRangeException(nameof(index), index, "Index must be less or equal");
        // With a length of 5 and an index of 3 two places are left, so three items are refused
        // before anything is written.
        if (array.Length - index < Count)
            throw new ArgumentException("Invalid offset or length.");

        try
        {
            ((ICollection)_items).CopyTo(array, index);
        }
        catch (ArgumentException e)
        {
            // Rank, lower bound and room were checked above, which leaves the element type as the
            // reason for a refusal here.
            throw new ArgumentException("Invalid array type.", nameof(array), e);
        }
    }

    public sealed class Enumerator : IEnumerator<(TElement Element, TPriority Priority)>
    {
        /// <summary>
        /// Typed as the interface on purpose: the platform's enumerator is a struct, and in a
        /// readonly field of its own type each MoveNext would advance only a temporary copy.
        /// </summary>
        private readonly IEnumerator<(TElement Element, TPriority Priority)> _items;

        internal Enumerator(IEnumerator<(TElement Element, TPriority Priority)> items) => _items = items;

        public (TElement Element, TPriority Priority) Current => _items.Current;

        object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            try
            {
                return _items.MoveNext();
            }
            catch (InvalidOperationException e)
            {
                throw Modified(e);
            }
        }

        public void Reset()
        {
            try
            {
                _items.Reset();
            }
            catch (InvalidOperationException e)
            {
                throw Modified(e);
            }
        }

        public void Dispose() => _items.Dispose();

        private static InvalidOperationException Modified(Exception cause) =>
            new("Collection modified while iterating over it.", cause);
    }
}
