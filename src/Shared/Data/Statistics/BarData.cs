using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Statistics;

public sealed class BarData
{
    /// <summary>What was added without a key.</summary>
    [JsonName("value")] public double Value;

    [JsonName("counters")] public Dictionary<string, double> Counters = [];
}
