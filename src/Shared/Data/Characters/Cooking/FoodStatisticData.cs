/*
 * Counts how often one food was cooked and eaten; CookingStatisticData keeps one per key.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>
/// The two counters are separate, so neither can be derived from the other.
/// </summary>
public sealed class FoodStatisticData
{
    [JsonName("cooked")] public int Cooked;
    [JsonName("consumed")] public int Consumed;
}
