/*
 * Adds a distance to the common ability settings and overrides nothing, so its energy is spent at
 * once through MurvelAbilityModel.Use.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Carries the player off. It needs no enemy.</summary>
[TypeKey<MurvelAbilityDescription>(TypeSlip)]
public sealed class SlipMurvelAbilityDescription(string id, RawNode node, References references)
    : MurvelAbilityDescription(id, node, references)
{
    public float Metres { get; } = node.GetFloat("metres");
}
