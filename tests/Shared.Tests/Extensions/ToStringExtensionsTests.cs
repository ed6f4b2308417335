/*
 * Checks the number-to-text helpers, which exist both as methods returning a string and as
 * StringBuilder appenders. Most tests send a value through both and expect equal text; a float
 * without decimals is the case where the two differ. Small integers come from shared strings that
 * Init prepares.
 */
using System.Text;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.Extensions;

public class ToStringExtensionsTests
{
    /// <summary>
    /// Halves round away from zero and trailing zeros go, also the minus of a value that rounds to
    /// 0. 1.005 gives 1 because the nearest double lies just below it. 1e30 is held at
    /// long.MaxValue and NaN reads as 0.
    /// </summary>
    [Theory]
    [InlineData(1.5, 2, "1.5")]
    [InlineData(1.05, 2, "1.05")]
    [InlineData(-1.05, 2, "-1.05")]
    [InlineData(0.999, 2, "1")]
    [InlineData(-0.5, 1, "-0.5")]
    [InlineData(-0.04, 1, "0")]
    [InlineData(0.00001, 5, "0.00001")]
    [InlineData(2.5, 0, "3")]
    [InlineData(-2.5, 0, "-3")]
    [InlineData(1.005, 2, "1")]
    [InlineData(123456.75, 2, "123456.75")]
    [InlineData(1e30, 3, "9223372036854775807")]
    [InlineData(double.NaN, 3, "0")]
    public void DecimalsAreRoundedAndTrimmed(double value, int precision, string expected)
    {
        Assert.Equal(expected, value.ToStringLookup(precision));
        Assert.Equal(expected, new StringBuilder().AppendLookup(value, precision).ToString());
    }

    [Fact]
    public void SharedTextsReadLikeFreshOnes()
    {
        // The values below lie on both sides of the borders at -5000 and 5000, and int.MinValue
        // has no positive counterpart in an int.
        ToStringExtensions.Init();
        foreach (var value in new[] { -5001, -5000, -1, 0, 7, 5000, 5001, int.MinValue })
        {
            Assert.Equal(value.ToString(), value.ToStringLookup());
            Assert.Equal(value.ToString(), new StringBuilder().AppendLookup(value).ToString());
        }

        // Same compares references: int and long must hand out one string object, while 5001 is
        // already outside the shared range.
        Assert.Same(5000.ToStringLookup(), 5000L.ToStringLookup());
        Assert.False(5001.TryGetStringLookup(out _));
    }

    /// <summary>
    /// 2.7 becomes 2 as a string and 3 in a builder, so swapping one call for the other changes
    /// what is shown.
    /// </summary>
    [Fact]
    public void AFloatWithoutDecimalsIsCutOffAsTextButRoundedInABuilder()
    {
        Assert.Equal("2", 2.7f.ToStringLookup(0));
        Assert.Equal("3", new StringBuilder().AppendLookup(2.7f, 0).ToString());
        Assert.Equal("-3", (-3.9).ToIntStringLookup());
    }

    [Fact]
    public void TextsAreAppendedInOrder() => Assert.Equal(
        "ab" + Environment.NewLine + "c",
        ToStringExtensions.Append(new StringBuilder().AppendLine(["a", "b"]), ["c"]).ToString());

    /// <summary>
    /// M is the largest sign, so 4000 repeats it four times, and zero has no signs at all.
    /// </summary>
    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(4000, "MMMM")]
    [InlineData(0, "")]
    public void RomanNumbers(int value, string expected) => Assert.Equal(expected, value.ToRomanNumber());
}
