/*
 * Checks the packing of analytics rows, from the column formats through the buffer to the cache
 * file that keeps a pack between runs. A writer buffer collects rows and turns them into a pack,
 * and a separate reader buffer unpacks it, so nothing can pass merely because the writer still
 * remembers it. Damaged packs and files are made by changing bytes of good ones. xUnit builds a
 * new instance for each case, which gives it fresh buffers and its own temporary folder, deleted
 * in Dispose.
 */
using Murvel.Shared.Network.Analytics;

namespace Murvel.Shared.Tests.Network.Analytics;

public sealed class ClientToEtlTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly ClientToEtlBuffer _writer = ClientToEtlBuffer.AsWriter();
    private readonly ClientToEtlBuffer _reader = ClientToEtlBuffer.AsReader();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The names are compared exactly, including the leading space in the last column of "c6".
    /// </summary>
    [Theory]
    [InlineData("c10", 98, "division")]
    [InlineData("c9", 89, "division")]
    [InlineData("c8", 97, "sub_via")]
    [InlineData("c7", 88, "sub_via")]
    [InlineData("c6", 87, " event_number")]
    [InlineData("c5", 95, "pet_hit_point_lost")]
    [InlineData("c4", 86, "game_event_guid")]
    [InlineData("c3", 85, "durability_out")]
    [InlineData("c2", 73, "sub_place")]
    [InlineData("c1", 60, "sub_place")]
    [InlineData("brk_steam_1", 221, "value_220")]
    public void KnowsAllFormats(string id, int columns, string last)
    {
        var header = ClientToEtlMeta.Formats.GetHeaderOf(id);
        Assert.Equal((columns, last), (header.Columns, header.Names[^1]));
    }

    [Fact]
    public void PacksRowsAndReadsThemBack()
    {
        // Where both dictionaries have a key the first one wins, so "level" stays 7. The second
        // only fills gaps, as with "city", and "other" does not come back from the pack.
        _writer.WriteMessage("equip", new() { ["event_name"] = "equip", ["level"] = "7" }, new() { ["level"] = "8", ["city"] = "Łódź", ["other"] = "x" });
        _writer.WriteMessage("murvel_gained", new Dictionary<string, string> { ["pet_id"] = "fox" });
        Assert.True(_writer.IsEnoughToPack(150));
        var pack = _writer.PackBuffer();
        Assert.True(_writer.IsEmpty);

        var rows = _reader.UnpackBuffer(pack);
        Assert.Equal(2, rows.Count);
        Assert.Equal(new() { ["event_name"] = "equip", ["level"] = "7", ["city"] = "Łódź" }, rows[0]);
        // The same pack is unpacked a second time, so the first reading must leave it usable.
        Assert.Equal("fox", _reader.UnpackBufferAsCsvMessages(pack)[1].AsString("pet_id"));
    }

    [Fact]
    public void ARowThatDoesNotFitLeavesNothingBehind()
    {
        _writer.WriteMessage("equip", new Dictionary<string, string> { ["city"] = "a" });
        // The value alone is as long as the whole buffer, so the row cannot fit whatever else it
        // needs.
        var huge = new Dictionary<string, string> { ["city"] = new('b', ClientToEtlBuffer.BufferSize) };
        Assert.Throws<NotSupportedException>(() => _writer.WriteMessage("equip", huge));
        // The buffer must go back to where it stood before the failed row, since Assert.Single
        // allows only the first one in the pack.
        Assert.Equal("a", Assert.Single(_reader.UnpackBuffer(_writer.PackBuffer()))["city"]);
    }

    [Fact]
    public void RefusesPacksThatAreTooLargeOrDamaged()
    {
        _writer.WriteMessage("equip", new Dictionary<string, string> { ["city"] = "a" });
        var pack = _writer.PackBuffer();
        // The last four bytes hold the size that the pack claims to have. Here they are replaced
        // by 500001, which must be refused by that number alone, as the data itself is unchanged.
        var claims = pack with { Data = [.. pack.Data[..^4], .. BitConverter.GetBytes(500001)] };
        Assert.Contains("overflow pack size", Assert.Throws<InvalidDataException>(() => _reader.UnpackBuffer(claims)).Message);
        // Drops the four bytes before the size and keeps the size itself, so the claim is
        // acceptable but the data is too short for it.
        var cut = pack with { Data = [.. pack.Data[..^8], .. pack.Data[^4..]] };
        Assert.Contains("pack data is corrupted", Assert.Throws<InvalidDataException>(() => _reader.UnpackBuffer(cut)).Message);
    }

    [Fact]
    public void APackSurvivesARestartInAFile()
    {
        _writer.WriteMessage("equip", new Dictionary<string, string> { ["city"] = "a" });
        // The keys stand as "b", "a" on purpose: the file has to keep their order, not sort them.
        var cache = new ClientToEtlCache([new("equip", new() { ["b"] = "1", ["a"] = "2" })], _writer.PackBuffer(), 12.5, 1381, "0123456789abcdef");
        cache.IncSendFail();
        // The file is named after the first eight characters of the guid.
        Assert.Equal("01234567.ctec", cache.CacheFilename);
        var path = Path.Combine(_folder, cache.CacheFilename);
        cache.SerializeToCacheFile(path);
        File.WriteAllText(Path.Combine(_folder, "other.txt"), "");
        Assert.Equal([path], ClientToEtlCache.GetCacheFiles(_folder));

        var read = ClientToEtlCache.DeserializeFromCacheFile(path);
        Assert.Equal(["b", "a"], Assert.Single(read.Messages).EventValues.Keys);
        // Cached is true for what comes from a file, and the one failed sending counted above is
        // still known.
        Assert.Equal((12.5, 1381, cache.Guid, true, 1), (read.Ts, read.BuildNumber, read.Guid, read.Cached, read.FailedCount));
        Assert.Equal("a", Assert.Single(_reader.UnpackBuffer(read.Packed))["city"]);

        var bytes = File.ReadAllBytes(path);
        // Flipping a single bit is enough to break the checksum.
        bytes[40] ^= 1;
        File.WriteAllBytes(path, bytes);
        Assert.Equal("ctec data checksum failed", Assert.Throws<InvalidDataException>(() => ClientToEtlCache.DeserializeFromCacheFile(path)).Message);
        // A file of another kind must be told apart from a damaged cache, so the message differs
        // from the one above.
        File.WriteAllText(path, "\u0004text");
        Assert.Equal("ctec file is not cache", Assert.Throws<InvalidDataException>(() => ClientToEtlCache.DeserializeFromCacheFile(path)).Message);
    }
}
