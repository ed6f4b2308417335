/*
 * Checks the small helpers for lists, dictionaries, bit masks, enum flags and byte arrays. Most
 * tests spell out a short input and its full result, so the order of the output is pinned as well.
 * Cutting lists into parts is instead compared with the platform's Enumerable.Chunk on random
 * lists.
 */
using CsCheck;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.Extensions;

public class CollectionExtensionTests
{
    [Fact]
    public void FastRemovalPutsTheLastElementInTheGap()
    {
        var list = new List<char>("abcd");
        Assert.Equal('b', list.FastRemoveReorder(1));
        Assert.Equal(['a', 'd', 'c'], list);
        // Index 2 is the last element, so nothing has to move. Afterwards the same index equals
        // the count and is refused without changing the list.
        Assert.Equal('c', list.FastRemoveReorder(2));
        Assert.Equal(['a', 'd'], list);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.FastRemoveReorder(2));
        Assert.Equal(['a', 'd'], list);
    }

    [Fact]
    public void MissingObjectsAreMadeAndKeptButMissingNumbersAreNot()
    {
        var objects = new Dictionary<string, List<int>?> { ["null"] = null };
        Assert.Same(DictionaryExtension.GetOrCreate(objects!, "new"), objects["new"]);
        Assert.Same(DictionaryExtension.GetOrCreate(objects!, "null"), objects["null"]);
        // GetOrDefault makes a new object on each call and does not store it, unlike GetOrCreate.
        Assert.NotSame(objects!.GetOrDefault("other"), objects!.GetOrDefault("other"));
        Assert.False(objects.ContainsKey("other"));

        var numbers = new Dictionary<string, int>();
        // For a value type the default comes back, but the key is not added.
        Assert.Equal(0, numbers.GetOrCreate("new"));
        Assert.Empty(numbers);

        var list = new List<object>();
        // Asking an empty list for index 3 lengthens it to four entries.
        Assert.Same(list.GetOrCreate(3), list[3]);
        Assert.Equal(4, list.Count);
    }

    [Fact]
    public void BatchesAndChunksCutAListWithoutLosingAnything()
    {
        Gen.Select(Gen.Int.List[0, 20], Gen.Int[1, 6]).Sample((list, size) =>
        {
            var expected = Enumerable.Chunk(list, size).ToArray();
            Assert.Equal(expected, list.Chunk(size).Select(part => part.ToArray()));
            Assert.Equal(expected, list.Batch(size).Select(part => part.ToArray()));
        }, iter: 200);
        // A batch size of 0 works like 1, whereas Chunk refuses 0 even for an empty list.
        Assert.Equal(3, new[] { 1, 2, 3 }.Batch(0).Count(batch => batch.Count() == 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => new List<int>().Chunk(0));
    }

    /// <summary>
    /// The position of a subset, read in binary, says what is in it: a is bit 0, so position 5 is
    /// ac.
    /// </summary>
    [Fact]
    public void SubsetsCountUpFromTheEmptyOne() =>
        Assert.Equal(
            ["", "a", "b", "ab", "c", "ac", "bc", "abc"],
            "abc".Combinations().Select(subset => new string(subset)));

    [Fact]
    public void ChoicesOfValuesGoThroughEverySubsetOfKeys()
    {
        var source = new Dictionary<string, List<string>> { ["a"] = ["1", "2"], ["b"] = ["x", "y"] };
        // Keys are chosen in the order of the subsets above, and the last key's value changes
        // fastest. Two values or none for each of two keys make 3 * 3 = 9 choices.
        Assert.Equal(
            ["", "a1", "a2", "bx", "by", "a1 bx", "a1 by", "a2 bx", "a2 by"],
            source.Combinations().Select(choice => string.Join(' ', choice.Select(pair => pair.Key + pair.Value))));

        source["b"].Clear();
        // The error comes while the choices are read, and Count reads them. One key without values
        // is enough.
        Assert.Throws<ArgumentOutOfRangeException>(() => source.Combinations().Count());
    }

    /// <summary>
    /// 10 is 1010 in binary: indices 1 and 3, worth 2 and 8. The sign bit counts as index 31.
    /// </summary>
    [Theory]
    [InlineData(10, new[] { 1, 3 }, new[] { 2, 8 })]
    [InlineData(int.MinValue, new[] { 31 }, new[] { int.MinValue })]
    [InlineData(0, new int[0], new int[0])]
    public void BitsComeFromTheLowestOn(int mask, int[] indices, int[] bits)
    {
        Assert.Equal(indices, mask.ForEachBitIndex());
        Assert.Equal(bits, mask.ForEachBit());
    }

    [Flags]
    private enum Side
    {
        None = 0,
        Left = 1,
        Right = 2,
        Both = 3,
        Top = 4,
    }

    [Fact]
    public void FlagsIncludeZeroAndTheCombinationsThatAreSet()
    {
        Assert.Equal([Side.None, Side.Left, Side.Right, Side.Both], Side.Both.GetFlags());
        // Both needs Left and Right, so it is missing here, while None is contained in any value.
        Assert.Equal([Side.None, Side.Left, Side.Top], (Side.Left | Side.Top).GetFlags());
    }

    [Fact]
    public void ByteArraysAreJoinedWithTheDelimiterBetween()
    {
        // An empty array still takes its place, which leaves two delimiters side by side.
        Assert.Equal("ab||c"u8.ToArray(), ListExtension.Join("|", "ab"u8.ToArray(), [], "c"u8.ToArray()));
        Assert.Equal("|"u8.ToArray(), ListExtension.Join("|", [], []));
        Assert.Empty(ListExtension.Join("|"));
    }

    [Fact]
    public void APairIsFoundByItsKey()
    {
        KeyValuePair<string, int>[] pairs = [new("a", 1), new("b", 2), new("b", 3)];
        // The key b occurs twice and the first pair wins. For a missing key FindByKey gives the
        // default, which looks like a stored 0, while GetByKey throws.
        Assert.Equal(2, pairs.GetByKey("b"));
        Assert.Equal(0, pairs.FindByKey("c"));
        Assert.True(pairs.TryGetKey("b", out var value) && value == 2);
        Assert.Throws<InvalidOperationException>(() => pairs.GetByKey("c"));
    }
}
