/*
 * Resolves the egg id in an offer's data to the egg's description, once, at construction.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The egg whose hatching brings an offer.</summary>
[TypeKey<ContextOfferDescription>("egg_incubator")]
public sealed class EggIncubatorContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// The egg is looked up right here, so references.PetEggs must already be able to give it when
    /// the offer is built.
    /// </summary>
    public PetEggDescription PetEgg { get; } = references.PetEggs[node.GetNode("egg_incubator").GetString("pet_egg_id")];
}
