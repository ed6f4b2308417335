/*
 * Fills a site's collection with the amounts that its location's config sets in advance, also for
 * the nexus and reward buildings, which inherit this.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A site to which the player brings materials.</summary>
[TypeKey<BuildingModel>("collection")]
public class CollectionBuildingModel(CollectionBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new CollectionBuildingDescription Description { get; } = description;

    protected override void OnApplyLocationBuildingInitializer(BuildingLocationDescription initializer)
    {
        // Other kinds of initializer carry no collection and leave the building as it is.
        if (initializer is not CollectionBuildingLocationDescription brought)
            return;

        // Does nothing for a building without a collection.
        foreach ((string stackId, int amount) in brought.Collection)
            Collection?.Set(stackId, amount);
    }
}
