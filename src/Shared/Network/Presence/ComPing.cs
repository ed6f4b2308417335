using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>Has a code, but neither side sends it.</summary>
[MessagePackObject]
public sealed class ComPing : BaseCommand
{
    [Key(0)] public byte value;
}
