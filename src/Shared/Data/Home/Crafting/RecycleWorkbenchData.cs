/*
 * Adds input and stash inventories to the common workbench state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("recycle_workbench", "recycle")]
public sealed class RecycleWorkbenchData : WorkbenchData
{
    [JsonName("input_inventories")] public List<InventoryData> InputInventories = [];
    /// <summary>
    /// Separate from the inherited Stash, which groups its inventories by recipe id.
    /// </summary>
    [JsonName("stash_inventories")] public List<InventoryData> StashInventories = [];
}
