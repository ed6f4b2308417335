using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>The running bonus of a module.</summary>
[MessagePackObject]
public sealed class ActiveBonusData
{
    [Key(0)] public int FuelAmount;
    [Key(1)] public double LastFuelTs;
    [Key(2)] public bool FuelIsTicking;
    [Key(3)] public double Amount;

    /// <summary>Each member's share, by member id.</summary>
    [Key(4)] public IEnumerable<KeyValuePair<string, int>>? ByMemberValues;
}
