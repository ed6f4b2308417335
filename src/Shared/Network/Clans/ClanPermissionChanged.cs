using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanPermissionChanged
{
    /// <summary>Clans are closed to this player.</summary>
    [Key(0)] public bool IsDenied;
}
