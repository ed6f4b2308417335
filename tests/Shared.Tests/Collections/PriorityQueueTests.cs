/*
 * Pins down the queue's order of output, its sizes and its error texts. The queue tests drive a
 * new queue through its public calls and compare what comes back, reading the capacity with
 * EnsureCapacity(0), which asks for no more room. The last test covers EnumerableHelpers.ToArray,
 * whose array may be longer than its content, so the used length comes back separately.
 */
namespace Murvel.Shared.Tests.Collections;

// In here the game's queue hides the platform's.
using Murvel.Shared.Collections;

public class PriorityQueueTests
{
    // Notifications come out in this order on every machine, so it is pinned.
    [Theory]
    [InlineData("A1 B1 C1", "ACB")]
    [InlineData("A1 B1 C1 D1 E1", "AEDCB")]
    [InlineData("a1 b4 c1 d2 e4 f1", "bedfca", true)]
    public void EqualPrioritiesComeOutInAFixedOrder(string pairs, string expected, bool highestFirst = false)
    {
        // Subtracting the other way round makes the larger number come first, so b4 and e4 leave
        // before d2. The initial capacity of 2 also makes the longer inputs grow the queue.
        var queue = new PriorityQueue<char, int>(2, highestFirst ? Comparer<int>.Create((a, b) => b - a) : null);
        foreach (var pair in pairs.Split(' '))
            queue.Enqueue(pair[0], pair[1] - '0');

        var drained = "";
        while (queue.TryDequeue(out var element, out _))
            drained += element;
        Assert.Equal(expected, drained);
    }

    [Fact]
    public void CapacityDoublesAndShrinksOnlyWhenItPays()
    {
        var queue = new PriorityQueue<int, int>();
        // Select is lazy: the elements are enqueued only while Assert.Equal reads the sequence.
        // The lambda also uses the variable queue, so this must be read before queue is assigned
        // anew.
        var capacities = Enumerable.Range(0, 9).Select(i =>
        {
            queue.Enqueue(i, i);
            return queue.EnsureCapacity(0);
        });
        Assert.Equal([4, 4, 4, 4, 8, 8, 8, 8, 16], capacities);

        queue = new PriorityQueue<int, int>(10);
        // Nine elements in ten places leave the capacity alone, while eight, after one Dequeue,
        // cut it to 8.
        queue.EnqueueRange(Enumerable.Range(0, 9), 1);
        queue.TrimExcess();
        Assert.Equal(10, queue.EnsureCapacity(0));
        queue.Dequeue();
        queue.TrimExcess();
        Assert.Equal(8, queue.EnsureCapacity(0));
    }

    [Fact]
    public void MisuseIsToldInTheGamesWords()
    {
        var queue = new PriorityQueue<string, int>();
        Assert.Equal("The queue is empty.", Assert.Throws<InvalidOperationException>(() => queue.Dequeue()).Message);
        Assert.Equal("The queue is empty.", Assert.Throws<InvalidOperationException>(() => queue.Peek()).Message);
        Assert.StartsWith(
            "Non-negative number required.",
            Assert.Throws<ArgumentOutOfRangeException>("initialCapacity", () => new PriorityQueue<string, int>(-1)).Message);

        var view = queue.UnorderedItems;
        var none = view.GetEnumerator();
        // Before the first MoveNext, Current holds the default pair, whose element is null.
        Assert.Null(none.Current.Element);
        queue.Enqueue("a", 1);
        Assert.Throws<InvalidOperationException>(() => none.Reset());
        var items = view.GetEnumerator();
        Assert.True(items.MoveNext());
        queue.Enqueue("b", 2);
        Assert.Equal(
            "Collection modified while iterating over it.",
            Assert.Throws<InvalidOperationException>(() => items.MoveNext()).Message);
        // Two elements do not fit into an array of two when copying starts at index 1.
        Assert.Equal(
            "Invalid offset or length.", Assert.Throws<ArgumentException>(() => view.CopyTo(new (string, int)[2], 1)).Message);
        Assert.StartsWith(
            "Invalid array type.", Assert.Throws<ArgumentException>("array", () => view.CopyTo(new int[2], 0)).Message);
        // The view was taken while the queue was empty, yet it shows both later elements.
        Assert.Equal([("a", 1), ("b", 2)], view);
    }

    [Fact]
    public void ASequenceOfUnknownLengthIsCopiedWithRoomToGrow()
    {
        // Where hides the count, so the array has a spare fourth place; only the first length
        // entries are content.
        var array = EnumerableHelpers.ToArray(new[] { 1, 2, 3, 4, 5 }.Where(i => i < 4), out var length);
        Assert.Equal([1, 2, 3, 0], array);
        Assert.Equal(3, length);
        Assert.Equal(5, EnumerableHelpers.ToArray(new List<int> { 1, 2, 3, 4, 5 }, out length).Length);
        Assert.Empty(EnumerableHelpers.ToArray(new List<int>(), out length));
    }
}
