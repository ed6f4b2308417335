using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Ties an object to the cell, manager and generation item that placed it.</summary>
public sealed class LocationObjectLivePlacerData
{
    [JsonName("live_cell_id")] public string? LiveCellId;
    [JsonName("placer_manager_id")] public string? PlacerManagerId;
    [JsonName("gen_item_id")] public string? GenItemId;
    [JsonName("gen_item_pos")] public Vector3Data GenItemPos;
    [JsonName("landmark_id")] public string? LandmarkId;

    /// <summary>Objects with the same text can stand in for each other.</summary>
    [JsonName("pooling_hash_id")] public string? PoolingHashId;

    /// <summary>The object took one unit of its layer's budget.</summary>
    [JsonName("budged_used")] public bool BudgetUsed;
}
