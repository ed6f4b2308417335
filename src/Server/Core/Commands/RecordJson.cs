using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>
/// The game's records on the wire. The writer of saves is of no use here: it doesn't escape texts, and these hold players' names.
/// </summary>
public static class RecordJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        TypeInfoResolver = RecordTypes.Default.WithAddedModifier(UseSavedNames),
    };

    public static JsonNode? Write<T>(T record) => JsonSerializer.SerializeToNode(record, (JsonTypeInfo<T>)Options.GetTypeInfo(typeof(T)));

    /// <exception cref="CommandException">The text is no such record.</exception>
    public static T Read<T>(string text)
        where T : class
    {
        try
        {
            return JsonToData.DeserealizeText<T>(text);
        }
        catch (Exception e) when (
            e is JsonException or FormatException or InvalidCastException or InvalidOperationException or OverflowException)
        {
            throw new CommandException("bad record");
        }
    }

    private static void UseSavedNames(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            property.Name = (property.AttributeProvider as MemberInfo)?.GetCustomAttribute<JsonNameAttribute>()?.Name ?? property.Name;
    }
}
