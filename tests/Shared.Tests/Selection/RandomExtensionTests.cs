/*
 * Checks shuffling and weighted picking with fixed seeds or a given share in place of a random
 * one, so that results are exact.
 */
using Murvel.Shared.Selection;
using Random = Murvel.Shared.Randomness.Random;

namespace Murvel.Shared.Tests.Selection;

public class RandomExtensionTests
{
    [Fact]
    public void ShufflesAlikeFromTheSameSeed()
    {
        Assert.Equal([2, 3, 0, 1], new Random(0).Shuffle(new List<int> { 0, 1, 2, 3 }));
    }

    /// <summary>
    /// The weights add up to 4, so 0.25 reaches 1, exactly the end of item 1, and 0.26 falls to
    /// item 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0)] // its weight is 0, but no share lies below it
    [InlineData(0.25, 1)]
    [InlineData(0.26, 2)]
    [InlineData(1, 2)]
    public void PicksByShareOfAllWeights(double uniform, int expected) =>
        Assert.Equal(expected, new List<int> { 0, 1, 2, 3 }.ChoiceItem(uniform, i => new[] { 0.0, 1, 3, 0 }[i]));

    [Fact]
    public void PicksTheLastWhenNothingWeighsAnything() =>
        Assert.Equal(3, new List<int> { 1, 2, 3 }.ChoiceItem(0, _ => 0));

    [Fact]
    public void AChoiceDrawsOnce()
    {
        var random = new Random(9);
        var expected = new Random(9);
        // Skips one number: the generators agree afterwards only if Choice drew exactly once.
        expected.Next();
        random.Choice([1, 2, 3], x => x);
        Assert.Equal(expected.Next(), random.Next());
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Choice(new List<int>()));
    }
}
