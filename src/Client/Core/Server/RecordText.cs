/*
 * Runs the given serialize action against a JSON writer that fills a string builder, then returns
 * the builder's text.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>A saved record as JSON text.</summary>
public static class RecordText
{
    private const int UsualLength = 4096;

    public static string Write<T>(T record, Action<ISerializeWriter, T> serialize)
    {
        var text = new CustomStringBuilder(UsualLength);
        serialize(new ProfileDataJsonWriter(text), record);
        return text.ToString();
    }
}
