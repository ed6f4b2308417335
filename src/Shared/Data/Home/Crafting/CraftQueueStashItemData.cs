/*
 * Pairs a recipe id with inventories, making one entry of a workbench's Stash.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CraftQueueStashItemData
{
    [JsonName("recipe_id")] public string? RecipeId;
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
