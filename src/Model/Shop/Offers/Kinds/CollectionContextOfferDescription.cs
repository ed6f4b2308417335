using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The point in filling a collection at which an offer comes.</summary>
[TypeKey<ContextOfferDescription>("collection")]
public sealed class CollectionContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public string CollectionBuildingId { get; } = node.GetNode("collection").GetId<BuildingDescription>("furniture_id");

    public BuildingCollectionDescription CollectionCollection { get; } =
        BuilderCollectionBasedOfferGeneratorDescription.ReadCollection(node.GetNode("collection"), references);

    /// <summary>The item that is lacking: exactly so many, or at most so many.</summary>
    public string CollectionRequiredStackId { get; } = node.GetNode("collection").GetId<InventoryStackDescription>("stack_id");

    public int CollectionRequiredStackCount { get; } = node.GetNode("collection").GetInt("required_count");
    public int CollectionRequiredStackCountMax { get; } = node.GetNode("collection").GetInt("required_count_max");

    /// <summary>The items that must be all there.</summary>
    public IReadOnlyList<string> CollectionCollectionSet { get; } =
        node.GetNode("collection").GetIds<InventoryStackDescription>("collection_set");

    /// <summary>The closing of any of the building's windows counts.</summary>
    public bool IgnoreDialogPanel { get; } = node.GetNode("collection").GetBool("ignore_dialog_panel");

    /// <summary>Null for the current one.</summary>
    public LocationHistoryDescription? Location { get; } =
        references.LocationsHistories.GetByKeyIfContains(node.GetNode("collection"), "location_id");
}
