/*
 * Keeps the building to select as an id read from the item's design data, not as a resolved
 * BuildingDescription, so a reader has to look it up.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Opens the builder with a building selected.</summary>
[TypeKey<InventoryItemBehaviourDescription>("build")]
public sealed class BuildInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public string ConstructionId { get; } = node.GetId<BuildingDescription>("construction_id");
}
