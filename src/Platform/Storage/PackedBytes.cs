using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Murvel.Platform.Storage;

/// <summary>Data that is seldom needed, in a fraction of its size. Unpacking a megabyte takes about a millisecond.</summary>
internal sealed class PackedBytes
{
    private readonly byte[] _packed;
    private readonly int _length;

    private PackedBytes(ReadOnlySpan<byte> bytes)
    {
        _length = bytes.Length;
        var room = WorkArrays<byte>.Rent(LZ4Codec.MaximumOutputSize(bytes.Length));
        _packed = room.AsSpan(0, LZ4Codec.Encode(bytes, room)).ToArray();
        WorkArrays<byte>.Return(room);
    }

    public static PackedBytes Pack<T>(ReadOnlySpan<T> data) where T : unmanaged => new(MemoryMarshal.AsBytes(data));

    public unsafe T[] Unpack<T>() where T : unmanaged
    {
        var data = new T[_length / sizeof(T)];
        LZ4Codec.Decode(_packed, MemoryMarshal.AsBytes(data.AsSpan()));
        return data;
    }
}
