/*
 * Recognises one change of movement, from riding to walking, from the two values that the caller
 * passes in.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a ride turns into a walk.</summary>
[TypeKey<ContextOfferModel>("oats_offer")]
public sealed class OatsContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// The order of the arguments matters: Ride then Walk gives true, Walk then Ride gives false.
    /// </summary>
    public bool Check(GlobalMapMovementType previous, GlobalMapMovementType current) =>
        previous == GlobalMapMovementType.Ride && current == GlobalMapMovementType.Walk;
}
