/*
 * Gathers the clan's assaults, limits and matchmaking state under one revision; it comes with
 * InitialClanInfo or, on request, in ClanPvPStateResponse.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class ClanPvPInfoData
{
    [Key(0)] public IEnumerable<AssaultPvPData>? ActiveAssaults;
    [Key(1)] public int Revision;
    [Key(2)] public bool IsMatchmakingDailyLimitReached;
    [Key(3)] public bool IsPvPEnabled;
    /// <summary>
    /// Gives a reason when matchmaking is not available, beyond the two flags above.
    /// </summary>
    [Key(4)] public ClanPvPMatchmakingState PvPMatchmakingState;
    [Key(5)] public AssaultsLimitInfo? AssaultsLimitInfo;
}
