/*
 * Tells whether an egg passed in is the one that the offer's description names; it keeps no state
 * of its own.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a pet is taken from the incubator.</summary>
[TypeKey<ContextOfferModel>("egg_incubator")]
public sealed class EggIncubatorContextOfferModel(
    EggIncubatorContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// Null may be passed for no egg; it doesn't match a description that has one.
    /// </summary>
    public bool Check(PetEggDescription? egg) => egg == description.PetEgg;
}
