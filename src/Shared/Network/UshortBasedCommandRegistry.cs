using System.Buffers.Binary;

namespace Murvel.Shared.Network;

/// <summary>A registry whose codes are two bytes, the low one first.</summary>
public class UshortBasedCommandRegistry : MessagePackCommandRegistry<ushort>
{
    public override ushort ReadCode(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16LittleEndian(bytes);

    public override void WriteCode(Stream stream, ushort code)
    {
        stream.WriteByte((byte)code);
        stream.WriteByte((byte)(code >> 8));
    }
}
