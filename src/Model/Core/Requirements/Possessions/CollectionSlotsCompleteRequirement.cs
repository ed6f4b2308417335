/*
 * Finds one collection at the home location and counts the listed items that match the required
 * amount, then compares that count with the configured one.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An unfinished collection at home lacks exactly "required_amount" of exactly "stacks_count" of the listed items.</summary>
[TypeKey<IRequirement>("collection_stacks")]
public sealed class CollectionSlotsCompleteRequirement(RawNode node) : Requirement(node)
{
    private readonly string _collectionId = node.GetId<BuildingDescription>("collection");
    private readonly List<string> _stackIds = node.GetIds<InventoryStackDescription>("stack_ids");
    private readonly int _stacksCount = node.GetInt("stacks_count", 1);
    private readonly int _stackAmount = node.GetInt("required_amount");

    public override bool Check(IEntity entity, World world)
    {
        var collection = world.GlobalMap.GetHomeLocation()?.Buildings.FindCollectionModelOnLocation(_collectionId)?.Collection;
        // The pattern also rejects null, so a missing home location or collection gives false, as
        // a completed collection does.
        if (collection is not { IsCompleted: false })
            return false;

        var count = 0;
        foreach (var id in _stackIds)
            count += collection.CheckStackRequieredAmount(id, _stackAmount) ? 1 : 0;
        // Equality, not a minimum: with a count of 2, three matching items fail. An id listed
        // twice counts twice.
        return count == _stacksCount;
    }
}
