/*
 * Covers the buffer that turns save text into a compressed Base64 string, and the size limit,
 * checksum and masking helpers around it. The buffer is used in a fixed order: clear it, append
 * JSON, validate, compress, then read the results. Once compressed, it refuses to give the text
 * until it is cleared.
 */
using System.Buffers.Binary;
using System.Text;
using System.Text.Json;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class SaveBufferTests
{
    [Fact]
    public void ASaveGoesThroughTheBufferAndBack()
    {
        var buffer = SaveBuffer.AsJsonBuffer();
        // The second round shows that Clear makes the same buffer usable again, with nothing left
        // of the first result.
        for (int round = 0; round < 2; round++)
        {
            string json = $$"""{"round":{{round}},"text":"{{new string('é', 1000)}}"}""";
            buffer.Clear();
            Assert.Equal(("", 0), (buffer.GetBufferAlloc(), buffer.GetArchiveBufferAlloc().Length));
            buffer.StringBuilder.Append(json);
            buffer.ValidateSyntax();
            Assert.Equal(json, buffer.JsonAsString());
            buffer.Compress();

            string saveString = buffer.GetBufferAlloc();
            // The byte array can be longer than its content, so only CompressedBytesLength bytes
            // count.
            Assert.Equal(saveString, Encoding.ASCII.GetString(buffer.CompressedBytes, 0, buffer.CompressedBytesLength));
            Assert.Equal(saveString, Convert.ToBase64String(buffer.GetArchiveBufferAlloc()));
            Assert.Equal(json, CryptoApi.DecompressBase64Alloc(saveString, limitCheck: true));
            var error = Assert.Throws<InvalidOperationException>(() => buffer.JsonAsString());
            Assert.Equal("buffer already compressed", error.Message);
        }
    }

    [Fact]
    public void WhatIsTooLargeOrNoJsonLeavesNoResult()
    {
        var buffer = SaveBuffer.AsJsonBuffer();
        buffer.StringBuilder.Append("""{"a":"b"c"}""");
        Assert.ThrowsAny<JsonException>(buffer.ValidateSyntax);

        buffer.Clear();
        // The letter takes two bytes in UTF-8, so this text passes the limit in bytes while having
        // far fewer characters than the limit's number.
        buffer.StringBuilder.Append(new string('é', CryptoApi.LimitValidUncompressedSize / 2 + 1));
        Assert.ThrowsAny<ArgumentException>(buffer.Compress);
        Assert.Equal(("", 0), (buffer.GetBufferAlloc(), buffer.GetArchiveBufferAlloc().Length));
    }

    [Theory]
    [InlineData(CryptoApi.LimitValidUncompressedSize, true)]
    [InlineData(CryptoApi.LimitValidUncompressedSize + 1, false)]
    public void TheTrailerLimitsTheSize(int size, bool valid)
    {
        byte[] archive = new byte[20];
        // The size is read from the last four bytes, 16 to 19 here, in little-endian order; the
        // limit itself is still valid.
        BinaryPrimitives.WriteInt32LittleEndian(archive.AsSpan(16), size);

        Assert.Equal(valid, CryptoApi.CheckSize(archive));
    }

    [Fact]
    public void ChecksumsAndMasksAreThoseOfTheFormat()
    {
        // The hash starts at 1 and for each byte multiplies by 31 and adds it: 128, then 4066,
        // then 126145.
        Assert.Equal(126145, BinaryHash.Hash("abc"u8));
        Assert.Equal(1, BinaryHash.Hash(Array.Empty<byte>()));
        // As 251 is prime, a hash that takes several bytes at a time is left with a remainder to
        // handle. The sum overflows, and the result is its absolute value.
        byte[] bytes = [.. Enumerable.Range(0, 251).Select(i => (byte)(i * 7))];
        int oneByOne = bytes.Aggregate(1, (hash, b) => unchecked(hash * 31 + b));
        Assert.Equal(Math.Abs(oneByOne), BinaryHash.Hash(bytes));

        byte[] masked = [.. bytes];
        CryptoApi.XorBytesInPlace(0x1234, masked);
        Assert.NotEqual(bytes, masked);
        // Only the low byte of the key matters: 0x0034 undoes what 0x1234 did, since both end in
        // 0x34.
        CryptoApi.XorBytesInPlace(0x0034, masked);
        Assert.Equal(bytes, masked);

        Assert.Equal([0, 4, 4, 8], new[] { 0, 1, 3, 4 }.Select(CryptoApi.Base64ArrayLength));
        // The codes 97, 98 and 99 add up to 294. Base 0 returns the sum, a negative base gives 0,
        // and base 10 gives the remainder 4.
        Assert.Equal((294, 0, 4), (CryptoApi.StringSumBase("abc", 0), CryptoApi.StringSumBase("abc", -1), CryptoApi.StringSumBase("abc", 10)));
    }
}
