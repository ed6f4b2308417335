/*
 * Saves a recycling workbench, adding input and stash inventories to what WorkbenchData keeps.
 * Both lists start empty.
 */
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Crafting;

public sealed class RecycleWorkbenchData : WorkbenchData
{
    [JsonName("input_inventories")] public List<InventoryData> InputInventories = [];
    [JsonName("stash_inventories")] public List<InventoryData> StashInventories = [];
}
