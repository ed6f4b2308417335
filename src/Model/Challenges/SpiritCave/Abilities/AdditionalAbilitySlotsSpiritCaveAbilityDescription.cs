/*
 * Reads how many places the ability adds to an offer; the model with the same type key decides
 * when they count.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Widens every later offer.</summary>
[TypeKey<SpiritCaveAbilityDescription>("additional_ability_slots")]
public sealed class AdditionalAbilitySlotsSpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    public int Amount { get; } = node.GetInt("amount");
}
