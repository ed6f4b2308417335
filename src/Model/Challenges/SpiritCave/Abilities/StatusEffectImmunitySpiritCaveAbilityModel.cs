using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>While it is learned, the player refuses those effects.</summary>
[TypeKey<SpiritCaveAbilityModel>("status_effect_immunity")]
public sealed class StatusEffectImmunitySpiritCaveAbilityModel(
    SpiritCaveAbilityData data, StatusEffectImmunitySpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<StatusEffectImmunitySpiritCaveAbilityDescription>(data, description);
