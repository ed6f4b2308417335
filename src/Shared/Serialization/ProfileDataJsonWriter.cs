/*
 * Turns records into JSON text at the end of one CustomStringBuilder, without checking that the
 * calls add up to a valid document. The caller opens and closes objects and arrays and carries a
 * bool from entry to entry; StartEntry turns that flag into the comma. The WriteKey methods that
 * take the flag leave out zero, false, null and empty values, so a reader must take a missing key
 * for the default. Keys are copied unescaped, so one with a quotation mark must pass through
 * EscapeKey first.
 */
using System.Buffers;

namespace Murvel.Shared.Serialization;

/// <summary>Writes records as compact JSON text.</summary>
public sealed class ProfileDataJsonWriter(CustomStringBuilder output) : ISerializeWriter
{
    /// <summary>
    /// As a float this rounds up to 2147483648, while WriteValue(double) puts 2147483647 in a NaN's
    /// place. JSON has no literal for NaN itself.
    /// </summary>
    private const float NotANumber = int.MaxValue;

    private static readonly SearchValues<char> Breaking =
        SearchValues.Create([.. Enumerable.Range(0, ' ').Select(code => (char)code), '"', '\\']);

    /// <summary>
    /// The characters 32 to 127 less the quotation mark and the backslash. The letter é is neither
    /// here nor in Breaking, so WriteValue copies it while WriteUnicodeString escapes it.
    /// </summary>
    private static readonly SearchValues<char> Plain =
        SearchValues.Create([.. Enumerable.Range(' ', 96).Select(code => (char)code).Where(IsValidAscii)]);

    private readonly JsonStringBitEncoder _bitEncoder = new();

    /// <summary>Whether <see cref="WriteUnicodeString"/> copies every character unchanged.</summary>
    public static bool IsValidAscii(string value) => !value.AsSpan().ContainsAnyExcept(Plain);

    public static bool IsValidAscii(char value) => value is >= ' ' and <= '\x7F' and not ('"' or '\\');

    /// <summary>
    /// The form in which a map's key can be written as it stands. No key of the system needs it; should one hold a quotation
    /// mark all the same, the whole save would be unreadable otherwise.
    /// </summary>
    public static string EscapeKey(string key)
    {
        if (!key.AsSpan().ContainsAny(Breaking))
            return key;
        var text = new CustomStringBuilder(key.Length * 2);
        new ProfileDataJsonWriter(text).WriteUnicodeString(key);
        // Cuts off the quotation marks that WriteUnicodeString put around the text: a"b was
        // written as "a\"b" and is returned as a\"b.
        return text.ToString()[1..^1];
    }

    public void WriteArrayStart() => output.Append('[');

    public void WriteArrayEnd() => output.Append(']');

    public void WriteDictionaryStart() => output.Append('{');

    public void WriteDictionaryEnd() => output.Append('}');

    public void NextValue() => output.Append(',');

    public void NextValue(ref bool nextValue)
    {
        if (nextValue)
            output.Append(',');
        nextValue = true;
    }

    public void WriteKey(string key)
    {
        // The flag starts as false, so no comma is written; after an earlier entry the caller must
        // call NextValue first.
        var next = false;
        StartEntry(ref next, key);
    }

    /// <summary>The texts of the system need no escapes; one that does all the same gets them, as a key would.</summary>
    public void WriteValue(string value)
    {
        if (value.AsSpan().ContainsAny(Breaking))
        {
            WriteUnicodeString(value);
            return;
        }

        var length = value.Length;
        Span<char> text = output.Reserve(length + 2);
        text[0] = '"';
        value.CopyTo(text[1..]);
        text[length + 1] = '"';
        output.MovePointer(length + 2);
    }

    public void WriteValue(bool value) => output.Append(value ? "true" : "false");

    public void WriteValue(int value) => output.Append(value);

    public void WriteValue(long value) => output.Append(value);

    public void WriteValue(float value) => output.Append((double)(float.IsNaN(value) ? NotANumber : value));

    public void WriteValue(double value) => output.Append(double.IsNaN(value) ? int.MaxValue : value);

    public void WriteUnicodeString(string value)
    {
        output.Append('"');
        ReadOnlySpan<char> rest = value;
        // Copies each run of plain characters in one piece, then escapes the character that ended
        // it. For aéb, a is copied, é is escaped and b is left for the Append after the loop.
        for (var run = rest.IndexOfAnyExcept(Plain); run >= 0; run = rest.IndexOfAnyExcept(Plain))
        {
            output.Append(rest[..run]);
            WriteEscape(rest[run]);
            rest = rest[(run + 1)..];
        }

        output.Append(rest);
        output.Append('"');
    }

