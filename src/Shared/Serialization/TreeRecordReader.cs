/*
 * Offers a parsed tree through the same steps as the text reader. The scope keeps the container
 * and the index of the next item, while _value holds the item last stepped to, which the Read
 * methods convert through RawValue. Reading a nested object overwrites _value but leaves the outer
 * scope intact, so the outer loop can go on.
 */
using Murvel.Shared.Data;

namespace Murvel.Shared.Serialization;

/// <summary>Reads records out of a parsed tree.</summary>
internal struct TreeRecordReader(object? value) : IRecordReader
{
    private object? _value = value;

    public readonly bool TryPeekTag(out ReadOnlySpan<char> tag)
    {
        // The lookup finds the tag at any position, so the answer is always certain.
        tag = _value is RawNode node && node.TryGetValue("_t", out var text) ? RawValue.ToText(text) : default;
        return true;
    }

    /// <summary>
    /// A value that is no object leaves the container null, and the loop over it ends at once.
    /// </summary>
    public readonly RecordScope StartObject() => new() { Container = _value as RawNode };

    public bool NextField(ref RecordScope scope, out ReadOnlySpan<char> key)
    {
        while (NextEntry(ref scope, out var name))
        {
            key = name;
            // Null fields are passed over, as in the text reader; NextEntry itself hands them out.
            if (_value is not null)
                return true;
        }

        key = default;
        return false;
    }

    public bool NextEntry(ref RecordScope scope, out string key)
    {
        if (scope.Container is RawNode node && scope.Index < node.Count)
        {
            (key, _value) = node.GetAt(scope.Index++);
            return true;
        }

        key = "";
        return false;
    }

    public readonly RecordScope StartArray() => new() { Container = _value as RawList };

    public bool NextElement(ref RecordScope scope)
    {
        if (scope.Container is not RawList list || scope.Index >= list.Count)
            return false;
        _value = list[scope.Index++];
        return true;
    }

    /// <summary>
    /// Nothing to do: the next item comes from the scope, whether or not this one was read.
    /// </summary>
    public readonly void Skip()
    {
    }

    /// <summary>
    /// Hands out the tree's own object, not a copy.
    /// </summary>
    public readonly object? ReadTree() => _value;

    public readonly bool ReadBool() => RawValue.ToBool(_value);

    public readonly int ReadInt() => RawValue.ToInt(_value);

    public readonly long ReadLong() => RawValue.ToLong(_value);

    public readonly float ReadFloat() => RawValue.ToFloat(_value);

    public readonly double ReadDouble() => RawValue.ToDouble(_value);

    public readonly string ReadString() => RawValue.ToText(_value);

    public readonly UnicodeStringData ReadUnicodeString() => new() { Value = RawValue.ToText(_value) };

    /// <summary>
    /// A list must have exactly three items; two are not taken as x and z, but give the default
    /// like any other value.
    /// </summary>
    public readonly Vector3Data ReadVector3() => _value switch
    {
        string text => PackedVector.ToVector3Data(text),
        RawList { Count: 3 } list => new Vector3Data(RawValue.ToFloat(list[0]), RawValue.ToFloat(list[1]), RawValue.ToFloat(list[2])),
        _ => default,
    };

    public readonly BitArrayData ReadBitArray()
    {
        if (_value is not string text)
            throw new NotSupportedException("A bit array is saved as text.");
        var encoder = new JsonStringBitEncoder();
        // Rounds up to whole 32-bit words: 32 bits take one, 33 take two. The long constant keeps
        // the sum from overflowing an int.
        var bits = new uint[(encoder.CalculateDecoding(text) + 31L) / 32];
        encoder.Decode(text, bits);
        return new BitArrayData { Bits = bits };
    }
}
