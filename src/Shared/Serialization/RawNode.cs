namespace Murvel.Shared.Serialization;

/// <summary>
/// An object of a parsed JSON tree. Keys are exact and enumerate in the order of the text; a key added later comes last.
/// Values are <see cref="RawNode"/>, <see cref="RawList"/>, string, bool, int, long, double or null.
/// </summary>
public sealed class RawNode : OrderedDictionary<string, object?>
{
    public RawNode()
        : base(StringComparer.Ordinal)
    {
    }

    public RawNode(int capacity)
        : base(capacity, StringComparer.Ordinal)
    {
    }
}
