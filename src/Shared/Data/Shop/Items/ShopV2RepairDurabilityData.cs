/*
 * Holds what both repair kinds share, and has no record kind itself.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public class ShopV2RepairDurabilityData : ShopV2ItemData
{
    /// <summary>The worn item.</summary>
    [JsonName("item_stack")] public DurabilityInventoryStackData ItemStack = new();
}
