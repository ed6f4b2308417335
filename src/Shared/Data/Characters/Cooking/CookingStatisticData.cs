using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CookingStatisticData
{
    [JsonName("food_statistic")] public Dictionary<string, FoodStatisticData> FoodStatistic = [];

    /// <summary>Foods eaten once whose codex entry was not looked at yet.</summary>
    [JsonName("new_consumed_foods_in_codex")] public List<string> NewConsumedFoodsInCodex = [];
}
