namespace Murvel.Shared.Serialization;

/// <summary>A stream over a buffer of fixed size, used again for message after message.</summary>
public sealed class MemoryStreamNotExpandable
{
    public readonly MemoryStream MemoryStream;

    public MemoryStreamNotExpandable(int fixedBufferSize)
    {
        MemoryStream = new MemoryStream(new byte[fixedBufferSize], 0, fixedBufferSize, writable: true, publiclyVisible: true);
        Reset();
    }

    public void Reset() => MemoryStream.SetLength(0);

    /// <summary>What was written so far, not copied.</summary>
    public ArraySegment<byte> AsArraySegment() => new(MemoryStream.GetBuffer(), 0, (int)MemoryStream.Length);
}
