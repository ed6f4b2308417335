/*
 * Answers StartAssaultRequest with the new assault's id, or with the state and limits that explain
 * a refusal.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class StartAssaultResponse : ClanResponseBase
{
    [Key(1)] public bool Success;
    /// <summary>
    /// Nullable, so check Success before using it.
    /// </summary>
    [Key(2)] public string? AssaultId;
    [Key(3)] public bool IsMatchmakingDailyLimitReached;
    [Key(4)] public bool IsPvPEnabled;
    [Key(5)] public ClanPvPMatchmakingState PvPMatchmakingState;
    [Key(6)] public AssaultsLimitInfo? AssaultsLimitInfo;
}
