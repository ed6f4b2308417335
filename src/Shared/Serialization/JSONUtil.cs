using System.Text;
using System.Text.Json;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Reads and writes JSON texts and files as parsed trees. A text that is no JSON raises a <see cref="JsonException"/>.
/// </summary>
public static class JSONUtil
{
    /// <summary>How trees are written unless a method says otherwise.</summary>
    public const JsonTextOptions Parameters = JsonTextOptions.SkipNulls | JsonTextOptions.EscapeUnicode;

    /// <summary>What a failed <see cref="TryParseText"/> gives. Shared: nothing may be added to it.</summary>
    public static readonly RawNode NullJSONObject = [];

    /// <summary>Gives false for an empty text, an error or a root that is no object. The text "null" gives true and null.</summary>
    public static bool TryParseText(string? text, out RawNode? result, Action<Exception>? onException = null)
    {
        result = NullJSONObject;
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            var value = ParseJsonText(text);
            result = value is null ? null : AsRoot(value);
            return true;
        }
        catch (JsonException exception)
        {
            onException?.Invoke(exception);
            return false;
        }
    }

    public static object? ParseJsonText(string text) => JsonTreeReader.Parse(text);

    public static RawNode ReadJsonUnwrap(string text) => AsRoot(ParseJsonText(text));

    /// <summary>Any error gives a new empty object.</summary>
    public static RawNode ReadJsonText(string text)
    {
        try
        {
            return ReadJsonUnwrap(text);
        }
        catch (JsonException)
        {
            return [];
        }
    }

    public static object? ParseJsonFile(string fileName) => ParseJsonText(ReadFile(fileName));

    public static RawNode ReadJsonFileUnwrap(string fileName) => ReadJsonUnwrap(ReadFile(fileName));

    public static RawNode ReadJsonFile(string fileName) => ReadJsonText(ReadFile(fileName));

    /// <summary>One entry per "*.json" file directly in the folder, under the file's name without extension.</summary>
    public static RawNode ReadJsonFolder(string folderPath)
    {
        var node = new RawNode();
        foreach (var file in Directory.GetFiles(folderPath, "*.json").Order(StringComparer.Ordinal))
            node[Path.GetFileNameWithoutExtension(file)] = ParseJsonFile(file);
        return node;
    }

    public static void SaveJSON(object? json, string fileName) => File.WriteAllText(fileName, ToJsonText(json, minify: false));

    public static void SaveJsonFolder(string folderPath, RawNode node)
    {
        foreach (var (key, value) in node)
            SaveJSON(value, Path.Combine(folderPath, key + ".json"));
    }

    public static string ToJsonText(object? obj, bool minify) =>
        JsonTreeWriter.Write(obj, minify ? Parameters : Parameters | JsonTextOptions.Indented);

    /// <summary>The text laid out anew, every value as it stood.</summary>
    public static string Beautify(string jsonStr) => JsonIndenter.Indent(jsonStr);

    /// <summary>A deep copy as a tree, without null entries.</summary>
    public static RawNode ReparseJson(object? obj) => ReadJsonText(ToJsonText(obj, minify: true));

    public static void SaveJSONUnicodeOpenFormat(object? json, string fileName) =>
        File.WriteAllText(fileName, ToJSONUnicodeOpenFormatText(json));

    /// <summary>
    /// The form in which people edit texts: readable characters and real line breaks. Because of the latter it is no strict JSON.
    /// </summary>
    public static string ToJSONUnicodeOpenFormatText(object? json) =>
        JsonTreeWriter.Write(json, JsonTextOptions.Indented | JsonTextOptions.OpenText);

    /// <summary>Checks that the text starts with one complete JSON value; what follows it is not looked at.</summary>
    public static void ValidateSyntax(ReadOnlySpan<char> json)
    {
        using var bytes = new ScratchBytes(Encoding.UTF8.GetByteCount(json));
        Encoding.UTF8.GetBytes(json, bytes.Span);
        var reader = new Utf8JsonReader(bytes.Span, JsonTreeReader.Options);
        reader.Read();
        reader.Skip();
    }

    public static void ValidateSyntax(char[] jsondata, int length) => ValidateSyntax(jsondata.AsSpan(0, length));

    public static string BufferToString(char[] jsondata, int length) => new(jsondata, 0, length);

    internal static RawNode AsRoot(object? value) =>
        value as RawNode ?? throw new JsonException("The JSON text holds no object.");

    private static string ReadFile(string fileName) =>
        File.Exists(fileName) ? File.ReadAllText(fileName) : throw new FileNotFoundException("Json file not found: " + fileName, fileName);
}
