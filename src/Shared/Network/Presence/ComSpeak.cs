using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player says a line.</summary>
[MessagePackObject]
public sealed class ComSpeak : BaseCommand
{
    [Key(0)] public string? Replica;
    [Key(1)] public int UidHash;
}
