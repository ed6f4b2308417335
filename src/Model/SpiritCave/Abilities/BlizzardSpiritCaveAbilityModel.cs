/*
 * Pairs the saved data of a blizzard ability with its description, and passes on the zone trigger
 * and optional sound that the description holds.
 */
namespace Murvel.Model.SpiritCave.Abilities;

/// <summary>What the scene lays the trail with.</summary>
[TypeKey<SpiritCaveAbilityModel>("blizzard")]
public sealed class BlizzardSpiritCaveAbilityModel(SpiritCaveAbilityData data, BlizzardSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<BlizzardSpiritCaveAbilityDescription>(data, description)
{
    public ZoneTriggerDescription ZoneTrigger => Description.ZoneTrigger;
    public AudioView? AbilitySfx => Description.AbilitySfx;
}
