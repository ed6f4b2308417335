using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player's drunk state or knock-down changed.</summary>
[MessagePackObject]
public sealed class ComDrunkChanged : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public bool Active;
    [Key(2)] public bool Knockdown;
}
