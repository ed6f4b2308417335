/*
 * Decides whether an unfinished collection has reached the configured point. Check finds the
 * building on the configured or the current location, requires the other items of the set to be
 * complete, and then tests how much of the wanted item is missing.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when a collection lacks little but one item.</summary>
[TypeKey<ContextOfferModel>("collection")]
public sealed class CollectionContextOfferModel(
    CollectionContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool CheckBuilding(BuildingModel building) => building.Collection?.Description == description.CollectionCollection;

    public bool Check(LocationModel? currentLocation)
    {
        var location = description.Location is { } place ? World.GlobalMap.FindLocation(place) : currentLocation;
        var building = location?.Buildings.Values.FirstOrDefault(each => each.Description.Id == description.CollectionBuildingId);
        string wanted = description.CollectionRequiredStackId;
        // The wanted item is skipped here even if the set lists it, since its shortage is judged
        // below.
        if (building?.Collection is not { IsCompleted: false } collection
            || description.CollectionCollectionSet.Any(stackId => stackId != wanted && collection.GetStackRequiredAmount(stackId) != 0))
            return false;
        // Without a wanted item, the completed set is enough.
        if (wanted.Length == 0)
            return true;
        int missing = collection.GetStackRequiredAmount(wanted);
        // A limit of 0 or less is off, and two set limits must both hold. With only a maximum of
        // 5, 3 missing passes and 6 doesn't.
        return (description.CollectionRequiredStackCount <= 0 || missing == description.CollectionRequiredStackCount)
            && (description.CollectionRequiredStackCountMax <= 0 || missing <= description.CollectionRequiredStackCountMax);
    }
}
