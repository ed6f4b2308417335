/*
 * Saves whether healing is restricted for the next absence, outside the simulation state so that
 * it outlives a single run.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AfkSimulationContext
{
    [JsonName("next_afk_heal_regen_restriction")] public bool NextAfkHealRegenRestriction;
}
