/*
 * Walks a Utf8JsonReader over the text and hands out fields, entries and elements one at a time. A
 * read starts with the reader on the first token of a value and must leave it on the last, because
 * the next step simply reads one token on; a caller therefore has to read or skip each value that
 * it is given. Values in an unexpected form are parsed into a tree and converted by
 * TreeRecordReader. Keys, tags and vector texts share one buffer, so such a span holds only until
 * the next one is widened.
 */
using System.Text;
using System.Text.Json;
using Murvel.Shared.Data;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Reads records straight from JSON text. Whatever is not written in the usual form takes the way through a tree, so that
/// both ways give the same; only an object with two tags may differ.
/// </summary>
internal ref struct TextRecordReader : IRecordReader
{
    /// <summary>
    /// In bytes of UTF-8. A byte never yields more than one char, so a buffer of as many chars is
    /// enough.
    /// </summary>
    private const int LongestKey = 64;

    /// <summary>
    /// Marks a scope as having content. The position is kept by the reader itself, so the scope's
    /// index is not used here.
    /// </summary>
    private static readonly object Open = new();

    private readonly char[] _key = new char[LongestKey];
    private Utf8JsonReader _reader;

    public TextRecordReader(ReadOnlySpan<byte> utf8)
    {
        _reader = new Utf8JsonReader(utf8, JsonTreeReader.Options);
        // Moves onto the first token, where the other methods expect to start.
        _reader.Read();
    }

    /// <exception cref="JsonException">Something follows the value.</exception>
    public void End() => _reader.Read();

    /// <summary>
    /// True means that the answer is certain, with an empty tag for an empty object or a value that
    /// is no object. False means that the tag can't be told from the first field: {"a":1,"_t":"x"}
    /// gives false, {"_t":"x","a":1} gives "x".
    /// </summary>
    public readonly bool TryPeekTag(out ReadOnlySpan<char> tag)
    {
        tag = default;
        if (_reader.TokenType != JsonTokenType.StartObject)
            return true;

        // The reader is a struct, so this copy runs ahead while the real one stays at the start of
        // the object.
        Utf8JsonReader ahead = _reader;
        ahead.Read();
        if (ahead.TokenType == JsonTokenType.EndObject)
            return true;
        if (!ahead.ValueTextEquals("_t"u8))
            return false;
        ahead.Read();
        if (ahead.TokenType != JsonTokenType.String || ahead.ValueIsEscaped)
            return false;
        return Widen(ahead.ValueSpan, out tag);
    }

    public RecordScope StartObject() => Start(JsonTokenType.StartObject);

    /// <summary>
    /// Skips fields that hold null, so a record never sees them. A key too long for the buffer
    /// comes out empty but still returns true, since its value has to be skipped by the caller.
    /// </summary>
    public bool NextField(ref RecordScope scope, out ReadOnlySpan<char> key)
    {
        key = default;
        while (scope.Container is not null)
        {
            _reader.Read();
            if (_reader.TokenType == JsonTokenType.EndObject)
                return false;

            // ValueSpan holds the raw bytes, so a name with escapes has to be decoded into a
            // string of its own.
            if (_reader.ValueIsEscaped)
                key = JsonTreeReader.ReadName(ref _reader);
            else if (!Widen(_reader.ValueSpan, out key))
                key = default;
            _reader.Read();
            if (_reader.TokenType != JsonTokenType.Null)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Unlike NextField, hands out null values too, and the key as a string that outlives the next
    /// step.
    /// </summary>
    public bool NextEntry(ref RecordScope scope, out string key)
    {
        key = "";
        if (scope.Container is null)
            return false;
        _reader.Read();
        if (_reader.TokenType == JsonTokenType.EndObject)
            return false;
        key = JsonTreeReader.ReadName(ref _reader);
        _reader.Read();
        return true;
    }

    public RecordScope StartArray() => Start(JsonTokenType.StartArray);

    /// <summary>
    /// The scope is tested first: for a value that was no array, the reader must not move.
    /// </summary>
    public bool NextElement(ref RecordScope scope) =>
        scope.Container is not null && _reader.Read() && _reader.TokenType != JsonTokenType.EndArray;

    public void Skip() => _reader.Skip();

    public object? ReadTree() => JsonTreeReader.ReadValue(ref _reader);

    public bool ReadBool() => _reader.TokenType switch
    {
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        _ => Tree().ReadBool(),
    };

    /// <summary>
    /// TryGetInt32 raises an error on a token that is no number, hence the test before it. It
    /// refuses fractions and numbers out of range, which then round or overflow in the tree's
    /// conversion.
    /// </summary>
    public int ReadInt() =>
        _reader.TokenType == JsonTokenType.Number && _reader.TryGetInt32(out var value) ? value : Tree().ReadInt();

    public long ReadLong() =>
        _reader.TokenType == JsonTokenType.Number && _reader.TryGetInt64(out var value) ? value : Tree().ReadLong();

    /// <summary>
    /// Goes through double and then narrows; GetSingle could differ in the last bit.
    /// </summary>
    public float ReadFloat() => _reader.TokenType == JsonTokenType.Number ? (float)_reader.GetDouble() : Tree().ReadFloat();

    public double ReadDouble() => _reader.TokenType == JsonTokenType.Number ? _reader.GetDouble() : Tree().ReadDouble();

    public string ReadString() =>
        _reader.TokenType == JsonTokenType.String ? JsonTreeReader.ReadString(ref _reader) : Tree().ReadString();

    public UnicodeStringData ReadUnicodeString() => new() { Value = ReadString() };

    public Vector3Data ReadVector3() =>
        _reader.TokenType == JsonTokenType.String && !_reader.ValueIsEscaped && Widen(_reader.ValueSpan, out ReadOnlySpan<char> text)
            ? PackedVector.ToVector3Data(text)
            : Tree().ReadVector3();

    public BitArrayData ReadBitArray() => Tree().ReadBitArray();

    /// <summary>
    /// Consumes the current value, so it may be called once per value and only while the reader is
    /// still at its start.
    /// </summary>
    private TreeRecordReader Tree() => new(ReadTree());

    private RecordScope Start(JsonTokenType expected)
    {
        if (_reader.TokenType == expected)
            return new RecordScope { Container = Open };
        // A value of another kind is passed over whole, and the empty scope makes the caller's
        // loop end at once, as for an empty object or array.
        _reader.Skip();
        return default;
    }

    /// <summary>Keys, tags and vectors are short ASCII; anything longer is none that a record knows.</summary>
    private readonly bool Widen(ReadOnlySpan<byte> utf8, out ReadOnlySpan<char> text)
    {
        var fits = utf8.Length <= LongestKey;
        text = fits ? _key.AsSpan(0, Encoding.UTF8.GetChars(utf8, _key)) : default;
        return fits;
    }
}
