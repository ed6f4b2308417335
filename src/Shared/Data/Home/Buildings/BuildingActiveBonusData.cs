/*
 * Saves the state of a module's active bonus: its fuel, its uses, and its amounts both overall and
 * for each clan member. BuildingModuleData creates one with every module, so it is present even
 * before the bonus is used.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BuildingActiveBonusData
{
    [JsonName("fuel_amount")] public int FuelAmount;
    [JsonName("last_fuel_ts")] public double LastFuelTs;
    [JsonName("fuel_is_ticking")] public bool FuelIsTicking;

    /// <summary>Uses since the last daily reset.</summary>
    [JsonName("used")] public int Used;

    [JsonName("last_use_ts")] public double LastUseTs;
    [JsonName("amount")] public double Amount;

    /// <summary>By clan member id.</summary>
    [JsonName("members_amounts")] public Dictionary<string, int> MembersAmounts = [];
}
