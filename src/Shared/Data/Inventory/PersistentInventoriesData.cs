/*
 * Wraps a list of inventories in a record; a separate type of this name is in Murvel.Shared.Data.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Inventory;

public sealed class PersistentInventoriesData
{
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
