using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Murvel.Shared.Serialization;

/// <summary>Builds parsed trees from the tokens of a JSON text.</summary>
internal static class JsonTreeReader
{
    public static readonly JsonReaderOptions Options = new() { MaxDepth = 256 };

    private const int LongestInt = 9;

    private static readonly NameCache Names = new();

    /// <summary>Most integers of a save are small, and each would be an object of its own.</summary>
    private static readonly object[] SmallIntegers = [.. Enumerable.Range(0, 1024).Cast<object>()];

    /// <summary>Reads a text that holds one JSON value and nothing else.</summary>
    public static object? Parse(ReadOnlySpan<char> text)
    {
        using var bytes = new ScratchBytes(Encoding.UTF8.GetByteCount(text));
        Encoding.UTF8.GetBytes(text, bytes.Span);
        return Parse(bytes.Span);
    }

    /// <inheritdoc cref="Parse(ReadOnlySpan{char})"/>
    public static object? Parse(ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, Options);
        reader.Read();
        var value = ReadValue(ref reader);
        reader.Read();
        return value;
    }

    /// <summary>Reads the value that starts at the reader's token; the reader stays on the value's last token.</summary>
    public static object? ReadValue(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartObject => ReadNode(ref reader),
        JsonTokenType.StartArray => ReadList(ref reader),
        JsonTokenType.String => ReadString(ref reader),
        JsonTokenType.Number => ReadNumber(ref reader),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        _ => null,
    };

    public static string ReadName(ref Utf8JsonReader reader) =>
        reader.ValueIsEscaped ? Unescape(reader.ValueSpan) : Names.Get(reader.ValueSpan);

    public static string ReadString(ref Utf8JsonReader reader) =>
        reader.ValueIsEscaped ? Unescape(reader.ValueSpan) : Names.Get(reader.ValueSpan);

    private static RawNode ReadNode(ref Utf8JsonReader reader)
    {
        var node = new RawNode();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = ReadName(ref reader);
            reader.Read();
            node[name] = ReadValue(ref reader);
        }

        return node;
    }

    private static RawList ReadList(ref Utf8JsonReader reader)
    {
        var list = new RawList();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(ReadValue(ref reader));
        return list;
    }

    private static object ReadNumber(ref Utf8JsonReader reader)
    {
        ReadOnlySpan<byte> text = reader.ValueSpan;
        if (text.IndexOfAny((byte)'.', (byte)'e', (byte)'E') >= 0)
            return double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        if (text.Length <= LongestInt)
        {
            var small = int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
            return (uint)small < (uint)SmallIntegers.Length ? SmallIntegers[small] : small;
        }

        if (long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
            return number;
        throw new JsonException($"The number {Encoding.UTF8.GetString(text)} does not fit into 64 bits.");
    }

    /// <summary>
    /// Players' texts may be cut in the middle of a character pair, so a lone half is kept; the platform's own reader
    /// would refuse the whole save for it.
    /// </summary>
    private static string Unescape(ReadOnlySpan<byte> utf8)
    {
        var buffer = ArrayPool<char>.Shared.Rent(utf8.Length);
        var length = Encoding.UTF8.GetChars(utf8, buffer);
        var written = 0;
        for (var i = 0; i < length; i++)
        {
            var c = buffer[i];
            if (c == '\\')
            {
                c = buffer[++i];
                if (c == 'u')
                {
                    c = (char)ushort.Parse(buffer.AsSpan(i + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
                    i += 4;
                }
                else
                {
                    c = c switch { 'n' => '\n', 't' => '\t', 'r' => '\r', 'b' => '\b', 'f' => '\f', _ => c };
                }
            }

            buffer[written++] = c;
        }

        var text = new string(buffer, 0, written);
        ArrayPool<char>.Shared.Return(buffer);
        return text;
    }
}
