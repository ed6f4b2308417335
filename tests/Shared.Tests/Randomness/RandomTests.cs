/*
 * Checks the project's Random against System.Random and tests its saved state and argument checks.
 * The state is a RandomData record of two indexes and a table, and a generator built on such a
 * record continues from it. Each draw moves that state, so two generators under comparison must
 * get the same calls in the same order.
 */
using CsCheck;
using Murvel.Shared.Data;
using Random = Murvel.Shared.Randomness.Random;

namespace Murvel.Shared.Tests.Randomness;

public class RandomTests
{
    // The platform's seeded generator is the same algorithm, written by others.
    [Fact]
    public void DrawsWhatThePlatformDrawsFromTheSameSeed()
    {
        Gen.Select(Gen.Int, Gen.Int, Gen.Int).Sample((seed, a, b) =>
        {
            // Sorted because a turned range throws instead of drawing.
            var (min, max) = (Math.Min(a, b), Math.Max(a, b));
            var ours = new Random(seed);
            var platform = new System.Random(seed);
            for (var i = 0; i < 60; i++)
            {
                Assert.Equal(platform.Next(), ours.Next());
                Assert.Equal(platform.Next(min, max), ours.Next(min, max));
                Assert.Equal(platform.Next(i), ours.Next(i));
                Assert.Equal(platform.NextDouble(), ours.NextDouble());
            }

            var expected = new byte[9];
            var actual = new byte[9];
            platform.NextBytes(expected);
            ours.NextBytes(actual);
            Assert.Equal(expected, actual);
        }, iter: 200);
    }

    [Fact]
    public void GoesOnFromARecordInTheMiddleAndIgnoresTheSeed()
    {
        var data = new RandomData();
        var first = new Random(5, data);
        for (var i = 0; i < 77; i++)
            first.Next();

        // The table is copied so that draws of one generator cannot change the entries the other
        // still reads.
        var copy = new RandomData { inext = data.inext, inextp = data.inextp, SeedArray = [.. data.SeedArray!] };
        var second = new Random(999, copy);
        Assert.Equal(Enumerable.Range(0, 100).Select(_ => first.Next()), Enumerable.Range(0, 100).Select(_ => second.Next()));
    }

    [Fact]
    public void RefusesTurnedRangesWithoutDrawing()
    {
        var random = new Random(1);
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Range(2, 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(-1));
        Assert.Throws<ArgumentNullException>("buffer", () => random.NextBytes((byte[])null!));
        Assert.Throws<ArgumentException>(() => random.Range(2f, 1f));
        // Equal to the first draw of a fresh generator, so none of the refused calls moved the
        // state.
        Assert.Equal(new Random(1).Next(), random.Next());
    }

    [Fact]
    public void SinglePrecisionValuesCanReachOne()
    {
        // The next step subtracts entry 22 from entry 1.
        var data = new RandomData { inextp = 21, SeedArray = [.. new int[56]] };
        // Entry 1 minus the zero in entry 22 is 64 below int.MaxValue, a quotient about 3e-8 under
        // 1, which rounds to 1 as a float.
        data.SeedArray[1] = 2147483583;
        Assert.Equal(1f, new Random(0, data).value);
    }
}
