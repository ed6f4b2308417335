/*
 * Keeps the collection building that was last set and tells whether the offer has something to
 * give for it. Setup has to come before Check, which reads the building and hands this model to
 * the generator.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player leaves a collection for which the generator has ingredients.</summary>
[TypeKey<ContextOfferModel>("wagon_offer")]
public sealed class WagonContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public BuildingModel? CollectionBuilding { get; private set; }

    /// <summary>
    /// Null is allowed, and Check is then false until a building is set.
    /// </summary>
    public void Setup(BuildingModel? collectionBuilding) => CollectionBuilding = collectionBuilding;

    /// <summary>
    /// A generator of another type gives null, and null &gt; 0 is false, so no offer comes.
    /// </summary>
    public bool Check() =>
        CollectionBuilding?.Collection is { IsCompleted: false }
        && (Description.Generator as WagonOfferGeneratorDescription)?.CalculateOfferIngredients(this).Count > 0;
}
