namespace Murvel.Model.Buildings.Kinds;

/// <summary>A store that keeps one amount of each of its materials.</summary>
[TypeKey<BuildingDescription>("warehouse")]
public sealed class WarehouseBuildingDescription(string id, RawNode node, References references)
    : BaseContainerBuildingDescription(id, node, references)
{
    public WarehouseDescription Warehouse { get; } = references.Warehouses[node.GetString("warehouse")];
}
