/*
 * Root of the saved statistics, which looks up each bar set by id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Statistics;

public sealed class StatisticData
{
    /// <summary>By bar set id.</summary>
    [JsonName("barsets")] public Dictionary<string, TimePeriodBarSetData> BarSets = [];
}
