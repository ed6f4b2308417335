using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public partial class WorkbenchData
{
    [JsonName("last_update")] public double LastUpdateTs;

    /// <summary>The workbench's own clock. It follows the server's, except where crafting is by hand.</summary>
    [JsonName("craft_local_ts")] public double CraftLocalTs;

    [JsonName("output_inventories")] public List<InventoryData> OutputInventories = [];
    [JsonName("augmentation_inventories")] public List<InventoryData> AugmentationInventories = [];

    /// <summary>The first item is in production.</summary>
    [JsonName("craft_queue")] public List<CraftQueueItemData> CraftQueue = [];

    /// <summary>Ingredients already paid for queued recipes.</summary>
    [JsonName("stash")] public List<CraftQueueStashItemData> Stash = [];

    [JsonName("auto_repeat")] public bool AutoRepeat;
}
