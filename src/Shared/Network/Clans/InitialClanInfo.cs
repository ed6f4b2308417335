using MessagePack;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Shared.Network.Clans;

/// <summary>The player's clan or, while a request to join is open, the clan asked.</summary>
[MessagePackObject]
public sealed class InitialClanInfo : ClanResponseBase
{
    [Key(1)] public string? MyMemberUid;
    [Key(2)] public bool IsBaseRestricted;
    [Key(3)] public ClanInfoData? ClanInfo;
    [Key(4)] public List<ClanMemberData>? Members;
    [Key(5)] public List<ClanCandidateData>? Candidates;

    /// <summary>Set while a request to join is open.</summary>
    [Key(6)] public JoinClanResponse? JoinInfo;

    [Key(7)] public ClanBaseInfoData? ClanBaseInfo;
    [Key(8)] public ClanPvPInfoData? ClanPvPInfo;
    [Key(9)] public ResourceConfirmationData? ResourceConfirmation;
}
