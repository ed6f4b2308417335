using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Murvel.Platform.Storage;

/// <summary>Data that is seldom needed, in a fraction of its size. Unpacking a megabyte takes about a millisecond.</summary>
internal sealed class PackedBytes
{
    /// <summary>Bytes that are packed together. More would hardly save more, and need larger room to work in.</summary>
    private const int PieceLength = 1 << 18;

    private readonly byte[][] _pieces;
    private readonly int _length;

    private PackedBytes(ReadOnlySpan<byte> bytes)
    {
        _length = bytes.Length;
        _pieces = new byte[(_length + PieceLength - 1) / PieceLength][];
        var room = WorkArrays<byte>.Rent(LZ4Codec.MaximumOutputSize(Math.Min(_length, PieceLength)));
        for (var i = 0; i < _pieces.Length; i++)
            _pieces[i] = room[..LZ4Codec.Encode(bytes[PieceOf(i)], room)];
        WorkArrays<byte>.Return(room);
    }

    public static PackedBytes Pack<T>(ReadOnlySpan<T> data) where T : unmanaged => new(MemoryMarshal.AsBytes(data));

    public unsafe T[] Unpack<T>() where T : unmanaged
    {
        var data = new T[_length / sizeof(T)];
        var bytes = MemoryMarshal.AsBytes(data.AsSpan());
        for (var i = 0; i < _pieces.Length; i++)
            LZ4Codec.Decode(_pieces[i], bytes[PieceOf(i)]);
        return data;
    }

    private Range PieceOf(int number) => (number * PieceLength)..Math.Min((number + 1) * PieceLength, _length);
}
