using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>A player who asks to join.</summary>
[MessagePackObject]
public sealed class ClanCandidateData
{
    [Key(0)] public string? JoinRequestId;
    [Key(1)] public ClanPersonData? Person;
}
