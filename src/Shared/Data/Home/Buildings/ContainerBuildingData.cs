/*
 * Saves a building that stores items, adding a list of inventories to BuildingData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("container")]
public sealed class ContainerBuildingData : BuildingData
{
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
