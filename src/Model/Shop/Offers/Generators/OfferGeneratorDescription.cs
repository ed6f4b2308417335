using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Makes the content of the offer with its id at the moment when that is shown.</summary>
// Unused: some make packs that only a store can price.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class OfferGeneratorDescription(string id) : Description(id)
{
    /// <summary>Null if there is nothing to sell.</summary>
    public abstract OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world);
}
