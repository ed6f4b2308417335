/*
 * Joins a player's two cooking records, the permanent bonuses from food and the statistics per
 * food; both exist from the start.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CookingData
{
    [JsonName("food_permanent_bonuses")] public FoodPermanentBonusesData FoodPermanentBonuses = new();
    [JsonName("cooking_statistic")] public CookingStatisticData CookingStatistic = new();
}
