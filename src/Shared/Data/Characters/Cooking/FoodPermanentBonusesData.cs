/*
 * Holds the permanent food bonuses as one keyed record each, with its time and notification state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class FoodPermanentBonusesData
{
    [JsonName("records")] public Dictionary<string, FoodPermanetntBonusData> Records = [];
}
