/*
 * Adapts System.Text.Json to the save's format without touching the records. The metadata comes
 * from ProfileContext, and UseSavedNames changes it type by type as the options resolve it: first
 * the keys, then the tags of derived types. Three converters handle the records that the save
 * keeps as a single string. Callers go through Profile, which carries all of this with it.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using JsonIncludeAttribute = Murvel.Shared.Serialization.JsonIncludeAttribute;

namespace Murvel.Benchmarks.Serialization;

/// <summary>
/// System.Text.Json set up to write and read the records under the save's own keys and tags, so that both sides of a
/// comparison do the same work.
/// </summary>
internal static class PlatformJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        TypeInfoResolver = ProfileContext.Default.WithAddedModifier(UseSavedNames),
        Converters = { new VectorConverter(), new TextConverter(), new BitsConverter() },
    };

    /// <summary>
    /// Must stay below Options: static fields are initialized in the order of the text, and Options
    /// would still be null.
    /// </summary>
    public static readonly JsonTypeInfo<ProfileData> Profile = (JsonTypeInfo<ProfileData>)Options.GetTypeInfo(typeof(ProfileData));

    private static void UseSavedNames(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;
        // The lookup works because no naming policy is set, so the name is still that of the C#
        // field. A member without the attribute keeps its name.
        foreach (JsonPropertyInfo property in info.Properties)
            property.Name = info.Type.GetField(property.Name)?.GetCustomAttribute<JsonNameAttribute>()?.Name ?? property.Name;

        var tagged = new Dictionary<string, Type>();
        AddTags(info.Type, tagged);
        // System.Text.Json rejects polymorphism options that list no derived types.
        if (tagged.Count == 0)
            return;
        // An unknown tag is read as the declared type, and an unlisted type is written as its
        // nearest listed ancestor.
        info.PolymorphismOptions = new JsonPolymorphismOptions
        {
            TypeDiscriminatorPropertyName = "_t",
            IgnoreUnrecognizedTypeDiscriminators = true,
            UnknownDerivedTypeHandling = JsonUnknownDerivedTypeHandling.FallBackToNearestAncestor,
        };
        foreach ((string tag, Type type) in tagged)
            info.PolymorphismOptions.DerivedTypes.Add(new JsonDerivedType(type, tag));
    }

    /// <summary>
    /// Collects descendants too, because System.Text.Json looks only at the list of the declared
    /// type. If A includes B and B includes C, A gets the tags of both. The first type found for a
    /// tag is kept.
    /// </summary>
    private static void AddTags(Type type, Dictionary<string, Type> tagged)
    {
        foreach (JsonIncludeAttribute include in type.GetCustomAttributes<JsonIncludeAttribute>())
        {
            tagged.TryAdd(include.Name, include.Type);
            AddTags(include.Type, tagged);
        }
    }

    /// <summary>
    /// X = 1, Y = 2, Z = 3 becomes the one string "1,2,3" and not an object with three members.
    /// </summary>
    private sealed class VectorConverter : JsonConverter<Vector3Data>
    {
        public override Vector3Data Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            Span<char> text = stackalloc char[64];
            return PackedVector.ToVector3Data(text[..reader.CopyString(text)]);
        }

        public override void Write(Utf8JsonWriter writer, Vector3Data value, JsonSerializerOptions options)
        {
            Span<char> text = stackalloc char[64];
            text.TryWrite($"{value.X},{value.Y},{value.Z}", out int length);
            writer.WriteStringValue(text[..length]);
        }
    }

    private sealed class TextConverter : JsonConverter<UnicodeStringData>
    {
        public override UnicodeStringData Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new() { Value = reader.GetString() };

        public override void Write(Utf8JsonWriter writer, UnicodeStringData value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Value);
    }

    private sealed class BitsConverter : JsonConverter<BitArrayData>
    {
        public override BitArrayData Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonToData.Deserealize<BitArrayData>(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, BitArrayData value, JsonSerializerOptions options)
        {
            // Missing bits are encoded like an empty array.
            uint[] bits = value.Bits ?? [];
            var encoder = new JsonStringBitEncoder();
            char[] text = new char[encoder.CalculateEncoding(bits)];
            encoder.Encode(bits, text, 0);
            writer.WriteStringValue(text);
        }
    }
}
