/*
 * Writes a dictionary as an array of two-element arrays and reads it back, so {"a": 1} becomes
 * [["a", 1]]. Keys and values go through the formatters of the options' resolver, and a null
 * dictionary travels as nil.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Murvel.Shared.Network;

/// <summary>A map travels as an array of pairs. Of a key that comes twice, the first value counts.</summary>
internal sealed class PairsFormatter<TKey, TValue> : IMessagePackFormatter<Dictionary<TKey, TValue>?>
    where TKey : notnull
{
    private const int PairLength = 2;

    public void Serialize(ref MessagePackWriter writer, Dictionary<TKey, TValue>? value, MessagePackSerializerOptions options)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(value.Count);
        foreach (var (key, held) in value)
        {
            writer.WriteArrayHeader(PairLength);
            options.Resolver.GetFormatterWithVerify<TKey>().Serialize(ref writer, key, options);
            options.Resolver.GetFormatterWithVerify<TValue>().Serialize(ref writer, held, options);
        }
    }

    public Dictionary<TKey, TValue>? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;

        // Counts one level of nesting and throws when the options' limit is passed; the decrement
        // at the end gives the level back.
        options.Security.DepthStep(ref reader);
        // Starts empty, so the length a header claims reserves no memory here.
        var map = new Dictionary<TKey, TValue>();
        for (var left = reader.ReadArrayHeader(); left > 0; left--)
        {
            // Another length would leave the reader out of step with the pairs that follow.
            if (reader.ReadArrayHeader() != PairLength)
                throw new MessagePackSerializationException("A pair has two parts.");
            var key = options.Resolver.GetFormatterWithVerify<TKey>().Deserialize(ref reader, options)
                ?? throw new MessagePackSerializationException("A pair has no key.");
            // The value is read even for a repeated key, which moves the reader on to the next
            // pair: [["a", 1], ["a", 2]] gives a = 1.
            map.TryAdd(key, options.Resolver.GetFormatterWithVerify<TValue>().Deserialize(ref reader, options));
        }

        reader.Depth--;
        return map;
    }
}
