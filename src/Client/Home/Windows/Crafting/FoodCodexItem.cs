/*
 * Presents a food stack as a codex entry by joining the stack with the player's food statistic.
 * The recipe is taken once at construction; lock, rarity and newness are asked again on each read,
 * so they follow the player's progress.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>A dish of the cookbook. It is locked until the player has eaten it.</summary>
public sealed class FoodCodexItem(InventoryStackDescription food, Player player) : ICodexItem
{
    /// <summary>
    /// Construction throws for a food without a permanent bonus, and needs at least one craft
    /// recipe, as the first is taken.
    /// </summary>
    public RecipeDescription RecipeDescription { get; } = food.FoodPermanentBonusDescription is null
        ? throw new ArgumentException($"Food for codex '{food.Id}' must have FoodPermanentBonusDescription")
        : food.CraftRecipes[0];

    public string Id => food.Id;

    public string Name => food.Name;

    public string Icon => food.Sprite;

    public bool IsLocked => player.Cooking.FoodStatistic.GetConsumedCount(Id) == 0;

    public Rarity Rarity => food.GetRarity(player.BattlepassLevel);

    public bool IsNew => player.Cooking.FoodStatistic.IsNewConsumedFoodItemInCodex(Id);

    public void OnSelected() => player.Cooking.FoodStatistic.WatchNewConsumedFoodItemInCodex(Id);
}
