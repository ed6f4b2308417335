/*
 * Resolves the inventory description of a chest tier at construction, which ContainerBuildingModel
 * then uses to open the saved contents with the right cells.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A chest: it keeps stacks in cells.</summary>
[TypeKey<BuildingDescription>("container")]
public sealed class ContainerBuildingDescription(string id, RawNode node, References references)
    : BaseContainerBuildingDescription(id, node, references)
{
    public InventoryDescription Inventory { get; } = references.Inventories[node.GetString("inventory")];
}
