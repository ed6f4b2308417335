using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>Numbers of the player's deliveries that the server settled.</summary>
[MessagePackObject]
public sealed class ResourceConfirmationData
{
    [Key(0)] public IEnumerable<int>? Refunds;
    [Key(1)] public IEnumerable<int>? Confirmed;
}
