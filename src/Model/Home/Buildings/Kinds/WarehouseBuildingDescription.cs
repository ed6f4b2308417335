using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A store that keeps one amount of each of its materials.</summary>
[TypeKey<BuildingDescription>("warehouse")]
public sealed class WarehouseBuildingDescription(string id, RawNode node, References references)
    : BaseContainerBuildingDescription(id, node, references)
{
    public WarehouseDescription Warehouse { get; } = references.Warehouses[node.GetString("warehouse")];
}
