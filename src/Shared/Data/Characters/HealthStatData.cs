/*
 * Stores the parts that make up a character's health; it does no arithmetic, so whoever reads it
 * has to combine them.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HealthStatData
{
    [JsonName("amount")] public int Amount;
    /// <summary>
    /// Kept apart from the temporary increment, so that one can be reset without losing this one.
    /// </summary>
    [JsonName("permanent_increment_from_food")] public int PermanentIncrementFromFood;
    [JsonName("temporary_increment_from_food")] public int TemporaryIncrementFromFood;

    /// <summary>Random spread that this character was born with.</summary>
    [JsonName("fluct")] public int Fluct;

    [JsonName("max_health_multiplier_from_status_effect")] public float MaxHealthMultiplierFromStatusEffect;
}
