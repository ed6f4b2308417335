/*
 * Gathers a character's stats, with health and strength in each record and the others only where
 * they apply.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Stats that a kind of character lacks are absent.</summary>
public sealed class StatsData
{
    [JsonName("health")] public HealthStatData Health = new();
    /// <summary>
    /// The object is present from the start but its own HardPoints may be null, so invested
    /// strength is read as Strength.HardPoints.HardPoints after a null check.
    /// </summary>
    [JsonName("strength")] public StrengthStatData Strength = new();
    /// <summary>
    /// Null means the character lacks the stat, which differs from a stat with 0 points.
    /// </summary>
    [JsonName("stamina")] public HardPointStatData? Stamina;
    [JsonName("dexterity")] public HardPointStatData? Dexterity;
    [JsonName("wisdom")] public HardPointStatData? Wisdom;
    [JsonName("mosquito")] public IntStatData? Mosquito;
    [JsonName("pet_hunger")] public PetHungerStatData? PetHunger;
    [JsonName("drop_power")] public DropPowerStatData? DropPower;
}
