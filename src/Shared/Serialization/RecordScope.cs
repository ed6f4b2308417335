namespace Murvel.Shared.Serialization;

/// <summary>How far an object or array has been read.</summary>
internal struct RecordScope
{
    /// <summary>Null when there is nothing to read: the value was of another kind.</summary>
    public object? Container;

    public int Index;
}
