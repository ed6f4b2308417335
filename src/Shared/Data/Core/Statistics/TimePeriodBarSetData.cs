using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A counter over a moving span of time. Its design asks for one of the two forms of bars.</summary>
public sealed class TimePeriodBarSetData
{
    /// <summary>Oldest first.</summary>
    [JsonName("bars")] public List<BarData>? Bars;

    /// <summary>Totals only, oldest first.</summary>
    [JsonName("bars_compact")] public List<double>? BarsCompact;

    /// <summary>Number of the last bar's period.</summary>
    [JsonName("period_index")] public int PeriodIndex;

    /// <summary>Seconds that all bars cover, or their number when they move step by step.</summary>
    [JsonName("period_range")] public int PeriodRange;
}
