namespace Murvel.Shared.Serialization;

/// <summary>An array of a parsed JSON tree; its values are those of a <see cref="RawNode"/>.</summary>
public sealed class RawList : List<object?>
{
    public RawList()
    {
    }

    public RawList(int capacity)
        : base(capacity)
    {
    }

    public RawList(IEnumerable<object?> values)
        : base(values)
    {
    }
}
