/*
 * Turns the configured amount into extra offer places: the full amount once the ability is learned
 * and 0 before, so a caller can add the result unconditionally.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The extra places in an offer.</summary>
[TypeKey<SpiritCaveAbilityModel>("additional_ability_slots")]
public sealed class AdditionalAbilitySlotsSpiritCaveAbilityModel(
    SpiritCaveAbilityData data, AdditionalAbilitySlotsSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<AdditionalAbilitySlotsSpiritCaveAbilityDescription>(data, description)
{
    public int GetAdditionalAbilitySlots() => IsLearned ? Description.Amount : 0;
}
