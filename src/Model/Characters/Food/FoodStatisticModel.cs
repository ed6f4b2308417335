using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>How often each food was cooked and eaten, and which ones are still new in the cooking codex.</summary>
public sealed class FoodStatisticModel(CookingStatisticData data)
{
    public event Action? Watched;

    /// <summary>The foods that were cooked or eaten at least once.</summary>
    public int ConsumedFoodsCount => data.FoodStatistic.Count;

    public void OnConsumed(string stackId)
    {
        if (++GetOrCreate(stackId).Consumed == 1)
            data.NewConsumedFoodsInCodex.Add(stackId);
    }

    public void OnCooked(string stackId) => GetOrCreate(stackId).Cooked++;
    public int GetConsumedCount(string stackId) => data.FoodStatistic.GetValueOrDefault(stackId)?.Consumed ?? 0;
    public int GetCookedCount(string stackId) => data.FoodStatistic.GetValueOrDefault(stackId)?.Cooked ?? 0;
    public bool IsNewConsumedFoodItemInCodex(string stackId) => data.NewConsumedFoodsInCodex.Contains(stackId);
    public int GetNewConsumedFoodItemsCount() => data.NewConsumedFoodsInCodex.Count;

    public void WatchNewConsumedFoodItemInCodex(string stackId)
    {
        data.NewConsumedFoodsInCodex.Remove(stackId);
        Watched?.Invoke();
    }

    private FoodStatisticData GetOrCreate(string stackId)
    {
        if (!data.FoodStatistic.TryGetValue(stackId, out var record))
            data.FoodStatistic[stackId] = record = new FoodStatisticData();
        return record;
    }
}
