using System.Runtime.InteropServices;

namespace Murvel.Shared.Serialization;

/// <summary>
/// Memory for a text that is being converted, given back at once. Array pools keep what they were given for minutes, and design data
/// and profiles are megabytes long.
/// </summary>
internal unsafe ref struct ScratchBytes(int length)
{
    private byte* _memory = (byte*)NativeMemory.Alloc((nuint)length);

    public readonly Span<byte> Span => new(_memory, length);

    public void Dispose()
    {
        NativeMemory.Free(_memory);
        _memory = null;
    }
}
