using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Shields the player from one family of status effects.</summary>
[TypeKey<SpiritCaveAbilityDescription>("status_effect_immunity")]
public sealed class StatusEffectImmunitySpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    public string StatusEffectAbility { get; } = node.GetString("status_effect_ability");
}