    public void WriteBitArray(uint[] bits)
    {
        output.Append('"');
        // The length must be known first: Resize makes room for it, Encode fills Data from Count
        // on, and MovePointer then advances over the result.
        var count = _bitEncoder.CalculateEncoding(bits);
        output.Resize(output.Count + count);
        _bitEncoder.Encode(bits, output.Data, output.Count);
        output.MovePointer(count);
        output.Append('"');
    }

    public void WriteVector3(float x, float y, float z)
    {
        output.Append('"');
        // Three equal parts shrink to one number: 2, 2, 2 becomes "2,", which PackedVector reads
        // as three twos. The comma must stay, since a text without one is read as zero.
        if (AreSame(x, y) && AreSame(y, z))
        {
            output.Append((double)x);
            output.Append(',');
        }
        else
        {
            WriteComponent(x);
            output.Append(',');
            WriteComponent(y);
            output.Append(',');
            WriteComponent(z);
        }

        output.Append('"');
    }

    /// <summary>
    /// There is no short form for equal parts, because PackedVector reads "2," as 2 and 0 when it
    /// wants two parts. Two zeros leave a lone comma.
    /// </summary>
    public void WriteVector2(float x, float y)
    {
        output.Append('"');
        WriteComponent(x);
        output.Append(',');
        WriteComponent(y);
        output.Append('"');
    }

    public void WriteKeyUnicodeString(ref bool nextVal, string key, string? value)
    {
        // Returns before StartEntry sets the flag, so a skipped entry causes no stray comma. The
        // other methods with a flag depend on the same order.
        if (string.IsNullOrEmpty(value))
            return;
        StartEntry(ref nextVal, key);
        WriteUnicodeString(value);
    }

    public void WriteKeyBitArray(ref bool nextVal, string key, uint[]? value)
    {
        if (value is null || value.Length == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteBitArray(value);
    }

    public void WriteKeyVector3(ref bool nextVal, string key, float x, float y, float z)
    {
        if (x == 0 && y == 0 && z == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteVector3(x, y, z);
    }

    public void WriteKeyValue(ref bool nextVal, string key, int value)
    {
        if (value == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, long value)
    {
        if (value == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, float value)
    {
        // A NaN doesn't equal zero, so it is written, as the number that WriteValue puts in its
        // place.
        if (value == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, double value)
    {
        if (value == 0)
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, bool value)
    {
        if (!value)
            return;
        StartEntry(ref nextVal, key);
        WriteValue(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, char[]? value)
    {
        if (value is null || value.Length == 0)
            return;
        StartEntry(ref nextVal, key);
        // Copied without quotation marks or escapes, so the characters must already be valid JSON.
        output.Append(value);
    }

    public void WriteKeyValue(ref bool nextVal, string key, uint[]? value) =>
        throw new NotSupportedException("uint[] is supported only by BitArrayData");

    /// <summary>Comma, key and colon in one piece, as half of a save is keys.</summary>
    private void StartEntry(ref bool nextVal, string key)
    {
        var length = key.Length;
        // Four extra places hold the comma, two quotation marks and the colon. For the key ab
        // after another entry, start is 2 and the pointer moves 2 + 2 + 2 = 6; without the comma
        // it moves 5.
        Span<char> text = output.Reserve(length + 4);
        var start = 0;
        if (nextVal)
            text[start++] = ',';
        nextVal = true;
        text[start++] = '"';
        key.CopyTo(text[start..]);
        text = text[(start + length)..];
        text[0] = '"';
        text[1] = ':';
        output.MovePointer(start + length + 2);
    }

    /// <summary>As == does, but a NaN equals a NaN.</summary>
    private static bool AreSame(float a, float b) => a == b || float.IsNaN(a) && float.IsNaN(b);

    private void WriteComponent(float value)
    {
        if (value != 0)
            output.Append((double)value);
    }

    private void WriteEscape(char c)
    {
        output.Append('\\');
        switch (c)
        {
            case '\t':
                output.Append('t');
                break;
            case '\n':
                output.Append('n');
                break;
            case '\r':
                output.Append('r');
                break;
            case '"' or '\\':
                output.Append(c);
                break;
            // The four digits are put down first, one place in; Append then fills the place before
            // them with u, and MovePointer passes the digits. A character made of two surrogates
            // gets two escapes.
            default:
                ((int)c).TryFormat(output.Reserve(5)[1..], out _, "X4");
                output.Append('u');
                output.MovePointer(4);
                break;
        }
    }
}
