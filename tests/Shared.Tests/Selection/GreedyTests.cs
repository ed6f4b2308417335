/*
 * Tests SimpleChoice, which splits a number into given parts, and GreedyDynamicWeight, which pairs
 * items with places by weight. The matcher works in steps: Setup gives it the counts,
 * SelectNextPair proposes a pair, and the caller removes what was taken before asking again. Table
 * supplies the weights and answers false for a pair that cannot be formed.
 */
using Murvel.Shared.Selection;

namespace Murvel.Shared.Tests.Selection;

public class GreedyTests
{
    /// <summary>
    /// Taking 5 out of 6 leaves 1, which 3 cannot fill, so the answer is 3 and 3. A value of 0
    /// needs no parts.
    /// </summary>
    [Theory]
    [InlineData(6, new[] { 5, 3 }, new[] { 3, 3 })]
    [InlineData(6, new[] { 1, 2, 4 }, new[] { 4, 2 })]
    [InlineData(8, new[] { 5, 4, 3 }, new[] { 4, 4 })]
    [InlineData(-6, new[] { -3, 2 }, new[] { -3, -3 })]
    [InlineData(0, new[] { 3 }, new int[0])]
    public void SplitsIntoTheFewestItFinds(int value, int[] combinations, int[] expected) =>
        Assert.Equal(expected, GreedyAlgorithm.SimpleChoice(value, combinations, x => x));

    [Fact]
    public void SaysWhatItCouldNotSplit()
    {
        var e = Assert.Throws<NotSupportedException>(() => GreedyAlgorithm.SimpleChoice(-7, [-2], x => x));
        // Three times 2 leaves 1 of 7; the message gives magnitudes without the sign.
        Assert.Equal(
            "GreedyAlgorithm: impossible to distribute value \"7\" by this algorithm. Exchange left \"1\".", e.Message);
    }

    [Fact]
    public void MatchesWorkersToPlacesBestPairFirst()
    {
        // Place 2 lies outside the pool of the two heaviest places until one of them is taken out.
        var source = new Table([3, 2, 1], new float?[,] { { 1, null, 9 }, { 5, null, 9 } });
        var matcher = new GreedyDynamicWeight(placesPoolComplexity: 2);
        var cutOff = new List<int>();
        matcher.Setup(2, 3);

        Assert.True(matcher.SelectNextPair(source, cutOff, out var item, out var place, out var weight));
        Assert.Equal((1, 0, 5f), (item, place, weight));
        // Place 1 is in the pool but pairs with no item, so it is reported as cut off.
        Assert.Equal([1], cutOff);

        matcher.RemoveItem(1);
        matcher.RemovePlace(0);
        matcher.RemovePlace(2);
        Assert.True(matcher.SelectNextPair(source, cutOff, out item, out place, out _));
        // Item 0 and place 1 are left but do not pair: the call still returns true, with -1 for
        // both. It returns false once no places remain.
        Assert.Equal((-1, -1), (item, place));
        Assert.Equal([1], cutOff);

        matcher.RemovePlace(1);
        Assert.False(matcher.SelectNextPair(source, cutOff, out _, out _, out _));
    }

    private sealed class Table(float[] places, float?[,] pairs) : IGreedyDynamicWeightSource
    {
        public float PlaceWeight(int placeIndex) => places[placeIndex];

        public bool TryGetPairWeight(int itemIndex, int placeIndex, out float weight)
        {
            weight = pairs[itemIndex, placeIndex] ?? 0;
            return pairs[itemIndex, placeIndex] != null;
        }
    }
}
