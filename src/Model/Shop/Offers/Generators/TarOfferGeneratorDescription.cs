/*
 * Works out how many pieces of one item the player still needs for a collection at a configured
 * location, and packs that amount with two fixed pieces of gear. The need is the collection's full
 * amount less what is stored and what is already delivered. Nothing is cached, so each call
 * reflects the world at that moment.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>As much of one item as the player still lacks for a collection, and two pieces of gear.</summary>
[TypeKey<OfferGeneratorDescription>("tar_offer")]
public sealed class TarOfferGeneratorDescription(string id, RawNode node, References references)
    : BuilderCollectionBasedOfferGeneratorDescription(id, node, references)
{
    private readonly string _locationId = node.GetId<LocationHistoryDescription>("location_of_collection");

    /// <summary>
    /// Read in the order item2, item3, which is also their order in the pack after the main item.
    /// </summary>
    private readonly (string StackId, int Level)[] _gear =
    [
        .. new[] { node.GetNode("item2"), node.GetNode("item3") }
            .Select(item => (item.GetId<InventoryStackDescription>("stack_id"), item.GetInt("item_level"))),
    ];

    public string StackId { get; } = node.GetId<InventoryStackDescription>("stack_id");

    /// <summary>
    /// Gives 0 when the collection doesn't ask for the item.
    /// </summary>
    public int GetCollectionCount() => CollectionDescription.Collections.GetValueOrDefault(StackId);

    public CollectionBuildingModel? FindCollectionModel(World world) =>
        FindCollectionModelOnLocation(world.GlobalMap.GetLocations(null, _locationId).FirstOrDefault());

    /// <summary>
    /// A missing building, a building without a collection and an item not yet delivered all count
    /// as 0.
    /// </summary>
    public int GetAmountOfStackInCollection(World world) => FindCollectionModel(world)?.Collection?.Amounts.GetValueOrDefault(StackId) ?? 0;

    public int GetPlayerCount(World world) => OfferPlaces.CountStored(StackId, world) + GetAmountOfStackInCollection(world);

    /// <summary>
    /// With 50 wanted, 20 stored and 10 delivered the result is 20; a surplus gives 0 instead of a
    /// negative amount.
    /// </summary>
    public int GetRequiredCount(World world)
    {
        int wanted = GetCollectionCount();
        // A collection without the item is reported only while both crafting cheats are off.
        if (wanted == 0 && world.Providers.Debug is { TestCheapCrafting: false, TestFreeCrafting: false })
            DevelopmentBuild.Error($"TarOfferRequiredResinAmount collection {CollectionId} has no stack {StackId}");
        return Math.Max(0, wanted - GetPlayerCount(world));
    }

    public override OfferGeneratorResult GenerateOfferContent(ContextOfferModel contextOffer, World world) => new()
    {
        Items =
        [
            ShopV2StackItemModel.GenerateItem(StackId, GetRequiredCount(world)),
            .. _gear.Select(gear => new ShopV2StackItemData
            {
                StackId = gear.StackId,
                StackAmount = 1,
                StackStats = { [InventoryStackStatsDescription.ItemLevelStat] = gear.Level },
            }),
        ],
    };
}
