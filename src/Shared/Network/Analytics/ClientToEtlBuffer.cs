/*
 * Turns analytics rows into compressed packs and packs back into rows, over one memory stream of
 * fixed size. An instance either writes or reads, as AsWriter or AsReader decides. A writer takes
 * rows through WriteMessage, its owner can ask IsEnoughToPack, and PackBuffer then compresses the
 * rows and empties the stream. A reader checks the lengths of a pack, loads the decompressed rows
 * into the stream and reads them in order. Rows hold no column names, so both ways depend on
 * ClientToEtlMeta for the columns of a format.
 */
using System.Buffers.Binary;
using System.Text;
using Murvel.Shared.Csv;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Analytics;

/// <summary>
/// Collects analytics rows and packs them, or reads a pack back. A row is the id of its format and then a text for every column,
/// each with its length before it.
/// </summary>
public sealed class ClientToEtlBuffer
{
    public const int BufferSize = 500000;

    private const int CompressionBufferSize = 100000;

    private readonly MemoryStreamNotExpandable _bytes = new(BufferSize);
    private readonly BinaryWriter? _writer;
    private readonly BinaryReader? _reader;
    private byte[] _compressionBuffer = [];
    private int _messageCount;

    private ClientToEtlBuffer(bool writes)
    {
        if (writes)
        {
            _writer = new BinaryWriter(_bytes.MemoryStream, Encoding.UTF8, leaveOpen: true);
            _compressionBuffer = new byte[CompressionBufferSize];
        }
        else
        {
            _reader = new BinaryReader(_bytes.MemoryStream, Encoding.UTF8, leaveOpen: true);
        }
    }

    /// <summary>
    /// Counts written rows, so it stays true in a reader, whatever has been unpacked.
    /// </summary>
    public bool IsEmpty => _messageCount == 0;

    private BinaryWriter Writer => _writer ?? throw new InvalidOperationException("This buffer reads.");

    private BinaryReader Reader => _reader ?? throw new InvalidOperationException("This buffer writes.");

    public static ClientToEtlBuffer AsWriter() => new(writes: true);

    public static ClientToEtlBuffer AsReader() => new(writes: false);

    public bool IsEnoughToPack(int expectedSize) => _bytes.MemoryStream.Length > expectedSize;

    /// <summary>Appends a row; each value comes from the first dictionary that has its column.</summary>
    public void WriteMessage(string eventName, params ReadOnlySpan<Dictionary<string, string>> dataSet)
    {
        // An event without a format throws KeyNotFoundException here, before the stream is
        // touched.
        var header = ClientToEtlMeta.EventToFormatLookup[eventName];
        var start = _bytes.MemoryStream.Length;
        try
        {
            Writer.Write(header.CsvId);
            // Column 0 is the id, written above, so the values start at 1. An absent value is
            // still written, as an empty text, because the reader finds columns by position alone.
            for (var column = 1; column < header.Names.Length; column++)
                Writer.Write(ValueOf(header.Names[column], dataSet));
        }
        catch
        {
            _bytes.MemoryStream.SetLength(start); // A row that doesn't fit leaves nothing behind.
            throw;
        }

        // Reached after a complete row, so the count matches the rows in the stream; the reader
        // loops by it.
        _messageCount++;
    }

    /// <summary>Compresses the rows written so far, and begins anew.</summary>
    public BinaryPack PackBuffer()
    {
        var rows = _bytes.AsArraySegment();
        var length = CryptoApi.CompressToBuffer(rows.Array!, rows.Count, ref _compressionBuffer);
        // The range copies the bytes into a new array, so the next pack can reuse the compression
        // buffer without changing this one.
        var data = _compressionBuffer[..length];
        var pack = new BinaryPack(data, BinaryHash.Hash(data), rows.Count, _messageCount);
        Clear();
        return pack;
    }

    public void Clear()
    {
        _bytes.Reset();
        _messageCount = 0;
    }

    /// <summary>The rows by column name, without empty values.</summary>
    public List<Dictionary<string, string>> UnpackBuffer(BinaryPack pack) =>
        UnpackBuffer(pack.Data, pack.UncompressedLength, pack.MessageCount);

    /// <summary>
    /// Names and values are paired by position, and Skip(1) drops the id. A missing column was
    /// written as an empty text, so dropping empty values makes it absent again: a row with nothing
    /// but level = 7 gives a dictionary of one entry.
    /// </summary>
    public List<Dictionary<string, string>> UnpackBuffer(byte[] data, int uncompressedLength, int messageCount) =>
        UnpackBufferAsCsvMessages(data, uncompressedLength, messageCount).ConvertAll(record => record.Header.Names
            .Zip(record.Values)
            .Skip(1)
            .Where(value => value.Second.Length > 0)
            .ToDictionary(value => value.First, value => value.Second));

    public List<CsvRecord> UnpackBufferAsCsvMessages(BinaryPack pack) =>
        UnpackBufferAsCsvMessages(pack.Data, pack.UncompressedLength, pack.MessageCount);

    public List<CsvRecord> UnpackBufferAsCsvMessages(byte[] data, int uncompressedLength, int messageCount)
    {
        SetupReadBuffer(data, uncompressedLength);
        var records = new List<CsvRecord>();
        // A count beyond the rows in the pack ends in an EndOfStreamException; zero gives an empty
        // list.
        for (var i = 0; i < messageCount; i++)
            records.Add(ReadRecord());
        return records;
    }

    private static string ValueOf(string column, ReadOnlySpan<Dictionary<string, string>> dataSet)
    {
        // The first dictionary with the key wins even if its value is null or empty; later ones
        // are not asked.
        foreach (var values in dataSet)
        {
            if (values.TryGetValue(column, out var value))
                return value ?? string.Empty;
        }

        return string.Empty;
    }

    private CsvRecord ReadRecord()
    {
        var id = Reader.ReadString();
        var header = ClientToEtlMeta.Formats.GetHeaderOf(id);
        var values = new string[header.Names.Length];
        values[0] = id;
        for (var i = 1; i < values.Length; i++)
            values[i] = Reader.ReadString();
        return new CsvRecord(header, values);
    }

    private void SetupReadBuffer(byte[] data, int uncompressedLength)
    {
        // The last four bytes hold the length, low byte first: 10 27 00 00 means 10000. Shorter
        // data counts as 0. Both lengths are compared before decompression, so a pack that claims
        // 500001 bytes is refused without unpacking it.
        var claimedLength = data.Length < sizeof(int) ? 0 : BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(data.Length - sizeof(int)));
        if (uncompressedLength > BufferSize || claimedLength > BufferSize)
            throw new InvalidDataException($"ClientToEtlBuffer: fatal, overflow pack size {uncompressedLength}/{BufferSize}");

        // A null result counts as no rows, which passes if the pack promised a length of 0.
        var rows = CryptoApi.DecompressAlloc(data) ?? [];
        if (rows.Length != uncompressedLength)
        {
            throw new InvalidDataException(
                $"ClientToEtlBuffer: fatal, pack data is corrupted, expected size {uncompressedLength} != decompressed size {rows.Length}");
        }

        _bytes.Reset();
        _bytes.MemoryStream.Write(rows);
        // Writing left the position at the end, and reading has to start at the first row.
        _bytes.MemoryStream.Position = 0;
    }
}
