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

    /// <summary>Finds what makes the text no JSON object, and keys that occur twice.</summary>
    public void Check(List<ContentProblem> problems)
    {
        var names = new Stack<HashSet<string>>();
        try
        {
            var reader = new Utf8JsonReader(_text, JsonTreeReader.Options);
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.StartObject)
                    names.Push([]);
                else if (reader.TokenType == JsonTokenType.EndObject)
                    names.Pop();
                else if (reader.CurrentDepth == 0 && reader.TokenType != JsonTokenType.EndArray)
                    problems.Add(new ContentProblem(PlaceOf((int)reader.TokenStartIndex), "the file must hold an object"));
                else if (reader.TokenType == JsonTokenType.PropertyName && JsonTreeReader.ReadName(ref reader) is var name && !names.Peek().Add(name))
                    problems.Add(new ContentProblem(PlaceOf((int)reader.TokenStartIndex), $"the key '{name}' occurs twice"));
            }
        }
        catch (JsonException e)
        {
            problems.Add(new ContentProblem(PlaceOf(OffsetOf(e)), e.Message.Split(" LineNumber:")[0]));
        }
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

    private int OffsetOf(JsonException e)
    {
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
