/*
 * Checks how versions compare and parse; the alias keeps the name apart from System.Version.
 */
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Shared.Tests.Versions;

public class VersionTests
{
    /// <summary>
    /// As text, "1.10.0" would sort before "1.9.5"; as numbers 10 exceeds 9. A fourth part plays no
    /// role in the comparison.
    /// </summary>
    [Theory]
    [InlineData("1.10.0", "1.9.5", 1)]
    [InlineData("1.2.3", "1.2.3.4", 0)]
    [InlineData("0.9.9", "1.0.0", -1)]
    public void PartsCompareAsNumbers(string left, string right, int expected)
    {
        Version a = new(left);
        Version b = new(right);

        Assert.Equal(expected, a.CompareTo(b));
        Assert.Equal((expected > 0, expected < 0, expected >= 0, expected <= 0, expected == 0), (a > b, a < b, a >= b, a <= b, a == b));
    }

    [Theory]
    [InlineData("1.2", typeof(IndexOutOfRangeException))]
    [InlineData("1.x.3", typeof(FormatException))]
    [InlineData("1.2.3.4", null)]
    public void OnlyThreeNumbersParse(string text, Type? error)
    {
        // TryParse insists on three parts, while the constructor accepts a fourth; a failed parse
        // leaves 0.0.0.
        Assert.False(Version.TryParse(text, out var version));
        Assert.Equal("0.0.0", version.ToString());
        Assert.Equal(error, Record.Exception(() => new Version(text))?.GetType());
    }
}
