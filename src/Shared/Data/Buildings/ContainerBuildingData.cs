/*
 * Adds a list of inventories to BuildingData, empty at first.
 */
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Buildings;

public sealed class ContainerBuildingData : BuildingData
{
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
