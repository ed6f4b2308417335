using System.Text;
using System.Text.Json;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Checks;

/// <summary>A JSON file of the content, which can tell where in it something stands.</summary>
public sealed class JsonSource
{
    private readonly string _name;
    private readonly byte[] _text;

    /// <param name="name">The file as people know it: relative to the folder that the content is in.</param>
    public JsonSource(string name, string text)
    {
        _name = name;
        _text = Encoding.UTF8.GetBytes(text);
    }

    /// <summary>
    /// The place of an entry, found by keys and indices from the root. Of one that is missing, it is the place of what
    /// lacks it.
    /// </summary>
    public string PlaceOf(params ReadOnlySpan<object> address)
    {
        var reader = new Utf8JsonReader(_text, JsonTreeReader.Options);
        reader.Read();
        var offset = reader.TokenStartIndex;
        foreach (var step in address)
        {
            if (!MoveTo(step, ref reader, ref offset))
                break;
        }

        return PlaceOf((int)offset);
    }

    /// <summary>Finds what keeps the text from being read as an object, and keys that occur twice.</summary>
    public void Check(List<ContentProblem> problems)
    {
        var names = new Stack<HashSet<string>>();
        var offset = 0;
        try
        {
            var reader = new Utf8JsonReader(_text, JsonTreeReader.Options);
            while (reader.Read())
            {
                offset = (int)reader.TokenStartIndex;
                if (FindProblem(ref reader, names) is { } problem)
                    problems.Add(new ContentProblem(PlaceOf(offset), problem));
            }
        }
        catch (JsonException e)
        {
            problems.Add(new ContentProblem(PlaceOf(OffsetOf(e) ?? offset), e.Message.Split(" LineNumber:")[0]));
        }
    }

    private static string? FindProblem(ref Utf8JsonReader reader, Stack<HashSet<string>> names)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                names.Push([]);
                return null;
            case JsonTokenType.EndObject:
                names.Pop();
                return null;
            case JsonTokenType.PropertyName:
                var name = JsonTreeReader.ReadName(ref reader);
                return names.Peek().Add(name) ? null : $"the key '{name}' occurs twice";
            case JsonTokenType.Number:
                JsonTreeReader.ReadValue(ref reader); // fails when the number is too large
                break;
        }

        return reader.CurrentDepth == 0 && reader.TokenType != JsonTokenType.EndArray ? "the file must hold an object" : null;
    }

    private static bool MoveTo(object step, ref Utf8JsonReader reader, ref long offset)
    {
        if (reader.TokenType == JsonTokenType.StartObject)
        {
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var isStep = JsonTreeReader.ReadName(ref reader) == step as string;
                var start = reader.TokenStartIndex;
                reader.Read();
                if (isStep)
                {
                    offset = start;
                    return true;
                }

                reader.Skip();
            }
        }
        else if (reader.TokenType == JsonTokenType.StartArray)
        {
            for (var i = 0; reader.Read() && reader.TokenType != JsonTokenType.EndArray; i++)
            {
                if (step is int index && index == i)
                {
                    offset = reader.TokenStartIndex;
                    return true;
                }

                reader.Skip();
            }
        }

        return false;
    }

    private int? OffsetOf(JsonException e)
    {
        if (e.LineNumber == null)
            return null;

        var lineStart = 0;
        for (var line = 0; line < e.LineNumber; line++)
            lineStart += _text.AsSpan(lineStart).IndexOf((byte)'\n') + 1;
        return Math.Min(lineStart + (int)(e.BytePositionInLine ?? 0), _text.Length);
    }

    private string PlaceOf(int offset)
    {
        var before = _text.AsSpan(0, offset);
        var line = before.Count((byte)'\n') + 1;
        var column = Encoding.UTF8.GetCharCount(before[(before.LastIndexOf((byte)'\n') + 1)..]) + 1;
        return $"{_name}({line},{column})";
    }
}
