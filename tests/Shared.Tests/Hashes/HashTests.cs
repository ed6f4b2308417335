/*
 * Checks the Jenkins hashes against known results and the short clan id made from a guid. Such
 * values have to stay the same across versions of the code, so the expected numbers are fixed here
 * and not computed.
 */
using Murvel.Shared.Hashes;

namespace Murvel.Shared.Tests.Hashes;

/// <summary>
/// The Lookup3 rows with seeds (0, 1) and (1, 0) give different results, so swapped seeds would be
/// noticed. The published values hold for one byte per character, not for UTF-16 pairs.
/// </summary>
public class HashTests
{
    [Theory]
    [InlineData("", 0u)]
    [InlineData("a", 0xCA2E9442u)]
    [InlineData("The quick brown fox jumps over the lazy dog", 0x519E91F5u)]
    public void OneAtATimeGivesThePublishedValues(string text, uint expected) =>
        Assert.Equal(expected, JenkinsHash.OneAtATime(text));

    // The published driver's values for these two texts and seeds.
    [Theory]
    [InlineData("", 0u, 0u, 0xDEADBEEFDEADBEEFul)]
    [InlineData("", 0u, 0xDEADBEEFu, 0xDEADBEEFBD5B7DDEul)]
    [InlineData("", 0xDEADBEEFu, 0xDEADBEEFu, 0xBD5B7DDE9C093CCDul)]
    [InlineData("Four score and seven years ago", 0u, 0u, 0xCE7226E617770551ul)]
    [InlineData("Four score and seven years ago", 0u, 1u, 0xBD371DE4E3607CAEul)]
    [InlineData("Four score and seven years ago", 1u, 0u, 0x6CBEA4B3CD628161ul)]
    public void Lookup3GivesThePublishedValues(string text, uint seed1, uint seed2, ulong expected) =>
        Assert.Equal(expected, JenkinsHash.Lookup3(text, new Lookup3Config(seed1, seed2)));

    /// <summary>
    /// Braces, hyphens and letter case must not matter: the id depends on the guid's value, not on
    /// its spelling.
    /// </summary>
    [Theory]
    [InlineData("00112233-4455-6677-8899-aabbccddeeff")]
    [InlineData("{00112233-4455-6677-8899-AABBCCDDEEFF}")]
    [InlineData("00112233445566778899aabbccddeeff")]
    public void AClanHasOneShortIdHoweverItsGuidIsWritten(string guid) =>
        Assert.Equal("S9BU33", ShortIdTransformer.FromGuid(guid));

    /// <summary>
    /// Text that can't be parsed throws instead of yielding an id that looks valid.
    /// </summary>
    [Fact]
    public void TextThatIsNoGuidFails() =>
        Assert.Throws<FormatException>(() => ShortIdTransformer.FromGuid("clan"));
}
