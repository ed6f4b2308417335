using System.Text;
using System.Text.Json;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>
/// Reads single parts of the player's record in a save. An upload of a few kilobytes can hold millions of values, each of which would
/// take many times its own size, so all else is passed over.
/// </summary>
internal static class SavedPlayer
{
    /// <summary>Bytes of all parts together, far more than those of a player of many months.</summary>
    private const int Largest = 1024 * 1024;

    private static readonly JsonReaderOptions Options = new() { MaxDepth = 256 };

    /// <returns>The record with those parts only; empty for what is no profile.</returns>
    public static RawNode Read(byte[] archive, ReadOnlySpan<string> parts)
    {
        try
        {
            return CryptoApi.CheckSize(archive) && CryptoApi.DecompressAlloc(archive) is { } text ? Read((ReadOnlySpan<byte>)text, parts) : [];
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            return []; // Whatever was uploaded, it is no profile.
        }
    }

    private static RawNode Read(ReadOnlySpan<byte> text, ReadOnlySpan<string> parts)
    {
        var player = new RawNode();
        var reader = new Utf8JsonReader(text, Options);
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName && !reader.ValueTextEquals("player"))
            reader.Skip();
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
            return player;

        for (var size = 0; reader.Read() && reader.TokenType == JsonTokenType.PropertyName;)
        {
            var name = reader.GetString()!;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            reader.Skip();
            var value = text[start..(int)reader.BytesConsumed];
            if (parts.Contains(name) && (size += value.Length) <= Largest)
                player[name] = JSONUtil.ParseJsonText(Encoding.UTF8.GetString(value));
        }

        return player;
    }
}
