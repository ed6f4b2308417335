using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Items brought together for a building, by item.</summary>
public sealed class CollectionData
{
    [JsonName("collections")] public Dictionary<string, int> Amounts = [];

    /// <summary>Copies of contributed items that have a state of their own; countable ones are only counted.</summary>
    [JsonName("stored_stacks")] public List<InventoryStackData> CollectionStacks = [];

    [JsonName("completed")] public bool IsCompleted;
    [JsonName("last_added_stack_to_collection_ts")] public double LastAddedStackToCollectionTs;
    [JsonName("skip_construction_time")] public bool SkipConstructionTime;
}
