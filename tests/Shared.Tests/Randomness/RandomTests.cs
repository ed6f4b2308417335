using CsCheck;
using Murvel.Shared.Data.Randomness;
using Murvel.Shared.Randomness;
using Random = Murvel.Shared.Randomness.Random;

namespace Murvel.Shared.Tests.Randomness;

public class RandomTests
{
    // The platform's seeded generator is the same algorithm, written by others.
    [Fact]
    public void Draws_what_the_platform_draws_from_the_same_seed()
    {
        Gen.Select(Gen.Int, Gen.Int, Gen.Int).Sample((seed, a, b) =>
        {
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
    public void Goes_on_from_a_record_in_the_middle_and_ignores_the_seed()
    {
        var data = new RandomData();
        var first = new Random(5, data);
        for (var i = 0; i < 77; i++)
            first.Next();

        var copy = new RandomData { inext = data.inext, inextp = data.inextp, SeedArray = [.. data.SeedArray!] };
        var second = new Random(999, copy);
        Assert.Equal(Enumerable.Range(0, 100).Select(_ => first.Next()), Enumerable.Range(0, 100).Select(_ => second.Next()));
    }

    [Fact]
    public void Refuses_turned_ranges_without_drawing()
    {
        var random = new Random(1);
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Range(2, 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(-1));
        Assert.Throws<ArgumentNullException>("buffer", () => random.NextBytes((byte[])null!));
        Assert.Throws<ArgumentException>(() => random.Range(2f, 1f));
        Assert.Equal(new Random(1).Next(), random.Next());
    }

    [Fact]
    public void Single_precision_values_can_reach_one()
    {
        // The next step subtracts entry 22 from entry 1.
        var data = new RandomData { inextp = 21, SeedArray = [.. new int[56]] };
        data.SeedArray[1] = 2147483583;
        Assert.Equal(1f, new Random(0, data).value);
    }
}
