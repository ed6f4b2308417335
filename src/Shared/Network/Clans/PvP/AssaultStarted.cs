/*
 * Announces an assault by id together with the clan's daily limits; without a response base its
 * keys start at 0.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultStarted
{
    [Key(0)] public string? AssaultId;
    [Key(1)] public bool IsMatchmakingDailyLimitReached;
    [Key(2)] public AssaultsLimitInfo? AssaultsLimitInfo;
}
