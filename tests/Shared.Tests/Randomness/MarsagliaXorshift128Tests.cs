/*
 * Pins the number sequences of MarsagliaXorshift128 and its behaviour at the edges of its range.
 * The generator keeps its state in the Xorshift128Data passed to its constructor, so a test either
 * seeds it or hands it a prepared record, in which case the seed argument has no effect. Expected
 * values are exact, so a change in draw order or rounding shows here.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Randomness;

namespace Murvel.Shared.Tests.Randomness;

public class MarsagliaXorshift128Tests
{
    /// <summary>
    /// 42 and -42 give the same numbers, while int.MinValue has no positive counterpart and gives
    /// its own sequence.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1750015455, 1320881267, 1091935452, 101053479, 380940509, 16449259 })]
    [InlineData(42, new[] { 2109765995, 959849127, 830618715, 665615035, 1499036732, 1366439645 })]
    [InlineData(-42, new[] { 2109765995, 959849127, 830618715, 665615035, 1499036732, 1366439645 })]
    [InlineData(int.MinValue, new[] { 1750015455, 1320881267, 1091976968, 101079027, 381096713, 16342327 })]
    public void RepeatsASeedDrawForDraw(int seed, int[] expected)
    {
        var random = new MarsagliaXorshift128(seed);
        Assert.Equal(expected, expected.Select(_ => random.Next()));
    }

    [Fact]
    public void NormalNumbersComeInPairsThatSurviveAReload()
    {
        var data = new Xorshift128Data();
        var random = new MarsagliaXorshift128(7, data);
        var first = random.Gauss(10, 2);
        // The record must also carry the unused second number of the pair, or the new generator
        // would start a fresh pair here.
        var reloaded = new MarsagliaXorshift128(0, data);

        Assert.Equal(
            [6.634584426879883f, 12.005369186401367f, 9.747441291809082f, 6.937939167022705f],
            new[] { first, reloaded.Gauss(10, 2), reloaded.Gauss(10, 2), reloaded.Gauss(10, 2) });
    }

    // The state after which the next word is 0x80000000, the only one that folds to -1.
    private static MarsagliaXorshift128 BeforeNegativeStep() =>
        new(0, new Xorshift128Data { X4 = [unchecked((int)0x80001000), 0, 0, 0] });

    [Fact]
    public void TheOneNegativeStepStaysWithinEveryRange()
    {
        Assert.Equal(-1, BeforeNegativeStep().Next());
        Assert.Equal(5, BeforeNegativeStep().Next(5, 9));
        Assert.Equal(0, BeforeNegativeStep().Next(3));

        var asSecondOfPair = new MarsagliaXorshift128(0, new Xorshift128Data { X4 = [int.MinValue, 0, 0, 0] });
        Assert.Equal(3f, asSecondOfPair.Gauss(3, 5));
    }

    /// <summary>
    /// Middle 5 plus 0.5 of the half width 5 gives 7.5; a bias of -1 lands on the minimum.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 0.5, 7.5)]
    [InlineData(-1, 1, -1, -1)]
    public void BiasedMeanLiesBetweenMiddleAndEnd(double min, double max, double bias, double expected) =>
        Assert.Equal(expected, MarsagliaXorshift128.CalculateBiasedMean(min, max, bias));
}
