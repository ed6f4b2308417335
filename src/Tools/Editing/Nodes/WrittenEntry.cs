using System.Text;
using System.Text.Json;

namespace Murvel.Tools.Editing;

/// <summary>Finds the entry of a file of the design data that makes one node, so that it can be taken out.</summary>
internal static class WrittenEntry
{
    private static readonly JsonReaderOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The file's text without the entry.</summary>
    /// <param name="offset">Of the node's name, in bytes: the key of an entry of the file, or the "name" of an object in a list.</param>
    /// <returns>Null if the entry makes more than this node, or isn't written like that.</returns>
    public static string? Cut(string text, int offset)
    {
        var utf8 = Encoding.UTF8.GetBytes(text);
        return Find(utf8, offset) is var (start, end) ? Encoding.UTF8.GetString([.. utf8[..start], .. utf8[end..]]) : null;
    }

    private static (int Start, int End)? Find(byte[] utf8, int offset)
    {
        var reader = new Utf8JsonReader(utf8, Options);
        var open = new Stack<Container>();
        while (reader.Read())
        {
            var start = (int)reader.TokenStartIndex;
            switch (reader.TokenType)
            {
                case JsonTokenType.StartObject or JsonTokenType.StartArray:
                    open.Push(new Container(start, IsElement: open.TryPeek(out var above) && utf8[above.Start] == '['));
                    break;
                case JsonTokenType.PropertyName when start == offset:
                    return open.Count == 1 && EndOfEntry(ref reader) is { } end ? WithLine(utf8, start, end) : null;
                case JsonTokenType.PropertyName:
                    open.Peek().IsFamily |= reader.ValueTextEquals("$for");
                    open.Peek().IsAtName = reader.ValueTextEquals("name");
                    break;
                case JsonTokenType.String when start == offset && open.Peek() is not { IsAtName: true, IsElement: true }:
                    return null;
                case JsonTokenType.String when start == offset:
                    open.Peek().IsWanted = true;
                    break;
                case JsonTokenType.EndObject or JsonTokenType.EndArray:
                    if (open.Pop() is { IsWanted: true } found)
                        return found.IsFamily ? null : WithLine(utf8, found.Start, (int)reader.BytesConsumed);
                    break;
            }
        }

        return null;
    }

    private static int? EndOfEntry(ref Utf8JsonReader reader)
    {
        reader.Read();
        var value = reader;
        if (value.TokenType == JsonTokenType.StartObject && value.Read() && value.TokenType == JsonTokenType.PropertyName && value.ValueTextEquals("$for"))
            return null;
        reader.Skip();
        return (int)reader.BytesConsumed;
    }

    /// <summary>With the comma behind it, and the whole line if there is nothing else on it.</summary>
    private static (int Start, int End) WithLine(byte[] utf8, int start, int end)
    {
        if (end < utf8.Length && utf8[end] == ',')
            end++;
        var lineStart = start;
        while (lineStart > 0 && utf8[lineStart - 1] == ' ')
            lineStart--;
        return end < utf8.Length && utf8[end] == '\n' && (lineStart == 0 || utf8[lineStart - 1] == '\n') ? (lineStart, end + 1) : (start, end);
    }

    private sealed record Container(int Start, bool IsElement)
    {
        public bool IsFamily { get; set; }

        public bool IsAtName { get; set; }

        public bool IsWanted { get; set; }
    }
}
