/*
 * Holds the day's assault count, its limit and a flag for having reached it; the flag is sent as
 * such, not worked out here.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultsLimitInfo
{
    [Key(0), JsonName("daily_limit_reached")] public bool DailyLimitReached;
    [Key(1), JsonName("daily_assaults_count")] public int DailyAssaultsCount;
    [Key(2), JsonName("daily_assaults_limit")] public int DailyAssaultsLimit;
}
