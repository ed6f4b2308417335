using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CraftQueueItemData
{
    [JsonName("recipe_id")] public string? RecipeId;

    /// <summary>Times the recipe is still to be made.</summary>
    [JsonName("amount")] public int Amount;

    /// <summary>What the entry was paid with; refunds take it off again.</summary>
    [JsonName("discount")] public float Discount;

    /// <summary>Seconds spent on the current product.</summary>
    [JsonName("progress")] public float Progress;

    [JsonName("output_cell_index")] public int OutputCellIndex;
    [JsonName("is_waiting_for_free_space")] public bool IsWaitingForFreeSpace;
    [JsonName("is_producing")] public bool IsProducing;
    [JsonName("skip_coin_id")] public string? SkipCoinId;
    [JsonName("skip_seconds")] public int SkipSeconds;
}
