using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>A player asks to join the clan.</summary>
[MessagePackObject]
public sealed class NewJoinClanCandidate
{
    [Key(0)] public ClanCandidateData? CandidateData;
}
