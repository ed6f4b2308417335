/*
 * Damages a sample profile, either as JSON text or as its packed archive, and feeds it to the
 * readers. AssertTyped holds the list of permitted exceptions and fails on null, so tests that
 * call it directly demand an error, whereas AssertBounded also accepts a result and limits
 * allocation and time. Json and Archive are built once and shared, so the tests alter copies or
 * read slices.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Text;
using System.Text.Json;
using CsCheck;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

/// <summary>Saves that were cut, altered or never were any: a typed error, soon, and in little memory.</summary>
public class DamagedSaveTests
{
    /// <summary>
    /// Compared with the bytes allocated during one read, including those already freed.
    /// </summary>
    private const long MemoryLimit = 64 * 1024 * 1024;
    private const int Iterations = 200;

    /// <summary>
    /// Each replaces one character of the text; the empty one just deletes it.
    /// </summary>
    private static readonly string[] Insertions =
        ["\"", "{", "}", "[", "]", ",", ":", "0", "-", "null", "1e9", "\\u0000", "é", ""];

    private static readonly string Json = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, SampleProfiles.NewPlayer());
    /// <summary>
    /// Must stay below Json, because static fields are initialised in the order of the text.
    /// </summary>
    private static readonly byte[] Archive = Pack(Json);

    [Theory]
    [InlineData("")]
    [InlineData("AAA=")]
    [InlineData("AAAAAAAA")]
    [InlineData("<html><body>502 Bad Gateway</body></html>")]
    [InlineData("{\"player\":{}}")]
    public void WhatIsNoSaveStringIsRefused(string text) =>
        AssertTyped(Record.Exception(() => ProfileDataHelper.ConvertSdatToProfileData(text)));

    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(CryptoApi.LimitValidUncompressedSize)]
    [InlineData(1)]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(int.MinValue)]
    public void ALyingLengthIsNotAllocated(int claimed)
    {
        byte[] archive = Pack("{\"a\":1}");
        // The last four bytes hold the uncompressed length, little-endian. The true value is 7, so
        // each claimed length is wrong.
        BinaryPrimitives.WriteInt32LittleEndian(archive.AsSpan(archive.Length - 4), claimed);
        // Taken after packing, so that only the reading counts against the limit.
        long before = GC.GetAllocatedBytesForCurrentThread();

        Assert.Null(CryptoApi.DecompressAlloc(archive));
        AssertTyped(Record.Exception(() => ProfileDataHelper.ConvertBinaryToJson(archive)));

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void AnArchiveCutAnywhereIsRefused()
    {
        // Starts with an empty array and never reaches the full length, so an error is due at each
        // step.
        for (int length = 0; length < Archive.Length; length += 7)
            AssertTyped(Record.Exception(() => ProfileDataHelper.ConvertBinaryToJson(Archive[..length])));
    }

    [Fact]
    public void TextCutAnywhereIsRefused()
    {
        for (int length = 0; length < Json.Length; length += 101)
            Assert.ThrowsAny<JsonException>(() => JsonToData.DeserealizeText<ProfileData>(Json[..length]));
    }

    /// <summary>The archive has no checksum, so some damage is read as another valid save. The rest must fail as promised.</summary>
    [Fact]
    public void FlippedBytesGiveASaveOrATypedError() =>
        Gen.Select(Gen.Int[0, Archive.Length - 1], Gen.Byte[1, 255]).Array[1, 4].Sample(flips =>
        {
            byte[] damaged = [.. Archive];
            // A mask is at least 1 and so changes its byte, though two flips at one index can
            // cancel out.
            foreach (var (index, mask) in flips)
                damaged[index] ^= mask;
            AssertBounded(() => ProfileDataHelper.ConvertBinaryToJson(damaged));
        }, iter: Iterations);

    /// <summary>Both ways into records agree on any JSON: in the record that comes out or in refusing it.</summary>
    [Fact]
    public void TextAndTreeAgreeOnAlteredJson() =>
        Gen.Select(Gen.Int[0, Json.Length - 1], Gen.Int[0, Insertions.Length - 1]).Array[1, 3].Sample(edits =>
        {
            var text = new StringBuilder(Json);
            foreach (var (index, insertion) in edits)
                text.Remove(index, 1).Insert(index, Insertions[insertion]);
            string json = text.ToString();

            var fromText = AssertBounded(() => JsonToData.DeserealizeText<ProfileData>(json));
            var fromTree = AssertBounded(() => JsonToData.Deserealize<ProfileData>(JSONUtil.ParseJsonText(json)));

            // A refused read gives null, so a text that one way accepts and the other refuses
            // shows as a difference.
            Assert.Null(RecordComparer.FirstDifference(fromTree, fromText));
        }, iter: Iterations);

    [Fact]
    public void DeepNestingEndsSoon()
    {
        const string open = "{\"augmentations\":[";
        // Opens 600,000 levels in 5.4 million characters and closes none. A stack overflow could
        // not be caught and would end the whole test process.
        string json = string.Concat(Enumerable.Repeat(open, 300_000));

        AssertBounded(() => JsonToData.DeserealizeText<InventoryStackData>(json));
    }

    private static T? AssertBounded<T>(Func<T> read)
        where T : class
    {
        // The counter belongs to the current thread, so work running in parallel on other threads
        // does not add to it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        T? result = null;
        var error = Record.Exception(() => result = read());

        if (error is not null)
            AssertTyped(error);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, MemoryLimit);
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 60);
        return result;
    }

    private static void AssertTyped(Exception? error) => Assert.True(
        error is JsonException or FormatException or ArgumentException or InvalidCastException or OverflowException or NotSupportedException
            or MigrationDataException,
        $"Unexpected: {error}");

    private static byte[] Pack(string json)
    {
        byte[] text = Encoding.UTF8.GetBytes(json);
        byte[] archive = [];
        // The array goes in empty and by reference, so the call can replace it with a larger one;
        // only the first length bytes belong to the archive.
        int length = CryptoApi.CompressToBuffer(text, text.Length, ref archive);
        return archive[..length];
    }
}
