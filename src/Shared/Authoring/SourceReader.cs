/*
 * Turns a JSON file into a tree of nodes, lists and values while recording the byte offset of each
 * object, array, key and text in the shared Origins. One forward-only reader is passed by
 * reference through the recursive methods, each of which starts on the first token of its value
 * and ends on the last. Duplicate keys are reported and reading goes on, but a syntax error ends
 * it with null.
 */
using System.Text.Json;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>Reads JSON as people write it, with comments and trailing commas, and notes where each part stands.</summary>
public sealed class SourceReader
{
    private static readonly JsonReaderOptions Options =
        JsonTreeReader.Options with { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly SourceFile _file;
    private readonly Origins _origins;
    private readonly List<ContentProblem> _problems;

    private SourceReader(SourceFile file, Origins origins, List<ContentProblem> problems) =>
        (_file, _origins, _problems) = (file, origins, problems);

    /// <returns>The file's object; null, and a problem more, if it holds none.</returns>
    public static RawNode? Read(SourceFile file, Origins origins, List<ContentProblem> problems) =>
        new SourceReader(file, origins, problems).ReadRoot();

    private RawNode? ReadRoot()
    {
        var reader = new Utf8JsonReader(_file.Utf8, Options);
        try
        {
            reader.Read();
            // Taken now because ReadValue moves the reader to the end of the root.
            var start = PlaceOf(ref reader);
            var root = ReadValue(ref reader);
            // Makes the reader look past the root, so that it throws if anything but comments and
            // white space follows.
            reader.Read();
            if (root is not RawNode)
                Report(start, "the file must hold an object");
            return root as RawNode;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            // The exception counts lines and bytes from zero, as OffsetOf expects. Errors without
            // a line, such as a text with a broken surrogate escape, are placed at the current
            // token.
            var place = e is JsonException { LineNumber: { } line } json
                ? new SourcePlace(_file, _file.OffsetOf(line, json.BytePositionInLine ?? 0))
                : PlaceOf(ref reader);
            // Cuts off the position that the library appends to its message, since the place
            // already tells it.
            Report(place, e.Message.Split(" LineNumber:")[0]);
            return null;
        }
    }

    private object? ReadValue(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartObject => ReadNode(ref reader),
        JsonTokenType.StartArray => ReadList(ref reader),
        JsonTokenType.String => ReadText(ref reader),
        _ => JsonTreeReader.ReadValue(ref reader),
    };

    private RawNode ReadNode(ref Utf8JsonReader reader)
    {
        var node = _origins.Note(new RawNode(), PlaceOf(ref reader));
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            // The key's place has to be kept before the reader moves on to the value.
            var place = PlaceOf(ref reader);
            var key = ReadText(ref reader);
            reader.Read();
            // The value is read even if the key is a duplicate, otherwise the reader would stand
            // in the wrong spot for the next key. The first value stays.
            if (!node.TryAdd(key, ReadValue(ref reader)))
                Report(place, $"the key '{key}' occurs twice");
        }

        return node;
    }

    private RawList ReadList(ref Utf8JsonReader reader)
    {
        var list = _origins.Note(new RawList(), PlaceOf(ref reader));
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(ReadValue(ref reader));
        return list;
    }

    /// <summary>
    /// GetString creates a new string for each non-empty token, so equal texts in different places
    /// keep separate origins.
    /// </summary>
    private string ReadText(ref Utf8JsonReader reader) => _origins.Note(reader.GetString()!, PlaceOf(ref reader));

    private SourcePlace PlaceOf(ref Utf8JsonReader reader) => new(_file, (int)reader.TokenStartIndex);

    private void Report(SourcePlace place, string message) => _problems.Add(new ContentProblem(place.Place, message));
}
