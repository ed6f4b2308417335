/*
 * Wraps a single whole number as a stat object, which lets StatsData express a missing stat as
 * null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class IntStatData
{
    [JsonName("amount")] public int Amount;
}
