using System.Text;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Every buffer that a save needs, allocated once and used again for each: clear it, write the records through <see cref="Writer"/>, check
/// the syntax, compress, take the results.
/// </summary>
public sealed class SaveBuffer
{
    private const int JsonCapacity = 7_000_000;
    private const int ArchiveCapacity = 700_000;

    private readonly byte[] _encodedBytes;
    private readonly byte[] _compressedBytes;
    private byte[] _compressionBuffer;
    private char[]? _compressedDataRef;
    private int _archiveLength;
    private int _compressedLength;

    private SaveBuffer(int capacity, int archiveCapacity, bool jsonWriter)
    {
        StringBuilder = new CustomStringBuilder(capacity);
        Writer = jsonWriter ? new ProfileDataJsonWriter(StringBuilder) : null;
        _encodedBytes = new byte[capacity * 2];
        _compressionBuffer = new byte[archiveCapacity];
        _compressedBytes = new byte[archiveCapacity * 2];
    }

    public CustomStringBuilder StringBuilder { get; }

    public ISerializeWriter? Writer { get; }

    /// <summary>The save string as ASCII bytes, valid up to <see cref="CompressedBytesLength"/>.</summary>
    public byte[] CompressedBytes => _compressedBytes;

    public int CompressedBytesLength { get; private set; }

    /// <summary>A buffer for the whole profile.</summary>
    public static SaveBuffer AsJsonBuffer() => new(JsonCapacity, ArchiveCapacity, jsonWriter: true);

    /// <summary>A buffer for text alone, which can't be compressed.</summary>
    public static SaveBuffer AsObfuscationStringBuffer(int capacity, bool jsonWriter) => new(capacity, 0, jsonWriter);

    public void Clear()
    {
        _compressedDataRef = null;
        _archiveLength = 0;
        _compressedLength = 0;
        StringBuilder.Clear(resetData: false);
    }

    /// <exception cref="System.Text.Json.JsonException">The text is no JSON value.</exception>
    public void ValidateSyntax() => JSONUtil.ValidateSyntax(StringBuilder.Data, StringBuilder.Count);

    public string JsonAsString() => _compressedLength == 0
        ? StringBuilder.ToString()
        : throw new InvalidOperationException("buffer already compressed");

    /// <summary>Replaces the JSON text by the save string.</summary>
    /// <exception cref="ArgumentException">The save is too large; there are no results then.</exception>
    public void Compress()
    {
        var characters = StringBuilder.Data;
        if (Encoding.UTF8.GetByteCount(characters, 0, StringBuilder.Count) > CryptoApi.LimitValidUncompressedSize)
            throw new ArgumentException("The save is too large to be read back.");
        (var archive, _compressedLength) = CryptoApi.CompressToBase64BufferedInPlace(
            characters, StringBuilder.Count, _encodedBytes, ref _compressionBuffer);
        CompressedBytesLength = Encoding.UTF8.GetBytes(characters, 0, _compressedLength, _compressedBytes, 0);
        _archiveLength = archive;
        _compressedDataRef = characters;
    }

    /// <summary>The save string, or the empty text when there is no result.</summary>
    public string GetBufferAlloc() => _compressedDataRef is null ? "" : new string(_compressedDataRef, 0, _compressedLength);

    /// <summary>The archive, or no bytes when there is no result.</summary>
    public byte[] GetArchiveBufferAlloc() => _compressionBuffer[.._archiveLength];
}
