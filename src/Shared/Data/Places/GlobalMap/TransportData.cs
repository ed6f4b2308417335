/*
 * Stores whether the transport is being ridden, with its slots and its inventories as separate
 * lists.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TransportData
{
    [JsonName("is_ride")] public bool IsRide;
    [JsonName("slots")] public List<InventoryData> Slots = [];
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
