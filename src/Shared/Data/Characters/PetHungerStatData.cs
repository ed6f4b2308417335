/*
 * Stores a pet's hunger as a double, so fractions survive, unlike the integer amounts of the other
 * stats.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetHungerStatData
{
    [JsonName("amount")] public double Amount;
}
