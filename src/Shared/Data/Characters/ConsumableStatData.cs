/*
 * Pairs an amount with a timestamp for a stat that gets used up.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ConsumableStatData
{
    [JsonName("ts")] public double Ts;
    [JsonName("amount")] public int Amount;
}
