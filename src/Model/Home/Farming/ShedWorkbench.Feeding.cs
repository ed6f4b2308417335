using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <content>The trough.</content>
public sealed partial class ShedWorkbench
{
    public event Action? FeederUpdated;

    public double FoodAmount => _data.FoodAmount;

    public int FeederMaxCapacity => Description.FeederMaxCapacity;

    public int ShedHungerPerTick => Description.ShedHungerPerTick;

    /// <summary>Whether there is food for a cycle.</summary>
    public bool CheckHasFood() => FoodAmount >= ShedHungerPerTick;

    public ShedFeederStatus GetFeederStatus() => CheckHasFood() ? ShedFeederStatus.Normal : ShedFeederStatus.Critical;

    public float GetFeederPercentage() => (float)FoodAmount * 100 / FeederMaxCapacity;

    /// <summary>The seconds of the whole cycles that the food is enough for.</summary>
    public float GetTimeToFoodEnd() =>
        ShedHungerPerTick > 0 ? Math.Max(MathF.Floor((float)FoodAmount / ShedHungerPerTick) * GrowTime, 0) : float.MaxValue;

    public float GetTimeToGrowAndFoodEnd() =>
        GetTimeToFoodEnd() + (CheckWorkbenchStatus(ShedWorkbenchStatus.Working) ? (float)GetTimeToFinishCraftQueue() : 0);

    /// <summary>How many items would be fed, and what they are worth. The last one goes in whole, even if the trough overflows.</summary>
    /// <param name="recipe">Names the food by its result.</param>
    public (AddShedFoodReason Reason, float Food, int Count) CanAddFood(
        LocationModel location, RecipeDescription? recipe, int quantityToAdd)
    {
        if (!World.GlobalMapMovement.IsNear(location.GlobalMapLocationId))
            return (AddShedFoodReason.TooFar, 0, 0);
        if (recipe is null)
            return (AddShedFoodReason.NoRecipe, 0, 0);
        if (!References.InventoryStacks[recipe.ResultId].Stats.TryGetValue(References.WorkbenchSystem.ShedFoodItemStat.Id, out var worth))
            return (AddShedFoodReason.NoHungerStat, 0, 0);

        float room = (float)(FeederMaxCapacity - FoodAmount);
        if (room <= 0)
            return (AddShedFoodReason.FeederIsFull, 0, 0);

        int held = location.Builder.StorageInventories.StackAmount(recipe.ResultId);
        if (held == 0)
            return (AddShedFoodReason.NoItemsToFeed, 0, 0);

        int count = Math.Min(held, quantityToAdd);
        if (room < worth.Default * count)
            count = (int)MathF.Ceiling(room / worth.Default);
        return (count > 0 ? AddShedFoodReason.CanAdd : AddShedFoodReason.FeederIsFull, worth.Default * count, count);
    }

    /// <summary>A shed that waits for food goes on at its next update.</summary>
    public void AddFood(LocationModel location, RecipeDescription recipe, int quantity)
    {
        if (CanAddFood(location, recipe, quantity) is not (AddShedFoodReason.CanAdd, var food, var count))
            return;

        location.Builder.StorageInventories.RemoveStackAmount(recipe.ResultId, count, false);
        World.Providers.Analytics.SendResourceSpend(recipe.ResultId, string.Empty, count, "fuel", "shed", string.Empty);
        ChangeFood(food);
    }

    private void ChangeFood(double change)
    {
        _data.FoodAmount += change;
        FeederUpdated?.Invoke();
    }
}
