/*
 * Covers AiLastSelection and AiLastSelectionDouble, which keep the heaviest items up to a fixed
 * capacity, and the static SelectMaxSingle. Items stay in their slots until SortItems puts them in
 * descending order of weight, so the tests sort before they read Max or compare with a sorted
 * list.
 */
using CsCheck;
using Murvel.Shared.Selection;

namespace Murvel.Shared.Tests.Selection;

public class AiLastSelectionTests
{
    [Fact]
    public void AFullSelectionReplacesItsLightestInPlace()
    {
        var selection = new AiLastSelection<string>(3);
        foreach (var (name, weight) in new[] { ("a", 5f), ("b", 1f), ("c", 1f), ("d", 7f) })
            Assert.True(selection.Add(name, weight));

        // b and c tie as the lightest, and d takes the slot of b, the earlier one.
        Assert.Equal(["a", "d", "c"], selection.Items.Select(item => item.Data));
        // An item only as heavy as the lightest does not displace it.
        Assert.False(selection.Add("e", 1));
        Assert.True(selection.Add("f", 2));
        Assert.Equal(["a", "d", "f"], selection.Items.Select(item => item.Data));
        selection.SortItems();
        Assert.Equal("d", selection.Max.Data);
        selection.Add("g", 3);
        Assert.Equal(["d", "a", "g"], selection.Items.Select(item => item.Data));
    }

    [Fact]
    public void KeepsTheHeaviestOfWhateverItIsOffered()
    {
        // The narrow range of weights makes ties common, and when fewer weights than the capacity
        // are offered, all must be kept.
        Gen.Select(Gen.Int[1, 6], Gen.Int[-9, 9].List[0, 40]).Sample((capacity, weights) =>
        {
            var selection = new AiLastSelectionDouble<int>(capacity);
            foreach (var weight in weights)
                selection.Add(weight, weight);
            selection.SortItems();
            Assert.Equal(weights.OrderDescending().Take(capacity), selection.Items.Select(item => item.Data));
        }, iter: 500);
    }

    [Fact]
    public void SingleSelectionTakesTheFirstOfTheHeaviest()
    {
        Assert.Equal("bb", AiLastSelection<string>.SelectMaxSingle(["a", "bb", "cc"], text => text.Length));
        var e = Assert.Throws<InvalidOperationException>(() => AiLastSelection<string>.SelectMaxSingle([], _ => 0));
        Assert.Equal("NoElements", e.Message);
    }
}
