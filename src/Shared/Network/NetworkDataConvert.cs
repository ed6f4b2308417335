/*
 * Builds the network form of a saved inventory stack, calling itself for each augmentation so that
 * nested ones are converted too.
 */
using Murvel.Shared.Data;
using NetworkStack = Murvel.Shared.Network.Clans.Building.InventoryStackData;

namespace Murvel.Shared.Network;

/// <summary>Turns saved records into those of the clan messages.</summary>
public static class NetworkDataConvert
{
    public static NetworkStack InventoryStackDataToNetworkInventoryStackData(InventoryStackData stack)
    {
        // Null for a stack of another class, which then gets Durability 1 and InstanceId 0.
        var worn = stack as DurabilityInventoryStackData;
        return new NetworkStack
        {
            Id = stack.Id,
            Durability = worn?.Durability ?? 1,
            InstanceId = worn?.InstanceId ?? 0,
            Stats = stack.Stats.ToDictionary(),
            Augmentations = stack.Augmentations.ConvertAll(InventoryStackDataToNetworkInventoryStackData),
        };
    }
}
