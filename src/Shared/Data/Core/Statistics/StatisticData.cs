/*
 * Saves statistics as counters over moving spans of time, one TimePeriodBarSetData for each bar
 * set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class StatisticData
{
    /// <summary>By bar set id.</summary>
    [JsonName("barsets")] public Dictionary<string, TimePeriodBarSetData> BarSets = [];
}
