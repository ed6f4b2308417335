/*
 * Passes the zone trigger and sound of the frost trail on to the scene. Neither property looks at
 * IsLearned, so the caller has to ask that itself.
 */
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>What the scene lays the trail with.</summary>
[TypeKey<SpiritCaveAbilityModel>("blizzard")]
public sealed class BlizzardSpiritCaveAbilityModel(SpiritCaveAbilityData data, BlizzardSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<BlizzardSpiritCaveAbilityDescription>(data, description)
{
    public ZoneTriggerDescription ZoneTrigger => Description.ZoneTrigger;
    public AudioView? AbilitySfx => Description.AbilitySfx;
}
