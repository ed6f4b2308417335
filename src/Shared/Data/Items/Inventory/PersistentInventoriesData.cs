/*
 * Wraps a list of inventories in one record; the list starts empty, not null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PersistentInventoriesData
{
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
