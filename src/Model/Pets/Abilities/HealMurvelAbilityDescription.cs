/*
 * Adds the amount to heal to the common ability settings; the ability's level doesn't change it
 * here, and the damage modifier stays 1.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Heals the player over the ability's duration.</summary>
[TypeKey<MurvelAbilityDescription>(TypeHeal)]
public sealed class HealMurvelAbilityDescription(string id, RawNode node, References references)
    : MurvelAbilityDescription(id, node, references)
{
    public int HealAmount { get; } = node.GetInt("heal_amount");
}
