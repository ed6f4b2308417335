namespace Murvel.Shared.Serialization;

/// <summary>What a serializer has written. Its next call overwrites it.</summary>
public sealed class OutputData
{
    /// <summary>Larger than any object that is written this way.</summary>
    public byte[] Data { get; } = new byte[3_000_000];

    /// <summary>Bytes of <see cref="Data"/> that belong to the last object.</summary>
    public int Size { get; internal set; }
}
