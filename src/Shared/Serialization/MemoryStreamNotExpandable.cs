namespace Murvel.Shared.Serialization;

/// <summary>A writable stream over one buffer of fixed size: writing past it fails instead of allocating.</summary>
public sealed class MemoryStreamNotExpandable
{
    public MemoryStreamNotExpandable(int fixedBufferSize)
    {
        MemoryStream = new MemoryStream(new byte[fixedBufferSize], 0, fixedBufferSize, writable: true, publiclyVisible: true);
        Reset();
    }

    public MemoryStream MemoryStream { get; }

    public void Reset() => MemoryStream.SetLength(0);

    /// <summary>The bytes written so far, in the stream's own buffer.</summary>
    public ArraySegment<byte> AsArraySegment() => new(MemoryStream.GetBuffer(), 0, (int)MemoryStream.Length);
}
