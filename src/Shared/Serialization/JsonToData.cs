using System.Collections;
using System.Text;
using Murvel.Shared.Data;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Makes records out of JSON. The tag "_t" chooses the subclass; keys that a record doesn't know are ignored, and fields
/// whose key is missing or null keep what the constructor gave them.
/// </summary>
public static class JsonToData
{
    public static T Deserealize<T>(object? json) => (T)GetValue(json, typeof(T));

    /// <summary>Reads a record straight from its text, without the tree between.</summary>
    /// <exception cref="System.Text.Json.JsonException">The text is no JSON.</exception>
    public static T DeserealizeText<T>(string text)
        where T : class
    {
        using var bytes = new ScratchBytes(Encoding.UTF8.GetByteCount(text));
        Encoding.UTF8.GetBytes(text, bytes.Span);
        var reader = new TextRecordReader(bytes.Span);
        var record = FormatOf(typeof(T)).FromText(ref reader);
        reader.End();
        return (T)record;
    }

    public static object GetValue(object? json, Type type)
    {
        var reader = new TreeRecordReader(json);
        if (type.IsGenericType)
            return type.GetGenericTypeDefinition() == typeof(List<>) ? ReadList(json, type) : ReadDictionary(json, type);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => reader.ReadString(),
            TypeCode.Int32 => reader.ReadInt(),
            TypeCode.Int64 => reader.ReadLong(),
            TypeCode.Single => reader.ReadFloat(),
            TypeCode.Double => reader.ReadDouble(),
            TypeCode.Boolean => reader.ReadBool(),
            _ when type == typeof(Vector3Data) => reader.ReadVector3(),
            _ when type == typeof(UnicodeStringData) => reader.ReadUnicodeString(),
            _ when type == typeof(BitArrayData) => reader.ReadBitArray(),
            _ => FormatOf(type).FromTree(ref reader),
        };
    }

    private static RecordFormat FormatOf(Type type) => RecordReaders.Formats.TryGetValue(type, out RecordFormat? format)
        ? format
        : throw new NotSupportedException($"{type.Name} is no saved record.");

    private static IList ReadList(object? json, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var element in json as RawList ?? [])
            list.Add(GetValue(element, type.GenericTypeArguments[0]));
        return list;
    }

    private static IDictionary ReadDictionary(object? json, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var (key, value) in json as RawNode ?? [])
            map[key] = GetValue(value, type.GenericTypeArguments[1]);
        return map;
    }
}
