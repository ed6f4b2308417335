using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultsLimitInfo
{
    [Key(0)] public bool DailyLimitReached;
    [Key(1)] public int DailyAssaultsCount;
    [Key(2)] public int DailyAssaultsLimit;
}
