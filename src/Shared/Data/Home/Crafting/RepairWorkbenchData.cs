/*
 * Adds input and stash inventories for repairs to the common workbench state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("repair_workbench", "repair")]
public sealed class RepairWorkbenchData : WorkbenchData
{
    /// <summary>
    /// Kept apart from the inherited OutputInventories, which are stored on their own.
    /// </summary>
    [JsonName("input_inventories")] public List<InventoryData> InputInventories = [];
    [JsonName("stash_inventories")] public List<InventoryData> StashInventories = [];
}
