/*
 * Saves a transport: whether it is being ridden, and its slots and inventories as two separate
 * lists.
 */
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.GlobalMap;

public sealed class TransportData
{
    [JsonName("is_ride")] public bool IsRide;
    [JsonName("slots")] public List<InventoryData> Slots = [];
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
