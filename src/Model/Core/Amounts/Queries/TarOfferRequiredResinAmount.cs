/*
 * Takes the number that the collection's description asks for and subtracts what the player
 * already has. Generate reads the requirement from the design data and the stock from the home's
 * storages and the shop inbox, while GetAmountOfStackInCollection finds the building through
 * FindCollectionModel and reads what was put in.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>How many of an item the player still has to find for a collection, beyond what is stored, in the inbox or put in.</summary>
[TypeKey<IAmount>("tar_offer_required_resin_amount")]
public sealed class TarOfferRequiredResinAmount(RawNode node) : Amount(node)
{
    private const ContainerType Stores = ContainerType.Default | ContainerType.StorageContainer | ContainerType.PlayerInventory
        | ContainerType.PlayerEquip | ContainerType.Wagon | ContainerType.Warehouse;

    private readonly string _stackId = node.GetId<InventoryStackDescription>("inventory_stack_id");
    private readonly string _collectionId = node.GetId<BuildingDescription>("collection_id");
    private readonly string _locationId = node.GetString("location_of_collection");

    public static CollectionBuildingModel? FindCollectionModel(World world, string locationId, string collectionId) =>
        world.GlobalMap.GetLocations(null, locationId).FirstOrDefault()?.Buildings.FindCollectionModelOnLocation(collectionId);

    /// <summary>
    /// Gives 0 when the location, the building, its collection or the item's entry is missing.
    /// </summary>
    public int GetAmountOfStackInCollection(World world) =>
        FindCollectionModel(world, _locationId, _collectionId)?.Collection?.Amounts.GetValueOrDefault(_stackId) ?? 0;

    public override double Generate(IEntity entity, World world)
    {
        var required = world.References.Buildings[_collectionId].Collection?.Collections.GetValueOrDefault(_stackId) ?? 0;
        var stored = world.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(_stackId, Stores) ?? 0;
        // With 10 required, 4 stored, 1 in the inbox and 2 put in, 3 are left; with 12 stored, the
        // result stops at 0.
        return Math.Max(0, required - stored - world.Player.ShopInbox.GetStackAmount(_stackId) - GetAmountOfStackInCollection(world));
    }
}
