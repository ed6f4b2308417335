using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Tells a candidate about the new clan.</summary>
[MessagePackObject]
public sealed class JoinAccepted
{
    [Key(0)] public ClanMemberData? Member;
    [Key(1)] public ClanInfoData? ClanInfo;
    [Key(2)] public List<ClanMemberData>? Members;
}
