using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>A member went to another location. Sent by that member and passed on to the others.</summary>
[MessagePackObject]
public sealed class LocationUpdated : ClanRequestBase
{
    [Key(0)] public string? MemberUid;
    [Key(1)] public string? LocationId;
}
