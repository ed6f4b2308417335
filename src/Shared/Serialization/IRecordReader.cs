namespace Murvel.Shared.Serialization;

/// <summary>
/// What a record reader is written against: a place in a parsed tree or in a text, at one value. Every value is read once or
/// skipped. A value that is not the object or array that was expected counts as an empty one.
/// </summary>
internal interface IRecordReader
{
    /// <summary>The tag of the object here, or none. False when only the whole object could tell.</summary>
    bool TryPeekTag(out ReadOnlySpan<char> tag);

    RecordScope StartObject();

    /// <summary>Goes to the next value that is not null. The key is valid until the next call of anything.</summary>
    bool NextField(ref RecordScope scope, out ReadOnlySpan<char> key);

    /// <summary>Goes to the next value, null or not.</summary>
    bool NextEntry(ref RecordScope scope, out string key);

    RecordScope StartArray();

    bool NextElement(ref RecordScope scope);

    void Skip();

    object? ReadTree();

    bool ReadBool();

    int ReadInt();

    long ReadLong();

    float ReadFloat();

    double ReadDouble();

    string ReadString();

    Data.UnicodeStringData ReadUnicodeString();

    Data.Vector3Data ReadVector3();

    Data.BitArrayData ReadBitArray();
}
