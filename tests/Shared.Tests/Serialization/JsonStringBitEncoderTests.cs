/*
 * Sends uint arrays through JsonStringBitEncoder and back. Both directions take two calls on one
 * encoder: CalculateEncoding or CalculateDecoding gives the size of the output, and Encode or
 * Decode then fills a buffer made to that size.
 */
using CsCheck;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class JsonStringBitEncoderTests
{
    [Theory]
    [InlineData("@", 0u)]
    [InlineData("o", uint.MaxValue)]
    [InlineData("O O=", 5u)]
    [InlineData("Q=", 7u)]
    [InlineData("N 2", 0u, 0u)]
    [InlineData("N!D", 0u, 0u, 0u, 0u)]
    public void RunsBecomeCharacters(string text, params uint[] bits)
    {
        Assert.Equal(text, Encode(bits));
        Assert.Equal(bits, Decode(text));
    }

    [Fact]
    public void LongRunsAreCut()
    {
        uint[] bits = new uint[133];
        Array.Fill(bits, uint.MaxValue);

        Assert.Equal("}}g", Encode(bits)[..3]);
        Assert.Equal(bits, Decode(Encode(bits)));
    }

    /// <summary>
    /// Words of all zeros and all ones are mixed in because random words seldom form long runs.
    /// </summary>
    [Fact]
    public void EveryArrayComesBack() => Gen.OneOf(Gen.UInt, Gen.Const(0u), Gen.Const(uint.MaxValue)).Array[1, 300]
        .Sample(bits => Assert.Equal(bits, Decode(Encode(bits))), threads: 1);

    /// <summary>
    /// The size calculation already throws, so damage is found before an output buffer is made.
    /// </summary>
    [Theory]
    [InlineData("N")]
    [InlineData("O}")]
    [InlineData("a\"")]
    [InlineData("é")]
    public void DamagedTextIsRefused(string text) =>
        Assert.Throws<FormatException>(() => new JsonStringBitEncoder().CalculateDecoding(text));

    private static string Encode(uint[] bits)
    {
        var encoder = new JsonStringBitEncoder();
        char[] text = new char[encoder.CalculateEncoding(bits)];
        encoder.Encode(bits, text, 0);
        return new string(text);
    }

    private static uint[] Decode(string text)
    {
        var encoder = new JsonStringBitEncoder();
        // The count is in bits and is rounded up to whole words: 32 gives 1, 33 gives 2.
        uint[] bits = new uint[(encoder.CalculateDecoding(text) + 31) / 32];
        encoder.Decode(text, bits);
        return bits;
    }
}
