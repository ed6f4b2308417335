namespace Murvel.Model.Core;

/// <summary>A design table has neither the record asked for nor a fallback.</summary>
public sealed class DescriptionException(string collection, string? key)
    : ApplicationException($"Key: \"{key}\". Collection: \"{collection}\"")
{
    public string Collection { get; } = collection;

    public string? Key { get; } = key;
}
