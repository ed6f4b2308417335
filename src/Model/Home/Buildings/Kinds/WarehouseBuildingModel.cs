/*
 * Gives a warehouse building its inventory, created from the building's own record, and makes the
 * building's removal depend on what is in it.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A store that keeps one amount of each of its materials.</summary>
[TypeKey<BuildingModel>("warehouse")]
public sealed class WarehouseBuildingModel(
    WarehouseBuildingDescription description, string instanceId, WarehouseBuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    public new WarehouseBuildingDescription Description { get; } = description;

    public WarehouseInventory WarehouseInventory { get; } = new(description.Warehouse, data, world);

    /// <summary>
    /// One filled cell is enough to refuse; with no cells the answer is true.
    /// </summary>
    public override bool CheckRemove() => WarehouseInventory.Cells.All(cell => cell.IsEmpty());
}
