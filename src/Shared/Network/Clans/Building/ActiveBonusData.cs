/*
 * Carries a module's fuel and bonus state, with integer keys for messages and names for JSON;
 * changing either makes existing data unreadable.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>The running bonus of a module.</summary>
[MessagePackObject]
public sealed class ActiveBonusData
{
    [Key(0), JsonName("fuel_amount")] public int FuelAmount;
    /// <summary>
    /// A timestamp held as a double, like the other Ts fields of these messages.
    /// </summary>
    [Key(1), JsonName("last_fuel_ts")] public double LastFuelTs;
    [Key(2), JsonName("fuel_is_ticking")] public bool FuelIsTicking;
    [Key(3), JsonName("amount")] public double Amount;

    /// <summary>Each member's share, by member id.</summary>
    [Key(4), JsonName("members_amounts"), MessagePackFormatter(typeof(PairsFormatter<string, int>))]
    public Dictionary<string, int>? ByMemberValues;
}
