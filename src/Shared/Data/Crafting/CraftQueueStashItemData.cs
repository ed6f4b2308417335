/*
 * Saves the inventories stashed for a craft queue item, together with the id of its recipe.
 */
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Crafting;

public sealed class CraftQueueStashItemData
{
    [JsonName("recipe_id")] public string? RecipeId;
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
}
